namespace Velmarin.Platform;

/// <summary>A hall in which single sounds ring out: eight echoes that feed each other. It costs nothing while it is silent.</summary>
internal sealed class Hall
{
    private const float Seconds = 2.6f; // until 60 dB are gone
    private const float Level = 0.22f;
    private const float Bass = 0.025f, Treble = 0.45f; // a part of the way for each sample: 180 Hz is kept out, 4 kHz fades sooner
    private const float Silence = 1e-4f;

    private readonly float[][] echoes = [.. new[] { 1423, 1637, 1811, 2017, 2239, 2441, 2677, 2939 }.Select(length => new float[length])];
    private readonly int[] places = new int[8];
    private readonly float[] kept, soft = new float[8];
    private readonly float[] entering = new float[SoundRenderer.Block * 2];
    private readonly int longest;
    private float bass, level;
    private int silent = int.MaxValue; // frames

    public Hall()
    {
        kept = [.. echoes.Select(echo => MathF.Pow(10, -3 * echo.Length / (Seconds * Sound.Rate)))];
        longest = echoes.Max(echo => echo.Length);
    }

    /// <summary>The block to mix a sound into that shall ring out.</summary>
    public float[] Enter()
    {
        silent = 0;
        return entering;
    }

    /// <summary>Adds what has entered, and what rings of it and of all before.</summary>
    public void AddTo(Span<float> mixed, bool muted)
    {
        if (silent > longest)
            return;
        var peak = 0f;
        var step = ((muted ? 0 : Level) - level) / SoundRenderer.Block;
        for (var i = 0; i < mixed.Length; i += 2)
        {
            level += step;
            var (left, right) = Next((entering[i] + entering[i + 1]) / 2);
            mixed[i] += entering[i] + left * level;
            mixed[i + 1] += entering[i + 1] + right * level;
            peak = Math.Max(peak, Math.Max(Math.Abs(left), Math.Abs(right)));
        }

        entering.AsSpan().Clear();
        silent = peak > Silence ? 0 : silent + SoundRenderer.Block;
        if (silent <= longest)
            return;
        foreach (var echo in echoes)
            echo.AsSpan().Clear();
        soft.AsSpan().Clear();
    }

    // Each echo gets back what it gave, less a quarter of the sum of all: that loses nothing, and they grow dense soon.
    private (float Left, float Right) Next(float entered)
    {
        bass += (entered - bass) * Bass;
        var (left, right) = (0f, 0f);
        for (var i = 0; i < soft.Length; i += 2)
        {
            soft[i] += (echoes[i][places[i]] * kept[i] - soft[i]) * Treble;
            soft[i + 1] += (echoes[i + 1][places[i + 1]] * kept[i + 1] - soft[i + 1]) * Treble;
            left += soft[i];
            right += soft[i + 1];
        }

        var shared = (left + right) / 4;
        for (var i = 0; i < soft.Length; i++)
        {
            echoes[i][places[i]] = entered - bass + soft[i] - shared;
            if (++places[i] == echoes[i].Length)
                places[i] = 0;
        }

        return (left, right);
    }
}
