using Velmarin.Game.Foundation;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Screens;

/// <summary>
/// Opens and closes everything the player sees as a screen or a popup. Views are made from their templates on first use,
/// stay below this object and are only hidden when they close.
/// </summary>
public sealed partial class ScreenHolder : Component
{
    private const float PreloaderDelay = 0.1f;
    private const int LongestLoading = 30; // frames
    private const uint BackgroundTint = 0x999999FF;

    private readonly List<ScreenItem> _screens = [];
    private readonly List<ScreenItem> _openedPopups = [];
    private readonly Locks backLocks = new();

    /// <summary>None before it is made.</summary>
    public static ScreenHolder Instance => World.Current.Peek<ScreenHolder>()!;

    /// <summary>The loading overlay.</summary>
    public SceneObject? PreloaderContailer { get; set; }

    /// <summary>The back key does nothing while anybody keeps it off.</summary>
    public bool m_DisableBackButton => backLocks.IsHeld;

    /// <summary>The full screen; none before the first.</summary>
    public ScreenItem? currentScreenItem { get; private set; }

    /// <summary>In order of opening: the last is on top.</summary>
    public IReadOnlyList<ScreenItem> openedPopups => _openedPopups;

    /// <summary>Each request to show that is not ignored.</summary>
    public Signal<ScreenItem> SIGNAL_SCREEN_ALOCATED { get; } = new();

    /// <summary>Another full screen is current.</summary>
    public Signal<ScreenItem> SIGNAL_SCREEN_CHANGED { get; } = new();

    /// <summary>A popup opened or is on top again.</summary>
    public Signal<ScreenItem> SIGNAL_POP_UP_CHANGED { get; } = new();

    /// <summary>A popup closed; true when all were closed.</summary>
    public Signal<ScreenItem, bool> SIGNAL_CLOSE_POPUP { get; } = new();

    private ScreenItem? Top => _openedPopups.Count > 0 ? _openedPopups[^1] : null;

    public static string GetPathId(Type type) => ScreenViewPathAttribute.Of(type);
    public static string GetPathId<T>() => GetPathId(typeof(T));

    /// <summary>Registers a view that exists or will be made on first use. A class is registered once.</summary>
    public void AddCustomScreenItem<T>(ScreenItem item)
        where T : ScreenView
    {
        if (GetScreenById<T>() is not null)
        {
            Reports.Fail($"{nameof(ScreenHolder)}{nameof(AddCustomScreenItem)}/ error:Pozor pridavas screenItem ktory uz exituje ScreenId:{GetPathId<T>()}");
            return;
        }

        item.ScreenType = typeof(T);
        _screens.Add(item);
        if (item.Screen is { } view)
            Keep(view);
    }

    /// <summary>None before it was opened or registered.</summary>
    public ScreenItem? Find(string path) => _screens.Find(item => item.GetPathId() == path);

    public ScreenItem? GetScreenById<T>() => _screens.Find(item => item.IsScreen<T>());
    public ScreenItem? GetScreenIdByScreen(ScreenView view) => _screens.Find(item => item.Screen == view);

    /// <summary>Makes the lobby and the machine screen, which stay for the whole run.</summary>
    public void InitScreensAfterLoading()
    {
        _screens.Add(new ScreenItem(Make(ScreenPaths.Lobby), isPopup: false, hideScreensUnder: false));
        _screens.Add(new ScreenItem(Make(ScreenPaths.Machine), isPopup: false, hideScreensUnder: false, initPreloader: true));
    }

    public void DestroyScreen<T>()
    {
        if (GetScreenById<T>() is not { } item)
            return;
        item.Screen?.Object.Destroy();
        _screens.Remove(item);
    }

    public void ShowLoading()
    {
        PreloaderContailer.Deactivate(); // its motion begins anew
        PreloaderContailer.Activate();
    }

    public void HideLoading() => PreloaderContailer.Deactivate();

    /// <summary>Keeps the back key off for this owner, or no longer. Others may still keep it off.</summary>
    public void DisableBackButton(IDestroyable owner, bool disable) => backLocks.Set(owner, disable);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    /// <summary>Makes a view as it waits below this object: inactive, its creation hooks done.</summary>
    private ScreenView Make(string path) => Make(LoadResourcesCache.Instance.Load<Template>(path) ?? throw new InvalidOperationException($"There is no template {path} for a screen."));

    private ScreenView Make(Template template) => Keep(template.Create<ScreenView>(Object));

    private ScreenView Keep(ScreenView view)
    {
        if (view.Object.Get<SortGroup>() is null)
            view.Object.Add<SortGroup>();
        view.Object.SetParent(Object);
        view.Object.Active = false;
        return view;
    }
}
