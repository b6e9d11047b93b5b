using Velmarin.Game.Foundation;

namespace Velmarin.Later.UiToolkit;

/// <summary>Turns its object's right side towards a target, softly.</summary>
public sealed class RotateToTarget : UpdateInEditor
{
    public float speed { get; init; } = 5;
    public SceneObject? target { get; set; }

    protected override void UpdateInternal()
    {
        if (target is null)
            return;
        var way = target.Position - Object.Position;
        var turn = MathF.IEEERemainder(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - Object.Angle, 360);
        Object.Angle += turn * Math.Clamp(GetDeltaTime() * speed, 0, 1);
    }
}

/// <summary>Tilts its object a little the way it moves sideways.</summary>
public sealed class RotationWithDirection : Component
{
    private const float Most = 10;
    private float m_LocalTarget;

    protected override void Step()
    {
        base.Step();
        var ahead = Object.LocalPosition.X - m_LocalTarget;
        m_LocalTarget += ahead * (float)World.Current.Clock.Delta * 15;
        Object.LocalAngle = Math.Clamp(ahead, -Most, Most);
    }
}

/// <summary>Turns its object evenly.</summary>
public sealed class Rotator : Component
{
    /// <summary>Degrees a second.</summary>
    public float rotSpeed { get; init; }

    protected override void Step()
    {
        base.Step();
        Object.LocalAngle += rotSpeed * (float)World.Current.Clock.Delta;
    }
}
