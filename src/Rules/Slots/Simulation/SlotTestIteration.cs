/*
 * Simulates one player's whole run on a machine and returns it as log lines. Run opens a world,
 * lets Prepare fill it, then repeats Spin until a limit is met; Spin picks the bet, asks DrawWin
 * for the coins and books balance, experience and level. The fields carry the player's state from
 * spin to spin, so an instance serves for one run. The world has to exist before anything else is
 * called, since the game's services are looked up in it.
 */
using System.Globalization;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Slots;

/// <summary>One simulated player on one machine: balance, levels and steering as in the game, without reels.</summary>
/// <remarks>It plays in a world of its own, so that players on other threads don't meet.</remarks>
public sealed class SlotTestIteration(SlotTestSettings setup, string slotId, string dataId, Catalogue catalogue, ulong seed)
{
    private readonly List<string> log = [];
    /// <summary>
    /// The balance before each counted spin. Its length is also the spin counter that the limits,
    /// the log and the jackpot go by.
    /// </summary>
    private readonly List<long> balances = [];
    private readonly PlayerRideVO playerRideVo = new();
    private long bet = setup.Bet;
    private int level = setup.StartLevel;
    private long credit = setup.StartCredit;
    /// <summary>
    /// Progress within the present level: level-ups use it up, while totalExperience only adds up
    /// for the log.
    /// </summary>
    private long experience;
    private long totalExperience;
    private long totalReward;
    /// <summary>
    /// Paid with each firing and kept, whereas the pot is emptied.
    /// </summary>
    private long seedOfJackpot;
    private long pot;

    /// <summary>Plays until the coins or the spins run out or the level is reached, and answers the log.</summary>
    /// <exception cref="InvalidDataException">The machine has no sound data.</exception>
    public List<string> Run()
    {
        // The seed belongs to this player alone, so a run can be repeated whatever other threads
        // do.
        using var world = new World(WorldSeams.Quiet() with { Catalogue = catalogue, Seed = seed });
        Prepare(world);
        playerRideVo.Stats.NewGameSession = true;
        playerRideVo.Stats.LastTimeStampInSecond = TimeManager.Instance.GetTimeStamp();

        var isLast = false;
        while (!isLast && credit > bet)
        {
            // Decided before the spin, so the spin after a limit is met is still played and then
            // the loop ends.
            isLast = balances.Count > setup.MaxSpins || level >= setup.EndLevel;
            Spin();
        }

        if (setup.MoreIterations && balances.Count >= 2)
        {
            var trend = StatsSpinHistory.From(balances);
            Log($"{balances.Count} {balances[^1]} {level} {totalReward} {balances.Max()} {balances.Min()} ",
                $"{(float)trend.stats_difference} {(float)trend.stats_linear_deviation} {(float)trend.stats_linear_standard_deviation}");
        }

        return log;
    }

    private void Prepare(World world)
    {
        // SlotLogTest.Instace finds this object in the world; without a TestRTP none is set.
        if (setup.TestRTP is { } rtp)
            world.Set(new SlotLogTest { IsTestRTP = true, TestRTP = rtp });
        TimeManager.Init(PlayerProfile.Current.TimeManagerState, null);
        UserSpinCreditHistory.ENABLE = false;
        if (!WinPrototypes.Instance.InitWinData(dataId))
            throw new InvalidDataException(world.Log.Errors[^1]);
        world.Frame(0); // the later half of the outcomes arrives
    }

    private void Spin()
    {
        if (setup.PercentBet)
        {
            // AutoBet picks from the level's bet list by the latest recorded balance. Otherwise
            // the bet stays a fixed part of the first balance: 0.04 of 10,000,000 is 400,000.
            bet = setup.AutoBet
                ? SlotLogTestNew.GetAutoBetByPercent(setup.PercentBetValue, balances.Count > 0 ? balances[^1] : 0, level)
                : (long)(setup.PercentBetValue * setup.StartCredit);
        }

        // Nothing is booked then: no bet, experience or log line. The counter stands still too,
        // but what the jackpot took from the bet stays in the pot.
        if (DrawWin() is not { } win)
            return; // the start of a feature game counts as no spin

        var before = credit;
        balances.Add(before);
        experience += ProfileHelper.GetRewardExperienceByBet(bet);
        totalExperience += ProfileHelper.GetRewardExperienceByBet(bet);
        var gained = ProfileHelper.GetExperienceInfo(level, experience);
        var reward = (long)(setup.VideoRewardMutiplier * gained._RewardFromLevelUps);
        totalReward += reward;
        // With 10,000 coins, a bet of 1,000, a win of 2,500 and no reward, 11,500 remain.
        credit += win + reward - bet;
        BrainScript.Instance.TrackFreeAddCredit(reward, playerRideVo);
        if (!setup.MoreIterations)
        {
            Log($"{balances.Count} {level} {before} {bet} {win} {credit} ",
                $"{Limit(playerRideVo.LimitLower)} {Limit(playerRideVo.LimitUpper)} {Limit(playerRideVo.LimitExtreme)} {totalExperience} {gained._MaxLevel} {reward}");
        }

        // Only after the log line, which shows the level before the spin as well as the one after.
        // Unused experience counts on: 130 with 100 used leaves 30.
        level = gained._MaxLevel;
        experience -= gained._UsedExperince;
    }

    /// <summary>The spin's coins: a scripted win, else an added feature's, else the brain's. None starts a feature game.</summary>
    private long? DrawWin()
    {
        var profile = PlayerProfile.Current;
        (profile.PlayerLevel, profile.ExpCurLevel) = (level, experience);
        // A scripted win comes before the features, so the pot doesn't grow on such a spin. A
        // prototype that is no win falls through to them.
        if (SlotIntroduction.Instance.GetPrototype(bet, dataId, level) is { IsWin: true } scripted)
            return scripted.BetWinMultiplier < 0 ? null : BetShare.Coins(bet, scripted.BetWinMultiplier);

        var (win, isFeature) = (0L, false);
        foreach (var feature in setup.FeatureGameSettings)
            isFeature = Fires(feature, ref win);
        if (isFeature)
        {
            // The brain isn't asked on this spin.
            win += seedOfJackpot + pot;
            pot = 0;
            return win;
        }

        var multiplier = BrainScript.Instance.GetMultiplierBeforeSpin(bet, slotId, dataId, credit, level, playerRideVo);
        return multiplier < 0 ? null : win + BetShare.Coins(bet, multiplier);
    }

    /// <summary>
    /// An absolute feature adds its prize to the win itself; a relative one only fills the shared
    /// pot, which DrawWin pays out.
    /// </summary>
    private bool Fires(FeatureGameSettings feature, ref long win)
    {
        if (feature.FeatureType == EStatisticFeatureType.Absolute)
        {
            if (Randomizer.Value() > feature.FeatureSpinPercent)
                return false;
            win += BetShare.Coins(bet, feature.FeatureMultiplier);
            return true;
        }

        pot += BetShare.Coins(bet, feature.FeatureBetPercantage);
        // The count excludes the present spin: with 100 it fires once 100 spins are counted. Zero
        // would throw here.
        if (balances.Count > 0)
            return balances.Count % feature.FeatureNumberOfSpins == 0;
        seedOfJackpot += BetShare.Coins(bet, feature.InitJackpotMultiplier);
        return false;
    }

    /// <summary>
    /// Limits are relative to the starting coins: -0.2 of 1,000,000 becomes 800,000.
    /// </summary>
    private long Limit(double relative) => (long)Math.Round((relative + 1) * playerRideVo.CreditStartTotal);

    /// <summary>
    /// The parts are joined without a separator, so a first part has to end in a space.
    /// </summary>
    private void Log(params FormattableString[] line) => log.Add(string.Concat(line.Select(part => part.ToString(CultureInfo.InvariantCulture))));
}
