/*
 * Polls the shop's free-coin bonus while enabled and switches between a collect container and a
 * waiting one. Refresh runs at once and then four times a second, and a tap on either button takes
 * the coins through GiftBook, sends them flying to the balance and refreshes without waiting for
 * the next poll. m_LastState and secondsShown hold the previous reading, so an unchanged one
 * rewrites nothing.
 */
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>The shop's free coins: ready, or the time until they are.</summary>
public sealed class DailyShopBonusScript : Component
{
    private const int Sparks = 50;
    private const float Interval = 0.25f;

    private bool? m_LastState;
    private int secondsShown;

    public required Button CollectButton { get; init; }

    /// <summary>The picture collects too.</summary>
    public required Button CollectGiftButton { get; init; }

    /// <summary>From here the coins fly.</summary>
    public required SceneObject CoinStartPosition { get; init; }

    /// <summary>And land here: the shop covers the top bar.</summary>
    public required CurrencyPanelAnimator Balance { get; init; }
    public required SceneObject CollectContainer { get; init; }
    public required SceneObject WaitContainer { get; init; }
    public required Label CoinsCollectText { get; init; }
    public required Label WaitText { get; init; }
    public required Particles Particle { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CollectButton.Clicked.Add(CollectButtonClick);
        CollectGiftButton.Clicked.Add(CollectButtonClick);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // Null equals neither true nor false, so the first Refresh after enabling sets both
        // containers, whatever was shown before.
        m_LastState = null;
        Refresh();
        Invoke(Refresh, Interval, Interval);
    }

    protected override void HandleDisabled()
    {
        CancelInvoke(Refresh);
        base.HandleDisabled();
    }

    private void CollectButtonClick()
    {
        var coins = GiftBook.TakeShopBonus();
        // Zero coins taken ends the tap here, with no sparks, flight or report.
        if (coins == 0)
            return;
        Particle.Emit(Sparks);
        EffectHelper.Instance?.FlyCoins(coins, CoinStartPosition.Position, Balance.GetCoinPosition());
        ButtonClicks.Report(this, nameof(CollectButtonClick));
        AnalyticsWrapper.TrackShopBonus();
        Refresh();
    }

    private void Refresh()
    {
        var isReady = ShopBonus.IsReady();
        var left = ShopBonus.GetSecondsLeft();
        // Polling is finer than the whole seconds shown, so about three polls in four leave the
        // timer text alone.
        if (!isReady && left != secondsShown)
            WaitText.Text = ShopBonus.GetTimer();
        secondsShown = left;
        if (isReady == m_LastState)
            return;
        m_LastState = isReady;
        CoinsCollectText.Text = "+" + StringHelper.FormatCurrency(ShopBonus.Coins, prefix: false);
        (CollectContainer.Active, WaitContainer.Active) = (isReady, !isReady);
    }
}
