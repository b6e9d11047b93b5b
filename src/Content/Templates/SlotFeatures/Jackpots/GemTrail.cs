/*
 * Follows a FlyJacpotElement each step, turning and stretching a streak of light against its
 * flight and dropping stars along the way. The stars come from a Particles on the parent, which
 * AddSparkles provides, so they do not move with the gem.
 */
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>Light and stars behind a flying gem.</summary>
public sealed class GemTrail : Component
{
    /// <summary>
    /// Keys are lower case and the lookup respects case.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Rgba> Colours = new Dictionary<string, Rgba>
    {
        ["minor"] = Rgba.Hex("#5CFF7A"),
        ["major"] = Rgba.Hex("#5AB4FF"),
        ["grand"] = Rgba.Hex("#FF6A6A"),
    };

    private const float Width = 0.14f;
    private const float Length = 1.6f;
    private const float FullSpeed = 9;
    private const float Between = 0.05f; // seconds from one star to the next

    private double time;

    public required FlyJacpotElement Element { get; init; }
    public required SceneObject Trail { get; init; }

    /// <summary>Stars stay where the gem has been: what carries all flights draws them.</summary>
    public static void AddSparkles(SceneObject flights) => flights.Add(new Particles
    {
        Material = KitMaterials.Light,
        Setup = new()
        {
            Sprite = World.Current.Resources.Sprite("ui/sparkle"),
            Life = (0.4f, 0.8f),
            Size = (20, 44),
            Angle = (0, 90),
            Spin = (-60, 60),
            SizeOverLife = new(new CurveKey(0, 1), new CurveKey(1, 0)),
            Most = 60,
        },
        PlayOnEnable = false,
    });

    protected override void Step()
    {
        base.Step();
        var way = Element.m_Direction;
        Trail.LocalAngle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        // Speed 4.5 gives half the length, 0.8; from 9 upwards it stays 1.6.
        var length = Length * Math.Clamp(Element.m_CurrentSpeed / FullSpeed, 0, 1);
        Trail.LocalScale = new(length, Width, 1);
        Trail.LocalPosition = way * (-60 * length);
        time += World.Current.Clock.Delta;
        // Time also adds up while the trail is hidden, so the first star comes as soon as it
        // shows.
        if (time < Between || !Trail.ActiveInScene || Object.Parent?.Get<Particles>() is not { } sparkles)
            return;
        time = 0;
        sparkles.Emit(1);
        // The newest star is last in the list and is moved to the gem's place, in the parent's
        // coordinates.
        if (sparkles.Living.Length > 0)
            sparkles.Living[^1].Position = new(Object.LocalPosition.X, Object.LocalPosition.Y);
    }
}
