/*
 * Shows the book that picks a symbol, the notice of more free spins and the final sum, each in a
 * window with its own claim button. The feature calls a Show method and waits; a claim then
 * invokes the matching callback, which the feature has set. ShowKnihyWindow puts its whole run of
 * symbols on the opening's timeline, and VylosujSymbol changes the picture at each step.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The windows of the book feature: the book that chooses a symbol, more free spins, and the whole win.</summary>
public sealed class BooksFeautureGameWindows : FeatureWindows
{
    private const float FirstSymbol = 0.5f;
    private const float SymbolSeconds = 0.2f;
    private const float BookUnlocks = 0.8f;

    private List<Symbol> symbols = [];
    /// <summary>
    /// Set by ShowKnihyWindow, as VylosujSymbol needs it to find the sprites.
    /// </summary>
    private MasterEngine engine = null!;

    public required SceneObject KnihyWindow { get; init; }
    public required SceneObject MoreSpinsWindows { get; init; }
    public required SceneObject FinalWinWindow { get; init; }
    public required Button ClaimKnihaButton { get; init; }
    public required Button ClaimSpinButton { get; init; }
    public required Button ClaimWinButton { get; init; }

    /// <summary>What the book shows.</summary>
    public required ImageGraphic KnihyWindowImage { get; init; }
    public required TextHelper WinCreditText { get; init; }

    public Action? OnBooksWindowComplete { get; set; }
    public Action? OnMoreSpinsWindowComplete { get; set; }
    public Action? OnFinalWinWindowComplete { get; set; }

    /// <summary>The book shows another symbol.</summary>
    public Action? OnVylosujSymbolTick { get; set; }

    /// <summary>The book stays with its symbol.</summary>
    public Signal OnSymbolChosen { get; } = new();

    /// <summary>The book runs through all symbols by chance and ends at the chosen one.</summary>
    public void ShowKnihyWindow(int symbolType, List<Symbol> allSymbols, MasterEngine engine)
    {
        this.engine = engine;
        // A copy, because removing and shuffling would otherwise change the caller's list.
        symbols = [.. allSymbols];
        var chosen = symbols.FindIndex(symbol => symbol.Type == symbolType);
        // A symbol missing from the list is still shown: its type is all that the sprite is looked
        // up by.
        var last = chosen >= 0 ? symbols[chosen] : new Symbol { Type = symbolType };
        if (chosen >= 0)
            symbols.RemoveAt(chosen);
        // The chosen symbol is out of the list while it is shuffled and goes to the end
        // afterwards, so the book cannot show it too early.
        World.Current.EffectRandom.Shuffle(symbols);
        symbols.Add(last);

        // Needs the final count. With ten symbols the first comes at 0.5 seconds, the last at 2.3,
        // and the button unlocks at 0.5 + 2.0 + 0.8 = 3.3.
        var show = Open(KnihyWindow, FirstSymbol + SymbolSeconds * symbols.Count + BookUnlocks);
        for (var i = 0; i < symbols.Count; i++)
        {
            // A variable of its own for each callback; one that read the list by i would find i
            // past the end.
            var symbol = symbols[i];
            show.CallAt(FirstSymbol + SymbolSeconds * i, () => VylosujSymbol(symbol));
        }

        show.CallAt(FirstSymbol + SymbolSeconds * (symbols.Count - 1), OnSymbolChosen.Dispatch);
    }

    public void ShowMoreSpinsWindow() => Open(MoreSpinsWindows, 2.5f);

    public void ShowFinalWinWindow(long winCredit) => CountUp(Open(FinalWinWindow, 4), WinCreditText, winCredit);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        WinCreditText.SetPrefix("$");
        // The callbacks are looked up at the click, so they may be set after the windows have been
        // created; without one, a claim does nothing more.
        Add(KnihyWindow, ClaimKnihaButton, () => OnBooksWindowComplete?.Invoke());
        Add(MoreSpinsWindows, ClaimSpinButton, () => OnMoreSpinsWindowComplete?.Invoke());
        Add(FinalWinWindow, ClaimWinButton, () => OnFinalWinWindowComplete?.Invoke());
    }

    private void VylosujSymbol(Symbol symbol)
    {
        KnihyWindowImage.Sprite = engine.GetDefaultSprite(symbol.Type);
        OnVylosujSymbolTick?.Invoke();
    }
}
