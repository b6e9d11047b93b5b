/*
 * Lends a fixed stock of markers and effects to cells by making them children of the cell, and
 * later takes them back under its own object. Markers are handed out in order until none is left,
 * while effects go round in a ring. Both counters run on until Clear, which hides everything and
 * starts again from the first.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Later.SlotFeatures;

/// <summary>Puts markers and bursts on chosen cells, and takes them back.</summary>
public sealed class BookSelector : Component
{
    private int m_index;
    private int m_indexParticle;

    /// <summary>Each marks one cell.</summary>
    public IReadOnlyList<SceneObject> _BookSelector { get; init; } = [];

    /// <summary>They serve again and again.</summary>
    public IReadOnlyList<AnimationBasic> _BookParticle { get; init; } = [];

    public void AddPosition(SceneObject cell)
    {
        // With three markers a fourth call places nothing; the counter still grows, and only Clear
        // sets it back.
        if (m_index < _BookSelector.Count)
            Put(_BookSelector[m_index], cell, keepWorld: false);
        m_index++;
    }

    public void AddEffect(SceneObject cell)
    {
        if (_BookParticle.Count == 0)
            return;
        // With two effects the third call takes the first one again and moves it away from its
        // earlier cell.
        var effect = _BookParticle[m_indexParticle];
        Put(effect.Object, cell, keepWorld: true);
        effect.PlayOnIndex(0, forcePlay: true);
        m_indexParticle = (m_indexParticle + 1) % _BookParticle.Count;
    }

    public void Clear()
    {
        m_index = m_indexParticle = 0;
        foreach (var marker in _BookSelector)
            TakeBack(marker);
        foreach (var effect in _BookParticle)
            TakeBack(effect.Object);
    }

    private static void Put(SceneObject marker, SceneObject cell, bool keepWorld)
    {
        // The parent must change first: the zero position counts from the new parent and puts the
        // marker on the cell's origin, whatever keepWorld says.
        marker.SetParent(cell, keepWorld);
        marker.LocalPosition = Vector3.Zero;
        marker.Active = true;
    }

    private void TakeBack(SceneObject marker)
    {
        marker.SetParent(Object);
        marker.Active = false;
    }
}
