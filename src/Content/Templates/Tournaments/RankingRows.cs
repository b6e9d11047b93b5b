/*
 * Builds scrolling ranking lists in two row styles, narrow ones without prizes and high ones with
 * them. AddRanking makes a clipped window with a scroller that creates rows through a template,
 * plus one separate row for the player, and returns a RankingList holding both. Build makes each
 * row and leaves its content to FillNarrow or FillHigh. Both end in Make, which wires the parts
 * into a PlayerDataItemScript, so the two styles can be driven by the same code. The flag
 * hasPrizes must be the same for step, template and own row, or heights and spacing no longer
 * agree.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Tournaments;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>Rankings that scroll: narrow rows above a machine's reels, high ones with prizes in the final table.</summary>
public static class RankingRows
{
    /// <summary>
    /// Distance from one row to the next: 37 with a height of 35 leaves a gap of 2, and 73 with a
    /// height of 66 leaves 7.
    /// </summary>
    public const float NarrowStep = 37;
    public const float HighStep = 73;

    private const float NarrowHeight = 35;
    private const float HighHeight = 66;
    /// <summary>
    /// Number of places with a badge picture, from "tournaments/rank-1" to "tournaments/rank-6".
    /// </summary>
    private const int WithBadge = 6;

    /// <summary>Adds a list; the player's own row is made once more, to wait at its edge.</summary>
    public static RankingList AddRanking(this SceneObject parent, Vector2 at, Vector2 size, bool hasPrizes)
    {
        var list = parent.AddBox("Ranking", at, size);
        var window = list.AddCover("Window");
        window.Add<ClipRect>();
        var content = window.Child("Content");
        // Stretched along the window's top edge with the pivot at the top, so that content stays
        // as wide as the window and grows downwards.
        var rect = content.AddRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        var step = hasPrizes ? HighStep : NarrowStep;
        // One row more than fits is made, since a half-scrolled window shows parts of two rows at
        // its ends. A height of 511 with a step of 73 gives 7 + 1 = 8 rows; 500 also gives 8, as
        // 6.85 is rounded up.
        var scroller = window.Add(new InfinityScrollView
        {
            scrollRect = window.Add(new ScrollView { Content = content, Vertical = true }),
            itemTemplate = new Template(hasPrizes ? "Tournaments/HighRow" : "Tournaments/NarrowRow", () => Build(size.X, hasPrizes)),
            itemSize = step,
            itemGenerate = (int)MathF.Ceiling(size.Y / step) + 1,
        });
        var own = Build(size.X, hasPrizes);
        // Build anchors rows to the top for the scrolling content; this one is anchored to the
        // list's middle instead. Its parent is the list and not the window, so it neither scrolls
        // nor gets clipped.
        own.Rect!.AnchorMin = own.Rect.AnchorMax = new(0.5f);
        own.SetParent(list);
        own.Active = false;
        return list.Add(new RankingList { InfiniteScroller = scroller, ListItemPlayer = own.Get<PlayerDataItemScript>()! });
    }

    private static SceneObject Build(float width, bool hasPrizes)
    {
        var row = new SceneObject("Row");
        var rect = row.AddRect();
        rect.AnchorMin = rect.AnchorMax = new(0.5f, 1);
        rect.SetSize(width, hasPrizes ? HighHeight : NarrowHeight);
        if (hasPrizes)
            FillHigh(row, width);
        else
            FillNarrow(row, width);
        return row;
    }

    /// <summary>
    /// All places count from the left edge. The points end at 402 + 58 = 460, so a narrower row
    /// lets them run over its right edge.
    /// </summary>
    private static void FillNarrow(SceneObject row, float width)
    {
        var left = -width / 2;
        // Twice the size at half the scale gives the same 35 units of height, but with the corners
        // half as large.
        var plate = row.AddBox("Plate", default, new(width * 2, NarrowHeight * 2)); // its corners are drawn for high rows
        plate.LocalScale = new(0.5f, 0.5f, 1);
        var background = plate.FillWith("tournaments/row");
        var number = row.AddText("", TextStyles.White, 18, new(left + 26, 0), new(44, 26));
        var face = AddFace(row, left + 66, 27, out var frame);
        var name = row.AddText("", TextStyles.White, 18, new(left + 180, 0), new(180, 26), TextAnchor.MiddleLeft);
        row.AddImage("icons/star", new(left + 326, 1), new(22));
        var points = row.AddText("", TextStyles.Cream, 19, new(left + 402, 0), new(116, 26));
        row.Add(Make(background, number, face, frame, name, points));
    }

    /// <summary>
    /// Most parts count from the left edge, but the prize counts from the right and ends 16 before
    /// it. The points end 266 from the left and the prize begins at width - 150, so the row needs a
    /// width of at least 416 to keep them apart.
    /// </summary>
    private static void FillHigh(SceneObject row, float width)
    {
        var (left, sprites) = (-width / 2, World.Current.Resources);
        var background = row.FillWith("tournaments/row");
        var number = row.AddText("", TextStyles.White, 22, new(left + 30, 0), new(50, 30));
        var badge = row.AddImage("tournaments/rank-1", new(left + 33, 0), new(48));
        var face = AddFace(row, left + 86, 47, out var frame);
        var name = row.AddText("", TextStyles.White, 18, new(left + 196, 11), new(130, 24), TextAnchor.MiddleLeft);
        row.AddImage("icons/star", new(left + 139, -13), new(20));
        var points = row.AddText("", TextStyles.Cream, 17, new(left + 210, -13), new(112, 24), TextAnchor.MiddleLeft);
        var prize = row.AddText("", TextStyles.Cream, 21, new(-left - 83, 0), new(134, 30), TextAnchor.MiddleRight);
        // Index 0 is the first place in both arrays: six badges, and row backgrounds for the first
        // three.
        row.Add(Make(
            background, number, face, frame, name, points, prize.Object.Add(new TextHelper { _prefix = "$", _clearZero = true }), badge,
            [.. Enumerable.Range(1, WithBadge).Select(place => sprites.Sprite($"tournaments/rank-{place}"))],
            [.. new[] { "first", "second", "third" }.Select(place => sprites.Sprite($"tournaments/row-{place}"))]));
    }

    /// <summary>
    /// The frame is 12% larger and added after the face, so it lies over the picture's edge.
    /// </summary>
    private static ImageGraphic AddFace(SceneObject row, float x, float size, out ImageGraphic frame)
    {
        var face = row.AddImage("avatars/avatar-01", new(x, 0), new(size));
        frame = row.AddImage("avatars/frame-plain", new(x, 0), new(size * 1.12f));
        return face;
    }

    /// <summary>
    /// Only creates the component; the caller has to add it to the row. Narrow rows leave out the
    /// last four arguments, so their prize and badge are null, while the arrays become empty and
    /// not null.
    /// </summary>
    private static PlayerDataItemScript Make(
        ImageGraphic background, Label number, ImageGraphic face, ImageGraphic frame, Label name, Label points,
        TextHelper? prize = null, ImageGraphic? badge = null, Sprite[]? badges = null, Sprite[]? leaders = null)
    {
        var sprites = World.Current.Resources;
        return new()
        {
            Background = background,
            Highlight = background.Object.Add(new LightSweep { Every = 3, Enabled = false }),
            NumText = number,
            IconImage = face,
            NickText = name,
            PtsText = points.Object.Add<TextHelper>(),
            ValueText = prize,
            Badge = badge,
            Badges = badges ?? [],
            Frame = frame,
            Frames = [sprites.Sprite("avatars/frame-plain"), sprites.Sprite("avatars/frame-own"), sprites.Sprite("avatars/frame-leader")],
            DefaultBackround = sprites.Sprite("tournaments/row"),
            HighlightBackround = sprites.Sprite("tournaments/row-own"),
            LeaderBackgrounds = leaders ?? [],
        };
    }
}
