/*
 * Passes the questions and orders that reach the wheel's button on to LuckySpin, which keeps the
 * time and readiness of the free spin; just the button's state and the hourly income come from
 * elsewhere.
 */
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Lobby;

// Doors to the rules of the free spin.
public sealed partial class LuckyWheelButtonScript
{
    public static bool IsReady() => LuckySpin.IsReady();
    public static void SetBet() => LuckySpin.SetBet();
    public static float GetLuckyTimerFloat() => LuckySpin.GetLuckyTimerFloat();
    public void RefreshOnTimeManagerInit() => LuckySpin.Start();
    public void SetReadyHourlyBonus() => LuckySpin.SetReady();
    public void CancelNotification() => LuckySpin.CancelNotification();
    public float GetTimeToHourBonus() => LuckySpin.GetTimeToHourBonus();
    public string GetLuckyTimer() => LuckySpin.GetTimeLeft();
    /// <summary>
    /// The button's own field, not asked of LuckySpin.
    /// </summary>
    public int GetState() => m_LastState;
    public string GetHourlyIncome() => StringHelper.FormatCurrency(ProfileHelper.GetIncomecHourlyCreditsBasic(), prefix: false);
}
