/*
 * Keeps the shown coin number apart from the real balance, so that coins in flight can be counted
 * as they land. OnSoftCurrencyChanged moves it to the real balance and AddSoftVirutalCurrency adds
 * one share; both go through SetVirtualCurrency, which may enlarge the coin icon, and Step shrinks
 * it back frame by frame. The extra currency has its own panel, icon and number.
 */
using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

// The shown coins follow the balance: at once for what the player pays, coin by coin for what flies in.
public partial class ListaTopScript
{
    private const float Pulse = 1.35f;
    private const float PulseInterval = 0.07f;

    private long m_VirtualCurrency;
    private double m_MinimalTimeUp;

    /// <summary>Where flying coins land.</summary>
    public Vector3 GetCoinPosition() => CurrencyCoin.Position;

    /// <summary>A coin landed: the shown balance rises by its share, at most to the real one.</summary>
    public void AddSoftVirutalCurrency(long currency, float animationTime) =>
        SetVirtualCurrency(Math.Min(m_VirtualCurrency + currency, ProfileHelper.GetSoftCurrency()), add: true, animationTime);

    /// <summary>Shows the currency that a machine pays.</summary>
    public void ShowExtraCurrency(string slotId)
    {
        extraCurInfoPanel.ExtraCurrencyEnable();
        // A machine without a definition is shown with the first extra currency.
        var currency = SlotsFactory.GetDefinition(slotId)?._CurrencyId ?? CurrencyID.EXTRA_CURRENCY_1;
        ShowBalanceOf(currency);
        var sprite = currency switch
        {
            CurrencyID.EXTRA_CURRENCY_1 => _ExtraCurrency1Sprite,
            CurrencyID.EXTRA_CURRENCY_2 => _ExtraCurrency2Sprite,
            _ => null,
        };
        // A currency without a sprite keeps the icon already there.
        _ExtraCurrencyIcon.Sprite = sprite ?? _ExtraCurrencyIcon.Sprite;
    }

    public void HideExtraCurrency() => extraCurInfoPanel.ExtraCurrencyDisable();

    protected override void Step()
    {
        base.Step();
        var scale = CurrencyCoin.LocalScale;
        if (scale == Vector3.One)
            return;
        // Closes part of the gap to full size each frame: at 60 frames a second one sixth, so 1.35
        // becomes about 1.29. The cap of 1 keeps a long frame from overshooting.
        scale += (Vector3.One - scale) * MathF.Min(1, (float)World.Current.Clock.Delta * 10);
        // Snaps to exactly one when close, so the early return above can end the work.
        CurrencyCoin.LocalScale = Vector3.DistanceSquared(scale, Vector3.One) < 1e-6f ? Vector3.One : scale;
    }

    private void OnSoftCurrencyChanged(long valueChange, string currencyDispatcher, bool onlyRealCurrency, float animationTime)
    {
        // A change to the real balance alone leaves the shown number behind, for landing coins to
        // raise.
        if (!onlyRealCurrency)
            SetVirtualCurrency(ProfileHelper.GetSoftCurrency(), valueChange > 0, animationTime);
    }

    private void SetVirtualCurrency(long currency, bool add, float animationTime)
    {
        var now = World.Current.Clock.Time;
        // Coins that land within 0.07 seconds of a pulse start no new one, and a falling balance
        // never does.
        if (add && now > m_MinimalTimeUp)
        {
            CurrencyCoin.LocalScale = new(Pulse);
            m_MinimalTimeUp = now + PulseInterval;
        }

        m_VirtualCurrency = currency;
        _VirtualCurrencyText.SetNumberWithAnimation(currency, animationTime);
    }

    private void OnExtraCurrencyChanged(int currencyId, double changeValue, double actualCurrency) =>
        _ExtraCurrencyText.SetNumberWithAnimation((long)actualCurrency, 0.4f);

    private void ShowBalanceOf(int currency) => _ExtraCurrencyText.SetNumberWithAnimation((long)ProfileHelper.GetCurrencyById(currency), 0);
}
