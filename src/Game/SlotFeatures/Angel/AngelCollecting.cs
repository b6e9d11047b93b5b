/*
 * Pays a spin's line wins and symbol prizes, then plays the show for them. OnDrawn must come
 * first: it fills winLines, prizes and untold, which the later steps read. OnEnter books the line
 * wins and starts Process, which shows the lines, then the completed symbols one by one, then a
 * jackpot, and only then lets the game continue. The show moves no prize money itself; it lowers
 * untold as coins are told, and OnDeinit adds whatever is left to the shown balance.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// Counts the spin's wins itself, and collects the lines that each symbol wins: while a line is shown its light flies into its
/// mark. What that completes is paid at once; the show that follows only tells of it.
/// </summary>
public sealed class AngelCollecting : FeatureGame
{
    private const string LineSound = "angel-line";
    private const string SymbolSound = "angel-symbol";
    /// <summary>
    /// Longer than a beam's whole run in AngelLineAnimator (2 lying + 1 flying + 0.3 fading = 3.3),
    /// because the next line kills the sequence of the one before.
    /// </summary>
    private const float BetweenLines = 3.4f;
    private const float AfterWindow = 0.5f;
    private const float AfterLines = 0.1f;
    /// <summary>
    /// Lets the last mark finish blinking: it blinks from 3 to 6.6 seconds after its light is sent
    /// (18 times 0.2), and this wait ends no sooner than 3.4 + 0.1 + 3.3 = 6.8.
    /// </summary>
    private const float LastLight = 3.3f;
    private const float GrowthSeconds = 2;
    private const float ShownSeconds = 0.4f;

    private readonly List<WinLineVo> winLines = [];
    private AngelCollection collection = null!;
    private AngelLineCounter counter = null!;
    private AngelPrizes prizes = null!; // of the running spin
    private long untold; // coins that the shown balance lacks
    /// <summary>
    /// True until the engine's win celebration reports its end; ShowLines holds back the lights and
    /// OnSpinPressed the speed-up for as long.
    /// </summary>
    private bool isCelebrating;

    public required AngelLineAnimator AngelLineAnimator { get; init; }
    public required AngelMiniWinSymbolPopUp MiniWinSymbolPopUp { get; init; }
    public required TextHelper JackpotText { get; init; }

    /// <summary>Clouds part at the first opening.</summary>
    public required SceneObject IntroCloud { get; init; }

    /// <summary>Coins that a spin's lines have completed.</summary>
    public Signal<long> OnPaid { get; } = new();

    public override void OnInit()
    {
        base.OnInit();
        // Switched off for as long as this feature is in place, since it counts the wins itself;
        // OnDeinit switches it on again.
        engine.CanProccessWinState = false;
        var slotId = engine.SlotsDefinition._SlotId;
        collection = new(slotId);
        counter = engine.Object.GetInChildren<AngelLineCounter>(inactiveToo: true)!;
        ShowRecord();
        JackpotText.SetPrefix("$");
        JackpotText.SetNumber(collection.Record.AngelJackpot);
        IntroCloud.Active = ProfileHelper.GetSessionOpens(slotId) == 1;
    }

    /// <summary>Promises the wins of the lines, which the engine leaves alone, and collects them.</summary>
    public override void OnDrawn(WinPrototypeVo outcome)
    {
        base.OnDrawn(outcome);
        engine.CountWins(winLines);
        engine.Book.Promise(engine.SumWins(winLines).Coins);
        prizes = collection.Collect(winLines, engine.Bet);
        // Symbol prizes of 500 and 300 with a jackpot of 1000 give 1800; the show then brings it
        // down to 1300, 1000 and 0.
        untold = prizes.Full.Sum(prize => prize.Coins) + (prizes.Jackpot ?? 0);
        OnPaid.Dispatch(untold);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        CanContinue = false;
        var (won, bets) = engine.SumWins(winLines);
        engine.Book.Promise(0); // the lines take its place
        engine.Book.Count(won, bets);
        // With a jackpot the old number stays up, and CollectJackpot shows the new one after the
        // box has closed.
        if (prizes.Jackpot is null)
            JackpotText.SetNumberWithAnimation(collection.Record.AngelJackpot, GrowthSeconds);
        engine.Coroutines.Run(Process());
    }

    /// <summary>Hurries the show.</summary>
    public override void OnSpinPressed()
    {
        base.OnSpinPressed();
        engine.RefreshTimeScale(!isCelebrating);
    }

    public override void OnExit()
    {
        base.OnExit();
        engine.RefreshTimeScale(false);
        engine.WinLinesAnimator.StopAndClear();
    }

    public override void OnDeinit()
    {
        ScreenHolder.Instance.ClosePopup<AngelMysticBoxView>();
        // Leaving in mid-show must not lose coins from the display: they are paid already, so the
        // untold rest is added at once.
        Tell(untold);
        engine.CanProccessWinState = true;
        base.OnDeinit();
    }

    private IEnumerator<Wait> Process()
    {
        if (winLines.Count > 0)
            yield return Wait.For(engine.Coroutines.Run(ShowLines()));
        yield return Wait.Seconds(AfterLines);
        if (prizes.Full.Count > 0)
            yield return Wait.Seconds(LastLight);
        foreach (var (symbol, coins) in prizes.Full)
        {
            // Symbols count from 1, the list from 0.
            var item = counter.ItemList[symbol - 1];
            item.ShowCollect();
            counter.Select(symbol);
            SoundModelNew.Instance?.Play(SymbolSound);
            ReportSymbol(symbol, prizes.Lit);
            MiniWinSymbolPopUp.CollectSymbol(symbol, coins, item.ItemImage.Position, () =>
            {
                // Taken off only when the popup reports back, so a show cut short before that
                // leaves these coins to OnDeinit.
                untold -= coins;
                item.Init([], item.Lit.Active);
            }, () => item.Lit.Active = true);
            // One symbol at a time, since they share the popup and the selector.
            yield return Wait.While(() => MiniWinSymbolPopUp.IsCollecting);
        }

        counter.SelectorGameObject.Active = false;
        if (prizes.Jackpot is { } jackpot)
            yield return Wait.For(engine.Coroutines.Run(CollectJackpot(jackpot)));
        CanContinue = true;
    }

    /// <summary>The lines as on every machine, and the light that each sends to its mark.</summary>
    private IEnumerator<Wait> ShowLines()
    {
        var popup = AllDefinitions.Economy.GetWinPopup(GetType(), (int)engine.TotalWinMultiplier);
        var areOver = false;
        engine.IsCountingWin = isCelebrating = true;
        // Two separate ends are reported: the first callback lets the lights start, the second
        // marks the whole win animation as over.
        engine.WinLinesAnimator.CalculateWin(0, winLines, popup, () => isCelebrating = false, () =>
        {
            areOver = true;
            engine.OnWinAnimEnd.Dispatch();
        });
        yield return Wait.While(() => isCelebrating);
        if (popup is not null)
            yield return Wait.Seconds(AfterWindow);
        foreach (var win in winLines)
        {
            // A win without a mark in the counter sends no light and costs no waiting time; its
            // coins were booked in OnEnter all the same.
            if (win._symbolType < 1 || win._symbolType > counter.ItemList.Count || win._lineNumber is < 0 or >= AngelLines.Lines)
                continue;
            SendLight(win._symbolType, win._lineNumber);
            yield return Wait.Seconds(BetweenLines);
        }

        // The lights and the engine's animation run side by side, so the slower of the two decides
        // when this ends.
        yield return Wait.Until(() => areOver);
    }

    private void SendLight(int symbol, int line)
    {
        var item = counter.ItemList[symbol - 1];
        var path = engine.Lines[line].Path;
        var mark = Place(item.LineList[line].Object);
        // The beam shrinks to a level stroke 8 units wide, centred on the mark.
        var half = new Vector2(4, 0);
        counter.Select(symbol);
        SoundModelNew.Instance?.Play(LineSound);
        AngelLineAnimator.AnimateLine(CellAt(0, path[0]), CellAt(path.Count - 1, path[^1]), mark - half, mark + half);
        item.CollectLine(line);
    }

    private IEnumerator<Wait> CollectJackpot(long jackpot)
    {
        yield return Wait.While(() => EffectHelper.Instance is { IsFlying: true }); // the symbols' coins would fly over the box
        engine.RefreshTimeScale(false);
        AnalyticsWrapper.TrackAngelJackpot(jackpot);
        untold -= jackpot; // the box tells it, however it closes
        ScreenHolder.Instance.ShowScreen<AngelMysticBoxView>(view => view.SetParams(jackpot));
        yield return PopupWait.OpenedAndClosed(engine.Coroutines);
        ShowRecord();
        JackpotText.SetNumberWithAnimation(collection.Record.AngelJackpot, GrowthSeconds);
    }

    private void ShowRecord() => counter.Init(collection.Lines, collection.Record.AngelJackpotCollectedSymbols);

    /// <summary>
    /// Sends one flag per symbol in order: with 1 and 3 lit, the flags begin true, false, true.
    /// </summary>
    private static void ReportSymbol(int symbol, IReadOnlyList<int> lit) =>
        AnalyticsWrapper.TrackAngelSymbol($"symbol_{symbol}", lit.Count, [.. Enumerable.Range(1, AngelLines.Symbols).Select(lit.Contains)]);

    private Vector2 CellAt(int reel, int row) => Place(engine.GetValecItemScript(new(reel, row)).Object);

    private static Vector2 Place(SceneObject item) => new(item.Position.X, item.Position.Y);

    private static void Tell(long coins)
    {
        if (coins > 0)
            ListaTopScript.Instace?.AddSoftVirutalCurrency(coins, ShownSeconds);
    }
}
