namespace Velmarin.Game.TopBar;

/// <summary>Trembles in bursts that die away, with pauses between. The decay counts frames.</summary>
public sealed class ObjectShake : Component
{
    private const float Turn = 0.2f;

    private Vector3 originPosition;
    private float originRotation;
    private float temp_shake_intensity;
    private float temp_shake_idle;
    private bool started;

    /// <summary>Reach at the start of a burst, in units.</summary>
    public float shake_intensity { get; init; } = 0.3f;
    public float shake_decay { get; init; } = 0.002f;

    /// <summary>Seconds between two bursts.</summary>
    public float shake_idle { get; init; } = 3;

    public void Shake()
    {
        if (started)
            return;
        started = true;
        Begin();
    }

    public void Stop() => started = false;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        (originPosition, originRotation) = (Object.LocalPosition, Object.LocalAngle);
    }

    protected override void Step()
    {
        base.Step();
        if (!started)
            return;
        if (temp_shake_intensity > 0)
        {
            var random = World.Current.EffectRandom;
            Object.LocalPosition = originPosition + new Vector3(random.InCircle() * temp_shake_intensity, 0);

            // A quarter turn of the picture would be an intensity of about 5.
            var half = Turn * random.Float(-temp_shake_intensity, temp_shake_intensity);
            Object.LocalAngle = originRotation + MathF.Asin(half) * 360 / MathF.PI;
            temp_shake_intensity -= shake_decay;
            return;
        }

        temp_shake_idle -= (float)World.Current.Clock.Delta;
        if (temp_shake_idle <= 0)
            Begin();
    }

    private void Begin() => (temp_shake_intensity, temp_shake_idle) = (shake_intensity, shake_idle);
}
