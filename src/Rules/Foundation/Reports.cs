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

/// <summary>A purchase with real money that was granted.</summary>
/// <param name="PaymentSystem">The store.</param>
/// <param name="PurchaseToken">The store's own id of the purchase.</param>
/// <param name="PurchaseProductId">The product's id at the store.</param>
/// <param name="GameProductId">The product's id in the game.</param>
/// <param name="Currency">Of <paramref name="GrossAmount"/>.</param>
/// <param name="GrossAmount">The price that the store showed.</param>
/// <param name="BaseCost">The product's price in the tables.</param>
/// <param name="CoinsBefore">The balance before the purchase.</param>
/// <param name="LastOpenVipTablePopupTicks">Local time; -1 when the VIP table was never opened.</param>
public sealed record RealPayment(
    string PaymentSystem, string PurchaseToken, string PurchaseProductId, string GameProductId,
    string Currency, double GrossAmount, double BaseCost, long CoinsBefore, long LastOpenVipTablePopupTicks);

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

    /// <summary>Coins and record of a purchase are there.</summary>
    public static Signal<RealPayment> Paid => Run.Paid;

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
        public Signal<RealPayment> Paid { get; } = new();
    }
}
