namespace Velmarin.Content;

/// <summary>A button that comes up only when it may be pressed: the show before it has its time.</summary>
public sealed class LateButton : Component
{
    private bool isUp;

    public required Button Button { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        isUp = false;
        Object.LocalScale = Vector3.Zero;
        Button.LookChanged.Add(Refresh);
        Refresh();
    }

    protected override void HandleDisabled()
    {
        Button.LookChanged.Remove(Refresh);
        base.HandleDisabled();
    }

    private void Refresh()
    {
        if (isUp == Button.Interactable)
            return;
        isUp = Button.Interactable;
        Tweens.Kill(this);
        Object.ScaleTo(isUp ? 1 : 0, isUp ? 0.4f : 0).Ease(Ease.OutBack).Target(this);
    }
}
