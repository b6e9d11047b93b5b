using System.Globalization;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Cashout;

/// <summary>
/// Three days from the player's first one, each with a level to reach, great wins of its own kind and piggy banks to break.
/// Wins count only on their day, levels on any.
/// </summary>
public static class MissionDays
{
    public const int Count = 3;
    public const int WinsNeeded = 5;
    private const string StartKey = "startdate";
    private const string WithdrawnKey = "3DaysTask";
    private const string Withdrawn = "completed";

    /// <summary>Whole days since the start.</summary>
    public static int Today => (int)(CashoutClock.Now - Start).TotalDays;

    /// <summary>The reward was taken.</summary>
    public static bool IsWithdrawn => Settings.Text(WithdrawnKey) == Withdrawn;

    public static bool AreAllCompleted => IsCompleted(1) && IsCompleted(2) && IsCompleted(3);

    private static Settings Settings => World.Current.Storage.Settings;

    // Earlier versions wrote it as the player's language does.
    private static DateTime Start
    {
        get
        {
            var text = Settings.Text(StartKey);
            var isKnown = DateTime.TryParse(text, CultureInfo.InvariantCulture, out var start) || DateTime.TryParse(text, CultureInfo.CurrentCulture, out start);
            return isKnown && start <= CashoutClock.Now ? start : Start = CashoutClock.Now; // one that lies ahead comes from a wrong clock
        }
        set => Settings.Set(StartKey, value.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture));
    }

    /// <summary>The player's first day.</summary>
    public static void Begin() => Start = CashoutClock.Now;

    public static int LevelNeeded(int day) => 10 + 10 * day;

    public static int PiggiesNeeded(int day) => day switch { 1 => 5, 2 => 15, _ => 30 };

    /// <summary>Also by a player who jumped over that level, or came to the missions later.</summary>
    public static bool IsLevelReached(int day) => Settings.Int($"day{day}level") > 0 || PlayerProfile.Current.PlayerLevel >= LevelNeeded(day);

    public static int Wins(int day) => (int)Settings.Int($"day{day}win");

    public static int Piggies(int day) => (int)Settings.Int($"day{day}piggy");

    public static bool IsCompleted(int day) => IsLevelReached(day) && Wins(day) >= WinsNeeded && Piggies(day) >= PiggiesNeeded(day);

    /// <summary>The first day whose tasks are open; the last one when all are done.</summary>
    public static int GetPiggyValue() => !IsCompleted(1) ? 1 : !IsCompleted(2) ? 2 : 3;

    /// <summary>A day has passed with open tasks.</summary>
    public static bool IsMissed => !IsCompleted(GetPiggyValue()) && Today >= GetPiggyValue();

    public static void SetMissionLevelDay(int day)
    {
        Settings.Set($"day{day}level", day);
        Tell();
    }

    public static void SetMissionWinDay(int day)
    {
        if (Today > day - 1)
            return;
        if (Today == day - 1)
            Settings.Set($"day{day}win", Math.Min(Wins(day) + 1, WinsNeeded));
        Tell();
    }

    public static void SetMissionPiggyDay()
    {
        var day = GetPiggyValue();
        if (Today == day - 1)
            Settings.Set($"day{day}piggy", Math.Min(Piggies(day) + 1, PiggiesNeeded(day)));
        Tell();
    }

    /// <summary>The first day with open tasks becomes today.</summary>
    public static void RestoreMission()
    {
        if (AreAllCompleted)
            return;
        Start = CashoutClock.Now.AddDays(1 - GetPiggyValue());
        Tell();
    }

    public static void Withdraw() => Settings.Set(WithdrawnKey, Withdrawn);

    private static void Tell() => Messages.Publish(ChannelID.DAILY_TASKS_CHANGED);
}
