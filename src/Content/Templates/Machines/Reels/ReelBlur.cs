/*
 * Swaps the cells of one reel between the resting and the blurred symbol material, depending on
 * how far the reel moved in the frame. StepAfter reads that way, calls Switch only when the
 * threshold is crossed, and sets the blur's length while it is on.
 */
using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>Draws the symbols of a running reel out along their way.</summary>
public sealed class ReelBlur : Component
{
    private const float Exposure = 1.5f;
    private const float Slowest = 7; // units in a frame; below the eye follows
    private const float Room = 1.5f;

    private static readonly ShaderValue Blur = "Blur";
    private static readonly ShaderValue Stretch = "Stretch";
    private Material? blurred;
    private bool isOn;

    public required DefaultCylinder Reel { get; init; }
    public required float SymbolSize { get; init; }

    protected override void StepAfter()
    {
        base.StepAfter();
        var way = MathF.Abs(Reel.Moved);
        if (way > Slowest != isOn)
            Switch(way > Slowest);
        // With symbols of 100, a way of 20 gives 20 * 1.5 / 100 = 0.3. The limit of 0.45 spreads
        // samples 0.225 to either side, within the 0.25 that Room leaves there.
        if (isOn)
            blurred!.Set(Blur, MathF.Min(way * Exposure / SymbolSize, 0.45f));
    }

    protected override void HandleDestroyed()
    {
        // This reel owns its blurred material, made at the first fast frame and shared by its
        // cells; a reel that never ran fast has none.
        blurred?.Dispose();
        base.HandleDestroyed();
    }

    private void Switch(bool on)
    {
        isOn = on;
        if (blurred is null)
        {
            blurred = new Material(MachineShaders.Symbol);
            blurred.Set(Stretch, Room);
        }

        foreach (var cell in Reel._valecItems)
        {
            cell.DefaultImage.Material = on ? blurred : MachineMaterials.Symbol;
            cell.DefaultImage.Object.Rect!.SetSize(SymbolSize, on ? SymbolSize * Room : SymbolSize);
        }
    }
}
