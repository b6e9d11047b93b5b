namespace Velmarin.Rules.Foundation;

// Other styles: the leading zero parts of a time span are left out.
public static partial class DateTimeHelper
{
    /// <summary>"1:02:03" with two digits each; below a minute "0:05".</summary>
    public static string FormatTimeIntervalDigital(float secs)
    {
        var span = Span(secs);
        if (span.Days > 0)
            return $"{span.Days:00}:{span.Hours:00}:{span.Minutes:00}:{span.Seconds:00}";
        if (span.Hours > 0)
            return $"{span.Hours:00}:{span.Minutes:00}:{span.Seconds:00}";
        return span.Minutes > 0 ? $"{span.Minutes:00}:{span.Seconds:00}" : $"0:{span.Seconds:00}";
    }

    /// <summary>"1h 2m 3s".</summary>
    public static string FormatTimeIntervalCountdown(float secs)
    {
        var span = Span(secs);
        if (span.Days > 0)
            return $"{span.Days}d {span.Hours}h {span.Minutes}m {span.Seconds}s";
        if (span.Hours > 0)
            return $"{span.Hours}h {span.Minutes}m {span.Seconds}s";
        return span.Minutes > 0 ? $"{span.Minutes}m {span.Seconds}s" : $"{span.Seconds}s";
    }

    private static TimeSpan Span(float secs) => TimeSpan.FromMilliseconds(Math.Round(secs * 1000.0));
}
