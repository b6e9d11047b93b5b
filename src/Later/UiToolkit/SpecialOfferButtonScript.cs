using Velmarin.Game.Foundation;

namespace Velmarin.Later.UiToolkit;

/// <summary>Lets a long text slide through a small window: it rests at each stop and comes in again from the right.</summary>
public sealed class SpecialOfferButtonScript : UpdateInEditor
{
    private const float Entry = 130;
    private const float Softness = 5; // a fifth of the way in each frame

    private int m_Index;
    private float m_Time;

    public required SceneObject textInfo { get; init; }

    /// <summary>Where it rests and for how many seconds; at least one.</summary>
    public IReadOnlyList<(float PositionX, float TimeToPosition)> pairs { get; init; } = [(0, 2), (-122, 2), (-257, 5), (-387, 3)];

    /// <summary>Shown again it starts over; else it goes on.</summary>
    public bool _ResetAnimatioOnEnabled { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        GoTo(0);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (_ResetAnimatioOnEnabled)
            GoTo(0);
    }

    protected override void UpdateInternal()
    {
        var place = textInfo.LocalPosition;
        textInfo.LocalPosition = place with { X = place.X + (pairs[m_Index].PositionX - place.X) / Softness };
        m_Time -= GetDeltaTime();
        if (m_Time >= 0)
            return;
        GoTo((m_Index + 1) % pairs.Count);
        if (m_Index == 0)
            textInfo.LocalPosition = new(Entry, 0, 0);
    }

    private void GoTo(int stop) => (m_Index, m_Time) = (stop, pairs[stop].TimeToPosition);
}
