namespace Velmarin.Game.SlotEngine;

/// <summary>Draws the paylines that win.</summary>
public sealed class HighlightLine2 : Component
{
    private const float UsualWidth = 2;

    private readonly List<SceneObject> LinesList = [];

    public float LineMultiplier { get; init; } = 1;

    /// <summary>None: a plain one that adds its light.</summary>
    public Material? _lineMaterial { get; set; }

    /// <summary>Points are places in the world.</summary>
    public void AddLine(IReadOnlyList<Vector2> path, Rgba color, int sortingOrder)
    {
        var line = Object.Child("Line");
        LinesList.Add(line);
        var graphic = new LineGraphic
        {
            InWorld = true,
            Width = UsualWidth * LineMultiplier,
            StartColor = color,
            EndColor = color,
            Material = _lineMaterial,
            Order = sortingOrder,
        };
        graphic.Points.AddRange(path);
        line.Add(graphic);
    }

    public void ClearLines()
    {
        foreach (var line in LinesList)
            line.Destroy();
        LinesList.Clear();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        if (_lineMaterial is not null)
            return;
        _lineMaterial = new Material("Sprites/Default");
        _lineMaterial.Set("MySrcMode", 5);
        _lineMaterial.Set("MyDstMode", 1);
    }
}
