/*
 * Registers the pages of the reward layer and builds the layer itself: a backdrop, the cash
 * display with its falling notes, and the gift box. Pages that exist for both currencies share one
 * builder and differ in the arguments that the lambdas pass. The two label helpers are extensions
 * that the page builders call too, so wording and plate stay the same wherever they are used.
 * BuildLayer adds its children from back to front, and their components keep references to them.
 */
using Velmarin.Game.Cashout;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Cashout;

namespace Velmarin.Content;

/// <summary>The reward layer, a demonstration: each of its pages says that nothing is paid out.</summary>
public static class CashoutTemplates
{
    public static void Register(Catalogue catalogue)
    {
        catalogue.Template(CashoutLayer.Path, BuildLayer);
        catalogue.Template(DailyLogin.Path, DailyLoginTemplate.Build);
        catalogue.Template(DailyMission.Path, DailyMissionTemplate.Build);
        // The violet wallet card and the ruby gift card stand for the two currencies here, in the
        // order popups and in AddCash, so a change of picture has to be made in all three places.
        catalogue.Template(RewardPopup.PaypalPath, () => RewardPopupTemplate.Build("rewards/wallet-card-violet", "PLAY CASH"));
        catalogue.Template(RewardPopup.AmazonPath, () => RewardPopupTemplate.Build("rewards/gift-card-ruby", "GIFT CASH"));
        catalogue.Template(RewardList.PaypalPath, () => RewardListTemplate.Build(CashoutCurrency.PayPal, "CASH GIFTS"));
        catalogue.Template(RewardList.AmazonPath, () => RewardListTemplate.Build(CashoutCurrency.Amazon, "GIFT CARDS"));
        catalogue.Template(CashoutOrder.PaypalPath, () => CashoutFormTemplates.BuildOrder(CashoutCurrency.PayPal, "rewards/wallet-card-violet"));
        catalogue.Template(CashoutOrder.AmazonPath, () => CashoutFormTemplates.BuildOrder(CashoutCurrency.Amazon, "rewards/gift-card-ruby"));
        catalogue.Template(PaypalAccount.Path, CashoutFormTemplates.BuildAccount);
        catalogue.Template(CashoutHelp.Path, CashoutFormTemplates.BuildHelp);
        catalogue.Template(RewardLobbyItems.Path, RewardLobbyTemplate.Build);
        catalogue.Template(TopBarRewards.Path, RewardLobbyTemplate.BuildTopBar);
    }

    /// <summary>The fixed label, 40 high.</summary>
    internal static void AddDemonstration(this SceneObject parent, Vector2 at, float width = Panels.Inner)
    {
        var plate = parent.AddBox("Demonstration", at, new(width, 40));
        plate.FillWith("rewards/demonstration-plate");
        // The text leaves 38 free at either end of the plate. The small label keeps the same
        // margin: 200 - 124 = 76.
        plate.AddText("Demonstration: no real payouts", TextStyles.White, 18, new(0, 1), new(width - 76, 26));
    }

    /// <summary>The same in two lines, for the screen's edge.</summary>
    internal static void AddSmallDemonstration(this SceneObject parent, Vector2 at)
    {
        var plate = parent.AddBox("Demonstration", at, new(200, 42));
        plate.FillWith("rewards/demonstration-plate");
        plate.AddText("Demonstration:", TextStyles.White, 14, new(0, 9), new(124, 18));
        plate.AddText("no real payouts", TextStyles.White, 14, new(0, -7), new(124, 18));
    }

    private static SceneObject BuildLayer()
    {
        var root = Boxes.NewScreen("Cashout");
        var behind = root.AddCover("Backdrop");
        var backdrop = behind.Add(new ImageGraphic { Color = Rgba.Hex("#999999"), StopsPointer = true });
        // Hidden at first; once active, it covers the screen and stops the pointer, so taps don't
        // reach what lies behind.
        behind.Active = false;
        // AddCash runs before the layer component is added, and the gift box follows. The children
        // thus stand in the order backdrop, cash, gift box.
        root.Add(new CashoutLayer { Backdrop = backdrop, Cash = AddCash(root) });
        AddGiftBox(root);
        return root;
    }

    private static CashAnimation AddCash(SceneObject root)
    {
        var cash = root.AddCover("Cash");
        // Half the screen's height plus 60 puts this box above the upper edge, out of sight.
        var notes = cash.AddBox("Notes", new(0, Screen.Height / 2 + 60), default);
        NoteRain.AddTo(notes);
        var pop = cash.AddBox("Pop", new(0, -60), default);
        var head = cash.AddCover("Head");
        var plate = head.AddBox("Balance", Canvas.At(166, 30), new(270, 56)); // above the headings of all windows
        plate.FillWith("ui/button-violet-68");
        var card = plate.AddImage("rewards/wallet-card-violet", new(-92, 0), new(62, 42));
        // AddBadge gives back the text, not its plate. ItemDisplayer needs both and reaches the
        // plate as the text's parent, so the text must stay its direct child.
        var count = card.Object.AddBadge("00", new(30, 15));
        var name = plate.AddText("", TextStyles.White, 15, new(-20, 0), new(66, 20));
        var balance = plate.AddText("", TextStyles.Gold, 30, new(72, 0), new(110, 38));
        head.AddSmallDemonstration(Canvas.At(412, 30));
        cash.Active = false;
        // The arguments are made from the inside out: ItemDisplayer joins the card first, then the
        // collector joins the cash object, and CashAnimation comes last with both ready.
        return cash.Add(new CashAnimation
        {
            Name = name,
            Balance = balance,
            Head = head,
            Card = card,
            PaypalCard = World.Current.Resources.Sprite("rewards/wallet-card-violet"),
            AmazonCard = World.Current.Resources.Sprite("rewards/gift-card-ruby"),
            Collector = cash.Add(new CollectingEffectController
            {
                _popPosition = pop,
                _itemDisplayer = card.Object.Add(new ItemDisplayer { _itemDisplay = count, Badge = count.Object.Parent! }),
                _itemPrefab = new Template("CashItem", BuildItem),
            }),
        });
    }

    /// <summary>
    /// Passed to the collector as a template, so it builds one flying note, 62 by 50, at each call.
    /// </summary>
    private static SceneObject BuildItem()
    {
        var item = new SceneObject("Item");
        item.AddRect().SetSize(62, 50);
        item.Add(new CollectingAnimation { Image = item.FillWith("rewards/note-1") });
        return item;
    }

    private static void AddGiftBox(SceneObject root)
    {
        var (button, face) = root.AddPlainButton("GiftBox", default, new(110, 90));
        face.AddImage("rewards/gift-box-flying", default, new(130, 104));
        // Only the button is switched off. The GiftBox component sits on the layer's root, so
        // hiding the button doesn't switch off the component that holds it.
        button.Object.Active = false;
        root.Add(new GiftBox { Button = button });
    }
}
