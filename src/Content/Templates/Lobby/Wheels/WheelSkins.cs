/*
 * Makes the definition that gives each city look its wheel pictures and its lettering. Both lists
 * run in the same order, so index 0 holds look 1.
 */
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>The wheel that belongs to each look of the city.</summary>
public static class WheelSkins
{
    /// <summary>
    /// Raising this calls for a disc, frame, hub and card picture of each new number;
    /// WheelTemplates also makes one sparkle effect for each look.
    /// </summary>
    public const int Count = 8;

    /// <summary>
    /// Make copies this for each look and changes only fontMaterial: cream for looks 1 to 5, gold
    /// for 6 to 8.
    /// </summary>
    private static readonly SCityLevelFont Usual = new(TextStyles.White, Rgba.White, TextStyles.Caption, Rgba.White);

    public static CityStatusProgressDefinition Make()
    {
        var sprites = World.Current.Resources;
        return new()
        {
            WheelStatusSprites = [.. Enumerable.Range(1, Count).Select(look => new SWheelStatus(
                sprites.Sprite($"wheel/disc-skin{look}"), sprites.Sprite($"wheel/frame-skin{look}"), sprites.Sprite($"wheel/hub-skin{look}"), sprites.Sprite($"wheel/card-skin{look}")))],
            WheelStatusMaterials = [.. Enumerable.Range(1, Count).Select(look => Usual with { fontMaterial = look < 6 ? TextStyles.Cream : TextStyles.Gold })],
            WheelStatusDefaultMaterial = Usual,
        };
    }
}
