/*
 * Moves a die along a path that depends only on the time left. RotateNow sets the face and the
 * length, Step advances the time, and Place derives turn, height and shadow from it. Because the
 * turns are counted back from the end, the die always comes to rest on Number. Touched comes
 * before SIGNAL_COMPLETED, which DevilPlayView counts to go on.
 */
namespace Velmarin.Game.SlotFeatures;

/// <summary>A die that tumbles, bounces three times and shows the wanted face.</summary>
public sealed class DiceMicroEngine : Component
{
    private const float Turns = 1.15f; // a second
    private const float Hover = 70;
    private const float FallSeconds = 0.3f;

    private static readonly (float Height, float Seconds)[] Bounces = [(90, 0.46f), (42, 0.32f), (14, 0.2f)];
    /// <summary>
    /// 0.3 + 0.46 + 0.32 + 0.2 = 1.28 seconds. Static fields are set in the order they are written,
    /// so this must stay below Bounces.
    /// </summary>
    private static readonly float LandingSeconds = FallSeconds + Bounces.Sum(bounce => bounce.Seconds);

    private Vector3 axis = Vector3.UnitX;
    private float time;
    private float length;

    public required DieCube Cube { get; init; }

    /// <summary>Lies on the table below it.</summary>
    public required Graphic Shadow { get; init; }

    /// <summary>How it lies: degrees that it leans up and sideways.</summary>
    public required Vector2 Tilt { get; init; }

    public int Number { get; private set; } = 1;

    /// <summary>It touches the table for the first time.</summary>
    public Signal Touched { get; } = new();

    /// <summary>It lies still.</summary>
    public Signal SIGNAL_COMPLETED { get; } = new();

    /// <summary>
    /// With a length of 0 Step returns at once, so no signal is sent.
    /// </summary>
    public void SetToDefault()
    {
        (Number, time, length) = (1, 0, 0);
        Place();
    }

    public void RotateNow(int face, float seconds)
    {
        (Number, time, length) = (face, 0, seconds);
        var chance = World.Current.EffectRandom;
        // X is at least 0.5, so the vector is never zero and can be normalized.
        axis = Vector3.Normalize(new(chance.Float(0.5f, 1), chance.Float(-1, 1), chance.Float(-0.6f, 0.6f)));
        Place();
    }

    protected override void Step()
    {
        base.Step();
        if (time >= length)
            return;
        // A roll of 3 seconds first touches the table at 3 - 1.28 + 0.3 = 2.02.
        var touch = length - LandingSeconds + FallSeconds;
        var isInAir = time < touch;
        time = MathF.Min(length, time + (float)World.Current.Clock.Delta);
        Place();
        if (isInAir && time >= touch)
            Touched.Dispatch();
        if (time >= length)
            SIGNAL_COMPLETED.Dispatch();
    }

    private void Place()
    {
        var left = length - time;
        var landing = MathF.Min(LandingSeconds, length);

        // Turns evenly in the air and slows down over the bounces.
        var slow = MathF.Min(left, landing);
        // Turns still to go: at an even rate in the air, then falling to zero with the square of
        // the time left. At the start of 3 seconds that is 1.15 * (1.72 + 0.64), about 2.7 turns.
        var turns = landing > 0 ? Turns * (left - slow + slow * slow / (2 * landing)) : 0;
        var rest = DieCube.Turn(Vector3.UnitX, Tilt.X) * DieCube.Turn(Vector3.UnitY, Tilt.Y) * DieCube.Fronts[Number - 1];
        Cube.Turned = DieCube.Turn(axis, 360 * turns) * rest;

        // The sway is zero when the landing begins, so it meets Fall at 70 without a jump.
        var height = left > landing ? Hover + 18 * MathF.Sin((left - landing) * 9) : Fall(landing - left);
        Cube.Object.LocalPosition = new(0, length > 0 ? height : 0, 0);
        Shadow.Color = Shadow.Color.Fade(0.75f - height / 500);
        Shadow.Object.LocalScale = new Vector3(1 + height / 400);
    }

    /// <summary>
    /// Height after the landing began. Each bounce is a parabola that peaks halfway: at 0.53
    /// seconds the first is 0.23 of 0.46 through and stands at 90.
    /// </summary>
    private static float Fall(float time)
    {
        if (time < FallSeconds)
            return Hover * (1 - time * time / (FallSeconds * FallSeconds));
        time -= FallSeconds;
        foreach (var (height, seconds) in Bounces)
        {
            if (time < seconds)
                return height * 4 * time / seconds * (1 - time / seconds);
            time -= seconds;
        }

        return 0;
    }
}
