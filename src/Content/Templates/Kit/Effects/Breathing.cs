namespace Velmarin.Content;

/// <summary>Lets the alpha of its object's picture swell and sink softly.</summary>
public sealed class Breathing : Component
{
    private Graphic? graphic;
    private double time;
    private double age;

    public float Least { get; init; } = 0.3f;
    public float Most { get; init; } = 0.5f;

    /// <summary>One breath, in and out.</summary>
    public float Seconds { get; init; } = 2;

    /// <summary>Seconds until its full strength after it was switched on.</summary>
    public float FadeIn { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        graphic = Object.Get<Graphic>();
        time = age = 0;
        if (FadeIn > 0 && graphic is not null)
            graphic.Color = graphic.Color.Fade(0);
    }

    protected override void Step()
    {
        base.Step();
        if (graphic is null)
            return;
        time = (time + World.Current.Clock.Delta) % Seconds;
        age += World.Current.Clock.Delta;
        var breath = (1 - MathF.Cos((float)(time / Seconds) * MathF.Tau)) / 2;
        var strength = age < FadeIn ? (float)age / FadeIn : 1;
        graphic.Color = graphic.Color.Fade((Least + (Most - Least) * breath) * strength);
    }
}
