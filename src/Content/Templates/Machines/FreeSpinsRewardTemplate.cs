/*
 * Builds the popup that shows a free spins win: coin rain, a panel with rays, coin pile and
 * amount, and a button to collect. The amount's text starts empty; FreeSpinsRewardPopupView
 * receives it together with the panel, the coins and the button.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>Pays what free spins won that a machine owed the player.</summary>
public static class FreeSpinsRewardTemplate
{
    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("FreeSpinsReward");
        // Forty units above the screen's upper edge, so the coins come into view from outside.
        var coins = popup.AddBox("Coins", Canvas.At(270, -40), default);
        Effects.CoinRain(coins);
        var panel = popup.AddPanel("FREE SPINS", 500);
        var rays = panel.Child("Rays");
        rays.LocalPosition = new(0, 66, 0);
        Effects.Rays(rays, "ui/rays-burst", 1, 0.6f);
        panel.AddImage("icons/coin-pile", new(0, 86), new(190));
        Effects.Twinkles(panel.AddBox("Twinkles", new(0, 86), default), new(280, 150), 4);
        panel.AddText("ALL YOUR WINS", TextStyles.Caption, 22, new(0, -30));
        var reward = panel.AddText("", TextStyles.Gold, 62, new(0, -82), new(Panels.Inner, 76)).Object.Add(new TextHelper { _prefix = "$" });
        // Goes on the object that already holds the text and its TextHelper.
        reward.Object.Add<LandingNumber>();
        popup.Add(new FreeSpinsRewardPopupView
        {
            Panel = panel,
            RewardCreditsText = reward,
            CoinsFall = coins,
            ClaimButton = panel.AddButton("Collect", "COLLECT", ButtonColor.Green, new(0, -176), new(Panels.Inner, 84)),
        });
        return popup;
    }
}
