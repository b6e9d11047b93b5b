using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>The chosen tiger runs over the reels once in each free spin in which at least one turns wild.</summary>
public sealed class TigerRun : Component
{
    private const float FromX = -300 - 270;
    private const float ToX = 840 - 270;
    private const float Seconds = 0.7f;

    private bool hasRun;

    public required TigersFeatureGame Game { get; init; }
    public required RunningTiger Tiger { get; init; }

    /// <summary>Holds the tiger and what flies behind it.</summary>
    public required SceneObject Runner { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Runner.Active = false;
        Game.OnTurnsWild.Add(Run);
        MasterEngine.Instance?.OnSpinStart.Add(_ => hasRun = false);
    }

    private void Run()
    {
        if (hasRun)
            return;
        hasRun = true;
        SoundModelNew.Instance?.Play(TigersSounds.Roar);
        Tiger.SetGame(Game.bonusGameType);
        Tweens.Kill(Runner);
        Runner.LocalPosition = Runner.LocalPosition with { X = FromX };
        Runner.Active = true;
        Tiger.Gallop(strides: 2);
        Runner.LocalXTo(ToX, Seconds).Ease(Ease.Linear).Id(MasterEngine.TweensId).OnEnd(() => Runner.Active = false);
    }
}
