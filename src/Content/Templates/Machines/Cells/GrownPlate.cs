namespace Velmarin.Content;

/// <summary>The lit plate of a symbol that a feature has changed: it pops up with sparks.</summary>
public sealed class GrownPlate : Component
{
    private long hiddenIn = -1;

    public required Particles Sparks { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (hiddenIn == World.Current.Clock.FrameNumber)
            return; // the cell only shows itself anew
        Object.LocalScale = new(0.5f, 0.5f, 1);
        Object.ScaleTo(1, 0.28f).Ease(Ease.OutBack, 2.4f);
        Sparks.Play();
    }

    protected override void HandleDisabled()
    {
        hiddenIn = World.Current.Clock.FrameNumber;
        base.HandleDisabled();
    }
}
