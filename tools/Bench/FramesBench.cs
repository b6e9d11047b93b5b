/*
 * Measures the frames of five game screens after they have run for a while. Each entry of Screens
 * builds its scene in the world it gets, and Take passes it to FrameTimes.Measure with ten seconds
 * of game time as warm-up. Each screen gives two rows, time and memory. Scroller and Spinner are
 * components that keep the ranking and the machine moving while frames are counted.
 */
using Velmarin.Content;
using Velmarin.Desktop.Start;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Store;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Player;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Bench;

/// <summary>Whole screens of the game in steady state.</summary>
internal static class FramesBench
{
    /// <summary>
    /// Measure calls each builder twice, each time with a fresh world, so a builder must not count
    /// on what its first call left there.
    /// </summary>
    private static readonly (string Name, Action<World> Build)[] Screens =
    [
        ("lobby", world => GameRun.Begin(world, new GameOptions())),
        ("full city, panned", CityBench.BuildPanned),
        ("spinning machine", BuildSpinning),
        ("ranking of 100, scrolled", BuildRanking),
        ("open popup", world => world.Resources.Load<Template>(PopupPage.Path)!.Create()),
    ];

    /// <summary>
    /// SelectMany is lazy: a screen is built and measured only when its rows are asked for.
    /// </summary>
    public static IEnumerable<Figure> Take() => Screens.SelectMany(screen => FrameTimes.Measure(screen.Name, screen.Build, warmUp: 10).Rows(screen.Name));

    private static void BuildSpinning(World world)
    {
        world.Resources.Load<Template>(MachineStand.Path)!.Create();
        var engine = MachineStand.Open("Sizzling", coins: 1_000_000_000_000_000);
        OfferScreens.Init(); // the player reaches new levels
        world.Scene.Create("Spinner").Add(new Spinner { Engine = engine });
    }

    private static void BuildRanking(World world)
    {
        var screen = Boxes.NewScreen("Ranking");
        var ranking = screen.AddRanking(default, new(418, 800), hasPrizes: true);
        world.Scene.Join(screen);
        ranking.Show([.. Enumerable.Range(0, 100).Select(_ => new PlayerData { Nick = OpponentNames.Instance.GetTrueRandomName() })]);
        screen.Add(new Scroller { List = ranking.InfiniteScroller });
    }

    /// <summary>Down and up again without a rest.</summary>
    private sealed class Scroller : Component
    {
        private double time;

        public required InfinityScrollView List { get; init; }

        protected override void Step()
        {
            base.Step();
            time += World.Current.Clock.Delta;
            // The cosine carries the list from 0 to 6000 and back in 2π, about 6.3 seconds, and it
            // slows down at both ends.
            List.scrollRect.Content.Rect!.AnchoredPosition = new(0, 3_000 * (1 - MathF.Cos((float)time)));
        }
    }

    /// <summary>Taps as fast as a hasty player until the reels turn again.</summary>
    private sealed class Spinner : Component
    {
        private const double Pause = 0.15;
        private InputEvent[] tap = [];
        private double idle;
        private double untilTap;

        public required MasterEngine Engine { get; init; }

        protected override void HandleFirstActive()
        {
            base.HandleFirstActive();
            // Found once and kept, so the spin button must be in the scene by the first active
            // frame and stay in its place.
            tap = [.. Tap(World.Current.Scene.FindByName("Spin")!.Middle), .. Tap(new(0, -210))]; // a great win waits there for its button
        }

        private static InputEvent[] Tap(Vector2 place) =>
            [new(InputKind.Move, place), new(InputKind.Press, place), new(InputKind.Release, place)];

        protected override void Step()
        {
            base.Step();
            // Counts game time since the reels last turned; any spin sets it back to zero.
            idle = Engine.IsSpinning ? 0 : idle + World.Current.Clock.Delta;
            // A machine at rest would otherwise be measured as a spinning one.
            if (idle > 30)
                throw new InvalidOperationException("The machine no longer spins.");
            untilTap -= World.Current.Clock.Delta;
            if (Engine.IsSpinning || untilTap > 0)
                return;
            // At 60 frames a second this leaves about nine frames between taps.
            untilTap = Pause;
            // Only after five seconds without a spin, so popups that go away sooner are left
            // alone. The tap below follows in the same step.
            if (idle > 5 && ScreenHolder.Instance.openedPopups.Count > 0)
                ScreenHolder.Instance.CloseLastPopup(forceClose: true); // new machines and offers: the player has seen enough
            foreach (var part in tap)
                World.Current.Input.Feed(part);
        }
    }
}
