namespace Velmarin.Game.SlotFeatures;

/// <summary>One rung of the gamble's ladder of prizes.</summary>
public sealed class GambleItemScript : Component
{
    private const float StepOut = 25;
    private const float StepSeconds = 0.3f;
    private const float StepDelay = 0.3f; // with the card's face

    private Vector2 _position;
    private bool isOut;

    /// <summary>With an image.</summary>
    public required SceneObject Background { get; init; }
    public required Label CoinsText { get; init; }
    public required Sprite NormalSprite { get; init; }
    public required Sprite ActiveSprite { get; init; }

    /// <summary>Marks the prize of the next guess.</summary>
    public required SceneObject PreviewHighlight { get; init; }

    public void SetIsActive(bool isActive) => Background.Get<ImageGraphic>()!.Sprite = isActive ? ActiveSprite : NormalSprite;

    /// <summary>It steps out of the row.</summary>
    public void PreviewMode(bool active)
    {
        PreviewHighlight.Active = active;
        if (active == isOut)
            return;
        isOut = active;
        Tweens.Kill(Object);
        Object.LocalXTo(_position.X - (active ? StepOut : 0), StepSeconds).Delay(StepDelay).Ease(Ease.OutBack);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _position = new(Object.LocalPosition.X, Object.LocalPosition.Y);
    }
}
