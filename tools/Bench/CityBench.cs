/*
 * Measures a full city in two ways: starting its stored record, and opening its screen from the
 * lobby. Take yields one figure for each and runs the measurements only as its caller asks for the
 * next figure. Open makes a window and world of its own each time, while BuildPanned works in a
 * world given to it. Both use Fill, which has to come before the city screen is shown, so that the
 * screen finds the buildings there.
 */
using Velmarin.Content;
using Velmarin.Desktop.Start;
using Velmarin.Game.City;
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Bench;

/// <summary>What a full city adds to the start of the game.</summary>
internal static class CityBench
{
    private const double Limit = 20;
    private const double LongestOpening = 300;
    private const int Buildings = 38;
    private const int Decorations = 100;

    public static IEnumerable<Figure> Take()
    {
        var time = Start();
        yield return new Figure("rules and record of a full city", $"{time:0.0} ms", $"{Limit} ms", time <= Limit);
        // The two openings run one after the other, each from a new world.
        var (first, second) = (Open(), Open());
        var opening = Math.Min(first, second); // others use the processor too
        yield return new Figure("tap on the city button to a full city", $"{opening:0} ms", $"{LongestOpening} ms", opening <= LongestOpening);
    }

    /// <summary>The view goes to and fro over a full city.</summary>
    public static void BuildPanned(World world)
    {
        Fill(world);
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
        world.Scene.Create("Panner").Add<Panner>();
    }

    /// <summary>The milliseconds that the player waits for the first sight.</summary>
    private static double Open()
    {
        using var window = GameWindow.Open("Bench", 540, 960, out var problem) ?? throw new StartException(problem);
        using var services = new StandIns();
        using var world = new World(WorldSeams.Quiet() with
        {
            Graphics = new BenchDevice(window, isSilent: true),
            Outside = services.Services,
            Catalogue = GameContent.Catalogue,
            JobsInline = false,
        });
        window.FitScreen(world);
        Fill(world);
        for (var i = 0; i < 180; i++)
            MachinesBench.Frame(world); // the lobby's own pictures come
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
        // Only frames after the screen was asked for count; the start, the filling and the lobby's
        // frames are left out.
        var time = 0.0;
        while (CityBuilderGameLogic.Instance is not { ActiveAndEnabled: true })
            time += MachinesBench.Frame(world);
        // The loop ends once the city is active, and one more frame is added for showing it.
        return time + MachinesBench.Frame(world);
    }

    /// <summary>The lobby of a player with every building and a hundred decorations.</summary>
    private static void Fill(World world)
    {
        GameRun.Begin(world, new GameOptions { Game = new() { Level = 250, IsQuiet = true } });
        // The lobby appears only after some frames, so the world is stepped until it is there.
        while (world.Scene.FindByName("Lobby") is null)
            world.Frame(1 / 60.0);
        var city = BuildingFactory.GetBuildingVo();
        city.Clear();
        var streets = new float[4];
        foreach (var definition in BuildingFactory.GetDefinitions<BuildingDefinition>())
        {
            // Each decoration comes 100 / 27 + 1 = 4 times and each other building once, until the
            // city holds 138.
            for (var i = 0; i < (definition.IsDecoration ? Decorations / 27 + 1 : 1) && city.Count < Buildings + Decorations; i++)
            {
                // Buildings are dealt to the four streets in turn. Each street sums up its own
                // widths: if a building comes first on it, that stands at 240 - 1500 = -1260, and
                // a decoration after it at -1170.
                var street = city.Count % streets.Length;
                city.Add(new()
                {
                    UniqId = $"{definition._BuildingDefinitionId}-{city.Count}",
                    BuildingDefinitionId = definition._BuildingDefinitionId,
                    CurrentBuildingLevel = definition._MaxLevel,
                    LayerIndex = street,
                    LocalPositionX = (streets[street] += definition.IsDecoration ? 90 : 240) - 1_500,
                    OrderInLayer = definition.IsDecoration ? 0.7f : 2.7f,
                });
            }
        }
    }

    /// <summary>
    /// Times CityRecord.Start alone, with a stored city of 170 buildings. The profile, the economy
    /// and the stored text are all prepared before the clock is read.
    /// </summary>
    private static double Start()
    {
        using var world = new World(WorldSeams.Quiet());
        (PlayerProfile.Current.SessionCounter, PlayerProfile.Current.PlayerLevel) = (2, 250);
        TimeManager.Init(PlayerProfile.Current.TimeManagerState, null);
        // Asked for here so that whatever its first use costs falls outside the measured time.
        _ = AllDefinitions.Economy;
        PlayerProfile.IsComplete = true;
        PlayerProfile.Store();
        PlayerProfile.Read(); // as each start does before
        var city = string.Join(',', Enumerable.Range(0, 170).Select(i => $$"""{"UniqId":"{{i}}","BuildingDefinitionId":"BuildingBank","CurrentBuildingLevel":5,"RecountCourse":true}"""));
        // Must be stored before CityRecord.Start, so that the record has the full city to read.
        world.Storage.Settings.Set("CityBuilderStorageVO", $$"""{"_BuildingVOs":[{{city}}]}""");

        var start = ThreadTime.Milliseconds;
        CityRecord.Start();
        return ThreadTime.Milliseconds - start;
    }

    /// <summary>
    /// Swings the view between -1000 and 1000 along a sine, one round in about 6.3 of the clock's
    /// units.
    /// </summary>
    private sealed class Panner : Component
    {
        private const float Way = 1_000;
        private double time;

        protected override void Step()
        {
            base.Step();
            time += World.Current.Clock.Delta;
            // The panner is added right after the screen is asked for, so there may be no city
            // yet; until then the step only counts time.
            CityBuilderGameLogic.Instance?._CityBuilderScene.SetViewPort(Way * MathF.Sin((float)time));
        }
    }
}
