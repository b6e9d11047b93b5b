/*
 * Builds the screens that present a reward. Build makes what they share (light, falling coins,
 * picture, title and amount) and returns it as Parts; each screen then adds its claim button and
 * its view, and the purchase screens also let the picture show goods through AddGoods. The view
 * must come last, because it is handed the finished objects.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Store;

namespace Velmarin.Content;

/// <summary>What a purchase or a gift has brought: its picture before turning rays, and the amount that counts up.</summary>
public static class RewardTemplates
{
    /// <summary>
    /// Glow, rays, picture and twinkles are all centred on this height, so they move as one.
    /// </summary>
    private const float PictureAt = 308;

    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<PurchaseRewardPopupView>(BuildPurchase);
        catalogue.Screen<PurchaseExtraCurrencyRewardPopupView>(BuildGems);
        catalogue.Screen<NewEconomyBonusPopup>(() =>
        {
            var (popup, parts) = Build("BonusReward", "popups/purchase", "gold");
            popup.Add(new NewEconomyBonusPopup
            {
                Panel = parts.Panel,
                RewardCreditsText = parts.Amount,
                CreditsPanel = parts.Frame,
                CoinsFall = parts.Coins,
                Tittle = parts.Title,
                ClaimButton = AddClaim(parts.Panel, 740),
            });
            return popup;
        });
        catalogue.Screen<UpdateRewardScreenView>(() =>
        {
            // This view is not given the title label, so the heading is written here once and for
            // all.
            var (popup, parts) = Build("UpdateReward", "popups/purchase", "gold");
            (parts.Title.Text, parts.Amount._clearZero) = ("THANKS FOR UPDATING", true);
            popup.Add(new UpdateRewardScreenView
            {
                Panel = parts.Panel,
                RewardCreditsText = parts.Amount,
                CreditsPanel = parts.Frame,
                CoinsFall = parts.Coins,
                ClaimButton = AddClaim(parts.Panel, 740),
            });
            return popup;
        });
    }

    private static SceneObject BuildPurchase()
    {
        var (popup, parts) = Build("PurchaseReward", "popups/purchase", "gold");
        // The claim button stands lower than on the other screens to leave room for the VIP panel.
        // That panel is 224 high around 693 and so ends at 805, while the button, 88 high around
        // 867, begins at 823. ClaimYWithoutVip holds the usual place, 740, which the panel would
        // cover. The button is made first because both the panel and the view need it.
        var claim = AddClaim(parts.Panel, 867);
        popup.Add(new PurchaseRewardPopupView
        {
            Panel = parts.Panel,
            RewardCreditsText = parts.Amount,
            CreditsPanel = parts.Frame,
            CoinsFall = parts.Coins,
            Tittle = parts.Title,
            ClaimButton = claim,
            ClaimYWithoutVip = Canvas.At(270, 740).Y,
            VipPopupIntegrationUI = parts.Panel.AddVipPanel(Canvas.At(270, 693), claim),
            Goods = AddGoods(parts, "icons/coin"),
        });
        return popup;
    }

    private static SceneObject BuildGems()
    {
        // Any rays but "gold" give a blue glow and leave out the heap of coins.
        var (popup, parts) = Build("GemReward", "popups/purchase-gems", "cyan");
        parts.Amount.Text!.Style = TextStyles.Cyan;
        popup.Add(new PurchaseExtraCurrencyRewardPopupView
        {
            Panel = parts.Panel,
            RewardCreditsText = parts.Amount,
            CreditsPanel = parts.Frame,
            Tittle = parts.Title,
            ClaimButton = AddClaim(parts.Panel, 740),
            Goods = AddGoods(parts, "icons/gem"),
        });
        return popup;
    }

    /// <summary>The picture can show what was bought, and the amount stands beside its currency.</summary>
    private static GoodsView AddGoods(Parts parts, string currency)
    {
        // Makes room for the currency's picture. It reaches from -219 to -153 in the frame; the
        // amount, narrowed from 414 to 350 and moved 34 to the right, begins at -141. The "$" set
        // by Build goes, since the picture now names the currency.
        parts.Frame.AddImage(currency, new(-186, 0), new(66));
        var amount = parts.Amount;
        amount._prefix = "";
        amount.Object.LocalPosition = new(34, 0, 0);
        amount.Object.Rect!.SetSize(350, 90);
        return parts.Picture.AddGoods(292, new(460, 251), frame: 8, new(470, 260));
    }

    /// <summary>Lets a picture show what is bought: standing free, or as the framed head of an offer.</summary>
    internal static GoodsView AddGoods(this ImageGraphic picture, float height, Vector2 headSize, int frame, Vector2 frameSize, Dictionary<GoodsKind, Label>? texts = null)
    {
        var ground = picture.Object.Parent!.AddImage("ui/panel-fill", picture.Object.Rect!.AnchoredPosition, headSize).Object; // heads are open at the foot
        // A new image comes last among its siblings and would cover the picture. Taking over the
        // picture's index puts it just behind.
        ground.SiblingIndex = picture.Object.SiblingIndex;
        var around = picture.Object.AddFrame(frame, default, frameSize).Object;
        // Both pieces of framing start hidden, which leaves the picture standing free until the
        // GoodsView is told otherwise.
        ground.Active = around.Active = false;
        return picture.Object.Add(new GoodsView { Picture = picture, Framing = [ground, around], Height = height, HeadSize = headSize, Texts = texts ?? [] });
    }

    /// <summary>All but the buttons. The coins fall behind the panel.</summary>
    internal static (SceneObject Popup, Parts Parts) Build(string name, string picture, string rays)
    {
        var popup = Boxes.NewScreen(name);
        // The rays argument decides three things: the colour of the glow, the picture of the rays
        // and, further down, whether there is a heap of coins.
        Effects.Glow(popup.AddBox("Glow", Canvas.At(270, PictureAt), default), Rgba.Hex(rays == "gold" ? "#FFB52A" : "#3FB4FF"), 3, 0.4f, 0.6f);
        Effects.Rays(popup.AddBox("Rays", Canvas.At(270, PictureAt), default), "celebrations/rays-" + rays, 1.9f, 0.85f);
        // The rain starts 40 above the top edge, and its box stays off until a view switches it on
        // as CoinsFall.
        var coins = popup.AddBox("Coins", Canvas.At(270, -40), default);
        Effects.CoinRain(coins);
        coins.Active = false;
        if (rays == "gold")
            popup.AddSprite("celebrations/coin-heap-middle", Canvas.At(270, 960));

        var panel = popup.AddCover("Panel");
        panel.AddImage("celebrations/congratulations", Canvas.At(270, 84), new(478, 112)).Object.Add(new LightSweep { Every = 3 });
        var head = panel.AddImage(picture, Canvas.At(270, PictureAt));
        Effects.Twinkles(panel.AddBox("Twinkles", Canvas.At(270, PictureAt), default), new(400, 260), 4);
        var title = panel.AddText("", TextStyles.White, 26, Canvas.At(270, 152), new(460, 34));

        var frame = panel.AddImage("celebrations/amount-frame", Canvas.At(270, 514), new(486, 128)).Object;
        frame.AddImage("celebrations/amount-jewel", new(0, 61));
        var amount = frame.AddText("", TextStyles.Gold, 68, default, new(414, 90)).Object.Add(new TextHelper { _prefix = "$" });
        // The helper is initialised at once, because callers reach through it to the label, as
        // BuildGems does to change the style.
        amount.TryToInicialize();
        amount.Object.Add<LandingNumber>();
        return (popup, new(panel, head, amount, frame, coins, title));
    }

    internal static Button AddClaim(SceneObject panel, float y)
    {
        var claim = panel.AddButton("Collect", "COLLECT", ButtonColor.Green, Canvas.At(270, y), new(330, 88), off: OffLook.Late);
        // The LateButton works on the button it sits on, and goes with the OffLook.Late chosen
        // above.
        claim.Object.Add(new LateButton { Button = claim });
        return claim;
    }

    /// <summary>
    /// Panel, Frame and Coins have the same type, so the compiler won't notice if Build passes them
    /// in the wrong order.
    /// </summary>
    internal sealed record Parts(SceneObject Panel, ImageGraphic Picture, TextHelper Amount, SceneObject Frame, SceneObject Coins, Label Title);
}
