/*
 * Carries the tutorial from one step to the next by comparing the step's full name. GoOn does what
 * the tapped spot stands for, such as a click, a selection or a popup, and Show then lights the
 * following step where there is one. Find and Select reach the buildings through
 * CityBuilderGameLogic.Instance; without it they do nothing.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.City;

/// <summary>What follows when the player has tapped the lit spot of a step that concerns the city.</summary>
public static class CityTutorial
{
    private const string Folder = "Prefabs/Tutorial/Tutorial";
    private const string FirstPurchase = "BuildingSheriff";

    /// <summary>
    /// Each name is part of two step names and of a building's id. "Bank" gives RepairBankScene,
    /// which selects BuildingBank and shows RepairBankInfobox; that step in turn opens the upgrade
    /// popup.
    /// </summary>
    private static readonly string[] Starters = ["Bank", "Saloon", "Church", "Store"];

    public static void GoOn(string step)
    {
        // The wheel's step is compared whole, without the folder, and needs none of the cases
        // below.
        if (step == TutorialController.SpinWheel)
        {
            LuckyWheelButtonScript.Instance?.SpinButton.Click();
            CityBuilderScreenView.Instance?.BackButtonInfo.Show();
            return;
        }

        foreach (var starter in Starters)
        {
            if (step == $"{Folder}Repair{starter}Scene")
                Select("Building" + starter, next: $"Repair{starter}Infobox");
            else if (step == $"{Folder}Repair{starter}Infobox" && Find("Building" + starter) is { } ruin)
                ScreenHolder.Instance.ShowScreen<UpgradeBuildingPopUpView>(popup => popup.SetParams(ruin.UniqId, isTutorial: true));
        }

        switch (step)
        {
            case Folder + "GoToCity":
                ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
                break;
            case Folder + "FirstCollectBankScene":
                Select("BuildingBank", next: null);
                break;
            case Folder + "BuyBuildingButton":
                ScreenHolder.Instance.ShowScreen<CityShopPopUpView>(shop => shop.SetParams(FirstPurchase));
                Show("BuyBuildingShop");
                break;
            case Folder + "BuyBuildingShop":
                CityBuilderGameLogic.Instance?.TryToBuyBuilding(FirstPurchase);
                // The shop has to be gone before the next spot, which lies in the city, is lit.
                ScreenHolder.Instance.CloseAllPopups();
                Show("BuyBuildingAccept");
                break;
            case Folder + "BuyBuildingAccept":
                CityBuilderGameLogic.Instance?._AcceptBuilding._AcceptNewBuilding.Click();
                break;
        }
    }

    private static Building? Find(string definitionId) => CityBuilderGameLogic.Instance?.m_BuildingOperations.GetBuildingByDefinition(definitionId);

    private static void Select(string definitionId, string? next)
    {
        // Without the building the next step isn't shown either.
        if (Find(definitionId) is not { } building)
            return;
        // Instance can't be null here, since Find has just got a building from it.
        CityBuilderGameLogic.Instance!._CityBuilderScene.SelectBuilding(building);
        if (next is not null)
            Show(next);
    }

    private static void Show(string step) => TutorialController.Instance?.ShowTutorialGameObject(Folder + step);
}
