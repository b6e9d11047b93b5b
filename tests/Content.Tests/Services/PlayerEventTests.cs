using System.Text.Json.Nodes;
using Velmarin.Game.Services;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;

namespace Velmarin.Tests;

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
        Assert.Null(Last("offer_conversion")["base_cost"]);

        var opened = game.Driver.World.Clock.LocalNow.AddSeconds(-90.5).Ticks;
        Reports.Paid.Dispatch(new("GooglePlay", "secret", "store.item", "ITEM", "USD", 4.99, 5, 1_000, opened));
        AnalyticsWrapper.AddPaidWheelWin(700, 3);

        Assert.Equal(4.99, (double)Last("real_payment")["grossAmount"]!);
        AnalyticsWrapper.TrackOfferConversion("Popup", "ITEM", "buy");
        var values = Last("offer_conversion");
        Assert.Equal(("90", "700", 1_000), ((string)values["last_open_vip_table"]!, (string)values["win_credit"]!, (long)values["player_credits_before"]!));
        Assert.NotEqual("secret", (string)values["purchase_token"]!);

        AnalyticsWrapper.TrackOfferConversion("Popup", "ITEM", "buy_auto");
        Assert.Null(Last("offer_conversion")["base_cost"]);
    }

    private JsonNode Last(string name)
    {
        var analytics = (LocalAnalytics)game.Driver.World.Outside.Analytics;
        return analytics.Recent.Select(line => JsonNode.Parse(line)!).Last(line => (string)line["event"]! == name)["values"]!;
    }
}
