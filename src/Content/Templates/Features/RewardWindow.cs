using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Announces a window of a feature game, and pours coins while its amount counts.</summary>
public sealed class RewardWindow : Component
{
    private const string Coins = "coins-loop";

    private bool isNew;
    private bool isCounting;

    /// <summary>None in a window that tells no win.</summary>
    public TextHelper? Amount { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Amount?.SIGNAL_ANIMATION_TEXT_COMPLETED.Add(EndCount);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        isNew = true;
    }

    protected override void HandleDisabled()
    {
        EndCount();
        base.HandleDisabled();
    }

    protected override void Step()
    {
        base.Step();
        if (isNew)
        {
            isNew = false;
            SoundModelNew.Instance?.Play(RewardSounds.Opens);
        }
        else if (!isCounting && Amount is { IsCounting: true })
        {
            isCounting = true;
            SoundModelNew.Instance?.Play(Coins);
        }
    }

    private void EndCount()
    {
        if (isCounting)
            SoundModelNew.Instance?.StopSfx(Coins);
        isCounting = false;
    }
}
