/*
 * Moves the clock and checks which event, booster and event machine are on. Run starts the
 * services on a player's folder; MoveTo changes the time and refreshes the timers at once, and
 * Restart quits and opens a new run on the same folder, which the test has to put into `run`. The
 * mini event changes daily at 08:00 and the machine after three days, each list starting over at
 * its end. What a player collects in a machine belongs to one turn of it, so some tests move the
 * clock away and back again.
 */
using System.Text.RegularExpressions;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Tests.Wallet;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tests.Events;

/// <summary>The two calendars on a clock that the test moves.</summary>
public sealed class EventTests : IDisposable
{
    private const long Jackpot = 273_000_000;

    /// <summary>
    /// In the order of the calendar. Booster and Amounts list their entries in the same order, so
    /// all three must be changed together.
    /// </summary>
    private static readonly string[] MiniEvents = ["PiggyDoubleCollect", "GemBooster", "PiggyFasterFill", "XPBooster"];
    private static readonly string[] Machines = ["SlotDefDevilNew", "SlotDefAngelNew", "Social"];

    private readonly TestFolder folder = new();
    private Run run;

    public EventTests() => run = new Run(folder, new(2026, 1, 5, 12, 0, 0));

    public void Dispose()
    {
        run.Dispose();
        folder.Dispose();
    }

    [Theory]
    [InlineData("2018-09-06 08:00:00", null, "", -1, "")]
    [InlineData("2018-09-06 08:00:01", "PiggyDoubleCollect", "2018-09-07 08:00", 0, "2018-09-09 08:00")]
    [InlineData("2018-09-07 08:00:00", "PiggyDoubleCollect", "2018-09-07 08:00", 0, "2018-09-09 08:00")]
    [InlineData("2018-09-07 09:00:00", "GemBooster", "2018-09-08 08:00", 0, "2018-09-09 08:00")]
    [InlineData("2018-09-09 08:00:00", "PiggyFasterFill", "2018-09-09 08:00", 0, "2018-09-09 08:00")]
    [InlineData("2018-09-15 09:00:00", "GemBooster", "2018-09-16 08:00", 0, "2018-09-18 08:00")]
    [InlineData("2026-12-20 13:00:00", "XPBooster", "2026-12-21 08:00", 1, "2026-12-23 08:00")]
    public void Events_at_known_times(string time, string? miniEvent, string end, int machine, string machineEnd)
    {
        // The moment of the change still belongs to the old event: at 08:00:00 on the first day
        // there is none, one second later the first one runs.
        var now = DateTime.Parse(time);
        var info = run.Mini.GetCurrentEventInfo(now);
        Assert.Equal(miniEvent, info?.EventDefinition.EventID);
        var live = run.Live.GetCurrentEventInfo(now);
        Assert.Equal(machine, live.Index);
        // Where no event runs the expected times are empty texts, which Parse would refuse.
        if (info is not null)
            Assert.Equal((DateTime.Parse(end), DateTime.Parse(machineEnd)), (info.NextEventStart, live.NextEventStart));
    }

    [Fact]
    public void Events_follow_each_other_for_a_year_whatever_restarts()
    {
        var change = new DateTime(2026, 1, 6, 8, 0, 0);
        var (mini, machine) = (Array.IndexOf(MiniEvents, run.MiniEvent), Array.IndexOf(Machines, run.Machine));
        var machineEnd = run.Live.End;
        for (var day = 0; day < 365; day++, change = change.AddDays(1))
        {
            // Even days restart a minute before the change and odd ones a minute after: day 3 at
            // 08:01, day 32 at 07:59.
            if (day % 29 == 3) // some runs end in one event and begin in the next
                run = run.Restart(change.AddMinutes(day % 2 == 0 ? -1 : 1));
            else
                run.MoveTo(change);
            // After a restart past the change the new event is already on, so the old one is
            // checked only up to the change itself.
            if (run.Driver.Now <= change)
                Assert.Equal((MiniEvents[mini], MiniEvents[mini], Machines[machine]), (run.MiniEvent, run.Booster, run.Machine));

            // Odd days move to 61 seconds after the change, so the clock does not run back behind
            // a restart at 60.
            run.MoveTo(change.AddSeconds(1 + day % 2 * 60));
            mini = (mini + 1) % 4;
            if (change == machineEnd)
                (machine, machineEnd) = ((machine + 1) % 3, machineEnd.AddDays(3));
            Assert.Equal((MiniEvents[mini], MiniEvents[mini], Machines[machine]), (run.MiniEvent, run.Booster, run.Machine));
            Assert.Equal(machineEnd, run.Live.End);
        }
    }

    [Fact]
    public void A_timer_that_runs_out_early_does_not_stop_the_calendar()
    {
        run.MoveTo(new(2026, 1, 6, 7, 59, 59));
        var before = run.Booster;
        // The timers are over one second before the change, but the clock still lies in the old
        // event, so the booster must stay.
        TimeManager.Instance.SetExpiredIfRunning(GameEventService.TIMER_TO_END);
        TimeManager.Instance.SetExpiredIfRunning(LiveOpsService.TIMER_TO_END);
        Assert.Equal(before, run.Booster);
        run.MoveTo(new(2026, 1, 6, 8, 0, 1));
        Assert.NotEqual(before, run.Booster);
        Assert.Equal(run.MiniEvent, run.Booster);
        Assert.True(TimeManager.Instance.IsRunning(LiveOpsService.TIMER_TO_END));
    }

    [Fact]
    public void An_event_is_announced_once()
    {
        Assert.Equal(run.MiniEvent, run.Mini.GetUnannouncedEvent()?.EventID);
        // An id that isn't the current event's must not count as the announcement.
        run.Mini.SetEventAsAnnounced("another");
        Assert.NotNull(run.Mini.GetUnannouncedEvent());
        run.Mini.SetEventAsAnnounced(run.MiniEvent!);
        Assert.Null(run.Mini.GetUnannouncedEvent());

        // The announcement is stored, so a restart within the same event keeps quiet; the next
        // day's event is new again.
        run = run.Restart(run.Driver.Now.AddHours(1));
        Assert.Null(run.Mini.GetUnannouncedEvent());
        run.MoveTo(run.Driver.Now.AddDays(1));
        Assert.NotNull(run.Mini.GetUnannouncedEvent());
    }

    [Fact]
    public void A_tester_steps_through_the_events()
    {
        var first = Array.IndexOf(MiniEvents, run.MiniEvent);
        run.Mini.Debug_NextEvent();
        Assert.Equal((MiniEvents[(first + 1) % 4], MiniEvents[(first + 1) % 4]), (run.MiniEvent, run.Booster));
        run.Mini.Debug_PreviousEvent();
        run.Mini.Debug_PreviousEvent();
        // One step on and two back is one before the first; + 3 modulo 4 does that without a
        // negative index.
        Assert.Equal(MiniEvents[(first + 3) % 4], run.Booster);

        // The duration is in hours: a sixtieth is one minute, and the 1.01 below leaves room for
        // rounding.
        run.Live.DebugDuration = 1 / 60f;
        run.Live.ChooseEvent();
        Assert.InRange(run.Live.End - run.Driver.Now, TimeSpan.Zero, TimeSpan.FromMinutes(1.01));
        run.Live.PreviousDebugEvent();
        Assert.Equal("Social", run.Machine);
        run.Live.NextDebugEvent();
        Assert.Equal("SlotDefDevilNew", run.Machine);
    }

    [Fact]
    public void What_was_collected_goes_with_the_machines_next_turn_whatever_the_clock_has_told_meanwhile()
    {
        var (machine, end) = (run.Machine, run.Live.End);
        Collect();
        run.Live.Played();
        Assert.Equal(LiveOpsState.Played, GameModel.Instance._GameState.LiveOps.State);
        run.MoveTo(end.AddSeconds(1));
        // The turn is over, but what was collected is not cleared here: the clock may still be set
        // back.
        Assert.Equal(LiveOpsState.Seen, GameModel.Instance._GameState.LiveOps.State);
        AssertKept();

        // A flight, an empty battery, a year that was mistyped, and clocks that tell another turn of the same machine.
        foreach (var days in new[] { 0.1, -20_000, 365, 9, 900, -900 })
        {
            run = run.Restart(end.AddDays(days).AddHours(-2));
            // Three machines of three days make nine, so 9, 900 and -900 days lead to the same
            // machine in another turn, which must begin empty.
            if (days % 9 == 0)
                Assert.Equal((machine, 0, 0), (run.Machine, Angel.AngelJackpot, Angel.AngelJackpotCollectedSymbols.Count));
            run = run.Restart(end.AddHours(-1));
            Assert.Equal(machine, run.Machine);
            AssertKept();
        }

        for (var days = 9; days <= 45; days += 9) // a clock that is turned on through more than a month
            run.MoveTo(end.AddDays(days).AddHours(-1));
        run = run.Restart(end.AddHours(-1));
        AssertKept();

        run.MoveTo(end.AddSeconds(1));
        // The machine's next turn runs from six to nine days after this end, so at seven the old
        // jackpot is gone.
        run = run.Restart(end.AddDays(7));
        Assert.Equal((machine, 0, 0), (run.Machine, Angel.AngelJackpot, Angel.AngelJackpotCollectedSymbols.Count));
    }

    /// <summary>They knew no turns, and cleared a machine once it was closed.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)] // begins with a flight
    public void Records_of_earlier_versions_go_on(double days)
    {
        var (machine, end) = (run.Machine, run.Live.End);
        Collect();
        // Both are stored first, so that the texts edited below hold the collected jackpot.
        PlayerProfile.Store();
        GameModel.Instance.Store();
        var settings = run.Driver.World.Storage.Settings;
        settings.Set("UserProfileVo", Regex.Replace(settings.Text("UserProfileVo")!, "\"TurnEnd\":{[^}]*},", ""));
        settings.Set("GameState", settings.Text("GameState")!.Replace("\"LiveOps\":{", $"\"LiveOps\":{{\"ClosingSlotID\":\"{machine}\",", StringComparison.Ordinal));
        // Otherwise a later store could write the full profile over the edited text.
        PlayerProfile.StopSaving();
        run.Dispose(); // as it is

        // Made directly, as Restart would first quit the run that is already disposed.
        run = new(folder, end.AddDays(days).AddHours(-1));
        run = run.Restart(end.AddMinutes(-30));
        Assert.Equal(machine, run.Machine);
        AssertKept();
    }

    [Fact]
    public void Each_event_doubles_what_it_names_and_nothing_else()
    {
        var amounts = new Dictionary<string, long[]>();
        foreach (var _ in MiniEvents)
        {
            run.Mini.Debug_NextEvent();
            amounts[run.MiniEvent!] = Amounts();
        }

        for (var i = 0; i < MiniEvents.Length; i++)
        {
            // The neighbouring event serves as the measure, as its booster leaves amount i alone;
            // with the last one the index goes round to 0.
            var usual = amounts[MiniEvents[(i + 1) % MiniEvents.Length]][i];
            Assert.True(usual > 0);
            Assert.All(amounts, each => Assert.Equal((each.Key, each.Key == MiniEvents[i] ? 2 * usual : usual), (each.Key, each.Value[i])));
        }

        // In the order of the events.
        static long[] Amounts()
        {
            const long Bet = 5_000;
            var profile = PlayerProfile.Current;
            (profile.CreditsInPiggyBank, profile.ExtraCurrency1) = (0, 0);
            var piggy = PiggyBankHelper.GetCreditsInPiggy(isPurchase: true);
            // Read before the bet, so that the difference below counts what this bet adds, and not
            // what was inside.
            var inside = profile.CreditsInPiggyBank;
            PiggyBankHelper.AddCreditsToPiggy(Bet);
            ProfileHelper.ConvertSoftCurrency(Bet, CurrencyID.EXTRA_CURRENCY_1);
            return [piggy, (long)profile.ExtraCurrency1, profile.CreditsInPiggyBank - inside, ProfileHelper.GetRewardExperienceByBet(Bet)];
        }
    }

    [Fact]
    public void One_booster_of_each_class_is_on()
    {
        var boosters = new ModificatorService();
        var heard = new List<string>();
        Messages<IModificator>.Subscribe(ChannelID.NEW_MODIFICATOR, booster => heard.Add("on"));
        Messages<IModificator>.Subscribe(ChannelID.END_MODIFICATOR, booster => heard.Add("off"));
        var first = new BuildingDiscountModificator(0.5);
        run.Driver.Expect("is already exist");
        boosters.Register(first);
        // Refused, as one of this class is on: it is logged, sends no "on" and leaves the first in
        // place.
        boosters.Register(new BuildingDiscountModificator(0.1));
        Assert.Same(first, boosters.Get<BuildingDiscountModificator>());
        // The end is announced also for an instance that was not registered, so "off" is heard
        // twice.
        boosters.UnRegister(new BuildingDiscountModificator(1));
        boosters.UnRegister(first);
        Assert.Null(boosters.Get<BuildingDiscountModificator>());
        Assert.Equal(["on", "off", "off"], heard);

        long[] prices = [25, 35];
        first.Calculate(ref prices[0]);
        first.Calculate(ref prices[1]);
        Assert.Equal([12, 18], prices); // halves go to the even neighbour
    }

    private static AngelCollectingVo Angel => AngelCollection.Find("SlotDefAngelNew");

    private static void Collect() => (Angel.AngelJackpot, Angel.AngelJackpotCollectedSymbols) = (Jackpot, [1, 2, 5]);

    private static void AssertKept() => Assert.Equal((Jackpot, 3), (Angel.AngelJackpot, Angel.AngelJackpotCollectedSymbols.Count));

    /// <summary>A run of the game with its calendars, and the lobby's event machines.</summary>
    private sealed class Run : IGameContext, IDisposable
    {
        private readonly TestFolder folder;
        private readonly EconomyRun economy;

        public Run(TestFolder folder, DateTime now)
        {
            this.folder = folder;
            economy = new EconomyRun(folder);
            // Set before the services start, as they choose their events by this clock.
            Driver.Now = now;
            TimeManager.Instance.SignalTimeManagerChanged.Add(() => GameModel.Instance.MarkChanged());
            Services = new ServiceManager(this);
            Services.Initialize([new GameEventService(), new LiveOpsService(), new ModificatorService()]);
            Live.Init(LiveOpsItems.Create());
            Live.ChooseEvent();
        }

        public Driver Driver => economy.Driver;
        public GameEventService Mini => Services.Get<GameEventService>();
        public LiveOpsService Live => Services.Get<LiveOpsService>();
        public string? MiniEvent => Mini.GetActiveEvent()?.EventDefinition.EventID;
        public string? Machine => GameModel.Instance._GameState.LiveOps.SlotID;

        /// <summary>The event whose booster, and no other, is on.</summary>
        public string? Booster
        {
            get
            {
                var boosters = Services.Get<ModificatorService>();
                IModificator?[] all =
                [
                    boosters.Get<PiggyDoubleCollectModificator>(), boosters.Get<GemBoosterModificator>(),
                    boosters.Get<PiggyFasterFillModificator>(), boosters.Get<XPBoosterModificator>(),
                ];
                // Any other number than one booster gives null, so a booster left on by the last
                // event fails the comparison.
                return all.Count(booster => booster is not null) == 1 ? MiniEvents[Array.FindIndex(all, booster => booster is not null)] : null;
            }
        }

        public IServiceManager Services { get; }

        public void MoveTo(DateTime time)
        {
            Driver.Now = time;
            // Lets the timers see the new time within this call, so a test can check the events on
            // its next line.
            TimeManager.Instance.Refresh(immediately: true);
        }

        public Run Restart(DateTime time)
        {
            // The old run must be ended first, as both use the same folder.
            economy.Quit();
            return new(folder, time);
        }

        public void Dispose() => economy.Dispose();
    }
}
