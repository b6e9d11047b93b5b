/*
 * Decides a round of free spins when it is triggered and then plays it spin by spin. OnDrawn
 * chooses the growing symbol and fills the queue of outcomes, which GetPrototype hands out one at
 * a time. After the reels, OnEnter runs Proccess, which grows and pays the symbol, adds spins when
 * the grid triggers again, and closes the feature when none are left. The windows call back here
 * when they are claimed, to update the counter, buttons and tracker. Throughout, the book is
 * promised what is still to be paid, and each change of the queue or the drawn outcome renews that
 * promise.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// Free spins of the book machines: three books choose a symbol that grows over each reel on which it shows. The whole
/// feature is decided when it starts.
/// </summary>
public sealed partial class BooksFeatureGame : WinCountingFeature
{
    /// <summary>
    /// Emptied and filled again for each free spin, then handed to AddWins.
    /// </summary>
    private readonly List<WinLineVo> winLines = [];
    /// <summary>
    /// The grid after growth, a buffer that CreatePrototype fills anew. FillFeatureWins reads it
    /// across its waits, so nothing else may write to it until that has ended.
    /// </summary>
    private readonly WinPrototypeVo grown = new();

    private BooksFeatureSequence rules = null!;
    private BooksFeatureGameData featureData = null!;
    /// <summary>
    /// Outcomes still to be played, in order. CountRest adds up what they pay, so an outcome that
    /// has been taken out no longer counts there.
    /// </summary>
    private Queue<WinPrototypeVo> sequence = [];
    /// <summary>
    /// The fewest reels on which the growing symbol pays. It is set when the feature starts, before
    /// any free spin asks for it.
    /// </summary>
    private int m_SymbolMinOccurance;

    public required BooksFeautureGameWindows _startFatureGameWindow { get; init; }
    public required BooksFeatureFreeSpin _freeSpinsUI { get; init; }
    public required BooksFeatureAudioData Sounds { get; init; }

    /// <summary>The symbol that grows; 0 before the first feature.</summary>
    public int _featureSymbol { get; private set; }

    /// <summary>Free spins left.</summary>
    public int m_FeatureSpins { get; private set; }
    public BooksFgTrackerVo? FeatureTracker { get; private set; }

    /// <summary>All cells of a reel show the growing symbol now.</summary>
    public Signal<int> OnReelGrown { get; } = new();

    public override void OnInit()
    {
        base.OnInit();
        Audio = Sounds;
        // The machine's slot data must carry this type of feature data; the cast throws for
        // another.
        featureData = (BooksFeatureGameData)engine.SlotData.FeatureGameData;
        rules = new(engine.SlotData, World.Current.Random);
        _startFatureGameWindow.Object.ToFront();
        _startFatureGameWindow.OnBooksWindowComplete = OnBooksWindowComplete;
        _startFatureGameWindow.OnMoreSpinsWindowComplete = OnMoreSpinsWindowComplete;
        _startFatureGameWindow.OnFinalWinWindowComplete = OnFinalWinWindowComplete;
        _startFatureGameWindow.OnVylosujSymbolTick = OnVylosujSymbolTick;
        _freeSpinsUI.Object.ToFront();
    }

    public override void OnDeinit()
    {
        // The tracker listens to the screens' signal, which lives outside this machine, so it
        // would go on counting after a close in the middle of the feature.
        FeatureTracker?.Stop();
        base.OnDeinit();
    }

    /// <summary>Draws how much the feature is to bring; the outcome carries it.</summary>
    public override WinPrototypeVo? GetStartPrototype(float multiplier) =>
        BooksFeatureStart.Pick(engine.SlotData, World.Current.Random, out _);

    /// <summary>None when the sequence is used up: the machine's tables decide then.</summary>
    public override WinPrototypeVo? GetPrototype() => sequence.TryDequeue(out var next) ? next : null;

    /// <summary>Decides the whole feature before the reels run.</summary>
    public override void OnDrawn(WinPrototypeVo outcome)
    {
        if (IsActive)
        {
            // This outcome has already left the queue, so its share for the growing symbol is
            // added by hand. SpocitajFeatureVyhru lowers the promise again when it adds the lines
            // for that share.
            engine.Book.Promise(CountRest() + BetShare.Coins(engine.Bet, outcome.GetParameter(_featureSymbol))); // its lines are the engine's
            return;
        }

        // Leftovers would be counted into the new promise.
        sequence.Clear();
        if (CheckPrototype(outcome))
        {
            // The feature is to bring the drawn total less what the starting spin pays by itself:
            // with 50 bets in all and 2 on its lines, 48 are left for the free spins.
            var desired = outcome.GetParameter(PrototypeConsts.FeatureMultiplier) - outcome.BetWinMultiplier;
            _featureSymbol = rules.GetBestSymbol(desired);
            sequence = new(rules.ComputeWinPrototypes(_featureSymbol, desired));
        }

        engine.Book.Promise(CountRest());
    }

    public override void OnEnter()
    {
        base.OnEnter();
        engine.Coroutines.Run(Proccess());
    }

    private IEnumerator<Wait> Proccess()
    {
        // The order matters. The spin that starts the feature is still inactive here, so it uses
        // up no free spin and nothing grows on it. During the feature, the spin is counted and
        // paid first, then new spins are added, and the end is checked last: a trigger on the last
        // spin goes from 1 to 0, gains new spins and plays on.
        if (IsActive)
        {
            m_FeatureSpins--;
            _freeSpinsUI.SetSpins(m_FeatureSpins);
            yield return Wait.For(engine.Coroutines.Run(FillFeatureWins()));
            yield return Wait.For(engine.Coroutines.Run(SpocitajFeatureVyhru()));
        }

        if (CheckPrototype(engine.LastPrototype))
        {
            if (!IsActive)
                Announce();
            yield return Wait.For(engine.Coroutines.Run(StartFeatureGame()));
        }

        if (IsActive && m_FeatureSpins <= 0)
            yield return Wait.For(engine.Coroutines.Run(FeatureEnd(engine.TotalWin)));
        // Reached by plain spins too, after all windows have closed.
        CanContinue = true;
    }

    private void Announce()
    {
        // StartFeatureGame adds to this number, so it has to begin at zero.
        m_FeatureSpins = 0;
        engine.OnFeatureStart.Dispatch();
        engine.IsFeatureSpin = true;
        Play(Sounds.SoundtrackMusic);
        Play(Sounds.FeatureGameStart);
    }

    private IEnumerator<Wait> StartFeatureGame()
    {
        // Still false at the first trigger, which tells the book window from the one for more
        // spins. It turns true once the window has been claimed.
        if (IsActive)
        {
            _startFatureGameWindow.ShowMoreSpinsWindow();
        }
        else
        {
            // With rows for 3, 4 and 5 of the symbol this gives 3. The symbol must have a pay
            // table with at least one row.
            m_SymbolMinOccurance = engine.SlotData.SymbolPayTables!.Find(table => table.ItemType == _featureSymbol)!.ClassicOccurances.Min(row => row.Count);
            _startFatureGameWindow.ShowKnihyWindow(_featureSymbol, engine.GraphicSo.Symbols.Data, engine);
        }

        yield return Wait.For(engine.Coroutines.Run(WaitFor(_startFatureGameWindow)));
        IsActive = true;
        m_FeatureSpins += BooksFeatureSequence.FreeSpins;
        _freeSpinsUI.SetSpins(m_FeatureSpins);
    }

    private IEnumerator<Wait> FeatureEnd(long win)
    {
        engine.IsFeatureSpin = IsActive = false; // before the claim: it collects the whole win
        engine.Book.Promise(0);
        _freeSpinsUI.Hide();
        _startFatureGameWindow.ShowFinalWinWindow(win);
        yield return Wait.For(engine.Coroutines.Run(WaitFor(_startFatureGameWindow)));
    }

    private void OnBooksWindowComplete()
    {
        // The counter appears with the symbol after the book has been claimed, and the matching
        // cells already on the reels take their feature look at the same moment.
        _freeSpinsUI.SetType(engine.GetDefaultSprite(_featureSymbol));
        _freeSpinsUI.Show();
        engine.ListaBot.SpinButtonScript.SpinButton.Interactable = true;
        MarkGrowingSymbol();
        // Begins with no spins won: the first ones are not reported to it, those of later triggers
        // are.
        FeatureTracker = new(engine.Bet, BooksSymbols.GetSymbolString(_featureSymbol));
    }

    private void OnMoreSpinsWindowComplete()
    {
        engine.ListaBot.SpinButtonScript.SpinButton.Interactable = true;
        FeatureTracker?.UpdateSpins(BooksFeatureSequence.FreeSpins);
    }

    private void OnFinalWinWindowComplete()
    {
        engine.ListaBot.SpinButtonScript.SpinButton.Interactable = true;
        engine.ListaBot.RiskButton.SetInteractableRiskButton(true);
        FeatureTracker?.Finish(engine.TotalWin);
        engine.OnFeatureEnd.Dispatch();
    }

    private void OnVylosujSymbolTick() => Play(Sounds.BookSymbolRoll);

    /// <summary>Whether the grid starts the feature, or starts it anew.</summary>
    private bool CheckPrototype(WinPrototypeVo outcome)
    {
        // Counts over the whole grid, wherever the symbols lie and whatever the lines are. One
        // kind that reaches its own minimum is enough.
        foreach (var symbol in featureData.FeatureSymbols)
        {
            if (outcome.SymbolTypes.Count(type => type == symbol.Type) >= symbol.MinOccurance)
                return true;
        }

        return false;
    }

    private static void Play(MasterEngineAudioData.SoundId sound) => SoundModelNew.Instance?.Play(sound.Id);
}
