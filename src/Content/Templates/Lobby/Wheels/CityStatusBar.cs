/*
 * Supplies the pictures of the city's eight status looks and builds the bar that shows the status.
 * Make gathers sprites and text styles into a definition; AddCityStatusBar takes such a definition
 * and hands it, with the parts it creates, to a CityStatusProgress on the bar. Both fetch sprites
 * through World.Current, so the world has to be there before either is called.
 */
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>The looks of the city's status: plates, badges, and the wheel that belongs to each.</summary>
public static class CityStatusLook
{
    /// <summary>
    /// Pictures are numbered from 1 and the lists from 0, so look 6 is at index 5. Wheels and
    /// plates have 8 entries but star badges only 4, so one index doesn't fit both.
    /// </summary>
    public const int Count = 8;

    private static readonly SCityLevelFont Usual = new(TextStyles.White, Rgba.White, TextStyles.Caption, Rgba.White);

    public static CityStatusProgressDefinition Make()
    {
        var sprites = World.Current.Resources;
        // Looks 1 to 5 get the cream font and 6 to 8 the gold one. The with expression copies
        // Usual and replaces that one field, so the default keeps its own font.
        return new()
        {
            WheelStatusSprites = [.. Enumerable.Range(1, Count).Select(look => new SWheelStatus(
                sprites.Sprite($"wheel/disc-skin{look}"), sprites.Sprite($"wheel/frame-skin{look}"), sprites.Sprite($"wheel/hub-skin{look}"), sprites.Sprite($"wheel/card-skin{look}")))],
            WheelStatusMaterials = [.. Enumerable.Range(1, Count).Select(look => Usual with { fontMaterial = look < 6 ? TextStyles.Cream : TextStyles.Gold })],
            WheelStatusDefaultMaterial = Usual,
            LayoutGraphics = [.. Enumerable.Range(1, Count).Select(look => sprites.Sprite($"city/ui/status-plate-{look}"))],
            BadgeGraphics = [.. Enumerable.Range(1, 4).Select(stars => sprites.Sprite($"city/ui/status-stars-{stars}"))],
        };
    }
}

/// <summary>The bar of the city's status, 252 wide, with its badge beside it.</summary>
public static class CityStatusBar
{
    /// <summary>
    /// Centred at 7.5, a fill reaches from -99 to 114, inside a bar that goes from -126 to 126.
    /// </summary>
    private static readonly Vector2 Fill = new(213, 25);

    /// <summary>The badge stands so far from the bar's middle. The notice slides out around its own place.</summary>
    public static CityStatusProgress AddCityStatusBar(
        this SceneObject parent, string name, Vector2 at, CityStatusProgressDefinition graphics, float badgeX, SceneObject notice, bool playsMusic)
    {
        var bar = parent.AddBox(name, at, new(252, 48));
        bar.AddImage("city/ui/status-bar");
        var light = AddFill(bar, "city/ui/status-fill-light");
        var fill = AddFill(bar, "city/ui/status-fill");
        var text = bar.AddText("", TextStyles.White, 21, new(7.5f, 0), new(190, 28));
        // Flare, plate, stars and number are all centred on this box, so badgeX moves the whole
        // badge.
        var badge = bar.AddBox("Badge", new(badgeX, 2), default);
        var flare = badge.Child("Flare");
        flare.Add(new SpriteGraphic { Sprite = World.Current.Resources.Sprite("ui/glow"), Color = Rgba.Hex("#FFD860"), Material = KitMaterials.Light });
        var plate = badge.AddImage("city/ui/status-plate-1", default, new(84, 74));
        var stars = badge.AddImage("city/ui/status-stars-1", default, new(84, 74));
        var number = badge.AddText("", TextStyles.White, 23, new(0, 0), new(34, 30));
        // The notice is the caller's own object: it is only passed on here, neither created nor
        // placed.
        return bar.Add(new CityStatusProgress
        {
            Graphics = graphics,
            Arrow = fill,
            ArrowLight = light,
            Flare = flare,
            CityStatusText = text,
            StatusNumber = number,
            CityStatusNotification = notice,
            _StatusIcon = stars,
            _StatusLayout = plate,
            PlaysMusic = playsMusic,
        });
    }

    private static ImageGraphic AddFill(SceneObject bar, string picture)
    {
        var fill = bar.AddImage(picture, new(7.5f, 0), Fill);
        fill.Mode = ImageMode.Filled;
        return fill;
    }
}
