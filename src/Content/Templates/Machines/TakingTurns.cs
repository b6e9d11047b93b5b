namespace Velmarin.Content;

/// <summary>Shows one of two pictures at a time, as rows of lamps do.</summary>
public sealed class TakingTurns : Component
{
    private double time;

    public required Graphic First { get; init; }
    public required Graphic Second { get; init; }
    public float Every { get; set; } = 0.4f;

    protected override void Step()
    {
        base.Step();
        time = (time + World.Current.Clock.Delta) % (2 * Every);
        First.Enabled = time < Every;
        Second.Enabled = !First.Enabled;
    }
}
