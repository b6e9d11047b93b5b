using System.Globalization;

namespace Velmarin.Rules.Cashout;

/// <summary>The reward layer's own settings: its sounds, and the coins that come by the hour.</summary>
public sealed class QelDataManager
{
    public const int COINS_REWARD = 10_000;

    private const string SoundKey = "SOUND";
    private const string ReadyKey = "HOUR_REWARD";
    private const string StartKey = "TIME_HOUR_REWARD";
    private const string WaitKey = "TIME_REWARD";
    private const int Hour = 3600;
    private const int LongestWait = 6 * Hour;

    public static QelDataManager Instance => World.Current.Get<QelDataManager>();

    public bool IsSound
    {
        get => Settings.Int(SoundKey, otherwise: 1) != 0;
        set => Settings.Set(SoundKey, value ? 1 : 0);
    }

    /// <summary>The coins can be had.</summary>
    public bool HourReward => Settings.Int(ReadyKey, otherwise: 1) != 0;

    /// <summary>Seconds until the coins can be had.</summary>
    public int SecondsLeft => HourReward ? 0 : Math.Max(0, Wait - (int)TimeRecruitDurationInSeconds);

    private static Settings Settings => World.Current.Storage.Settings;

    private static int Wait => (int)Settings.Int(WaitKey, otherwise: Hour);

    // A start that is lost, or lies ahead after a change of the clock, is now: else the wait might never end.
    private static long TimeRecruitDurationInSeconds
    {
        get
        {
            var now = World.Current.Clock.UtcNow.Ticks;
            if (long.TryParse(Settings.Text(StartKey), CultureInfo.InvariantCulture, out var start) && start > 0 && start <= now)
                return (now - start) / TimeSpan.TicksPerSecond;
            Begin();
            return 0;
        }
    }

    /// <summary>The wait is over, or the player comes back after more than an hour.</summary>
    public void UpdateHourRewardCountRealtime(bool comesBack)
    {
        if (!HourReward && (SecondsLeft == 0 || (comesBack && TimeRecruitDurationInSeconds > Hour)))
            Settings.Set(ReadyKey, 1);
    }

    /// <summary>Takes the coins, which the caller credits; false when they can't be had. Each wait is an hour longer than the last, up to six.</summary>
    public bool TakeHourReward()
    {
        if (!HourReward)
            return false;
        Settings.Set(ReadyKey, 0);
        Settings.Set(WaitKey, Wait >= LongestWait ? Hour : Wait + Hour);
        Begin();
        return true;
    }

    private static void Begin() => Settings.Set(StartKey, World.Current.Clock.UtcNow.Ticks.ToString(CultureInfo.InvariantCulture));
}
