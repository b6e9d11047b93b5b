/*
 * Builds the lobby's wheel button as two sibling boxes under one root, "Ready" and "Waiting", and
 * hands both to a LuckyWheelButtonScript. Both are left as created: nothing here chooses between
 * them. AddWheel and AddRibbon draw the face of either state, so wheel and ribbon stay in the same
 * place when one gives way to the other.
 */
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>The small wheel that leads to the lucky wheel: lit while a free spin waits, else dimmed below the time until then.</summary>
public static class WheelButton
{
    /// <summary>136 wide; the place is the wheel's middle.</summary>
    public static LuckyWheelButtonScript AddWheelButton(this SceneObject parent, Vector2 at)
    {
        var root = parent.AddBox("LuckyWheel", at, default);
        var ready = root.AddBox("Ready", default, default);
        var glow = ready.AddBox("Glow", new(0, 8), default);
        Effects.Glow(glow, Rgba.Hex("#FFC23A"), 1.3f, 0.45f, 0.8f);
        var (spin, spinFace) = ready.AddPlainButton("FreeSpin", new(0, -4), new(140, 128));
        AddWheel(spinFace, isReady: true);
        AddRibbon(spinFace, "lobby/wheel-ribbon", "FREE SPIN", TextStyles.OnRed, 17.5f);
        Effects.Twinkles(ready.AddBox("Twinkles", new(0, 14), default), new(120, 90), 2);
        spin.CallEachTime();

        var waiting = root.AddBox("Waiting", default, default);
        var (respin, respinFace) = waiting.AddPlainButton("Respin", new(0, -4), new(140, 128));
        AddWheel(respinFace, isReady: false);
        respinFace.AddImage("ui/round-gold-44", new(0, 4), new(44));
        respinFace.AddImage("icons/refresh-glyph", new(0, 4), new(25));
        var time = AddRibbon(respinFace, "lobby/wheel-ribbon-wait", "", TextStyles.White, 17.5f);

        // The script sits on the root and not in either container, so switching a container off
        // leaves the script's own object active.
        return root.Add(new LuckyWheelButtonScript
        {
            SpinButton = spin,
            RespinButton = respin,
            RespinContainer = waiting,
            WheelContainer = ready,
            CoinStartPosition = root.AddBox("Coins", default, default),
            TimerRespinText = time,
        });
    }

    /// <summary>
    /// The disc and rim are separate pictures, so the ready disc can turn inside a still rim. The
    /// waiting wheel gets no Turning and has both pictures dimmed.
    /// </summary>
    private static void AddWheel(SceneObject face, bool isReady)
    {
        var disc = face.AddImage("lobby/wheel-disc", new(0, 4));
        var rim = face.AddSprite("lobby/wheel-rim", new(0, 4));
        if (isReady)
            disc.Object.Add(new Turning { DegreesPerSecond = -14 });
        else
            disc.Material = rim.Material = KitMaterials.Dimmed;
    }

    /// <summary>
    /// The label is a child of the ribbon and moves with it. The waiting ribbon starts empty, and
    /// its label is kept as TimerRespinText.
    /// </summary>
    private static Label AddRibbon(SceneObject face, string picture, string text, TextStyle style, float size)
    {
        var ribbon = face.AddImage(picture, new(0, -25), new(112, 30)).Object;
        return ribbon.AddText(text, style, size, new(0, 0.5f), new(98, 26));
    }
}
