/*
 * Checks a number of small helpers, each by itself: pools, saved state, timing, screen density,
 * service installation, grids, measurements, waypoints and shaping functions. The tests share just
 * the driver, whose world supplies scene, settings and log, and xUnit makes a new one for each
 * case. The nested classes at the end are the least a helper needs to work with. Where a helper
 * reports an error on purpose, Expect comes before the step that causes it.
 */
using Velmarin.Later.Foundation;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Tests.Foundation;

public sealed class SmallPartsTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Pooled_components_rest_under_the_pool()
    {
        var pool = driver.World.Scene.Create("Pool").Add(new MonoPool<ClickArea>
        {
            Template = new("Area", () =>
            {
                var area = new SceneObject("Area");
                area.Add<ClickArea>();
                return area;
            }),
        });
        var screen = driver.World.Scene.Create("Screen");
        var item = pool.Get(screen);
        Assert.True(item.ActiveAndEnabled);
        pool.Release(item);
        // The second release must change nothing. Otherwise the pool would hold the item twice and
        // give it to two owners, which the last line would show.
        pool.Release(item);
        Assert.Same(pool.Object, item.Object.Parent);
        Assert.Same(item, pool.Get(screen));
        Assert.NotSame(item, pool.Get(screen));
    }

    /// <summary>
    /// The state is written by the quit and read by a new component with the same key, which isn't
    /// in the scene and so has to call Load itself.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_component_stores_its_state_when_the_game_ends(bool isSecret)
    {
        driver.World.Scene.Create("Keeper").Add(new Keeper { _Persistent = true, _UniqueDataKey = "keeper", Encrypt = isSecret, State = new() { _time = 4 } });
        driver.World.Quit();
        driver.Run();
        var again = new Keeper { _Persistent = true, _UniqueDataKey = "keeper", Encrypt = isSecret };
        Assert.True(again.Load());
        Assert.Equal(4, again.State?._time);
        var settings = driver.World.Storage.Settings;
        // The field name is readable in the plain text and must not be found in the encrypted one.
        Assert.Equal(!isSecret, settings.Text("keeper")!.Contains("_time", StringComparison.Ordinal));

        // Text that can't be parsed makes Load answer false, and it is kept under a second key
        // rather than lost.
        settings.Set("keeper", "{ not whole");
        driver.Expect("Cannot parse from keeper");
        Assert.False(again.Load());
        Assert.Equal("{ not whole", settings.Text("keeper.damaged"));
    }

    [Fact]
    public void The_timing_driver_waits_after_each_loop_and_ends_once()
    {
        var ends = 0;
        var timing = new TimingWrapper { _AnimationType = TimingWrapper.ANIMATION_TYPE.LINEAR, _Repeats = 2, _Delay = 1 };
        timing.COMPLETED_ANIMATION.Add(() => ends++);
        timing.HandleEnabled();
        // Forty steps make 5 s. The first loop fills second 1, the pause holds the value at 1
        // until second 2, and the second loop starts at index 16.
        var values = Enumerable.Range(0, 40).Select(_ => timing.Update(0.125f)).ToList();
        Assert.Equal(1, ends);
        // Index 3 is 0.5 s into the loop, 12 lies in the pause after 1.625 s, and 39 is past the
        // end, where the value stays at 1.
        Assert.Equal((0.5f, 1, 1), (values[3], values[12], values[39]));
        Assert.Contains(values.Skip(16), value => value < 0.5f); // the second loop
    }

    [Theory]
    [InlineData(0, 10, 9)]
    [InlineData(480, 30, 2)]
    public void Density(float density, int pixels, int units)
    {
        driver.World.Get<DeviceInfo>().Density = density;
        // 480 / 160 gives 3 pixels a unit, so 10 units are 30 pixels; a density of 0 counts as a
        // factor of 1. PixelToDp comes out one below the whole quotient: 9 for 10 / 1 and 2 for 10
        // / 3.
        Assert.Equal((pixels, units), (DPIHelper.DpToPixel(10), DPIHelper.PixelToDp(10)));
        Assert.Equal((0, 1, 49, 50), (ChlievHelper.GetChiev(1_999), ChlievHelper.GetChiev(2_000), ChlievHelper.GetChiev(100_000), ChlievHelper.GetChiev(300_000)));
    }

    /// <summary>
    /// Three steps in order: the independent services, then the templates, then the dependent ones.
    /// The Installer asserts this itself by asking for the greeter before and after the templates.
    /// </summary>
    [Fact]
    public void Services_are_installed_with_those_first_that_need_no_other()
    {
        driver.Expect("Plain is not a IService registrable in service locator");
        driver.World.Scene.Create("Services").Add(new Installer
        {
            ServiceTemplates = [new("Plain", () => new("Plain")), new("Host", () => Host())],
        });
        // The installer also calls Init on services that have one; registering alone leaves
        // IsReady false.
        Assert.True(Assert.IsType<Welcome>(ServiceLocator.Get<IGreeter>()).IsReady);

        static SceneObject Host()
        {
            var host = new SceneObject("Host");
            host.Add<Welcome>();
            return host;
        }
    }

    /// <summary>
    /// A positive width is the number of columns: item 3 of width 2 stands in column 1, row 1, at
    /// (100, -80). Centring shifts by half the full row, so the lone last item keeps -50. Width 0
    /// makes one row, and -1 one column that runs against the sign of the spacing.
    /// </summary>
    [Theory]
    [InlineData(2, false, new[] { 0, 100, 0, 100, 0 }, new[] { 0, 0, -80, -80, -160 })]
    [InlineData(2, true, new[] { -50, 50, -50, 50, -50 }, new[] { 0, 0, -80, -80, -160 })]
    [InlineData(0, false, new[] { 0, 100, 200, 300, 400 }, new[] { 0, 0, 0, 0, 0 })]
    [InlineData(-1, false, new[] { 0, 0, 0, 0, 0 }, new[] { 0, 80, 160, 240, 320 })]
    public void Children_stand_on_a_grid(int width, bool isCentred, int[] x, int[] y)
    {
        var parent = driver.World.Scene.Create("Grid");
        var ignored = driver.World.Scene.Create("Frame", parent);
        // An ignored child keeps its place and takes none in the grid, so the first item still
        // gets (0, 0).
        ignored.LocalPosition = new(7, 7, 0);
        var items = Enumerable.Range(0, 5).Select(i => driver.World.Scene.Create($"Item{i}", parent)).ToList();
        parent.Add(new AlignHelper
        {
            _Enabled = true,
            _ItemsWidth = width,
            _CenterX = isCentred,
            _SpaceWidth = 100,
            _SpaceHeight = -80,
            _IgnoreListTransforms = [ignored],
        }).RefreshPosition();
        Assert.Equal(x.Zip(y), items.Select(item => ((int)item.LocalPosition.X, (int)item.LocalPosition.Y)));
        Assert.Equal(7, ignored.LocalPosition.X);
    }

    [Fact]
    public void Plain_pools_grow_in_steps_and_take_nothing_twice()
    {
        // Two to begin with and three more whenever none is free. Size counts those given out too,
        // so it stays at 2 until the third request.
        var pool = new PoolFactory<Item>(2, 3);
        var (first, second) = (pool.GetInstance(), pool.GetInstance());
        Assert.Equal(2, pool.Size);
        pool.GetInstance();
        Assert.Equal(5, pool.Size);
        pool.SetToPool(first);
        pool.SetToPool(first);
        // The returned one comes out before the two spares that are still unused.
        Assert.Same(first, pool.GetInstance());
        Assert.NotSame(second, pool.GetInstance());
    }

    [Fact]
    public void Measurements_tell_their_time_once_and_a_passed_limit_by_themselves()
    {
        // Measurements end in the order they are stopped, the last started first. Stopping one
        // again adds no error, so two remain, and the last word of an error's first line is the
        // name.
        var (first, second) = (StopwatchHelper.StartMeasurement("first", isError: true), StopwatchHelper.StartMeasurement("second", 600_000, isError: true));
        StopwatchHelper.StopLastMeasurement();
        StopwatchHelper.StopMeasurement(second);
        StopwatchHelper.StopAllMeasurements();
        StopwatchHelper.StopMeasurement(first);
        Assert.Equal(["second", "first"], driver.World.Log.Errors.Select(error => error.Split('\n')[0].Split(' ')[^1]));

        driver.World.Log.ClearErrors();
        StopwatchHelper.StartMeasurement("third", 1);
        // No frame runs here, so the passed limit must be reported without the game loop. The stop
        // afterwards adds no second report.
        SpinWait.SpinUntil(() => driver.World.Log.ErrorCount > 0);
        Assert.Contains("TIMEOUT", Assert.Single(driver.World.Log.Errors));
        StopwatchHelper.StopAllMeasurements();
        Assert.Single(driver.World.Log.Errors);
        driver.World.Log.ClearErrors();
    }

    [Fact]
    public void Waypoints_keep_their_distance()
    {
        var line = new BezierComplex { nodes = [default, new(3, 0, 0), new(9, 0, 0)], handlesA = [default, new(2, 0, 0), new(7, 0, 0)], handlesB = [new(1, 0, 0), new(5, 0, 0), default] };
        var points = driver.World.Scene.Create("Curve").Add(new PolyBezier { bezier = line, _minWaypointDistance = 2 })._waypoints;
        // The curve is 9 long, so after 8 there is only 1 left, less than the distance of 2, and
        // the end gets no waypoint.
        Assert.Equal([0, 2, 4, 6, 8], points.Select(point => MathF.Round(point.X, 2)));
    }

    [Fact]
    public void Shaping_functions_keep_their_edges()
    {
        // DIGITAL switches just above the half, so 0.5 itself still belongs to the upper side.
        Assert.Equal((1, 0), (TimingWrapper.GetOverrideTime(0.5f, TimingWrapper.ANIMATION_TYPE.DIGITAL), TimingWrapper.GetOverrideTime(0.51f, TimingWrapper.ANIMATION_TYPE.DIGITAL)));
        // SIN begins in the middle of its range, not at 0.
        Assert.Equal((0.5f, 1), (TimingWrapper.GetOverrideTime(0, TimingWrapper.ANIMATION_TYPE.SIN), TimingWrapper.GetOverrideTime(1, TimingWrapper.ANIMATION_TYPE.OUT_QUINT)));
    }

    private interface IGreeter : ServiceLocator.IService;

    private sealed class Installer : ServiceLocatorInstaller
    {
        protected override void InstallIndependantServices() => Assert.Null(ServiceLocator.TryGet<IGreeter>());
        protected override void InstallDependantServices() => Assert.NotNull(ServiceLocator.TryGet<IGreeter>());
    }

    private sealed class Welcome : Component, IGreeter, ServiceLocator.IInitializableService
    {
        public bool IsReady { get; private set; }

        public void Init() => IsReady = true;
        public void RegisterMe() => ServiceLocator.RegisterInstance<IGreeter>(this);

        public void Unregistered()
        {
        }

        /// <summary>
        /// Registers as soon as the component is created, so building the template is enough to
        /// make the service known.
        /// </summary>
        protected override void HandleCreated() => RegisterMe();
    }

    /// <summary>
    /// Saves whatever State holds when asked and takes back what was loaded, so a test can compare
    /// the two.
    /// </summary>
    private sealed class Keeper : PersistentComponent<TimeObject>
    {
        public TimeObject? State { get; set; }

        protected override void OnLoaded(TimeObject loadeData) => State = loadeData;
        protected override TimeObject? OnSave() => State;
    }

    private sealed class Item : PoolableItem;
}
