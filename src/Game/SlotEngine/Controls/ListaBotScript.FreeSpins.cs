using System.Globalization;
using Velmarin.Game.Screens;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;
using ButtonState = Velmarin.Game.SlotEngine.GambleButtonScript.ButtonState;

namespace Velmarin.Game.SlotEngine;

// The free spins that the machine owes the player.
public sealed partial class ListaBotScript
{
    /// <summary>Some were there since the last result.</summary>
    private bool _isFreeSpinActive;

    /// <summary>A feature game runs meanwhile.</summary>
    private bool _isFreeSpinFeatureActive;

    /// <summary>Shows how many are left; the panel gives way to other things.</summary>
    public void FreeSpinsRefresh(bool enableIfPossible, bool? isFeatureSpin = null)
    {
        var count = Engine.SlotStatsInfo.FreeSpinsData.Count;
        _freeSpinsLeftValue.Text = count.ToString(CultureInfo.CurrentCulture);
        _freeSpinsHolder.Active = count > 0 && enableIfPossible;
        if (count <= 0)
            return;
        _isFreeSpinActive = true;
        _isFreeSpinFeatureActive = isFeatureSpin ?? _isFreeSpinFeatureActive;
    }

    private void InitFreeSpins()
    {
        FreeSpinsRefresh(true);
        Engine.OnFeatureStart.Add(OnFeatureStart);
        Engine.OnFeatureEnd.Add(OnFeatureEnd);
        Engine.OnSpinStart.Add(OnSpinStart);
        Engine.OnWin.Add(OnWin);
        Engine.OnSpinEnd.Add(OnSpinEnd);
        RiskButton.OnRiskButtonChangeState.Add(OnRiskButtonChangeState);
    }

    private void OnFeatureStart() => FreeSpinsRefresh(false, true);
    private void OnFeatureEnd() => FreeSpinsRefresh(true, false);
    private void OnSpinStart(MasterEngine.SpinType type) => FreeSpinsRefresh(true);

    private void OnRiskButtonChangeState(ButtonState state)
    {
        if (state is ButtonState.Enable or ButtonState.Disable)
            FreeSpinsRefresh(state == ButtonState.Disable);
    }

    private void OnWin(WinInfo info)
    {
        if (info.WinType == WinInfo.Type.Feature)
            return; // the feature's last spin tells the whole win
        if (_isFreeSpinActive || _isFreeSpinFeatureActive)
            ProfileHelper.FreeSpinsAddWin(SlotId, info.Win);
    }

    private void OnSpinEnd()
    {
        if (!_isFreeSpinActive || Engine.IsFeatureSpin || Engine.SlotStatsInfo.FreeSpinsData.Count > 0)
            return;
        _isFreeSpinActive = false;
        if (Engine.SlotStatsInfo.FreeSpinsData.TotalWin > 0)
            ScreenHolder.Instance.ShowScreen<FreeSpinsRewardPopupView>(view => view.SetParams(Engine.SlotStatsInfo));
        else
            ProfileHelper.FreeSpinsCollectWin(SlotId); // nothing to tell of
    }
}
