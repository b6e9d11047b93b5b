using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Announces a window of a feature game each time it comes.</summary>
public sealed class RewardWindow : Component
{
    private bool isNew;

    /// <summary>For great sums. None: they land like all others.</summary>
    public Celebration? Celebration { get; init; }

    private Celebration? Due => Object.GetInParents<FeatureWindows>() is { IsSumGreat: true } ? Celebration : null;

    /// <summary>Its sum has counted up.</summary>
    public void TellLanding()
    {
        if (Due is { } celebration)
            celebration.Finish();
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
        if (isNew)
        {
            SoundModelNew.Instance?.Play(SoundIds.RewardOpens);
            Due?.Begin();
        }

        isNew = false;
    }
}
