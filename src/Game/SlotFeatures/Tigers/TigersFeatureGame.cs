using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// Free spins of the tigers machine: the player picks a tiger, which turns wild wherever it shows. The spins of each game are
/// drawn before he picks.
/// </summary>
public sealed class TigersFeatureGame : WinCountingFeature
{
    private const float FirstTiger = 0.1f;
    private const float TigerSeconds = 0.2f;

    private readonly List<WinLineVo> winLines = [];
    private Queue<WinPrototypeVo> bonusGamesPrototypesList = [];
    private List<WinPrototypeVo>[] offers = [];
    private TigersFeatureGameData tigersData = null!;
    private SymbolPayTable wildSymbol = null!;
    private bool isLowGame = true;

    public required TigersFgWindowsScript FeatureGameScript { get; init; }
    public required TigersFeatureSpinsScript FeatureSpinsScript { get; init; }
    public required FeatureAudioData Sounds { get; init; }

    public IReadOnlyList<TigersFeatureGameData.GameTypesData> Games => tigersData.GameTypes;

    /// <summary>The chosen game.</summary>
    public int bonusGameType { get; private set; }

    /// <summary>Free spins left.</summary>
    public int currentSpinCount { get; private set; }

    /// <summary>A tiger turns wild now.</summary>
    public Signal OnTurnsWild { get; } = new();

    private List<int> Tigers => Games[bonusGameType].FeatureItems;

    public override void OnInit()
    {
        base.OnInit();
        Audio = Sounds;
        tigersData = (TigersFeatureGameData)engine.SlotData.FeatureGameData;
        wildSymbol = engine.SlotData.SymbolPayTables!.Find(table => table.IsType(ESymbolType.Wild))!;
        FeatureGameScript.Init(engine, this);
        FeatureSpinsScript.Object.ToFront();
        FeatureGameScript.Object.ToFront();
    }

    /// <summary>The spin pays nothing by itself: it only starts the bonus.</summary>
    public override WinPrototypeVo? GetStartPrototype(float mulitiplier)
    {
        isLowGame = WinMultiplier.Same(mulitiplier, WinMultiplier.FeatureStart);
        var starts = engine.SlotData.FindOutcomes(WinMultiplier.FeatureStart);
        if (starts.Count == 0)
            return null;
        MakeOffers();
        return starts[World.Current.Random.Int(0, starts.Count)];
    }

    /// <summary>None when all are used up: the machine's tables decide then.</summary>
    public override WinPrototypeVo? GetPrototype() => bonusGamesPrototypesList.TryDequeue(out var next) ? next : null;

    public override void OnEnter()
    {
        base.OnEnter();
        engine.Coroutines.Run(Process());
    }

    public override void OnExit()
    {
        base.OnExit();
        if (IsActive && currentSpinCount > 0)
            return;
        engine.CanProccessWinState = true;
        if (!IsActive)
            return;
        engine.IsFeatureSpin = IsActive = false; // before the claim: it collects the whole win
        engine.OnFeatureEnd.Dispatch();
    }

    /// <summary>The player has picked a tiger.</summary>
    public void ShowBonusStartWindowComplete(int bonusGameType)
    {
        this.bonusGameType = bonusGameType;
        currentSpinCount += Games[bonusGameType].NumberOfSpins;
        bonusGamesPrototypesList = new(offers[bonusGameType]);
        offers = [];
        engine.Book.Promise(CountRest());
        FeatureSpinsScript.SetBonusGameType(bonusGameType);
        FeatureSpinsScript.Show();
        FeatureSpinsScript.RefreshSpin(currentSpinCount);
    }

    /// <summary>The player has seen the whole win.</summary>
    public void ShowBonusEndWindowComplete() => FeatureSpinsScript.Hide();

    public bool IsFeaturePrototype() => WinMultiplier.Same(engine.LastPrototype.BetWinMultiplier, WinMultiplier.FeatureStart);

    private IEnumerator<Wait> Process()
    {
        if (IsActive)
            yield return Wait.For(engine.Coroutines.Run(PlaySpin()));
        else if (IsFeaturePrototype())
            yield return Wait.For(engine.Coroutines.Run(Start()));
        CanContinue = true;
    }

    private IEnumerator<Wait> Start()
    {
        if (offers.Length == 0)
            MakeOffers(); // a developer has asked for the outcome itself
        currentSpinCount = 0;
        yield return Wait.For(engine.Coroutines.Run(ShowStart(tigersData.FeatureSymbol, FeatureGameScript, FeatureGameScript.ShowBonusStartWindow)));
        engine.IsFeatureSpin = true;
        engine.OnFeatureStart.Dispatch();
        IsActive = true;
        SoundModelNew.Instance?.Play(Sounds.SoundtrackMusic.Id);
    }

    /// <summary>From now on the feature counts the wins.</summary>
    private void MakeOffers()
    {
        engine.CanProccessWinState = false;
        var games = Enumerable.Range(0, Games.Count);
        offers = [.. games.Select(Draw)];
        engine.Book.Promise(games.Min(game => TigersBonusBatch.Worth(offers[game], game, engine.Bet))); // he has won one of them
    }

    private IEnumerator<Wait> PlaySpin()
    {
        if (IsFeaturePrototype())
            AddBonusGamesList();
        currentSpinCount--;
        FeatureSpinsScript.RefreshSpin(currentSpinCount);
        yield return Wait.For(engine.Coroutines.Run(AnimateReplaceFeatureTigers()));
        yield return Wait.For(engine.Coroutines.Run(CalculateWin()));
        if (currentSpinCount > 0)
            yield break;
        bonusGamesPrototypesList.Clear();
        engine.Book.Promise(0);
        FeatureGameScript.ShowBonusEndWindow();
        yield return Wait.For(engine.Coroutines.Run(WaitFor(FeatureGameScript)));
    }

    /// <summary>The bonus was won again: as many spins come on top.</summary>
    private void AddBonusGamesList()
    {
        currentSpinCount += Games[bonusGameType].NumberOfSpins;
        foreach (var outcome in Draw(bonusGameType))
            bonusGamesPrototypesList.Enqueue(outcome);
        engine.Book.Promise(CountRest());
    }

    /// <summary>One after another; those beyond the window in passing.</summary>
    private IEnumerator<Wait> AnimateReplaceFeatureTigers()
    {
        yield return Wait.Seconds(FirstTiger);
        foreach (var reel in engine.Cylinders)
        {
            var cells = reel._valecItems;
            for (var i = 0; i < cells.Count; i++)
            {
                var isHidden = i == 0 || i == cells.Count - 1;
                if (!Tigers.Contains(cells[i].Type))
                    continue;
                cells[i].SetType(wildSymbol.ItemType, isHidden ? ModuleType.Non : ModuleType.FeatureGame);
                if (isHidden)
                    continue;
                SoundModelNew.Instance?.Play(SoundIds.FeatureStep);
                OnTurnsWild.Dispatch();
                yield return Wait.Seconds(TigerSeconds);
            }
        }

        yield return Wait.Seconds(TigerSeconds);
    }

    private IEnumerator<Wait> CalculateWin()
    {
        engine.LastPrototype = TigersBonusBatch.TurnWild(engine.LastPrototype, Tigers, wildSymbol.ItemType);
        engine.CountWins(winLines);
        engine.Book.Promise(CountRest()); // the lines take its place
        return AddWins(winLines);
    }

    private List<WinPrototypeVo> Draw(int game) => TigersBonusBatch.Create(engine.SlotData, game, isLowGame, World.Current.Random);

    /// <summary>What the spins to come will pay.</summary>
    private long CountRest() => TigersBonusBatch.Worth(bonusGamesPrototypesList, bonusGameType, engine.Bet);
}
