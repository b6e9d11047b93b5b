/*
 * Offers the lucky wheel's functions through its button and its popup. The button's members pass
 * on to the shared LuckySpin, whose state is the same for all buttons. The popup's refreshes go
 * through Replay, which opens it again with the levels it already has and differs only in the
 * animation that follows.
 */
using Velmarin.Game.Lobby;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Later.Lobby;

/// <summary>Other doors to the lucky wheel.</summary>
public static class LaterWheel
{
    extension(LuckyWheelButtonScript button)
    {
        public static bool IsReady() => LuckySpin.IsReady();
        public static void SetBet() => LuckySpin.SetBet();
        public static float GetLuckyTimerFloat() => LuckySpin.GetLuckyTimerFloat();
        public void RefreshOnTimeManagerInit() => LuckySpin.Start();
        public void SetReadyHourlyBonus() => LuckySpin.SetReady();
        public void CancelNotification() => LuckySpin.CancelNotification();
        public float GetTimeToHourBonus() => LuckySpin.GetTimeToHourBonus();
        public string GetLuckyTimer() => LuckySpin.GetTimeLeft();
        // Reads the button itself, unlike its neighbours, which answer the same for any button.
        public int GetState() => button.m_LastState;
        // Worked out from the profile at each call and formatted without the prefix.
        public string GetHourlyIncome() => StringHelper.FormatCurrency(ProfileHelper.GetIncomecHourlyCreditsBasic(), prefix: false);
    }

    // Shows the opening again, as after a change of the city.
    extension(LuckyWheelPopUpView popup)
    {
        public void RefreshNormal() => popup.Replay(LuckyWheelPopUpView.EPostAnim.None);
        public void RefreshStatusUpgrd() => popup.Replay(LuckyWheelPopUpView.EPostAnim.CityUpgraded);
        public void RefreshWheelUpgrd() => popup.Replay(LuckyWheelPopUpView.EPostAnim.WheelUpgraded);
        // Shows the notice on the city's progress alone, without opening the popup again.
        public void AnimateFireworks(string notification) => popup._CityStatusProgress.ShowNotice(notification);

        private void Replay(LuckyWheelPopUpView.EPostAnim post)
        {
            // The sprites are set to the present wheel level before the opening starts. The levels
            // are the popup's own, so a replay raises nothing.
            popup.UpdateSprites(popup.WheelSpriteLvl);
            popup.Open(post, popup.CityLvl, popup.WheelSpriteLvl);
        }
    }
}
