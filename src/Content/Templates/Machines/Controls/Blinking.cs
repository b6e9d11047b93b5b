namespace Velmarin.Content;

/// <summary>Asks for attention: its object swells again and again while it is on.</summary>
public sealed class Blinking : Component
{
    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Object.ScaleTo(1.1f, 0.4f).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Id(this);
    }

    protected override void HandleDisabled()
    {
        Tweens.Kill(this);
        Object.LocalScale = Vector3.One;
        base.HandleDisabled();
    }
}
