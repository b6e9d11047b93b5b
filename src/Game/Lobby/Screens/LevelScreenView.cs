using Velmarin.Game.App;
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Game.Lobby;

/// <summary>
/// The screen that hosts the one open machine. Whoever opens a machine sets its definition and shows this screen; showing
/// another one takes the machine down.
/// </summary>
[ScreenViewPath("LevelScreen")]
public sealed class LevelScreenView : ScreenView
{
    /// <summary>None before it is made.</summary>
    public static LevelScreenView? Instance => World.Current.Peek<LevelScreenView>();

    /// <summary>The open machine, else the last one; none before the first.</summary>
    public SlotsDefinition? _CurrentSlotsDefinition { get; set; }

    /// <summary>None while no machine is open.</summary>
    public MasterEngine? CurrentLevelEngine { get; private set; }
    public ListaBotScript? listaBotScript { get; private set; }
    public bool IsMachineOpen => CurrentLevelEngine is not null;

    public override void Init()
    {
        base.Init();
        if (_CurrentSlotsDefinition is { } machine)
            LoadLevel(machine);
        ScreenHolder.Instance.GetListTop().SetupOrderForLevelScreen(Object);
    }

    public void LoadLevel(SlotsDefinition levelDefinition)
    {
        CloseMachine();
        var templates = LoadResourcesCache.Instance;
        WinPrototypes.Instance.InitWinData(levelDefinition.SlotDataLevelPrefabId);

        // This screen is still inactive: the machine comes to life outside, then moves in.
        CurrentLevelEngine = templates.LoadAndInit<MasterEngine>(levelDefinition._LevelPrefabId)!;
        listaBotScript = templates.LoadAndInit<ListaBotScript>("Prefabs/ListaBot")!;
        listaBotScript.Init(CurrentLevelEngine);
        CurrentLevelEngine.Init(listaBotScript);
        CurrentLevelEngine.Object.SetParent(Object);
        CurrentLevelEngine.Object.LocalPosition = Vector3.Zero;
    }

    public override void FadeOut()
    {
        CloseMachine();
        base.FadeOut();
    }

    /// <summary>The back key does what the top bar's button does.</summary>
    public override void NavigationBackClicked() => ListaTopScript.Instace?.BackButtonClick();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    private void CloseMachine()
    {
        if (CurrentLevelEngine is not { } machine)
            return;
        (CurrentLevelEngine, listaBotScript) = (null, null);
        machine.Deinit();
        machine.Object.Destroy();
    }
}
