using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

// Spent gems raise the city's status, and that raises the income.
public static partial class ProfileHelper
{
    private const float DailyShareOfHour = 0.2f;
    private const int WheelDigits = 2;

    public static CityStatusInfo GetCityStatus()
    {
        var spent = GetCurrencyById(CurrencyID.EXTRA_CURRENCY_1, spent: true);
        var counted = Math.Max(spent, Profile.CityStatusGems);
        var tiers = AllDefinitions.Economy.GetCityStatusInterval();
        return new(IntervalHelper.GetBaseValue(counted, tiers), IntervalHelper.GetNextIntervalPercent(counted, tiers), spent, GetCurrencyRequired(counted));
    }

    /// <summary>Gems of a sale: they no longer count as spent, but the city keeps its status.</summary>
    public static void GiveBackGems(long gems)
    {
        var spent = Profile.ExtraCurrency1Spent;
        Profile.CityStatusGems = Math.Max(Profile.CityStatusGems, IntervalHelper.GetBaseInterval(spent, AllDefinitions.Economy.GetCityStatusInterval()));
        Profile.ExtraCurrency1Spent = Math.Max(0, spent - gems);
        AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, gems);
    }

    /// <summary>Gems spent at which the next status begins.</summary>
    public static long GetCurrencyRequired(double totalCurrencySpend)
    {
        var next = IntervalHelper.GetNextInterval(totalCurrencySpend, AllDefinitions.Economy.GetCityStatusInterval());
        return next == 0 ? 1 : (long)next;
    }

    public static long GetIncomecHourlyCreditsBasic() => GetHourlyIncome(GetCityStatus()._Status);

    public static long GetIncomecDailyBonussBasic() => (long)(DailyShareOfHour * GetIncomecHourlyCreditsBasic());

    public static long GetIncomeCreditsLuckyWeheelBase(bool previousCityStatus) => GetHourlyIncome(GetCityStatus()._Status - (previousCityStatus ? 1 : 0));

    /// <summary>The coins of a segment of the wheel that the player spins next.</summary>
    public static long GetIncomeCreditsLuckyWheelById(int id, bool forPreviousCityStatus)
    {
        var wheel = AllDefinitions.InAppPurchases.GetLuckyWheelDefinitionList(Profile.SpinCollected);
        if (wheel.Find(segment => segment._Id == id) is { } segment)
            return RoundPrize(segment._BaseCreditsMultiplicator * GetIncomeCreditsLuckyWeheelBase(forPreviousCityStatus));
        Report(nameof(GetIncomeCreditsLuckyWheelById), $"selected id: {id}nemam definiciu kolesa");
        return 0;
    }

    /// <summary>The coins of a segment of the bought wheel; without a product it is the one that is sold now.</summary>
    public static long GetIncomeCreditsDealOfFunById(int id, GameProductVo? product = null)
    {
        product ??= PurchaseHelper.GetActualDealOfFunProducts().FirstOrDefault();
        var wheel = AllDefinitions.InAppPurchases.GetWheelDealOfFunDefinitionList();
        if (wheel.Find(segment => segment._Id == id) is { } segment && product is not null)
            return RoundPrize((long)(segment._BaseCreditsMultiplicator * PurchaseHelper.GetCreditsValueByGameProductId(product)));
        Report(nameof(GetIncomeCreditsDealOfFunById), $"selected id: {id}nemam definiciu kolesa alebo produktov deal odf fun");
        return 0;
    }

    private static long RoundPrize(float coins) => (long)MathHelper.RoundToSignificantDigits(coins, WheelDigits);

    private static long GetHourlyIncome(int cityStatus) =>
        LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(cityStatus, AllDefinitions.Economy.GetIncomeHourlyProgressIntervals());

    private static void Report(string operation, string text) => Reports.Fail($"Profilehelper/{operation}/ error: {text}");

    /// <summary>Status from 1 on, the way to the next one from 0 to 1, gems spent so far and at the next status.</summary>
    public readonly record struct CityStatusInfo(int _Status, float _Progress, double _TotalCurrencySpend, double _RequiredCurrencyForNextCityStatus);
}
