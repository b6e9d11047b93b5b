namespace Velmarin.Content;

/// <summary>How a cell looks that a feature has changed.</summary>
/// <param name="SymbolSize">0: as always.</param>
public sealed record GrownLook(Rgba Tint, float SymbolSize = 0, bool Flashes = false);

/// <summary>The lit plate of a symbol that a feature has changed: it pops up with sparks.</summary>
public sealed class GrownPlate : Component
{
    private const float FlashSeconds = 0.16f;

    private long hiddenIn = -1;
    private Vector2 usual;

    public required Particles Sparks { get; init; }
    public required Graphic Flash { get; init; }
    public required GrownLook Look { get; init; }
    public required LayoutRect Symbol { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (Look.SymbolSize > 0)
        {
            usual = Symbol.Size;
            Symbol.SetSize(Look.SymbolSize, Look.SymbolSize);
        }

        if (hiddenIn == World.Current.Clock.FrameNumber)
            return; // the cell only shows itself anew
        Object.LocalScale = new(0.5f, 0.5f, 1);
        Object.ScaleTo(1, 0.28f).Ease(Ease.OutBack, 2.4f);
        Sparks.Play();
        if (!Look.Flashes)
            return;
        Flash.Color = Rgba.White;
        Flash.FadeTo(0, FlashSeconds).Ease(Ease.Linear);
    }

    protected override void HandleDisabled()
    {
        hiddenIn = World.Current.Clock.FrameNumber;
        if (Symbol.Size == new Vector2(Look.SymbolSize)) // a running reel has a size of its own
            Symbol.SetSize(usual.X, usual.Y);
        base.HandleDisabled();
    }
}
