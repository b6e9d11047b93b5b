/*
 * Keeps running sums in public fields: AddStart books a spin's bet, AddEnd its result, and
 * AddRisk, AddLevelUp and AddJackpot what comes beside it. Each takes the balance as it is before
 * its own amount is applied and moves coins_min or coins_max by it. CountWin sorts a spin's
 * multiplier into a kind, and Report turns sums into event values without resetting anything.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Rules.Services;

/// <summary>Sums over the spins of one stretch of play, or of the whole run.</summary>
public sealed class SpinStatistics
{
    public long coins_starting;

    /// <summary>The lowest balance after a bet.</summary>
    public long coins_min = long.MaxValue;
    public long coins_max;
    public long coins_earned;
    public long coins_bet;
    public long level_up_reward;
    public int spins_won;
    public int spins_lost;
    public int spins_count;
    public int spins_autoplay;
    public int feature_games_count;
    public int wins_low;
    public int wins_fire;
    public int wins_big;
    public int wins_mega;
    public int wins_huge;
    public float highest_multiplier_reached;
    public int streak_losing;
    public int streak_wining;
    public int streak_losing_longest;
    public int streak_winning_longest;

    /// <summary>Winning spins: each offers the gamble.</summary>
    public int risks_possible;
    public int risks_taken;

    /// <summary>The step after the highest one won.</summary>
    public int risk_level_achieved = 1;
    public long risk_coins_earned;
    public long risk_coins_lost;

    // What jackpot wheels gave, by kind and in all.
    public int jackpot_grand_won;
    public int jackpot_major_won;
    public int jackpot_minor_won;
    public int jackpot_price_won;
    public int jackpot_free_spins_won;
    public int jackpot_free_spins;
    public long jackpot_coins_earned;

    /// <summary>The kind of the latest win, also from the stretch before.</summary>
    public string last_spin = "";
    public float last_spin_multiplier;

    /// <summary>Real time at the first spin.</summary>
    public double StartTime = World.Current.Clock.RealTime;

    /// <summary>
    /// With 1000 coins and a bet of 50, coins_min becomes at most 950. It starts at the largest
    /// long, so the first bet sets it.
    /// </summary>
    public void AddStart(long coins, long bet, bool autoplay)
    {
        coins_min = Math.Min(coins_min, coins - bet);
        coins_bet += bet;
        if (autoplay)
            spins_autoplay++;
    }

    /// <summary>
    /// The win decides between won and lost, the multiplier decides the kind of win. Both must
    /// describe the same spin, or the counters contradict each other.
    /// </summary>
    public void AddEnd(long coins, long win, float multiplier, bool featureGame)
    {
        spins_count++;
        coins_earned += win;
        coins_max = Math.Max(coins_max, coins + win);
        if (featureGame)
            feature_games_count++;
        last_spin_multiplier = multiplier;
        // The call also raises the counter of that kind, so it must run just once per spin.
        last_spin = CountWin(multiplier);
        highest_multiplier_reached = MathF.Max(highest_multiplier_reached, multiplier);
        if (win < 1)
        {
            spins_lost++;
            streak_wining = 0;
            // The streak is raised before it is compared, so the running streak counts at once: a
            // third loss in a row after a longest of 2 makes both 3.
            streak_losing_longest = Math.Max(streak_losing_longest, ++streak_losing);
        }
        else
        {
            spins_won++;
            risks_possible++;
            streak_losing = 0;
            streak_winning_longest = Math.Max(streak_winning_longest, ++streak_wining);
        }
    }

    /// <summary>
    /// A prize of 0 is a lost gamble and costs the whole stake. Otherwise only the gain over the
    /// stake counts: a stake of 100 and a prize of 200 earn 100.
    /// </summary>
    public void AddRisk(long coins, long stake, long prize, int level)
    {
        risks_taken++;
        if (prize == 0)
        {
            risk_coins_lost += stake;
        }
        else
        {
            risk_coins_earned += prize - stake;
            // The level is one above the step won, and Report takes the 1 off again: a level of 3
            // is reported as 2, and 0 when no gamble was won.
            risk_level_achieved = Math.Max(risk_level_achieved, level);
        }

        coins_max = Math.Max(coins_max, coins + prize);
    }

    /// <summary>
    /// The reward stays out of coins_earned, which AddEnd fills with the wins of spins alone, but
    /// it can still set a new highest balance.
    /// </summary>
    public void AddLevelUp(long coins, long reward)
    {
        level_up_reward += reward;
        coins_max = Math.Max(coins_max, coins + reward);
    }

    /// <summary>
    /// The id is compared exactly, including case. An unknown one raises no counter of a kind, yet
    /// its coins and free spins are still added.
    /// </summary>
    public void AddJackpot(long coins, string jackpotId, long win, int freeSpins)
    {
        jackpot_grand_won += jackpotId == "JackpotGrand" ? 1 : 0;
        jackpot_major_won += jackpotId == "JackpotMajor" ? 1 : 0;
        jackpot_minor_won += jackpotId == "JackpotMinor" ? 1 : 0;
        jackpot_price_won += jackpotId == "price" ? 1 : 0;
        jackpot_free_spins_won += jackpotId == "free_games" ? 1 : 0;
        jackpot_free_spins += freeSpins;
        jackpot_coins_earned += win;
        coins_max = Math.Max(coins_max, coins + win);
    }

    /// <summary>
    /// The duration loses its fraction in the cast. Only the end cause "action_no_credit" sets
    /// was_broke to 1.
    /// </summary>
    public EventValue[] Report(string endCause) =>
    [
        new("coins_starting", coins_starting),
        new("coins_min", coins_min),
        new("coins_max", coins_max),
        new("level_up_reward", level_up_reward),
        new("end_cause", endCause),
        new("was_broke", endCause == "action_no_credit" ? 1 : 0),
        new("last_spin", last_spin),
        new("last_spin_multiplier", last_spin_multiplier),
        new("spins_won", spins_won),
        new("spins_count", spins_count),
        new("spins_lost", spins_lost),
        new("coins_earned", coins_earned),
        new("coins_bet", coins_bet),
        new("wins_low", wins_low),
        new("wins_fire", wins_fire),
        new("wins_big", wins_big),
        new("wins_mega", wins_mega),
        new("wins_huge", wins_huge),
        new("highest_multiplier_reached", highest_multiplier_reached),
        new("duration", (long)(World.Current.Clock.RealTime - StartTime)),
        new("streak_losing", streak_losing),
        new("streak_wining", streak_wining),
        new("streak_losing_longest", streak_losing_longest),
        new("streak_winning_longest", streak_winning_longest),
        new("feature_games_count", feature_games_count),
        new("risks_possible", risks_possible),
        new("risks_taken", risks_taken),
        new("risk_level_achieved", risk_level_achieved - 1),
        new("risk_coins_earned", risk_coins_earned),
        new("risk_coins_lost", risk_coins_lost),
        new("spins_autoplay", spins_autoplay),
    ];

    /// <summary>
    /// The limits are tested in rising order and the first one above the multiplier decides, so a
    /// multiplier equal to a limit belongs to the higher kind. The economy's limits must therefore
    /// rise from fire to huge.
    /// </summary>
    private string CountWin(float multiplier)
    {
        var economy = AllDefinitions.Economy;
        if (multiplier <= 0)
            return "lose";
        if (multiplier < economy.FIRE_WIN_MULTIPLIER_MIN)
            return Count(ref wins_low, "win");
        if (multiplier < economy.BigWinMultiplierMinAnalytics)
            return Count(ref wins_fire, "fire");
        if (multiplier < economy.MegaWinMultiplierMinAnalytics)
            return Count(ref wins_big, "big");
        return multiplier < economy.HugeWinMultiplierMinAnalytics ? Count(ref wins_mega, "mega") : Count(ref wins_huge, "huge");

        static string Count(ref int wins, string kind)
        {
            wins++;
            return kind;
        }
    }
}
