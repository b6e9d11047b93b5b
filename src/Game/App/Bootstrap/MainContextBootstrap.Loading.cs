/*
 * Leads from the first frame to the player's profile. Load makes the services and the screen
 * holder and shows the intro, whose end calls InitLoadingComplete. From there InitBasicModels
 * makes the UserModel, or the log-in screen comes up when there is no connection; its buttons and
 * the checker's signal both return through HandlerSignalInternetStatusChanged. Two flags keep the
 * models from being made twice, and InitUserProfileComplete takes over once the profile is there.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;

namespace Velmarin.Game.App;

// From the first frame to the player's profile.
public sealed partial class MainContextBootstrap
{
    private const float MusicCrossFade = 1.5f;
    private const float MusicVolume = 0.8f;

    /// <summary>
    /// Set on entry to InitBasicModels, the other only after UserModel.Init has returned. A status
    /// signal that arrives in between finds the work begun but not done, and makes no second
    /// UserModel.
    /// </summary>
    private bool _basicModelsInitStarted;
    private bool _basicModelsInitialized;

    /// <summary>The intro has ended.</summary>
    public void InitLoadingComplete()
    {
        World.Current.Audio.CrossFade = MusicCrossFade;
        World.Current.Audio.MusicVolume = MusicVolume;
        LoadResourcesCache.Instance.LoadAndInit("LoadGame/SoundModelNew", Object);

        var checker = InternetChecker.Instance;
        if (checker.IsInternetAvailable)
            InitBasicModels();
        else
            HandlerSignalInternetStatusChanged(online: false);
        // Added last: the present status has been handled by hand above, and only later changes
        // come through the signal.
        checker.SignalStatusChanged.Add(HandlerSignalInternetStatusChanged);
    }

    /// <summary>A log-in has completed, before the stored records are read. After the start there is nothing to show.</summary>
    public void LogInComplete()
    {
        // The intro's screen serves as the sign that the game is still starting.
        if (ScreenHolder.Instance.GetScreenById<LoadGameIntroScript>() is not null)
            ShowLoadingScreen<LoadGameLoading>();
    }

    /// <summary>
    /// Offline matters only while the profile or the models are unfinished. Online does nothing
    /// once the profile is there; before that it shows the loading sign and either logs in again
    /// with the models it has or makes them.
    /// </summary>
    public void HandlerSignalInternetStatusChanged(bool online)
    {
        if (!online)
        {
            if (!_isProfileInitialized || !_basicModelsInitialized)
                ShowLogin();
            return;
        }

        if (_isProfileInitialized)
            return;
        if (!_basicModelsInitialized)
            ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowLoading();
        if (_basicModelsInitialized)
            UserModel.TryAutoLogin();
        else
            InitBasicModels();
    }

    private void Load()
    {
        var analytics = Object.Add<AnalyticsWrapper>(); // first: it hears what the others report
        Object.Add<InternetChecker>();
        Object.Add<ServerModel>();
        Object.Add<FirebaseScript>().InitializeRemoteConfig(); // answers while the intro plays

        var overlay = LoadResourcesCache.Instance.LoadAndInit("Prefabs/PreloaderContainer", CanvasMain)!;
        overlay.Active = false;
        MakeOnCanvas<ScreenHolder>("ScreenHolder").PreloaderContailer = overlay;
        // The screen holder joined the canvas after the overlay and would otherwise cover it.
        overlay.ToFront();

        analytics.InitializeAnalytics();
        ShowLoadingScreen<LoadGameIntroScript>();
    }

    private void InitBasicModels()
    {
        if (_basicModelsInitStarted)
            return;
        _basicModelsInitStarted = true;
        UserModel = Make<UserModel>("UserModel", Object);
        // Both signals are connected before Init, which can already raise them; later listeners
        // would miss the profile and the lobby would not follow.
        UserModel.SIGNAL_LOGGED_IN.Add(LogInComplete);
        UserModel.SIGNAL_PROFILE_COMPLETE.Add(InitUserProfileComplete);
        UserModel.Init(); // completes the profile, which leads on to the lobby
        _basicModelsInitialized = true;
    }

    private void ShowLogin()
    {
        ScreenHolder.Instance.HideLoading();
        if (!_isProfileInitialized)
            ShowLoadingScreen<LoadGameLoginScript>();
    }

    private static void ShowLoadingScreen<T>()
        where T : ScreenView
    {
        var screens = ScreenHolder.Instance;
        // The view is made and registered on the first call; later calls show the same one again.
        // The ScreenHolder must exist by then, so Load shows the intro last.
        if (screens.GetScreenById<T>() is null)
        {
            var view = LoadResourcesCache.Instance.LoadAndInit<T>(ScreenHolder.GetPathId<T>(), screens.Object);
            screens.AddCustomScreenItem<T>(new ScreenItem(view, isPopup: false, hideScreensUnder: false));
        }

        screens.ShowScreen<T>();
    }

    private T MakeOnCanvas<T>(string name)
        where T : Component, new() => Make<T>(name, CanvasMain);

    /// <summary>An object that fills its parent, with one component.</summary>
    private static T Make<T>(string name, SceneObject parent)
        where T : Component, new()
    {
        var made = new SceneObject(name);
        made.AddRect().Fill();
        var component = made.Add<T>();
        made.SetParent(parent);
        return component;
    }
}
