/*
 * Builds the objects for collecting eyes and wires them to their scripts. Build puts a
 * TigersCollecting on the root, which holds the sign from AddSign and the window from AddWindow.
 * The sign's TigerEyeScript in turn holds the texts, the flight from AddFlight and the EyeAnswer.
 * Flight and answer are both built switched off, as each plays when it is enabled. AddBadge makes
 * a smaller TigerEyeScript for the tile, with only a panel and a count.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The tigers machine's eyes: the sign above the reels, the tiger that brings an eye, and the jackpot's window.</summary>
public static class TigersCollectingTemplate
{
    private const string Path = "Features/TigerEyes";
    private const string Art = TigersWindows.Art;

    /// <summary>
    /// Where the flight ends: the sign's middle (270, 189) moved by the eye's place (-218, 3), with
    /// up positive, gives (52, 186). Move the sign or its eye and this has to follow.
    /// </summary>
    private static readonly Vector2 EyeAt = Canvas.At(52, 186);

    /// <summary>Made with the machine.</summary>
    public static Template Template { get; } = new(Path, Build);

    public static void Register(Catalogue catalogue) => catalogue.Template(Path, Build);

    /// <summary>The eyes on the machine's tile.</summary>
    public static void AddBadge(SceneObject tile)
    {
        var eyes = tile.AddBox("Eyes", new(128, 62), default);
        eyes.LocalScale = new(0.62f, 0.62f, 1);
        var (badge, count) = AddCount(eyes);
        eyes.Add(new TigerEyeScript { Badge = badge, EyeCountText = count.Object.Add<TextHelper>() });
    }

    private static SceneObject Build()
    {
        var root = Boxes.NewPart("TigerEyes");
        // The sign and the flight are added before the window, so the window comes after them
        // among the root's children.
        root.Add(new TigersCollecting { TigerEye = AddSign(root), Window = AddWindow(root) });
        return root;
    }

    private static TigerEyeScript AddSign(SceneObject root)
    {
        var sign = root.AddBox("JackpotSign", Canvas.At(270, 189), default);
        sign.AddSprite(Art + "jackpot-sign");
        var eye = sign.AddImage(Art + "eye", new(-218, 3), new(76));
        // A child of the eye, so it grows with the eye's jump. It stays clear until EyeAnswer
        // turns it white and fades it.
        var flash = eye.Object.AddImage(Art + "eye", default, new(76));
        (flash.Material, flash.Color) = (KitMaterials.Light, Rgba.White.Fade(0));
        var count = sign.AddText("", TextStyles.Gold, 27, new(-146, 3), new(84, 34));
        sign.AddText("JACKPOT", TextStyles.White, 20, new(-26, 3), new(90, 26));
        var jackpot = sign.AddText("", TextStyles.Gold, 30, new(134, 3), new(190, 40));
        var sparks = Effects.Sparks(sign.AddBox("Sparks", new(-218, 3), default), 18, 110);
        // EyeAnswer starts the sparks, so they must not play by themselves when the sign appears.
        sparks.PlayOnEnable = false;
        return sign.Add(new TigerEyeScript
        {
            JackpotText = jackpot.Object.Add<TextHelper>(),
            EyeCountText = count.Object.Add<TextHelper>(),
            _TigerBigAnimation = root.Add(new TigerBigAnimation { _TargetAnimation = AddFlight(root) }),
            _Animator = sign.Add(new EyeAnswer { Eye = eye.Object, Flash = flash, Sparks = sparks, Count = count.Object, Enabled = false }),
        });
    }

    private static SceneObject AddFlight(SceneObject root)
    {
        // The flight's From is written apart from this place, 42 to the left and 90 above, and
        // fits the head at its full scale of 1.7. Change one and the other has to be checked.
        var headAt = Canvas.At(300, 470);
        var flight = root.AddCover("NewEye");
        var dark = flight.AddImage("ui/white", Canvas.At(270, 410), new(494, 372));
        var rays = Effects.Rays(flight.AddBox("Rays", headAt, default), "celebrations/rays-gold", 0.75f, 0.6f);
        var head = flight.AddSprite(Art + "head", headAt);
        // Holds the trail and the large eye, so that EyeFlight moves and scales both as one.
        var eye = flight.AddBox("Eye", default, default);
        var trail = eye.AddSprite(Art + "eye-trail");
        (trail.Object.LocalScale, trail.Material) = (new(-1, 1, 1), KitMaterials.Light);
        eye.AddSprite(Art + "eye-large");
        flight.Add(new EyeFlight { Dark = dark, Rays = rays, Head = head, HeadAt = headAt, Eye = eye, Trail = trail, From = Canvas.At(258, 380), To = EyeAt });
        // Switching this object on is what starts EyeFlight, so it has to be off until an eye is
        // won.
        flight.Active = false;
        return flight;
    }

    private static (SceneObject Panel, Label Count) AddCount(SceneObject parent)
    {
        var panel = parent.AddImage(Art + "eye-panel").Object;
        return (panel, panel.AddText("", TextStyles.Gold, 31, new(30, 1), new(90, 36)));
    }

    private static TigersJackpotWindow AddWindow(SceneObject root)
    {
        var (windows, background) = TigersWindows.AddTo(root, "#7A4A3A");
        var window = windows.AddWindow("TigersJackpot", raysAt: 400);
        window.AddSprite("celebrations/jackpot", Canvas.At(270, 170)).Object.Add(new LightSweep { Every = 2.5f });
        var eye = window.AddSprite(Art + "eye-large", Canvas.At(270, 400), 1.6f);
        eye.Object.Add<Swelling>();
        var amount = window.AddAmount();
        // This count is fixed text and is not handed to the window's script, so a change of the
        // goal has to be made here too.
        AddCount(window.AddBox("Eyes", Canvas.At(270, 724), default)).Count.Text = "20/20";
        return windows.Add(new TigersJackpotWindow
        {
            Background = background,
            Grows = true,
            TigerEyeJackpotWindow = window,
            TigerEyeJackpotWindowText = amount,
            ButtonCollectJackpot = window.AddClaim("COLLECT"),
        });
    }
}
