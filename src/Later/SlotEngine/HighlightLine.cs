/*
 * Draws a path of points with the line graphics found below its object, one graphic for each
 * stretch between two neighbouring points. HandleFirstActive collects the graphics, so DrawLines
 * and SetVisible have nothing to work on before that.
 */
namespace Velmarin.Later.SlotEngine;

/// <summary>A fixed way over the reels, drawn piece by piece by the lines below its object.</summary>
public sealed class HighlightLine : Component
{
    private const int UsualOrder = 5;

    private readonly List<LineGraphic> LineRenderers = [];

    public List<Vector2> _path { get; init; } = [];

    public void DrawLines(Rgba color, int sortingOrder)
    {
        // Five points need four graphics. With fewer graphics the end of the path stays undrawn,
        // and an empty path gives a limit of -1, so the loop does not run.
        for (var i = 0; i < Math.Min(LineRenderers.Count, _path.Count - 1); i++)
        {
            var line = LineRenderers[i];
            line.Enabled = true;
            (line.StartColor, line.EndColor, line.Order) = (color, color, sortingOrder);
            line.Points.Clear();
            line.Points.AddRange([_path[i], _path[i + 1]]);
        }
    }

    public void SetVisible(bool on)
    {
        foreach (var line in LineRenderers)
            line.Enabled = on;
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Object.GetAll(LineRenderers, inactiveToo: true);
        foreach (var line in LineRenderers)
            line.Order = UsualOrder;
    }
}
