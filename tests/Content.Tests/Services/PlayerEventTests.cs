/*
 * Triggers reports in a running game and reads back what the local analytics recorded as JSON.
 * Most tests use a lobby game at level 25, while others start a game of their own and pass its
 * driver to Last, which returns the values of the newest event with a given name. Values come from
 * the profile, from a payment announced through Reports.Paid and from the stretch of spins being
 * played. The order of calls matters, since a payment or a win must be made known before the event
 * that tells of it.
 */
using System.Text.Json.Nodes;
using Velmarin.Content.Tests.Lobby;
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Services;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Services;

/// <summary>What the reports say about the player, in the running game.</summary>
public sealed class PlayerEventTests : IDisposable
{
    private readonly LobbyGame game = new(level: 25);

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_event_carries_the_players_values()
    {
        AnalyticsWrapper.TrackShopBonus();

        var values = Last("shop_bonus");
        Assert.Equal((25, "NotPlayed", 1), ((int)values["player_level"]!, (string)values["slot_type"]!, (int)values["player_session"]!));
        Assert.Equal((LobbyGame.Profile.SoftCurrency, CityHelper.GetCityInfo().DailySoftCurrencyIncomeTotal), ((long)values["player_credits"]!, (long)values["total_income"]!));
        Assert.InRange((double)values["live_ops_time_left_hours"]!, 0.1, 1_000);
        Assert.NotEqual("None", (string)values["mini_events_active"]!);
        Assert.Equal((35, "vip_status", "0"), (values.AsObject().Count, values.AsObject().Last().Key, (string)values["vip_status"]!));
    }

    [Fact]
    public void A_bought_offer_carries_the_payment()
    {
        AnalyticsWrapper.TrackOfferConversion("Popup", "ITEM", "buy");
        // Without a payment before it, the same event has no cost.
        Assert.Null(Last("offer_conversion")["base_cost"]);

        // Reported as the text 90: part seconds are cut off. The half second leaves room for time
        // that passes until the report.
        var opened = game.Driver.World.Clock.LocalNow.AddSeconds(-90.5).Ticks;
        Reports.Paid.Dispatch(new("GooglePlay", "secret", "store.item", "ITEM", "USD", 4.99, 5, 1_000, opened));
        AnalyticsWrapper.AddPaidWheelWin(700, 3);

        Assert.Equal(4.99, (double)Last("real_payment")["grossAmount"]!);
        AnalyticsWrapper.TrackOfferConversion("Popup", "ITEM", "buy");
        var values = Last("offer_conversion");
        Assert.Equal(("90", "700", 1_000), ((string)values["last_open_vip_table"]!, (string)values["win_credit"]!, (long)values["player_credits_before"]!));
        // The token must not appear in the report as it was handed in.
        Assert.NotEqual("secret", (string)values["purchase_token"]!);

        AnalyticsWrapper.TrackOfferConversion("Popup", "ITEM", "buy_auto");
        Assert.Null(Last("offer_conversion")["base_cost"]);
    }

    [Fact]
    public void The_first_run_is_told_once()
    {
        using var folder = new TestFolder();
        // The calls run from left to right on one folder. The first run is disposed before the
        // second starts, which then finds what it stored.
        Assert.Equal([1, 0], [CountFirstRuns(), CountFirstRuns()]);

        int CountFirstRuns()
        {
            using var run = new LobbyGame(level: 1, folder: folder);
            return Recent(run.Driver).Count(line => (string)line["event"]! == "first_run");
        }
    }

    [Fact]
    public void The_highest_balance_of_a_stretch_is_one_that_the_player_had()
    {
        using var machine = new MachineGame("sizzling");
        machine.Plan(1, 3, 2, 1, 4, 3, 1, 5, 2, 2, 3, 4, 5, 2, 3);
        // The balance at the start counts as well, as the highest may come before any win.
        var highest = MachineGame.Coins;
        for (var spin = 0; spin < 2; spin++)
        {
            machine.Driver.Tap("Spin");
            machine.RunTo(SpinState.Claim);
            machine.Driver.Tap("Spin");
            machine.RunTo(SpinState.Start);
            // Taken after collecting, when the win has reached the balance. A maximum that added a
            // win to a balance already holding it would come out higher than this.
            highest = Math.Max(highest, MachineGame.Coins);
        }

        AnalyticsWrapper.TrackSpinEnd("button_back");
        var values = Last("spinning_end", machine.Driver);
        Assert.Equal((2, highest), ((int)values["spins_won"]!, (long)values["coins_max"]!));

        // Opens a new stretch without a bet. The coins are added before the jackpot is reported,
        // so a maximum that counted the price again would be 5,000 too high.
        AnalyticsWrapper.ReportSpinStart(MachineGame.Coins, bet: 0, autoplay: false);
        ProfileHelper.AddSoftCurrency(5_000);
        AnalyticsWrapper.TrackJackpotWon("Wheel", "price", 5_000, freeSpins: 0, slotId: "");
        AnalyticsWrapper.TrackSpinEnd("button_back");
        Assert.Equal(MachineGame.Coins, (long)Last("spinning_end", machine.Driver)["coins_max"]!);
    }

    /// <summary>
    /// Throws if no such event was recorded, so a missing report fails the test here rather than at
    /// a value.
    /// </summary>
    private JsonNode Last(string name, Driver? driver = null) => Recent(driver ?? game.Driver).Last(line => (string)line["event"]! == name)["values"]!;

    private static IEnumerable<JsonNode> Recent(Driver driver) => ((LocalAnalytics)driver.World.Outside.Analytics).Recent.Select(line => JsonNode.Parse(line)!);
}
