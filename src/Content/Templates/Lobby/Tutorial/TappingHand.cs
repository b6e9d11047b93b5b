/*
 * Moves its object in a loop of 1.3 seconds and swaps the hand's sprite during the tap. Enabling
 * stores the object's position, each step sets the position anew from that place, and disabling
 * puts it back. Without that last step the next enabling would take a shifted position for the
 * place to tap.
 */
namespace Velmarin.Content;

/// <summary>A hand that comes near, taps and draws back, again and again. Its finger taps the object's place.</summary>
public sealed class TappingHand : Component
{
    private const float Seconds = 1.3f;
    private const float TapAt = 0.55f; // of the way
    private const float TapLength = 0.22f;
    private const float Away = 34;

    private Vector3 place;
    private double time;

    public required SpriteGraphic Hand { get; init; }
    public required Sprite Up { get; init; }
    public required Sprite Down { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        place = Object.LocalPosition;
        time = 0;
    }

    protected override void HandleDisabled()
    {
        Object.LocalPosition = place;
        base.HandleDisabled();
    }

    protected override void Step()
    {
        base.Step();
        time = (time + World.Current.Clock.Delta) % Seconds;
        var part = (float)(time / Seconds);
        var isDown = part is >= TapAt and < TapAt + TapLength;
        Hand.Sprite = isDown ? Down : Up;
        // The distance falls from 34 to 0 before the tap, stays 0 from 0.55 to 0.77 of the way and
        // grows back to 34, so the loop closes without a jump. At part 0.275 it is 34 * sin(45°) =
        // 24, which puts the object 16.8 to the right and 24 below its place.
        var away = isDown ? 0 : Away * MathF.Sin(MathF.PI * (part < TapAt ? 1 - part / TapAt : (part - TapAt - TapLength) / (1 - TapAt - TapLength)) / 2);
        Object.LocalPosition = place + new Vector3(away * 0.7f, -away, 0);
    }
}
