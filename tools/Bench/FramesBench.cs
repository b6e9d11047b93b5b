using Velmarin.Content;
using Velmarin.Desktop;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Bench;

/// <summary>Whole screens of the game in steady state.</summary>
internal static class FramesBench
{
    private static readonly (string Name, Action<World> Build)[] Screens =
    [
        ("lobby", world => GameRun.Begin(world, new GameOptions())),
        ("full city, panned", CityBench.BuildPanned),
        ("spinning machine", BuildSpinning),
        ("open popup", world => world.Resources.Load<Template>(PopupPage.Path)!.Create()),
    ];

    public static IEnumerable<Figure> Take() => Screens.SelectMany(screen => FrameTimes.Measure(screen.Name, screen.Build, warmUp: 10).Rows(screen.Name));

    private static void BuildSpinning(World world)
    {
        world.Resources.Load<Template>(MachineStand.Path)!.Create();
        var engine = MachineStand.Open("Sizzling", coins: 1_000_000_000_000_000);
        world.Scene.Create("Spinner").Add(new Spinner { Engine = engine });
    }

    /// <summary>Spins again as soon as the reels stand.</summary>
    private sealed class Spinner : Component
    {
        private InputEvent[] tap = [];
        private double idle;

        public required MasterEngine Engine { get; init; }

        protected override void HandleFirstActive()
        {
            base.HandleFirstActive();
            tap = [.. Tap(World.Current.Scene.FindByName("Spin")!.Middle), .. Tap(new(0, -210))]; // a great win waits there for its button
        }

        private static InputEvent[] Tap(Vector2 place) =>
            [new(InputKind.Move, place), new(InputKind.Press, place), new(InputKind.Release, place)];

        protected override void Step()
        {
            base.Step();
            idle = Engine.IsSpinning ? 0 : idle + World.Current.Clock.Delta;
            if (idle > 30)
                throw new InvalidOperationException("The machine no longer spins.");
            if (Engine.IsSpinning)
                return;
            foreach (var part in tap)
                World.Current.Input.Feed(part);
        }
    }
}
