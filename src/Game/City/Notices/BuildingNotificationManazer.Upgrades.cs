/*
 * Picks the buildings whose repair or upgrade the player can pay for, and keeps their signs in
 * step. RefreshRecomendUpgrade only builds the list and raises m_HasChanged;
 * UpdateRecomendUpgrade, run from Update, then adds and removes the signs. A tap on a sign goes
 * through Open, which drops the recommendation and shows the upgrade popup.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

// Which ruins and buildings the player's gems suffice for.
public sealed partial class BuildingNotificationManazer
{
    private const int MostUpgrades = 4;

    private readonly List<string> _AllRecomendUpgrades = [];
    /// <summary>
    /// Raised also when a coin sign comes or goes, since that decides whether the roof is free.
    /// </summary>
    private bool m_HasChanged;

    /// <summary>Looks anew. The bank is the first to be repaired: before that no ruin asks for it.</summary>
    public void RefreshRecomendUpgrade()
    {
        _AllRecomendUpgrades.Clear();
        m_HasChanged = true;
        var gems = (long)ProfileHelper.GetCurrencyById(CurrencyID.EXTRA_CURRENCY_1);
        // Also true when the city has no bank at all. While the bank is a ruin, it isn't
        // recommended either.
        var mayRepair = BuildingFactory.GetBuildingVo().Find(building => building.BuildingDefinitionId == "BuildingBank") is not { IsDestoroyed: true };
        var mayUpgrade = ProfileHelper.GetPlayerLevel() >= AllDefinitions.Onboarding.UPGRADE_BUILDING_FROM_LEVEL;
        foreach (var building in BuildingFactory.GetBuildingVo())
        {
            var definition = BuildingFactory.GetDefinition<BuildingDefinition>(building.BuildingDefinitionId)!;
            if (building.CurrentBuildingLevel >= definition._MaxLevel || building == CityRules.Preview)
                continue;
            var price = building.IsDestoroyed ? definition.GetBuildingPrice() : definition.GetBuildingUpgradePrice(building.CurrentBuildingLevel);
            // Each price is held against the whole balance, not against what the others would
            // leave: with 50 gems, two upgrades at 40 both pass. A price equal to the balance
            // passes too.
            if (price.CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1) <= gems
                && (building.IsDestoroyed ? mayRepair : mayUpgrade && _AllRecomendUpgrades.Count <= MostUpgrades))
                _AllRecomendUpgrades.Add(building.UniqId);
        }
    }

    /// <summary>The player looks at it already.</summary>
    public void RemoveRecomendUpgrade(string uniqId)
    {
        // Keeps a change that was noted earlier. The upgrade sign itself goes at the next update,
        // the pointer below at once.
        m_HasChanged |= _AllRecomendUpgrades.Remove(uniqId);
        if (BuildingFactory.GetStorage()._NewPointerShiftBuildingOnScene.Remove(uniqId))
            Remove(Category.RECOMEND_POINTER, uniqId);
    }

    private void UpdateRecomendUpgrade()
    {
        if (!m_HasChanged)
            return;
        m_HasChanged = false;
        var buttons = m_InGameButtons[Category.RECOMEND_UPGRADE];
        // Backwards, because Remove takes the sign out of this same list.
        for (var i = buttons.Count - 1; i >= 0; i--)
        {
            if (!IsFree(buttons[i]._UniqId) || !_AllRecomendUpgrades.Contains(buttons[i]._UniqId))
                Remove(Category.RECOMEND_UPGRADE, buttons[i]._UniqId);
        }

        foreach (var id in BuildingFactory.GetStorage()._NewPointerShiftBuildingOnScene)
            CreateButtonIfNotExist(Category.RECOMEND_POINTER, id, () => Open(id));
        foreach (var id in _AllRecomendUpgrades)
        {
            if (IsFree(id) && CreateButtonIfNotExist(Category.RECOMEND_UPGRADE, id, () => Open(id)) is { } button)
                button.ShowRepair(BuildingFactory.GetVO<BuildingVO>(id) is { IsDestoroyed: true });
        }
    }

    // Coins to collect take the roof first.
    private bool IsFree(string uniqId) => GetButton(Category.INCOME_READY, uniqId) is null;

    private void Open(string uniqId)
    {
        RemoveRecomendUpgrade(uniqId);
        UpgradeBuildingPopUpView.Show(uniqId);
    }
}
