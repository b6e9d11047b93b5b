using Velmarin.Game.Foundation;
using Velmarin.Game.Store;

namespace Velmarin.Content;

/// <summary>The VIP part of the popups that pay something: five tiers, the reward without the bonus, and the bonus.</summary>
public static class VipPanel
{
    public static readonly Vector2 Size = new(492, 224);
    private const int Places = 5;
    private const float Step = 89;

    private static readonly VipPopupIntegrationUI.TierTextLook Texts = new(TextStyles.Caption, TextStyles.White, TextStyles.OnMetal, TextStyles.OnMetal);

    /// <summary>
    /// The popup calls Init when it opens, which also binds the buttons; they stand in the popup, wherever it likes. Where an
    /// advert may double the reward, two buttons on an object of their own take the place of the usual one.
    /// </summary>
    public static VipPopupIntegrationUI AddVipPanel(this SceneObject popup, Vector2 at, Button claim, (Button Claim, Button Double)? doubling = null)
    {
        var panel = popup.AddCard("Vip", at, Size);
        var tiers = new VipPopupIntegrationUI.TierInfoUI[Places];
        for (var i = 0; i < Places; i++)
            tiers[i] = AddTier(panel, new(((Places - 1) / 2f - i) * Step, 36)); // the highest stands at the right

        var bar = panel.AddWell("Bonus", new(0, -70), new(448, 48));
        bar.AddImage("icons/coin", new(-200, 0), new(28));
        var credits = bar.AddText("0", TextStyles.Cream, 23, new(-109, 0), new(146, 30));
        var badge = bar.AddImage("vip/tier-1-pearl", default, new(58));
        var caption = bar.AddText("", TextStyles.Caption, 16, new(126, 12), new(168, 20));
        var bonus = bar.AddText("0", TextStyles.Green, 21, new(126, -9), new(168, 28));
        var (baseCredits, bonusCredits) = (credits.Object.Add<TextHelper>(), bonus.Object.Add(new TextHelper { _prefix = "+" }));
        return panel.Add(new VipPopupIntegrationUI
        {
            tierInfoUI = tiers,
            bottomBarInfo = Bar(claim.Object, claim),
            bottomBarInfoDouble = doubling is { } both ? Bar(both.Claim.Object.Parent!, both.Claim) : null,
            doubleButton = doubling?.Double,
        });

        VipPopupIntegrationUI.BottomBarInfo Bar(SceneObject buttons, Button button) => new()
        {
            Holder = buttons,
            BaseCredits = baseCredits,
            BonusCredits = bonusCredits,
            VipBadge = badge,
            VipStatusLabel = caption,
            ClaimButton = button,
        };
    }

    private static VipPopupIntegrationUI.TierInfoUI AddTier(SceneObject panel, Vector2 at)
    {
        var place = panel.AddBox("Tier", at, new(84, 108));
        place.AddImage("vip/cell", default, new(84, 108));
        var own = place.AddImage("vip/cell-on", new(0, 3), new(94, 128)).Object;
        return new()
        {
            OnSelected = own,
            VipBadge = place.AddImage("vip/tier-1-pearl", new(0, 21), new(84)),
            TierNameText = place.AddText("", TextStyles.Caption, 15.5f, new(0, -20), new(78, 20)),
            TierPercentageText = place.AddText("", TextStyles.White, 19, new(0, -39), new(74, 24)),
            Look = Texts,
        };
    }
}
