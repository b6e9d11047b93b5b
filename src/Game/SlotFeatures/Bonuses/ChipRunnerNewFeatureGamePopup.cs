/*
 * Runs one turn of a prize wheel whose result is known before it starts. Show gives the field to
 * the wheel, works out the win and opens the panel; the spin button then starts the wheel, which
 * turns to that field because its GetRandomId returns it. The wheel's completed signal leads to
 * SpinComplete, which shows the prize, counts it up and at last unlocks the claim button. The win
 * is kept from Show until then, so Show must come before any spin.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The wheel of the chip runner's bonus. It turns once; then its prize waits to be collected.</summary>
public sealed class ChipRunnerNewFeatureGamePopup : FeatureWindows
{
    private const float SpinUnlocks = 0.9f;

    // After the wheel has stopped.
    private const float PrizeComes = 0.3f;
    private const float PrizeSeconds = 0.4f;
    private const float CollectUnlocks = 2.7f;

    private long win;

    public required SceneObject PanelWheel { get; init; }
    public required ChipRunnerWheel Wheel { get; init; }

    /// <summary>Lights the field that has won.</summary>
    public required SceneObject Selector { get; init; }

    /// <summary>The amounts on the fields.</summary>
    public required Label[] ItemList { get; init; }
    public required Button SpinButton { get; init; }
    public required Button ClaimButton { get; init; }

    /// <summary>The sum.</summary>
    public required SceneObject Prize { get; init; }

    /// <summary>What celebrates it behind the wheel.</summary>
    public required SceneObject Coins { get; init; }
    public required TextHelper WinText { get; init; }

    private static bool IsTest => LevelEngineBoss.Instance is { IS_AUTO_TEST_MODE: true };

    public void Show(int field, long bet)
    {
        Wheel.Field = field;
        Wheel.BodyWheel.LocalAngle = 0;
        // Taken from the same field that the wheel has just been given, so the sum and the place
        // where it stops agree. A bet of 200 on a field with multiplier 5 makes 1000.
        win = bet * BonusWheel.Multipliers[field];
        // Label i belongs to multiplier i, so there may be no more labels than multipliers.
        for (var i = 0; i < ItemList.Length; i++)
            ItemList[i].Text = StringHelper.FormatNumberToShortString(bet * BonusWheel.Multipliers[i]);
        Selector.Active = Prize.Active = Coins.Active = SpinButton.Interactable = false;
        var opening = Open(PanelWheel).CallAt(SpinUnlocks, () => SpinButton.Interactable = true);
        if (IsTest)
            opening.CallAt(SpinUnlocks + 1, SpinButton.Click);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        WinText.SetPrefix("$");
        Add(PanelWheel, ClaimButton, () => { });
        SpinButton.OnClick(this, SpinButtonClick);
        Wheel._SIGNAL_COMPLETED.Add(SpinComplete);
    }

    private void SpinButtonClick()
    {
        // Together with the lock that follows, this gives one spin for each opening: a second
        // click finds the button locked and returns.
        if (!SpinButton.Interactable)
            return;
        SpinButton.Interactable = false;
        SoundModelNew.Instance?.Play(SoundIds.ChipRunnerPress);
        SoundModelNew.Instance?.Play(SoundIds.WheelStarts);
        Wheel.Spin();
    }

    private void SpinComplete(int field)
    {
        Selector.Active = true;
        var show = Tweens.Sequence().Target(Object).Id(MasterEngine.TweensId).CallAt(PrizeComes, () =>
        {
            Prize.Active = Coins.Active = true;
            Prize.PopIn(PrizeSeconds).Id(MasterEngine.TweensId);
        });
        // Counting begins at 0.3 + 0.4 = 0.7 seconds, when the prize has popped in. The claim
        // button unlocks at 2.7, on the same sequence, so the sum has two seconds to be read.
        CountUp(show, WinText, win, PrizeComes + PrizeSeconds).CallAt(CollectUnlocks, () =>
        {
            SetInteractable(PanelWheel, true);
            if (IsTest)
                ClaimButton.Click();
        });
    }
}
