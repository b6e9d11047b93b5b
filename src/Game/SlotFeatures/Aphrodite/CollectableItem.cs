using Velmarin.Game.SlotEngine;

namespace Velmarin.Game.SlotFeatures;

/// <summary>One bar above the reels: a symbol flies to it and fills a part of it.</summary>
public sealed class CollectableItem : Component
{
    private const float Seconds = 1;
    private const float FromScale = 1.6f;
    private const float GreatestScale = 3;
    private const float Early = Seconds / 10; // the bar begins to fill before the symbol has landed

    private Vector3 enableOnCompleteStartPos;

    public required int SymbolType { get; init; }

    /// <summary>Its fill amount tells how far the item is.</summary>
    public required ImageGraphic ProgressImgae { get; init; }

    /// <summary>The symbol that flies.</summary>
    public required SceneObject EnableOnComplete { get; init; }

    /// <summary>Marks an item that was full.</summary>
    public required SceneObject EnableTopItem { get; init; }

    /// <summary>A symbol has reached the bar.</summary>
    public Signal Filled { get; } = new();

    public void SetProgress(float progress, bool alreadyFinished)
    {
        Tweens.Kill(ProgressImgae);
        ProgressImgae.FillAmount = progress;
        EnableTopItem.Active = alreadyFinished;
    }

    /// <summary>A symbol flies from its place on the reels, large before all others.</summary>
    public IEnumerator<Wait> AnimateFill(Vector3 animStartPosition, float finalProgress)
    {
        var symbol = EnableOnComplete;
        enableOnCompleteStartPos = symbol.Position;
        symbol.Position = animStartPosition;
        symbol.LocalScale = new(FromScale, FromScale, 1);
        symbol.Active = true;
        Tweens.Sequence().Target(symbol).Id(MasterEngine.TweensId)
            .Append(symbol.ScaleTo(GreatestScale, Seconds).Ease(Ease.InQuart))
            .Append(symbol.ScaleTo(1, Seconds).Ease(Ease.OutQuart))
            .Join(symbol.MoveTo(enableOnCompleteStartPos, Seconds))
            .OnEnd(() => symbol.Active = false);
        Tweens.Sequence().Target(ProgressImgae).Id(MasterEngine.TweensId)
            .CallAt(2 * Seconds - Early, Filled.Dispatch)
            .Insert(2 * Seconds - Early, ProgressImgae.FillTo(finalProgress, Seconds))
            .OnEnd(() => EnableTopItem.Active |= finalProgress >= 1);
        yield return Wait.Seconds(3 * Seconds - Early);
    }
}
