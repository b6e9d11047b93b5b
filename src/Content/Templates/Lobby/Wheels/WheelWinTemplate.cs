/*
 * Builds the popup that shows a wheel's prize, from back to front: rays, glow, falling coins and
 * the coin heap first, then a panel with the wheel, streamers, amount and button. The view gets
 * the panel, the wheel's pictures and the empty labels to fill.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>What the wheel has given: the amount on gold between streamers, and what the VIP tier added.</summary>
public static class WheelWinTemplate
{
    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("WheelWin");
        var rays = popup.Child("Rays");
        rays.LocalPosition = new(Canvas.At(270, 330), 0);
        Effects.Rays(rays, "celebrations/rays-magenta", 1.9f, 1);
        var glow = popup.Child("Glow");
        glow.LocalPosition = new(Canvas.At(270, 320), 0);
        Effects.Glow(glow, Rgba.Hex("#FF7AD8"), 3.8f, 0.5f, 0.8f);
        var rain = popup.Child("Coins");
        rain.LocalPosition = new(0, 600, 0);
        Effects.CoinRain(rain, 2.2f);
        popup.AddSprite("celebrations/coin-heap-middle", Canvas.At(270, 960));

        // The effects above hang on the popup itself, so whatever the view does to this panel
        // leaves them alone.
        var panel = popup.AddCover("Panel");
        var wheel = panel.AddWheel("Wheel", Canvas.At(270, 318), new("wheel/disc-skin6", "wheel/frame-skin6", "wheel/hub-skin6"), 0.6f);
        wheel.Selector.Active = true;
        // The index picks the same column from both arrays: 1 puts streamer 2 at (487, 238). The
        // periods of 2.4, 2.9 and 3.4 seconds keep the three from swaying in step. Another
        // streamer needs an entry in each array.
        for (var i = 0; i < 3; i++)
        {
            var streamer = panel.AddImage($"wheel/streamer-{i + 1}", Canvas.At(new[] { 54f, 487, 474 }[i], new[] { 252f, 238, 418 }[i])).Object;
            streamer.Add(new Swaying { Degrees = 7, Seconds = 2.4f + i * 0.5f });
        }

        panel.AddImage("celebrations/you-win", Canvas.At(270, 78)).Object.Add(new LightSweep { Every = 3 });
        Effects.Twinkles(panel.AddBox("Twinkles", Canvas.At(270, 250), default), new(440, 320), 4);
        var amount = panel.AddBox("Amount", Canvas.At(270, 515), new(452, 118));
        amount.FillWith("celebrations/amount-frame");
        amount.AddSprite("celebrations/amount-jewel", new(0, 57));
        var coins = amount.AddText("", TextStyles.Gold, 68, new(0, 0), new(376, 84));
        // Made before the VIP panel, which takes this button as an argument.
        var collect = panel.AddButton("Collect", "COLLECT", ButtonColor.Green, Canvas.At(270, 868), new(330, 90));
        // The helper and the LandingNumber share the label's object, so both work on the same
        // text.
        var win = coins.Object.Add(new TextHelper { _prefix = "$" });
        coins.Object.Add<LandingNumber>();
        popup.Add(new WheelWinPopUpView
        {
            Panel = panel,
            Wheel = wheel.Pictures,
            FieldTexts = [.. Enumerable.Range(0, 10).Select(field => wheel.AddLabel(field, "", TextStyles.Cream, 32, radius: 148, room: 80))],
            _WinText = win,
            VipPopupIntegrationUI = panel.AddVipPanel(Canvas.At(270, 694), collect),
        });
        return popup;
    }
}
