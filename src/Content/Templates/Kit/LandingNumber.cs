using Velmarin.Game.Foundation;

namespace Velmarin.Content;

/// <summary>Ends each count of the number on its object with a hit.</summary>
public sealed class LandingNumber : Component
{
    private const float Seconds = 0.4f;
    private const float FromScale = 1.16f;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Object.Get<TextHelper>()!.SIGNAL_ANIMATION_TEXT_COMPLETED.Add(Land);
    }

    protected override void HandleDisabled()
    {
        Tweens.Kill(Object);
        Object.LocalScale = Vector3.One;
        base.HandleDisabled();
    }

    private void Land()
    {
        Tweens.Kill(Object);
        Object.LocalScale = new(FromScale, FromScale, 1);
        Object.ScaleTo(1, Seconds).Ease(Ease.OutBack, 3);
    }
}
