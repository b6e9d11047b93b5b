using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Game.Tutorial;

/// <summary>
/// Shows one overlay at a time, which lights a single spot of the screen and waits for the tap on it. While it is shown the
/// back key rests.
/// </summary>
public sealed class TutorialController : Component
{
    public const string SelectGame = "Prefabs/Tutorial/TutorialSelectGame";
    public const string FirstSpin = "Prefabs/Tutorial/TutorialFirstSpin";
    public const string SpinWheel = "Prefabs/Tutorial/TutorialSpinWheel";

    /// <summary>Leads an empty player to the shop, where free coins wait.</summary>
    public const string FirstCollectShopBonus = "Prefabs/Tutorial/TutorialFirstCollectShopBonus";
    public const string CollectShopBonus = "Prefabs/Tutorial/TutorialCollectShopBonus";

    /// <summary>The overlay has arrived: now its machine can be loaded.</summary>
    private const float ReadingSeconds = 1;

    private readonly Dictionary<string, SceneObject> _tutorials = [];
    private SceneObject? _currentTutorial;
    private string _lastPrefaId = "";

    /// <summary>Popups that the overlay lies on.</summary>
    private int popupsBelow;

    /// <summary>None before it is made.</summary>
    public static TutorialController? Instance => World.Current.Peek<TutorialController>();

    /// <summary>An overlay is shown, or the consent screen is about to be.</summary>
    public static bool IsRunning
    {
        get => World.Current.Get<State>().IsRunning;
        internal set => World.Current.Get<State>().IsRunning = value;
    }

    /// <summary>The lit spot of an overlay was tapped: whoever knows the step goes on from here.</summary>
    public Signal<string> Tapped { get; } = new();

    /// <summary>The machine on which every player begins.</summary>
    public static SlotsDefinition GetTutorialSlotDefinition()
    {
        var machines = SlotsFactory.GetDefinitions();
        return machines.Find(machine => machine._Category == ESlotCategory.Classic) ?? machines[1];
    }

    /// <summary>Takes the place of the overlay that is shown. The same one again does nothing.</summary>
    public void ShowTutorialGameObject(string prefabId)
    {
        if (prefabId == _lastPrefaId)
            return;
        if (!_tutorials.TryGetValue(prefabId, out var overlay))
        {
            if (LoadResourcesCache.Instance.Load<Template>(prefabId) is not { } template)
                return; // the player isn't held up by a step that can't be shown
            _tutorials[prefabId] = overlay = template.Create(Object);
            overlay.Active = false;
            overlay.Get<RectView>()?.VIEW_PORT_CLICK.Add(() => ClickOnPortView(prefabId));
        }

        IsRunning = true;
        _lastPrefaId = prefabId;
        AnalyticsWrapper.TrackTutorialStep("show_" + prefabId);
        ScreenHolder.Instance.Blend();
        _currentTutorial.Deactivate();
        _currentTutorial = overlay;
        popupsBelow = ScreenHolder.Instance.openedPopups.Count;
        overlay.Active = true;
        ScreenHolder.Instance.DisableBackButton(this, true);
        if (prefabId == SelectGame)
            Invoke(PrepareMachine, ReadingSeconds);
    }

    /// <summary>The tap on the lit spot: the overlay goes, and its step is done.</summary>
    public void ClickOnPortView(string tutorialPrefrabId)
    {
        if (tutorialPrefrabId != _lastPrefaId)
            return; // tapped already
        SoundModelNew.Instance?.Play(SoundIds.Click);
        var overlay = End();
        AnalyticsWrapper.TrackTutorialStep("click_" + tutorialPrefrabId);

        var profile = PlayerProfile.Current;
        switch (tutorialPrefrabId)
        {
            case SelectGame:
                SlotsFactory.ChosenMachine = GetTutorialSlotDefinition();
                ScreenHolder.Instance.CloseAllPopups();
                ScreenHolder.Instance.ShowScreen(ScreenPaths.Machine, _ => overlay.Deactivate()); // until then the lobby stays dark
                break;
            case FirstSpin:
                ScreenHolder.Instance.Blend();
                overlay.Deactivate();
                profile.TutorialFirstSpin = true;
                IOpenMachine.Instance?.SpinButtonClick();
                break;
            case FirstCollectShopBonus:
                overlay.Deactivate();
                ScreenHolder.Instance.ShowScreen(ScreenPaths.Shop);
                break;
            default:
                ScreenHolder.Instance.Blend();
                overlay.Deactivate();
                break;
        }

        Tapped.Dispatch(tutorialPrefrabId);

        PlayerProfile.MarkChanged();
    }

    /// <summary>What the overlay speaks of has gone, and it goes too, its step undone. Another one stays.</summary>
    public void Leave(string prefabId)
    {
        if (prefabId == _lastPrefaId)
            End().Deactivate();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        ScreenHolder.Instance.SIGNAL_POP_UP_CHANGED.Add(_ => MakeWay());
        ScreenHolder.Instance.SIGNAL_CLOSE_POPUP.Add((_, _) => MakeWay());
    }

    // A popup that comes meanwhile, like the thanks for a purchase that took long, has the screen until it is closed.
    private void MakeWay()
    {
        if (_currentTutorial is not { } overlay)
            return;
        var popups = ScreenHolder.Instance.openedPopups.Count;
        popupsBelow = Math.Min(popupsBelow, popups);
        overlay.Active = popups == popupsBelow;
        ScreenHolder.Instance.DisableBackButton(this, overlay.Active);
    }

    private SceneObject? End()
    {
        var overlay = _currentTutorial;
        (_currentTutorial, _lastPrefaId, IsRunning) = (null, "", false);
        ScreenHolder.Instance.DisableBackButton(this, false);
        return overlay;
    }

    private void PrepareMachine()
    {
        if (_lastPrefaId != SelectGame)
            return;
        SlotsFactory.ChosenMachine = GetTutorialSlotDefinition();
        ScreenHolder.Instance.Find(ScreenPaths.Machine)?.Screen?.Prepare();
    }

    private sealed class State
    {
        public bool IsRunning { get; set; }
    }
}
