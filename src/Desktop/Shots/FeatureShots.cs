using Velmarin.Content;
using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Desktop.Shots;

/// <summary>Celebrations, the gamble, the pay tables and the book feature.</summary>
internal static class FeatureShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new("big-win", _ => Celebrate<BigWinPopupView>(12, 5.2)) { Template = MachineStand.Path },
        new("big-win-counting", _ => Celebrate<BigWinPopupView>(12, 2.6)) { Template = MachineStand.Path },
        new("mega-win", _ => Celebrate<MegaWinPopupView>(25, 7.2)) { Template = MachineStand.Path },
        new("huge-win", _ => Celebrate<HugeWinPopupView>(60, 8.4)) { Template = MachineStand.Path },
        .. SlotsFactory.LobbyDefinitions().Select(machine => new Shot($"paytable-{Look(machine).Theme.Art}", _ => PayTable(machine)) { Template = MachineStand.Path }),
        new("gamble", stage => Gamble(stage, 3)) { Template = MachineStand.Path },
        new("gamble-won", stage => Gamble(stage, 5)) { Template = MachineStand.Path },
        new("books-feature-start", stage => Start(stage)) { Template = MachineStand.Path },
        new("books-expanding", stage => Grow(stage)) { Template = MachineStand.Path },
        new("books-feature-end", stage => End(stage)) { Template = MachineStand.Path },
    ];

    private static IEnumerator<Wait> Celebrate<T>(int bets, double seconds)
        where T : ScreenView
    {
        var engine = MachineStand.Open(MachineLooks.Books, level: 12);
        yield return Wait.Seconds(0.5);
        (engine.TotalWin, engine.TotalWinMultiplier) = (engine.Bet * bets, bets);
        ScreenHolder.Instance.ShowScreen<T>();
        yield return Wait.Seconds(seconds);
    }

    private static IEnumerator<Wait> Gamble(Stage stage, int guesses)
    {
        var engine = MachineStand.Open(MachineLooks.Books, level: 12);
        LevelEngineBoss.Instance!.RISK_ALWAYS_WIN = true;
        yield return Wait.Seconds(0.5);
        engine.CurrentWin = 1_250;
        ScreenHolder.Instance.ShowScreen<DoubleWinCardsPopup>();
        yield return Wait.Seconds(1);
        for (var i = 0; i < guesses; i++)
        {
            yield return stage.Tap(i % 2 == 0 ? "Gamble/Panel/Red" : "Gamble/Panel/Black");
            yield return Wait.Seconds(1.5);
        }
    }

    private static MachineLook Look(SlotsDefinition machine) => MachineLooks.All.First(look => look.Path == machine._LevelPrefabId);

    private static IEnumerator<Wait> PayTable(SlotsDefinition machine)
    {
        MachineStand.Open(Look(machine), level: 12);
        LevelScreenView.Instance!._CurrentSlotsDefinition = machine;
        yield return Wait.Seconds(0.5);
        ScreenHolder.Instance.ShowScreen<PayTablePopupView>();
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> Start(Stage stage)
    {
        MachineStand.Open(MachineLooks.Books, level: 12);
        yield return Wait.Seconds(0.5);
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        yield return stage.Appears("Book/Claim");
        var claim = stage.Find("Book/Claim").Get<Button>()!;
        yield return Wait.Until(() => claim.Interactable);
        yield return Wait.Seconds(0.5);
    }

    private static IEnumerator<Wait> Grow(Stage stage)
    {
        yield return Wait.For(stage.Run(Start(stage)));
        yield return stage.Tap("Book/Claim");
        var feature = MasterEngine.Instance!.Object.GetInChildren<BooksFeatureGame>()!;
        var grown = 0;
        feature.OnReelGrown.Add(_ => grown++);
        while (grown < 2)
        {
            yield return Wait.Frame;
            if (MasterEngine.Instance!.StateIndex == 0)
                yield return stage.Tap("Spin");
        }

        yield return Wait.Seconds(0.4);
    }

    private static IEnumerator<Wait> End(Stage stage)
    {
        yield return Wait.For(stage.Run(Start(stage)));
        yield return stage.Tap("Book/Claim");
        var engine = MasterEngine.Instance!;
        var windows = engine.Object.GetInChildren<BooksFeautureGameWindows>(inactiveToo: true)!;
        while (!windows.FinalWinWindow.Active)
        {
            yield return Wait.Frame;
            if (engine.StateIndex == 0)
                yield return stage.Tap("Spin");
            if (windows.MoreSpinsWindows.Active && windows.ClaimSpinButton.Interactable)
                yield return stage.Tap("MoreSpins/Claim");
        }

        yield return Wait.Until(() => windows.ClaimWinButton.Interactable);
        yield return Wait.Seconds(0.5);
    }
}
