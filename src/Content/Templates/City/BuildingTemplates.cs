/*
 * Registers a template for each building and decoration look, and builds the object when the
 * catalogue asks for it. Register walks the two name lists and hands Build the name, the picture
 * path and whether there is a door. Build stacks a shadow, a pool of light, the picture and any
 * lamp glows by small depth steps, using AddGround for the flat parts, then adds a Building
 * component that ties them together. The tables are read and not changed, so looks do not affect
 * one another.
 */
using Velmarin.Game.City;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>Every look of a building or decoration: its picture on its shadow, with its lights.</summary>
public static class BuildingTemplates
{
    /// <summary>
    /// Used for the catalogue key and again for the Building's own url, so the two stay equal.
    /// </summary>
    private const string Folder = "Prefabs/CityBuilder/Buildings/";

    /// <summary>
    /// A name has to match its picture under city/buildings/, and must not begin with "Decor", or
    /// GetPicture would look in the other folder.
    /// </summary>
    private static readonly string[] Buildings =
    [
        "BuildingBank", "BuildingBankUpg1", "BuildingBankUpg2", "BuildingBankUpg3", "BuildingBankUpg4", "BuildingChurch", "BuildingChurchUpg1",
        "BuildingChurchUpg2", "BuildingChurchUpg3", "BuildingSaloon", "BuildingSaloonUpg1", "BuildingSaloonUpg2", "BuildingSaloonUpg3",
        "BuildingStore0", "BuildingStore", "BuildingStoreUpg1", "BuildingStoreUpg2", "BuildingSheriffUpg1", "BuildingSheriffUpg2",
        "BuildingSheriffUpg3", "BuildingWildWest", "BuildingWildWestUpg1", "BuildingWildWestUpg2", "BuildingGlitterGirls",
        "BuildingGlitterGirlsUpg1", "BuildingGlitterGirlsUpg2", "BuildingRockCafe", "BuildingRockCafeUpg1", "BuildingRockCafeUpg2", "BuildingShip",
        "BuildingShipUpg1", "BuildingShipUpg2", "BuildingParisBalloon", "BuildingParisBalloonUpg1", "BuildingParisBalloonUpg2", "BuildingLVTower",
        "BuildingLVTowerUpg1", "BuildingLVTowerUpg2", "BuildingHauntedMill", "BuildingHauntedMillUpg1", "BuildingCircusHotel",
        "BuildingCircusHotelUpg1", "BuildingBigEye", "BuildingBigEyeUpg1", "BuildingHotelBelvista", "BuildingHotelBelvistaUpg1", "BuildingChinaRed",
        "BuildingChinaRedUpg1", "BuildingChinaRedUpg2", "BuildingChinaYellow", "BuildingChinaYellowUpg1", "BuildingChinaYellowUpg2",
        "BuildingChinaDevil", "BuildingChinaDevilUpg1", "BuildingChinaDevilUpg2", "BuildingChinaSand", "BuildingChinaSandUpg1",
        "BuildingChinaSandUpg2", "BuildingChinaRoundTemple", "BuildingChinaRoundTempleUpg1", "BuildingChinaGoldTemple",
        "BuildingChinaGoldTempleUpg1", "BuildingChinaLotosTemple", "BuildingLilaDome", "BuildingCrystalHouse", "BuildingYellowGallery",
        "BuildingGlassHouse", "BuildingFuturum", "BuildingOyaSuperMarket", "BuildingBigOneMarket", "BuildingStatueOfLiberty",
        "BuildingStatueOfLibertyUpg1", "BuildingStatueOfLibertyUpg2", "BuildingEiffelTower", "BuildingEiffelTowerUpg1", "BuildingEmeraldPyramid",
        "BuildingEmeraldPyramidUpg1", "BuildingGlassTower", "BuildingColoseum", "BuildingImperialHotel", "BuildingBurjAlArab", "BuildingCastle",
        "BuildingCastleUpg1", "BuildingCastleUpg2", "BuildingAirport", "BuildingAirportUpg1", "BuildingAirportUpg2",
    ];

    /// <summary>
    /// Names here must begin with "Decor": GetPicture chooses the folder by that prefix, while
    /// Register chooses it by the list.
    /// </summary>
    private static readonly string[] Decorations =
    [
        "DecorBushInBloom", "DecorGreenBush", "DecorThuja", "DecorLeafyTree2", "DecorTauntPoplar", "DecorLeafyTree1", "DecorPalmTree",
        "DecorWhiteBench", "DecorCityBench", "DecorGreenBench", "DecorModernBench", "DecorstreetLampFloor", "DecorMiniLamp", "DecorstreetLamp",
        "DecorSmallFountain", "DecorClassicalFountain", "DecorMediumFence", "DecorGlassFence", "DecorColumn1", "DecorColumn2", "DecorDumpster1",
        "DecorBalanceStones", "DecorBigStatue", "DecorBilboard", "DecorHydrant", "DecorPhoneBooth", "DecorDestinationArrows",
    ];

    /// <summary>
    /// Matched by whole name, so BuildingBank smokes and BuildingBankUpg1 does not.
    /// </summary>
    private static readonly string[] Ruins = ["BuildingBank", "BuildingChurch", "BuildingSaloon", "BuildingStore0"];

    // Where lamps shine, as parts of their height, and how wide.
    private static readonly Dictionary<string, (float At, float Width)[]> Lamps = new()
    {
        ["DecorstreetLamp"] = [(0.72f, 1)],
        ["DecorMiniLamp"] = [(0.78f, 0.9f)],
        ["DecorstreetLampFloor"] = [(0.6f, 1.1f)],
    };

    public static void Register(Catalogue catalogue)
    {
        // The loop variable is new in each round, so each stored function keeps its own name.
        foreach (var name in Buildings)
            catalogue.Template(Folder + name, () => Build(name, "city/buildings/" + name, hasDoor: true));
        foreach (var name in Decorations)
            catalogue.Template(Folder + name, () => Build(name, "city/decorations/" + name, hasDoor: false));
    }

    /// <summary>The drawing of a look.</summary>
    internal static Sprite GetPicture(string name) =>
        World.Current.Resources.Sprite((name.StartsWith("Decor", StringComparison.Ordinal) ? "city/decorations/" : "city/buildings/") + name);

    private static SceneObject Build(string name, string picture, bool hasDoor)
    {
        // Larger z lies further back: shadow at 0.0004, light pool at 0.0002, picture at 0, glow
        // at -0.0001. Raising this to the distance between buildings would mix the layers of
        // neighbours.
        const float Behind = 0.0004f; // less than buildings lie apart
        var sprite = World.Current.Resources.Sprite(picture);
        // Takes the padding off both sides, so a 220 by 320 sprite with a pad of 10 counts as 200
        // by 300. Shadow, light, click area and lamps are all measured from this.
        var size = sprite.Size - new Vector2(2 * sprite.Pad);
        var root = new SceneObject(name);
        var shadow = AddGround(root, "city/scene/shadow", new(1.12f * size.X, 24), -1, Behind);
        shadow.Color = Rgba.White.Fade(0.85f);
        var light = AddGround(root, "city/scene/light-pool", new(1.05f * size.X, 34), -7, Behind / 2, isLamp: true);
        light.Color = Rgba.White.Fade(0.75f);
        // Decorations without a lamp keep the light pool as an inactive child; buildings and lamps
        // have it on.
        light.Object.Active = hasDoor || Lamps.ContainsKey(name);

        // Picture, click area, glows and smoke go in here, while shadow and light pool stay on the
        // root, so moving or scaling the container leaves the ground as it is.
        var container = root.Child("Container");
        var core = container.Add(new LitPicture { Sprite = sprite });
        // A little smaller than the picture, to spare its empty corners. For 200 by 300 it is 176
        // by 288, and the offset of 144 is half that height, so the area starts at the ground.
        container.Add(new ClickArea { Size = size * new Vector2(0.88f, 0.96f), Offset = new(0, size.Y * 0.48f) });
        // A name without lamps yields an empty array, and the loop does nothing.
        foreach (var (at, width) in Lamps.GetValueOrDefault(name, []))
        {
            // The glow is square and measured by height: DecorMiniLamp at 100 high gets a glow of
            // 90 by 90, centred at y 78.
            var glow = AddGround(container, "ui/glow", new(width * size.Y), at * size.Y, -Behind / 4, isLamp: true);
            glow.Color = Rgba.Hex("#FFC86A").Fade(0.5f);
        }

        if (Ruins.Contains(name))
            CityEffects.AddSmoke(container, size.Y);
        root.Add(new Building
        {
            Size = size,
            _MainContainer = container,
            _SpriteCore = core,
            _SaveMouseDown = container.Add<SaveMouseDown>(),
            _Base = [shadow.Object],
            _BuildingPrefabUrl = Folder + name,
        });
        return root;
    }

    /// <summary>
    /// Stretches a sprite to the wanted size by scale, each axis on its own: 64 by 32 drawn at 224
    /// by 24 is scaled by 3.5 and 0.75. Lamps also get the light material; others pass null and
    /// keep LitPicture's own handling.
    /// </summary>
    private static LitPicture AddGround(SceneObject parent, string picture, Vector2 size, float y, float z, bool isLamp = false)
    {
        var sprite = World.Current.Resources.Sprite(picture);
        var ground = parent.Child(sprite.Name);
        ground.LocalPosition = new(0, y, z);
        ground.LocalScale = new(size / sprite.Size, 1);
        return ground.Add(new LitPicture { Sprite = sprite, IsLamp = isLamp, Material = isLamp ? KitMaterials.Light : null });
    }
}
