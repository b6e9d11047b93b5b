/*
 * Checks the arithmetic behind tournaments: the first pool, the opponents, the place a player is
 * meant to reach, the open types, and the steering that leads him there. Tournaments are generated
 * through the data of a SocialRun, and some tests then drive TournamentSimulation directly. Places
 * count from 0, the first, and a wanted place is a share of the field from 0 to 1. The simulations
 * get random sources with fixed seeds, so their course can be repeated.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Tournaments;
using static Velmarin.Rules.Tests.Tournaments.SocialRun;

namespace Velmarin.Rules.Tests.Tournaments;

/// <summary>How a tournament is made, played and counted. Every step is in single precision.</summary>
public sealed class TournamentTests : IDisposable
{
    private readonly SocialRun run = new();

    public void Dispose() => run.Dispose();

    /// <summary>
    /// The expected pools contain the rounding of float: a hundredfold bet gives 46,759,996 and not
    /// 46,760,000. Reckoning in double would fail here.
    /// </summary>
    [Theory]
    [InlineData(50, 1_000, 467_599)] // one less than exact numbers give
    [InlineData(50, 100_000, 46_759_996)]
    public void The_first_pool_counts_on_the_players_bets(int players, long minBet, long pool) =>
        Assert.Equal(pool, run.Data.GetInitialJackpot(0.789f, players, minBet));

    /// <summary>
    /// After 18 solid ones the target sets the share of competitors, and the remainder is halved.
    /// For 50 players and 0.35: 49 - 18 = 31, of which 10.85 rounds to 11, and the other 20 make 10
    /// and 10.
    /// </summary>
    [Theory]
    [InlineData(50, 0.35f, 18, 11, 10, 10, 17)]
    [InlineData(100, 1, 18, 81, 0, 0, 99)]
    [InlineData(30, 0, 18, 0, 6, 5, 0)] // 5.5 becomes the even number
    public void Opponents_come_in_groups(int count, float target, int solid, int competition, int afk, int rest, int place)
    {
        var players = run.Data.GeneratePlayers(target, count, 1000);
        Assert.Equal(count, players.Count);
        Assert.True(players[^1].IsRealPlayer());
        // The target is a share of the last index: 0.35 of 49 is 17.15, so place 17.
        Assert.Equal(place, TournamentSimulation.GetTargetPos(new() { Players = players, Difficulty = target }));

        // The groups follow each other; each template is told by its bet, its first chance and its end.
        Assert.All(players[..solid], player => Assert.Equal((1000, 0), (player.CurrentBet, player.FromTime)));
        Assert.All(players.Slice(solid, competition), player => Assert.Equal((0.5f, true), (player.Difficulty, player.CurrentBet >= 1500)));
        Assert.All(players.Slice(solid + competition, afk), player => Assert.True(player.ActiveTime is 0.6f or 0.7f));
        Assert.All(players.Slice(solid + competition + afk, rest), player => Assert.Equal((EAiTypes.EASY, 1), (player.CurrentEAi, player.ActiveTime)));
        Assert.Equal(count - 1, solid + competition + afk + rest);
    }

    /// <summary>
    /// Without any history the wanted place is 0.5 to 1.5 times the given 0.35, which is 0.175 to
    /// 0.525.
    /// </summary>
    [Theory]
    [InlineData("", "", "", 0.175f, 0.525f)]
    [InlineData("0.1 0 0.15", "0.9", "0.9", 0.1f, 0.1f)] // the planned places of a beginner come first
    [InlineData("", "0.4 0.5 0.6", "0.3 0.3 0.3", 0, 0.1f)] // never a good one: now he gets one
    [InlineData("", "0.05 0.2", "0.35 0.5", 0.1f, 0.7f)] // 0.5 to 1.5 times 0.8, at most 1, less 0.3
    [InlineData("", "0.05 0.9", "0.35 0.5", 0.05f, 0.15f)]
    public void The_wanted_place_follows_from_the_last_ones(string planned, string places, string targets, float from, float to)
    {
        var history = SocialHelper.FindHistory(Junior)!;
        (history.OnBoardingPositions, history.LastPositionsHistory, history.DifficultyHistory) = (Read(planned), Read(places), Read(targets));
        // Asking doesn't use up a planned place: in the second row all 300 calls give the same
        // 0.1.
        var drawn = Enumerable.Range(0, 300).Select(_ => SocialHelper.GetTournamentDifficulty(Junior, 0.35f)).ToList();
        // The draws have to stay within the range and also reach its lowest and highest tenth. For
        // 0.175 to 0.525 the least must be at most 0.21 and the greatest at least 0.49. The tiny
        // margin is for float rounding.
        Assert.InRange(drawn.Min(), from - 1e-5f, from + (to - from) * 0.1f + 1e-5f);
        Assert.InRange(drawn.Max(), to - (to - from) * 0.1f - 1e-5f, to + 1e-5f);

        static List<float> Read(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(float.Parse)];
    }

    [Fact]
    public void Most_opponents_come_early()
    {
        var starts = Enumerable.Range(0, 5000).Select(_ => SocialHelper.GetRegistrationCurve(-1)).ToList();
        Assert.All(starts, start => Assert.InRange(start, 0, 1));
        // The starts lie on a coarse grid, so 5,000 draws give at most 101 different values.
        Assert.InRange(starts.Distinct().Count(), 80, 101);
        // An even spread would average 0.5; this much lower mean shows that most come early.
        Assert.InRange(starts.Average(), 0.19, 0.24);
    }

    /// <summary>
    /// The three highest types that the level allows; Junior drops out at 50 although its own level
    /// is reached.
    /// </summary>
    [Theory]
    [InlineData(1, Veteran, Novice, Junior)]
    [InlineData(50, Expert, Veteran, Novice)]
    [InlineData(500, Grandmaster, Master, Expert)]
    public void The_level_opens_three_types(int level, params string[] types)
    {
        PlayerProfile.Current.PlayerLevel = level;
        run.Data.Regenerate();
        Assert.Equal(types.Order(), run.Data.Tournaments.Select(tournament => tournament.Data.Type).Order());
    }

    [Fact]
    public void A_fourth_type_stays_while_the_player_has_points_in_it()
    {
        // The points are what keeps Junior: level 50 by itself opens only Expert, Veteran and
        // Novice.
        run[Junior].GetPlayer().Value = 1_000_000;
        PlayerProfile.Current.PlayerLevel = 50;
        run.Data.Regenerate();
        Assert.Equal([Expert, Junior, Novice, Veteran], run.Data.Tournaments.Select(tournament => tournament.Data.Type).Order());
    }

    [Fact]
    public void Time_and_prizes_are_counted_in_steps_and_shares()
    {
        var tournament = run[Junior];
        Assert.Equal((782, 391), (tournament.FloatToStepsNormalized(1), tournament.FloatToStepsNormalized(0.5f)));
        // StepsDue takes the time left and not the time gone: the full 1,800 seconds mean no step
        // yet, 0 means all 782.
        Assert.Equal((0, 782), (TournamentSimulation.StepsDue(tournament.Data, 1800, 2.3f), TournamentSimulation.StepsDue(tournament.Data, 0, 2.3f)));
        tournament.TimeLeft = 1350;
        // Despite the name this is the part already gone: (1,800 - 1,350) / 1,800 = 0.25.
        Assert.Equal(0.25f, tournament.GetRemainingTimeNormalized());

        var pool = tournament.GetJackpot();
        var player = tournament.GetPlayer();
        player.TotalBet = 1_000_000;
        // The pool grows by 1.7 percent of the player's bets: 17,000 for 1,000,000.
        Assert.Equal(pool + 17_000, tournament.GetJackpot());
        Assert.Equal(0, player.GetJackpotWin());
        player.Value = 250_000;
        // Prizes go by place, so the list has to be ranked after the value is changed by hand.
        // First place then takes half the pool.
        tournament.Data.Rank();
        Assert.Equal((25, (pool + 17_000) / 2), (player.GetPoints(), player.GetJackpotWin()));
        Assert.Equal(0, tournament.GetJackpot(tournament.Data.Players[10]));
    }

    /// <summary>All at one half; who stands between the player and his place is held back or helped.</summary>
    [Theory]
    [InlineData(10, 10, "")]
    [InlineData(20, 10, "0-19 0.4875")]
    [InlineData(3, 10, "4-9 0.5125, 11-29 0.5125")]
    public void Opponents_are_steered_around_the_player(int own, int target, string changed)
    {
        // The index in the list is the place. Only the first opponent stops early, at 0.4, which
        // the end of the test relies on.
        var players = Enumerable.Range(0, 30).Select(i => new PlayerData
        {
            CurrentEAi = i == own ? EAiTypes.PLAYER : EAiTypes.NORMAL,
            Difficulty = 0.5f,
            FromTime = 0.1f,
            ActiveTime = i == 0 ? 0.4f : 1,
        }).ToList();
        // Divided by 29, the last index, so that the simulation comes back to exactly the wanted
        // place.
        var simulation = new TournamentSimulation(
            new() { Players = players, Difficulty = target / 29f }, AllDefinitions.Social.AiBrain(), 2.3f, new RandomSource(1));
        simulation.UpdatePlayersInTournament(0.05f, -1); // nobody has started
        Assert.All(players, player => Assert.Equal(0.5f, player.Difficulty));

        // All have started by now. A player at 20 who belongs at 10 has those ahead of him lowered
        // by 2.5 percent, to 0.4875; one at 3 has those behind him raised, except the one at place
        // 10.
        simulation.UpdatePlayersInTournament(0.2f, -1);
        var runs = new List<(int From, int To, float Chance)>();
        for (var i = 0; i < 30; i++)
        {
            if (players[i].Difficulty == 0.5f)
                continue;
            // A change right next to the last one lengthens its range, so the result reads like
            // the expected text.
            if (runs is [.., var last] && last.To == i - 1)
                runs[^1] = last with { To = i };
            else
                runs.Add((i, i, players[i].Difficulty));
        }

        Assert.Equal(changed, string.Join(", ", runs.Select(run => $"{run.From}-{run.To} {run.Chance}")));
        for (var i = 0; i < 100; i++)
            simulation.UpdatePlayersInTournament(0.5f, -1); // the first one has stopped by now
        // However often the steering repeats, the chance stays within 0.25 and 1.
        Assert.All(players, player => Assert.InRange(player.Difficulty, 0.25f, 1));
        if (own == 20)
            Assert.Equal((0.4875f, 0.25f), (players[0].Difficulty, players[1].Difficulty));
    }

    /// <summary>A player of average luck, who wins 19 of 20 coins that he bets, ends about where he was meant to.</summary>
    [Fact]
    public void Over_a_thousand_tournaments_the_player_ends_where_he_is_led()
    {
        var ends = new (float Target, float End)[1000];
        var tournaments = new TournamentDataVo[ends.Length];
        // Generated one after another, because each takes its target from the shared history: ten
        // targets from 0 to 0.9, a hundred tournaments for each.
        for (var i = 0; i < ends.Length; i++)
        {
            SocialHelper.FindHistory(Junior)!.OnBoardingPositions = [i % 10 / 10f];
            tournaments[i] = run.Data.GenerateTournament(AllDefinitions.Social.Tournaments()[0]).Data;
        }

        var wins = run.Data.GloabalAi;
        // Each round has its own data, its own seed and its own slot in the array, so the outcome
        // doesn't depend on the order of the threads.
        Parallel.For(0, ends.Length, i =>
        {
            var (data, random) = (tournaments[i], new RandomSource((ulong)i));
            var player = data.Players.Find(each => each.IsRealPlayer())!;
            var simulation = new TournamentSimulation(data, wins, 2.3f, random);
            for (var left = data.TimerLength; left > 0; left -= 2.3f)
            {
                // Wins in 19 of 100 spins, five times the bet on average: 0.19 x 5 = 0.95 of what
                // is bet.
                player.Value += random.Double() < 0.19 ? 100_000 * random.Int(1, 10) : 0;
                simulation.UpdateTournament(left);
            }

            // The simulation keeps the list in order of place, so the index is the place reached,
            // here as a share of the field.
            ends[i] = (data.Difficulty, data.Players.IndexOf(player) / (float)data.Players.Count);
        });

        // The limits are wider below the target than above it: for 0.5 the average may lie between
        // 0.38 and 0.53.
        foreach (var led in ends.GroupBy(end => end.Target))
            Assert.InRange(led.Average(end => end.End), led.Key * 0.8f - 0.02f, led.Key + 0.03f);
    }
}
