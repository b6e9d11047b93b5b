namespace Velmarin.Game.Foundation;

// A clip's way from its start to its end.
public sealed partial class AnimationBasic
{
    /// <summary>Puts the current clip where the start mode wants it.</summary>
    public void SetStartTime()
    {
        if (Current is { } state)
            SetStartTime(state);
    }

    private void SetStartTime(ClipState state)
    {
        switch (_StartTimeMode)
        {
            case StartTime.Random:
            case StartTime.RandomOnce when !m_OnceRandomOnce:
                m_OnceRandomOnce = true;
                state.Time = World.Current.EffectRandom.Value() * state.Length;
                break;
            case StartTime.FromStart:
            case StartTime.FromStartOnce when !m_OnceFromStart:
                m_OnceFromStart = true;
                state.Time = 0;
                break;
        }
    }

    /// <summary>The clip is at its start: a stopped one ends here, without a signal.</summary>
    public void StartAnimation()
    {
        if (m_Stop)
            RemovePlayer();
    }

    /// <summary>The clip is at its end: a looping one goes on unless it was stopped.</summary>
    public void EndAnimation()
    {
        if (_WrapMode != WrapMode.Once && !m_Stop)
            return;
        if (OnComepleteAnimationDefault && !m_Stop)
            m_Animation?.Restart(m_Animation.Current!.Name); // leaves the first pose
        RemovePlayer();
        SIGNAL_ANIMATION_COMPLETED?.Invoke(this, EventArgs.Empty);
    }

    private void Begin(Clip clip)
    {
        m_setDelayAnimationClip = null;
        var player = m_Animation = new ClipPlayer();
        player.Add(clip);
        var state = player[clip.Name]!;
        state.Wrap = _WrapMode;
        state.Events.Add(new(clip.Length, _ => EndAnimation()));
        state.Events.Add(new(0, _ => StartAnimation()));
        Object.Add(player);
        if (m_SetStartTimeDelayed)
            SetStartTime(state);
        m_SetStartTimeDelayed = false;
        player.Play(clip.Name);
    }

    private void RemovePlayer()
    {
        m_Stop = false;
        m_lastNormalizeTime = null;
        if (m_Animation.IsNullOrDestroyed())
            return;
        m_Animation.Destroy();
        m_Animation = null;
        removedInFrame = World.Current.Clock.FrameNumber;
    }
}
