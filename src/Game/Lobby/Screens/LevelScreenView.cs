using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>
/// The screen that hosts the one open machine. Whoever opens a machine sets its definition and shows this screen; showing
/// another one takes the machine down.
/// </summary>
[ScreenViewPath(ScreenPaths.Machine)]
public sealed class LevelScreenView : ScreenView
{
    private const string ControlsPath = "Prefabs/ListaBot";

    /// <summary>Built ahead, not joined yet.</summary>
    private (string Path, SceneObject Machine, SceneObject Controls) m_Prepared;

    /// <summary>None before it is made.</summary>
    public static LevelScreenView? Instance => World.Current.Peek<LevelScreenView>();

    /// <summary>The open machine, else the last one; none before the first.</summary>
    public SlotsDefinition? _CurrentSlotsDefinition
    {
        get => SlotsFactory.ChosenMachine;
        set => SlotsFactory.ChosenMachine = value;
    }

    /// <summary>None while no machine is open.</summary>
    public MasterEngine? CurrentLevelEngine => MasterEngine.Instance;
    public ListaBotScript? listaBotScript { get; private set; }

    public override void Prepare()
    {
        if (_CurrentSlotsDefinition is { } machine)
            Prepare(machine);
    }

    /// <summary>Does all that can be done before a machine is opened, also while a finger still rests on its tile.</summary>
    public void Prepare(SlotsDefinition machine)
    {
        if (m_Prepared.Path == machine._LevelPrefabId)
            return;
        WinPrototypes.Instance.InitWinData(machine.SlotDataLevelPrefabId);
        ProfileHelper.RefreshBetInfo(onInit: true);
        m_Prepared = (machine._LevelPrefabId, Build(machine._LevelPrefabId), Build(ControlsPath));
    }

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
        WinPrototypes.Instance.InitWinData(levelDefinition.SlotDataLevelPrefabId);

        // This screen is still inactive: the machine comes to life outside, then moves in.
        var (path, machine, controls) = m_Prepared;
        m_Prepared = default;
        var isPrepared = path == levelDefinition._LevelPrefabId;
        var scene = World.Current.Scene;
        var engine = scene.Join(isPrepared ? machine : Build(levelDefinition._LevelPrefabId)).Get<MasterEngine>()!;
        listaBotScript = scene.Join(isPrepared ? controls : Build(ControlsPath)).Get<ListaBotScript>()!;
        listaBotScript.Init(engine);
        engine.Init(listaBotScript);
        engine.Object.SetParent(Object);
        engine.Object.LocalPosition = Vector3.Zero;
    }

    public override void FadeOut()
    {
        CloseMachine();
        base.FadeOut();
    }

    /// <summary>The back key does what the top bar's button does.</summary>
    public override void NavigationBackClicked() => ListaTopScript.Instace?.BackButton.Click();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    /// <summary>Its pictures begin to load.</summary>
    private static SceneObject Build(string path)
    {
        var made = LoadResourcesCache.Instance.Load<Template>(path)?.Build() ?? throw new InvalidOperationException($"There is no machine {path}.");
        World.Current.Graphics.PreparePictures(made);
        return made;
    }

    private void CloseMachine()
    {
        if (CurrentLevelEngine is not { } machine)
            return;
        listaBotScript = null;
        machine.Deinit();
        machine.Object.Destroy();
    }
}
