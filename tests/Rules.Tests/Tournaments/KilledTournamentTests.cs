/*
 * Breaks off tournaments at chosen moments and starts again from the files left behind, to see
 * that points, prizes and history come out right. A TestFolder carries the state from one
 * SocialRun to the next, and the later run also gets a later clock. The longest test copies the
 * folder at each step and then starts twice from each copy. The others use one folder for two runs
 * in turn, in one case with a disk that refuses a file, in another with a damaged tournament.
 */
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Tournaments;
using Velmarin.Rules.Wallet;
using static Velmarin.Rules.Tests.Tournaments.SocialRun;

namespace Velmarin.Rules.Tests.Tournaments;

/// <summary>The game is killed between each two steps from joining to the next tournament; the next starts pay the prize once.</summary>
public sealed class KilledTournamentTests
{
    /// <summary>
    /// One entry for each moment of a kill: the clock, whether the winning spin had been made by
    /// then, and a copy of the folder, which the loop that replays it disposes of.
    /// </summary>
    private readonly List<(string Step, DateTime Time, bool HasWon, TestFolder Left)> killed = [];

    [Fact]
    public void A_win_that_waited_to_be_collected_counts_after_a_kill()
    {
        using var folder = new TestFolder();
        DateTime later;
        using (var run = new SocialRun(folder))
        {
            run.Join(Junior);
            run.Spin(100_000, 300_000);
            run.Logic.AddPlayerBet(100_000);
            // Only promised: the AddPlayerValue that Spin would call next is left out, as if the
            // game had died while the win was still being shown.
            run.Logic.PromisePlayerValue(5_000_000);
            later = run.Driver.Now.AddSeconds(5);
            run.Driver.World.Storage.Flush();
        }

        using var next = new SocialRun(folder, later);
        // The 5,000,000 promised join the 300,000 already counted. The promise itself is back at
        // 0, so that another start can't add it again.
        Assert.Equal((5_300_000, 0), (next[Junior].GetPlayer().Value, next[Junior].Data.Promised));
    }

    [Fact]
    public void A_kill_loses_no_prize_and_pays_none_twice()
    {
        long before, prize;
        using (var folder = new TestFolder())
        using (var run = new SocialRun(folder))
        {
            // The balance is read after the first second, so that whatever the start does to it
            // isn't taken for part of the prize.
            run.Driver.RunSeconds(1.1);
            before = PlayerProfile.Current.SoftCurrency;
            var hasWon = false;
            run.Join(Junior);
            Kill("joined");
            run.Spin(100_000, 100_000_000_000);
            // Kill reads this variable when it is called: the copy made after joining expects no
            // prize, the later ones expect it.
            hasWon = true;
            Kill("played");
            // Copies from inside the running code, while the end is being reported. The handler on
            // the balance further down does the same in the midst of the payment.
            SocialEvents.ON_TOURNAMENT_FINISHED.Add(_ => Kill("finishing"));
            run.End(Junior);
            Kill("finished");
            run.Driver.RunUntil(() => run.Result is not null);
            Kill("shown");
            ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add((_, _, _, _) => Kill("paying"));
            prize = run.Result!.Collect();
            Kill("paid");
            // Leaves only the flag and no count, as in a profile stored without the count. The
            // next start has to accept the flag alone as proof of payment.
            var history = SocialHelper.FindHistory(Junior)!;
            (history.PaidPrizes, history.IsPrizePaid) = (0, true);
            PlayerProfile.Store();
            Kill("paid by a version that counted no prizes");
            run.Driver.RunSeconds(1.1);
            Kill("paid and saved");
            run.CloseResult();
            Kill("closed");
            run.Driver.RunSeconds(3);
            Kill("next");

            void Kill(string step)
            {
                // The copy holds only what has reached the files, so everything waiting is written
                // first. The run itself goes on undisturbed afterwards.
                run.Driver.World.Storage.Flush();
                killed.Add((step, run.Driver.Now, hasWon, folder.Copy()));
            }
        }

        // Nine copies come from direct calls, so ten or more prove that at least one of the two
        // handlers has fired too.
        Assert.True(killed.Count >= 10);
        Assert.True(prize > 0);
        foreach (var (step, time, hasWon, left) in killed)
        {
            using (left)
            {
                // The first start may still owe the prize; the second, from the same folder, must
                // find it paid and add nothing.
                for (var start = 0; start < 2; start++)
                {
                    // An hour is longer than the tournament's 1,800 seconds, so one that was still
                    // running has ended by the time of the start.
                    using var run = new SocialRun(left, time.AddHours(1 + start));
                    // Second by second, so that each result is closed soon after it appears.
                    // Nobody calls Collect here: closing alone has to pay.
                    for (var second = 0; second < 10; second++)
                    {
                        run.Driver.RunSeconds(1);
                        if (run.Result is not null)
                            run.CloseResult();
                    }

                    // The opponents may have bet otherwise where the end was still open.
                    var won = PlayerProfile.Current.SoftCurrency - before;
                    Assert.True(hasWon ? won > prize * 0.9 && won < prize * 1.1 : won == 0, $"{step}: {won} instead of {prize}");
                    // The step stands on both sides only so that a failure names it. One entry in
                    // the history means that the tournament was recorded once over both starts.
                    Assert.Equal((step, hasWon ? 1 : 0), (step, SocialHelper.FindHistory(Junior)!.LastPositionsHistory.Count));
                    run.Driver.World.Storage.Flush();
                }
            }
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_prize_is_not_paid_again_when_the_disk_has_refused_the_tournaments_file(int tournaments)
    {
        using var folder = new TestFolder();
        // The name under which the record is written before it is complete. A directory of that
        // name makes the write fail while the other files can still be stored.
        var unfinished = folder.File($"records/{LocalStorage.GetFilePathFromId(SocialHelper.JACKPOT_SOCIAL_SAVEID + Junior)}~");
        long balance;
        DateTime later;
        using (var run = new SocialRun(folder))
        {
            run.Driver.Expect("The disk refuses to store");
            for (var i = 0; i < tournaments; i++)
            {
                run.Join(Junior);
                run.Spin(100_000, 100_000_000_000);
                // Puts the won but unpaid tournament on the disk before writing is blocked. In a
                // second round the directory is still there, so the file stays at the first
                // tournament.
                run.Driver.World.Storage.Flush();
                Directory.CreateDirectory(unfinished); // in the way of each write
                run.End(Junior);
                run.Driver.RunUntil(() => run.Result is not null);
                Assert.True(run.Result!.Prize > 0);
                run.CloseResult();
            }

            run.Join(Junior);
            (balance, later) = (PlayerProfile.Current.SoftCurrency, run.Driver.Now.AddSeconds(5));
        }

        Directory.Delete(unfinished);
        using var next = new SocialRun(folder, later);
        next.Join(Junior);
        // The old file still holds a winning tournament; its points must not come back as those of
        // the one joined now.
        Assert.Equal(0, next[Junior].GetPlayer().Value);
        next.End(Junior);
        next.Driver.RunUntil(() => next.Result is not null);
        next.CloseResult();
        // No spin was made after the restart, so no prize is due and any difference would be an
        // old prize paid again.
        Assert.Equal(balance, PlayerProfile.Current.SoftCurrency);
    }

    [Fact]
    public void The_tournament_after_a_paid_one_goes_on_after_a_restart()
    {
        using var folder = new TestFolder();
        DateTime later;
        using (var run = new SocialRun(folder))
        {
            run.Join(Junior);
            run.Spin(100_000, 100_000_000_000);
            run.End(Junior);
            run.Driver.RunUntil(() => run.Result is not null);
            run.CloseResult();
            run.Join(Junior);
            run.Spin(100_000, 300_000);
            later = run.Driver.Now.AddSeconds(5);
        }

        using var next = new SocialRun(folder, later);
        // The type already has a paid prize in its history, which must not make the running
        // tournament look paid as well.
        Assert.Equal((ETournamentState.RUNNING, 300_000), (next[Junior].Data.CurrentState, next[Junior].GetPlayer().Value));
    }

    [Fact]
    public void A_damaged_tournament_costs_no_other_one()
    {
        using var folder = new TestFolder();
        using (var run = new SocialRun(folder))
        {
            foreach (var type in new[] { Junior, Novice })
            {
                run.Join(type);
                run.Spin(100_000, 5_000_000);
                run.Leave();
            }

            // Without the player's own entry the stored tournament can't be continued. After the
            // restart Junior has to begin anew at 0 points, while Novice keeps its 5,000,000.
            run[Junior].Data.Players.Remove(run[Junior].GetPlayer());
            run[Junior].Save();
        }

        using (var run = new SocialRun(folder))
        {
            Assert.Equal((0, 5_000_000), (run[Junior].GetPlayer().Value, run[Novice].GetPlayer().Value));
            Assert.Equal(0, run[Novice].GetPlayer().LastValue);
        }
    }
}
