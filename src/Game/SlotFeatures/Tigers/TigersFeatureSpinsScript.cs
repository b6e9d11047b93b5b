using Velmarin.Game.SlotEngine;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The counter of the tigers' free spins, in the look of the chosen game.</summary>
public sealed class TigersFeatureSpinsScript : FreeSpinUI
{
    public required ImageGraphic BgImage { get; init; }
    public required Sprite ImageSprite1 { get; init; }
    public required Sprite ImageSprite2 { get; init; }
    public required Sprite ImageSprite3 { get; init; }

    public void SetBonusGameType(int bonusGameType) => BgImage.Sprite = bonusGameType switch
    {
        0 => ImageSprite1,
        1 => ImageSprite2,
        2 => ImageSprite3,
        _ => BgImage.Sprite,
    };

    public void RefreshSpin(int spinsCount) => SetSpins(spinsCount);
}
