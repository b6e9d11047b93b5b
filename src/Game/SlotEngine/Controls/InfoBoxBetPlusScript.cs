using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotEngine;

/// <summary>Tells for a while that a larger bet is open now.</summary>
public sealed class InfoBoxBetPlusScript : Component
{
    private const float Seconds = 10;

    public required SceneObject InfoBox { get; init; }

    /// <summary>Moves the notice while it is on.</summary>
    public Component? _DynamicAnimator { get; init; }

    public void ShowNewBetUnlocked()
    {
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
