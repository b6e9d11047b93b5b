namespace Velmarin.Game.SlotFeatures;

/// <summary>The tiger that brings a new eye.</summary>
public sealed class TigerBigAnimation : Component
{
    /// <summary>Plays each time it appears.</summary>
    public required SceneObject _TargetAnimation { get; init; }

    public void Animate()
    {
        Clear();
        _TargetAnimation.Active = true;
    }

    public void Clear() => _TargetAnimation.Active = false;

    protected override void HandleDisabled()
    {
        Clear();
        base.HandleDisabled();
    }
}
