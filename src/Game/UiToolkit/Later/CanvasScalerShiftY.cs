namespace Velmarin.Game.UiToolkit;

/// <summary>Makes its items a little smaller and lifts them, so that a band at the bottom of the screen stays free.</summary>
public sealed class CanvasScalerShiftY : Component
{
    private const float UsualHeight = 480; // the lift is measured on a screen of this height

    public float _ShiftYBottom { get; set; }
    public IReadOnlyList<SceneObject> _ScrollItems { get; init; } = [];
    public float _ScaleFactor { get; private set; } = 1;

    public void Refresh()
    {
        _ScaleFactor = (Screen.Height - _ShiftYBottom) / Screen.Height;
        var lift = UsualHeight / Screen.Height * _ShiftYBottom / 2;
        foreach (var item in _ScrollItems)
        {
            item.LocalPosition = new(0, lift, item.LocalPosition.Z);
            item.LocalScale = new(_ScaleFactor, _ScaleFactor, item.LocalScale.Z);
        }
    }
}
