/*
 * Draws paylines of five reels as one coloured mesh, with the grids in centred columns. The cell
 * size follows from the number of lines and gives the height of a grid, so the block is measured
 * first and then set above the given bottom. The caller gets its upper edge, to go on from there.
 */
using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>Draws paylines as small grids in which their cells are lit.</summary>
public static class PayLines
{
    private const int Reels = 5;
    private const float Gap = 1.4f;

    /// <summary>They end at a height of the canvas. Answers the one at which they begin.</summary>
    public static float AddPayLines(this SceneObject parent, ELinesDefinitions lines, int rows, float bottom, float width)
    {
        var paths = LineDefinitions.GetLineDefinition(lines, Reels);
        var columns = paths.Count > 10 ? 10 : 5;
        var cell = columns > 5 ? 6f : 9;
        var block = new Vector2(Reels, rows) * (cell + Gap);
        var step = new Vector2(width / columns, block.Y + 9);
        var mesh = new MeshData();
        for (var i = 0; i < paths.Count; i++)
        {
            // Grids follow each other downwards from the mesh's origin, but inside a grid row 0 is
            // the lowest.
            var corner = new Vector2((i % columns - (columns - 1) / 2f) * step.X - block.X / 2, -(i / columns) * step.Y - block.Y);
            for (var reel = 0; reel < Reels; reel++)
            {
                for (var row = 0; row < rows; row++)
                {
                    var color = paths[i].Path[reel] == row ? Rgba.Hex("#FFC928") : Rgba.White.Fade(0.16f);
                    mesh.AddQuad(corner + new Vector2(reel, row) * (cell + Gap), new(cell));
                    mesh.Colors.AddRange([color, color, color, color]);
                }
            }
        }

        mesh.Changed();
        // Ten lines of three rows take 5 columns and a step of 3 * 10.4 + 9 = 40.2, so the top
        // lies 80.4 above bottom.
        var top = bottom - paths.Count / columns * step.Y;
        parent.AddBox("Lines", Canvas.At(270, top), default).Add(new MeshGraphic { Mesh = mesh });
        return top;
    }
}
