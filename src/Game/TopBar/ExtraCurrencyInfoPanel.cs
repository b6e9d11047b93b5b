/*
 * Shows and hides a bubble whose bar ranks the current bet among those the player can choose.
 * ExtraCurrencyEnable ties it to the open machine's bet steps, and ExtraCurrencyDisable unties it.
 * A bet step shows the bubble and slides the bar, while a tap toggles it and sets the bar at once.
 * Each showing starts a timer that ends in Hide.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

/// <summary>A bubble under the gems that shows for a moment how much the present bet earns, measured by the machine's bets.</summary>
public sealed class ExtraCurrencyInfoPanel : Component
{
    private const float LeastFill = 0.25f;
    private const float MoveSeconds = 0.5f;

    private bool _isEnabled;
    private bool _isShown;
    private IOpenMachine? m_Machine;
    private Tween _autoHideSeq;
    private Tween _fillTween;

    public required ImageGraphic EarnExtraCurProgress { get; init; }

    /// <summary>A machine opened: the bubble answers minus and plus.</summary>
    public void ExtraCurrencyEnable()
    {
        _isEnabled = true;
        Reset();
        // Enabling twice without disabling in between must not leave the handler on the former
        // machine, or on the same one twice.
        m_Machine?.OnBetStep.Remove(OnBetChange);
        m_Machine = IOpenMachine.Instance;
        m_Machine?.OnBetStep.Add(OnBetChange);
    }

    public void ExtraCurrencyDisable()
    {
        if (!_isEnabled)
            return;
        _isEnabled = false;
        Reset();
        m_Machine?.OnBetStep.Remove(OnBetChange);
        m_Machine = null;
    }

    public void OnBetChange()
    {
        var slotId = SlotsFactory.ChosenMachine?._SlotId;
        if (AllDefinitions.Onboarding.ExtraCurrencyGainInfoExcludeSlots.Contains(slotId))
            return;
        Show();
        RefreshProgress(quick: false);
    }

    /// <summary>The gems were tapped.</summary>
    public void ShowHide()
    {
        if (_isShown)
            Hide();
        else
            Show();
        World.Current.Input.IgnoreEcho(); // two fast taps show it, too
        RefreshProgress(quick: true);
    }

    private void Reset()
    {
        // Puts the bubble away without motion, stopping the timer and tweens first so that none
        // acts on it afterwards.
        _isShown = false;
        _autoHideSeq.Kill();
        _fillTween.Kill();
        Tweens.Kill(Object);
        Object.Active = false;
    }

    private void Show()
    {
        _autoHideSeq.Kill();
        // This tween changes nothing and serves as the timer. It restarts before the check below,
        // so further bet steps keep an open bubble up without growing it again.
        _autoHideSeq = Tweens.To(() => 0f, _ => { }, 0, AllDefinitions.Onboarding.SHOW_DURATION_EXTRA_CURRENCY_INFO).OnEnd(Hide);
        if (_isShown)
            return;
        _isShown = true;
        Object.Active = true;
        Object.ToFront();
        // A shrink may still be running from Hide, and its end would deactivate the bubble just
        // reopened.
        Tweens.Kill(Object);
        Object.LocalScale = Vector3.Zero;
        Object.ScaleTo(1, MoveSeconds).Ease(Ease.OutBack);
    }

    private void Hide()
    {
        _autoHideSeq.Kill();
        if (!_isShown)
            return;
        _isShown = false;
        Tweens.Kill(Object);
        Object.LocalScale = Vector3.One;
        // The object stays active until the shrink ends, though _isShown is false already; a tap
        // meanwhile opens it again.
        Object.ScaleTo(0, MoveSeconds).Ease(Ease.OutQuart).OnEnd(() => Object.Active = false);
    }

    private void RefreshProgress(bool quick)
    {
        _fillTween.Kill();
        var fill = GetFill();
        if (quick)
            EarnExtraCurProgress.FillAmount = fill;
        else
            _fillTween = EarnExtraCurProgress.FillTo(fill, 0.4f);
    }

    private float GetFill()
    {
        // Without a machine, or with "Social" in its id in exactly this case, no bets are compared
        // and the bar is full.
        if (m_Machine is not { SlotsDefinition._SlotId: var slotId } || slotId.Contains("Social", StringComparison.Ordinal))
            return 1;
        return GetFill(ProfileHelper.GetAcutalBetListWithoutSuperBet(ProfileHelper.GetPlayerLevel(), ProfileHelper.GetSoftCurrency(), slotId), m_Machine.Bet);
    }

    /// <summary>A bet's rank among the bets, never quite empty; one beyond them counts as the largest.</summary>
    internal static float GetFill(List<long> bets, long bet)
    {
        // With five bets, the indexes 0 to 4 give 0.25, 0.25, 0.5, 0.75 and 1: the lowest is
        // lifted to LeastFill. A list of fewer than two gives 1, which also avoids dividing by
        // zero.
        var index = bets.IndexOf(bet);
        return bets.Count < 2 || index < 0 ? 1 : Math.Max(LeastFill, (float)index / (bets.Count - 1));
    }
}
