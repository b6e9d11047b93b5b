/*
 * Checks that an InfinityScrollView shows a long list with a handful of reused rows, in four
 * directions, with foreign objects between the rows and with a locked end. Make builds a window of
 * 500 with rows of 100, so five fit and a sixth is kept for scrolling. Setup comes last, once the
 * list has its template, sizes and directions. The tests then move the list by SlideTo,
 * SetCurrentIndex or the content's position, and read back indexes and places.
 */
using System.Numerics;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Tests.UiToolkit;

public sealed class InfinityScrollViewTests : IDisposable
{
    private const int Rows = 50;

    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Theory]
    [InlineData(InfinityType.Vertical, false, 0, -1)]
    [InlineData(InfinityType.Vertical, true, 0, 1)]
    [InlineData(InfinityType.Horizontal, false, 1, 0)]
    [InlineData(InfinityType.Horizontal, true, -1, 0)]
    public void A_few_rows_serve_a_long_list_in_every_direction(InfinityType type, bool isBackwards, int x, int y)
    {
        // The way is the direction in which the rows follow each other, so a row's place is the
        // way times its distance from the start.
        var way = new Vector2(x, y);
        var list = Make(way, type, isBackwards);
        driver.Run();
        AssertShown(list, 0);
        var ended = false;
        // The callback looks for row 20 itself, so the rows must already be laid out anew when the
        // slide reports its end.
        list.SlideTo(20, 0.5f, onCompleted: () => ended = list.GetItem<Row>(20) is not null);
        driver.RunSeconds(0.6);
        Assert.True(ended);
        AssertShown(list, 20);
        // Only 45 to 49 fill the window at the end, so 49 is brought back to 50 - 5 = 45. Its
        // centre lies at 45 * 100 + 50 = 4550, and there are still six objects.
        list.SetCurrentIndex(49);
        Assert.Equal(45, list.GetCurrentIndex());
        Assert.Equal(way * 4_550, list.GetItem<Row>(45)!.Object.Rect!.AnchoredPosition);
        Assert.Equal(6, list.scrollRect.Content.Children.Length);
    }

    /// <summary>
    /// Objects stand before rows 3 and 4 and take a place each: rows 0 to 2 keep places 0 to 2, the
    /// advert has 3, row 3 has 4, the second object 5 and row 4 has 6.
    /// </summary>
    [Fact]
    public void Other_things_take_the_place_of_rows()
    {
        var ad = new SceneObject("Advert");
        var list = Make(-Vector2.UnitY, skips: [3, 4], between: [ad, new SceneObject("Second")]);
        Assert.Equal([2, 4, 6], new[] { 2, 3, 4 }.Select(list.GetLocaltionWithSkip));
        // The way back from place to row: a place held by an object answers with the row before
        // it, so 3 gives 2 and 5 gives 3.
        Assert.Equal([2, 2, 3, 3, 4], new[] { 2, 3, 4, 5, 6 }.Select(list.GetIndexRejectSkip));
        Assert.Equal(-350, ad.Rect!.AnchoredPosition.Y);
        Assert.Equal(-450, list.GetItem<Row>(3)!.Object.Rect!.AnchoredPosition.Y);
    }

    /// <summary>
    /// The content is set 1700 down the list, past the lock, and must return to row 10 at 10 * 100
    /// = 1000 without further input.
    /// </summary>
    [Fact]
    public void Beyond_the_locked_row_the_list_comes_back()
    {
        var list = Make(-Vector2.UnitY);
        list.lockIndex = 10;
        list.scrollRect.Content.Rect!.AnchoredPosition = new(0, 1_700);
        driver.RunSeconds(1.2);
        Assert.Equal(1_000, list.Offset, 0.1f);
    }

    /// <summary>
    /// Checks the rows from first on, one for each generated object; the seventh must be missing,
    /// as nothing is left to show it.
    /// </summary>
    private static void AssertShown(InfinityScrollView list, int first)
    {
        Assert.Equal(first, list.GetCurrentIndex());
        for (var i = first; i < first + 6; i++)
            Assert.Equal(i, list.GetItem<Row>(i)?.Index);
        Assert.Null(list.GetItem<Row>(first + 6));
    }

    private InfinityScrollView Make(Vector2 way, InfinityType type = default, bool isBackwards = false, int[]? skips = null, SceneObject[]? between = null)
    {
        var view = driver.World.Scene.Create("List");
        view.AddRect().SetSize(500, 500);
        var content = view.Child("Content");
        var rect = content.AddRect();
        // Puts the origin in the middle of the edge where the list begins: (0, -1) gives (0.5, 1),
        // the top, and (1, 0) gives (0, 0.5), the left side.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0.5f) - way / 2;
        var list = view.Add(new InfinityScrollView
        {
            scrollRect = view.Add(new ScrollView { Content = content, Vertical = type == InfinityType.Vertical, Horizontal = type != InfinityType.Vertical }),
            itemTemplate = new("Row", () =>
            {
                var row = new SceneObject("Row");
                row.AddRect();
                row.Add<Row>();
                return row;
            }),
            itemSize = 100,
            itemGenerate = 6,
            scrollType = type,
            verticalType = isBackwards ? VerticalType.BottomToTop : VerticalType.TopToBottom,
            horizontalType = isBackwards ? HorizontalType.RigthToLeft : HorizontalType.LeftToRight,
            list_skip_Index = skips ?? [],
            list_skip_Object = between ?? [],
        });
        list.Setup(Rows);
        return list;
    }

    private sealed class Row : InfinityBaseItem;
}
