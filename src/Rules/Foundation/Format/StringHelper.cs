using System.Globalization;

namespace Velmarin.Rules.Foundation;

/// <summary>Amounts as texts. Whole amounts follow the world's culture, short forms never do.</summary>
public static class StringHelper
{
    /// <summary>The letters of short sums: for thousands, millions and so on.</summary>
    public const string Units = "KMBT";

    /// <summary>The usual text of an amount: "1,234", or "$1,234" with the prefix.</summary>
    public static string FormatCurrency(long value, bool prefix)
    {
        var culture = CultureInfo.CurrentCulture;
        return prefix ? string.Create(culture, $"${value:#,##0}") : value.ToString("#,##0", culture);
    }

    /// <summary>Decimals are cut off.</summary>
    public static string FormatCurrency(double value, bool prefix) => FormatCurrency((long)value, prefix);

    public static string FormatCurrency(int value, bool prefix) => FormatCurrency((long)value, prefix);

    /// <summary>"999", "1.5K", "1.2M", "2B".</summary>
    public static string FormatNumberToShortString(double value)
    {
        if (value is > -0.5 and < 0)
            return "0"; // else "-0"
        var format = value switch
        {
            >= 1_000_000_000 => "0,,,.#B",
            >= 1_000_000 => "0,,.#M",
            >= 1_000 => "0,.#K",
            _ => "#,##0",
        };
        return value.ToString(format, CultureInfo.InvariantCulture);
    }

    /// <summary>"9,999", "12.34k", "1.23M".</summary>
    public static string FormatNumber(long num)
    {
        var (divisor, format) = num switch
        {
            >= 100_000_000 => (1_000_000.0, "0.#M"),
            >= 1_000_000 => (1_000_000.0, "0.##M"),
            >= 100_000 => (1_000.0, "0.#k"),
            >= 10_000 => (1_000.0, "0.##k"),
            _ => (0, "#,0"),
        };
        return divisor == 0
            ? num.ToString(format, CultureInfo.InvariantCulture)
            : (num / divisor).ToString(format, CultureInfo.InvariantCulture);
    }
}
