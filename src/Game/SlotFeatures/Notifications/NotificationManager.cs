/*
 * Keeps waiting and shown notices in one list, told apart by IsActive. QueueNotification adds a
 * notice, the timed UpdateNotifications opens the next one that has room, and Tick closes and
 * removes those whose time or view is gone. The first instance created registers itself in
 * World.Current, loads the saved list and starts the updates. Jackpot restarts and the player's
 * own wins both come in through Tell, which gives them their conditions.
 */
using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Shows notices within the game: each waits until its conditions hold and there is room. At most one opens in a second.</summary>
public sealed class NotificationManager : Component
{
    public const string NOTIFICATION_SAVE_ID = "Notifications";
    /// <summary>
    /// Tick takes 1 off StayTime at each update, so StayTime counts in seconds only while this is
    /// 1.
    /// </summary>
    public const float NOTIFICATION_UPDATE_INTERVAL = 1;

    /// <summary>
    /// Filled and emptied within one Tick, so it is empty between updates.
    /// </summary>
    private readonly List<NotificationVo> closed = [];

    /// <summary>None before it is made.</summary>
    public static NotificationManager? Instance => World.Current.Peek<NotificationManager>();

    /// <summary>Makes the views of jackpot notices.</summary>
    public required JackpotNotification JackpotNotificationTemplate { get; init; }

    /// <summary>In the order in which they came.</summary>
    public List<NotificationVo> NotificationList { get; private set; } = [];

    public Signal<NotificationVo> ON_NOTIFICATION_QUEUED { get; } = new();
    public Signal<NotificationVo> ON_NOTIFICATION_OPENED { get; } = new();
    public Signal<NotificationVo> ON_NOTIFICATION_CLOSED { get; } = new();

    /// <summary>Adds a notice, unless as many that tell the same are listed already.</summary>
    public void QueueNotification(
        NotificationVo notification, List<NotifCondition> conditions, int maxQueued, int maxPerScreen, float stayTime, bool saveToProfile)
    {
        // Equals compares the type, and for jackpots the JackpotID too. Shown notices count as
        // well as waiting ones: with maxQueued 1, a second notice of a jackpot is dropped until
        // the first has been removed.
        if (NotificationList.FindAll(notification.Equals).Count >= maxQueued)
            return;
        (notification.IsActive, notification.TargetGo) = (false, null);
        (notification.MaxPerScreen, notification.StayTime) = (maxPerScreen, stayTime);
        (notification.SaveToProfile, notification.Conditions) = (saveToProfile, conditions);
        NotificationList.Add(notification);
        ON_NOTIFICATION_QUEUED.Dispatch(notification);
        Save();
    }

    public void Clear()
    {
        NotificationList.Clear();
        LocalStorage.Clear(NOTIFICATION_SAVE_ID);
    }

    /// <summary>Those that are shown, or wait, and may be seen now.</summary>
    public List<NotificationVo> GetNotifications(bool isActive) =>
        NotificationList.FindAll(notification => notification.IsActive == isActive && IsScreenAllowed(notification));

    /// <summary>
    /// A notice without conditions is allowed everywhere, since TrueForAll holds for an empty list.
    /// </summary>
    public static bool IsScreenAllowed(NotificationVo notification) => notification.Conditions.TrueForAll(condition => condition.IsTrue());

    protected override void HandleCreated()
    {
        base.HandleCreated();
        // A further instance stays unregistered: it loads nothing, and gets neither updates nor
        // jackpot restarts.
        if (Instance is not null)
            return;
        World.Current.Set(this);
        NotificationList = LocalStorage.Load<List<NotificationVo>>(NOTIFICATION_SAVE_ID) ?? [];
        // A notice that was saved while shown has to wait anew, because DequeueNotification takes
        // waiting ones only.
        foreach (var notification in NotificationList)
            notification.IsActive = false;
        CallBackManager.Instance.AddUpdate(UpdateNotifications, NOTIFICATION_UPDATE_INTERVAL);
        JackpotManazer.Restarts.Add(TellJackpot);
        UserModel.Instance.SIGNAL_PROFILE_CLEARED.Add(Clear);
    }

    private void UpdateNotifications()
    {
        if (NotificationList.Count == 0)
            return;
        if (DequeueNotification() is { } next)
        {
            next.IsActive = true;
            if (next is NotificationVo.JackpotNotificationVo jackpot)
                next.TargetGo = JackpotNotificationTemplate.ShowNotification(jackpot);
            // Listeners run before Tick, so they can still set TargetGo. A notice that has no view
            // by then is closed in this same update.
            ON_NOTIFICATION_OPENED.Dispatch(next);
        }

        Tick();
    }

    private NotificationVo? DequeueNotification()
    {
        // Notices whose conditions fail now are left out, so one that is held back does not block
        // those behind it.
        var waiting = GetNotifications(isActive: false);
        if (waiting.Count == 0)
            return null;
        var shown = GetNotifications(isActive: true);
        // The first notice shown sets the limit. If its MaxPerScreen is 3 and two are shown, there
        // is room when a waiting one has its type; with three shown there is none.
        var hasRoom = shown.Count == 0 || (shown.Count < shown[0].MaxPerScreen && waiting.Exists(next => next.GetType() == shown[0].GetType()));
        return hasRoom ? waiting[0] : null;
    }

    private void Tick()
    {
        // A shown notice whose conditions fail at the moment is passed over: its time stands
        // still, and it is not closed before they hold again.
        foreach (var notification in GetNotifications(isActive: true))
        {
            // Zero is tested before the time goes down. A notice with a view and a StayTime of 3
            // goes to 2 in the update that opens it, then to 1 and 0, and is closed in the third
            // update after its opening.
            if (notification.StayTime == 0 || notification.TargetGo is null or { IsDestroyed: true })
                closed.Add(notification);
            // -1 is left alone, so such a notice ends only with its view. Max keeps a broken
            // number from slipping past the test for zero: 0.5 becomes 0, not -0.5.
            if (notification.StayTime > -1)
                notification.StayTime = Math.Max(0, notification.StayTime - 1);
        }

        foreach (var notification in closed)
        {
            ON_NOTIFICATION_CLOSED.Dispatch(notification);
            // A view that left by itself is destroyed already; one whose time ran out still has to
            // go.
            if (notification.TargetGo is { IsDestroyed: false } view)
                view.Destroy();
            NotificationList.Remove(notification);
            Save();
        }

        closed.Clear();
    }

    /// <summary>The player has won a jackpot, and has seen its sum. That is always told.</summary>
    public void TellWin(string jackpotId, long coins) => Tell(new() { JackpotID = jackpotId, WinBase = coins, IsOwnWin = true }, maxQueued: int.MaxValue);

    /// <summary>
    /// With a limit of 1, a restart adds nothing while any notice of that jackpot is listed, the
    /// player's own win included.
    /// </summary>
    private void TellJackpot(JackpotRestart restart) => Tell(new() { JackpotID = restart.JackpotId, WinBase = restart.WinBase, IsExpired = restart.IsExpired }, maxQueued: 1);

    /// <summary>Not over a window, nor on an event's machine.</summary>
    private void Tell(NotificationVo.JackpotNotificationVo notice, int maxQueued) => QueueNotification(
        notice,
        [
            new NotifCondition { Type = EConditionType.IsScreen }, // whichever it is, without a window
            .. from machine in SlotsFactory.DefinitionsList
               where LiveOpsItems.IsEventMachine(machine)
               select new NotifCondition { Type = EConditionType.IsNotSlotDef, Value = machine._SlotId },
        ],
        maxQueued, maxPerScreen: 3, stayTime: -1, saveToProfile: false);

    /// <summary>
    /// Replaces the whole saved list with the flagged notices. Those from Tell are not flagged, so
    /// they do not outlast the session.
    /// </summary>
    private void Save() => LocalStorage.Save(NotificationList.FindAll(notification => notification.SaveToProfile), NOTIFICATION_SAVE_ID);
}
