using System.Globalization;

namespace Velmarin.Rules.Cashout;

public enum SignInDay { NotYet, Ready, Done }

/// <summary>Seven days that can be signed one after the other, also later; then they begin anew.</summary>
public static class SignInDays
{
    public const int Count = 7;
    private const string StartKey = "zq3_last_of_active_date";
    private const string SignedKey = "zq3_active";
    private const string DateForm = "yyyy-MM-dd HH:mm:ss";

    private static SecretSettings Secret => World.Current.Storage.Secret;

    /// <summary>The states of all days; begins a new cycle when there is none or the last one is over.</summary>
    public static SignInDay[] Check()
    {
        var now = CashoutClock.Now;
        var passed = DateTime.TryParseExact(Secret.Text(StartKey), DateForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var start)
            ? (now - start).TotalDays
            : double.MaxValue;
        if (passed is > Count or < -1) // a start that lies ahead comes from a wrong clock
        {
            Secret.Set(StartKey, now.ToString(DateForm, CultureInfo.InvariantCulture));
            for (var day = 0; day < Count; day++)
                Secret.Delete(SignedKey + day);
            passed = 0;
        }

        var days = new SignInDay[Count];
        for (var day = 0; day < Count; day++)
            days[day] = Secret.Int(SignedKey + day) == 1 ? SignInDay.Done : Math.Max(passed, 0) >= day ? SignInDay.Ready : SignInDay.NotYet;
        return days;
    }

    /// <summary>Signs the first day that can be signed; false when there is none.</summary>
    public static bool Sign()
    {
        var day = Array.IndexOf(Check(), SignInDay.Ready);
        if (day < 0)
            return false;
        Secret.Set(SignedKey + day, 1);
        return true;
    }
}
