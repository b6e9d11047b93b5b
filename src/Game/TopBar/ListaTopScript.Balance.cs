using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

// Coins and the currency that the open machine pays.
public partial class ListaTopScript
{
    /// <summary>Where flying coins land.</summary>
    public Vector3 GetCoinPosition() => Coins.GetCoinPosition();

    /// <summary>A coin landed: the shown balance rises by its share, at most to the real one.</summary>
    public void AddSoftVirutalCurrency(long currency, float animationTime) => Coins.AddSoftVirutalCurrency(currency, animationTime);

    /// <summary>Shows the currency that a machine pays.</summary>
    public void ShowExtraCurrency(string slotId)
    {
        extraCurInfoPanel.ExtraCurrencyEnable();
        var currency = SlotsFactory.GetDefinition(slotId)?._CurrencyId ?? CurrencyID.EXTRA_CURRENCY_1;
        ShowBalanceOf(currency);
        var sprite = currency switch
        {
            CurrencyID.EXTRA_CURRENCY_1 => _ExtraCurrency1Sprite,
            CurrencyID.EXTRA_CURRENCY_2 => _ExtraCurrency2Sprite,
            _ => null,
        };
        _ExtraCurrencyIcon.Sprite = sprite ?? _ExtraCurrencyIcon.Sprite;
    }

    public void HideExtraCurrency() => extraCurInfoPanel.ExtraCurrencyDisable();

    private void OnExtraCurrencyChanged(int currencyId, double changeValue, double actualCurrency) =>
        _ExtraCurrencyText.SetNumberWithAnimation((long)actualCurrency, 0.4f);

    private void ShowBalanceOf(int currency) => _ExtraCurrencyText.SetNumberWithAnimation((long)ProfileHelper.GetCurrencyById(currency), 0);
}
