/*
 * Measures the frame rate and writes it on a label. FPSCounter keeps one rate per step in a ring
 * buffer and works out mean, highest and lowest from it; FPSDisplay reads the mean about twice a
 * second. Both belong on the same object as the label, since FPSDisplay looks them up there once,
 * when created, and writes nothing if either is missing.
 */
namespace Velmarin.Later.UiToolkit;

/// <summary>Counts frames a second over the last frames.</summary>
public sealed class FPSCounter : Component
{
    private int[] fpsBuffer = [];
    private int fpsBufferIndex;

    /// <summary>How many frames count.</summary>
    public int frameRange { get; set; } = 60;
    public int AverageFPS { get; private set; }
    public int HighestFPS { get; private set; }
    public int LowestFPS { get; private set; }

    protected override void Step()
    {
        base.Step();
        // At least 1, as the range is a divisor below and the buffer needs a slot.
        frameRange = Math.Max(frameRange, 1);
        // A changed range begins a new buffer of zeros, so the figures build up again over the
        // next frameRange steps.
        if (fpsBuffer.Length != frameRange)
            (fpsBuffer, fpsBufferIndex) = (new int[frameRange], 0);
        var delta = World.Current.Clock.RealDelta;
        // Cut to a whole number: 0.016 seconds give 62. A delta of 0 counts as 0 instead of being
        // divided by.
        fpsBuffer[fpsBufferIndex] = delta > 0 ? (int)(1 / delta) : 0;
        fpsBufferIndex = (fpsBufferIndex + 1) % frameRange;

        var (sum, highest, lowest) = (0L, 0, int.MaxValue);
        foreach (var fps in fpsBuffer)
            (sum, highest, lowest) = (sum + fps, Math.Max(highest, fps), Math.Min(lowest, fps));
        (AverageFPS, HighestFPS, LowestFPS) = ((int)(sum / frameRange), highest, lowest);
    }
}

/// <summary>Writes the counter's mean on its object's label, in front of everything.</summary>
public sealed class FPSDisplay : Component
{
    private const double Every = 0.5; // seconds

    /// <summary>
    /// The time after which the next look is due: a look at 10 sets it to 10.5.
    /// </summary>
    private double m_lastUpdate;
    /// <summary>
    /// Differs from the counter's starting mean of 0, so even that is written once.
    /// </summary>
    private int shown = -1;
    private FPSCounter? m_fpsCounter;
    private Label? m_textMesh;

    public int SortingOrder { get; init; } = 1000;

    /// <summary>What lies behind the text.</summary>
    public Graphic? _spriteRenderer { get; init; }

    public void LayerRefresh()
    {
        if (_spriteRenderer is not null)
            _spriteRenderer.Order = SortingOrder;
        if (m_textMesh is not null)
            m_textMesh.Order = SortingOrder + 1;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        (m_fpsCounter, m_textMesh) = (Object.Get<FPSCounter>(), Object.Get<Label>());
        LayerRefresh();
    }

    protected override void Step()
    {
        base.Step();
        var now = World.Current.Clock.Time;
        if (now <= m_lastUpdate || m_fpsCounter is null || m_textMesh is null)
            return;
        m_lastUpdate = now + Every;
        if (shown == m_fpsCounter.AverageFPS)
            return;
        shown = m_fpsCounter.AverageFPS;
        m_textMesh.Text = $"fps: {shown}";
    }
}
