/*
 * Plays tournaments of one type in a plain loop, without waiting for their timers, and writes the
 * outcome to Log. RunTest puts the test settings in place, calls Play once or Itterations times
 * and restores the settings. Each Play gets a fresh tournament from Renew, then lets the player's
 * spin and the opponents' simulation take turns at each step. A single run logs a line per step;
 * with StatisticLog each tournament gets one line from SumUp, which also adds to the player's
 * history.
 */
using System.Globalization;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tournaments;

/// <summary>
/// Plays whole tournaments at once for tuning them: the machine's brain decides the player's spins. The log tells each step
/// of one tournament, or sums up many.
/// </summary>
public sealed class SocialTestConfig(SocialLogic logic)
{
    /// <summary>The log holds only summaries, of so many tournaments.</summary>
    public bool StatisticLog { get; set; }
    /// <summary>
    /// Counts only with StatisticLog; without it one tournament is played.
    /// </summary>
    public int Itterations { get; set; } = 100;

    /// <summary>Game sessions aim at <see cref="TestRTP"/>.</summary>
    public bool IsTestRTP { get; set; }
    public double TestRTP { get; set; } = 0.9;

    /// <summary>A length of <see cref="Length"/> seconds in place of the usual one.</summary>
    public bool CustomLength { get; set; }
    public float Length { get; set; } = 600;

    /// <summary>The player is led to <see cref="TargetPos"/>, from 0 for the first place to 1.</summary>
    public bool CustomTargetPos { get; set; }
    /// <summary>
    /// A value outside is drawn to the nearer end, so 1.5 becomes 1.
    /// </summary>
    public float TargetPos { get; set => field = Math.Clamp(value, 0, 1); }

    /// <summary>
    /// Placed only while the money is greater: with exactly 10,000 left the player stops betting.
    /// </summary>
    public long PlayerBet { get; set; } = 10_000;
    public int Lvl { get; set; } = 20;
    public long Money { get; set; } = 1_000_000;

    /// <summary>Each summed-up tournament begins a new game session.</summary>
    public bool ResetRide { get; set; }

    /// <summary>Each step tells also how the opponents are doing.</summary>
    public bool DetailedInfo { get; set; }
    public PlayerRideVO PlayerRide { get; set; } = new();

    /// <summary>The type to play.</summary>
    public required string Tournament { get; set; }

    /// <summary>
    /// RunTest doesn't empty it, so a second run adds its lines after those of the first.
    /// </summary>
    public List<string> Log { get; } = [];

    /// <summary>The tournament played last, as it ended.</summary>
    public TournamentController? Played { get; private set; }

    /// <summary>Plays at once; the game stands still meanwhile.</summary>
    /// <exception cref="ArgumentException">There is no tournament of that type.</exception>
    public void RunTest()
    {
        // Both settings are global, so they are kept here and put back in the finally block, even
        // when a tournament throws.
        var (formerTest, formerHistory) = (World.Current.Peek<SlotLogTest>(), UserSpinCreditHistory.ENABLE);
        World.Current.Set(new SlotLogTest { IsTestRTP = IsTestRTP, TestRTP = TestRTP });
        UserSpinCreditHistory.ENABLE = false;
        PlayerRide.Stats.LastTimeStampInSecond = TimeManager.Instance.GetTimeStamp();
        try
        {
            for (var i = 0; i < (StatisticLog ? Itterations : 1); i++)
                Play(i);
            // The store still holds the tournament just played to its end. A fresh one takes its
            // place, while Played keeps the old one.
            Renew();
        }
        finally
        {
            UserSpinCreditHistory.ENABLE = formerHistory;
            World.Current.Set(formerTest);
        }
    }

    /// <summary>
    /// Removes the type's tournament before Regenerate, the same order as in
    /// SocialLogic.ResetTournament, but starts no timer.
    /// </summary>
    private TournamentController Renew()
    {
        logic.Data.Tournaments.RemoveAll(tournament => tournament.Data.Type == Tournament);
        logic.Data.Regenerate();
        return logic.Data.Find(Tournament) ?? throw new ArgumentException($"There is no tournament {Tournament} at this player's level.");
    }

    private void Play(int number)
    {
        var tournament = Played = Renew();
        var (data, player) = (tournament.Data, tournament.GetPlayer());
        // Has to come before the steps are counted, as their number follows from this length.
        if (CustomLength)
            data.TimerLength = Length;
        if (CustomTargetPos)
            data.Difficulty = TargetPos;
        if (!StatisticLog)
            Write($"Current Tournament: {data.Type} | Total players: {data.Players.Count} | Target position: {tournament.GetTargetPos()}");

        var simulation = new TournamentSimulation(data, logic.Data.GloabalAi, AllDefinitions.Social.JACKPOT_SOCIAL_PLAYER_UPDATE, Randomizer.Rand);
        var machine = SlotsFactory.GetDefinition(Tournament)!.SlotDataLevelPrefabId;
        // These begin anew with each tournament, whereas PlayerRide carries over from the one
        // before unless ResetRide is set.
        var (money, level, experience) = (Money, Lvl, 0L);
        var steps = tournament.FloatToStepsNormalized(1);
        var lastPaid = steps;
        for (var step = 0; step < steps; step++)
        {
            var bet = PlayerBet < money ? PlayerBet : 0;
            var bets = BrainScript.Instance.GetMultiplierBeforeSpin(bet, Tournament, machine, money, level, PlayerRide);
            var time = tournament.StepsToFloatNormalized(step);
            // The player's place from 0 among those who have started. It rests on the previous
            // step's ranking, since Rank runs only after the opponents' turn.
            var place = data.Players.Where(other => other.FromTime <= time).TakeWhile(other => other != player).Count();
            // A negative multiplier counts as no win; 1.5 on a bet of 10,000 brings 15,000.
            var gain = (long)Math.Max(0, bets * bet);
            player.Value += gain;
            money += gain;

            experience += ProfileHelper.GetRewardExperienceByBet(bet);
            // Experience used up by new levels is taken off, and the rest counts towards the next
            // one.
            var levels = ProfileHelper.GetExperienceInfo(level, experience);
            (level, experience) = (levels._MaxLevel, experience - levels._UsedExperince);

            var betBefore = player.TotalBet;
            (player.CurrentBet, player.TotalBet) = (PlayerBet, betBefore + bet);
            simulation.UpdatePlayersInTournament(time, place);
            data.Rank();
            data.Step++;
            money -= bet;
            // From here on the next bet can't be paid, and without a bet there is no gain, so the
            // first such step stays. With 1,000,000 coins, bets of 10,000 and no wins, 10,000 are
            // left after step 98. If the money lasts, the value stays at the number of steps.
            if (money <= PlayerBet)
                lastPaid = Math.Min(lastPaid, step);
            if (!StatisticLog)
            {
                Write($"{step:000} | {betBefore:000000000} | {data.CreditsToPTs * gain:000000} | {tournament.GetPlayerIndex(false):000} | ",
                    $"{player.GetPoints():000000} | {money:000000000} | {Standings(data, time)}");
            }
        }

        if (StatisticLog)
            SumUp(number, tournament, money, level, lastPaid, steps);
    }

    private void SumUp(int number, TournamentController tournament, long money, int level, int lastPaid, int steps)
    {
        var (data, player, place) = (tournament.Data, tournament.GetPlayer(), tournament.GetPlayerIndex(false));
        // Coins won per coin bet, such as 0.9 for 900,000 out of 1,000,000; 0 when nothing was
        // bet.
        var rate = player.TotalBet == 0 ? 0 : (double)player.Value / player.TotalBet;
        Write($"{number:0000} | {tournament.GetTargetPos():00} | {place:00} | {rate:0.0000} | {player.Value:000000000} | {player.TotalBet:000000000} | ",
            $"{data.Players.Max(each => each.TotalBet):000000000} | {data.Players.Count:000} | {tournament.GetJackpot():000000000} | {player.GetJackpotWin():000000000} | ",
            $"{money:000000000} | {level:000} | {lastPaid:000}/{steps:000}");
        if (ResetRide)
        {
            // The old ride's Stats are read before the property is replaced, so the same
            // statistics go on in a new ride.
            PlayerRide = new() { Stats = PlayerRide.Stats };
            PlayerRide.Stats.NewGameSession = true;
        }

        // Needed here because the loop raises no finish event, by which SocialTracking would
        // record the position itself.
        SocialTracking.SaveFinalPosition(data.Type, place / (float)data.Players.Count, data.Difficulty);
    }

    private string Standings(TournamentDataVo data, float time)
    {
        var text = new System.Text.StringBuilder();
        foreach (var each in data.Players)
        {
            text.Append(CultureInfo.InvariantCulture, $"{each.CurrentEAi} {each.GetPoints()}");
            if (DetailedInfo)
            {
                var isActive = each.FromTime < time && time < each.ActiveTime;
                // The bet is shown relative to the player's: 20,000 against 10,000 gives b2.00.
                text.Append(CultureInfo.InvariantCulture, $" {(isActive ? "A" : "I")} d{each.Difficulty:0.00} b{(double)each.CurrentBet / PlayerBet:0.00}");
            }

            text.Append(" | ");
        }

        return text.ToString();
    }

    /// <summary>
    /// The parts make one line. They must arrive as FormattableString, because a plain string would
    /// already be formatted in the current culture.
    /// </summary>
    private void Write(params FormattableString[] line) => Log.Add(string.Concat(line.Select(part => part.ToString(CultureInfo.InvariantCulture))));
}
