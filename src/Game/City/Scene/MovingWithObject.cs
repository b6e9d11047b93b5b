namespace Velmarin.Game.City;

/// <summary>Keeps its object over another one that moves with the city, and below the upper edge of the screen.</summary>
public sealed class MovingWithObject : Component
{
    private const float HighestY = Screen.Height / 2 - 25;

    public SceneObject? _Target { get; set; }

    /// <summary>In units of the target.</summary>
    public float OffsetY { get; set; }

    public void Refresh()
    {
        if (_Target is not { IsDestroyed: false } target)
            return;
        var over = target.ToWorld(new(0, OffsetY, 0));
        Object.Position = new(over.X, MathF.Min(over.Y, HighestY), Object.Position.Z);
    }

    protected override void StepLate()
    {
        base.StepLate();
        Refresh();
    }
}
