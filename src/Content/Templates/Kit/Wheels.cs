using Velmarin.Game.Wheels;

namespace Velmarin.Content;

/// <summary>The pictures of a wheel, and how many fields its disc has.</summary>
public sealed record WheelLook(string Disc, string Frame, string Hub)
{
    public string Pointer { get; init; } = "wheel/pointer";
    public string Selector { get; init; } = "wheel/selector";

    /// <summary>Lit bulbs of the frame, which take turns.</summary>
    public (string First, string Second) Bulbs { get; init; } = ("wheel/bulbs-even", "wheel/bulbs-odd");
    public int Fields { get; init; } = 10;
}

/// <summary>What a view needs of a wheel.</summary>
public sealed record WheelParts
{
    /// <summary>All but the pointer: what pops and turns in when the wheel appears.</summary>
    public required SceneObject Container { get; init; }

    /// <summary>What an engine turns.</summary>
    public required SceneObject Disc { get; init; }

    /// <summary>Turns with the disc and stands in front of the selector.</summary>
    public required SceneObject Labels { get; init; }

    /// <summary>Lights the field at the top; hidden at first, it flashes when it is shown.</summary>
    public required SceneObject Selector { get; init; }
    public required SceneObject Pointer { get; init; }
    public required WheelPictures Pictures { get; init; }
    public required int Fields { get; init; }

    /// <summary>A text on a field, counted counterclockwise from the pointer as the engine's ids are. Turned by -90 it runs from the rim inwards.</summary>
    public Label AddLabel(int field, string text, TextStyle style, float size, float radius = 146, float room = 96, float turned = 0)
    {
        var angle = 360f / Fields * field;
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var label = Labels.AddText(text, style, size, new Vector2(-sin, cos) * radius, new(room, size * 1.4f));
        label.Object.LocalAngle = angle + turned;
        return label;
    }
}

/// <summary>Wheels of fortune: disc, frame with running lights, hub and a pointer that the pins throw aside.</summary>
public static class Wheels
{
    /// <summary>556 wide at scale 1.</summary>
    public static WheelParts AddWheel(this SceneObject parent, string name, Vector2 at, WheelLook look, float scale = 1)
    {
        const float PointerAbove = 240;
        var wheel = parent.AddBox(name, at, default);
        wheel.LocalScale = new(scale, scale, 1);
        var container = wheel.AddBox("Container", default, default);
        var disc = container.AddImage(look.Disc);
        container.AddImage("wheel/gloss");
        var frame = container.AddImage(look.Frame);
        var selector = container.AddSprite(look.Selector);
        var labels = container.AddBox("Labels", default, default);
        container.Add(new WheelLights { Disc = disc.Object, Labels = labels, First = container.AddImage(look.Bulbs.First), Second = container.AddImage(look.Bulbs.Second) });
        var hub = container.AddSprite(look.Hub);
        var pointer = wheel.AddSprite(look.Pointer, new(0, PointerAbove));
        wheel.Add(new WheelPins { Wheel = disc.Object, Pointer = pointer.Object, Count = look.Fields });
        selector.Object.Add(new WheelFlash { Picture = selector });
        selector.Object.Active = false;
        return new()
        {
            Container = container,
            Disc = disc.Object,
            Labels = labels,
            Selector = selector.Object,
            Pointer = pointer.Object,
            Pictures = new(disc, frame, hub, pointer),
            Fields = look.Fields,
        };
    }
}

/// <summary>Lets the lights of a wheel change places, faster while its disc turns, and takes the labels along with the disc.</summary>
public sealed class WheelLights : Component
{
    private const float Resting = 0.4f;
    private const float Running = 0.12f;

    private float last;
    private double time;

    public required SceneObject Disc { get; init; }
    public required SceneObject Labels { get; init; }
    public required Graphic First { get; init; }
    public required Graphic Second { get; init; }

    protected override void StepLate()
    {
        base.StepLate();
        var angle = Disc.LocalAngle;
        Labels.LocalAngle = angle;
        time += World.Current.Clock.Delta / (angle == last ? Resting : Running);
        last = angle;
        First.Enabled = time % 2 < 1;
        Second.Enabled = !First.Enabled;
    }
}

/// <summary>Lets what lights the won field flash three times and throw sparks.</summary>
public sealed class WheelFlash : Component
{
    private const float FlashSeconds = 0.16f;

    public required SpriteGraphic Picture { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(Object);
        Picture.Color = Rgba.White.Fade(0);
        Picture.FadeTo(1, FlashSeconds).Loops(5, backAndForth: true);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Effects.Sparks(Object.AddBox("Sparks", new(0, 190), default), 30, 120);
    }
}
