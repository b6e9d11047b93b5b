using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Slots;
using SoundType = Velmarin.Game.SlotEngine.CylinderItemSoundData.SoundType;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The base of feature games that count wins of their own, have them shown and add them to the engine's win.</summary>
public abstract class WinCountingFeature : FeatureGame
{
    private const float ScatterSeconds = 1.2f;

    private bool canSkipWinlines;

    /// <summary>The feature's own presenter: the engine's stays with the engine's wins.</summary>
    protected WinLinesAnimator winLinesAnimator { get; private set; } = null!;

    public override void OnInit()
    {
        base.OnInit();
        winLinesAnimator = new(engine);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        canSkipWinlines = CanContinue = false;
    }

    public override void OnExit()
    {
        base.OnExit();
        engine.RefreshTimeScale(false);
        winLinesAnimator.StopAndClear();
    }

    /// <summary>Skips the lines once they are shown; before that it hurries.</summary>
    public override void OnSpinPressed()
    {
        base.OnSpinPressed();
        if (canSkipWinlines)
            winLinesAnimator.Skip();
        else
            engine.RefreshTimeScale(true);
    }

    /// <summary>The symbols that have started the feature light up, all at once. Its first window opens over them.</summary>
    protected IEnumerator<Wait> ShowStart(int symbol, FeatureWindows windows, Action open)
    {
        foreach (var reel in engine.Cylinders)
        {
            foreach (var cell in reel._valecItems)
            {
                cell.SetIsDisabled(true, 0);
                if (cell.Type != symbol)
                    continue;
                cell.SetIsDisabled(false, -1);
                cell.Animate(0);
            }
        }

        engine.GetValecItemScript(default).PlayAudio(int.MaxValue, symbol, SoundType.Normal); // as for the longest line
        yield return Wait.Seconds(ScatterSeconds);
        open();
        foreach (var reel in engine.Cylinders)
            reel._valecItems.ForEach(cell => cell.ResetAnimation()); // the picture behind the window keeps their light
        yield return Wait.For(engine.Coroutines.Run(WaitFor(windows)));
    }

    /// <summary>
    /// Waits until the player has closed a window that has just opened: at its own pace, however he hurried what came before.
    /// The machine's controls are of no use meanwhile.
    /// </summary>
    protected IEnumerator<Wait> WaitFor(FeatureWindows windows)
    {
        engine.RefreshTimeScale(false);
        engine.ListaBot.Object.Active = false;
        yield return Wait.While(() => windows.IsOpen);
        engine.ListaBot.Object.Active = true;
    }

    /// <summary>A symbol stands still in front of its reel from now on.</summary>
    /// <param name="cell">Its place in the grid.</param>
    protected void Pin(int cell, int symbol)
    {
        var rows = engine.SlotData.SlotStettings.Size.y;
        var pinned = engine.Cylinders[cell / rows]._staticItems[cell % rows];
        pinned.SetType(symbol, ModuleType.FeatureGame);
        pinned.SetActive(true);
    }

    protected void Unpin()
    {
        foreach (var reel in engine.Cylinders)
            reel.ClearStaticItems();
    }

    /// <summary>Adds lines to the engine's win, at once, and waits until they have been shown.</summary>
    protected IEnumerator<Wait> AddWins(List<WinLineVo> lines)
    {
        if (lines.Count == 0)
            yield break;
        engine.IsCountingWin = true;
        engine.RefreshTimeScale(false);
        var (coins, multiplier) = engine.SumWins(lines);
        var before = engine.CurrentWin;
        engine.Book.Count(coins, multiplier);

        var isShown = false;
        winLinesAnimator.CalculateWin(before, lines, null, () => canSkipWinlines = true, () => isShown = true);
        yield return Wait.Until(() => isShown);
    }
}
