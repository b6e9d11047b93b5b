/*
 * Follows cashout orders from waiting through two steps of adverts to Done and Hidden, with the
 * driver's clock moved by hand. The state lives in storage: orders are loaded again for each look,
 * so a change that was not saved would show. An advert or the passing of time changes the
 * counters, and Verify then decides what becomes of the order.
 */
using Velmarin.Rules.Cashout;

namespace Velmarin.Rules.Tests.Cashout;

public sealed class CashoutOrderTests : IDisposable
{
    private static readonly CashoutCurrency Currency = CashoutCurrency.PayPal;
    private readonly Driver driver = new();

    /// <summary>
    /// Loads the order afresh at each use; do not keep the result in a variable across Watch or
    /// Verify.
    /// </summary>
    private static CashoutDataItem Order => CashoutDataItem.Load(Currency, "$5");

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Adverts_carry_an_order_through_its_steps_and_its_own_value_counts_once()
    {
        CashedOut.Instance.SecondAdCount = 2;
        Order.Begin(5, adverts: 3);
        Give(40); // the rest of the balance is none of its business
        Watch(3);
        // The third advert completes the first step at once, without Verify; the counter starts
        // over and the new total comes from SecondAdCount.
        Assert.Equal((CashoutStatus.Step2, 0, 2), (Order.Status, Order.CurrentAdCount, Order.TotalAdCount));
        Watch(2);
        Verify();
        // A repeated Verify must not add the 5 to the total again.
        Verify();
        Assert.Equal((CashoutStatus.Done, 5f), (Order.Status, CashedOut.Instance.Total));

        driver.Skip(TimeSpan.FromDays(16));
        Verify();
        Verify();
        Assert.Equal((CashoutStatus.Hidden, 5f), (Order.Status, CashedOut.Instance.Total));
    }

    [Fact]
    public void A_day_without_all_adverts_begins_the_first_step_anew_and_ends_the_second()
    {
        Order.Begin(5, adverts: 3);
        // One hour past the day, so that two adverts out of three are too late and the count
        // returns to 0.
        driver.Skip(TimeSpan.FromHours(25));
        Watch(2);
        Verify();
        Assert.Equal((CashoutStatus.Step1, 0), (Order.Status, Order.CurrentAdCount));

        Watch(3);
        driver.Skip(TimeSpan.FromHours(25));
        Verify();
        Assert.Equal(CashoutStatus.Step2, Order.Status); // not one advert yet
        Watch(1);
        Verify();
        Assert.Equal((CashoutStatus.Done, 5f), (Order.Status, CashedOut.Instance.Total));
    }

    [Fact]
    public void An_order_from_a_clock_that_stood_a_year_ahead_waits_a_day_from_now()
    {
        var now = driver.Now;
        // Both starts are written a year ahead, then the clock goes back. The wait must be one day
        // of 86,400 seconds, not a year and a day.
        driver.Now = now.AddYears(1);
        CashoutDataItem24h.CanOpen(Currency);
        MissionDays.Begin();
        driver.Now = now;
        Assert.Equal(86_400, CashoutDataItem24h.Load(Currency)!.Countdown(), 1.0);
        Assert.Equal(0, MissionDays.Today);

        driver.Skip(TimeSpan.FromHours(25));
        Assert.Equal(0, CashoutDataItem24h.Load(Currency)!.Countdown());
        Assert.Equal(1, MissionDays.Today);
    }

    [Theory]
    [InlineData(4.9f, 0, CashoutStatus.NotYet)]
    [InlineData(5, 0, CashoutStatus.Step1)]
    [InlineData(0, 25, CashoutStatus.Step1)]
    public void The_whole_balance_can_be_ordered_when_it_covers_a_gift_or_after_a_day(float cash, int hours, CashoutStatus expected)
    {
        // The first call starts the wait; the second, below, opens the order if the balance or the
        // time allows.
        CashoutDataItem24h.CanOpen(Currency);
        Give(cash);
        driver.Skip(TimeSpan.FromHours(hours));
        CashoutDataItem24h.CanOpen(Currency);
        Assert.Equal(expected, CashoutDataItem24h.Load(Currency)!.Status);
    }

    [Fact]
    public void The_day_of_an_order_begins_with_the_order()
    {
        CashoutDataItem24h.CanOpen(Currency);
        driver.Skip(TimeSpan.FromHours(20));
        var order = CashoutDataItem24h.Load(Currency)!;
        // 25 hours after the first opening only 5 have passed since this call, so the day is not
        // over and the two adverts still count.
        order.BeginCashout(5);
        driver.Skip(TimeSpan.FromHours(5));
        (order.CurrentAdCount, order.TotalAdCount) = (2, 3);
        order.Verify();
        Assert.Equal(2, order.CurrentAdCount);
    }

    private static void Give(float cash) => World.Current.Outside.RewardCash.Collect(new(Currency.Name, "", true, RewardPick.Direct, cash, ""));

    private static void Verify() => Order.Verify();

    private static void Watch(int adverts)
    {
        for (var i = 0; i < adverts; i++)
            CashoutOrders.IncreaseAdCount();
    }
}
