using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Announces a window of a feature game each time it comes.</summary>
public sealed class RewardWindow : Component
{
    private bool isNew;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        isNew = true;
    }

    protected override void Step()
    {
        base.Step();
        if (isNew)
            SoundModelNew.Instance?.Play(SoundIds.RewardOpens);
        isNew = false;
    }
}
