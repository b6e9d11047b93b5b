using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tournaments;

/// <summary>
/// The clock of the tournaments: once a second each goes on from its last spin to the prize and to the next tournament. The
/// opponents play in the background, on copies.
/// </summary>
public sealed class SocialJob
{
    private const string Queue = "tournaments";
    private const double TickSeconds = 1;

    private readonly SocialLogic logic;
    private readonly double startTime = World.Current.Clock.RealTime;
    private readonly List<string> workerQueue = [];
    private double lastTick = World.Current.Clock.RealTime;
    private bool isWorking;
    private string topTournament = "";

    internal SocialJob(SocialLogic logic) => this.logic = logic;

    /// <summary>The result that the player is looking at.</summary>
    public TournamentClaim? OpenClaim { get; private set; }

    private List<TournamentController> Tournaments => logic.Data.Tournaments;

    /// <summary>Seconds; 0 without a running timer.</summary>
    public static float GetRemainingTime(TournamentController tournament)
    {
        var timer = tournament.GetTimerId();
        return TimeManager.Instance.IsRunning(timer) ? Math.Max(0, TimeManager.Instance.GetTimerInfoExpireteTimeFormatFloat(timer)) : 0;
    }

    public void Update()
    {
        var now = World.Current.Clock.RealTime;
        if (now - lastTick > TickSeconds)
        {
            lastTick = now;
            Tick();
        }

        WorkerUpdate();
    }

    /// <summary>Somebody begins to look: the next tick comes with the next frame, so that he sees the present.</summary>
    public void TickSoon() => lastTick = double.NegativeInfinity;

    /// <summary>Has the opponents play up to the present.</summary>
    public void UpdateTournamentAsync(TournamentController tournament)
    {
        if (!workerQueue.Contains(tournament.Data.Type))
            workerQueue.Add(tournament.Data.Type);
    }

    /// <summary>Just after the start no result is shown.</summary>
    public bool IsInSafeZone() => World.Current.Clock.RealTime < startTime + AllDefinitions.Social.WIN_POPUP_SAFE_ZONE;

    /// <summary>The highest type that has a tournament; an empty text when there is none.</summary>
    public string GetTopTournamentType() =>
        AllDefinitions.Social.Tournaments().FindLast(setup => logic.Data.Find(setup.TournamentType) is not null)?.TournamentType
        ?? Tournaments.LastOrDefault()?.Data.Type ?? "";

    private void Tick()
    {
        for (var i = 0; i < Tournaments.Count; i++)
        {
            var tournament = Tournaments[i];
            tournament.TimeLeft = GetRemainingTime(tournament);
            SocialEvents.ON_TICK.Dispatch(tournament);
            switch (tournament.Data.CurrentState)
            {
                case ETournamentState.CLAIMED:
                    var isOnlyOne = Tournaments.TrueForAll(other => other.Data.CurrentState != ETournamentState.RUNNING);
                    if (logic.ResetTournament(tournament, randomizeLength: isOnlyOne) is not { } next)
                        continue; // everything rests until the next event
                    tournament = next;
                    break;

                case ETournamentState.FINISHED:
                    if (IsBehind(tournament))
                        UpdateTournamentAsync(tournament);
                    else if (CanClaim() && TryClaimTournament(tournament))
                        return;
                    continue;

                case ETournamentState.RUNNING when tournament.TimeLeft == 0 && !IsBehind(tournament):
                    tournament.Data.CurrentState = ETournamentState.FINISHED;
                    SocialEvents.ON_TOURNAMENT_FINISHED.Dispatch(tournament);
                    tournament.Save(); // from here on the result stands, whatever happens to the game
                    break;
            }

            if (IsWatched(tournament) && !tournament.IsUpToDate())
                UpdateTournamentAsync(tournament);
        }
    }

    /// <summary>The player has a place in it, and the opponents haven't played to the end.</summary>
    private static bool IsBehind(TournamentController tournament) => tournament.IsUserPlaying() && !tournament.IsUpToDate();

    /// <summary>Somebody may look at the tournament, or depends on it.</summary>
    private bool IsWatched(TournamentController tournament)
    {
        var type = tournament.Data.Type;
        switch (logic.State)
        {
            case ESocialState.SELECTING:
                return true;

            case ESocialState.RUNNING when type == logic.CurrentTournament:
                if (tournament.Data.CurrentState == ETournamentState.FINISHED)
                {
                    logic.SwitchState(ESocialState.FINISHED);
                    return false;
                }

                return true;

            case ESocialState.IDLE:
                if (topTournament.Length == 0)
                    topTournament = GetTopTournamentType();
                return type == topTournament || tournament.IsUserPlaying();

            default:
                return tournament.IsUserPlaying();
        }
    }

    private bool CanClaim() => OpenClaim is null && !IsInSafeZone()
        && logic.Screens.OpenPopups <= (logic.State == ESocialState.SELECTING ? 1 : 0);

    /// <summary>Shows the result. False when there is none to show, or a spin must end first: then the next tick tries again.</summary>
    private bool TryClaimTournament(TournamentController tournament)
    {
        var data = tournament.Data;
        var shown = logic.Screens.ShownMachine;
        var isInside = shown == data.Type;
        data.Rank();
        var prize = tournament.GetPlayer().GetJackpotWin();
        if (!isInside && prize <= 0)
        {
            data.CurrentState = ETournamentState.CLAIMED;
            tournament.Save();
            return true;
        }

        if (!logic.Screens.IsIdle)
            return false;
        data.CurrentState = ETournamentState.CLAIMING;
        OpenClaim = new(tournament, prize, closed: () => OpenClaim = null);
        TournamentReminder.Update(Tournaments); // he sees it: no notice has to tell him
        logic.Screens.ShowResult(OpenClaim);
        return true;
    }

    private void WorkerUpdate()
    {
        if (isWorking || workerQueue.Count == 0)
            return;
        var tournament = logic.Data.Find(workerQueue[0]);
        workerQueue.RemoveAt(0);
        if (tournament is not null)
            Start(tournament);
    }

    private void Start(TournamentController tournament)
    {
        var (timeLeft, stepSeconds) = (tournament.TimeLeft, AllDefinitions.Social.JACKPOT_SOCIAL_PLAYER_UPDATE);
        var (copy, places) = Copy(tournament.Data);
        var simulation = new TournamentSimulation(copy, logic.Data.GloabalAi, stepSeconds, new RandomSource(SocialHelper.Chance.Next()));
        isWorking = tournament.WorkInProgress = true;
        World.Current.Jobs.Run(_ => simulation.UpdateTournament(timeLeft), job =>
        {
            isWorking = tournament.WorkInProgress = false;
            if (job.Error is not null)
                World.Current.Log.Error($"Tournament {tournament.Data.Type}: {job.Error}");
            else if (Tournaments.Contains(tournament))
                Merge(tournament, copy, places, job.Result);
        }, Queue);
    }

    /// <summary>A record that belongs to the job alone, and who is who in it.</summary>
    private static (TournamentDataVo Copy, Dictionary<PlayerData, PlayerData> Originals) Copy(TournamentDataVo data)
    {
        var originals = new Dictionary<PlayerData, PlayerData>(data.Players.Count);
        var copy = new TournamentDataVo { TimerLength = data.TimerLength, Step = data.Step, Difficulty = data.Difficulty };
        foreach (var player in data.Players)
        {
            var twin = new PlayerData
            {
                Value = player.Value,
                CurrentEAi = player.CurrentEAi,
                Difficulty = player.Difficulty,
                CurrentBet = player.CurrentBet,
                TotalBet = player.TotalBet,
                ActiveTime = player.ActiveTime,
                FromTime = player.FromTime,
                LastValue = player.LastValue,
            };
            copy.Players.Add(twin);
            originals.Add(twin, player);
        }

        return (copy, originals);
    }

    /// <summary>Takes over how the opponents have played. What the player won and bet meanwhile stays.</summary>
    private static void Merge(TournamentController tournament, TournamentDataVo copy, Dictionary<PlayerData, PlayerData> originals, bool changed)
    {
        var data = tournament.Data;
        (data.Step, tournament.Changed) = (copy.Step, changed);
        if (!changed)
            return;
        data.Players.Clear();
        foreach (var twin in copy.Players)
        {
            var player = originals[twin];
            player.LastValue = twin.LastValue;
            if (!player.IsRealPlayer())
                (player.Value, player.TotalBet, player.Difficulty) = (twin.Value, twin.TotalBet, twin.Difficulty);
            data.Players.Add(player);
        }

        data.Rank();
        SocialEvents.ON_TOURNAMENT_UPDATE.Dispatch(tournament);
    }
}
