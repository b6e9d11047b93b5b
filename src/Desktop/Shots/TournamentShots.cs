/*
 * Takes tournaments from the selection through a machine to the result. Choose prepares money, the
 * event and the timers, and the other sequences run it first. Play, Rise, LevelUp and Finish then
 * open a tournament and change scores, spins or timers through Logic and the engine, and Win
 * collects what Finish has brought up.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.TopBar;
using Velmarin.Game.Tournaments;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Tournaments;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Shots;

/// <summary>Tournaments from the choice to the prize.</summary>
internal static class TournamentShots
{
    private const string Expert = SlotsFactory.SlotDefSocialExpert;

    public static IReadOnlyList<Shot> All { get; } =
    [
        At("tournaments", Choose),
        At("tournament-machine", stage => Play(stage, Expert)),
        At("tournament-machine-junior", stage => Play(stage, SlotsFactory.SlotDefSocialVeteran)),
        At("tournament-risen", Rise),
        At("tournament-level-up", LevelUp),
        At("tournament-table", Finish),
        At("tournament-result", Win),
    ];

    /// <summary>
    /// Needs a SocialManager, so it is used only after the lobby has appeared.
    /// </summary>
    private static SocialLogic Logic => SocialManager.Instance!.Logic;

    private static Shot At(string name, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(50).WithAllMachines();

    private static IEnumerator<Wait> Choose(Stage stage)
    {
        yield return stage.Appears("Lobby");
        LobbyShots.MakeRich();
        ProfileHelper.AddSoftCurrency(400_000_000);
        // ChooseEvent takes no argument, so the index has to be set before it.
        LiveOpsService.Instance.DebugIndex = 2;
        LiveOpsService.Instance.ChooseEvent();
        // The timers below replace the tournaments' own, so those have to be running first. An
        // empty list would pass this wait at once.
        yield return Wait.Until(() => Logic.Data.Tournaments.TrueForAll(tournament => tournament.TimeLeft > 0));
        // Fixed times make the clocks in the picture the same in each run; the expert one gets
        // half of what the others get.
        foreach (var tournament in Logic.Data.Tournaments)
            TimeManager.Instance.CreateTimer(tournament.GetTimerId(), tournament.Data.Type == Expert ? 552 : 1104);
        Logic.ShowSelection();
        yield return Wait.Seconds(2.5);
    }

    private static IEnumerator<Wait> Play(Stage stage, string type)
    {
        yield return Wait.For(stage.Run(Choose(stage)));
        stage.World.Storage.Settings.Set(FirstSpins.Key, 6);
        Logic.ShowTournament(type);
        yield return stage.Appears("ListaBot");
        yield return Wait.Seconds(1);
        // One more than the fifth entry has, so the player passes that score even from zero.
        Logic.AddPlayerValue(Logic.Data.Find(type)!.Data.Players[4].Value + 1);
        yield return Wait.Seconds(3.5);
        // Fixes the symbols of the next spin as a win, so that a Line appears to wait for.
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [5, 7, 2, 1, 7, 6, 4, 7, 3, 2, 6, 1] };
        yield return stage.Tap("Spin");
        yield return stage.Appears("Line");
        yield return Wait.Seconds(0.6);
    }

    /// <summary>A win carries the player past others.</summary>
    private static IEnumerator<Wait> Rise(Stage stage)
    {
        yield return Wait.For(stage.Run(Choose(stage)));
        stage.World.Storage.Settings.Set(FirstSpins.Key, 6);
        Logic.ShowTournament(Expert);
        yield return stage.Appears("ListaBot");
        yield return Wait.Seconds(2);
        var players = Logic.Data.Find(Expert)!.Data.Players;
        // Spreads the others a billion apart in falling order and puts the player at 0. The L is
        // needed, as three billion no longer fits an int.
        for (var i = 0; i < players.Count; i++)
            players[i].Value = players[i].IsRealPlayer() ? 0 : 1_000_000_000L * (players.Count - i);
        // With ten players, index 5 has 5 billion and index 6 has 4 billion. The player gets
        // 4,999,999,999 and stands just behind index 5, so even a small win carries him past it.
        Logic.AddPlayerValue(players[5].Value - 1);
        yield return Wait.Seconds(3);
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, SymbolTypes = [5, 7, 2, 1, 7, 6, 4, 7, 3, 2, 6, 1] };
        var isWon = false;
        // Added before the first tap, so that the win cannot come unnoticed.
        MasterEngine.Instance!.OnWin.Add(_ => isWon = true);
        yield return stage.Tap("Spin");
        // The first tap spins; only when the engine waits in Claim does the second tap take the
        // win.
        yield return Wait.Until(() => MasterEngine.Instance.State == SpinState.Claim);
        yield return Wait.Seconds(1.5);
        yield return stage.Tap("Spin");
        yield return Wait.Until(() => isWon);
        stage.Record(0.7);
        yield return Wait.Seconds(0.1);
    }

    /// <summary>The level's row has gone for the ranking, and comes back with the reward.</summary>
    private static IEnumerator<Wait> LevelUp(Stage stage)
    {
        yield return Wait.For(stage.Run(Choose(stage)));
        Logic.ShowTournament(Expert);
        yield return stage.Appears("ListaBot");
        yield return Wait.Seconds(2);
        // The 50 is the level that At gives the player, so this is just the experience for one
        // level. Change both together.
        ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(50), Expert);
        ListaTopScript.Instace!.AnimateLevelUpReward();
        // Runs on long after the still at 1.6 seconds, so the sheet also shows the row coming
        // back.
        stage.Record(6);
        yield return Wait.Seconds(1.6);
    }

    private static IEnumerator<Wait> Finish(Stage stage)
    {
        yield return Wait.For(stage.Run(Choose(stage)));
        Logic.ShowTournament(Expert);
        yield return stage.Appears("ListaBot");
        yield return Wait.Seconds(1);
        // The score comes before the timer runs out, so that it counts in the result. Twice the
        // third entry's value puts the player above that entry.
        Logic.AddPlayerValue(Logic.Data.Find(Expert)!.Data.Players[2].Value * 2);
        TimeManager.Instance.SetExpiredIfRunning(Logic.Data.Find(Expert)!.GetTimerId());
        // The result opens by itself after the timer has expired; any open popup ends this wait.
        yield return Wait.Until(() => ScreenHolder.Instance.openedPopups.Count > 0);
        stage.Record(2);
        yield return Wait.Seconds(1.5);
    }

    private static IEnumerator<Wait> Win(Stage stage)
    {
        yield return Wait.For(stage.Run(Finish(stage)));
        // Replaces the recording from Finish, so the sheet begins with the tap on Collect.
        stage.Record(6);
        yield return stage.Tap("TournamentResult/Panel/Collect");
        yield return Wait.Seconds(5.3);
    }
}
