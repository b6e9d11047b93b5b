/*
 * Times how long the balance definitions take to hand out their tables and lists. Measure first
 * makes a quiet world, then reads the clock, chooses the configs of group 15 and asks for each
 * list in turn. It answers the milliseconds between the two clock readings, so a table that should
 * count must be asked for between them.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Bench;

/// <summary>Milliseconds to build every balance table and list: less than 20, also the first time.</summary>
internal static class BalanceTablesBuilding
{
    /// <summary>
    /// Measure doesn't check this itself; it only answers the time.
    /// </summary>
    public const double Limit = 20;

    public static double Measure()
    {
        using var world = new World(WorldSeams.Quiet());
        // Read after the world is made, so that making it doesn't count.
        var start = ThreadTime.Milliseconds;
        AllDefinitions.OverrideConfigsForGroup(15);
        var (economy, catalogue, jackpots) = (AllDefinitions.Economy, AllDefinitions.InAppPurchases, AllDefinitions.JackpotSlot);
        object[] lists =
        [
            economy.BetsDefinitions, economy.GetShopProgressIntervals(), economy.GetOfferProgressIntervals(), economy.GetDealOfFunProgressIntervals(),
            economy.GeBestDealCreditsLimitIntervals(), economy.GetPiggyLevelIntervals(), economy.GetIncomeLevelUpProgressIntervals(),
            economy.GetIncomeHourlyProgressIntervals(), economy.GetLevelExperienceOverrideList(), economy.EXTRA_CURRENCY_OFFER_CURRENCY_BY_LEVEL,
            economy.GetCityStatusInterval(), economy.GetCityStatusLayoutIndex(),
            catalogue.GetAllGameProducts(), catalogue.GetSpecialOfferDefinitions(), catalogue.GetPiggyDefinitions(), catalogue.GetBestDealDefinitions(),
            catalogue.GetLuckyWheelDefinitionList(0), catalogue.GetWheelDealOfFunDefinitionList(), catalogue.FreeSpinsCount(),
            jackpots.GetJackpotMinorDefinitionList(), jackpots.GetJackpotMajorDefinitionList(), jackpots.GetJackpotGrantDefinitionList(),
            AllDefinitions.Social.Tournaments(), AllDefinitions.Social.AiBrain(), AllDefinitions.Social.AiPlayerGroups(),
        ];
        var time = ThreadTime.Milliseconds - start;
        // Keeps the results in use until the clock has been read, so that the work for them can't
        // be dropped as unneeded.
        GC.KeepAlive(lists);
        return time;
    }
}
