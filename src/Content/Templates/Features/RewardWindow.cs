using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Announces a window of a feature game each time it comes.</summary>
public sealed class RewardWindow : Component
{
    private const string Music = "big-win";

    private bool isNew;
    private AudioData? before;

    /// <summary>With a strike, and with music as long as it is there.</summary>
    public bool IsGreat { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        isNew = true;
    }

    protected override void Step()
    {
        base.Step();
        if (isNew && SoundModelNew.Instance is { } sounds)
            Announce(sounds);
        isNew = false;
    }

    protected override void HandleDisabled()
    {
        if (SoundModelNew.Instance is { MusicAskedFor.Id: Music } sounds)
            sounds.Play(before);
        before = null;
        base.HandleDisabled();
    }

    private void Announce(SoundModelNew sounds)
    {
        sounds.Play(SoundIds.RewardOpens);
        if (!IsGreat)
            return;
        before = sounds.MusicAskedFor;
        sounds.Play(Music);
        sounds.Play(RewardSounds.Strike);
    }
}
