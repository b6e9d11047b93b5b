using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>A payout that was asked for and not answered yet: until then, or until it counts as lost, no second one is sent.</summary>
public sealed class PayoutRequest
{
    private const double LostAfter = 10;

    private double lostAt;
    private int number;

    public bool IsWaiting => World.Current.Clock.RealTime < lostAt;

    /// <summary>False while another one waits. An answer that comes after it was given up is still heard, as the client has taken the money.</summary>
    public bool Send(CashoutCurrency currency, float amount, string? item, Action accepted, Action refused)
    {
        if (IsWaiting)
            return false;
        lostAt = World.Current.Clock.RealTime + LostAfter;
        var own = ++number;
        World.Current.Outside.RewardCash.RequestPayout(
            new(currency.Name, currency.Account, amount, item),
            (_, _) =>
            {
                End(own);
                accepted();
            },
            (code, message) =>
            {
                World.Current.Log.Warning($"Payout refused: {code} {message}");
                End(own);
                refused();
            });
        return true;
    }

    private void End(int own)
    {
        if (own == number)
            lostAt = 0;
    }
}
