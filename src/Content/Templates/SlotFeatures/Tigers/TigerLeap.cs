using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The game's tiger leaps into the last window and lands on the frame of the amount.</summary>
public sealed class TigerLeap : Component
{
    private const float Away = -620;
    private const float Height = 70;
    private const float Wait = 0.3f; // until the window has nearly grown
    private const float Seconds = 0.4f;

    public required TigersFgWindowsScript Windows { get; init; }
    public required RunningTiger Tiger { get; init; }

    /// <summary>Shakes under the landing.</summary>
    public required SceneObject Frame { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Windows.OnEnd.Add(Tiger.SetGame);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        var leap = Object;
        Tweens.Kill(this);
        leap.LocalPosition = new(Away, Height, 0);
        Tiger.Gallop(strides: 2);
        Tweens.Sequence().Target(this).Id(MasterEngine.TweensId)
            .Insert(Wait, leap.LocalXTo(0, Seconds).Ease(Ease.OutQuad))
            .Insert(Wait, leap.LocalYTo(0, Seconds).Ease(Ease.InQuad))
            .CallAt(Wait + Seconds, Land);
    }

    private void Land()
    {
        Frame.LocalScale = new(1.06f, 0.92f, 1);
        Frame.ScaleTo(1, 0.35f).Ease(Ease.OutBack, 3).Id(MasterEngine.TweensId);
    }
}
