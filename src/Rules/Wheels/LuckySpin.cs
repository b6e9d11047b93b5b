using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Services;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Wheels;

/// <summary>The free spin of the lucky wheel: it comes back after a while, and the player is reminded of it.</summary>
public static class LuckySpin
{
    public const string TimerId = "LuckySpinTimerId";

    // Hours from one reminder to the next.
    private static readonly int[] FirstReminders = [3, 6, 24, 3, 24, 3, 24, 24, 36, 48];
    private static readonly int[] Reminders = [5, 24, 5, 24, 5, 24, 24, 36, 48, 48];

    private static GameStateVO State => GameModel.Instance._GameState;

    /// <summary>A new player's first spin is free at once, and so is one that the last run took but never turned.</summary>
    public static void Start()
    {
        GiveBack();
        if (TimeManager.Instance.IsRunning(TimerId) || TimeManager.Instance.IsExpired(TimerId))
            return;
        TimeManager.Instance.CreateTimer(TimerId, GetTimeToHourBonus());
        SetReady();
    }

    /// <summary>A free spin waits.</summary>
    public static bool IsReady() => !TimeManager.Instance.IsRunning(TimerId);

    /// <summary>The free spin comes at once.</summary>
    public static void SetReady() => TimeManager.Instance.SetExpiredIfRunning(TimerId);

    /// <summary>The free spin is used up: the next one is on its way.</summary>
    public static void Take()
    {
        PlayerProfile.Current.IsFreeWheelSpinOwed = true;
        TimeManager.Instance.CreateTimer(TimerId, GetTimeToHourBonus());
        PlayerProfile.MarkChanged();
        Remind();
        GameModel.Instance.MarkChanged();
    }

    /// <summary>A free spin that was taken but not turned is there again.</summary>
    public static void GiveBack()
    {
        if (!PlayerProfile.Current.IsFreeWheelSpinOwed)
            return;
        SetReady();
        MarkTurned();
    }

    /// <summary>The wheel of the free spin turns.</summary>
    public static void MarkTurned()
    {
        PlayerProfile.Current.IsFreeWheelSpinOwed = false;
        PlayerProfile.MarkChanged();
    }

    /// <summary>Seconds from one free spin to the next.</summary>
    public static float GetTimeToHourBonus() => JokerFriend.IsActive
        ? AllDefinitions.InAppPurchases.GetJokerFriendDefinition()._OverrideTimeForLuckyWheelSeconds
        : AllDefinitions.Economy.GetTimeForLuckyWheelSeconds();

    /// <summary>As "14:32:10".</summary>
    public static string GetTimeLeft() => TimeManager.Instance.GetTimerInfoExpireteTimeFormat(TimerId, FormatType.DIGITAL);

    /// <summary>Seconds to the next free spin, negative once past; -1 without a timer.</summary>
    public static float GetLuckyTimerFloat() => TimeManager.Instance.GetTimerInfoExpireteTimeFormatFloat(TimerId);

    /// <summary>After a gift a young player's next machine opens with a bet that suits the new balance.</summary>
    public static void SetBet()
    {
        if (ProfileHelper.GetPlayerLevel() <= AllDefinitions.Onboarding.ONBOARDING_COLLECT)
            State.CanAutoSetbetOnStart = true;
    }

    /// <summary>Takes back all reminders that are still to come.</summary>
    public static void CancelNotification()
    {
        for (var i = 0; i <= Reminders.Length; i++)
            NotificationWrapper.CancelNotification(State.LastNotificationLuckySpinBonusId + i);
    }

    private static void Remind()
    {
        CancelNotification();
        var first = State.LastNotificationLuckySpinBonusId += Reminders.Length + 1;
        var seconds = (int)GetTimeToHourBonus();
        var hours = PlayerProfile.Current.SessionCounter <= 2 ? FirstReminders : Reminders;
        for (var i = 0; i <= hours.Length; i++)
        {
            NotificationWrapper.Notification(seconds, "VELMARIN Slots", "Collect Your BIG Lucky Spin Bonus!", first + i, NotificationWrapper.Types.Wheel);
            if (i < hours.Length)
                seconds += hours[i] * 3600;
        }
    }
}
