/*
 * Looks up the button once at creation and listens to it only between enabling and disabling.
 */
using Velmarin.Game.Sounds;

namespace Velmarin.Later.Sounds;

/// <summary>Gives the button on its object the reward layer's click.</summary>
public sealed class ButtonSound : Component
{
    private Button? _button;

    public void OnClicked() => QelSoundController.PlayButtonSound();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        // Stays null on an object without a button; enabling and disabling then leave the
        // listeners alone.
        _button = Object.Get<Button>();
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        _button?.Clicked.Add(OnClicked);
    }

    protected override void HandleDisabled()
    {
        _button?.Clicked.Remove(OnClicked);
        base.HandleDisabled();
    }
}
