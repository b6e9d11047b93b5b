namespace Velmarin.Rules.Foundation;

public enum MiniEventAnalayticsType
{
    Started = 0,
    Click = 1,
}

public enum LiveOpsAnalayticsType
{
    Seen = 0,
    Started = 1,
    Played = 2,
    Finished = 3,
}

/// <summary>What the rules have to report. Analytics listens; without it nothing is lost but the report.</summary>
public static class Reports
{
    /// <summary>Something that must not happen: "Class/Method/ error: …". The log has it already.</summary>
    public static Signal<string> Failed => Run.Failed;

    /// <summary>"Class/Method" of a pressed button's handler.</summary>
    public static Signal<string> ButtonClicked => Run.ButtonClicked;

    /// <summary>The player's test group, or the change to another one.</summary>
    public static Signal<string> GroupChosen => Run.GroupChosen;

    /// <summary>What happened, and the event's id.</summary>
    public static Signal<MiniEventAnalayticsType, string> MiniEvent => Run.MiniEvent;

    /// <summary>What happened, the event's machine, and the player's progress in it.</summary>
    public static Signal<LiveOpsAnalayticsType, string?, float> LiveOps => Run.LiveOps;

    /// <summary>The ride record is about to begin a new game session.</summary>
    public static Signal GameSessionEnds => Run.GameSessionEnds;

    private static State Run => World.Current.Get<State>();

    public static void Fail(string text)
    {
        World.Current.Log.Error("Log e: " + text);
        Failed.Dispatch(text);
    }

    private sealed class State
    {
        public Signal<string> Failed { get; } = new();
        public Signal<string> ButtonClicked { get; } = new();
        public Signal<string> GroupChosen { get; } = new();
        public Signal<MiniEventAnalayticsType, string> MiniEvent { get; } = new();
        public Signal<LiveOpsAnalayticsType, string?, float> LiveOps { get; } = new();
        public Signal GameSessionEnds { get; } = new();
    }
}
