/*
 * Counts down to the hourly coins and hands them out on a click. QelDataManager holds the time and
 * whether the reward is ready; Refresh copies both to the label, the mark and the button. It runs
 * when the component is enabled, after a claim, and from Step when the second changes.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;

namespace Velmarin.Game.TopBar;

/// <summary>The reward layer's coins of the hour.</summary>
public sealed class QelHourReward : Component
{
    /// <summary>
    /// Second on the label; Step compares against it to skip frames without a change.
    /// </summary>
    private int shownSeconds = -1;

    public required Label _txtTime { get; init; }

    /// <summary>Shown while the coins can be had.</summary>
    public required SceneObject _checkReward { get; init; }
    public required Button _button { get; init; }

    private static QelDataManager Data => QelDataManager.Instance;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _button.OnClick(this, BtnHourReward, "_BtnHourReward");
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Data.UpdateHourRewardCountRealtime(comesBack: true);
        Refresh();
    }

    protected override void Step()
    {
        base.Step();
        // An interactable button means the coins are ready, so there is nothing to count down
        // until they are taken.
        if (_button.Interactable || Data.SecondsLeft == shownSeconds)
            return;
        Data.UpdateHourRewardCountRealtime(comesBack: false);
        Refresh();
    }

    private void BtnHourReward()
    {
        EffectHelper.Instance?.FlyToBalance(GiftBook.TakeHourReward(), _txtTime.Object.Position);
        // Taking the coins changes the data, so the button and mark are read again at once.
        Refresh();
    }

    private void Refresh()
    {
        shownSeconds = Data.SecondsLeft;
        _txtTime.Text = QelUtils.FormatTime(shownSeconds);
        _button.Interactable = _checkReward.Active = Data.HourReward;
    }
}
