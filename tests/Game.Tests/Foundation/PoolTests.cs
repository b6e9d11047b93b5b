/*
 * Drives the object pool, hierarchy queries, the external picture loader and the connectivity
 * checker inside a Driver, which advances a game world frame by frame. Each test builds its own
 * driver and components, runs frames until a result is due and then asserts on it. The pool is
 * reached through static calls on ObjectFactoryGO, so the pool object is added and run for a frame
 * before anything is requested. The nested Server takes the place of the network and records what
 * was asked for.
 */
using System.Net;
using System.Numerics;
using Velmarin.Game.Foundation;

namespace Velmarin.Game.Tests.Foundation;

public sealed class PoolTests
{
    [Fact]
    public void Objects_come_back_in_order_and_wake_under_their_new_parent()
    {
        var catalogue = new Catalogue();
        catalogue.Template("Coin", () =>
        {
            var coin = new SceneObject("Coin");
            coin.Add<PoolableItemGO>();
            return coin;
        });
        using var driver = new Driver(seams => seams with { Catalogue = catalogue });
        var scene = driver.World.Scene;
        var pool = scene.Create("ObjectPoolGo");
        pool.Add<ObjectPoolGO>();
        driver.Run();
        Assert.False(pool.Active);

        var first = ObjectFactoryGO._getNewObject("Coin")!;
        var second = ObjectFactoryGO._getNewObject("Coin")!;
        // The pool holds an object once even if it is returned twice: the next three requests give
        // second, first, and then an object that is not second.
        foreach (var coin in new[] { second, first, second }) // the second one twice
            coin.Get<PoolableItemGO>()!._destroy();
        Assert.False(second.ActiveInScene);

        Assert.Same(second, ObjectFactoryGO._getNewObject("Coin"));
        Assert.Same(first, ObjectFactoryGO._getNewObject("Coin"));
        Assert.NotSame(second, ObjectFactoryGO._getNewObject("Coin"));
        // Moving the coin out of the inactive pool object is enough to wake it, as no activation
        // call is made here.
        second.SetParent(scene.Create("Screen"));
        Assert.True(second.ActiveInScene);
        Assert.Null(ObjectFactoryGO._getNewObject("None"));

        var untagged = scene.Create("Loose");
        // This object was made by the scene and not by the factory, so returning it destroys it
        // instead of storing it.
        untagged.Add<PoolableItemGO>()._destroy();
        Assert.True(untagged.IsNullOrDestroyed());
    }

    [Fact]
    public void Queries_tell_an_objects_own_parts_again()
    {
        using var driver = new Driver();
        var root = driver.World.Scene.Create("Root");
        var own = root.Add<PoolableItemGO>();
        var below = driver.World.Scene.Create("Child", root).Add<PoolableItemGO>();
        // The query starts at the child, yet it gives the root's part four times and the child's
        // once, so a caller has to cope with repeats.
        Assert.Equal([own, own, below, own, own], below.Object.GetComponentsInHierarchy<PoolableItemGO>(includeInactive: false));
    }

    [Fact]
    public void A_picture_is_kept_for_the_address_it_was_asked_for()
    {
        using var server = new Server();
        using var driver = new Driver(seams => seams with { Http = server });
        driver.World.Scene.Create("Context").Add<InternetChecker>();
        driver.Run();
        var item = driver.World.Scene.Create("Picture");
        var image = item.Add<SpriteGraphic>();
        var picture = item.Add(new LoadExternalTexture { URL = "https://pictures.example/down" });
        // The name "down" is no number, so the server answers 404. No second request may come
        // within about 4 seconds, but one must have come after 6.
        driver.RunUntil(() => server.Asked.Count == 1).RunSeconds(4);
        Assert.Single(server.Asked);
        driver.RunSeconds(2); // tried again
        Assert.Equal(2, server.Asked.Count);

        // Both calls come before the next frame, and the first sprite to appear must be that of
        // the later one, 3 wide.
        picture.SetTextureAsych("https://pictures.example/2");
        picture.SetTextureAsych("https://pictures.example/3");
        driver.RunUntil(() => image.Sprite is not null);
        Assert.Equal(new Vector2(3, 1), image.Sprite!.Size);
        picture.SetTextureAsych("https://pictures.example/2");
        driver.RunUntil(() => image.Sprite.Size.X == 2);
        var asked = server.Asked.Count;
        // This picture was loaded before, so it shows at once, without a frame and without another
        // request.
        picture.SetTextureAsych("https://pictures.example/3");
        Assert.Equal(3, image.Sprite.Size.X);
        Assert.Equal(asked, server.Asked.Count);
    }

    [Fact]
    public void The_device_is_online_from_the_first_frame()
    {
        using var driver = new Driver();
        var checker = driver.World.Scene.Create("Context").Add<InternetChecker>();
        var log = new List<string>();
        checker.SignalStatusChanged.Add(online => log.Add($"{online}"));
        checker.SignalRefreshServerTime.Add(() => log.Add("time"));
        Assert.False(checker.IsInternetAvailable);
        driver.Run(3);
        Assert.Equal(["True"], log);
        // Only RefreshServerTime brings the "time" entry, within the call itself, and the time it
        // leaves equals the world's local clock.
        driver.Skip(TimeSpan.FromHours(1));
        checker.RefreshServerTime();
        Assert.Equal(["True", "time"], log);
        Assert.Equal(driver.World.Clock.LocalNow, checker.ServerTimeUtc);
    }

    // Answers with a picture as wide as the address says, and with an error for any other.
    private sealed class Server : HttpMessageHandler
    {
        public List<string> Asked { get; } = [];

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            // The last path segment is the name, so an address ending in /2 gives "2" and a
            // picture 2 wide and 1 high, with 4 bytes to a pixel.
            var name = request.RequestUri!.Segments[^1];
            lock (Asked)
                Asked.Add(name);
            return Task.FromResult(int.TryParse(name, out var width)
                ? new HttpResponseMessage { Content = new ByteArrayContent(new Pixels(width, 1, new byte[width * 4]).ToPng()) }
                : new HttpResponseMessage(HttpStatusCode.NotFound));
        }
    }
}
