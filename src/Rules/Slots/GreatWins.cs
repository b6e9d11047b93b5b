using Velmarin.Rules.Player;

namespace Velmarin.Rules.Slots;

/// <summary>Great wins are held down, but only while cash rewards are open and after the first spins.</summary>
internal static class GreatWins
{
    private const long Greatest = 80_000;
    private const long Held = 50_000;
    private const int HeldSpread = 20_000;
    private const int SparedSpins = 5;

    /// <summary>What is paid for a win of lines. Each call draws anew.</summary>
    public static long Hold(long coins) =>
        coins > Greatest && FirstSpins.Instance.Count > SparedSpins && World.Current.Outside.RewardCash.Status == RewardStatus.Open
            ? Held + World.Current.Random.Int(1, HeldSpread)
            : coins;
}
