/*
 * Checks the timing and the light of a machine in motion. The constructor opens one machine and
 * lets a few frames pass; the tests then fix the outcome, press spin and let the driver run frames
 * until a state is reached. Some open another machine in the same world. An outcome must be set
 * before the spin button is clicked, or the spin would not show the grid the test relies on.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content.Tests.Machines;

public sealed class MachineMotionTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so the world and its catalogue exist
    /// when the machine is opened.
    /// </summary>
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });
    private readonly MasterEngine engine;

    public MachineMotionTests()
    {
        engine = MachineStand.Open("Sizzling");
        driver.Run(5);
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Reels_land_in_an_even_rhythm()
    {
        var landings = new List<long>();
        engine.OnCylinderStop.Add(_ => landings.Add(World.Current.Clock.FrameNumber));
        engine.SpinButtonClick();
        driver.RunUntil(() => landings.Count == 5);
        // Pairs each landing with the next: five landings give four gaps, each of 17 to 19 frames.
        Assert.All(landings.Zip(landings.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 17, 19));
    }

    /// <summary>
    /// The time grows with the pay but far more slowly: on Sizzling, 1 bet holds a line for 0.6
    /// seconds and 40 bets for 1.4.
    /// </summary>
    [Theory]
    [InlineData("Sizzling", 1, 0.4f, 1, 0.37f)]
    [InlineData("Sizzling", 1, 1, 1, 0.6f)]
    [InlineData("Sizzling", 1, 40, 1, 1.4f)]
    [InlineData("Multiplay81", 1, 0.5f, 2, 0.45f)] // with a wild
    [InlineData("Multiplay81", 1, 4, 2, 0.94f)]
    [InlineData("Books", 10, 2, 1, 1.25f)] // books are a great moment
    [InlineData("AngelNew", 1, 1, 1, 3.3f)]
    public void Lines_stay_for_what_they_pay(string machine, int symbol, float bets, float factor, float seconds)
    {
        var cell = MachineStand.Open(machine).GetValecItemScript(default);
        var line = new WinLineVo { _symbolType = symbol, _betWinMultiplier = bets, _jokerMultiplier = factor, _winningPositions = [new(0, 0), new(1, 0), new(2, 0)] };
        Assert.Equal(seconds, cell.GetAnimationDuration(line), 0.001f);
    }

    [Fact]
    public void A_lost_spin_leaves_the_reels_lit()
    {
        LevelEngineBoss.Instance!.WinPrototype = new() { SymbolTypes = [1, 2, 3, 4, 5, 6, 7, 1, 2, 3, 4, 5, 6, 1, 2] };
        engine.SpinButtonClick();
        driver.RunUntil(() => engine.State == SpinState.WinProcessing);
        Assert.False(engine.IsCountingWin);
    }

    [Fact]
    public void The_shade_goes_with_the_plates_of_the_winners()
    {
        var shade = engine.Object.GetInChildren<WinShade>()!.Shade;
        // Read reel by reel, symbol 1 stands in rows 0, 1 and 0 of the first three reels.
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [1, 4, 2, 6, 1, 2, 1, 5, 3, 3, 7, 4, 8, 6, 2] }; // three in a line
        engine.SpinButtonClick();
        // Waits until the shade is plainly there; otherwise the zero at the end would also pass if
        // it had never come.
        driver.RunUntil(() => shade.Color.A > 0.3f);
        driver.RunUntil(() => !engine.IsCountingWin);
        Assert.Equal(0, shade.Color.A);
    }

    [Fact]
    public void Plates_keep_the_colour_of_their_machine()
    {
        // A tint set by the test shows that the plate takes its colour from the look it was built
        // with.
        var look = Content.Machines.All.OfType<SocialMachine>().First().Look with { Tint = Rgba.Hex("#3C9FE0") };
        var cell = new CellTemplate(look).Build();
        cell.SetParent(engine.Object);
        var (life, plate) = (cell.Get<SymbolLife>()!, cell.Get<SymbolLife>()!.Plate!);
        life.SetConfig(new DimLook(Rgba.Black)); // others win
        // Dims first and then undoes it: the plate must come back to exactly the tint, not to
        // white or a mixture, within 0.3 seconds.
        foreach (var (isDim, color) in new[] { (true, Rgba.Black), (false, look.Tint) })
        {
            life.Enable(isDim);
            driver.RunSeconds(0.3);
            Assert.Equal(color, plate.Color);
        }
    }

    [Theory]
    [InlineData("Books")]
    [InlineData("TigersNew")]
    public void Free_spins_have_a_light_of_their_own_until_they_end(string machine)
    {
        var open = MachineStand.Open(machine);
        var name = open.Object.Find("name")!; // gives way to another title
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        // The first round waits for a free spin to be ready, the second for the return to ordinary
        // play, so one run covers both changes of the title.
        foreach (var isFree in new[] { true, false })
        {
            for (var frames = 0; open.State != SpinState.Start || open.IsFeatureSpin != isFree; frames++)
            {
                // Ends a feature that hangs with a failure instead of an endless loop.
                Assert.True(frames < 5_000);
                FeatureWindows.PressOn(open, hurries: true);
                driver.Run(1, 0.1);
            }

            Assert.Equal(!isFree, name.Active);
        }
    }
}
