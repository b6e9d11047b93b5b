using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;

namespace Velmarin.Game.Dialogs;

/// <summary>
/// A full-screen advert that can be closed once its countdown has ended, in real time. It reports its end also when it is
/// destroyed from outside.
/// </summary>
public sealed class AdvertCardView : Component
{
    private const double Seconds = 5;
    private Action<AdvertEvent>? happened;
    private AdvertKind kind;
    private double left = Seconds;
    private int shownSeconds = -1;
    private bool isLeaving;

    /// <summary>Leaves the card, as soon as its time is over.</summary>
    public required Button ContinueButton { get; init; }
    public required Label ContinueText { get; init; }
    public required Button CloseButton { get; init; }

    /// <summary>Ring and number that run down; gone once the card can be closed.</summary>
    public required SceneObject Countdown { get; init; }
    public required ImageGraphic CountdownRing { get; init; }
    public required Label CountdownText { get; init; }

    /// <summary>What the player gets for watching.</summary>
    public required Label RewardText { get; init; }

    public void Show(AdvertKind shown, Action<AdvertEvent> report)
    {
        (kind, happened) = (shown, report);
        ContinueText.Text = kind == AdvertKind.Rewarded ? "GET REWARD" : "CONTINUE";
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        ContinueButton.OnClick(OnContinue);
        CloseButton.OnClick(Leave);
        CloseButton.Object.Active = false;
        ScreenHolder.Instance?.DisableBackButton(this, true);
    }

    protected override void HandleDestroyed()
    {
        ScreenHolder.Instance?.DisableBackButton(this, false);
        ReportEnd();
        base.HandleDestroyed();
    }

    protected override void Step()
    {
        base.Step();
        if (left > 0)
            CountDown();
        else if (World.Current.Input.BackPressed)
            CloseButton.Click();
    }

    private void CountDown()
    {
        left -= World.Current.Clock.RealDelta;
        CountdownRing.FillAmount = (float)Math.Max(0, left / Seconds);
        if (left <= 0)
        {
            Countdown.Active = false;
            CloseButton.Object.Active = true;
            RewardText.Text = kind == AdvertKind.Rewarded ? "Your reward is ready!" : "";
            if (kind == AdvertKind.Rewarded)
                happened?.Invoke(AdvertEvent.Rewarded);
            if (!ContinueButton.Interactable)
                Leave();
            return;
        }

        var seconds = (int)Math.Ceiling(left);
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        CountdownText.Text = $"{seconds}";
        RewardText.Text = kind == AdvertKind.Rewarded ? $"Your reward is ready in {seconds} s" : $"Back to the game in {seconds} s";
    }

    /// <summary>Back to the game, at the end of the countdown at the earliest.</summary>
    private void OnContinue()
    {
        ContinueButton.Interactable = false; // one click counts
        happened?.Invoke(AdvertEvent.Clicked);
        if (left <= 0)
            Leave();
    }

    // The card goes in the frame that hears of its end: what opens then comes straight after the advert.
    private void Leave()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        World.Current.Jobs.Deliver(() =>
        {
            if (IsDestroyed)
                return;
            ScreenHolder.Instance?.Blend();
            World.Current.Input.IgnoreEcho();
            Object.Destroy();
        });
        ReportEnd();
    }

    private void ReportEnd()
    {
        var report = happened;
        happened = null;
        report?.Invoke(AdvertEvent.Closed);
    }
}
