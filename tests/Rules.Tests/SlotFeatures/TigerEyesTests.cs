/*
 * Plays one spin on a machine with a collected jackpot, ends the game after each step and checks
 * what the next start makes of the saved folder. SpinBook keeps the bet and the line win while
 * TigerEyes keeps the jackpot, so both must be settled from what is on disk. The runs of a test
 * share one folder, so coins and record are set anew before each spin. Two smaller tests cover the
 * draw of an eye and the growth of the jackpot.
 */
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Tests.Wallet;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tests.SlotFeatures;

/// <summary>A player with 10,000 coins and 19 eyes plays one spin for 100, whose eye wins the jackpot of 5,000.</summary>
public sealed class TigerEyesTests : IDisposable
{
    private const string Slot = "SlotDefTigersNew";

    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>A winning and a losing spin, ended after each step: what the next start finds.</summary>
    [Theory]
    [InlineData(400, new long[] { 10_300, 15_310, 15_310, 15_310, 15_310 })]
    [InlineData(0, new long[] { 9_900, 14_910, 14_910, 14_910, 14_910 })]
    public void A_kill_after_any_step_loses_no_jackpot_and_pays_none_twice(long win, long[] coins)
    {
        for (var last = 0; last < coins.Length; last++)
        {
            using (var run = new EconomyRun(folder))
            {
                ProfileHelper.AddSoftCurrency(10_000 - ProfileHelper.GetSoftCurrency());
                var record = TigerEyes.Find(Slot);
                (record.Jackpot, record.JackpotCounter) = (5_000, TigerEyes.Needed - 1);
                PlayerProfile.Store();
                PlayerProfile.AutoSave = false; // a machine is open
                var (book, eyes) = (new SpinBook(), new TigerEyes(record));
                // After step 0 the next start has 10,000 - 100 + 400 = 10,300; step 1 adds 5,000 +
                // 10 = 5,010 and gives 15,310. The later steps only settle the win, which that
                // start pays anyway, so the sum stays.
                Action[] steps =
                [
                    () =>
                    {
                        book.Charge(100);
                        eyes.Grow(100);
                        eyes.Add();
                        book.Expect(win);
                    },
                    () => Assert.Equal(5_010, eyes.Pay()),
                    () => book.Count(win, win / 100f),
                    () => book.Pay(),
                    () =>
                    {
                        book.Close();
                        PlayerProfile.Store();
                    },
                ];
                foreach (var step in steps[..(last + 1)])
                {
                    step();
                    run.Driver.Run();
                }
            }

            // The second start must find the same coins, or the first one left its payment open.
            for (var start = 0; start < 2; start++)
            {
                using (new EconomyRun(folder))
                {
                    var record = TigerEyes.Find(Slot);
                    Assert.Equal((last, coins[last]), (last, ProfileHelper.GetSoftCurrency()));
                    // Only a kill before Pay leaves the jackpot standing; Pay empties both fields.
                    Assert.Equal(last == 0 ? (5_010, 20) : (0, 0), (record.Jackpot, record.JackpotCounter));
                    Assert.Equal(last == 0, new TigerEyes(record).IsWon); // the next spin opens its window
                }
            }
        }
    }

    [Fact]
    public void A_machine_without_eyes_shows_none()
    {
        using var run = new EconomyRun(folder);
        var data = new WinPrototypes.SlotData { WinPrototypes = [new() { IsWin = true, BetWinMultiplier = 2 }] };
        for (var i = 0; i < 100; i++)
            Assert.Null(TigerEyes.Draw(data, run.Driver.World.Random));
    }

    [Fact]
    public void The_jackpot_takes_a_whole_tenth_of_each_bet()
    {
        // 1,234 gives 123 and 5 gives 0. The amount lives in the record, so a second TigerEyes
        // goes on from it.
        var record = new TigersCollectingVo();
        new TigerEyes(record).Grow(1_234);
        new TigerEyes(record).Grow(5);
        Assert.Equal(123, record.Jackpot);
    }
}
