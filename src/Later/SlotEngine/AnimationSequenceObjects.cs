/*
 * Cycles through a list of steps, with one step's object visible at a time. Enabling starts the
 * cycle at the first step, and disabling stops it and hides the objects. In between,
 * UpdateInternal adds up the clock's delta and moves on once the current step's delay has passed.
 * Reset only hides and sets _processOnce; the update that follows shows the current object.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Later.SlotEngine;

/// <summary>Shows objects one after another, each for its time, again and again.</summary>
public sealed class AnimationSequenceObjects : UpdateInEditor
{
    private float _currentTime;
    private bool _isPlaying;
    /// <summary>
    /// True from a reset until an update has shown the current object, so it is activated once per
    /// step and not in each frame.
    /// </summary>
    private bool _processOnce;
    private int _currentIndex;

    public List<Animation> Animations { get; init; } = [];

    public void Play()
    {
        _isPlaying = true;
        ResetSettingsDefaults();
    }

    public void StopAndReset()
    {
        _isPlaying = false;
        ResetSettingsDefaults();
    }

    public void ResetSettingsDefaults()
    {
        _currentIndex = 0;
        Reset();
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Play();
    }

    protected override void HandleDisabled()
    {
        StopAndReset();
        base.HandleDisabled();
    }

    protected override void UpdateInternal()
    {
        if (!_isPlaying || Animations.Count == 0)
            return;
        // The time is checked before this frame's delta is added. With a Delay of 1 and a delta of
        // 0.4 the sum is 1.2 after three updates, and the fourth moves on.
        if (_currentTime >= Animations[_currentIndex].Delay)
        {
            Reset();
            _currentIndex = (_currentIndex + 1) % Animations.Count;
        }

        _currentTime += (float)World.Current.Clock.Delta;
        if (!_processOnce)
            return;
        _processOnce = false;
        if (Animations[_currentIndex].ObjectToEnable is { } shown)
            shown.Active = true;
    }

    private void Reset()
    {
        _currentTime = 0;
        _processOnce = true;
        foreach (var step in Animations)
        {
            if (step.ObjectToEnable is { } shown)
                shown.Active = false;
        }
    }

    /// <summary>
    /// A step without an object still takes its delay, which makes a pause with nothing shown.
    /// </summary>
    public readonly record struct Animation(SceneObject? ObjectToEnable, float Delay = 1);
}
