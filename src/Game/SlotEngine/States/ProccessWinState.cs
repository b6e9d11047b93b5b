/*
 * Works out what the outcome pays and runs its presentation. OnEnter counts the win lines, books
 * their sum and hands them to the WinLinesAnimator, whose callbacks allow presses through canSkip
 * and finish the state through Complete. Presses speed up the clock and then start SkipAnim;
 * OnExit undoes both and offers a reward that depends on the longest line.
 */
using Velmarin.Game.Cashout;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotEngine;

/// <summary>Counts what the outcome pays, records it and has it shown.</summary>
public sealed class ProccessWinState(MasterEngine engine) : SlotState(engine)
{
    private const int LineOfReward = 3;
    private const float FastScale = 5;
    private const float SkipDelay = 0.5f;

    private readonly List<WinLineVo> winLines = [];
    private Routine skip;
    private bool canSkip;
    private bool isSpeededUpActive;
    private bool has3;
    private bool has4;

    protected override void OnEnter()
    {
        // Cleared ahead of the early return, because OnExit offers a reward on that path too and
        // would otherwise go by the lines of the spin before.
        has3 = has4 = false;
        base.OnEnter();
        if (!engine.CanProccessWinState)
        {
            engine.Book.Expect(0);
            IsFinished = true;
            return;
        }

        canSkip = false;
        engine.CountWins(winLines);
        engine.IsCountingWin = winLines.Count > 0; // else the reels would flicker dark in free spins that have won before
        var (coins, multiplier) = engine.SumWins(winLines);
        // Read before CountLines books the new lines, so that the animator gets the win as it
        // stood without them.
        var before = engine.CurrentWin;
        engine.Book.CountLines(coins, multiplier);
        foreach (var line in winLines)
        {
            // Three positions set has3, more set has4; both can be true after one spin, and
            // shorter lines set neither.
            has3 |= line._winningPositions.Count == LineOfReward;
            has4 |= line._winningPositions.Count > LineOfReward;
        }

        engine.WinLinesAnimator.CalculateWin(before, winLines, GetPopup(), () => canSkip = true, Complete);
    }

    /// <summary>The first press speeds the presentation up, the second one ends it.</summary>
    protected override void OnSpinPressed()
    {
        if (CheckDisableAutospin())
            return;
        base.OnSpinPressed();
        // Presses are ignored until the animator allows them, and while SkipAnim runs, so that it
        // is not started twice.
        if (!canSkip || skip.IsRunning)
            return;
        if (isSpeededUpActive)
            skip = engine.Coroutines.Run(SkipAnim());
        World.Current.Clock.Scale = FastScale;
        isSpeededUpActive = true;
    }

    protected override void OnExit()
    {
        base.OnExit();
        engine.RefreshTimeScale(false);
        isSpeededUpActive = false;
        // A skip still in its delay must not go off after the state has ended and cut into a later
        // presentation.
        skip.Stop();
        engine.WinLinesAnimator.StopAndClear();
        OfferReward();
    }

    private IEnumerator<Wait> SkipAnim()
    {
        yield return Wait.Seconds(SkipDelay);
        engine.WinLinesAnimator.Skip();
    }

    private void Complete()
    {
        IsFinished = true;
        if (engine.TotalWin > 0)
            engine.OnWinAnimEnd.Dispatch();
    }

    /// <summary>The window that celebrates the win; the first spins have theirs only once.</summary>
    private string? GetPopup() => engine.IsFeatureSpin || SpinningState.tutorialCount is not (3 or >= 6)
        ? null
        : AllDefinitions.Economy.GetWinPopup(GetType(), (int)engine.TotalWinMultiplier);

    private void OfferReward()
    {
        // The longer line goes first: a spin with lines of three and of four gives only the reward
        // for the four.
        if (has4 && SpinningState.tutorialCount == 1)
            CashoutController.Instance.PaypalReward("FreePP");
        else if (has4)
            CashoutController.Instance.AmazonReward(SpinningState.tutorialCount == 5 ? "FreeAM" : "SlotAM");
        else if (has3)
            CashoutController.Instance.PaypalReward("SlotPP");
    }
}
