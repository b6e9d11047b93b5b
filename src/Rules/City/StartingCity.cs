/*
 * Builds the city from a fixed table of rows. Every row passes through Decoration, which fills an
 * object of level 1; Ruin then marks its own as destroyed and sets its course. The orders keep to
 * the bands of LayerDimension: ruins, at 2.736 to 2.747, lie within 2.25 to 2.75 of index 1, and
 * decorations, at 0.727 to 0.75, within 0.25 to 0.75 of index 0.
 */
namespace Velmarin.Rules.City;

/// <summary>What a new player finds: four ruins and some green.</summary>
public static class StartingCity
{
    private const long RuinCourse = 20;
    /// <summary>
    /// Above 11, the greatest number in the ids below, so counting on from here repeats none.
    /// </summary>
    private const int FirstFreeId = 15;

    /// <summary>A new record at each reading.</summary>
    public static CityBuilderStorageVO DEFAULT_CITY => new()
    {
        UniqIdCounter = FirstFreeId,
        _BuildingVOs =
        [
            Ruin("BuildingBank", 1, layer: 0, x: 21.0000153f, order: 2.74700022f),
            Ruin("BuildingChurch", 2, layer: 1, x: -154.5f, order: 2.7390008f),
            Ruin("BuildingSaloon", 3, layer: 0, x: -284.203156f, order: 2.7390008f),
            Ruin("BuildingStore", 4, layer: 1, x: 191.277786f, order: 2.736001f),
            Decoration("DecorBushInBloom", 7, spent: 1, layer: 0, x: -110.969414f, order: 0.75f),
            Decoration("DecorLeafyTree2", 8, spent: 3, layer: 1, x: -261.498871f, order: 0.7270003f),
            Decoration("DecorTauntPoplar", 9, spent: 5, layer: 0, x: 169.79425f, order: 0.747000039f),
            Decoration("DecorGreenBush", 10, spent: 1, layer: 0, x: -165.770142f, order: 0.748f),
            Decoration("DecorThuja", 11, spent: 2, layer: 1, x: 293.11554f, order: 0.738000154f),
        ],
    };

    private static BuildingVO Ruin(string id, int number, int layer, float x, float order)
    {
        var ruin = Decoration(id, number, spent: 0, layer, x, order);
        (ruin.IsDestoroyed, ruin.CurrentCourse) = (true, RuinCourse);
        return ruin;
    }

    /// <summary>
    /// The number tells objects of one definition apart, as in BuildingBank-1.
    /// </summary>
    private static BuildingVO Decoration(string id, int number, long spent, int layer, float x, float order) => new()
    {
        UniqId = $"{id}-{number}",
        BuildingDefinitionId = id,
        CurrentBuildingLevel = 1,
        SpentExtraCurrency = spent,
        LayerIndex = layer,
        LocalPositionX = x,
        OrderInLayer = order,
        RecountCourse = true,
    };
}
