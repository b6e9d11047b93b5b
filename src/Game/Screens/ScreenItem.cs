namespace Velmarin.Game.Screens;

/// <summary>A view that the screen manager knows, and how it opens.</summary>
public sealed class ScreenItem(ScreenView? screen, bool isPopup, bool hideScreensUnder = true, bool initPreloader = false, bool firstTimePreloader = false)
{
    private string _pathCache = "";

    /// <summary>A popup that is made from its template when it first opens.</summary>
    public ScreenItem(string path)
        : this(null, isPopup: true) => _pathCache = path;

    /// <summary>None until it is created.</summary>
    public ScreenView? Screen { get; set; } = screen;

    /// <summary>The class under which it was registered; none for those made from a template that a caller holds.</summary>
    public Type? ScreenType { get; set; }
    public string? TypeName => (ScreenType ?? Screen?.GetType())?.Name;
    public bool IsPopup { get; } = isPopup;

    /// <summary>Opening it hides the screen and the popups below.</summary>
    public bool HideScreensUnder { get; } = hideScreensUnder;

    /// <summary>Each opening shows the loading overlay first.</summary>
    public bool InitPreloader { get; } = initPreloader;

    /// <summary>Its first creation shows the loading overlay first.</summary>
    public bool FirstTimePreloader { get; } = firstTimePreloader;
    public Template? screenViewPref { get; private set; }

    public bool IsScreen<T>() => IsScreen(typeof(T));
    public bool IsScreen(Type type) => ScreenType is not null ? ScreenType == type : Screen?.GetType() == type;
    public bool IsPrefab(Template? template) => template is not null && screenViewPref == template;

    /// <summary>The template's path: the screen's name in reports.</summary>
    public string GetPathId()
    {
        if (_pathCache.Length == 0 && (Screen?.GetType() ?? ScreenType) is { } type)
            _pathCache = ScreenHolder.GetPathId(type);
        return _pathCache;
    }

    public void SetPrefab(Template template) => screenViewPref = template;
}
