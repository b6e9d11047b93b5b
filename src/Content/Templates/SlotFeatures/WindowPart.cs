using Velmarin.Game.Foundation;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>
/// A part of a feature's window that begins anew each time the window comes: in its first frame, as the window learns its sum
/// after it has opened.
/// </summary>
public abstract class WindowPart : BeginningComponent
{
    protected FeatureWindows? Windows => Object.GetInParents<FeatureWindows>();
}
