using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Lobby;

/// <summary>The wheel's pictures at a look of the city: its disc, its frame, its hub and the card behind it.</summary>
public sealed record SWheelStatus(Sprite spriteBg, Sprite spriteFrame, Sprite spriteSpin, Sprite spriteCard);

/// <summary>The texts of the wheel's prizes at a look of the city: the amounts and the numbers of the rows.</summary>
public sealed record SCityLevelFont(TextStyle fontMaterial, Rgba fontColor, TextStyle indexFontMaterial, Rgba indexFontColor);

/// <summary>How the wheel looks as the city grows: several statuses share a look.</summary>
public sealed class CityStatusProgressDefinition
{
    // One for each look.
    public required SWheelStatus[] WheelStatusSprites { get; init; }
    public required SCityLevelFont[] WheelStatusMaterials { get; init; }
    public required SCityLevelFont WheelStatusDefaultMaterial { get; init; }

    public int GetLayoutIndex(int cityStatus) => IntervalHelper.GetBaseValue(cityStatus, AllDefinitions.Economy.GetCityStatusLayoutIndex());
    public SWheelStatus GetWheel(int wheelStatus) => At(WheelStatusSprites, wheelStatus);
    public SCityLevelFont GetFontMaterial(int wheelStatus) => At(WheelStatusMaterials, wheelStatus);
    public SCityLevelFont GetDefaultFontMaterial() => WheelStatusDefaultMaterial;

    private static T At<T>(T[] table, int index) => table[Math.Clamp(index, 0, table.Length - 1)];
}
