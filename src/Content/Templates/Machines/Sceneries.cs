/*
 * Adds the moving decoration of single machines to the object that is passed in. The methods keep
 * no state: they place pictures or particle effects at fixed points of the screen, and the
 * components they attach do the moving.
 */
namespace Velmarin.Content;

/// <summary>What moves around the reels of each machine. At most three things on a resting screen.</summary>
public static class Sceneries
{
    public static void Books(SceneObject screen) =>
        Effects.Twinkles(screen.AddBox("Stars", Canvas.At(270, 130), default), new(520, 130), perSecond: 1.5f);

    public static void Sizzling(SceneObject screen) => Effects.Embers(screen.AddBox("Embers", Canvas.At(270, 720), default));

    public static void Joker(SceneObject screen) =>
        Effects.Twinkles(screen.AddBox("Stars", Canvas.At(270, 130), default), new(520, 130), perSecond: 2);

    public static void Vampire(SceneObject screen)
    {
        // It continues sideways.
        var mist = screen.AddBox("Mist", Canvas.At(270, 690), default);
        // Two copies side by side, with centres 540 apart. Drifting sits on their common box, so
        // they move as one and no gap opens between them.
        mist.AddImage("machines/vampire/mist", new(-270, 0));
        mist.AddImage("machines/vampire/mist", new(270, 0));
        mist.Add(new Drifting { Way = 120, Seconds = 24 });
    }

    public static void Tigers(SceneObject screen)
    {
        var light = screen.AddImage("machines/tigers/light-shafts", Canvas.At(270, 350));
        light.Material = KitMaterials.Light;
        // Breathes between 0.15 and 0.45, so the shafts stay faint and never go out.
        light.Object.Add(new Breathing { Least = 0.15f, Most = 0.45f, Seconds = 6 });
    }

    public static void TigersFront(SceneObject screen) => screen.AddImage("machines/tigers/leaves", Canvas.At(270, 855));
}
