/*
 * Turns time spans into digital or lettered text, hashes text and changes a colour's alpha. The
 * forms that take seconds go through Span and then choose their layout by the largest unit above
 * zero. The forms that take a DateTime first measure the seconds from TimeService.Now.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>Texts and colours in forms that no screen shows yet.</summary>
public static class LaterFormat
{
    extension(DateTimeHelper)
    {
        /// <summary>"1:02:03" with two digits each; below a minute "0:05".</summary>
        public static string FormatTimeIntervalDigital(float secs)
        {
            var span = Span(secs);
            // Once a unit is shown, all smaller ones follow even when zero: 86,400 seconds give
            // "01:00:00:00", and 65 give "01:05".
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
            // Zero parts stay here too, so 3,600 seconds give "1h 0m 0s"; the TimeSpan overload
            // gives no minutes for the same hour.
            if (span.Days > 0)
                return $"{span.Days}d {span.Hours}h {span.Minutes}m {span.Seconds}s";
            if (span.Hours > 0)
                return $"{span.Hours}h {span.Minutes}m {span.Seconds}s";
            return span.Minutes > 0 ? $"{span.Minutes}m {span.Seconds}s" : $"{span.Seconds}s";
        }

        public static string FormatTimeIntervalDigital(DateTime time) => DateTimeHelper.FormatTimeIntervalDigital(DateTimeHelper.SecondsTo(time));
        public static string FormatTimeIntervalCountDown(DateTime endTime) => DateTimeHelper.FormatTimeIntervalCountdown(DateTimeHelper.SecondsTo(endTime));

        /// <summary>Without zero parts, except the seconds.</summary>
        public static string FormatTimeIntervalCountdown(TimeSpan interval) =>
            (interval.Days > 0 ? $"{interval.Days}d " : "") + (interval.Hours > 0 ? $" {interval.Hours}h " : "")
            + (interval.Minutes > 0 ? $"{interval.Minutes}m " : "") + $"{interval.Seconds}s";

        /// <summary>Takes milliseconds: "4.5s" below a minute.</summary>
        public static string FormatTimeIntervalCountdownMiliseconds(float secs)
        {
            var span = TimeSpan.FromMilliseconds(secs);
            // Zero takes the whole-second form and gives "0s", while 4,500 gives "4.5s", with the
            // decimal sign of the current culture.
            return span.Minutes != 0 || (span.Seconds <= 0 && span.Milliseconds <= 0)
                ? $"{span.Seconds}s"
                : span.TotalSeconds.ToString("F1", CultureInfo.CurrentCulture) + "s";
        }

        // Rounds to whole milliseconds before the parts are cut: 59.9996 seconds become a full
        // minute, but 59.9 still shows 59. A value beyond the range of TimeSpan throws.
        private static TimeSpan Span(float secs) => TimeSpan.FromMilliseconds(Math.Round(secs * 1000.0));
        // Subtracting DateTimes ignores their kind, so the given time must be local like Now. A
        // float holds each whole second only up to 16,777,216, about 194 days.
        private static float SecondsTo(DateTime time) => (float)(time - TimeService.Now).TotalSeconds;
    }

    extension(StringHelper)
    {
        /// <summary>64 upper-case hexadecimal digits; none for an empty text.</summary>
        public static string GetStringSha256Hash(string? text) =>
            string.IsNullOrEmpty(text) ? "" : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
    }

    public static Rgba WithAlpha(this Rgba c, float alpha) => c with { A = alpha };
}

/// <summary>The device's local time now.</summary>
public static class TimeService
{
    public static DateTime Now => World.Current.Clock.LocalNow;
}
