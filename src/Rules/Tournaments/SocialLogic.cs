using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Tournaments;

/// <summary>Where the player is, as the tournaments see it.</summary>
public enum ESocialState
{
    NOT_INITIALIZED = 0,
    IDLE = 1,
    SELECTING = 2,
    RUNNING = 3,

    /// <summary>Still at the machine of a tournament that is over.</summary>
    FINISHED = 4,
}

/// <summary>The whole system of tournaments, to which the screens are joined by <see cref="ISocialScreens"/>.</summary>
public sealed class SocialLogic
{
    public SocialLogic(ISocialScreens screens)
    {
        Screens = screens;
        Job = new(this);
        Data = new(this);
    }

    public ISocialScreens Screens { get; }
    public SocialData Data { get; }
    public SocialJob Job { get; }
    public ESocialState State { get; private set; }

    /// <summary>The type that the player entered last; empty when there is none.</summary>
    public string CurrentTournament { get; private set; } = "";

    /// <summary>To be asked before a bet is charged: after the end no spin counts.</summary>
    public bool CanSpin => State == ESocialState.RUNNING && Data.Find(CurrentTournament) is { TimeLeft: > 0 };

    /// <summary>Loads the tournaments. The balance tables and the catalogue are there.</summary>
    public void Init()
    {
        Data.Init();
        SocialTracking.Start();
        LiveOpsService.NewEventSignal.Add(ForgetPlayed);
    }

    /// <summary>For each frame.</summary>
    public void Update()
    {
        if (State == ESocialState.NOT_INITIALIZED)
        {
            SwitchState(ESocialState.IDLE);
            SocialEvents.ON_INIT_COMPLETE.Dispatch();
            Job.TickSoon();
        }

        Job.Update();
    }

    public void SwitchState(ESocialState newState)
    {
        if (State == newState)
            return;
        State = newState;
        SocialEvents.ON_STATE_CHANGED.Dispatch(newState);
        if (newState == ESocialState.IDLE)
            TournamentReminder.Update(Data.Tournaments);
    }

    /// <summary>A spin of the player begins in the tournament that he entered.</summary>
    public void AddPlayerBet(long bet)
    {
        if (Data.Find(CurrentTournament) is not { } tournament)
            return;
        tournament.Data.SpinsCount++;
        tournament.Data.Left = (int)MathF.Round(tournament.TimeLeft);
        tournament.GetPlayer().TotalBet += bet;
    }

    /// <summary>His spin will bring so much, unless he gambles.</summary>
    public void PromisePlayerValue(long win)
    {
        if (Data.Find(CurrentTournament) is not { } tournament || tournament.Data.Promised == win)
            return;
        tournament.Data.Promised = win;
        tournament.Save();
    }

    /// <summary>His spin is over. When he has won, he takes his new place at once.</summary>
    public void AddPlayerValue(long win)
    {
        if (Data.Find(CurrentTournament) is not { } tournament)
            return;
        tournament.Data.Promised = 0;
        if (win <= 0)
            return;
        tournament.GetPlayer().Value += win;
        tournament.Data.Rank();
    }

    /// <summary>For the end of each spin.</summary>
    public void Save(string tournamentType) => Data.Find(tournamentType)?.Save();

    public void ShowSelection()
    {
        Screens.ShowSelection();
        SwitchState(ESocialState.SELECTING);
        Job.TickSoon();
    }

    /// <summary>Takes the player to the machine, unless the time has run out.</summary>
    public void ShowTournament(string type)
    {
        CurrentTournament = type;
        if (Data.Find(type) is not { } tournament || SlotsFactory.GetDefinition(type) is not { } machine
            || !TimeManager.Instance.IsRunning(tournament.GetTimerId()))
        {
            return;
        }

        (SlotsFactory.ChosenMachine, SlotsFactory.OpeningBet) = (machine, SocialHelper.GetMinBet(type));
        tournament.TimeLeft = SocialJob.GetRemainingTime(tournament);
        Screens.ShowMachine(machine);
        SwitchState(ESocialState.RUNNING);
        SocialEvents.ON_PLAYER_ENTERED.Dispatch(tournament);
    }

    /// <summary>Takes the player back to the lobby and the choice.</summary>
    public void ExitTournament()
    {
        if (CurrentTournament.Length == 0)
            return;
        if (Data.Find(CurrentTournament) is { } tournament)
            SocialEvents.ON_PLAYER_LEFT.Dispatch(tournament);
        CurrentTournament = "";
        SwitchState(ESocialState.SELECTING); // first: the lobby that comes doesn't open the choice too
        Screens.ShowLobby();
        ShowSelection();
    }

    /// <summary>Puts a new tournament with a running timer in the place of a claimed one. None when the event leaves no time for it.</summary>
    public TournamentController? ResetTournament(TournamentController tournament, bool randomizeLength)
    {
        var progress = SocialHelper.GetInitialLength(tournament.Data, randomizeLength);
        if (progress <= 0)
            return null;
        Data.Tournaments.RemoveAll(other => other.Data.Type == tournament.Data.Type);
        Data.Regenerate();
        var next = Data.Find(tournament.Data.Type);
        next?.SetupTimer(progress);
        return next;
    }

    /// <summary>The lobby is on the screen.</summary>
    public void LobbyShown()
    {
        if (State == ESocialState.RUNNING)
            ShowSelection();
        else if (State == ESocialState.FINISHED)
            SwitchState(ESocialState.IDLE);
    }

    /// <summary>The city is on the screen.</summary>
    public void CityShown()
    {
        if (State is ESocialState.RUNNING or ESocialState.FINISHED)
            SwitchState(ESocialState.IDLE);
    }

    /// <summary>The choice of tournaments has gone.</summary>
    public void SelectionClosed()
    {
        if (State == ESocialState.SELECTING)
            SwitchState(ESocialState.IDLE);
    }

    /// <summary>The result has gone. Who is at that tournament's machine has nothing left to do there.</summary>
    public void ResultClosed(TournamentClaim claim)
    {
        if (Screens.ShownMachine == claim.Tournament.Data.Type)
            ExitTournament();
    }

    private static void ForgetPlayed()
    {
        PlayerProfile.Current.TournamentsPlayedPerLiveOps = 0;
        PlayerProfile.MarkChanged();
    }
}
