using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>What happens around the amount of a celebration: music, rising coins, and a finale.</summary>
public sealed class WinShow : Component
{
    private readonly List<LightSweep> sweeps = [];
    private bool isNew;

    /// <summary>The counting amount takes the size that the final one needs, so it doesn't shrink on its way.</summary>
    public required Label Amount { get; init; }
    public required Label FinalAmount { get; init; }

    /// <summary>Coins pile up at the lower edge while it counts.</summary>
    public required SceneObject Heap { get; init; }
    public required float HeapHeight { get; init; }
    public required float Seconds { get; init; }

    /// <summary>Runs as long as it counts.</summary>
    public required SceneObject Shower { get; init; }

    /// <summary>Shown once it is counted.</summary>
    public required SceneObject Finale { get; init; }
    public required Celebration Sounds { get; init; }

    /// <summary>A sheen crosses all that can have one.</summary>
    public required SceneObject Title { get; init; }

    /// <summary>The window is about to open anew: from its first picture on it counts.</summary>
    public void Prepare() => isNew = true;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (isNew)
            Begin();
        isNew = false;
    }

    private void Begin()
    {
        (Amount.MinSize, Amount.MaxSize, Amount.Size) = (0, 0, FinalAmount.Size);
        Finale.Active = false;
        Shower.Active = false;
        Shower.Active = true;
        Heap.LocalPosition = Heap.LocalPosition with { Y = -Screen.Height / 2 - HeapHeight };
        Heap.LocalYTo(-Screen.Height / 2, Seconds).Ease(Ease.OutSine);
        Sounds.Begin();
        SoundModelNew.Instance?.Play("coins-loop");
    }

    /// <summary>The second clip: the whole amount stands there.</summary>
    public void Finish()
    {
        Finale.Active = true;
        Tweens.Kill(Heap);
        Heap.LocalYTo(-Screen.Height / 2, 0.25f).Ease(Ease.OutBack);
        Title.GetAll(sweeps);
        foreach (var sweep in sweeps)
            sweep.Play();
        SoundModelNew.Instance?.StopSfx("coins-loop");
        Sounds.Finish();
    }

    protected override void HandleDisabled()
    {
        SoundModelNew.Instance?.StopSfx("coins-loop");
        base.HandleDisabled();
    }
}
