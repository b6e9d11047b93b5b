using Velmarin.Game.Foundation;
using Velmarin.Game.Player;
using Velmarin.Game.Services;
using Velmarin.Game.Store;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Game.App;

/// <summary>
/// The game's context. It builds everything in its order: first what the intro needs; when the intro ends, all the rest
/// up to the lobby within one call.
/// </summary>
public sealed partial class MainContextBootstrap : Component, IGameContext
{
    private const string FocusLostTimer = "ApplicationFocusLostTimerId";
    private const float FocusLostSeconds = 600;
    private const float FocusActionDelay = 2;
    private const double ShortestRun = 120; // seconds after the start in which a return is no new session

    private bool m_DispatchActionFocusIn;

    public MainContextBootstrap() => Services = new ServiceManager(this);

    /// <summary>None before it is made.</summary>
    public static MainContextBootstrap Instance => World.Current.Peek<MainContextBootstrap>()!;

    /// <summary>The root of everything that is seen. Joins the scene with the context.</summary>
    public required SceneObject CanvasMain { get; init; }

    /// <summary>True once the lobby has been shown.</summary>
    public bool IsBootstrapInicialized { get; private set; }

    /// <summary>True from the first completion of the profile on.</summary>
    public bool _isProfileInitialized { get; private set; }

    public IServiceManager Services { get; }
    public UserModel UserModel { get; private set; } = null!;

    private bool IsRunning => IsBootstrapInicialized && _isProfileInitialized;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        World.Current.Scene.Join(CanvasMain);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Load();
    }

    protected override void Step()
    {
        SetFirstSessionTime();
        Services.Update();
    }

    protected override void HandleFocus(bool focused)
    {
        if (!IsRunning)
            return;
        if (!focused)
        {
            TimeManager.Instance.CreateTimer(FocusLostTimer, FocusLostSeconds);
            return;
        }

        FirebaseScript.Instance?.FetchData();
        InternetChecker.Instance.SignalRefreshServerTime.AddOnce(ReadClockAgain);
        InternetChecker.Instance.RefreshServerTime();
        if (m_DispatchActionFocusIn)
            return;
        m_DispatchActionFocusIn = true;
        CallBackManager.Instance.AddCallBack(FocusActionDelay, ReportFocus);
    }

    protected override void HandlePause(bool paused)
    {
        if (paused && IsRunning)
            UserModel.SaveToCloud();
    }

    // The machine may have slept meanwhile: then the timers have more to catch up than the game's own clock says.
    private void ReadClockAgain()
    {
        TimeManager.Instance.SynchServerTime(InternetChecker.Instance.ServerTimeUtc);
        TimeManager.Instance.Refresh(immediately: true);
        if (!TimeManager.Instance.IsExpired(FocusLostTimer) || World.Current.Clock.RealTime < ShortestRun)
            return;
        TimeManager.Instance.RemoveTimer(FocusLostTimer); // told once
        GameActionListenerManager.Instance.ActionStartApplicationVirtual();
        AnalyticsWrapper.TrackSpinEnd("start_virtual_session");
    }

    private void ReportFocus()
    {
        m_DispatchActionFocusIn = false;
        GameActionListenerManager.Instance.ActionFocusedApplication();
    }

    private void SetFirstSessionTime()
    {
        if (!_isProfileInitialized || PlayerProfile.Current is not { SessionCounter: <= 1 } profile || InternetChecker.Instance.FirstCheckingInProgress)
            return;
        if (profile.FirstTimeStartNew.DateTime < DateTime.UnixEpoch)
            profile.FirstTimeStartNew = new(InternetChecker.Instance.ServerTimeUtc);
    }
}
