namespace Velmarin.Content;

/// <summary>Lets the texts of a rising list fade at the upper and lower end of its window, in place of being cut.</summary>
public sealed class SoftEdges : Component
{
    private const float Depth = 44;

    public required Label[] Texts { get; init; }

    protected override void StepLate()
    {
        base.StepLate();
        var (middle, half) = (Object.Position.Y, Object.Rect!.Height / 2 * Object.WorldScale.Y);
        foreach (var text in Texts)
        {
            var inside = half - MathF.Abs(text.Object.Position.Y - middle);
            text.Color = Rgba.White.Fade(Math.Clamp((inside - 10) / Depth, 0, 1));
        }
    }
}
