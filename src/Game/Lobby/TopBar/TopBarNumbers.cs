/*
 * Mirrors the player's coins, gems, level and progress in labels and a bar. HandleCreated
 * subscribes to three profile signals, which lead to Refresh; it reads every number anew and uses
 * none of the values the signals carry. HandleDestroyed takes the same handlers off.
 */
using Velmarin.Game.App;
using Velmarin.Game.Foundation;

namespace Velmarin.Game.Lobby;

/// <summary>Keeps the top bar's numbers at the player's coins, gems and level.</summary>
public sealed class TopBarNumbers : Component
{
    public required Label CoinsText { get; init; }
    public required Label GemsText { get; init; }
    public required Label LevelText { get; init; }
    public required Label ExperienceText { get; init; }
    public required ImageGraphic ProgressBar { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        ProfileHelper.SIGNAL_USER_PROFILE_CHANGED.Add(Refresh);
        ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add(ShowCoins);
        ProfileHelper.SIGNAL_EXTRA_CURRENCY_CHANGE.Add(ShowGems);
        // Without a user model the first drawing waits for a signal.
        if (UserModel.Instance is not null)
            Refresh();
    }

    protected override void HandleDestroyed()
    {
        ProfileHelper.SIGNAL_USER_PROFILE_CHANGED.Remove(Refresh);
        ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Remove(ShowCoins);
        ProfileHelper.SIGNAL_EXTRA_CURRENCY_CHANGE.Remove(ShowGems);
        base.HandleDestroyed();
    }

    private void Refresh()
    {
        // A fraction, not a percentage: 0.4567 fills the bar to 0.4567 and shows as 45.67%.
        var progress = ProfileHelper.GetLevelProgress();
        CoinsText.Text = StringHelper.FormatCurrency(ProfileHelper.GetSoftCurrency(), prefix: false);
        GemsText.Text = StringHelper.FormatCurrency(ProfileHelper.GetCurrencyById(CurrencyID.EXTRA_CURRENCY_1), prefix: false);
        LevelText.Text = ProfileHelper.GetPlayerLevel().ToString();
        ExperienceText.Text = $"{progress * 100:0.00}%";
        ProgressBar.FillAmount = progress;
    }

    private void ShowCoins(long valueChange, string dispatcher, bool onlyRealCurrency, float animationTime)
    {
        // A change to the real balance alone is not drawn here, but the next Refresh from another
        // signal picks it up.
        if (!onlyRealCurrency)
            Refresh();
    }

    /// <summary>
    /// The currency's id is not checked, so a change of any extra currency redraws everything.
    /// </summary>
    private void ShowGems(int currencyId, double change, double balance) => Refresh();
}
