using Velmarin.Game.Player;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Desktop.Shots;

/// <summary>The machines of live events.</summary>
internal static class EventShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("machine-devil", stage => Devil(stage, lives: 7)),
        At("devil-duel", Duel),
        At("devil-won", stage => Won(stage, lives: 7)),
        At("devil-hit", Hit),
        At("devil-lost", Lost),
        At("devil-beaten", Beaten),
        At("devil-rules", Rules),
        At("paytable-devil", PayTable),
    ];

    private static DevilFeatureGameVo Record => UserModel.Instance.UserProfileVo.DevilFeatureGames[0];

    private static Shot At(string name, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(44).WithAllMachines();

    private static IEnumerator<Wait> Devil(Stage stage, int lives)
    {
        yield return stage.Appears("Lobby");
        (Record.Jackpot, Record.HPCurrent) = (1_284_500, lives);
        yield return Wait.For(stage.Run(MachineShots.Open(stage, SlotsFactory.SlotDefDevil)));
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> Roll(Stage stage, int lives)
    {
        yield return Wait.For(stage.Run(Devil(stage, lives)));
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        yield return stage.Appears("DevilDuel/Play");
        yield return Wait.Seconds(1);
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

    private static IEnumerator<Wait> Won(Stage stage, int lives)
    {
        yield return Wait.For(stage.Run(Roll(stage, lives)));
        yield return stage.Appears("Result");
        stage.Record(2);
        yield return Wait.Seconds(2);
    }

    private static IEnumerator<Wait> Hit(Stage stage)
    {
        yield return Wait.For(stage.Run(Won(stage, lives: 7)));
        stage.Record(4);
        yield return stage.Tap("DevilDuel/Ok");
        yield return Wait.Seconds(1.2);
    }

    private static IEnumerator<Wait> Lost(Stage stage)
    {
        yield return stage.Appears("Lobby");
        (Record.PlayerTotalWins, Record.TotalBetCoins) = (2, 5_000_000_000);
        yield return Wait.For(stage.Run(Won(stage, lives: 7)));
        stage.Record(4);
        yield return stage.Tap("DevilDuel/Ok");
        yield return Wait.Seconds(1.8);
    }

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

    private static IEnumerator<Wait> PayTable(Stage stage)
    {
        yield return Wait.For(stage.Run(Devil(stage, lives: 7)));
        yield return stage.Tap("Info");
        yield return Wait.Seconds(1.2);
    }
}
