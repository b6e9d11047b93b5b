/*
 * Builds the popup that shows what a jackpot wheel has given, and holds the component that slams
 * its title in. Build lays the glow, rays, fireworks and coins behind a panel, then adds title,
 * sum and collect button, and passes the panel, sum and button to makeView for the view. The sum
 * is a TextHelper with a LandingNumber on the same object, whose Landed action depends on the kind
 * of prize. SlammingIn works alone: it restarts on every enabling and stops its tweens on
 * disabling.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>What a jackpot wheel has given: a great head, the sum in gold and a heap of coins.</summary>
internal static class JackpotWinTemplate
{
    public static SceneObject Build(string head, string heap, Func<SceneObject, TextHelper, Button, JackpotPrizeView> makeView, bool isMoney = true, bool isJackpot = true)
    {
        var popup = Boxes.NewScreen("JackpotWin");
        var warmth = popup.AddImage("ui/glow", Canvas.At(270, 400), new(1300, 1500));
        (warmth.Material, warmth.Color) = (KitMaterials.Light, Rgba.Hex("#E8501E").Fade(0.75f));
        Effects.Rays(popup.AddBox("Rays", Canvas.At(270, 330), default), "celebrations/rays-gold", 1.9f, 0.9f);
        Effects.Fireworks(popup.AddBox("Fireworks", Canvas.At(270, 150), default), new(480, 240), 12);
        Effects.CoinFountain(popup.AddBox("Coins", Canvas.At(270, 900), default), 860, 12, spread: 17, perSecond: 22);
        popup.AddSprite("celebrations/coin-heap-" + heap, Canvas.At(270, heap == "high" ? 997 : 960)); // its crown stands clear of the button

        var panel = popup.AddCover("Panel");
        var title = panel.AddSprite("jackpot/win-" + head, Canvas.At(270, 284)).Object;
        title.Add<SlammingIn>();
        Effects.Twinkles(panel.AddBox("Twinkles", Canvas.At(270, 284), default), new(420, 280), 3);
        var frame = panel.AddBox("Amount", Canvas.At(270, 552), new(508, 146));
        frame.FillWith("celebrations/amount-frame");
        frame.Add(new LightSweep { Every = 1.5f }); // a jackpot's fanfare begins before its sum
        frame.AddImage("celebrations/amount-jewel", new(0, 70));
        var sum = frame.AddText("", TextStyles.Gold, 74, default, new(430, 100)).Object.Add(new TextHelper { _prefix = isMoney ? "$" : "" });
        // Landed is chosen here, once: a jackpot adds a Celebration to the popup and calls its
        // Finish, other prizes just play a hit. No Celebration exists for those.
        sum.Object.Add(new LandingNumber { Pours = isMoney, Landed = isJackpot ? popup.Add<Celebration>().Finish : RewardSounds.PlayHit });
        popup.Add(makeView(panel, sum, panel.AddClaim("COLLECT", 680)));
        return popup;
    }
}

/// <summary>Lets its picture fall onto the screen each time it appears.</summary>
public sealed class SlammingIn : Component
{
    /// <summary>
    /// The title's resting size. The steps below are factors of it, so the whole movement can be
    /// resized here: it starts at 1.6 x 1.13 = 1.808.
    /// </summary>
    private const float Scale = 1.13f;
    private const float FromScale = 1.6f;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // An earlier fall or landing may still be running, and would pull at the scale that is set
        // next.
        Tweens.Kill(Object);
        Object.LocalScale = new(FromScale * Scale, FromScale * Scale, 1);
        Object.ScaleTo(Scale, 0.3f).Ease(Ease.InQuad).OnEnd(Land);
    }

    protected override void HandleDisabled()
    {
        // Also keeps Land, and with it the sound, from coming after the popup has been hidden.
        Tweens.Kill(Object);
        base.HandleDisabled();
    }

    private void Land()
    {
        SoundModelNew.Instance?.Play("fireball-hit");
        // Squashed by the impact: about 1.20 wide and 1.04 high, from where it springs back to
        // 1.13 both ways.
        Object.LocalScale = new(Scale * 1.06f, Scale * 0.92f, 1);
        Object.ScaleTo(Scale, 0.4f).Ease(Ease.OutBack, 3);
    }
}
