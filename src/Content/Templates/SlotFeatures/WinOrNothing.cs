using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>Lets a part of a feature's window look otherwise when nothing was won.</summary>
public sealed class WinOrNothing : Component
{
    private bool isNew;

    /// <summary>Called each time the window comes, with true for a win.</summary>
    public required Action<bool> Show { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        isNew = true;
    }

    // The window learns its sum after it has opened.
    protected override void Step()
    {
        base.Step();
        if (isNew)
            Show(Object.GetInParents<FeatureWindows>() is not { IsSumZero: true });
        isNew = false;
    }
}
