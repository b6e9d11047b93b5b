/*
 * Shows a row of days to sign and a set of rewards for time played, each group with its own
 * button. SignInDays and OnlineTime hold the state: Sign and Claim change it there, redraw, and
 * only then ask the controller for the reward. Between clicks, Step keeps the countdown current.
 * DailyItem and OnlineItem only display what they are handed.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>Seven days to sign, and rewards for the time in the game.</summary>
public sealed class DailyLogin : CashoutPopup
{
    public const string Path = "Prefabs/Cashout/DailyLogin";

    /// <summary>
    /// The seconds last drawn; Step compares against it, so labels are rebuilt when the second
    /// changes and not at every step.
    /// </summary>
    private int shownSeconds = -1;

    public required Button BtnSign { get; init; }
    public required Button BtnClaim { get; init; }
    public required DailyItem[] DayItems { get; init; }
    public required OnlineItem[] OnlineItems { get; init; }
    public required ImageGraphic Progress { get; init; }
    public required Label OnlineCountdown { get; init; }

    public override void Refresh()
    {
        // The length of this array drives the loop, so DayItems needs at least as many entries, in
        // the same order.
        var days = SignInDays.Check();
        for (var day = 0; day < days.Length; day++)
            DayItems[day].Show(days[day]);
        // IndexOf gives -1 when no day is ready, which turns the button off.
        BtnSign.Interactable = Array.IndexOf(days, SignInDay.Ready) >= 0;
        RefreshTimer();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BtnSign.OnClick(this, Sign);
        BtnClaim.OnClick(this, Claim);
    }

    protected override void Step()
    {
        base.Step();
        var time = OnlineTime.Instance;
        // Once a reward is ready the button is on and there is no countdown to update, so the
        // timer part rests until Claim redraws it.
        if (!BtnClaim.Interactable && time.IsMeasured && time.SecondsLeft != shownSeconds)
            RefreshTimer();
    }

    // The day is signed before the reward is asked for: a kill between the two never signs it twice.
    private void Sign()
    {
        if (!SignInDays.Sign())
            return;
        Refresh();
        Controller.PaypalReward("SignPP");
    }

    private void Claim()
    {
        // The reward is asked for only if Collect returns true, and after it, in the same order as
        // in Sign.
        if (!OnlineTime.Instance.Collect())
            return;
        Refresh();
        Controller.AmazonReward("OnlineAM");
    }

    private void RefreshTimer()
    {
        var time = OnlineTime.Instance;
        var isReady = false;
        for (var i = 0; i < OnlineItems.Length; i++)
        {
            OnlineItems[i].Show(time.MinutesOf(i), time.IsReady(i), time.IsCollected(i));
            // One ready reward is enough to turn the button on, whatever the others say.
            isReady |= time.IsReady(i);
        }

        Progress.FillAmount = time.Progress;
        BtnClaim.Interactable = isReady;
        shownSeconds = time.SecondsLeft;
        // 125 seconds left reads 02:05. Minutes are not split into hours, so 3600 seconds would
        // read 60:00.
        OnlineCountdown.Text = isReady || !time.IsMeasured
            ? "CLAIM"
            : $"<color=#FFF300>{shownSeconds / 60:00}:{shownSeconds % 60:00}</color>  CLAIM";
    }
}

/// <summary>A day to sign.</summary>
public sealed class DailyItem : Component
{
    public required ImageGraphic Background { get; init; }
    public required Sprite DoneSprite { get; init; }
    public required Sprite ActiveSprite { get; init; }
    public required Sprite NotyetSprite { get; init; }

    /// <summary>Shown while it can be signed.</summary>
    public required SceneObject StarEffect { get; init; }
    public required SceneObject Tick { get; init; }

    public void Show(SignInDay state)
    {
        // Any state other than Done or Ready gets the sprite for a day that is still to come.
        Background.Sprite = state switch { SignInDay.Done => DoneSprite, SignInDay.Ready => ActiveSprite, _ => NotyetSprite };
        StarEffect.Active = state == SignInDay.Ready;
        Tick.Active = state == SignInDay.Done;
    }
}

/// <summary>A reward for minutes in the game.</summary>
public sealed class OnlineItem : Component
{
    private int shownMinutes;

    public required Label Text { get; init; }
    public required SceneObject Effect { get; init; }
    public required SceneObject Check { get; init; }

    public void Show(int minutes, bool isReady, bool isCollected)
    {
        // The text is rebuilt only for a new number, which is stored in the same expression, since
        // this runs at each tick of the countdown.
        if (shownMinutes != minutes)
            Text.Text = $"{shownMinutes = minutes} mins";
        (Effect.Active, Check.Active) = (isReady, isCollected);
    }
}
