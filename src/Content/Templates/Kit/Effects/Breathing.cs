namespace Velmarin.Content;

/// <summary>Lets the alpha of its object's picture swell and sink softly.</summary>
public sealed class Breathing : Component
{
    private Graphic? graphic;
    private double time;

    public float Least { get; init; } = 0.3f;
    public float Most { get; init; } = 0.5f;

    /// <summary>One breath, in and out.</summary>
    public float Seconds { get; init; } = 2;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        graphic = Object.Get<Graphic>();
        time = 0;
    }

    protected override void Step()
    {
        base.Step();
        if (graphic is null)
            return;
        time = (time + World.Current.Clock.Delta) % Seconds;
        var breath = (1 - MathF.Cos((float)(time / Seconds) * MathF.Tau)) / 2;
        graphic.Color = graphic.Color.Fade(Least + (Most - Least) * breath);
    }
}
