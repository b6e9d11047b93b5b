namespace Velmarin.Rules.Foundation;

// Chances that open a while after their last success and become certain after twice that time.
public static partial class Randomizer
{
    private static float Now => (float)World.Current.Clock.Time;

    /// <summary>Whether the id's chance fires now; a mere look records nothing.</summary>
    public static bool SanceInTime(string id, float maxTime, float sance, bool onlyView)
    {
        var now = Now;
        if (!State.Chances.TryGetValue(id, out var chance))
            State.Chances[id] = chance = new TimeObject { _time = now - maxTime - 0.01f };
        var since = now - chance._time;
        var fires = since >= 2 * maxTime
            || (since >= maxTime && (MathF.Abs(sance - 1) < 0.000001f || Common.Value() < sance));
        if (fires && !onlyView)
            chance._time = now;
        return fires;
    }

    /// <summary>Counts as fired just now.</summary>
    public static void SanceInTimeSetExpired(string id) => State.Chances[id] = new TimeObject { _time = Now };

    public static bool IsExistSanceInTime(string id) => State.Chances.ContainsKey(id);

    public static void SanceInTimeRemove(string id) => State.Chances.Remove(id);
}

/// <summary>The game time of an id's last success.</summary>
public sealed class TimeObject
{
    public float _time;
}
