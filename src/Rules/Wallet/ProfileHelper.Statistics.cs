/*
 * Keeps each machine's counters and owed free spins in the player's profile, with the current
 * run's counts beside them in Run. Machine records are reached through GetSlotsStats, so even a
 * query such as FreeSpinsHasAny can add a record and mark the profile. Free spins begin with
 * FreeSpinsSet, go down with FreeSpinsSpinPress, gather wins through FreeSpinsAddWin and are wiped
 * by FreeSpinsCollectWin.
 */
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

// What the player did on each machine, and the free spins it still owes.
public static partial class ProfileHelper
{
    /// <summary>A machine's record, made on first use.</summary>
    public static SlotsStatsVO GetSlotsStats(string slotId)
    {
        if (Profile.SlotsStats.Find(stats => stats.SlotId == slotId) is { } known)
            return known;
        var made = new SlotsStatsVO { SlotId = slotId };
        Profile.SlotsStats.Add(made);
        PlayerProfile.MarkChanged();
        return made;
    }

    public static void ReportSpin(string slotId)
    {
        GetSlotsStats(slotId).Spins++;
        Run.TotalSpins++;
        // Record sets this counter at a purchase; a spin on any machine lowers it until it rests
        // at 0.
        if (Profile.SpinsAfterPurchaseCounter > 0)
            Profile.SpinsAfterPurchaseCounter--;
        PlayerProfile.MarkChanged();
    }

    public static void ReportOpenSlot(string slotId)
    {
        var stats = GetSlotsStats(slotId);
        stats.OpenGame++;
        // The count includes this opening, so three openings in one run add 3 to OpenGame but 1 to
        // OpenGameOnceInSession.
        if ((Run.Opens[slotId] = GetSessionOpens(slotId) + 1) == 1)
            stats.OpenGameOnceInSession++;
        PlayerProfile.MarkChanged();
    }

    public static long GetTotalSpins() => Profile.SlotsStats.Sum(stats => stats.Spins);

    /// <summary>Since the program's start.</summary>
    public static long GetTotalSpinsOnSession() => Run.TotalSpins;

    /// <summary>Since the program's start.</summary>
    public static long GetSessionOpens(string slotId) => Run.Opens.GetValueOrDefault(slotId);

    public static bool FreeSpinsHasAny(string slotId) => GetSlotsStats(slotId).FreeSpinsData.Count > 0;

    public static void FreeSpinsSpinPress(string slotId)
    {
        var owed = GetSlotsStats(slotId).FreeSpinsData;
        // Bet and TotalWin stay, so the win of the last spin can still be added.
        owed.Count = Math.Max(0, owed.Count - 1);
        PlayerProfile.MarkChanged();
    }

    public static void FreeSpinsSet(string slotId, int spinsToSet, long bet, long totalWin)
    {
        var owed = GetSlotsStats(slotId).FreeSpinsData;
        (owed.Count, owed.Bet, owed.TotalWin) = (spinsToSet, bet, totalWin);
        PlayerProfile.MarkChanged();
    }

    /// <summary>Answers all that these free spins won so far.</summary>
    public static long FreeSpinsAddWin(string slotId, long win)
    {
        var total = GetSlotsStats(slotId).FreeSpinsData.TotalWin += win;
        PlayerProfile.MarkChanged();
        return total;
    }

    /// <summary>
    /// Pays nothing itself: the total must be read before, as it is 0 afterwards.
    /// </summary>
    public static void FreeSpinsCollectWin(string slotId) => FreeSpinsSet(slotId, spinsToSet: 0, bet: 0, totalWin: 0);

    public static long FreeSpinsGetTotalWin(string slotId) => GetSlotsStats(slotId).FreeSpinsData.TotalWin;
}
