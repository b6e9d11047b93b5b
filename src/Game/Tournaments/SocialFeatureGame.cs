using Velmarin.Game.Foundation;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Game.Tournaments;

/// <summary>What makes a machine a tournament's: the ranking above the reels, and spins that count in it.</summary>
public sealed class SocialFeatureGame : FeatureGame
{
    private const int RowsAbovePlayer = 2;
    private const float PoolSeconds = 1;
    private const int Hurry = 5;

    private int secondsLeft;

    public required TextHelper PrizePoolText { get; init; }
    public required Label TimerText { get; init; }
    public required RankingList Ranking { get; init; }

    /// <summary>From where a new level's reward stands else to its place above the ranking.</summary>
    public required Vector2 LevelUpOffset { get; init; }

    /// <summary>None where a machine runs without the game around it.</summary>
    private static SocialLogic? Logic => SocialManager.Instance?.Logic;

    /// <summary>After the end the result comes, and no spin is charged any more.</summary>
    public override bool CanSpin => Logic?.CanSpin ?? true;

    /// <summary>A tournament's bets are higher than others.</summary>
    public override bool KeepsChosenBet => false;

    /// <summary>The tournament that this machine belongs to.</summary>
    public string CurrentTournament { get; private set; } = "";

    public override void OnInit()
    {
        base.OnInit();
        CurrentTournament = engine.SlotsDefinition._SlotId;
        ListaTopScript.Instace?.HideLower(LevelUpOffset);
        engine.OnSpinStart.Add(OnSpinStart);
        engine.Book.Recorded.Add(OnWinRecorded);
        engine.OnWin.Add(OnWin);
        PlayerProfile.Writing.Add(Save);
        SocialEvents.ON_TICK.Add(OnTournamentTick);
        SocialEvents.ON_TOURNAMENT_UPDATE.Add(OnTournamentUpdate);
        if (Logic?.Data.Find(CurrentTournament) is not { } tournament)
            return;
        tournament.NameOpponents();
        PrizePoolText.SetNumber(tournament.GetJackpot());
        RedrawHeader(tournament);
        UpdatePlayers(tournament);
    }

    // The cycle goes on: a spin that was charged is paid, also when the time has run out meanwhile.
    public override void OnEnter()
    {
        base.OnEnter();
        CanContinue = true;
    }

    public override void OnDeinit()
    {
        engine.OnSpinStart.Remove(OnSpinStart);
        engine.Book.Recorded.Remove(OnWinRecorded);
        engine.OnWin.Remove(OnWin);
        PlayerProfile.Writing.Remove(Save);
        SocialEvents.ON_TICK.Remove(OnTournamentTick);
        SocialEvents.ON_TOURNAMENT_UPDATE.Remove(OnTournamentUpdate);
        Ranking.InfiniteScroller.DeInit();
        ListaTopScript.Instace?.ShowLower();
        base.OnDeinit();
    }

    private void OnSpinStart(MasterEngine.SpinType type) => Logic?.AddPlayerBet(engine.Bet);

    private void OnWinRecorded() => Logic?.PromisePlayerValue(engine.Book.Unpaid);

    private void OnWin(WinInfo win)
    {
        Logic?.AddPlayerValue(win.Win);
        if (win.Win <= 0 || Logic?.Data.Find(CurrentTournament) is not { } tournament || !UpdatePlayers(tournament))
            return;
        Ranking.BeatPlayer();
        SoundModelNew.Instance?.Play(UiSounds.Notice);
    }

    /// <summary>His bets count in the prize pool as soon as they are paid for good.</summary>
    private void Save() => Logic?.Save(CurrentTournament);

    private void OnTournamentTick(TournamentController tournament)
    {
        if (tournament.Data.Type != CurrentTournament || tournament.Data.CurrentState != ETournamentState.RUNNING)
            return;
        PrizePoolText.SetNumberWithAnimation(tournament.GetJackpot(), PoolSeconds);
        RedrawHeader(tournament);
        Ranking.Redraw();
    }

    private void OnTournamentUpdate(TournamentController tournament)
    {
        if (tournament.Data.Type == CurrentTournament)
            UpdatePlayers(tournament);
    }

    private void RedrawHeader(TournamentController tournament)
    {
        TimerText.Text = tournament.TimeLeft < 1 ? "FINISHED" : DateTimeHelper.FormatSimple(tournament.TimeLeft);
        var seconds = (int)tournament.TimeLeft;
        if (seconds != secondsLeft && seconds is > 0 and <= Hurry && Object.ActiveInScene)
            SoundModelNew.Instance?.Play(UiSounds.LastSeconds);
        secondsLeft = seconds;
    }

    private bool UpdatePlayers(TournamentController tournament)
    {
        var hasRisen = Ranking.Show(tournament.GetConnectedPlayers());
        Ranking.FollowPlayer(RowsAbovePlayer);
        return hasRisen;
    }
}
