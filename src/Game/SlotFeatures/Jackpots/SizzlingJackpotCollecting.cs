using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// Drops jackpot symbols among the cells that don't win, lets them fly into three containers and opens the wheel of a jackpot
/// that is full. The bet decides which jackpots are open.
/// </summary>
public sealed class SizzlingJackpotCollecting : Collecting
{
    private const float AfterSymbol = 0.3f;
    private const float BeforeJackpot = 0.7f;
    private const float BeforeBreak = 1;
    private const float BreakSeconds = 3;
    private const float ChanceAbove = 0.05f; // a symbol rests hidden above the reels
    private const int MostPassing = 3;

    private readonly List<WinLineVo> winLines = [];
    private readonly List<int> freeIndexes = [];
    private SizzlingJackpotCollectingVo dataSave = null!;
    private JackpotSymbols jackpots = null!;
    private int[] symbols = [];
    private string slotId = "";

    public required JackpotCounterComponent _JackpotMinorCounter { get; init; }
    public required JackpotCounterComponent _JackpotMajorCounter { get; init; }
    public required JackpotCounterComponent _JackpotGrandCounter { get; init; }
    public required JackpotContainer _JackpotMinorContainer { get; init; }
    public required JackpotContainer _JackpotMajorContainer { get; init; }
    public required JackpotContainer _JackpotGrandContainer { get; init; }

    /// <summary>A symbol is lit before its gem flies: true from then on until all are collected.</summary>
    public Signal<bool> OnLit { get; } = new();

    /// <summary>A jackpot breaks open.</summary>
    public Signal OnBreak { get; } = new();

    /// <summary>A wheel that wasn't turned, or a full jackpot that didn't break yet.</summary>
    public override bool IsOwing => dataSave.OwedWheel is not null || dataSave.Jackpots.Exists(jackpot => jackpot.FilledAt > 0);

    private JackpotCounterComponent[] Counters => [_JackpotMinorCounter, _JackpotMajorCounter, _JackpotGrandCounter];
    private JackpotContainer[] Containers => [_JackpotMinorContainer, _JackpotMajorContainer, _JackpotGrandContainer];

    private int Tier => JackpotSymbols.GetTier(slotId, engine.Bet);

    public override void OnInit()
    {
        base.OnInit();
        slotId = engine.SlotsDefinition._SlotId;
        dataSave = JackpotWheelPrizes.Find(slotId);
        jackpots = new(dataSave.Jackpots, AllDefinitions.JackpotSlot);
        var data = (SizzlingJackpotCollectingData)engine.SlotData.CollectingData;
        symbols = [data.MinorSymbol, data.MajorSymbol, data.GrandSymbol];
        if ((IsOwing || dataSave.FreeSpins > 0) && dataSave.LastBet > 0)
            engine.PlayAt(dataSave.LastBet); // what is owed belongs to the bet that won it
        RefreshJackpotView();
        engine.OnBetChanged.Add(RefreshJackpotView);
    }

    public override void OnDeinit()
    {
        engine.OnBetChanged.Remove(RefreshJackpotView);
        foreach (var container in Containers)
            container.OnDeinit();
        base.OnDeinit();
    }

    public override IEnumerator<Wait> Resume()
    {
        if (dataSave.OwedWheel is not null)
            yield return Wait.For(engine.Coroutines.Run(ShowWheel()));
        for (var jackpot = 0; jackpot < JackpotSymbols.Count; jackpot++)
        {
            if (jackpots.Get(jackpot).FilledAt is > 0 and var bet)
                yield return Wait.For(engine.Coroutines.Run(ShowJackpot(jackpot, bet)));
        }

        RefreshJackpotContainers(); // a broken one keeps what its last symbol brought too much
    }

    /// <summary>What the machine's tables want, with jackpot symbols beside its wins. Free spins bring none.</summary>
    public override WinPrototypeVo? GetPrototype()
    {
        if (engine.IsFeatureSpin || dataSave.FreeSpins > 0 || engine.GetPrototypeByBrain() is not { } planned)
            return null;
        var outcome = planned.Clone();
        jackpots.CountSpin(Tier);
        FindFreeCells(outcome);
        jackpots.Drop(outcome, freeIndexes, Tier, symbols, World.Current.Random);
        JackpotWheelPrizes.MarkFilled(dataSave, outcome, symbols, engine.Bet);
        PlayerProfile.MarkChanged();
        return outcome;
    }

    /// <summary>The symbols have filled their jackpots already: they stay there, also when the spin wins nothing else.</summary>
    public override void OnDrawn(WinPrototypeVo outcome)
    {
        base.OnDrawn(outcome);
        if (outcome.SymbolTypes.Exists(symbol => symbols.Contains(symbol)))
            PlayerProfile.Store();
    }

    /// <summary>Marks the symbols that will be collected, and lets others of their kind pass by.</summary>
    public override CylinderSetup[] SolveCylinderSetup(CylinderSetup[] setups)
    {
        foreach (var setup in setups)
        {
            for (var row = 0; row < setup.FinalItems.Count; row++)
            {
                if (symbols.Contains(setup.FinalItems[row].ItemType))
                    setup.FinalItems[row] = Mark(setup.FinalItems[row].ItemType);
            }
        }

        var random = World.Current.EffectRandom;
        if (random.Value() < ChanceAbove)
            setups[random.Int(0, setups.Length)].LastItem = Any();
        for (var left = random.Int(1, MostPassing + 1); left > 0; left--)
        {
            var passing = setups[random.Int(0, setups.Length)].RotateItems;
            passing[random.Int(0, passing.Count)] = Any();
        }

        return setups;

        DefaultCylinder.CylinderItemSetting Any() => Mark(symbols[random.Int(0, Tier + 1)]);
        static DefaultCylinder.CylinderItemSetting Mark(int symbol) => new(symbol, ModuleType.Collecting);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        engine.Coroutines.Run(CollectJackpotSymbols());
    }

    public string GetJackpotIdByBet(long bet) => JackpotSymbols.Ids[JackpotSymbols.GetTier(slotId, bet)];

    public SizzlingJackpotCollectingVo.Item GetSaveItem(string jackpotType) => jackpots.Get(Array.IndexOf(JackpotSymbols.Ids, jackpotType));

    /// <summary>The machine opens, or its bet changes. A jackpot that isn't open yet shows what it is worth at the first bet that opens it.</summary>
    public void RefreshJackpotView()
    {
        var tier = Tier;
        var rows = AllDefinitions.Economy.GetBetsConfigList(slotId);
        long[] bets = [engine.Bet, rows[0].MaxBet, rows[1].MaxBet];
        for (var jackpot = 0; jackpot < JackpotSymbols.Count; jackpot++)
        {
            Counters[jackpot].SetJackpotId(JackpotSymbols.Ids[jackpot], slotId, jackpot <= tier ? engine.Bet : bets[jackpot]);
            Counters[jackpot].TrySpeedRefresh();
        }

        RefreshJackpotContainers();
        if (dataSave.LastBet > 0) // else it opens for the first time: its jackpots keep their head start
            jackpots.ChangeTier(JackpotSymbols.GetTier(slotId, dataSave.LastBet), tier);
        dataSave.LastBet = engine.Bet;
        PlayerProfile.MarkChanged();
    }

    public void RefreshJackpotContainers()
    {
        var tier = Tier;
        for (var jackpot = 0; jackpot < JackpotSymbols.Count; jackpot++)
        {
            var (container, fill) = (Containers[jackpot], jackpots.GetFill(jackpot, tier));
            container.SetIsGraphicsLocked(jackpot > tier);
            if (jackpot <= tier && dataSave.LastBet < engine.Bet)
                container.AnimateGrowing();
            container.SetSize(jackpots.Get(jackpot).Counter, fill.Capacity, (Math.Max(jackpot, tier) + 1) / (float)JackpotSymbols.Count, fill.Symbol, animate: true, delay: false);
        }
    }

    private void FindFreeCells(WinPrototypeVo outcome)
    {
        var (size, duplicates) = (engine.SlotData.SlotStettings.Size, engine.SlotData.SlotStettings.RemoveDuplicateWinLines);
        WinCounter.Init(size, duplicates);
        WinCounter.CalculateWin(outcome, engine.Lines, engine.SlotData.SymbolPayTables!, winLines);
        freeIndexes.Clear();
        for (var index = 0; index < outcome.SymbolTypes.Count; index++)
        {
            if (!winLines.Exists(line => line._winningPositions.Exists(cell => WinPrototypeUtils.GetPrototypeItemIndex(cell, size) == index)))
                freeIndexes.Add(index);
        }
    }

    /// <summary>One symbol after another, reel by reel. A wheel that was left behind comes first.</summary>
    private IEnumerator<Wait> CollectJackpotSymbols()
    {
        if (dataSave.OwedWheel is not null)
            yield return Wait.For(engine.Coroutines.Run(ShowWheel()));
        var isLit = false;
        foreach (var reel in engine.Cylinders)
        {
            for (var row = 1; row < reel._valecItems.Count - 1; row++)
            {
                var cell = reel._valecItems[row];
                var jackpot = Array.IndexOf(symbols, cell.Type);
                if (jackpot < 0)
                    continue;
                if (!isLit)
                {
                    isLit = true;
                    OnLit.Dispatch(true);
                }

                yield return Wait.For(engine.Coroutines.Run(CollectJackpotSymbol(cell, jackpot)));
                yield return Wait.Seconds(AfterSymbol);
                cell.ResetAnimation();
                if (!jackpots.IsFull(jackpot, Tier))
                    continue;
                yield return Wait.Seconds(BeforeJackpot);
                yield return Wait.For(engine.Coroutines.Run(ShowJackpot(jackpot, engine.Bet)));
            }
        }

        if (isLit)
        {
            RefreshJackpotContainers(); // a broken one may have caught more symbols
            OnLit.Dispatch(false);
        }

        CanContinue = true;
    }

    private IEnumerator<Wait> CollectJackpotSymbol(DefaultCylinderItem cell, int jackpot)
    {
        var seconds = cell.Animate(0);
        yield return Wait.Seconds(seconds / 2);
        Containers[jackpot].CollectElementWithAnimation(cell.Object.Position); // the cell is still lit
        yield return Wait.Seconds(seconds / 2);
    }

    private IEnumerator<Wait> ShowJackpot(int jackpot, long bet)
    {
        engine.RefreshTimeScale(false);
        JackpotWheelPrizes.Open(dataSave, jackpot, bet);
        yield return Wait.Seconds(BeforeBreak);
        Containers[jackpot].AnimationBreak();
        OnBreak.Dispatch();
        yield return Wait.Seconds(BreakSeconds);
        yield return Wait.For(engine.Coroutines.Run(ShowWheel()));
    }

    private IEnumerator<Wait> ShowWheel()
    {
        switch (Array.IndexOf(JackpotSymbols.Ids, dataSave.OwedWheel))
        {
            case JackpotManazer.TYPE_MINOR:
                ScreenHolder.Instance.ShowScreen<JackpotMinorWheelPopUpView>(SetUp);
                break;
            case JackpotManazer.TYPE_MAJOR:
                ScreenHolder.Instance.ShowScreen<JackpotMajorWheelPopUpView>(SetUp);
                break;
            default:
                ScreenHolder.Instance.ShowScreen<JackpotGrantWheelPopUpView>(SetUp);
                break;
        }

        yield return PopupWait.OpenedAndClosed(engine.Coroutines);

        void SetUp(AJackpotPopUpView wheel) => wheel.SetParams(dataSave);
    }
}
