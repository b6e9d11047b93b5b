/*
 * Keeps the panel of owed free spins in step with the machine and settles their win once the last
 * one is played. InitFreeSpins, the last step of Init, subscribes to the engine and to the gamble
 * button, whose signals show, hide or recount the panel. OnSpinEnd relies on _isFreeSpinActive to
 * tell the end of a batch from an ordinary spin.
 */
using System.Globalization;
using Velmarin.Game.Screens;
using Velmarin.Rules.Wallet;
using ButtonState = Velmarin.Game.SlotEngine.GambleButtonScript.ButtonState;

namespace Velmarin.Game.SlotEngine;

// The free spins that the machine owes the player.
public sealed partial class ListaBotScript
{
    /// <summary>Some were there since the last result.</summary>
    private bool _isFreeSpinActive;

    /// <summary>Shows how many are left; the panel gives way to other things.</summary>
    public void FreeSpinsRefresh(bool enableIfPossible)
    {
        var count = Engine.SlotStatsInfo.FreeSpinsData.Count;
        _freeSpinsLeftValue.Text = count.ToString(CultureInfo.CurrentCulture);
        _freeSpinsHolder.Active = count > 0 && enableIfPossible;
        // Only raised here, never lowered: the count is already 0 when OnSpinEnd has to know that
        // there were spins.
        _isFreeSpinActive |= count > 0;
    }

    private void InitFreeSpins()
    {
        FreeSpinsRefresh(true);
        Engine.OnFeatureStart.Add(OnFeatureStart);
        Engine.OnFeatureEnd.Add(OnFeatureEnd);
        Engine.OnSpinStart.Add(OnSpinStart);
        Engine.OnSpinEnd.Add(OnSpinEnd);
        RiskButton.OnRiskButtonChangeState.Add(OnRiskButtonChangeState);
    }

    private void OnFeatureStart() => FreeSpinsRefresh(false);
    private void OnFeatureEnd() => FreeSpinsRefresh(true);
    private void OnSpinStart(MasterEngine.SpinType type) => FreeSpinsRefresh(true);

    private void OnRiskButtonChangeState(ButtonState state)
    {
        // The two interactable states don't change whether the gamble button is visible, so they
        // leave the panel as it is.
        if (state is ButtonState.Enable or ButtonState.Disable)
            FreeSpinsRefresh(state == ButtonState.Disable);
    }

    private void OnSpinEnd()
    {
        if (!_isFreeSpinActive || Engine.IsFeatureSpin || Engine.SlotStatsInfo.FreeSpinsData.Count > 0)
            return;
        // Cleared before settling, so the next ordinary spin doesn't settle the same batch again.
        _isFreeSpinActive = false;
        if (Engine.SlotStatsInfo.FreeSpinsData.TotalWin > 0)
            ScreenHolder.Instance.ShowScreen<FreeSpinsRewardPopupView>(view => view.SetParams(Engine.SlotStatsInfo));
        else
            ProfileHelper.FreeSpinsCollectWin(SlotId); // nothing to tell of
    }
}
