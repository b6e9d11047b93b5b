using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Announces a window of a feature game each time it comes. A great prize has its celebration here.</summary>
public sealed class RewardWindow : Component
{
    private const string Music = "big-win";

    private bool isNew;
    private AudioData? before;

    /// <summary>Ends the celebration. None: there is none, however great the sum.</summary>
    public Salute? Salute { get; init; }

    private bool IsGreat => Salute is not null && Object.GetInParents<FeatureWindows>() is { IsSumGreat: true };

    public void TellLanding()
    {
        if (IsGreat)
            Salute!.Fire();
        else
            RewardSounds.PlayHit();
    }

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
