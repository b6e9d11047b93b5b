namespace Velmarin.Content;

/// <summary>
/// A hand that comes a while after its surroundings, taps and draws back, again and again. Its finger taps the object's
/// place, and each tap leaves a ring there.
/// </summary>
public sealed class TappingHand : Component
{
    private const float Seconds = 1.3f;
    private const float TapAt = 0.55f; // of the way
    private const float TapLength = 0.22f;
    private const float Away = 34;
    private const double Delay = 0.7;
    private const double FadeSeconds = 0.12;
    private const double RingSeconds = 0.45;
    private const float RingFrom = 0.25f;
    private const float RingTo = 0.95f;

    // Where the shadow falls on the screen, however the hand is turned.
    private static readonly Vector3 Drop = new(12, -20, 0);
    private static readonly Vector3 PressedDrop = new(4, -10, 0);

    private Vector3 place;
    private double time;

    public required SpriteGraphic Hand { get; init; }
    public required SpriteGraphic Shadow { get; init; }

    /// <summary>Spreads and fades.</summary>
    public required SpriteGraphic Ring { get; init; }
    public required Sprite Up { get; init; }
    public required Sprite Down { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        place = Object.LocalPosition;
        time = -Delay;
        Hand.Color = Shadow.Color = Ring.Color = Rgba.White.Fade(0);
    }

    protected override void HandleDisabled()
    {
        Object.LocalPosition = place;
        base.HandleDisabled();
    }

    protected override void Step()
    {
        base.Step();
        var delta = World.Current.Clock.Delta;
        time += delta;
        if (time < 0)
            return;
        time %= Seconds;
        Hand.Color = Shadow.Color = Hand.Color.Fade(MathF.Min(1, Hand.Color.A + (float)(delta / FadeSeconds)));
        var part = (float)(time / Seconds);
        var isDown = part is >= TapAt and < TapAt + TapLength;
        Hand.Sprite = isDown ? Down : Up;
        var away = isDown ? 0 : Away * MathF.Sin(MathF.PI * (part < TapAt ? 1 - part / TapAt : (part - TapAt - TapLength) / (1 - TapAt - TapLength)) / 2);
        Object.LocalPosition = place + new Vector3(0.7f, -1, 0) * Hand.Object.LocalScale * away;
        Shadow.Object.Position = Object.Position + (isDown ? PressedDrop : Drop) * MathF.Abs(Object.WorldScale.Y);
        SpreadRing();
    }

    // A tap's ring is gone before the next one.
    private void SpreadRing()
    {
        var part = (float)((time - TapAt * Seconds) / RingSeconds);
        var isSeen = part is >= 0 and < 1;
        var scale = RingFrom + (RingTo - RingFrom) * Tweens.Evaluate(Ease.OutQuad, part);
        Ring.Color = Ring.Color.Fade(isSeen ? 1 - part * part : 0);
        Ring.Object.LocalScale = new(scale, scale, 1);
    }
}
