namespace Velmarin.Content;

/// <summary>A button that comes up only when it may be pressed: the show before it has its time.</summary>
public sealed class LateButton : ControlLook
{
    private bool isUp;

    public required Button Button { get; init; }

    protected override Widget Control => Button;

    protected override void HandleEnabled()
    {
        Tweens.Kill(this);
        isUp = false;
        Object.LocalScale = Vector3.Zero;
        base.HandleEnabled();
    }

    protected override void Refresh()
    {
        if (isUp == Button.Interactable)
            return;
        isUp = Button.Interactable;
        Tweens.Kill(this);
        Object.ScaleTo(isUp ? 1 : 0, isUp ? 0.4f : 0.2f).Ease(isUp ? Ease.OutBack : Ease.InBack).Target(this);
    }
}
