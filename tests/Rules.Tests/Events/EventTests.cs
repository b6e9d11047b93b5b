using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Tests.Wallet;

namespace Velmarin.Rules.Tests.Events;

/// <summary>The two calendars on a clock that the test moves.</summary>
public sealed class EventTests : IDisposable
{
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
        var now = DateTime.Parse(time);
        var info = run.Mini.GetCurrentEventInfo(now);
        Assert.Equal(miniEvent, info?.EventDefinition.EventID);
        var live = run.Live.GetCurrentEventInfo(now);
        Assert.Equal(machine, live.Index);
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
            if (day % 29 == 3) // some runs end in one event and begin in the next
                run = run.Restart(change.AddMinutes(day % 2 == 0 ? -1 : 1));
            else
                run.MoveTo(change);
            if (run.Driver.Now <= change)
                Assert.Equal((MiniEvents[mini], MiniEvents[mini], Machines[machine]), (run.MiniEvent, run.Booster, run.Machine));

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
        run.Mini.SetEventAsAnnounced("another");
        Assert.NotNull(run.Mini.GetUnannouncedEvent());
        run.Mini.SetEventAsAnnounced(run.MiniEvent!);
        Assert.Null(run.Mini.GetUnannouncedEvent());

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
        Assert.Equal(MiniEvents[(first + 3) % 4], run.Booster);

        run.Live.DebugDuration = 1 / 60f;
        run.Live.ChooseEvent();
        Assert.InRange(run.Live.End - run.Driver.Now, TimeSpan.Zero, TimeSpan.FromMinutes(1.01));
        run.Live.PreviousDebugEvent();
        Assert.Equal("Social", run.Machine);
        run.Live.NextDebugEvent();
        Assert.Equal("SlotDefDevilNew", run.Machine);
    }

    [Fact]
    public void The_end_of_a_machines_event_clears_its_progress_also_while_the_game_is_closed()
    {
        run.MoveTo(run.Live.End.AddSeconds(-5));
        var machine = run.Machine!;
        run.Live.Played();
        Assert.Equal((LiveOpsState.Played, 0), (GameModel.Instance._GameState.LiveOps.State, run.Item(machine).Cleared));
        run.MoveTo(run.Live.End.AddSeconds(1));
        Assert.Equal((LiveOpsState.Seen, 1), (GameModel.Instance._GameState.LiveOps.State, run.Item(machine).Cleared));

        machine = run.Machine!;
        run = run.Restart(run.Live.End.AddDays(1));
        Assert.Equal(1, run.Item(machine).Cleared);
        Assert.NotEqual(machine, run.Machine);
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
        boosters.Register(new BuildingDiscountModificator(0.1));
        Assert.Same(first, boosters.Get<BuildingDiscountModificator>());
        boosters.UnRegister(new BuildingDiscountModificator(1));
        boosters.UnRegister(first);
        Assert.Null(boosters.Get<BuildingDiscountModificator>());
        Assert.Equal(["on", "off", "off"], heard);

        long[] prices = [25, 35];
        first.Calculate(ref prices[0]);
        first.Calculate(ref prices[1]);
        Assert.Equal([12, 18], prices); // halves go to the even neighbour
    }

    /// <summary>A run of the game with its calendars, and the lobby's event machines.</summary>
    private sealed class Run : IGameContext, IDisposable
    {
        private readonly TestFolder folder;
        private readonly EconomyRun economy;
        private readonly ILiveOpsItem[] items = [.. Machines.Select(machine => new EventItem(machine))];

        public Run(TestFolder folder, DateTime now)
        {
            this.folder = folder;
            economy = new EconomyRun(folder);
            Driver.Now = now;
            TimeManager.Instance.SignalTimeManagerChanged.Add(() => GameModel.Instance.MarkChanged());
            Services = new ServiceManager(this);
            Services.Initialize([new GameEventService(), new LiveOpsService(), new ModificatorService()]);
            Live.Init(items);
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
                return all.Count(booster => booster is not null) == 1 ? MiniEvents[Array.FindIndex(all, booster => booster is not null)] : null;
            }
        }

        public IServiceManager Services { get; }

        public EventItem Item(string machine) => (EventItem)items.Single(item => item.SlotID == machine);

        public void MoveTo(DateTime time)
        {
            Driver.Now = time;
            TimeManager.Instance.Refresh(immediately: true);
        }

        public Run Restart(DateTime time)
        {
            economy.Quit();
            return new(folder, time);
        }

        public void Dispose() => economy.Dispose();
    }

    private sealed class EventItem(string machine) : ILiveOpsItem
    {
        public int Cleared { get; private set; }
        public string Name => machine;
        public string SlotID => machine;
        public string StartPopupID => "";
        public string? EndPopupID => null;
        public float Progress => 0;

        public void Clear() => Cleared++;
    }
}
