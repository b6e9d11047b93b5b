/*
 * Adds a section to a list that shows where a machine pays. AddPayLines compares the number of
 * lines with the number of possible paths and words the title and the rules to match. Unless the
 * two are equal, AddGrids splits the lines into rows of small cells, and Draw makes one mesh for
 * each line with its path lit.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>Shows on which cells a machine pays.</summary>
public static class PayLines
{
    private const int Columns = 5;
    private const float Gap = 8;
    private const float Step = 15;

    private const string Lines = "Wins count from left to right.\nEach line pays its best win, and they all add up.";
    private const string EveryPath = "Matching symbols on neighbouring reels pay\nwherever they land, from left to right.\nAll ways add up.";

    private static readonly Rgba LitTop = Rgba.Hex("#FFE976");
    private static readonly Rgba LitBottom = Rgba.Hex("#FA9A10");
    private static readonly Rgba Dark = Rgba.Hex("#8C6CFF").Fade(0.3f);

    /// <summary>Adds a title, each line as a small grid unless every path pays, and how the lines count.</summary>
    public static void AddPayLines(this SceneObject list, IMachine machine)
    {
        var lines = LineDefinitions.GetLineDefinition(machine.Lines, machine.Size.x);
        // One row chosen on each reel gives rows to the power of reels paths: 5 reels of 3 rows
        // have 3^5 = 243, so 243 lines there mean that every path pays.
        var isEveryPath = lines.Count == Math.Pow(machine.Size.y, machine.Size.x);
        var title = list.AddBox("Title", default, new(PayCells.Width, 50));
        title.AddText(isEveryPath ? $"{lines.Count} WAYS TO WIN" : $"{lines.Count} LINES", TextStyles.White, 25);
        if (!isEveryPath)
            list.AddGrids(lines, machine.Size);

        const float Margin = 12;
        // Gets its size only below, as it follows the note's height.
        var rules = list.AddBox("Rules", default, default);
        var note = rules.AddNote(isEveryPath ? EveryPath : Lines, PayCells.Width - 36);
        rules.Rect!.SetSize(PayCells.Width, note.Height + Margin);
    }

    private static void AddGrids(this SceneObject list, List<LineDefinitionVo> lines, Vector2IntSer grid)
    {
        var size = new Vector2((PayCells.Width - (Columns - 1) * Gap) / Columns, grid.y * Step + 20);
        foreach (var row in lines.Chunk(Columns))
        {
            var box = list.AddBox("Lines", default, new(PayCells.Width, size.Y));
            for (var i = 0; i < row.Length; i++)
            {
                // Centres a row of any length: five cells stand at -2 to 2 steps, a last row of
                // two at -0.5 and 0.5.
                var cell = box.AddCell("Line", size, new((i - (row.Length - 1) / 2f) * (size.X + Gap), 0));
                cell.Child("Cells").Add(Draw(row[i], grid));
            }
        }
    }

    private static MeshGraphic Draw(LineDefinitionVo line, Vector2IntSer size)
    {
        var sprite = World.Current.Resources.Sprite("ui/line-cell");
        var mesh = new MeshData();
        var uv = sprite.Uv;
        for (var reel = 0; reel < size.x; reel++)
        {
            for (var row = 0; row < size.y; row++)
            {
                var middle = new Vector2(reel - (size.x - 1) / 2f, row - (size.y - 1) / 2f) * Step; // row 0 is the lowest
                mesh.AddQuad(middle - sprite.Size / 2, sprite.Size);
                // Corners run from bottom left to bottom right, top right and top left. The
                // colours below keep this order, or the gradient would turn.
                mesh.Uvs.AddRange([new(uv.X, uv.Y), new(uv.Right, uv.Y), new(uv.Right, uv.Top), new(uv.X, uv.Top)]);
                // Path is read once for each reel, so it needs an entry for every reel of the
                // grid.
                var (top, bottom) = line.Path[reel] == row ? (LitTop, LitBottom) : (Dark, Dark);
                mesh.Colors.AddRange([bottom, bottom, top, top]);
            }
        }

        mesh.Changed();
        return new() { Mesh = mesh, Texture = sprite.Texture };
    }
}
