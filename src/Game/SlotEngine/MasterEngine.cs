using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotEngine;

/// <summary>
/// The engine of the open machine: its bet, its wins, its plug-ins, and the cycle of seven states that makes a spin. The
/// machine's template carries it together with everything that is seen.
/// </summary>
public partial class MasterEngine() : TweenOwner(TweensId), IOpenMachine
{
    /// <summary>The id of every tween that the engine and its machine start: they pause and end with it.</summary>
    public const string TweensId = "LevelEngineTweensId";
    public const string ShakeAnimationId = "Shake2";

    /// <summary>None while no machine is open.</summary>
    public static MasterEngine? Instance => World.Current.Peek<MasterEngine>();

    // What the template brings.
    public required HighlightLine2 HighlightLine { get; init; }
    public required LinesColors LinesColors { get; init; }

    /// <summary>The reels, from the left.</summary>
    public required List<DefaultCylinder> Cylinders { get; init; }

    /// <summary>The template of a symbol cell.</summary>
    public required Template CylinderPrefab { get; init; }
    public int _itemWidth { get; init; } = 156;
    public int _itemHeight { get; init; } = 130;

    /// <summary>With a <see cref="Collecting"/>; none for most machines.</summary>
    public Template? collectingPrefab { get; init; }

    /// <summary>With a <see cref="FeatureGame"/>; none for most machines.</summary>
    public Template? _featureGamePrefab { get; init; }

    /// <summary>The machine's own win board; none leaves the bar's.</summary>
    public WinBoardLook? WinBoard { get; init; }

    /// <summary>The path of the view that greets the player; none for most machines.</summary>
    public string? welcomePopupPrefab { get; init; }
    public TopBarSkin TopBarSkinType { get; init; }
    public MasterEngineAudioData Audio { get; init; } = new();
    public required SpinningSetup SpinningSetup { get; init; }
    public SpinningOverrideSetup SpinningOverride { get; init; } = new();

    /// <summary>The player's statistics on this machine, and the free spins it owes.</summary>
    public SlotsStatsVO SlotStatsInfo { get; private set; } = new();

    public Signal<SpinType> OnSpinStart { get; } = new();
    public Signal OnSpinEnd { get; } = new();
    public Signal OnFeatureStart { get; } = new();
    public Signal OnFeatureEnd { get; } = new();
    public Signal OnCollectingEnd { get; } = new();

    /// <summary>In every cycle, also with a win of 0.</summary>
    public Signal<WinInfo> OnWin { get; } = new();
    public Signal OnCollect { get; } = new();

    /// <summary>No cell is lit for a win any more.</summary>
    public Signal OnCountingEnd { get; } = new();
    public Signal OnWinAnimEnd { get; } = new();

    /// <summary>A win lies there until the player collects it or gambles.</summary>
    public Signal OnWinWaits { get; } = new();
    public Signal OnBetChanged { get; } = new();
    public Signal OnBetStep { get; } = new();

    /// <summary>A reel has hit its place; true for the last one.</summary>
    public Signal<bool> OnCylinderStop { get; } = new();

    public ListaBotScript ListaBot { get; private set; } = null!;
    public SlotsDefinition SlotsDefinition { get; private set; } = null!;
    public WinPrototypes.SlotData SlotData { get; private set; } = null!;
    public List<LineDefinitionVo> Lines { get; private set; } = [];
    public SlotGraphicsSo GraphicSo { get; private set; } = null!;

    /// <summary>The reels run.</summary>
    public bool IsSpinning { get; set; }
    public bool IsCountingWin
    {
        get;
        set
        {
            field = value;
            if (!value)
                OnCountingEnd.Dispatch();
        }
    }

    /// <summary>Free, without dialogs, and its win adds up: set and cleared by feature games.</summary>
    public bool IsFeatureSpin { get; set; }

    /// <summary>The outcome of the running spin.</summary>
    public WinPrototypeVo LastPrototype { get; set; } = null!;

    /// <summary>Cleared by plug-ins that count their wins themselves.</summary>
    public bool CanProccessWinState { get; set; } = true;
    public WinLinesAnimator WinLinesAnimator { get; private set; } = null!;

    /// <summary>Runs every waiting routine of the machine.</summary>
    public MasterEngineCoroutines Coroutines { get; private set; } = null!;
    public bool IsAutoSpin { get; set; }

    /// <summary>What the next spin is played at.</summary>
    public long Bet
    {
        get;
        private set
        {
            field = value;
            OnBetChanged.Dispatch();
        }
    }

    public bool IsBusy() => IsSpinning || IsWin;

    /// <summary>The cell at a reel (x) and a row from the bottom (y).</summary>
    public DefaultCylinderItem GetValecItemScript(Vector2IntSer position) => Cylinders[position.x]._valecItems[position.y + 1];

    public Symbol GetSymbol(int type)
    {
        foreach (var symbol in GraphicSo.Symbols.Data)
        {
            if (symbol.Type == type)
                return symbol;
        }

        throw new KeyNotFoundException($"{SlotsDefinition._LevelPrefabId} has no symbol {type}.");
    }

    /// <summary>A symbol's picture, as the machine's cells show it.</summary>
    public Sprite? GetDefaultSprite(int type) => Cylinders[0]._valecItems[0].GetDefaultSprite(type);

    public enum SpinType
    {
        /// <summary>Paid.</summary>
        NormalSpinStart = 0,

        /// <summary>Within a feature game.</summary>
        FeaturedSpin = 1,

        /// <summary>One of those that the machine owes.</summary>
        FreeSpinStart = 2,
    }
}
