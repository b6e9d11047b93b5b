/*
 * Formats seconds as hours, minutes and seconds: 3725 becomes 01:02:05.
 */
namespace Velmarin.Game.Cashout;

public static class OrderTime
{
    public static string Format(int seconds) => $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";
}
