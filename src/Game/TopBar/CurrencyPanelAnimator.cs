/*
 * Keeps a shown number apart from the real balance, so that landing coins can raise it in steps.
 * Balance signals set it straight to the balance, while AddSoftVirutalCurrency adds one share and
 * caps the sum there. Both go through SetVirtualCurrency, which may enlarge the coin; Step then
 * shrinks it back to normal size.
 */
using Velmarin.Game.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

/// <summary>
/// A counter of the player's coins. It follows the balance at once for what the player pays, and coin by coin for what flies
/// in: never beyond the balance.
/// </summary>
public sealed class CurrencyPanelAnimator : Component
{
    private const float Pulse = 1.35f;
    private const float PulseInterval = 0.07f;

    /// <summary>
    /// The number last set as the target, not the digits of a count still running. At 900, a share
    /// of 200 with a balance of 1,000 gives 1,000.
    /// </summary>
    private long m_VirtualCurrency;
    private double m_MinimalTimeUp;

    public required TextHelper _VirtualCurrencyText { get; init; }

    /// <summary>Coins fly here.</summary>
    public required SceneObject CurrencyCoin { get; init; }

    public Vector3 GetCoinPosition() => CurrencyCoin.Position;

    /// <summary>A coin landed: the shown number rises by its share.</summary>
    public void AddSoftVirutalCurrency(long currency, float animationTime) =>
        SetVirtualCurrency(Math.Min(m_VirtualCurrency + currency, ProfileHelper.GetSoftCurrency()), add: true, animationTime);

    /// <summary>
    /// Takes the new total, not a difference; add only permits the pulse.
    /// </summary>
    public void SetVirtualCurrency(long currency, bool add, float animationTime)
    {
        var now = World.Current.Clock.Time;
        // Limits the pulses in a shower of coins: after one at 1.00 s, a coin at 1.05 s changes
        // the number alone.
        if (add && now > m_MinimalTimeUp)
        {
            CurrencyCoin.LocalScale = new(Pulse);
            m_MinimalTimeUp = now + PulseInterval;
        }

        m_VirtualCurrency = currency;
        _VirtualCurrencyText.SetNumberWithAnimation(currency, animationTime);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        SetVirtualCurrency(ProfileHelper.GetSoftCurrency(), add: false, 0);
        ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add(OnSoftCurrencyChanged);
    }

    protected override void HandleDestroyed()
    {
        ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Remove(OnSoftCurrencyChanged);
        base.HandleDestroyed();
    }

    protected override void Step()
    {
        base.Step();
        var scale = CurrencyCoin.LocalScale;
        if (scale == Vector3.One)
            return;
        // Covers a share of the remaining way: with a delta of 0.02 s a fifth, from 1.35 to 1.28.
        // The cap of 1 prevents overshooting in long frames.
        scale += (Vector3.One - scale) * MathF.Min(1, (float)World.Current.Clock.Delta * 10);
        CurrencyCoin.LocalScale = Vector3.DistanceSquared(scale, Vector3.One) < 1e-6f ? Vector3.One : scale;
    }

    private void OnSoftCurrencyChanged(long valueChange, string currencyDispatcher, bool onlyRealCurrency, float animationTime)
    {
        // A change of the real balance only leaves the shown number behind, for landing coins to
        // catch up.
        if (!onlyRealCurrency)
            SetVirtualCurrency(ProfileHelper.GetSoftCurrency(), valueChange > 0, animationTime);
    }
}
