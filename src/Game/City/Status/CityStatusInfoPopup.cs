/*
 * Fills a popup with the city's progress, income and counts, and compares the lucky wheel's best
 * prize now with that of the next status. Init reads all of it once, so the figures stand still
 * while the popup is open. Badges and wheels are drawn by the two actions, which get only the
 * number of a status. At the top status, the parts about a next one give way to others.
 */
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>The city's status: what the next one asks, and what it does for the lucky wheel.</summary>
[ScreenViewPath(ScreenPaths.CityStatus)]
public sealed class CityStatusInfoPopup : GrowingPopupView
{
    private const uint Tint = 0x5C3700FF;
    /// <summary>
    /// Significant digits, not decimals: 3,702 becomes 3,700.
    /// </summary>
    private const int WheelDigits = 2;

    public required Button CloseButton { get; init; }
    public required ImageGraphic Progress { get; init; }
    public required Label RequiredExtraCurrencyText { get; init; }
    public required Label CurrentWheelReward { get; init; }
    public required Label NextWheelReward { get; init; }
    public required Label TotalIncome { get; init; }
    public required Label NumberOfBuildings { get; init; }
    public required Label NumberOfUpgrades { get; init; }

    /// <summary>Shows badge and wheel of a status: now, and next.</summary>
    public required Action<int> ShowCurrent { get; init; }
    public required Action<int> ShowNext { get; init; }

    /// <summary>There is no next status at the top.</summary>
    public required SceneObject[] disableOnMaxLevelReached { get; init; }
    public required SceneObject[] enableOnMaxLevelReached { get; init; }
    public required SceneObject[] setToCenterOnMaxLevelReached { get; init; }

    public override void Init()
    {
        base.Init();
        var status = ProfileHelper.GetCityStatus();
        Progress.FillAmount = status._Progress;
        RequiredExtraCurrencyText.Text =
            $"{StringHelper.FormatCurrency(status._TotalCurrencySpend, prefix: false)} / {StringHelper.FormatCurrency(status._RequiredCurrencyForNextCityStatus, prefix: false)}";
        ShowCurrent(status._Status);
        ShowNext(status._Status + 1);
        ShowWheel(status._Status + 1);

        var city = CityHelper.GetCityInfo();
        TotalIncome.Text = StringHelper.FormatCurrency(city.DailySoftCurrencyIncomeTotal, prefix: false);
        NumberOfBuildings.Text = $"{city.Buildings}";
        NumberOfUpgrades.Text = $"{city.Upgrades}";

        // The number of intervals is the highest status, so from there on nothing is left to
        // reach.
        var isTop = status._Status >= AllDefinitions.Economy.GetCityStatusInterval().Count;
        foreach (var part in disableOnMaxLevelReached)
            part.Active = !isTop;
        foreach (var part in enableOnMaxLevelReached)
            part.Active = isTop;
        // These parts move to the middle now that their neighbours are hidden. Nothing moves them
        // back, which needs a status that doesn't fall while this popup lives.
        if (isTop)
        {
            foreach (var part in setToCenterOnMaxLevelReached)
                part.LocalPosition = part.LocalPosition with { X = 0 };
        }
    }

    /// <summary>
    /// The caller's colour is passed over for the popup's own tint.
    /// </summary>
    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal, Tint);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
    }

    // The dearest prize of the wheel that is turned next.
    private void ShowWheel(int nextStatus)
    {
        // Of several segments with the same multiplier the first is taken; an empty list gives
        // null, and both labels then keep their text.
        var best = AllDefinitions.InAppPurchases.GetLuckyWheelDefinitionList(PlayerProfile.Current.SpinCollected).MaxBy(segment => segment._BaseCreditsMultiplicator);
        if (best is null)
            return;
        CurrentWheelReward.Text = StringHelper.FormatCurrency(ProfileHelper.GetIncomeCreditsLuckyWheelById(best._Id, forPreviousCityStatus: false), prefix: false);
        // The table is searched with the city's status in the place of a player level. The current
        // prize comes ready from ProfileHelper, but the next one is worked out here: a multiplier
        // of 3 and an hourly income of 1,234 give 3,702, shown as 3,700.
        var hourly = LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(nextStatus, AllDefinitions.Economy.GetIncomeHourlyProgressIntervals());
        NextWheelReward.Text = StringHelper.FormatCurrency(
            (long)MathHelper.RoundToSignificantDigits(best._BaseCreditsMultiplicator * hourly, WheelDigits), prefix: false);
    }
}
