/*
 * Scripts the shots of the live events: the devil's duel, the angel's collection, the tournament,
 * and their pop-ups and lobby tiles. On sets the clock to a day on which the wanted event runs,
 * and At and InHeaven fix that day for the devil and the angel. The scripts form chains in which
 * each runs the one before it to its end, as Hit runs Won, Roll, Start and Devil. The first link
 * writes its values into the player's profile while the lobby is up, before the machine opens.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Shots;

/// <summary>The machines of live events.</summary>
internal static class EventShots
{
    /// <summary>
    /// Entries such as Start and Duel are passed as method groups and so need a method that takes
    /// just a Stage. Scripts with a further argument go through a lambda.
    /// </summary>
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("machine-devil", stage => Devil(stage, lives: 7)),
        At("devil-duel-start", Start),
        At("devil-duel", Duel),
        At("devil-won", stage => Won(stage, lives: 7)),
        At("devil-taken", Taken),
        At("devil-hit", Hit),
        At("devil-lost", Lost),
        At("devil-beaten", Beaten),
        At("devil-rules", Rules),
        InHeaven("machine-angel", stage => Angel(stage, marks: 3)),
        InHeaven("angel-line", Line),
        InHeaven("angel-mini", Mini),
        InHeaven("angel-closed", stage => Box(stage)),
        InHeaven("angel-box", Open),
        At("live-event", stage => stage.Show<LiveOpsDevilPopup>(1.5)),
        InHeaven("live-event-angel", stage => stage.Show<LiveOpsAngelPopup>(1.5)),
        On(6, "live-event-tournament", Tournament),
        At("live-event-end", stage => stage.Show<LiveOpsEndPopup>(1.5)),
        At("live-event-next", Leave),
        At("live-event-tile", stage => Tile(stage, SlotsFactory.SlotDefDevil)),
        InHeaven("live-event-tile-angel", stage => Tile(stage, SlotsFactory.SlotDefAngelNew)),
        On(6, "live-event-tile-tournament", stage => Tile(stage, SlotsFactory.SlotDefSocialJunior)),
    ];

    /// <summary>
    /// Looked up in the current profile at each use. The list must already hold an entry, so the
    /// scripts touch it only after the lobby has appeared.
    /// </summary>
    private static DevilFeatureGameVo Record => PlayerProfile.Current.DevilFeatureGames[0];

    /// <summary>
    /// Follows the same rule as Record: the first entry has to exist before it is used.
    /// </summary>
    private static AngelCollectingVo Collection => PlayerProfile.Current.AngelCollectings[0];

    /// <summary>While the devil's event runs.</summary>
    private static Shot At(string name, Func<Stage, IEnumerator<Wait>> steps) => On(9, name, steps);

    /// <summary>While the angel's event runs.</summary>
    private static Shot InHeaven(string name, Func<Stage, IEnumerator<Wait>> steps) => On(12, name, steps);

    /// <summary>
    /// The day alone decides which event a shot meets: 9 for the devil, 12 for the angel and 6 for
    /// the tournament.
    /// </summary>
    private static Shot On(int day, string name, Func<Stage, IEnumerator<Wait>> steps)
    {
        var shot = new Shot(name, steps).AtLevel(44).WithAllMachines();
        // The with expressions make copies in which only Now differs, so the level and the
        // machines set above are kept. A fixed time makes the same event come up at each run.
        return shot with { Options = shot.Options with { Now = new DateTime(2026, 1, day, 12, 0, 0, DateTimeKind.Utc) } };
    }

    /// <summary>
    /// Sets the jackpot and the devil's lives before the machine opens, so that it opens with them.
    /// Duel scripts pass 7 lives, and Beaten passes 1.
    /// </summary>
    private static IEnumerator<Wait> Devil(Stage stage, int lives)
    {
        yield return stage.Appears("Lobby");
        (Record.Jackpot, Record.HPCurrent) = (1_284_500, lives);
        yield return Wait.For(stage.Run(MachineShots.Open(stage, SlotsFactory.SlotDefDevil)));
        yield return Wait.Seconds(1);
    }

    /// <summary>
    /// Lets the list name Start as a method group, which an optional parameter would not allow.
    /// </summary>
    private static IEnumerator<Wait> Start(Stage stage) => Start(stage, lives: 7);

    private static IEnumerator<Wait> Start(Stage stage, int lives)
    {
        yield return Wait.For(stage.Run(Devil(stage, lives)));
        // Starts the duel directly, without spinning for it. The Play button shows that the window
        // has come up.
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        yield return stage.Appears("DevilDuel/Play");
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> Roll(Stage stage, int lives)
    {
        yield return Wait.For(stage.Run(Start(stage, lives)));
        yield return stage.Tap("DevilDuel/Play");
    }

    // The devil's dice are in the air.
    private static IEnumerator<Wait> Duel(Stage stage)
    {
        yield return Wait.For(stage.Run(Roll(stage, lives: 7)));
        yield return stage.Appears("DevilDice");
        stage.Record(3);
        yield return Wait.Seconds(2);
    }

    /// <summary>
    /// Waits for the result of the roll, whoever has won: Taken runs it too, after changing the
    /// record.
    /// </summary>
    private static IEnumerator<Wait> Won(Stage stage, int lives)
    {
        yield return Wait.For(stage.Run(Roll(stage, lives)));
        yield return stage.Appears("Result");
        stage.Record(3);
        yield return Wait.Seconds(3);
    }

    private static IEnumerator<Wait> Hit(Stage stage)
    {
        yield return Wait.For(stage.Run(Won(stage, lives: 7)));
        stage.Record(4);
        yield return stage.Tap("DevilDuel/Ok");
        yield return Wait.Seconds(1.2);
    }

    /// <summary>
    /// Differs from devil-won only in the two totals written to the record beforehand. They survive
    /// the steps that follow, because Devil overwrites just the jackpot and the lives.
    /// </summary>
    private static IEnumerator<Wait> Taken(Stage stage)
    {
        yield return stage.Appears("Lobby");
        (Record.PlayerTotalWins, Record.TotalBetCoins) = (2, 5_000_000_000);
        yield return Wait.For(stage.Run(Won(stage, lives: 7)));
    }

    private static IEnumerator<Wait> Lost(Stage stage)
    {
        yield return Wait.For(stage.Run(Taken(stage)));
        stage.Record(4);
        yield return stage.Tap("DevilDuel/Ok");
        yield return Wait.Seconds(1.8);
    }

    /// <summary>
    /// With a single life left, the won duel finishes the devil, so the Ok tap leads to Beaten. Hit
    /// taps the same button at 7 lives and waits for no such window.
    /// </summary>
    private static IEnumerator<Wait> Beaten(Stage stage)
    {
        yield return Wait.For(stage.Run(Won(stage, lives: 1)));
        yield return stage.Tap("DevilDuel/Ok");
        yield return stage.Appears("Beaten");
        stage.Record(4);
        yield return Wait.Seconds(4);
    }

    private static IEnumerator<Wait> Rules(Stage stage)
    {
        yield return Wait.For(stage.Run(Devil(stage, lives: 7)));
        yield return stage.Tap("Devil/Jackpot");
        yield return Wait.Seconds(1.2);
    }

    /// <summary>
    /// The marks decide how near the collection is to its end. With 3, entry 5 holds 1, 2, 3 and
    /// only symbols 1 and 7 are collected. With 4, it holds 1 to 4, and the collected symbols are 1
    /// to 8 without 5.
    /// </summary>
    private static IEnumerator<Wait> Angel(Stage stage, int marks)
    {
        yield return stage.Appears("Lobby");
        (Collection.AngelJackpot, Collection.AngelJackpotCollectedSymbols) = (1_284_500_000, marks > 3 ? [1, 2, 3, 4, 6, 7, 8] : [1, 7]);
        // Range(1, marks) starts at 1, so entry 5 lacks 0 in either case. This is the entry that
        // the fives in Halos add to.
        Collection.AngelCollectedLines = [new(2, [0, 1]), new(3, [0, 1, 2]), new(4, [0]), new(5, [.. Enumerable.Range(1, marks)]), new(7, [0, 1]), new(8, [0])];
        yield return Wait.For(stage.Run(MachineShots.Open(stage, SlotsFactory.SlotDefAngelNew)));
        ProfileHelper.AddSoftCurrency(500_000_000);
        yield return Wait.Seconds(2.5);
    }

    private static IEnumerator<Wait> Halos(Stage stage, int marks)
    {
        yield return Wait.For(stage.Run(Angel(stage, marks)));
        // Fixes the outcome of the next spin, so it must be set before Spin is tapped. The symbol
        // 5 stands at indices 1, 4 and 7, which is three times among the nine.
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [2, 5, 3, 8, 5, 6, 7, 5, 1] };
        yield return stage.Tap("Spin");
        yield return stage.Appears("Angel/Beam");
    }

    /// <summary>
    /// Uses 3 marks, so the beams are shown without the windows that Mini and Box wait for.
    /// </summary>
    private static IEnumerator<Wait> Line(Stage stage)
    {
        yield return Wait.For(stage.Run(Halos(stage, marks: 3)));
        stage.Record(3.5);
        yield return Wait.Seconds(2.3);
    }

    /// <summary>
    /// Needs 4 marks, with which the spin brings up the small win.
    /// </summary>
    private static IEnumerator<Wait> Mini(Stage stage)
    {
        yield return Wait.For(stage.Run(Halos(stage, marks: 4)));
        yield return stage.Appears("MiniWin/Panel");
        stage.Record(3);
        yield return Wait.Seconds(4);
    }

    /// <summary>
    /// Runs the same spin as Mini but waits on for the box. No tap is made between the spin and the
    /// box, and Open continues from here.
    /// </summary>
    private static IEnumerator<Wait> Box(Stage stage)
    {
        yield return Wait.For(stage.Run(Halos(stage, marks: 4)));
        yield return stage.Appears("AngelBox/Panel/Open");
        yield return Wait.Seconds(1.5);
    }

    private static IEnumerator<Wait> Open(Stage stage)
    {
        yield return Wait.For(stage.Run(Box(stage)));
        stage.Record(3);
        yield return stage.Tap("AngelBox/Panel/Open");
        yield return Wait.Seconds(3);
    }

    private static IEnumerator<Wait> Tournament(Stage stage)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(10); // the first tournaments begin
        yield return Wait.For(stage.Run(stage.Show<LiveOpsSocialPopup>(5)));
    }

    /// <summary>
    /// Shows the end pop-up for a second and then taps its Ok, so the shot holds what follows the
    /// event.
    /// </summary>
    private static IEnumerator<Wait> Leave(Stage stage)
    {
        yield return Wait.For(stage.Run(stage.Show<LiveOpsEndPopup>(1)));
        stage.Record(1.5);
        yield return stage.Tap("LiveOpsEnd/Holder/Panel/Ok");
        yield return Wait.Seconds(2);
    }

    /// <summary>
    /// The lobby gets 1.5 seconds to settle before the scroller is told to move, and 4 more pass
    /// for it to reach the tile. The machine is a slot definition from SlotsFactory, unlike the
    /// tile names that are tapped elsewhere.
    /// </summary>
    private static IEnumerator<Wait> Tile(Stage stage, string machine)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(1.5);
        MainMenuScreenView.Instance!._SlotGamesScroller.SelectSlot(machine);
        yield return Wait.Seconds(4);
    }
}
