/*
 * Builds three wheels of different looks, each with its own engine and a button over it. A press
 * hides the selector and starts the spin; the engine's completion signal shows the selector again.
 */
using Velmarin.Game.Wheels;

namespace Velmarin.Content;

/// <summary>Wheels of fortune: a tap spins one, and it shows the field that it has told.</summary>
public static class WheelsPage
{
    public const string Path = "Gallery/Wheels";

    public static SceneObject Build()
    {
        var page = GalleryTemplate.NewPage("Wheels");
        Add(page, "Skin", new("wheel/disc-skin6", "wheel/frame-skin6", "wheel/hub-skin6"), Canvas.At(270, 330), 0.84f);
        Add(page, "Fun", new("wheel/fun-disc", "wheel/fun-frame", "wheel/fun-hub") { Pointer = "wheel/fun-pointer" }, Canvas.At(140, 740), 0.42f);
        Add(page, "Jackpot", new("wheel/jackpot-disc-grand", "wheel/jackpot-frame-grand", "wheel/jackpot-hub-grand") { Fields = 24, Selector = "wheel/jackpot-selector" }, Canvas.At(400, 740), 0.42f);
        return page;
    }

    private static void Add(SceneObject page, string name, WheelLook look, Vector2 at, float scale)
    {
        var wheel = page.AddWheel(name, at, look, scale);
        // The ids run from 1 to the number of fields, while fields count from 0: field 0 bears the
        // label 1.
        var engine = wheel.Container.Add(new WheelEngine { BodyWheel = wheel.Disc, _Ids = [.. Enumerable.Range(1, look.Fields)] });
        // Wheels of more than 12 fields get smaller labels, as their fields are narrower.
        for (var field = 0; field < look.Fields; field++)
            wheel.AddLabel(field, $"{engine._Ids[field]}", TextStyles.Cream, look.Fields > 12 ? 22 : 30);
        engine._SIGNAL_COMPLETED.Add(_ => wheel.Selector.Active = true);
        var (button, _) = page.AddPlainButton("Spin" + name, at, new(400 * scale));
        button.Clicked.Add(() =>
        {
            // A press during a spin is ignored, so it neither starts another nor hides the
            // selector.
            if (engine.m_isSpining)
                return;
            wheel.Selector.Active = false;
            engine.Spin();
        });
    }
}
