namespace Velmarin.Later.UiToolkit;

/// <summary>Makes its items a little smaller and lifts them, so that a band at the bottom of the screen stays free.</summary>
public class CanvasScalerShiftY : Component
{
    private const float UsualHeight = 480; // the lift is measured on a screen of this height

    public float _ShiftYBottom { get; set; }
    public IReadOnlyList<SceneObject> _ScrollItems { get; init; } = [];
    public float _ScaleFactor { get; private set; } = 1;

    private protected virtual float Lift => UsualHeight / Screen.Height * _ShiftYBottom / 2;

    public void Refresh()
    {
        _ScaleFactor = (Screen.Height - _ShiftYBottom) / Screen.Height;
        foreach (var item in _ScrollItems)
        {
            item.LocalPosition = new(0, Lift, item.LocalPosition.Z);
            item.LocalScale = new(_ScaleFactor, _ScaleFactor, item.LocalScale.Z);
        }
    }
}

/// <summary>The same with a lift that fits items as high as the screen.</summary>
public sealed class CanvasScalerAdvanced : CanvasScalerShiftY
{
    private protected override float Lift => _ScaleFactor * _ShiftYBottom / 2;
}
