/*
 * Runs the presentation of a spin's wins as a coroutine of the engine. CalculateWin stores the
 * wins and callbacks and starts Show, which plays the optional opening and window, reports the
 * start, waits for ShowLines and then calls onComplete. ShowLines takes the wins in order through
 * AnimateWinLine and tidies up in ShowWinCombinationsComplete. Skip and StopAndClear break off a
 * running presentation through Stop, but only Skip calls onComplete. Sum, wins and callbacks are
 * fields, so one instance serves one presentation at a time.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Slots;
using SoundType = Velmarin.Game.SlotEngine.CylinderItemSoundData.SoundType;

namespace Velmarin.Game.SlotEngine;

/// <summary>Shows the wins of a spin: first a great one's window, then win after win with its cells, its line and the rising sum.</summary>
public sealed class WinLinesAnimator(MasterEngine engine)
{
    private const float PreWinSeconds = 2.1f;
    private const float DimSeconds = 0.2f;
    private const float CountSeconds = 0.4f;
    private const int LineOrder = 999; // above the cells, below windows

    private static readonly Rgba ScatterColor = new(1, 0.9215686f, 0.0156863f, 1);

    private readonly List<Vector2> path = [];
    private decimal currentWin;
    private List<WinLineVo> winLines = [];
    private Routine running;
    private Action? onAnimationStart;
    private Action onComplete = () => { };

    /// <summary>Shows wins that aren't added to the engine's win yet.</summary>
    /// <param name="currentWin">The engine's win before them.</param>
    /// <param name="popup">The window that celebrates them first; may be none.</param>
    /// <param name="onAnimationStart">The lines begin: from now on it may be skipped.</param>
    public void CalculateWin(long currentWin, List<WinLineVo> winLines, string? popup, Action? onAnimationStart, Action onComplete)
    {
        this.currentWin = currentWin;
        this.winLines = winLines;
        this.onAnimationStart = onAnimationStart;
        this.onComplete = onComplete;
        running = engine.Coroutines.Run(Show(popup));
    }

    /// <summary>Ends the presentation and goes on.</summary>
    public void Skip()
    {
        // The display jumps from the running sum to the engine's own win, even when no
        // presentation runs any more.
        engine.ListaBot.ShowWin(engine.CurrentWin, false, CountSeconds);
        if (!running.IsRunning)
            return;
        // A stopped routine doesn't reach its own call of onComplete, so it is made here.
        onComplete();
        Stop();
    }

    /// <summary>Ends the presentation for whoever leaves it behind.</summary>
    public void StopAndClear()
    {
        engine.ListaBot.ShowWin(engine.CurrentWin, false, CountSeconds);
        if (running.IsRunning)
            Stop();
    }

    private void Stop()
    {
        running.Stop();
        ShowWinCombinationsComplete();
    }

    private IEnumerator<Wait> Show(string? popup)
    {
        if (popup is not null)
        {
            AnimationHelper.PlayAnimation(engine.Object, MasterEngine.ShakeAnimationId);
            PreAnimate();
            yield return Wait.Seconds(PreWinSeconds);
            yield return PopupWait.Show(engine.Coroutines, popup);
            ClearWin(); // else the lit plates would cover their symbols
        }

        onAnimationStart?.Invoke();
        yield return Wait.For(engine.Coroutines.Run(ShowLines()));
        onComplete();
    }

    private void PreAnimate()
    {
        foreach (var line in winLines)
        {
            foreach (var position in line._winningPositions)
                engine.GetValecItemScript(position).PreAnimate(line);
        }

        // Only the first cell of the first win sounds, chosen by how many cells that win has. With
        // no wins, or a first win without cells, the pattern fails and just the general sound
        // plays.
        if (winLines is [{ _winningPositions: [var first, ..] } win, ..])
            engine.GetValecItemScript(first).PlayAudio(win._winningPositions.Count, win._symbolType, SoundType.PreAnim);
        SoundModelNew.Instance?.Play(engine.Audio.BigWinPreAnim.Id);
    }

    private IEnumerator<Wait> ShowLines()
    {
        if (winLines.Count > 0)
        {
            // All are dimmed before the winning cells are brought back, so a cell shared by
            // several wins stays bright. The -1 has no effect, as the multiplier is read only when
            // a cell is dimmed.
            SetAllDisabled(true);
            foreach (var line in winLines)
            {
                foreach (var position in line._winningPositions)
                    engine.GetValecItemScript(position).SetIsDisabled(false, -1);
            }
        }

        yield return Wait.Seconds(DimSeconds);
        for (var i = 0; i < winLines.Count; i++)
        {
            AnimateWinLine(i);
            var line = winLines[i];
            // The first cell answers for the whole win. A win without cells is not waited for,
            // though its amount has been added.
            if (line._winningPositions.Count > 0)
                yield return Wait.Seconds(engine.GetValecItemScript(line._winningPositions[0]).GetAnimationDuration(line));
        }

        ShowWinCombinationsComplete();
    }

    private void AnimateWinLine(int index)
    {
        // Resets the cells of all wins, not just the previous one, so a cell that wins twice in a
        // row starts afresh.
        ClearWin();
        var line = winLines[index];
        var color = line._lineNumber < 0 ? ScatterColor : engine.Lines[line._lineNumber].Color;
        var cells = line._winningPositions;
        for (var i = 0; i < cells.Count; i++)
            engine.GetValecItemScript(cells[i]).Animate(line, i, color);
        if (cells.Count > 0)
            PlaySounds(engine.GetValecItemScript(cells[0]), line, index);
        // A negative number means that the win has no payline to look up. Scatter wins get no line
        // even if they carry a number.
        if (line._lineNumber >= 0 && !IsScatter(line._symbolType))
            DrawLine(engine.Lines[line._lineNumber]);

        // The sum stays a decimal and is cut to a whole number only for display, so fractions
        // aren't lost between wins: from 0, two shares of 1.5 would show 1, then 3.
        currentWin += BetShare.Exact(engine.Bet, line._betWinMultiplier);
        engine.ListaBot.ShowWin((long)currentWin, true, CountSeconds);
        engine.ListaBot.AnimationWinPlay(index, winLines.Count, engine.TotalWinMultiplier);
    }

    private void PlaySounds(DefaultCylinderItem cell, WinLineVo line, int index)
    {
        var count = line._winningPositions.Count;
        // Wins with 3, 3, 3 and 4 cells play the jingle at the first and the fourth. Testing index
        // 0 first also keeps index - 1 from falling below the list.
        if (index == 0 || index == winLines.Count - 1 || winLines[index - 1]._winningPositions.Count != count)
        {
            cell.PlayAudio(count, line._symbolType, SoundType.Normal);
            cell.PlayAudio(count, line._symbolType, SoundType.NormalRandom);
        } // else it would only cut the same jingle short: the rising note is enough

        cell.PlayAudio(index, line._symbolType, SoundType.OnWinLineArrayIncremental);
    }

    /// <summary>
    /// A symbol without a pay table counts as no scatter.
    /// </summary>
    private bool IsScatter(int symbol) =>
        engine.SlotData.SymbolPayTables!.Find(table => table.ItemType == symbol)?.IsType(ESymbolType.Scatter) == true;

    /// <summary>Through the line's cell on every reel, and on to the edges of the window.</summary>
    private void DrawLine(LineDefinitionVo line)
    {
        // The list is reused for each line, which works because AddLine copies the points.
        path.Clear();
        for (var reel = 0; reel < engine.Cylinders.Count; reel++)
        {
            var cell = engine.GetValecItemScript(new(reel, line.Path[reel])).Object.Position;
            path.Add(new(cell.X, cell.Y));
        }

        // Cell positions are centres, so half a width is added on both sides: with cells 200 wide,
        // a first centre at -400 makes the line start at -500.
        var side = new Vector2(engine._itemWidth / 2f, 0);
        path.Insert(0, path[0] - side);
        path.Add(path[^1] + side);
        engine.HighlightLine.AddLine(path, line.Color, LineOrder);
    }

    private void ClearWin()
    {
        foreach (var line in winLines)
        {
            foreach (var position in line._winningPositions)
                engine.GetValecItemScript(position).ResetAnimation();
        }

        engine.HighlightLine.ClearLines();
    }

    private void ShowWinCombinationsComplete()
    {
        // Reached both at the regular end and from Stop, so it has to work at any stage, even
        // before a cell was dimmed or a line drawn.
        engine.ListaBot.AnimationWinStop();
        engine.IsCountingWin = false;
        engine.RefreshTimeScale(false);
        ClearWin();
        SetAllDisabled(false);
    }

    // The hidden cell below and all rows.
    private void SetAllDisabled(bool isDisabled)
    {
        foreach (var reel in engine.Cylinders)
        {
            // With three rows a reel has five cells: 0 to 3 are switched, and 4, hidden above the
            // window, is left alone.
            for (var i = 0; i < reel._valecItems.Count - 1; i++)
                reel._valecItems[i].SetIsDisabled(isDisabled, engine.TotalWinMultiplier);
        }
    }
}
