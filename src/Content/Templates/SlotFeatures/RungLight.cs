namespace Velmarin.Content;

/// <summary>A rung of the gamble's ladder changes softly: what it is now is read when the card shows its face.</summary>
public sealed class RungLight : Component
{
    private const float Seconds = 0.4f;
    private Sprite? shown;

    public required ImageGraphic Background { get; init; }

    /// <summary>Covers the background while it is on.</summary>
    public required ImageGraphic Next { get; init; }

    /// <summary>Over both: what was there before.</summary>
    public required ImageGraphic Before { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Before.Enabled = false;
        shown = null;
    }

    protected override void StepAfter()
    {
        base.StepAfter();
        var now = Next.Object.Active ? Next.Sprite : Background.Sprite;
        if (now == shown)
            return;
        if (shown is not null)
        {
            Tweens.Kill(this);
            (Before.Enabled, Before.Sprite, Before.Color) = (true, shown, Rgba.White);
            Before.FadeTo(0, Seconds).Ease(Ease.InQuad).Target(this);
        }

        shown = now;
    }
}
