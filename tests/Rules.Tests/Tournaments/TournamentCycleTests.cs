/*
 * Follows tournaments from joining through spins, end and result to the next one, and puts things
 * in the way: a spin still running, other popups, a player elsewhere, the event switched off, a
 * restart. Each test moves the clock of a SocialRun and then looks at what the logic asked it to
 * show. xUnit makes a new instance of the class for each test, so the shared field starts fresh
 * every time; tests with a restart use a folder and runs of their own.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Tournaments;
using static Velmarin.Rules.Tests.Tournaments.SocialRun;

namespace Velmarin.Rules.Tests.Tournaments;

/// <summary>From joining to the prize, and what may come between.</summary>
public sealed class TournamentCycleTests : IDisposable
{
    /// <summary>
    /// A win far beyond what the opponents reach, so that first place is certain and the prize can
    /// be foretold.
    /// </summary>
    private const long Rich = 100_000_000_000;
    private readonly SocialRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_tournament_goes_from_joining_to_the_next_one()
    {
        var reports = new List<TournamentTrackingData>();
        TournamentTrackingData.Finished.Add(reports.Add);
        var tournament = run.Join(Junior);
        Assert.Equal(SocialHelper.GetMinBet(Junior), SlotsFactory.OpeningBet);
        run.Spin(100_000, Rich);
        run.Driver.RunSeconds(5);
        Assert.Equal(0, tournament.GetPlayerIndex(onlyConnected: true));

        // Stands for a spin that is still turning: the tournament finishes, but its result has to
        // wait.
        run.IsIdle = false;
        run.End(Junior);
        Assert.Equal(ESocialState.FINISHED, run.Logic.State);
        Assert.False(run.Logic.CanSpin);
        // 1,800 seconds in steps of 2.3 make 782 whole steps. The end was forced early, and yet
        // all of them have been played.
        Assert.Equal(782, tournament.Data.Step);
        run.Driver.RunSeconds(5);
        Assert.Null(run.Result); // the last spin isn't over

        run.IsIdle = true;
        // A little over a second is enough for the logic to notice that the player is free.
        run.Driver.RunSeconds(1.1);
        var (claim, before, beside) = (run.Result!, PlayerProfile.Current.SoftCurrency, PlayerProfile.Current.CoinsBesideSpins);
        // First place takes half of the pool; the cast drops the fraction.
        Assert.Equal((0, (long)(0.5f * tournament.GetJackpot())), (claim.PlayerIndex, claim.Prize));
        run.Driver.RunSeconds(5); // no second result comes over it
        // The second call pays nothing, and neither does closing the result afterwards: both sums
        // below grow by exactly one prize.
        Assert.Equal((claim.Prize, 0), (claim.Collect(), claim.Collect()));
        run.CloseResult();
        Assert.Equal((before + claim.Prize, beside + claim.Prize), (PlayerProfile.Current.SoftCurrency, PlayerProfile.Current.CoinsBesideSpins));
        // The tournament was finished at its own machine, so closing the result leads back to the
        // choice.
        Assert.Equal((null, true, ESocialState.SELECTING, ""), (run.ShownMachine, run.IsSelectionOpen, run.Logic.State, run.Logic.CurrentTournament));

        var report = Assert.Single(reports);
        Assert.Equal((Junior, 0, 1, claim.Prize), (report.tournamentName, report.realPosition, report.spins, report.prizeWin));
        var history = SocialHelper.FindHistory(Junior)!;
        Assert.Equal([0], history.LastPositionsHistory);
        Assert.Equal([tournament.Data.Difficulty], history.DifficultyHistory);
        // The planned places still left. The next Junior tournament takes the 0 in front as its
        // Difficulty, which is asserted further down.
        Assert.Equal([0, 0.15f], history.OnBoardingPositions);

        run.Driver.RunSeconds(2);
        // A new tournament has taken the place of the old one, and -1 shows that the player hasn't
        // joined it yet.
        Assert.NotSame(tournament, run[Junior]);
        Assert.Equal((0, -1), (run[Junior].Data.Difficulty, run[Junior].Data.Joined));
        // The two calls matter here, not their count: joining the same tournament again must not
        // raise the number of tournaments played.
        Assert.Equal(2, Enumerable.Count([run.Join(Junior), run.Join(Junior)]));
        Assert.Equal(2, PlayerProfile.Current.TournamentsPlayedPerLiveOps); // once for each tournament
        run.Spin(100_000, Rich);
        run.End(Junior);
        run.Driver.RunUntil(() => run.Result is not null);
        Assert.True(run.Result!.Collect() > 0); // and each pays
    }

    /// <summary>
    /// The player is in the lobby, at an ordinary machine, or in another tournament when his own
    /// one ends.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("SlotDefBooks")]
    [InlineData(Novice)]
    public void A_tournament_that_ends_without_the_player_is_played_to_its_end_and_paid(string? elsewhere)
    {
        var tournament = run.Join(Junior);
        run.Spin(100_000, Rich);
        run.Leave();
        if (elsewhere == Novice)
            run.Join(Novice);
        else
            run.CloseSelection();
        // Set directly, without going through the logic. Anywhere but in the lobby he is also
        // busy, which holds the result back until he is idle again.
        run.ShownMachine = elsewhere;
        run.IsIdle = elsewhere is null;
        run.End(Junior);
        run.Driver.RunSeconds(3);
        Assert.Equal(782, tournament.Data.Step);
        Assert.Equal(elsewhere is null, run.Result is not null); // not into a spin

        run.IsIdle = true;
        run.Driver.RunSeconds(3);
        Assert.Equal(Junior, run.Result!.Tournament.Data.Type);
        Assert.True(run.Result.Prize > 0);
        run.CloseResult();
        // Unlike a result at the tournament's own machine, this one leaves the screen behind it
        // alone.
        Assert.Equal(elsewhere, run.ShownMachine); // he stays where he is
    }

    [Fact]
    public void Who_opens_the_choice_sees_what_each_tournament_has_come_to()
    {
        run.Driver.RunUntil(() => SocialJob.GetRemainingTime(run[Junior]) > 60).RunSeconds(20); // only the highest is played for the lobby
        Assert.False(run[Junior].IsUpToDate());
        // Opening the choice makes the logic bring the others up to date as well, and half a
        // second has to be enough for it.
        run.Logic.ShowSelection();
        run.Driver.RunUntil(() => run[Junior].IsUpToDate(), atMost: 0.5);
    }

    [Fact]
    public void Without_a_prize_only_who_is_at_the_machine_sees_his_result()
    {
        run.Join(Junior);
        run.End(Junior);
        run.Driver.RunSeconds(1);
        // At the machine the result appears even though there is nothing to collect.
        Assert.Equal(0, run.Result!.Prize);
        Assert.Equal(0, run.Result.Collect());
        run.CloseResult();
        run.CloseSelection();

        run.Join(Junior);
        run.Leave();
        // The choice is closed and no other popup is open, so only the missing prize can be the
        // reason why no result comes.
        run.CloseSelection();
        run.End(Junior);
        run.Driver.RunSeconds(10);
        Assert.Null(run.Result);
        // Neither tournament saw a spin, and such a tournament leaves no place in the history.
        Assert.Empty(SocialHelper.FindHistory(Junior)!.LastPositionsHistory);
    }

    [Fact]
    public void A_result_waits_for_other_popups()
    {
        run.Join(Junior);
        run.Spin(100_000, Rich);
        run.Leave();
        run.OtherPopups = 1; // over the choice
        run.End(Junior);
        run.Driver.RunSeconds(5);
        Assert.Null(run.Result);
        // The choice is still open now, so it doesn't hold back a result by itself; the other
        // popup did.
        run.OtherPopups = 0;
        run.Driver.RunSeconds(1.1);
        Assert.NotNull(run.Result);
    }

    [Fact]
    public void A_new_tournament_begins_with_its_first_step()
    {
        run.Logic.ShowSelection();
        run.Driver.RunUntil(() => SocialJob.GetRemainingTime(run[Veteran]) > 60);
        var (timeLeft, data) = (SocialJob.GetRemainingTime(run[Veteran]), run[Veteran].Data);
        run.Driver.RunSeconds(5);
        // At most one step for every 2.3 seconds since the start; the 6 are the five seconds just
        // run and one to spare. A tournament played ahead of its time would exceed this.
        Assert.InRange(data.Step, 0, (int)((data.TimerLength - timeLeft + 6) / 2.3f));
        Assert.Same(data, run[Veteran].Data);
        // The total bet over the single bet tells how often an opponent has played, which can't be
        // more than once in a step.
        var bets = data.Players.Where(player => !player.IsRealPlayer()).Max(player => player.TotalBet / player.CurrentBet);
        Assert.InRange(bets, 0, data.Step);
    }

    [Fact]
    public void Spins_during_a_job_are_kept()
    {
        var tournament = run.Join(Junior);
        // A minute skipped leaves many steps to catch up on, so that a job is surely at work when
        // the spin is made.
        run.Driver.Skip(TimeSpan.FromMinutes(1));
        run.Driver.RunUntil(() => tournament.WorkInProgress);
        run.Spin(100_000, Rich);
        run.Driver.RunUntil(() => !tournament.WorkInProgress);
        // The job must not write back the player as he was when it began, or the bet and the win
        // would be gone.
        Assert.Equal((100_000, Rich, 0), (tournament.GetPlayer().TotalBet, tournament.GetPlayer().Value, tournament.GetPlayerIndex(onlyConnected: false)));
        Assert.True(tournament.Data.Step > 0);
    }

    [Fact]
    public void Outside_the_event_everything_rests()
    {
        using var folder = new TestFolder();
        using var other = new SocialRun(folder, isEventOn: false);
        other.Driver.RunSeconds(12);
        // A copy of the list, so that the check twenty seconds later notices if a tournament has
        // been replaced meanwhile.
        var before = other.Data.Tournaments.ToList();
        other.Driver.RunSeconds(20);
        Assert.Equal(before, other.Data.Tournaments);
        Assert.All(before, tournament => Assert.Equal((ETournamentState.CLAIMED, 0), (tournament.Data.CurrentState, tournament.TimeLeft)));
        Assert.DoesNotContain(other.Driver.World.Storage.Files.Names, name => name.Contains(SocialHelper.JACKPOT_SOCIAL_SAVEID));
        // With the event off the request must be refused: no machine is shown.
        other.Logic.ShowTournament(Junior);
        Assert.Null(other.ShownMachine);

        other.SetEvent(true);
        other.Join(Junior);
    }

    /// <summary>
    /// A tournament has to be over 30 seconds before the event: 1,000 seconds leave 970 of its
    /// 1,800. With 800 left it isn't worth starting and the part is 0; with plenty of time it is 1.
    /// </summary>
    [Theory]
    [InlineData(1000, false, 970 / 1800f)]
    [InlineData(800, false, 0)]
    [InlineData(80_000, false, 1)]
    public void The_last_tournament_ends_with_the_event(int secondsLeft, bool randomize, float part)
    {
        run.Driver.Now = run.Event.End.AddSeconds(-secondsLeft);
        Assert.Equal(part, SocialHelper.GetInitialLength(new() { TimerLength = 1800 }, randomize), 0.001f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_reminder_comes_unless_the_result_is_seen_before(bool isSeen)
    {
        var called = new List<DateTime>();
        // Called when a notification falls due, so the list holds the moments at which the player
        // would be reminded.
        run.Driver.World.Outside.StandIns!.Notifications.Due = _ => called.Add(run.Driver.Now);
        run.Join(Junior);
        run.Spin(100_000, Rich);
        var end = run.Driver.Now.AddSeconds(SocialJob.GetRemainingTime(run[Junior]));
        run.Leave();
        run.CloseSelection();
        // The other popup keeps the result from being seen, and only then is the reminder wanted.
        run.OtherPopups = isSeen ? 0 : 1;
        // Jumps to five seconds before the end and runs until eight seconds after it, past the
        // latest moment for the reminder.
        run.Driver.Skip(end.AddSeconds(-5) - run.Driver.Now).RunSeconds(13);
        Assert.Equal(isSeen, run.Result is not null);
        if (isSeen)
        {
            Assert.Empty(called);
            return;
        }

        // The reminder comes a few seconds after the end, which leaves the result time to appear
        // first and make it needless.
        Assert.InRange((Assert.Single(called) - end).TotalSeconds, 3, 6);
    }

    [Fact]
    public void The_next_start_keeps_the_reminder_for_the_end()
    {
        using var folder = new TestFolder();
        DateTime later, end;
        using (var first = new SocialRun(folder))
        {
            first.Join(Junior);
            first.Spin(100_000, Rich);
            end = first.Driver.Now.AddSeconds(SocialJob.GetRemainingTime(first[Junior]));
            first.Leave();
            first.Driver.RunSeconds(2);
            first.Driver.World.Storage.Flush();
            later = first.Driver.Now.AddSeconds(5);
        }

        using var next = new SocialRun(folder, later);
        var called = new List<DateTime>();
        next.Driver.World.Outside.StandIns!.Notifications.Due = _ => called.Add(next.Driver.Now);
        // Holds the result back in the second run, which would otherwise make the reminder
        // needless.
        next.OtherPopups = 1;
        next.Driver.RunSeconds(10);
        // The start itself must not deliver the stored reminder early; it has to stay planned for
        // the end.
        Assert.Empty(called);
        next.Driver.Skip(end - next.Driver.Now).RunSeconds(8);
        Assert.InRange((Assert.Single(called) - end).TotalSeconds, 3, 6);
    }

    /// <summary>The next of that type, whose timer runs, isn't his.</summary>
    [Fact]
    public void Who_has_had_his_prize_hears_of_no_other_end()
    {
        using var folder = new TestFolder();
        DateTime later;
        using (var first = new SocialRun(folder))
        {
            first.Join(Junior);
            first.Spin(100_000, Rich);
            first.End(Junior);
            first.Result!.Collect();
            first.CloseResult();
            first.CloseSelection();
            // Gives the next Junior tournament time to begin, so that the files hold a running
            // timer that the player has no part in.
            first.Driver.RunSeconds(5);
            first.Driver.World.Storage.Flush();
            later = first.Driver.Now.AddSeconds(5);
        }

        using var next = new SocialRun(folder, later);
        var called = 0;
        next.Driver.World.Outside.StandIns!.Notifications.Due = _ => called++;
        // The hour is longer than that whole tournament, so its end passes within this run and has
        // to do so without a reminder.
        next.Driver.RunSeconds(5).Skip(TimeSpan.FromHours(1)).RunSeconds(5);
        Assert.Equal(0, called);
    }
}
