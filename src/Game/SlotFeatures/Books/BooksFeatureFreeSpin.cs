using Velmarin.Game.SlotEngine;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The counter of the book feature, with the symbol that grows.</summary>
public sealed class BooksFeatureFreeSpin : FreeSpinUI
{
    public required ImageGraphic Image { get; init; }

    public void SetType(Sprite? sprite) => Image.Sprite = sprite;
}
