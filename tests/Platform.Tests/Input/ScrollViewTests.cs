/*
 * Drives a scroll view by drags, by the wheel and from code, and checks where its content ends up.
 * The constructor builds a view 200 high with content of 1000, so the content's Y runs from 0 at
 * the top to 800 at the bottom. One button covers all of the content, so every drag starts on it
 * and must be told from a click.
 */
using System.Numerics;

namespace Velmarin.Platform.Tests;

public sealed class ScrollViewTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly SceneObject content;
    private readonly ScrollView view;
    private readonly Button row;
    private int clicks;
    private int moves;

    public ScrollViewTests()
    {
        var thing = driver.World.Scene.Create("View");
        thing.AddRect().SetSize(200, 200);
        content = driver.World.Scene.Create("Content", thing);
        var rect = content.AddRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
        rect.SetSize(200, 1000);
        var button = driver.World.Scene.Create("Row", content);
        button.AddRect().SetSize(200, 1000);
        row = button.Add(new Button());
        row.Clicked.Add(() => clicks++);
        view = thing.Add(new ScrollView { Content = content, Vertical = true });
        view.Moved.Add(_ => moves++);
        driver.Run();
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_drag_takes_the_click_and_moves_the_content()
    {
        // About 9.5 units are too short for a drag, so the button gets its click and nothing
        // moves.
        driver.Drag(Vector2.Zero, new(3, 9));
        Assert.Equal((1, 0), (clicks, moves));

        driver.Press(default).Run().Feed(new(InputKind.Move, new(0, 50))).Run().Feed(new(InputKind.Move, new(0, 90))).Run();
        Assert.False(row.IsHeld);
        // The move to 50 only starts the drag; the content follows from there, 90 - 50 = 40.
        Assert.Equal(40, content.Rect!.AnchoredPosition.Y, 0.01f);
        driver.Release(new(0, 90)).Run();
        Assert.Equal(1, clicks);
        Assert.True(view.Velocity.Y > 0);
        driver.RunSeconds(6);
        Assert.Equal(Vector2.Zero, view.Velocity);
        Assert.InRange(content.Rect.AnchoredPosition.Y, 41, 800);
    }

    [Fact]
    public void The_content_springs_back_from_beyond_its_ends()
    {
        driver.Press(default).Run().Feed(new(InputKind.Move, new(0, -20))).Run().Feed(new(InputKind.Move, new(0, -200))).Run();
        // The pointer goes 180 further after the drag began, but beyond the end the content
        // follows by less than that.
        Assert.InRange(content.Rect!.AnchoredPosition.Y, -150, -20); // follows less and less
        Assert.True(view.Normalized.Y > 1);
        driver.Release(new(0, -200)).RunSeconds(3);
        Assert.Equal(0, content.Rect.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void Normalized_is_1_at_the_top()
    {
        Assert.Equal(new Vector2(0, 1), view.Normalized);
        view.Normalized = new(0, 0);
        Assert.Equal(800, content.Rect!.AnchoredPosition.Y, 0.01f);
        view.Normalized = new(0, 0.25f);
        // A quarter from the bottom is Y = 600, since 1 stands for 0 and 0 for 800.
        Assert.Equal(0.25f, view.Normalized.Y, 0.001f);
        content.Rect.SetSize(200, 150);
        // Content shorter than the view has no way to scroll, and counts as being at the top.
        Assert.Equal(new Vector2(0, 1), view.Normalized);
    }

    [Fact]
    public void Every_move_is_reported_once_a_frame()
    {
        var place = 100f;
        for (var i = 0; i < 3; i++)
        {
            content.Rect!.AnchoredPosition = new(0, place += 10);
            content.Rect.AnchoredPosition = new(0, place += 10);
            driver.Run();
        }

        driver.Run(5);
        // Two changes in each of three frames give three reports, and the five still frames add
        // none.
        Assert.Equal(3, moves);
    }

    [Fact]
    public void The_wheel_moves_down_and_stops_at_the_end()
    {
        // Already at the top, so turning the wheel upwards moves nothing.
        driver.Feed(new(InputKind.Wheel, Amount: 1)).RunSeconds(1);
        Assert.Equal(0, content.Rect!.AnchoredPosition.Y, 0.01f);
        driver.Feed(new(InputKind.Wheel, Amount: -1)).RunSeconds(1);
        Assert.InRange(content.Rect.AnchoredPosition.Y, 40, 120);
        driver.Feed(new(InputKind.Wheel, Amount: -100)).RunSeconds(1);
        Assert.Equal(800, content.Rect.AnchoredPosition.Y, 0.01f);
    }
}
