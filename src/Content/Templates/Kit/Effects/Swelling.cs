namespace Velmarin.Content;

/// <summary>Lets its object grow and shrink softly, from its own size on.</summary>
public sealed class Swelling : Component
{
    private Vector3 usual;

    public float Growth { get; init; } = 1.04f;

    /// <summary>There and back.</summary>
    public float Seconds { get; init; } = 2;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        usual = Object.LocalScale;
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        Object.LocalScale = usual;
        Object.ScaleTo(usual * Growth, Seconds / 2).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Target(this);
    }

    protected override void HandleDisabled()
    {
        Tweens.Kill(this);
        base.HandleDisabled();
    }
}
