using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotEngine;

/// <summary>Tells for a while that a larger bet can be played.</summary>
public sealed class InfoBoxBetPlusScript : Component
{
    private const float Seconds = 10;

    public required SceneObject InfoBox { get; init; }
    public required Label Words { get; init; }

    /// <summary>Moves the notice while it is on.</summary>
    public Component? _DynamicAnimator { get; init; }

    /// <param name="isNew">The level has just opened it.</param>
    public void ShowNewBetUnlocked(bool isNew)
    {
        Words.Text = isNew ? "NEW MAX BET!" : "RAISE YOUR BET!";
        CallBackManager.Instance.RemoveCallBack(HideNewBetUnlocked);
        SetShown(false); // its motion begins anew
        SetShown(true);
        CallBackManager.Instance.AddCallBack(Seconds, HideNewBetUnlocked);
    }

    public void HideNewBetUnlocked()
    {
        if (!IsDestroyed && !InfoBox.IsDestroyed)
            SetShown(false);
    }

    protected override void HandleDestroyed()
    {
        CallBackManager.Instance?.RemoveCallBack(HideNewBetUnlocked);
        base.HandleDestroyed();
    }

    private void SetShown(bool shown)
    {
        InfoBox.Active = shown;
        if (_DynamicAnimator is not null)
            _DynamicAnimator.Enabled = shown;
    }
}
