using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Announces a window of a feature game each time it comes.</summary>
public sealed class RewardWindow : WindowPart
{
    /// <summary>For great sums. None: they land like all others.</summary>
    public Celebration? Celebration { get; init; }

    private Celebration? Due => Windows is { IsSumGreat: true } ? Celebration : null;

    /// <summary>Its sum has counted up.</summary>
    public void TellLanding()
    {
        if (Due is { } celebration)
            celebration.Finish();
        else
            RewardSounds.PlayHit();
    }

    protected override void Begin()
    {
        SoundModelNew.Instance?.Play(SoundIds.RewardOpens);
        Due?.Begin();
    }
}
