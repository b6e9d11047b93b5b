/*
 * Checks the reports that AnalyticsWrapper and BrainScript gather over several spins: one for a
 * stretch of spins, and two for a game session that has been followed by another. The constructor
 * adds the wrapper and then readies the definitions and the time manager. It clears the log last,
 * so that events from the setup do not count. Both tests feed in made-up spins and read the
 * recorded events.
 */
using Velmarin.Game.Services;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Tests.Services;

public sealed class SpinReportTests : IDisposable
{
    private readonly Recorder log = new();
    private readonly Driver driver;

    public SpinReportTests()
    {
        driver = new Driver(seams => seams with { Outside = seams.Outside with { Analytics = log } });
        driver.World.Scene.Create("Context").Add<AnalyticsWrapper>();
        AllDefinitions.Init();
        TimeManager.Init(PlayerProfile.Current.TimeManagerState, null);
        log.Events.Clear();
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_stretch_of_spins_is_reported_once()
    {
        AnalyticsWrapper.TrackSpinEnd("button_back"); // nobody has spun
        // The coins go from 1,000 to 900, then 900 - 100 + 499 = 1,299, then 1,699. The lowest
        // point is 800, after the second bet. A multiplier of 4.99 counts as a low win and 5 as
        // "fire".
        Spin(1_000, bet: 100, win: 0, multiplier: 0);
        Spin(900, bet: 100, win: 499, multiplier: 4.99f);
        Spin(1_299, bet: 100, win: 500, multiplier: 5);
        // The first risk turns 500 into 1,000, which earns 500 and sets the highest point at 1,199
        // + 1,000 = 2,199. The second loses its 1,000.
        AnalyticsWrapper.ReportRisk(1_199, 500, 1_000, 2);
        AnalyticsWrapper.ReportRisk(1_199, 1_000, 0, 3);
        AnalyticsWrapper.TrackSpinEnd("action_no_credit");
        // The stretch is already closed, so this second end sends nothing.
        AnalyticsWrapper.TrackSpinEnd("exit_game");

        var report = Assert.Single(log.Events);
        Assert.Equal("spinning_end", report.Name);
        var expected = new Dictionary<string, object>
        {
            ["coins_starting"] = 1_000L,
            ["coins_min"] = 800L,
            ["coins_max"] = 2_199L,
            ["coins_earned"] = 999L,
            ["coins_bet"] = 300L,
            ["was_broke"] = 1L,
            ["last_spin"] = "fire",
            ["spins_won"] = 2L,
            ["spins_lost"] = 1L,
            ["wins_low"] = 1L,
            ["wins_fire"] = 1L,
            ["streak_winning_longest"] = 2L,
            ["risks_taken"] = 2L,
            ["risk_level_achieved"] = 1L,
            ["risk_coins_earned"] = 500L,
            ["risk_coins_lost"] = 1_000L,
        };
        // Only the listed values are compared; the count below notices when any other is added or
        // dropped.
        Assert.Equal(expected, report.Values.Where(value => expected.ContainsKey(value.Key)).ToDictionary());
        Assert.Equal(31, report.Values.Count);

        // A new stretch begins with its own starting coins and a count of 1, so nothing is carried
        // over.
        Spin(5_000, bet: 100, win: 0, multiplier: 0);
        AnalyticsWrapper.TrackSpinEnd("exit_game");
        Assert.Equal((5_000L, 1L), (log.Events[1].Values["coins_starting"], log.Events[1].Values["spins_count"]));
    }

    [Fact]
    public void A_new_game_session_reports_the_one_before()
    {
        var ride = PlayerProfile.Current.PlayerRideVO;
        var brain = BrainScript.Instance;
        Start(1_000); // the first session has none before it
        // Without the flag this spin joins the running session, which makes it two spins long.
        Start(900, isNew: false);
        brain.TrackFreeAddCredit(50);
        driver.Run(3);
        Assert.Empty(log.Events);

        // A session is reported only when the next one opens, so the report shows the first one's
        // 1,000 coins and 2 spins.
        Start(800);
        driver.Run(3);
        var report = Assert.Single(log.Events);
        Assert.Equal(("game_session_end", 1_000L, 2L), (report.Name, report.Values["_NR_start_credit"], report.Values["_NR_spin_index_real"]));
        // The extended report follows later, with the spins packed into a single text. Unpacked,
        // it gives one line for each spin, with the spin's number before the first dash.
        driver.RunSeconds(11);
        Assert.Equal("game_session_end_extended", log.Events[1].Name);
        var lines = UserSpinCreditHistory.GenerateLogFromAnalytics((string)log.Events[1].Values["_NR_data_ride"]);
        Assert.Equal(["1", "2"], lines.Select(line => line.Split('-')[0]));

        void Start(long coins, bool isNew = true)
        {
            // The flag is set before the call, since the call is what opens or continues the
            // session.
            ride.Stats.NewGameSession = isNew;
            driver.Expect("MOZOG"); // without machine data there is nothing to draw
            brain.GetMultiplierBeforeSpin(10, "SlotDefSizzling", "Sizzling", coins, playerLevel: 5);
        }
    }

    /// <summary>
    /// The coins given at the end are those left after the bet, with the win passed separately.
    /// </summary>
    private static void Spin(long coins, long bet, long win, float multiplier)
    {
        AnalyticsWrapper.ReportSpinStart(coins, bet, autoplay: false);
        AnalyticsWrapper.ReportSpinEnd(coins - bet, win, multiplier, featureGame: false);
    }

    private sealed class Recorder : IAnalytics
    {
        public List<(string Name, Dictionary<string, object> Values)> Events { get; } = [];

        public void Log(string name, ReadOnlySpan<EventValue> values)
        {
            var known = new Dictionary<string, object>();
            // Add throws on a repeated name, so an event may not carry the same value name twice.
            // Whole numbers are boxed as long, which is why the expected ones are written with L.
            foreach (var value in values)
                known.Add(value.Name, value.Text ?? value.Int ?? (object?)value.Real ?? "");
            Events.Add((name, known));
        }
    }
}
