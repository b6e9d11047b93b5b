/*
 * Draws a developer table of the running tournament's players, and can set a short timer for that
 * tournament and rewrite the player's score. SocialManager forwards its debug drawing to OnGui,
 * which keeps only the toggle and the scroll position between calls. Both ending buttons go
 * through Finish, and without a running tournament nothing is drawn or changed.
 */
using System.Globalization;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Game.Tournaments;

/// <summary>The developer's view of the tournament that the player is in, and two ways to end it soon.</summary>
public sealed class SocialDebugger(SocialLogic logic)
{
    private const int Rows = 30;
    private const float RowHeight = 14;

    private bool debugTable;
    private int startIndex;

    /// <summary>
    /// Looked up afresh on each use and null unless the state is RUNNING, so callers take it into a
    /// local once and test that.
    /// </summary>
    private TournamentController? Tournament => logic.State == ESocialState.RUNNING ? logic.Data.Find(logic.CurrentTournament) : null;

    public void OnGui(DebugGui gui)
    {
        if (Tournament is not { } tournament)
            return;
        gui.TextSize = 12;
        debugTable = gui.Toggle(new(Screen.Width - 255, 0, 128, 32), "DebugTable", debugTable);
        if (!debugTable)
            return;

        gui.Label(new(0, 32, Screen.Width, 20), string.Create(CultureInfo.InvariantCulture,
            $"Prize pool: ${tournament.GetJackpot()} | TargetPos: {tournament.GetTargetPos()} | TotalPlayers: {tournament.GetTotalPlayers()} | "
            + $"Time left: {tournament.TimeLeft} | Steps: {tournament.Data.Step}"));
        var players = tournament.Data.Players;
        // The list's count bounds the page: with 40 players and startIndex 20, rows 20 to 39 are
        // drawn.
        for (var i = startIndex; i < Math.Min(startIndex + Rows, players.Count); i++)
            gui.Label(new(0, 56 + (i - startIndex) * RowHeight, Screen.Width, RowHeight), Describe(players[i], i));

        // Room is kept for a full page, so the buttons stay at 64 + 30 * 14 = 484 however few rows
        // are drawn.
        var top = 64 + Rows * RowHeight;
        if (gui.Button(new(8, top, 48, 48), "+"))
            startIndex += 2;
        // Stops at 0, because a negative startIndex would be used as a list index and throw.
        if (gui.Button(new(64, top, 48, 48), "-"))
            startIndex = Math.Max(0, startIndex - 2);
        if (gui.Button(new(120, top, 160, 48), "FinishRandom"))
            FinishCurrentRandom();
        if (gui.Button(new(288, top, 160, 48), "FinishWin"))
            FinishAndWinCurrent();
    }

    /// <summary>Half a minute more, and up to twice the points of the leader.</summary>
    public void FinishCurrentRandom() => Finish(30, World.Current.Random.Value() * 2);

    /// <summary>A minute more, and twice the points of the leader.</summary>
    public void FinishAndWinCurrent() => Finish(60, 2);

    private void Finish(float seconds, float leads)
    {
        if (Tournament is not { } tournament)
            return;
        TimeManager.Instance.CreateTimer(tournament.GetTimerId(), seconds);
        // Players[0] is taken as the leader, and the cast drops the fraction: 1.5 times 4001 gives
        // 6001.
        tournament.GetPlayer().Value = (long)(leads * tournament.Data.Players[0].Value);
    }

    private static string Describe(PlayerData player, int place) => string.Create(CultureInfo.InvariantCulture,
        $"[{place,-2}] Connected: {player.IsConnected()} | {player.CurrentEAi,-8} | {player.Nick} | "
        + $"Difficulty:{player.Difficulty,-4} | Points:{player.GetPoints(),-8} | Bet:{player.CurrentBet,-8} | BetTotal:{player.TotalBet}");
}
