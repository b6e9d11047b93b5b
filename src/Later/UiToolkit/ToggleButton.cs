/*
 * Swaps the sprite of the object's ImageGraphic as its state is set; both ways of changing state
 * end in SetIsFirstStateActive.
 */
namespace Velmarin.Later.UiToolkit;

/// <summary>Shows one of two pictures on its object, by its state.</summary>
public sealed class ToggleButton : Component
{
    public required Sprite FirstSprite { get; init; }
    public required Sprite SecondSprite { get; init; }
    public bool _firstStateActive { get; private set; } = true;

    public void SwitchState() => SetIsFirstStateActive(!_firstStateActive);

    public void SetIsFirstStateActive(bool isFirstStateActive)
    {
        _firstStateActive = isFirstStateActive;
        // Without an ImageGraphic only the state changes; setting the same state again reassigns
        // the same sprite.
        if (Object.Get<ImageGraphic>() is { } image)
            image.Sprite = isFirstStateActive ? FirstSprite : SecondSprite;
    }
}
