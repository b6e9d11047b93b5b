using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>A payout that was asked for and not answered yet: until then, or until it counts as lost, no second one is sent.</summary>
public sealed class PayoutRequest
{
    private const double LostAfter = 10;

    private double lostAt;
    private int number;

    public bool IsWaiting => World.Current.Clock.RealTime < lostAt;

    /// <summary>Asks for a gift, or for the whole balance when there is none. An answer that comes after it was given up is still heard.</summary>
    public void Send(CashoutCurrency currency, RewardItem? item, Action accepted, Action refused)
    {
        if (IsWaiting)
            return;
        lostAt = World.Current.Clock.RealTime + LostAfter;
        var own = ++number;
        PendingPayout.Send(
            currency,
            item,
            () =>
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
    }

    private void End(int own)
    {
        if (own == number)
            lostAt = 0;
    }
}
