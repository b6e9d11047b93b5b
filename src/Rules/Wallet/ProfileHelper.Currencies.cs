using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

// Coins, gems and the second extra currency.
public static partial class ProfileHelper
{
    /// <summary>Seconds that displays take to follow the balance.</summary>
    private const float UsualAnimation = 0.4f;

    /// <summary>Changes the coins. The balance isn't held at 0: whoever takes coins asks first.</summary>
    public static void AddSoftCurrency(
        long valueChange, string currencyDispatcher = CurrencyDispatcher.DEFAULT, bool onlyRealCurrency = false, float animationTime = UsualAnimation)
    {
        Profile.SoftCurrency += valueChange;
        if (valueChange < 0)
            Profile.SoftCurrencySpent -= valueChange;
        Profile.CreditBestDealMaxAchieved = Math.Max(Profile.CreditBestDealMaxAchieved, Profile.SoftCurrency);
        if (currencyDispatcher == CurrencyDispatcher.SLOT_SPIN)
            PiggyBankHelper.AddCreditsToPiggy(-valueChange);
        else
            Profile.CoinsBesideSpins += valueChange;
        PlayerProfile.MarkChanged();
        SIGNAL_USER_PROFILE_CHANGED.Dispatch();
        SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Dispatch(valueChange, currencyDispatcher, onlyRealCurrency, animationTime);
        RefreshBetInfo(onInit: false);
    }

    /// <summary>
    /// Pays coins, or takes them, together with the record that says so: both are stored at once, also when a listener of the
    /// balance fails.
    /// </summary>
    /// <param name="coinsFly">The caller lets them fly to the shown balance; else it follows at once.</param>
    internal static void SettleCoins(long coins, string source, bool coinsFly = true, float animationTime = UsualAnimation)
    {
        try
        {
            if (coins != 0)
                AddSoftCurrency(coins, source, onlyRealCurrency: coinsFly, animationTime);
        }
        finally
        {
            PlayerProfile.Store();
        }
    }

    /// <summary>For the tester's console: no listener hears of it.</summary>
    public static void SetSoftCurrency(long value)
    {
        Profile.SoftCurrency = value;
        PlayerProfile.MarkChanged();
    }

    public static long GetSoftCurrency() => Profile.SoftCurrency;

    /// <summary>The balance, or all that was ever spent.</summary>
    public static double GetCurrencyById(int currencyId, bool spent = false) => currencyId switch
    {
        CurrencyID.CURRENCY_COINS => spent ? Profile.SoftCurrencySpent : Profile.SoftCurrency,
        CurrencyID.EXTRA_CURRENCY_1 => spent ? Profile.ExtraCurrency1Spent : Profile.ExtraCurrency1,
        CurrencyID.EXTRA_CURRENCY_2 => spent ? Profile.ExtraCurrency2Spent : Profile.ExtraCurrency2,
        _ => 0,
    };

    public static void AddCurrencyById(int currencyId, long valueChange)
    {
        var spent = Math.Max(0, -valueChange);
        switch (currencyId)
        {
            case CurrencyID.CURRENCY_COINS:
                AddSoftCurrency(valueChange);
                return;
            case CurrencyID.EXTRA_CURRENCY_1:
                Profile.ExtraCurrency1 += valueChange;
                Profile.ExtraCurrency1Spent += spent;
                break;
            case CurrencyID.EXTRA_CURRENCY_2:
                Profile.ExtraCurrency2 += valueChange;
                Profile.ExtraCurrency2Spent += spent;
                break;
        }

        PlayerProfile.MarkChanged();
        SIGNAL_EXTRA_CURRENCY_CHANGE.Dispatch(currencyId, valueChange, GetCurrencyById(currencyId));
        if (valueChange < 0 && currencyId == CurrencyID.EXTRA_CURRENCY_1)
            SIGNAL_EXTRA_CURRENCY_1_SPENT.Dispatch();
    }

    /// <summary>Pays a bet's share in the machine's currency; listeners hear of a share of 0 too.</summary>
    public static void ConvertSoftCurrency(long value, int currencyId) => AddCurrencyById(currencyId, currencyId switch
    {
        CurrencyID.EXTRA_CURRENCY_1 => GetGemShare(value),
        CurrencyID.EXTRA_CURRENCY_2 => value / 100,
        _ => 0,
    });

    /// <summary>A level's bets bring a fixed sum of gems, whatever their size.</summary>
    private static long GetGemShare(long bet)
    {
        var economy = AllDefinitions.Economy;
        var steepness = Math.Pow(economy.GEMS_BASE, Math.Log10((double)Profile.PlayerLevel / economy.GEMS_LEVEL_POINT));
        var perLevel = Math.Max(economy.GEMS_MIN, (long)Math.Floor(steepness * (economy.GEMS_POINT - economy.GEMS_OFFSET) + economy.GEMS_OFFSET));
        var gems = bet * perLevel / GetExperienceNeedForNextLevel(Profile.PlayerLevel);
        GetBooster<GemBoosterModificator>()?.Calculate(ref gems);
        return gems;
    }
}
