namespace Velmarin.Rules.Foundation;

public static class QelUtils
{
    /// <summary>"01:02:05"; hours may have more than two digits.</summary>
    public static string FormatTime(double time)
    {
        var seconds = (long)time;
        return $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";
    }
}
