using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Store;

namespace Velmarin.Content;

/// <summary>What a purchase or a gift has brought: its picture before turning rays, and the amount that counts up.</summary>
public static class RewardTemplates
{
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
        var claim = AddClaim(parts.Panel, 867);
        popup.Add(new PurchaseRewardPopupView
        {
            Panel = parts.Panel,
            RewardCreditsText = parts.Amount,
            CreditsPanel = parts.Frame,
            CoinsFall = parts.Coins,
            Tittle = parts.Title,
            ClaimButton = claim,
            VipPopupIntegrationUI = parts.Panel.AddVipPanel(Canvas.At(270, 693), claim),
        });
        return popup;
    }

    private static SceneObject BuildGems()
    {
        var (popup, parts) = Build("GemReward", "popups/purchase-gems", "cyan");
        parts.Amount._prefix = "";
        parts.Amount.Text!.Style = TextStyles.Cyan;
        popup.Add(new PurchaseExtraCurrencyRewardPopupView
        {
            Panel = parts.Panel,
            RewardCreditsText = parts.Amount,
            CreditsPanel = parts.Frame,
            ClaimButton = AddClaim(parts.Panel, 740),
        });
        return popup;
    }

    /// <summary>All but the buttons. The coins fall behind the panel.</summary>
    internal static (SceneObject Popup, Parts Parts) Build(string name, string picture, string rays)
    {
        var popup = Boxes.NewScreen(name);
        Effects.Glow(popup.AddBox("Glow", Canvas.At(270, PictureAt), default), Rgba.Hex(rays == "gold" ? "#FFB52A" : "#3FB4FF"), 3, 0.4f, 0.6f);
        Effects.Rays(popup.AddBox("Rays", Canvas.At(270, PictureAt), default), "celebrations/rays-" + rays, 1.9f, 0.85f);
        var coins = popup.AddBox("Coins", Canvas.At(270, -40), default);
        Effects.CoinRain(coins);
        coins.Active = false;
        if (rays == "gold")
            popup.AddSprite("celebrations/coin-heap-middle", Canvas.At(270, 960));

        var panel = popup.AddBox("Panel", default, new(Screen.Width, Screen.Height));
        panel.AddImage("celebrations/congratulations", Canvas.At(270, 84), new(478, 112)).Object.Add(new LightSweep { Every = 3 });
        var head = panel.AddImage(picture, Canvas.At(270, PictureAt));
        Effects.Twinkles(panel.AddBox("Twinkles", Canvas.At(270, PictureAt), default), new(400, 260), 4);
        var title = panel.AddText("", TextStyles.White, 26, Canvas.At(270, 152), new(460, 34));

        var frame = panel.AddImage("celebrations/amount-frame", Canvas.At(270, 514), new(486, 128)).Object;
        frame.AddImage("celebrations/amount-jewel", new(0, 61));
        var amount = frame.AddText("", TextStyles.Gold, 68, default, new(424, 90)).Object.Add(new TextHelper { _prefix = "$" });
        amount.TryToInicialize();
        amount.Object.Add<LandingNumber>();
        return (popup, new(panel, head, amount, frame, coins, title));
    }

    internal static Button AddClaim(SceneObject panel, float y)
    {
        var claim = panel.AddButton("Collect", "COLLECT", ButtonColor.Green, Canvas.At(270, y), new(330, 88), off: OffLook.Late);
        claim.Object.Add(new LateButton { Button = claim });
        return claim;
    }

    internal sealed record Parts(SceneObject Panel, ImageGraphic Picture, TextHelper Amount, SceneObject Frame, SceneObject Coins, Label Title);
}
