namespace Velmarin.Game.SlotEngine;

/// <summary>Hands the presses of a button on to the click area beside it, so that the button shows them and a detector can tell taps from holds.</summary>
public sealed class ButtonPresses : Component
{
    private bool isHeld;

    public required Button Button { get; init; }

    /// <summary>Switched off: the button is what gets the pointer.</summary>
    public required ClickArea Area { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Button.LookChanged.Add(Follow);
    }

    protected override void HandleDisabled()
    {
        Button.LookChanged.Remove(Follow);
        isHeld = false;
        base.HandleDisabled();
    }

    private void Follow()
    {
        if (isHeld == Button.IsHeld)
            return;
        isHeld = Button.IsHeld;
        (isHeld ? Area.Pressed : Area.Released).Dispatch();
    }
}
