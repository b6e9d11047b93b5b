using Velmarin.Game.Tutorial;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Later.Tutorial;

/// <summary>What no step of the tutorial asks yet.</summary>
public static class LaterTutorial
{
    extension(RectView view)
    {
        public void SetBackgroundActive(bool isActive) => view.Object.Active = isActive;
    }

    extension(TutorialManager)
    {
        /// <summary>There is a first step to show.</summary>
        public static bool IsTutorialReady() => !TutorialManager.IsTutorialDone() || TutorialManager.IsTutorialSpinAvaiable();

        /// <summary>The bank of a young player pays, and no free turn calls him elsewhere.</summary>
        public static bool IsTutorialBankCollect() =>
            ProfileHelper.GetPlayerLevel() <= AllDefinitions.Onboarding.ONBOARDING_COLLECT && !LuckySpin.IsReady()
            && CityHelper.GetFirstUniqId("BuildingBank") is { } bank && CityHelper.IsRewardReady(bank);
    }
}
