/*
 * Shows a fading light on a reel when the game reports that it has grown. HandleCreated subscribes
 * Flash to the game's event, and Flash makes one light for each reel on first need and reuses it
 * later.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>Lets a reel flash up once the growing symbol has filled it.</summary>
public sealed class GrownReels : Component
{
    private readonly Dictionary<int, SpriteGraphic> lights = [];

    public required BooksFeatureGame Game { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Game.OnReelGrown.Add(Flash);
    }

    private void Flash(int reel)
    {
        if (!lights.TryGetValue(reel, out var light))
        {
            light = Object.AddSprite("machines/books/expand");
            light.Material = KitMaterials.Light;
            light.Object.ToBack();
            lights.Add(reel, light);
        }

        var cells = MasterEngine.Instance!.Cylinders[reel]._valecItems;
        // Integer division finds the middle: 5 cells give index 2.
        light.Object.Position = cells[cells.Count / 2].Object.Position;
        // An earlier fade that is still running would go on dimming the light along with the new
        // one.
        Tweens.Kill(light);
        light.Color = Rgba.White;
        light.FadeTo(0, 0.8f);
    }
}
