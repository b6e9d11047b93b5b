/*
 * Puts each winning payline on a child object of its own and keeps those children in a list until
 * they are cleared. AddLine hands over a graphic with nothing shown and a tween that opens it;
 * ClearLines destroys the children and empties the list. HandleCreated provides a material when
 * none was given.
 */
namespace Velmarin.Game.SlotEngine;

/// <summary>Draws the paylines that win; each opens from its start.</summary>
public sealed class HighlightLine2 : Component
{
    private const float UsualWidth = 2;
    private const float OpeningSeconds = 0.12f;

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
            Shown = 0,
        };
        graphic.Points.AddRange(path);
        line.Add(graphic);
        // Shown runs from 0 to 1, so the line grows along its points. The tween is bound to the
        // line's object and carries the engine's shared tween id.
        Tweens.To(() => graphic.Shown, shown => graphic.Shown = shown, 1, OpeningSeconds).Target(line).Id(MasterEngine.TweensId);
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
