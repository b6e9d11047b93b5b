/*
 * Settles the prize before anything moves: Settle draws a field of the wheel and returns its
 * multiplier. Process then plays the banner, shows the wheel after two seconds, and removes the
 * banner once the wheel's window is done.
 */
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The chip runner's wheel bonus: a banner sweeps over the machine, then the player turns a wheel of twelve prizes.</summary>
public sealed class ChipRunnerFeatureGame : PrizeBonus
{
    private const float BannerSeconds = 2;

    private int field;

    public required ChipRunnerLineSelector LineSelector { get; init; }
    public required ChipRunnerNewFeatureGamePopup ChipRunnerPopup { get; init; }

    public override void OnInit()
    {
        base.OnInit();
        ChipRunnerPopup.Object.ToFront();
    }

    protected override int Settle(WinPrototypeVo start)
    {
        // Kept, so that Process hands the wheel the same field that the returned multiplier comes
        // from.
        field = BonusWheel.Draw(World.Current.Random);
        return BonusWheel.Multipliers[field];
    }

    protected override IEnumerator<Wait> Process()
    {
        LineSelector.ShowAnimation();
        yield return Wait.Seconds(BannerSeconds);
        ChipRunnerPopup.Show(field, engine.Bet);
        yield return Wait.For(engine.Coroutines.Run(WaitFor(ChipRunnerPopup)));
        LineSelector.Finish();
    }
}
