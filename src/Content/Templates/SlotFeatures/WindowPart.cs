using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>A part of a feature's window that begins anew each time the window comes.</summary>
public abstract class WindowPart : Component
{
    private bool isNew;

    protected FeatureWindows? Windows => Object.GetInParents<FeatureWindows>();

    /// <summary>In the first frame, as the window learns its sum after it has opened.</summary>
    protected abstract void Begin();

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        isNew = true;
    }

    protected override void Step()
    {
        base.Step();
        if (!isNew)
            return;
        isNew = false;
        Begin();
    }
}
