using System.Collections.Concurrent;

namespace Velmarin.Platform;

/// <summary>
/// Kinds of material that a game nobody sees has met, for the one with a window. That draws an empty quad with each of them,
/// one a frame: drivers compile at the first drawing, which would be felt while something opens.
/// </summary>
public sealed class MaterialsAhead
{
    private readonly HashSet<(Shader, ulong, (int, int))> known = [];
    private readonly ConcurrentQueue<Material> waiting = [];

    /// <summary>Notes what the unseen game would draw now.</summary>
    public void Collect(Graphics unseen)
    {
        unseen.ListQuads(); // the code that does it is ready then too
        foreach (var graphic in unseen.ListDrawn())
        {
            if (graphic.Material is { } material && known.Add((material.Source, material.KeywordBits, material.Blend)))
                waiting.Enqueue(material.CopyKind());
        }
    }

    /// <summary>With a picture of the frame: the driver's work also depends on how it is stored.</summary>
    internal void AddNext(DrawList quads)
    {
        if (quads.QuadCount > 0 && waiting.TryDequeue(out var material))
            quads.Quad(quads.Runs[0].Texture, material);
    }
}
