/*
 * Checks how the prepared outcomes of a machine are loaded, completed and picked. InitWinData
 * reads the opening lists at once, and the rest joins them in a later frame, which the tests bring
 * about with world.Frame. The constructor registers the real machines and two spoilt ones, whose
 * files come from Vampire through the nested Spoilt class. Loaded data is kept in the shared
 * WinPrototypes.Instance under the id it was asked for.
 */
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content.Tests.Machines;

public sealed class WinPrototypesTests : IDisposable
{
    private readonly Catalogue catalogue = new();
    private readonly World world;

    public WinPrototypesTests()
    {
        Content.Machines.Register(catalogue);
        // All four files of Cut lose their last nine bytes, so it fails at its first list. Late
        // keeps its opening lists whole and loses the end of the two later ones. As it is expected
        // to open, it also gets settings and a pay table.
        catalogue.Files("Cut", new Spoilt(bytes => bytes[..^9]));
        catalogue.Files("Late", new Spoilt(bytes => bytes, later: bytes => bytes[..^9]));
        catalogue.Add("Late/SlotSettings", () => new SlotSettings());
        catalogue.Add("Late/PayTable", () => new List<SymbolPayTable>());
        world = new(WorldSeams.Quiet() with { Catalogue = catalogue });
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Half_of_the_outcomes_follow_after_the_opening()
    {
        Assert.True(WinPrototypes.Instance.InitWinData("some/where/Sizzling"));
        // Asking again succeeds too, and must not make the later lists arrive twice: the totals
        // below would be too high.
        Assert.True(WinPrototypes.Instance.InitWinData("some/where/Sizzling"));
        var data = WinPrototypes.Instance.SlotsData["some/where/Sizzling"];
        // The numbers are taken before the frame, since the same lists grow in place.
        var (wins, losers) = (data.WinPrototypes.Count, data.LosePrototypes.Count);
        world.Frame(0.01);
        // Open gives the full lists to compare with, found by the plain name although the data was
        // loaded under a longer path.
        var all = Content.Machines.Open(Content.Machines.Find("Sizzling")!);
        Assert.True(wins < data.WinPrototypes.Count && losers < data.LosePrototypes.Count);
        Assert.Equal((all.WinPrototypes.Count, all.LosePrototypes.Count), (data.WinPrototypes.Count, data.LosePrototypes.Count));
    }

    [Fact]
    public void A_multiplier_gets_an_outcome_that_pays_it()
    {
        var prototypes = WinPrototypes.Instance;
        prototypes.InitWinData("Sizzling");
        Assert.Equal(52, prototypes.GetPrototype(52, "Sizzling")!.BetWinMultiplier);
        // Zero asks for a loser, which is an outcome too; a multiplier that no outcome pays gives
        // null and one logged error.
        Assert.False(prototypes.GetPrototype(0, "Sizzling")!.IsWin);
        Assert.Null(prototypes.GetPrototype(51, "Sizzling"));
        Assert.Contains("nemam prototyp s danym nasobicom :51 levelId: Sizzling", Assert.Single(world.Log.Errors));
    }

    [Fact]
    public void Books_start_their_feature_only_when_asked()
    {
        var prototypes = WinPrototypes.Instance;
        prototypes.InitWinData("Books");
        world.Frame(0.01);
        // Repeated because a pick can differ from call to call. Asked with -1, each must start the
        // feature; asked for a win of 2 bets, none may.
        for (var i = 0; i < 200; i++)
        {
            var start = prototypes.GetPrototype(-1, "Books")!;
            Assert.True(BooksFeatureGameUtils.IsStartingPrototype(start, 10, 3));
            Assert.InRange(start.GetParameter(PrototypeConsts.FeatureMultiplier), start.BetWinMultiplier + 10, 2200);
            Assert.False(BooksFeatureGameUtils.IsStartingPrototype(prototypes.GetPrototype(2, "Books")!, 10, 3));
        }
    }

    [Theory]
    [InlineData("Cut", "Cut/WinData")]
    [InlineData("Nowhere", "Nowhere/WinData is missing.")]
    public void A_machine_with_spoilt_files_stays_closed(string id, string report)
    {
        Assert.False(WinPrototypes.Instance.InitWinData(id));
        Assert.Contains(report, Assert.Single(world.Log.Errors));
        // A failed machine leaves no half-filled entry behind, and others can still be opened.
        Assert.Empty(WinPrototypes.Instance.SlotsData);
        Assert.True(WinPrototypes.Instance.InitWinData("Books"));
    }

    [Fact]
    public void Spoilt_later_lists_add_nothing()
    {
        Assert.True(WinPrototypes.Instance.InitWinData("Late"));
        var count = WinPrototypes.Instance.SlotsData["Late"].WinPrototypes.Count;
        world.Frame(0.01);
        Assert.Equal(count, WinPrototypes.Instance.SlotsData["Late"].WinPrototypes.Count);
        // Each later list reports its own error, so the failure of one doesn't keep the other from
        // being tried.
        Assert.All(["Late/WinDataToLoad", "Late/LoseDataToLoad"], path => Assert.Contains(world.Log.Errors, error => error.Contains(path, StringComparison.Ordinal)));
    }

    /// <summary>The files of one machine, changed on their way.</summary>
    private sealed class Spoilt(Func<byte[], byte[]> change, Func<byte[], byte[]>? later = null) : IAssetFiles
    {
        private readonly MachineFiles files = new();

        public IEnumerable<string> Paths => ["WinData", "LoseData", "WinDataToLoad", "LoseDataToLoad"];

        /// <summary>
        /// Files ending in ToLoad go through the later change if there is one, the others through
        /// the first. For Cut there is none, so one change serves all four.
        /// </summary>
        public ReadOnlyMemory<byte>? Read(string path) =>
            (path.EndsWith("ToLoad", StringComparison.Ordinal) ? later ?? change : change)(files.Read($"Vampire/{path}")!.Value.ToArray());
    }
}
