/*
 * Plays the sounds of a great win. Begin notes the music asked for until then and starts the
 * celebration music and a strike; Finish plays three fireworks 0.7 seconds apart. Disabling
 * cancels the fireworks still waiting and gives the old music back.
 */
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>How a great sum is heard: a strike, music until its object goes, and fireworks when the whole sum stands there.</summary>
public sealed class Celebration : Component
{
    private const float BetweenFireworks = 0.7f;

    private AudioData? before;

    /// <summary>Each time its object appears.</summary>
    public bool BeginsAtOnce { get; init; }

    public void Begin()
    {
        if (SoundModelNew.Instance is not { } sounds)
            return;
        // Read before the next line asks for other music, or there would be nothing to return to.
        before = sounds.MusicAskedFor;
        sounds.Play(RewardSounds.Celebration);
        sounds.Play(RewardSounds.Strike);
    }

    public void Finish()
    {
        SoundModelNew.Instance?.Play("firework-1");
        Invoke(FireSecond, BetweenFireworks);
        Invoke(FireLast, 2 * BetweenFireworks);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (BeginsAtOnce)
            Begin();
    }

    /// <summary>
    /// The old music returns only while the celebration's is still asked for, so a later choice
    /// stands.
    /// </summary>
    protected override void HandleDisabled()
    {
        CancelInvoke(FireSecond);
        CancelInvoke(FireLast);
        if (before is not null && SoundModelNew.Instance is { MusicAskedFor.Id: RewardSounds.Celebration } sounds)
            sounds.Play(before);
        before = null;
        base.HandleDisabled();
    }

    private static void FireSecond() => SoundModelNew.Instance?.Play("firework-2");

    private static void FireLast() => SoundModelNew.Instance?.Play("firework-3");
}
