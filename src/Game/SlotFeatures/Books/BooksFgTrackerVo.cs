/*
 * Gathers the figures of one book feature and sends them as a single analytics event. It listens
 * for win pop-ups from its creation until Finish or Stop, so one of the two must be called, or the
 * screens' signal keeps it counting.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Services;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Follows one book feature for its report.</summary>
public sealed class BooksFgTrackerVo
{
    /// <summary>
    /// This and the multiplier stay 0 until Finish.
    /// </summary>
    public long credit_won;
    public long bet;
    public float multiplier_won;

    /// <summary>Won during the feature.</summary>
    public int free_spins;
    public string symbol;
    public int big_wins;
    public int mega_wins;
    public int huge_wins;

    public BooksFgTrackerVo(long currentBet, string bookSymbol)
    {
        bet = currentBet;
        symbol = bookSymbol;
        ScreenHolder.Instance.SIGNAL_POP_UP_CHANGED.Add(OnScreenChange);
    }

    public void OnScreenChange(ScreenItem item)
    {
        // A pop-up raises at most one counter; other screens are ignored.
        if (item.IsScreen<BigWinPopupView>())
            big_wins++;
        else if (item.IsScreen<MegaWinPopupView>())
            mega_wins++;
        else if (item.IsScreen<HugeWinPopupView>())
            huge_wins++;
    }

    public void UpdateSpins(int freeSpins) => free_spins += freeSpins;

    /// <summary>The machine closes in the middle: there is nothing to report.</summary>
    public void Stop() => ScreenHolder.Instance?.SIGNAL_POP_UP_CHANGED.Remove(OnScreenChange);

    public void Finish(long creditWon)
    {
        // Stops listening first, so the figures are settled before they are sent.
        Stop();
        credit_won = creditWon;
        // The cast keeps the fraction: 1550 won on a bet of 100 gives 15.5, where whole numbers
        // would give 15.
        multiplier_won = (float)creditWon / bet;
        AnalyticsWrapper.TrackFeatureBooks(
            new("feature_multiplier_won", multiplier_won),
            new("feature_credit_won", credit_won),
            new("feature_bet", bet),
            new("feature_free_spins", free_spins),
            new("feature_symbol", symbol),
            new("feature_big_wins", big_wins),
            new("feature_mega_wins", mega_wins),
            new("feature_huge_wins", huge_wins));
    }
}
