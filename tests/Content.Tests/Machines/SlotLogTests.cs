/*
 * Plays simulated sessions of the Sizzling machine and checks the text lines they yield, mostly
 * one line per spin with numbers parted by spaces. Run builds a catalogue that holds just the
 * machines, so most tests need no running game. The last test goes the other way, through a list
 * of machines and into files, and needs a driver for its clock and definitions.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Slots;

namespace Velmarin.Content.Tests.Machines;

public sealed class SlotLogTests
{
    private static readonly SlotTestSettings Settings = new() { MaxSpins = 300, StartLevel = 1, Bet = 5000 };

    [Fact]
    public void Each_spin_adds_up()
    {
        var lines = Run(Settings).ConvertAll(line => line.Split(' ').Select(long.Parse).ToArray());
        Assert.Equal(302, lines.Count); // the one that passes the limit is still played
        for (var i = 0; i < lines.Count; i++)
        {
            // number, level, before, bet, win, after, three limits, experience, next level, reward
            var line = lines[i];
            // The balance after is the one before, less the bet, plus win and level reward.
            // Experience grows by the bet, so the third line has 15,000.
            Assert.Equal((i + 1, line[2] - line[3] + line[4] + line[11], 5000L * (i + 1)), (line[0], line[5], line[9]));
            // Level and balance carry over from line to line; the first has no line before it.
            Assert.True(i == 0 || (line[1], line[2]) == (lines[i - 1][10], lines[i - 1][5]));
            Assert.Equal(line[10] > line[1], line[11] > 0);
        }

        Assert.Contains(lines, line => line[1] == 3 && line[4] == 16 * 5000); // the scripted big win: the one next to 15 bets
    }

    [Fact]
    public void Sessions_can_be_held_to_a_return()
    {
        // The balance's limits follow from the return; wins don't.
        var (free, held) = (Run(Settings), Run(Settings with { TestRTP = 0.5 }));
        // Column 4 is the win and column 7 the second of the three limits, counted from zero as in
        // the list above.
        Assert.Equal(Column(free, 4), Column(held, 4));
        Assert.NotEqual(Column(free, 7), Column(held, 7));

        static List<string> Column(List<string> lines, int column) => lines.ConvertAll(line => line.Split(' ')[column]);
    }

    [Fact]
    public void A_pot_grows_with_the_bets_and_pays_in_time()
    {
        var jackpot = new FeatureGameSettings
        {
            FeatureType = EStatisticFeatureType.Relative,
            InitJackpotMultiplier = 10,
            FeatureBetPercantage = 0.5f,
            FeatureNumberOfSpins = 50,
        };
        var wins = Run(Settings with { StartLevel = 40, FeatureGameSettings = [jackpot] }).ConvertAll(line => long.Parse(line.Split(' ')[4]));
        // Half of each bet, 2,500, goes into the pot. Index 50 is the 51st spin and pays 50,000 +
        // 127,500 = 177,500, its own bet included. The pot then starts again at ten bets, and the
        // 50 spins up to index 100 bring it to 175,000.
        Assert.Equal(10 * 5000 + 51 * 2500, wins[50]);
        Assert.Equal(10 * 5000 + 50 * 2500, wins[100]);
    }

    [Fact]
    public void Many_players_give_the_same_lines_on_any_number_of_threads()
    {
        var many = Settings with { MoreIterations = true, Iterations = 6, PercentBet = true, AutoBet = true, StartCredit = 200_000 };
        var lines = Run(many, threads: 1);
        Assert.Equal(6, lines.Distinct().Count());
        // Lists are compared in order, so the players' lines must come in the same sequence
        // whichever thread ends first.
        Assert.Equal(lines, Run(many, threads: 6));
    }

    [Fact]
    public void Each_machine_of_a_list_gets_a_dated_file()
    {
        // The clock is fixed because its time becomes part of the file names, day first.
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue }) { Now = new(2026, 3, 1, 12, 30, 45) };
        SlotsFactory.Init(0);
        var machines = SlotsFactory.GetDefinitions().Take(2).Select(machine => machine._SlotId).ToList();
        using var folder = new TestFolder();
        new SlotLogTest { Settings = Settings with { MaxSpins = 2 }, TargetSlots = machines, Folder = folder.File("") }.RunTargets();
        // Two spins more than MaxSpins are logged, as above: 2 gives 4 lines.
        Assert.All(machines, machine => Assert.Equal(4, File.ReadAllLines(folder.File($"01_03_2026_12_30_45_{machine}.txt")).Length));
    }

    private static List<string> Run(SlotTestSettings settings, int threads = 4)
    {
        var catalogue = new Catalogue();
        Content.Machines.Register(catalogue);
        return new SlotLogTestNew(settings, catalogue) { MaxThreads = threads }.RunTest("SlotDefSizzling", "Sizzling");
    }
}
