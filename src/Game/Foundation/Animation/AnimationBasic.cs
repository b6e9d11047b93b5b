namespace Velmarin.Game.Foundation;

/// <summary>
/// Plays one of its clips: by index, by chance, or by itself when enabled. A clip that ends raises the signal; a looping
/// one never does. The clip player is taken off the object when nothing plays.
/// </summary>
public sealed partial class AnimationBasic : Component
{
    public enum StartTime { Random = 0, RandomOnce = 1, FromStart = 2, FromStartOnce = 3 }

    public enum AutoPlayIndex { Random = 0, RandomOnce = 1, Index = 2, IndexOnce = 3, None = 4 }

    public Clip[] Animations = [];

    /// <summary>A clip that ends goes back to its first pose in place of keeping the last.</summary>
    public bool OnComepleteAnimationDefault;
    public WrapMode _WrapMode;
    public AutoPlayIndex _AutoPlayIntex = AutoPlayIndex.None;
    public int StartIndex;
    public StartTime _StartTimeMode = StartTime.FromStartOnce;

    private ClipPlayer? m_Animation;
    private Clip? m_setDelayAnimationClip;
    private long removedInFrame = -1;
    private bool m_Stop;
    private float? m_lastNormalizeTime;
    private bool m_OnceIndex;
    private bool m_OnceRandomIndex;
    private bool m_OnceFromStart;
    private bool m_OnceRandomOnce;
    private bool m_SetStartTimeDelayed;

    /// <summary>Comes after the clip player was taken off: a listener may play the next clip.</summary>
    public event EventHandler? SIGNAL_ANIMATION_COMPLETED;

    private ClipState? Current => m_Animation.IsNullOrDestroyed() ? null : m_Animation.Current;

    /// <summary>Nothing happens for an index outside the list. Without force a clip that is playing goes on.</summary>
    public void PlayOnIndex(int index, bool forcePlay)
    {
        if ((uint)index < (uint)Animations.Length)
            PlayAnimation(Animations[index], forcePlay);
    }

    public void PlayOnIndex() => PlayOnIndex(StartIndex, forcePlay: false);
    public void PlayOnIndexForce() => PlayOnIndex(StartIndex, forcePlay: true);

    public void PlayAnimation(Clip clip, bool forcePlay)
    {
        if (!forcePlay && Current?.Clip.Name == clip.Name)
        {
            SetStartTime();
            return;
        }

        RemovePlayer();
        m_setDelayAnimationClip = clip;
        m_SetStartTimeDelayed = true;
    }

    /// <summary>Jumps to the clip's end, or back to its start if that is where it ends.</summary>
    public void StopCurrentAnimation()
    {
        if (Current is not { } state)
            return;
        state.Time = OnComepleteAnimationDefault ? 0 : state.Length;
        m_lastNormalizeTime = null;
        m_Stop = true;
    }

    public void PauseCurrentAnimation()
    {
        if (Current is not { } state)
            return;
        state.Speed = 0;
        m_lastNormalizeTime = state.NormalizedTime;
    }

    public void ContinueCurrentAnimation()
    {
        if (Current is not { } state)
            return;
        state.Speed = 1;
        if (m_lastNormalizeTime is { } time)
            state.NormalizedTime = time;
        m_lastNormalizeTime = null;
        m_Animation!.Play(state.Name);
    }

    public void ResetOnceSetttings() => m_OnceIndex = m_OnceRandomIndex = m_OnceFromStart = m_OnceRandomOnce = false;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        ContinueCurrentAnimation();
        AutoPlay();
        if (Current is null)
            m_SetStartTimeDelayed = true;
        else
            SetStartTime();
    }

    protected override void HandleDisabled()
    {
        PauseCurrentAnimation();
        base.HandleDisabled();
    }

    protected override void HandleDestroyed()
    {
        RemovePlayer();
        m_setDelayAnimationClip = null;
        base.HandleDestroyed();
    }

    // Late in the frame, so that an object that has just appeared is drawn in the clip's first pose.
    protected override void StepLate()
    {
        if (m_setDelayAnimationClip is { } clip && removedInFrame != World.Current.Clock.FrameNumber)
            Begin(clip);
    }

    private void AutoPlay()
    {
        switch (_AutoPlayIntex)
        {
            case AutoPlayIndex.Random:
            case AutoPlayIndex.RandomOnce when !m_OnceRandomIndex:
                m_OnceRandomIndex = true;
                PlayOnIndex(World.Current.EffectRandom.Int(0, Animations.Length), forcePlay: false);
                break;
            case AutoPlayIndex.Index:
            case AutoPlayIndex.IndexOnce when !m_OnceIndex:
                m_OnceIndex = true;
                PlayOnIndex();
                break;
        }
    }
}
