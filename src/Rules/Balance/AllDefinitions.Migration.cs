/*
 * Copies the older flat fields of a player profile into the records and lists of the newer layout.
 * AllDefinitions.Init calls MigrateDataStructure last, after the test group is settled and the
 * tables are built. It hands the same profile to one private step for each topic, and no step
 * reads what another has written. The profile's UserProfileMigration status decides whether
 * anything runs at all.
 */
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Balance;

// Brings a profile of the older layout to the present one, once. The old fields stay as they are.
public static partial class AllDefinitions
{
    /// <summary>
    /// Steps that append, such as the timers and the angel's lines, would add their entries a
    /// second time if run again. So the status turns to Migrated only after the last step, and
    /// MarkChanged comes after that, when the profile is complete.
    /// </summary>
    public static void MigrateDataStructure()
    {
        var profile = PlayerProfile.Current;
        if (profile.UserProfileMigration != MigrationStatus.CanMigrate)
            return;
        MigrateUserProfile(profile);
        MigrateSizzlingJackpotData(profile);
        MigrateAngelData(profile);
        MigrateDevilData(profile);
        MigrateTigersData(profile);
        MigrateSocialData(profile);
        profile.UserProfileMigration = MigrationStatus.Migrated;
        PlayerProfile.MarkChanged();
    }

    private static void MigrateUserProfile(UserProfileVo profile)
    {
        foreach (var jackpot in profile.Jackpots)
            jackpot.UpdateTimeJackpotNew = new(jackpot.UpdateTimeJackpot);

        var timers = profile.TimeManagerState;
        // The dictionary key becomes the Id of the list entry. The dictionary keeps its entries,
        // and each timer object is then held by both collections, so a later change to it shows in
        // both.
        MoveTimers(timers._RunningTimer, timers.RunningTimers);
        MoveTimers(timers._ExpiredTimer, timers.ExpiredTimers);
        foreach (var (id, stamp) in timers._TimeStamp)
            timers.TimeStamps.Add(new() { Id = id, Stamp = stamp });
        profile.FirstTimeStartNew = new(profile.FirstTimeStart);

        static void MoveTimers(Dictionary<string, TimerInfoVO> from, List<TimerVO> to)
        {
            foreach (var (id, timer) in from)
            {
                timer.Expiration = new(timer._ExpirateDateTime);
                to.Add(new() { Id = id, TimerInfo = timer });
            }
        }
    }

    private static void MigrateSizzlingJackpotData(UserProfileVo profile)
    {
        const string SlotId = "SlotDefSizzlingJackpotSmallNew";
        // A player in the first session has no older jackpot progress to carry over, and a record
        // that is already there is neither doubled nor overwritten. Only this step is skipped; the
        // others still run.
        if (profile.SessionCounter == 1 || profile.JackpotCollectings.Exists(record => record.SlotId == SlotId))
            return;
        profile.JackpotCollectings.Add(new()
        {
            SlotId = SlotId,
            LastBet = profile.JackpotLastBet,
            FreeSpins = profile.JackpotFreeSpins,
            Jackpots =
            [
                new()
                {
                    // Three sets of fields, told apart by their name prefix, become three entries
                    // of one list, told apart by JackpotId.
                    JackpotId = "JackpotMinor",
                    Counter = profile.JackpotMinorCounter,
                    TotalCollectedCount = profile.JackpotMinorTotalCollectedCount,
                    SpinIndexSiceLastJackpot = profile.JackpotMinorSpinIndexSiceLastJackpot,
                },
                new()
                {
                    JackpotId = "JackpotMajor",
                    Counter = profile.JackpotMajorCounter,
                    TotalCollectedCount = profile.JackpotMajorTotalCollectedCount,
                    SpinIndexSiceLastJackpot = profile.JackpotMajorSpinIndexSiceLastJackpot,
                },
                new()
                {
                    JackpotId = "JackpotGrand",
                    Counter = profile.JackpotGrandCounter,
                    TotalCollectedCount = profile.JackpotGrandTotalCollectedCount,
                    SpinIndexSiceLastJackpot = profile.JackpotGrandSpinIndexSiceLastJackpot,
                },
            ],
        });
    }

    private static void MigrateAngelData(UserProfileVo profile)
    {
        var record = profile.AngelCollectings.FindOrAdd("SlotDefAngelNew");
        record.AngelJackpot = profile.AngelJackpot;
        // Lines are appended to what the record holds, while the collected symbols below replace
        // it. Both are spread into new collections, so later additions to the record do not reach
        // the old fields.
        foreach (var line in profile.AngelCollectedLines)
            record.AngelCollectedLines.Add(new(line.SymbolType, [.. line.CollectedLines]));
        record.AngelJackpotCollectedSymbols = [.. profile.AngelJackpotCollectedSymbols];
    }

    private static void MigrateDevilData(UserProfileVo profile)
    {
        // Values in the record are overwritten one by one. The old names carry a Devil prefix that
        // the record drops, so DevilDevilTotalWins becomes DevilTotalWins.
        var record = profile.DevilFeatureGames.FindOrAdd("SlotDefDevilNew");
        record.Jackpot = profile.DevilJackpot;
        record.HPCurrent = profile.DevilHPCurrent;
        record.TotalBetCoins = profile.DevilTotalBetCoins;
        record.TotalBankrotCoins = profile.DevilTotalBankrotCoins;
        record.BankrotMiniGame = profile.DevilBankrotMiniGame;
        record.BankrotBet = profile.DevilBankrotBet;
        record.MiniGameDevilNumber = profile.DevilMiniGameDevilNumber;
        record.MiniGamePlayerNumber = profile.DevilMiniGamePlayerNumber;
        record.BalanceWinNumber = profile.DevilBalanceWinNumber;
        record.DevilTotalWins = profile.DevilDevilTotalWins;
        record.PlayerTotalWins = profile.DevilPlayerTotalWins;
    }

    private static void MigrateTigersData(UserProfileVo profile)
    {
        var record = profile.TigersCollectings.FindOrAdd("SlotDefTigersNew");
        record.EyeNextCounter = profile.TigersEyeNextCounter;
        record.Jackpot = profile.TigersJackpot;
        record.JackpotCounter = profile.TigersJackpotCounter;
    }

    private static void MigrateSocialData(UserProfileVo profile)
    {
        foreach (var history in profile.SocialHistory)
        {
            // The type is replaced in place: "3" becomes "SlotDefSocialExpert", an id that the bet
            // table also uses. Any other text, and null, passes through unchanged, so an entry
            // that already has its id keeps it.
            history.TournamentType = history.TournamentType switch
            {
                "0" => "SlotDefSocialJunior",
                "1" => "SlotDefSocialNovice",
                "2" => "SlotDefSocialVeteran",
                "3" => "SlotDefSocialExpert",
                "4" => "SlotDefSocialMaster",
                "5" => "SlotDefSocialGrandmaster",
                var other => other,
            };
        }
    }
}
