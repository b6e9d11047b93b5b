/*
 * Turns a number of seconds into text in one of several styles. GetFormatByType picks the style,
 * and each style method first answers negative input with the empty text, then lets Parts cut the
 * value into whole hours, minutes and seconds. Days exist only in the SORT and SUFFIX styles,
 * which derive them from the hours.
 */
namespace Velmarin.Rules.Foundation;

public enum FormatType { SIMPLE = 0, DIGITAL = 1, SORT = 2, SUFFIX = 3 }

/// <summary>Durations as texts; a negative one is the empty text.</summary>
public static class DateTimeHelper
{
    /// <summary>
    /// A value outside the enum gives the bare number, and a negative one is not blanked there.
    /// </summary>
    public static string GetFormatByType(float secs, FormatType type) => type switch
    {
        FormatType.SIMPLE => FormatSimple(secs),
        FormatType.DIGITAL => FormatDigital(secs),
        FormatType.SORT => FormatSort(secs),
        FormatType.SUFFIX => FormatSuffix(secs),
        _ => $"{secs}",
    };

    /// <summary>"1h 5m 3s", without zero parts.</summary>
    public static string FormatSimple(float secs)
    {
        if (secs < 0)
            return "";
        var (hours, minutes, seconds) = Parts(secs);
        // Below one second all parts are zero, so the text is empty; 3605 gives "1h 5s".
        return string.Join(' ', new[] { (hours, 'h'), (minutes, 'm'), (seconds, 's') }
            .Where(part => part.Item1 != 0).Select(part => $"{part.Item1}{part.Item2}"));
    }

    /// <summary>"05:03" or "01:05:03".</summary>
    public static string FormatDigital(float secs)
    {
        if (secs < 0)
            return "";
        var (hours, minutes, seconds) = Parts(secs);
        // Hours never roll over into days: 90,000 seconds give "25:00:00".
        return hours >= 1 ? $"{hours:00}:{minutes:00}:{seconds:00}" : $"{minutes:00}:{seconds:00}";
    }

    /// <summary>One rounded unit: "2 days", "1 hour", "last minute".</summary>
    public static string FormatSort(float secs)
    {
        if (secs < 0)
            return "";
        var (hours, minutes, _) = Parts(secs);
        // Days round up, so 25 hours give 48 / 24 = "2 days", while hours and minutes below are
        // cut: 1h 59m gives "1 hour".
        if (hours >= 10) // ten hours already count as a day
            return Count((hours + 23) / 24, "day");
        if (hours >= 1)
            return Count(hours, "hour");
        return minutes >= 1 ? Count(minutes, "minute") : "last minute";
    }

    /// <summary>"1d 0h 0m 5s", "1h 0m 5s" or "0m 5s".</summary>
    public static string FormatSuffix(float secs)
    {
        if (secs < 0)
            return "";
        var (hours, minutes, seconds) = Parts(secs);
        var text = $"{minutes}m {seconds}s";
        if (hours >= 24)
            return $"{hours / 24}d {hours % 24}h {text}";
        return hours >= 1 ? $"{hours}h {text}" : text;
    }

    private static (long Hours, long Minutes, long Seconds) Parts(float secs)
    {
        // The cast drops the fraction, so 59.9 counts as 59; 3905 gives 1, 5 and 5.
        var whole = (long)secs;
        return (whole / 3600, whole / 60 % 60, whole % 60);
    }

    private static string Count(long number, string unit) => number == 1 ? $"1 {unit}" : $"{number} {unit}s";
}
