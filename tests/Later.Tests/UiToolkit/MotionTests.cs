/*
 * Runs moving pieces of the interface through a scene and checks what they show at given times.
 * Each test gets a new Driver, builds its objects with Create and lets time pass with Run or
 * RunSeconds, or calls a component directly. Stars, flying coins, scrolled backgrounds and sprite
 * films are covered. Times and places follow from the numbers given to the components and from
 * their own defaults.
 */
using Velmarin.Later.Foundation;
using Velmarin.Later.UiToolkit;

namespace Velmarin.Later.Tests.UiToolkit;

public sealed class MotionTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Stars_appear_one_after_another()
    {
        var stars = Enumerable.Range(0, 3).Select(i => Create(i).Add<SpriteGraphic>()).ToList();
        var animation = Create(0).Add(new StarAnimation { sprites = stars });
        // Counts the lit stars after each of 18 frames. IndexOf then finds the first frame with
        // one, two and three: 5, 11 and 17, so a star comes every six frames. A count that is
        // skipped would give -1.
        int[] seen = [.. Enumerable.Range(0, 18).Select(_ =>
        {
            driver.Run();
            return stars.Count(star => star.Enabled);
        })];
        Assert.Equal([5, 11, 17], new[] { 1, 2, 3 }.Select(count => Array.IndexOf(seen, count)));
        animation.Hide();
        Assert.DoesNotContain(stars, star => star.Enabled);
    }

    [Fact]
    public void A_flight_ends_in_the_goal_and_spares_the_last_picture()
    {
        var curve = Create(0).Add(new PolyBezier
        {
            bezier = new() { nodes = [default, new(100, 0, 0)], handlesA = [default, new(60, 0, 0)], handlesB = [new(40, 0, 0), default] },
        });
        var coins = Enumerable.Range(0, 5).Select(i => (Graphic)Create(i).Add<SpriteGraphic>()).ToList();
        // Five pictures are given but four fly: the last one stays hidden and sends no arrival,
        // which is why 4 is expected below.
        var flight = Create(0).Add(new ProgressingAnimation { beziers = [curve], sprites = coins, GoalFlare = Create(0).Add<SpriteGraphic>() });
        var arrived = 0;
        flight.AnimationInGoalSignal.Add(() => arrived++);
        flight.Animate(10);
        driver.RunSeconds(0.5);
        Assert.Equal([true, true, true, true, false], coins.Select(coin => coin.Enabled));
        driver.RunSeconds(4);
        Assert.Equal(4, arrived);
        Assert.DoesNotContain(coins, coin => coin.Enabled);
        Assert.Equal(0, flight.GoalFlare.Color.A);
    }

    [Fact]
    public void Pages_change_their_background_while_the_list_moves()
    {
        // One sprite for each page, as separate objects, so that Assert.Same can tell which page a
        // layer shows.
        var textures = Enumerable.Range(0, 3).Select(_ => new Sprite(Texture.From(new Pixels(1, 1, new byte[4])))).ToList();
        var (front, back) = (AddLayer(), AddLayer());
        var layer = Create(0).Add(new ScrollableMonoBackground { _BackgroundFront = front, _BackgroundBack = back, _ScrollSprites = [.. textures.Select(sprite => new[] { sprite })] });
        var view = Create(0);
        view.AddRect().SetSize(1000, 100);
        var content = view.Child("Content");
        content.AddRect().SetSize(5000, 100);
        var list = view.Add(new ScrollView { Content = content, Horizontal = true });
        var scroller = view.Add(new BackgroundScroller { _HorizontalScroll = true, _MoveBackgorunds = true, _Backgrounds = [layer], _Count = 5, _ItemSize = 1000 });
        list.Normalized = new(0, 0);
        driver.Run();
        // The steps go forward, forward, back and beyond the end. Going back to 0.1 still gives
        // page 1, and 1.05 leaves the page as it was.
        foreach (var (place, page) in new[] { (0.3f, 1), (0.55f, 2), (0.1f, 1), (1.05f, 1) })
        {
            scroller.OnIndexChanged(new(place, 0));
            Assert.Equal(page, scroller._CurrentIndex);
            if (place < 0.4f)
                Assert.Same(textures[1], layer.GetVisibleBack().Object.Get<ImageGraphic>()!.Sprite);
        }

        Assert.Equal(0, scroller._MoveDirection);
        scroller.OnIndexChanged(new(0.3f, 0));
        // The list can move by 5000 - 1000 = 4000 units, so 0.3 stands at 1200, which is 0.2 of an
        // item past page 1. The front layer has then moved by that part of 360, to -72.
        Assert.Equal(-0.2f * (1200 - 300 - 540), front.Object.Rect!.AnchoredPosition.X, 0.1f);
        textures.ForEach(sprite => sprite.Texture.Dispose());

        MoveableGraphic AddLayer()
        {
            var on = Create(0);
            on.AddRect().SetSize(1200, 100);
            on.Add<ImageGraphic>();
            return on.Add<RectTransformMoveableGraphic>();
        }
    }

    [Fact]
    public void A_film_ends_or_begins_again()
    {
        using var texture = Texture.From(new Pixels(1, 1, new byte[4]));
        // The frames share a texture and are told apart as objects, not by their picture.
        var frames = Enumerable.Range(0, 10).Select(i => new Sprite(texture) { Name = $"{i}" }).ToList();
        var picture = Create(0).Add<SpriteGraphic>();
        var film = picture.Object.Add(new SpriteSheet { m_Sprites = frames, _Loop = false, _EndFrameSetActiveFalse = true });
        Assert.Same(frames[0], picture.Sprite);
        driver.RunSeconds(0.31);
        // The last frame is still shown at 0.31 seconds; only by 0.41 has the film ended and
        // switched its object off.
        Assert.Same(frames[9], picture.Sprite);
        driver.RunSeconds(0.1);
        Assert.False(picture.Object.Active);
        picture.Object.Active = true;
        // No frame is run in between: showing the object again must rewind the film at once, and
        // GotoAndPlay must change the picture at once too.
        Assert.Same(frames[0], picture.Sprite);
        film.GotoAndPlay(5);
        Assert.Same(frames[5], picture.Sprite);
    }

    private SceneObject Create(float x)
    {
        var item = driver.World.Scene.Create("Thing");
        item.LocalPosition = new(x, 0, 0);
        return item;
    }
}
