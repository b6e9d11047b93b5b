using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.City;

/// <summary>The coins that a building pays at one collection.</summary>
public sealed class InComeScript : Component
{
    public required Label _InComeRewardText { get; init; }

    /// <summary>How often it pays.</summary>
    public Label? _InComeTimeText { get; init; }

    /// <summary>While a booster works: what it would pay without.</summary>
    public Label? _OldInComeRewardText { get; init; }

    public void SetupCurrency(BuildingIncome currency)
    {
        _InComeRewardText.Text = Format(currency.Income);
        if (_OldInComeRewardText is not { } old)
            return;
        old.Object.Active = currency.HasBonus;
        old.Text = "USUALLY " + Format(currency.OldIncome);
    }

    /// <summary>What a new one will pay. None hides it.</summary>
    public void SetShopInComeDefinition(InComeBuildingDefinition? incomeDefinition)
    {
        Object.Active = incomeDefinition is not null;
        if (incomeDefinition is null)
            return;
        _InComeRewardText.Text = Format(CityHelper.GetIncomeInShop(BuildingFactory.GetDefinition<BuildingDefinition>(incomeDefinition._BuildingDefinitionId)!, daily: false));
        _InComeTimeText?.Text = "EVERY " + DateTimeHelper.FormatSimple(incomeDefinition._Time).ToUpperInvariant();
    }

    private static string Format(long coins) => StringHelper.FormatCurrency(coins, prefix: false);
}
