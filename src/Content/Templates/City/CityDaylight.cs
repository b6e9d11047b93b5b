using Velmarin.Game.City;

namespace Velmarin.Content;

/// <summary>The city's hour: from the morning of a young city to the velvet night of a great one. It sets sky, sea and the light on each row.</summary>
public sealed class CityDaylight : CityStatusGraphics
{
    private const int Rows = 4;
    private static readonly ShaderValue Haze = "Haze";
    private static readonly ShaderValue Lamps = "Lamps";

    // Foot and top of what stands in the back row and in the front, haze on rows 4, 3 and 2, lamps, clouds.
    private static readonly Hour Morning = new("day", "#E8E0FF", "#FFF4F0", "#E4DCFF", "#FFF8F2", "#FFE0D0", [0.38f, 0.22f, 0.09f], 0.3f, "#FFF6F2");
    private static readonly Hour Day = new("day", "#F4F0FF", "#FFFFFF", "#F0ECFF", "#FFFFFF", "#BCE4FF", [0.31f, 0.19f, 0.08f], 0, "#FFFFFF");
    private static readonly Hour Sunset = new("gold", "#C48CC8", "#FFC0B8", "#B890D6", "#FFE8D8", "#E0789C", [0.38f, 0.24f, 0.13f], 1, "#D890D0");
    private static readonly Hour Night = new("night", "#7E78D8", "#9C9CF0", "#9080DC", "#B8B0F8", "#4A48B8", [0.44f, 0.28f, 0.16f], 1, "#8C84E0");
    private static readonly float[] SunX = [130, 160, -150, 170, 30, -90, 160, -160];
    private static readonly Hour[] Hours = [Morning, Day, Day, Day, Sunset, Sunset, Night, Night];

    /// <summary>From the front: what stands there, and the ground below it. The last one is the harbour.</summary>
    public required IReadOnlyList<(RowLight Standing, RowLight Ground)> Light { get; init; }

    /// <summary>Pictures that have one version for each status look, or for day, gold and night.</summary>
    public required (Action<Sprite> Set, string Picture)[] ByLook { get; init; }
    public required (Action<Sprite> Set, string Picture)[] ByHour { get; init; }

    /// <summary>Clouds and what flies among them.</summary>
    public required IReadOnlyList<Graphic> Flying { get; init; }

    /// <summary>The light on the sea stands below sun and moon.</summary>
    public required SceneObject UnderSun { get; init; }

    public static IReadOnlyList<(RowLight Standing, RowLight Ground)> NewLights() => [.. Enumerable.Range(0, Rows + 1).Select(_ => (NewLight(), NewLight()))];

    protected override void Show(int layout)
    {
        var sprites = World.Current.Resources;
        var hour = Hours[layout];
        foreach (var (set, picture) in ByLook)
            set(sprites.Sprite($"{picture}{layout + 1}"));
        foreach (var (set, picture) in ByHour)
            set(sprites.Sprite(picture + hour.Name));
        UnderSun.LocalPosition = UnderSun.LocalPosition with { X = SunX[layout] };
        foreach (var thing in Flying)
            thing.Color = Rgba.Hex(hour.Clouds).Fade(thing.Color.A);
        for (var row = 0; row < Rows; row++)
        {
            var far = row / (Rows - 1f);
            var (foot, top) = (Mix(hour.NearFoot, hour.FarFoot, far), Mix(hour.NearTop, hour.FarTop, far));
            var haze = Rgba.Hex(hour.Haze).Fade(row == 0 ? 0 : hour.Strengths[Rows - 1 - row]);
            Set(Light[row].Standing, foot, top, haze, hour.Lamps);
            Set(Light[row].Ground, Darker(foot), Darker(top), haze, hour.Lamps / 2);
        }

        Set(Light[Rows].Standing, Rgba.Hex(hour.NearFoot), Rgba.Hex(hour.NearTop), Rgba.Hex(hour.Haze).Fade(hour.Strengths[^1]), hour.Lamps);
    }

    private static RowLight NewLight() => new() { Material = new(CityShaders.Lit) };

    private static Rgba Mix(string near, string far, float part) => Rgba.Lerp(Rgba.Hex(near), Rgba.Hex(far), part);

    private static Rgba Darker(Rgba color)
    {
        const float Ground = 0.87f;
        return color * new Rgba(Ground, Ground, Ground);
    }

    private static void Set(RowLight light, Rgba foot, Rgba top, Rgba haze, float lamps)
    {
        (light.Foot, light.Top, light.Lamps) = (foot, top, lamps);
        light.Material!.Set(Haze, haze);
        light.Material.Set(Lamps, lamps);
    }

    private sealed record Hour(
        string Name, string FarFoot, string FarTop, string NearFoot, string NearTop, string Haze, float[] Strengths, float Lamps, string Clouds);
}
