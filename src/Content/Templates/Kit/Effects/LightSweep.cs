namespace Velmarin.Content;

/// <summary>Lets a slanted sheen cross the picture of its object. Between two sweeps the picture is drawn with its usual material.</summary>
public sealed class LightSweep : Component
{
    private static readonly ShaderValue At = "At";
    private static readonly ShaderValue Shine = "Shine";
    private Graphic? graphic;
    private Material? usual;
    private Material? sweep;
    private double time;
    private bool sweeps;

    /// <summary>Seconds from one sweep to the next; 0 = only when played.</summary>
    public float Every { get; init; } = 5;

    /// <summary>How long one sweep takes.</summary>
    public float Seconds { get; init; } = 0.8f;

    /// <summary>Colour of the light, alpha its strength.</summary>
    public Rgba Color { get; init; } = new(1, 0.97f, 0.85f, 0.7f);

    /// <summary>One sweep now.</summary>
    public void Play()
    {
        time = 0;
        if (sweeps || graphic is null)
            return;
        if (sweep is null)
        {
            sweep = new Material(EffectShaders.Sweep);
            sweep.Set(Shine, Color);
        }
        sweeps = true;
        usual = graphic.Material;
        sweep.Set(At, 0f);
        graphic.Material = sweep;
    }

    /// <summary>Ends a running sweep, before the picture gets another material.</summary>
    public void End()
    {
        if (!sweeps)
            return;
        sweeps = false;
        if (graphic!.Material == sweep) // else somebody gave it another one meanwhile
            graphic.Material = usual;
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        graphic = Object.Get<Graphic>();
        time = 0;
    }

    protected override void HandleDisabled()
    {
        base.HandleDisabled();
        End();
    }

    protected override void HandleDestroyed()
    {
        base.HandleDestroyed();
        sweep?.Dispose();
    }

    protected override void Step()
    {
        base.Step();
        time += World.Current.Clock.Delta;
        if (sweeps && time < Seconds)
            sweep!.Set(At, (float)time / Seconds);
        else if (sweeps)
            End();
        else if (Every > 0 && time >= Every)
            Play();
    }
}
