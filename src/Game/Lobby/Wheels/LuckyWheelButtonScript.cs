using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.Store;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Lobby;

/// <summary>The way to the lucky wheel: a free spin when it is ready, else the time until then and a paid one.</summary>
public sealed class LuckyWheelButtonScript : Component
{
    public const string LUCKY_SPIN_TIMER_ID = LuckySpin.TimerId;

    /// <summary>Written with each paid spin, read by nobody.</summary>
    public const string DEAL_OF_FUN_TIMER_ID = "ZmazatLuckySpinTimerId";
    public const int STATE_SPIN = 0;
    public const int STATE_RESPIN = 1;
    public const int STATE_DEAL_OF_FUN = 2;

    private int secondsShown = -1;

    /// <summary>The one that is seen, or was last; none before one is made.</summary>
    public static LuckyWheelButtonScript? Instance => World.Current.Peek<LuckyWheelButtonScript>();

    public required Button SpinButton { get; init; }
    public required Button RespinButton { get; init; }

    /// <summary>Shown while the player waits.</summary>
    public required SceneObject RespinContainer { get; init; }

    /// <summary>Shown while the free spin is ready.</summary>
    public required SceneObject WheelContainer { get; init; }

    /// <summary>From here the coins of wheel wins fly.</summary>
    public required SceneObject CoinStartPosition { get; init; }
    public required Label TimerRespinText { get; init; }

    /// <summary>What is shown; -1 before the first frame.</summary>
    public int m_LastState { get; private set; } = -1;

    public Vector3 GetCoinPosition() => CoinStartPosition.Position;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        SpinButton.OnClick(this, SpinButtonClick);
        RespinButton.OnClick(this, RespinButtonClick);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        World.Current.Set(this); // lobby and city have one each
        Refresh();
    }

    protected override void Step()
    {
        base.Step();
        Refresh();
    }

    private void Refresh()
    {
        if (LuckySpin.IsReady())
        {
            Show(STATE_SPIN);
            return;
        }

        var seconds = (int)LuckySpin.GetLuckyTimerFloat();
        if (seconds != secondsShown)
            TimerRespinText.Text = LuckySpin.GetTimeLeft();
        secondsShown = seconds;
        Show(STATE_RESPIN);
    }

    private void Show(int state)
    {
        if (state == m_LastState)
            return;
        m_LastState = state;
        WheelContainer.Active = SpinButton.Object.Active = state == STATE_SPIN;
        RespinContainer.Active = state == STATE_RESPIN;
    }

    private void RespinButtonClick() => GameActionListenerManager.Instance.ActionRespinButttonClick();

    // The popup asks for the state that the press met: it changes with the next frame.
    private void SpinButtonClick()
    {
        if (!LuckySpin.IsReady())
            return;
        LuckySpin.SetBet();
        AnalyticsWrapper.TrackSpin();
        LuckySpin.Take();
        ScreenHolder.Instance.ShowScreen<LuckyWheelPopUpView>();
    }
}
