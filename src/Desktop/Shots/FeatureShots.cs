/*
 * Scripts the shots taken inside an open machine: win celebrations, the gamble and the free spins
 * of the book. Each script opens the machine first, because Engine and Windows read
 * MasterEngine.Instance, which must be set by then. Celebrations and the gamble put an amount in
 * Engine.Book and show their pop-up directly, without a spin. The book scripts go through Start,
 * which sets the feature off, and then claim and press on until the wanted moment.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Desktop.Shots;

/// <summary>Celebrations, the gamble, the pay tables and the book feature, all in the open machine.</summary>
internal static class FeatureShots
{
    /// <summary>
    /// The shots big-win and big-win-counting run the same steps; the shorter wait, 2.6 against 5.2
    /// seconds, catches the count on its way.
    /// </summary>
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("big-win", stage => Celebrate<BigWinPopupView>(stage, 12, 5.2)),
        At("big-win-counting", stage => Celebrate<BigWinPopupView>(stage, 12, 2.6)),
        At("mega-win", stage => Celebrate<MegaWinPopupView>(stage, 25, 7.2)),
        At("huge-win", stage => Celebrate<HugeWinPopupView>(stage, 60, 8.4)),
        At("gamble", stage => Gamble(stage, 2)),
        At("gamble-won", stage => Gamble(stage, 5)),
        At("books-feature-start", Start),
        At("machine-books-free-spins", Rest),
        At("books-expanding", Grow),
        At("books-more-spins", stage => Play(stage, windows => windows.ClaimSpinButton)),
        At("books-feature-end", stage => Play(stage, windows => windows.ClaimWinButton)),
    ];

    private static MasterEngine Engine => MasterEngine.Instance!;

    /// <summary>
    /// Searches inactive objects too, since the windows may be hidden when a script first asks for
    /// them. The search is made anew at each use.
    /// </summary>
    private static BooksFeautureGameWindows Windows => Engine.Object.GetInChildren<BooksFeautureGameWindows>(inactiveToo: true)!;

    private static Shot At(string name, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(44);

    private static Wait Open(Stage stage, string tile = "mystic-book") => Wait.For(stage.Run(MachineShots.Open(stage, tile)));

    /// <summary>
    /// The amount is a multiple of the machine's bet, so it fits the pop-up whatever the bet is: 12
    /// bets of 5,000 count 60,000.
    /// </summary>
    private static IEnumerator<Wait> Celebrate<T>(Stage stage, int bets, double seconds)
        where T : ScreenView
    {
        yield return Open(stage);
        Engine.Book.Count(Engine.Bet * bets, bets);
        ScreenHolder.Instance.ShowScreen<T>();
        yield return Wait.Seconds(seconds);
    }

    private static IEnumerator<Wait> Gamble(Stage stage, int guesses)
    {
        yield return Open(stage);
        // Takes chance out of the guesses, so it has to be set before the first card is chosen.
        LevelEngineBoss.Instance!.RISK_ALWAYS_WIN = true;
        Engine.Book.Raise(420_000);
        ScreenHolder.Instance.ShowScreen<DoubleWinCardsPopup>();
        yield return Wait.Seconds(1);
        // Red and black take turns, starting with red: 2 guesses are red, black, and 5 are red,
        // black, red, black, red.
        for (var i = 0; i < guesses; i++)
        {
            stage.Record();
            yield return stage.Tap(i % 2 == 0 ? "Gamble/Panel/Red" : "Gamble/Panel/Black");
            yield return Wait.Seconds(1.5);
        }
    }

    private static IEnumerator<Wait> Start(Stage stage)
    {
        yield return Open(stage);
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        yield return Wait.Until(() => Windows.IsOpen);
        stage.Record(2.5);
        // An open window is not yet ready for a tap. The pattern also fails on a null button, so
        // the wait simply goes on.
        yield return Wait.Until(() => Windows.ClaimKnihaButton is { ActiveAndEnabled: true, Interactable: true });
        yield return Wait.Seconds(0.5);
    }

    /// <summary>The window has closed, and the first free spin waits.</summary>
    private static IEnumerator<Wait> Rest(Stage stage)
    {
        yield return Wait.For(stage.Run(Start(stage)));
        stage.Record(2);
        yield return stage.Tap("Book/Claim");
        yield return Wait.Seconds(1.5);
    }

    private static IEnumerator<Wait> Grow(Stage stage)
    {
        yield return Wait.For(stage.Run(Start(stage)));
        yield return stage.Tap("Book/Claim");
        // The handler raises this captured local, and the loop looks at it after each press, until
        // two reels have grown.
        var grown = 0;
        Engine.Object.GetInChildren<BooksFeatureGame>()!.OnReelGrown.Add(_ => grown++);
        while (grown < 2)
            yield return MachineShots.PressOn();
        stage.Record();
        yield return Wait.Seconds(0.4);
    }

    /// <summary>Plays free spins until the button of a window comes up.</summary>
    private static IEnumerator<Wait> Play(Stage stage, Func<BooksFeautureGameWindows, Button> until)
    {
        yield return Wait.For(stage.Run(Start(stage)));
        yield return stage.Tap("Book/Claim");
        // The button is looked up again on each pass, and a missing, hidden or disabled one counts
        // as not there yet.
        while (until(Windows) is not { ActiveAndEnabled: true, Interactable: true })
        {
            // Reached only when the awaited button is another one, as for books-more-spins. The
            // feature has then ended without more spins, so their window is shown directly and the
            // loop can finish.
            if (Windows.ClaimWinButton is { ActiveAndEnabled: true, Interactable: true })
                Windows.ShowMoreSpinsWindow(); // this feature has won none
            yield return MachineShots.PressOn();
        }

        stage.Record();
        yield return Wait.Seconds(0.5);
    }
}
