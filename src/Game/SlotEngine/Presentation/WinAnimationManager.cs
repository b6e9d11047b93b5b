/*
 * Plays one of two timed win effects on the same field. Both public plays go through
 * SetDefaultStates first, so an effect that still runs ends together with its timer. Play then
 * switches the parts on and starts a routine that calls SetDefaultStates again when the time is
 * up.
 */
namespace Velmarin.Game.SlotEngine;

/// <summary>Moves the win field when a win is shown: a pulse, or flames for a strong one.</summary>
public sealed class WinAnimationManager : Component
{
    /// <summary>Switched on for each win.</summary>
    public required Component NormalAnimationTransform { get; init; }

    /// <summary>Switched on for a strong win.</summary>
    public required Component BetterAnimationTransform { get; init; }
    public float NormalAnimationDuration { get; init; } = 0.8f;
    public float BetterlAnimationDuration { get; init; } = 2;

    /// <summary>Lights the field.</summary>
    public Component? BgImageDynamicAnimator { get; init; }
    public required Particles FireRight { get; init; }
    public required Particles FireLeft { get; init; }

    public void PlayNormalAnimation()
    {
        SetDefaultStates();
        Play(NormalAnimationTransform, NormalAnimationDuration);
    }

    public void PlayBetterAnimation()
    {
        SetDefaultStates();
        FireLeft.Play();
        FireRight.Play();
        Play(BetterAnimationTransform, BetterlAnimationDuration);
    }

    public void SetDefaultStates()
    {
        // Must end the old timer, or it would cut the next effect short: with the default times, a
        // strong win 0.5 seconds after a normal one would go dark after 0.3 seconds instead of 2.
        StopRoutines();
        Switch(NormalAnimationTransform, false);
        Switch(BetterAnimationTransform, false);
        Switch(BgImageDynamicAnimator, false);
        FireLeft.Stop();
        FireRight.Stop();
        Object.LocalScale = Vector3.One;
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        SetDefaultStates();
    }

    private void Play(Component animation, float seconds)
    {
        Switch(animation, true);
        Switch(BgImageDynamicAnimator, true);
        // Without an active object no timer starts, and the parts stay on until SetDefaultStates
        // is called again.
        if (Object.ActiveInScene)
            Run(ResetTimer(seconds));
    }

    private IEnumerator<Wait> ResetTimer(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        SetDefaultStates();
    }

    private static void Switch(Component? part, bool on)
    {
        if (part is not null)
            part.Enabled = on;
    }
}
