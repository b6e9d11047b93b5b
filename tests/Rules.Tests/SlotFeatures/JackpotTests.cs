/*
 * Tests JackpotManazer with a real profile and a driven clock: what a jackpot is worth at a bet,
 * how it grows with time, and how it starts over. The manager is a singleton that keeps its
 * figures in the profile's jackpot records, one for each jackpot and machine. The tests reach
 * those through Record, change them directly and then let time pass or open a second run on the
 * same folder.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Tests.Wallet;

namespace Velmarin.Rules.Tests.SlotFeatures;

public sealed class JackpotTests : IDisposable
{
    private const string Small = SlotsFactory.SlotDefSizzlingJackpotSmallNew;
    private const string Big = SlotsFactory.SlotDefSizzlingJackpotBigNew;

    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(JackpotManazer.JACKPOT_MINOR, 3, 2, 1.1)]
    [InlineData(JackpotManazer.JACKPOT_MAJOR, 2.5, 5, 2.5)]
    [InlineData(JackpotManazer.JACKPOT_GRAND, 14, 14, 14)]
    public void The_bet_decides_what_a_jackpot_is_worth(string jackpot, double low, double middle, double high)
    {
        using var run = new EconomyRun(folder);
        var rows = AllDefinitions.Economy.GetBetsConfigList(Small);
        // The multiplier comes from the row and the place of the bet in it, not from its size
        // alone; a bet of 7 gets the same multiplier as the top of the second row.
        foreach (var (bet, multiplier) in new[] { (rows[0].MinBet, low), (rows[0].MaxBet, middle), (rows[1].MaxBet, high), (7, high) })
        {
            Assert.Equal(multiplier, JackpotManazer.Instance.GetMultiplier(jackpot, Small, bet));
            Assert.Equal(Record(jackpot, Small).CurrentJackpot * multiplier * bet, JackpotManazer.Instance.GetJackpot(jackpot, Small, bet), 3);
        }

        // A machine without jackpots is worth 0 instead of failing.
        Assert.Equal(0, JackpotManazer.Instance.GetJackpot(jackpot, SlotsFactory.SlotDefBooks, 50));
    }

    [Fact]
    public void A_jackpot_grows_to_its_end_and_starts_anew_on_all_machines()
    {
        using var run = new EconomyRun(folder);
        var restarts = new List<JackpotRestart>();
        JackpotManazer.Restarts.Add(restarts.Add);
        _ = JackpotManazer.Instance;
        var (before, other) = (Record(JackpotManazer.JACKPOT_MINOR, Small).CurrentJackpot, Record(JackpotManazer.JACKPOT_MINOR, Big));
        run.Driver.RunSeconds(10.1);
        // The minor jackpot grows by 74 in 540 seconds, so ten seconds bring about 1.37.
        Assert.Equal(before + 10 * 74 / 540.0, Record(JackpotManazer.JACKPOT_MINOR, Small).CurrentJackpot, 0.3);
        Assert.Empty(restarts);

        JackpotManazer.Instance.Pause();
        // An end of 0 is already passed, so the jackpot is due to start over at the next update.
        // While paused it must not, however long that lasts.
        other.EndJackpot = 0;
        run.Driver.RunSeconds(3);
        Assert.Empty(restarts);
        JackpotManazer.Instance.Continue();
        run.Driver.RunSeconds(1.1);
        // Only one machine's record reached its end, and one restart is announced, yet the records
        // of all machines begin anew.
        Assert.Equal((JackpotManazer.JACKPOT_MINOR, true), (Assert.Single(restarts).JackpotId, restarts[0].IsExpired));
        Assert.All(PlayerProfile.Current.Jackpots, record => Assert.InRange(record.CurrentJackpot, 72, 84));
        Assert.InRange(other.EndJackpot, 100, 146);
    }

    [Fact]
    public void A_jackpot_grows_on_after_the_clock_was_set_back()
    {
        using var run = new EconomyRun(folder);
        _ = JackpotManazer.Instance;
        var record = Record(JackpotManazer.JACKPOT_MINOR, Small);
        // An update time two days ahead is what a clock set back leaves behind. The first second
        // lets the manager recover from it; the next five must bring normal growth, about 0.69.
        record.UpdateTimeJackpotNew = new(run.Driver.Now.AddDays(2));
        run.Driver.RunSeconds(1.1);
        var before = record.CurrentJackpot;
        run.Driver.RunSeconds(5);
        Assert.InRange(record.CurrentJackpot - before, 0.1, 2);
    }

    [Fact]
    public void A_won_jackpot_starts_anew_on_its_machine_only_and_time_away_counts()
    {
        double elsewhere;
        using (new EconomyRun(folder))
        {
            var (won, kept) = (Record(JackpotManazer.JACKPOT_GRAND, Small), Record(JackpotManazer.JACKPOT_GRAND, Big));
            // Above any starting value, so the range below can only be met if the win really reset
            // it.
            won.CurrentJackpot = 99;
            elsewhere = kept.CurrentJackpot;
            JackpotManazer.Instance.JackpotWin(JackpotManazer.JACKPOT_GRAND, Small, withNotification: true);
            Assert.InRange(won.CurrentJackpot, 72, 82);
            Assert.Equal(elsewhere, kept.CurrentJackpot);
            PlayerProfile.Store();
        }

        using (var run = new EconomyRun(folder))
        {
            run.Driver.Skip(TimeSpan.FromHours(1));
            // The grand jackpot grows by 74 in 28,800 seconds, so the hour away adds 9.25 to what
            // was stored.
            Assert.Equal(elsewhere + 3600 * 74 / 28800.0, Record(JackpotManazer.JACKPOT_GRAND, Big).CurrentJackpot, 0.5);
        }
    }

    private static JackpotVO Record(string jackpot, string slotId)
    {
        // Touching Instance first makes sure that the manager is running before one of its records
        // is asked for.
        _ = JackpotManazer.Instance;
        return JackpotManazer.GetJackpotVO(jackpot, slotId)!;
    }
}
