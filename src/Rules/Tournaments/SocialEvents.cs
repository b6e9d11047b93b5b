namespace Velmarin.Rules.Tournaments;

/// <summary>What happens in the tournaments.</summary>
public static class SocialEvents
{
    public static Signal<TournamentController> ON_PLAYER_ENTERED => Run.PlayerEntered;
    public static Signal<TournamentController> ON_PLAYER_LEFT => Run.PlayerLeft;

    /// <summary>Once a second, for each tournament.</summary>
    public static Signal<TournamentController> ON_TICK => Run.Tick;

    /// <summary>The opponents have played.</summary>
    public static Signal<TournamentController> ON_TOURNAMENT_UPDATE => Run.Update;
    public static Signal<TournamentController> ON_TOURNAMENT_FINISHED => Run.Finished;
    public static Signal<ESocialState> ON_STATE_CHANGED => Run.StateChanged;
    /// <summary>The player wants to choose a tournament: the lobby says so.</summary>
    public static Signal ON_SELECTION_WANTED => Run.SelectionWanted;
    public static Signal ON_INIT_COMPLETE => Run.InitComplete;

    /// <summary>A saved tournament can't be played.</summary>
    public static Signal ON_DATA_CORRUPTION => Run.DataCorruption;

    private static State Run => World.Current.Get<State>();

    private sealed class State
    {
        public Signal<TournamentController> PlayerEntered { get; } = new();
        public Signal<TournamentController> PlayerLeft { get; } = new();
        public Signal<TournamentController> Tick { get; } = new();
        public Signal<TournamentController> Update { get; } = new();
        public Signal<TournamentController> Finished { get; } = new();
        public Signal<ESocialState> StateChanged { get; } = new();
        public Signal SelectionWanted { get; } = new();
        public Signal InitComplete { get; } = new();
        public Signal DataCorruption { get; } = new();
    }
}
