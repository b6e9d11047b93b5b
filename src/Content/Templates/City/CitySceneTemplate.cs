/*
 * Builds the object tree of the scrolling city and wires it to the components that run it. AddCity
 * works from the back to the front: far shore, streets, harbour, then the veil and rim for a
 * selected building. Two collectors travel through the helpers: a list of parallax layers, and a
 * Daylight that notes each picture, light and flying thing that depends on the hour. Only when
 * everything is built does Daylight turn into the CityDaylight component, and the list into the
 * scene's parallax layers.
 */
using Velmarin.Game.City;

namespace Velmarin.Content;

/// <summary>The city's world: sky, far shore and sea, four streets with hedges and lawn, the quay and the harbour.</summary>
public static class CitySceneTemplate
{
    /// <summary>
    /// Scroll range, the click area, the ends of the streets and the row of lights on the water all
    /// follow from this width.
    /// </summary>
    private const float ContentWidth = 3200;

    // From the front. Feet on the screen from above, near and far; their hedge and where it begins.
    private static readonly Street[] Streets =
    [
        new("1", 790, 818, 1, 0.94f, "trees-2", 60, 0.92f, 0),
        new("2", 664, 717, 0.82f, 0.80f, "trees-1", 420, 0.88f, 0.1f),
        new("3", 552, 617, 0.68f, 0.66f, "trees-2", 330, 0.80f, 0.15f),
        new("4", 452, 513, 0.55f, 0.54f, "trees-1", 100, 0.74f, 0.25f),
    ];

    /// <summary>
    /// Returns the scene component, which CityScreenTemplate hands on to the game logic and to the
    /// shop button.
    /// </summary>
    public static CityBuilderScene AddCity(SceneObject screen)
    {
        var view = screen.AddBox("City", default, new(Screen.Width, Screen.Height));
        var content = view.AddBox("Content", default, new(ContentWidth, Screen.Height));
        // Catches presses that hit nothing else. It is added before all scenery and is twice as
        // wide and three times as high as the content, so presses beyond the edges count too.
        var empty = content.Child("Empty").Add(new ClickArea { Size = new(2 * ContentWidth, 3 * Screen.Height) });
        var daylight = new Daylight();
        var layers = AddFarShore(content, daylight);
        var streets = new LayerBuilding[Streets.Length];
        // Runs from row 3 down to 0 so that far streets are added before near ones, while the
        // array keeps the front street at index 0. Daylight.Of uses the same index, and
        // CityDaylight.Show relies on it to light row 0 as the nearest.
        for (var row = Streets.Length - 1; row >= 0; row--)
            streets[row] = AddStreet(content, Streets[row], daylight, daylight.Of(row), layers);
        AddHarbour(content, daylight, layers);

        // Starts fully transparent; SelectionLight gets it to work with. At 2.2 times the screen
        // it still reaches past the edges when the view is zoomed out.
        var veil = view.AddBox("Veil", default, new(Screen.Width * 2.2f, Screen.Height * 2.2f)).Add(new ImageGraphic { Color = Rgba.Hex("#14043A").Fade(0) });
        var rim = view.Child("Selected").Add(new RimGraphic());
        rim.Object.Active = false;
        var selection = view.Add(new SelectionLight
        {
            Veil = veil,
            Picture = rim,
            MATERIAL_GLOW_GREEN = new(CityShaders.Rim),
            MATERIAL_GLOW_RED = RedRim(),
        });
        // Must come after all helpers have run: Done copies the gathered pictures into arrays, so
        // one registered later would never change with the hour.
        view.Add(daylight.Done());
        return view.Add(new CityBuilderScene
        {
            ContentWidth = ContentWidth,
            _ScrollRect = view.Add(new ScrollView { Content = content, Horizontal = true, WheelScrolls = false }),
            _CameraZoom = view.Add<CameraZoom>(),
            _Layers = streets,
            _ParallaxLayers = [.. layers],
            _GuiLayer = view.Child("Signs"),
            Selection = selection,
            _MouseDownPlace = empty,
        });
    }

    /// <summary>
    /// The rim shader's own default colours are green, so the red version has to set both edge and
    /// glow.
    /// </summary>
    private static Material RedRim()
    {
        var red = new Material(CityShaders.Rim);
        red.Set("Edge", Rgba.Hex("#FFE4DC"));
        red.Set("Glow", Rgba.Hex("#FF4A3A"));
        return red;
    }

    /// <summary>
    /// Creates the list of layers and returns it, so that AddStreet and AddHarbour can append
    /// theirs. The pictures named "-day" or "-1" are only what stands there until CityDaylight
    /// first sets its own.
    /// </summary>
    private static List<LayerParallax> AddFarShore(SceneObject content, Daylight daylight)
    {
        var layers = new List<LayerParallax>();
        var sky = AddFar("Sky", 0, near: 178, far: 216, farScale: 1.12f);
        daylight.ByLook(AddStill(sky, "sky-1"), "sky-");
        daylight.ByLook(AddStill(sky, "sky-light-1"), "sky-light-");

        daylight.ByHour(AddStrip(AddFar("Skyline", 0.1f, 212, 262), "skyline-day", at: new(560, 0, 0)), "skyline-");
        var air = AddFar("Air", 0.05f, near: 190, far: 225, farScale: 0.9f);
        (string Picture, float X, float Y, float Scale, float Speed)[] flying =
        [
            ("cloud-3", 130, 32, 0.72f, 3), ("cloud-1", -204, -6, 0.7f, 2.6f), ("cloud-4", -24, -40, 0.5f, 2), ("cloud-5", 330, 4, 0.55f, 2.3f),
            ("balloon", 205, -46, 0.42f, 1.5f),
        ];
        // Each thing wraps after 420 units to either side. A cloud at speed 3 thus needs 280
        // seconds to cross the 840 units.
        foreach (var (picture, x, y, scale, speed) in flying)
        {
            var thing = air.AddSprite("city/scene/" + picture, new(x, y), scale);
            thing.Object.Add(new Passing { Speed = speed, Way = 420 });
            // Being in Flying means being tinted with the hour's cloud colour; the thing's own
            // opacity is kept.
            daylight.Flying.Add(thing);
        }

        AddGulls(air, daylight);
        var sea = AddFar("Sea", 0.1f, 370, 420);
        daylight.ByHour(AddStrip(sea, "sea-day"), "sea-");
        foreach (var (picture, x, y, scale, speed) in (ReadOnlySpan<(string, float, float, float, float)>)[("ship", 150, 32, 0.36f, 5), ("sailboat", -150, 8, 0.5f, 2)])
        {
            var boat = sea.AddSprite("city/scene/" + picture, new(x, y), scale);
            boat.Object.Add(new Passing { Speed = speed, Way = 420 });
            boat.Object.Add(new Swaying { Degrees = 1, Seconds = 4 });
            daylight.Flying.Add(boat);
        }

        var sun = AddFar("SunOnSea", 0, 305, 355).AddSprite("city/scene/sun-on-sea");
        sun.Material = KitMaterials.Light;
        sun.Object.Add(new Breathing { Least = 0.7f, Most = 1, Seconds = 3 });
        daylight.UnderSun = sun.Object;
        // The hills share the ground light of the rearmost street, row 3, and so take on the same
        // haze and colours as the land in front of them.
        var hills = AddStrip(AddFar("Hills", 0.3f, 408, 467), "hills-day", daylight.Ground(3));
        daylight.ByHour(hills, "hills-");
        return layers;

        // Heights are given in screen units from the top and turned into units above the middle.
        // The far value is not divided by the zoom, as it is in AddStreet, because these layers
        // ignore the root's scale.
        SceneObject AddFar(string name, float speed, float near, float far, float farScale = 1)
        {
            var layer = content.Child(name).Add(new LayerParallax
            {
                _MoveSpeed = speed,
                _IgnoreRootScale = true,
                StartY = Screen.Height / 2 - near,
                EndY = Screen.Height / 2 - far,
                EndScale = farScale,
            });
            layers.Add(layer);
            return layer.Object;
        }
    }

    private static void AddGulls(SceneObject air, Daylight daylight)
    {
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(80, -12, 0.26f), (116, 0, 0.2f)])
        {
            var gull = air.AddSprite("city/scene/gull-1", new(x, y), scale);
            // Both gulls have the same speed and way, so they stay 36 units apart except while one
            // has wrapped and the other has not.
            gull.Object.Add(new Passing { Speed = 36, Way = 540 });
            // Flapping goes there and back, so three frames play as 1, 2, 3, 2.
            gull.Object.Add(new Flapping { Frames = [.. Enumerable.Range(1, 3).Select(i => World.Current.Resources.Sprite($"city/scene/gull-{i}"))] });
            daylight.Flying.Add(gull);
        }
    }

    /// <summary>
    /// Builds one street as two layers under a common sort group: the ground with its hedge, haze
    /// and tram, and the row that takes the buildings. Both get the same speed, near and far, or
    /// the houses would slide over their ground.
    /// </summary>
    private static LayerBuilding AddStreet(SceneObject content, Street street, Daylight daylight, (RowLight Standing, RowLight Ground) light, List<LayerParallax> layers)
    {
        var row = content.Child("Street" + street.Name);
        row.Add<SortGroup>();
        var ground = row.Child("Ground");
        // Feet are measured from the top of the screen, positions from its middle. The far one is
        // divided by the smallest zoom, so that once the view has shrunk by that zoom the feet
        // stand at FarFeet on the screen.
        var (near, far) = (Screen.Height / 2 - street.Feet, (Screen.Height / 2 - street.FarFeet) / CameraZoom.MIN_GLOBAL_ZOOM);
        layers.Add(ground.Add(new LayerParallax { _MoveSpeed = street.Speed, StartY = near, EndY = far }));
        AddStrip(ground, street.Hedge, light.Ground, new(street.HedgeFrom, 2, 9), street.HedgeScale);
        AddStrip(ground, "ground-under", light.Ground, new(0, -112, 8));
        AddStrip(ground, "ground-" + street.Name, light.Ground, new(0, 0, 7));
        // The front street has haze 0 and gets no strip. The strip takes no row light: its opacity
        // comes from the street and its picture from the hour.
        if (street.Haze > 0)
        {
            var haze = AddStrip(ground, "haze-day", null, new(0, 14, -5));
            haze.Color = Rgba.White.Fade(street.Haze);
            daylight.ByHour(haze, "haze-");
        }

        if (street.Name == "2")
        {
            var tram = AddLit(ground, "tram", light.Standing, new(0, -66, -2), 0.5f);
            // Half the screen at the smallest zoom plus 60, so the tram jumps to the other side
            // out of sight. It follows the ground because the middle of the view moves along this
            // layer as the city scrolls.
            tram.Object.Add(new Passing { Speed = 40, Way = Screen.Width / 2 / CameraZoom.MIN_GLOBAL_ZOOM + 60, Follows = ground });
        }

        // Its ends are what the view can reach.
        var end = (street.Speed * (ContentWidth - Screen.Width) / 2 + Screen.Width / 2 - 20) / street.Scale;
        // For street 1, with speed 1, the screen width cancels out: (1600 - 20) / 0.94 gives ends
        // at about 1681 to each side. The division turns the reach into the row's own scaled
        // units, which works for near and far alike as both scales are equal.
        return row.Child("Buildings").Add(new LayerBuilding
        {
            _MoveSpeed = street.Speed,
            StartScale = street.Scale,
            EndScale = street.Scale,
            StartY = near,
            EndY = far,
            Dimension = new(-end, end),
            Light = light.Standing,
        });
    }

    private static void AddHarbour(SceneObject content, Daylight daylight, List<LayerParallax> layers)
    {
        var light = daylight.Harbour;
        var harbour = content.Child("Harbour");
        harbour.Add<SortGroup>();
        layers.Add(harbour.Add(new LayerParallax { StartY = Screen.Height / 2 - 895, EndY = (Screen.Height / 2 - 883) / CameraZoom.MIN_GLOBAL_ZOOM }));
        AddStrip(harbour, "sea-day", light, new(0, -120, 1)); // seen from afar
        AddStrip(harbour, "quay", light);
        // From -1600 in steps of 178 this sets 18 lights, the last at 1426.
        for (var x = -ContentWidth / 2; x < ContentWidth / 2; x += 178)
        {
            var shine = AddLit(harbour, "light-on-water", light, new(x, 19, 0), 1, isLamp: true);
            shine.Color = Rgba.White.Fade(0.55f);
            shine.Object.Add(new Drifting { Way = 4, Seconds = 5 });
        }

        foreach (var x in (ReadOnlySpan<float>)[-1290, -760, 430, 1180])
            AddLit(harbour, "sailboat", light, new(x, -44, -1), 0.62f).Object.Add(new Swaying { Degrees = 2, Seconds = 4 });

        var leaves = content.Child("Leaves");
        layers.Add(leaves.Add(new LayerParallax { _MoveSpeed = 1.25f, StartY = Screen.Height / 2 - 968, EndY = (Screen.Height / 2 - 980) / CameraZoom.MIN_GLOBAL_ZOOM }));
        // Ten bushes, one at each border between screen widths. The last term takes out this
        // layer's shift at CityStart.X, where the view begins, so there the bushes frame the
        // screen. Its 1.25 must stay equal to the layer's _MoveSpeed.
        for (var bush = -5; bush < 5; bush++)
        {
            var x = Screen.Width * (bush + 0.5f) - CityStart.X * 1.25f;
            AddLit(leaves, "leaves-near", light, new(x, 0, 0), 0.9f);
            // Second half of the bush: the negative width, set over the scale from AddLit, mirrors
            // the same picture at the same place.
            AddLit(leaves, "leaves-near", light, new(x, 0, 0), 0.9f).Object.LocalScale = new(-0.9f, 0.9f, 1);
        }
    }

    private static SpriteGraphic AddStill(SceneObject layer, string picture) => layer.AddSprite("city/scene/" + picture);

    private static LitPicture AddLit(SceneObject parent, string picture, RowLight light, Vector3 at, float scale, bool isLamp = false)
    {
        var thing = parent.Child(picture);
        (thing.LocalPosition, thing.LocalScale) = (at, new(scale, scale, 1));
        var lit = thing.Add(new LitPicture { Sprite = World.Current.Resources.Sprite("city/scene/" + picture), IsLamp = isLamp, Material = isLamp ? KitMaterials.Light : null });
        lit.SetLight(light);
        return lit;
    }

    /// <summary>
    /// Without a light the strip keeps its plain colours; the skyline, the sea and the haze are
    /// made that way and follow the hour by picture alone.
    /// </summary>
    private static LitStrip AddStrip(SceneObject parent, string picture, RowLight? light = null, Vector3 at = default, float scale = 1)
    {
        var thing = parent.Child(picture);
        (thing.LocalPosition, thing.LocalScale) = (at, new(scale, scale, 1));
        var strip = thing.Add(new LitStrip { Sprite = World.Current.Resources.Sprite("city/scene/" + picture) });
        if (light is not null)
            strip.SetLight(light);
        return strip;
    }

    /// <summary>
    /// Name also chooses the ground picture, and the tram runs in the street named "2".
    /// </summary>
    private sealed record Street(string Name, float Feet, float FarFeet, float Speed, float Scale, string Hedge, float HedgeFrom, float HedgeScale, float Haze);

    /// <summary>Gathers what follows the hour while the scene is built.</summary>
    private sealed class Daylight
    {
        /// <summary>
        /// One set of light objects, shared by the pictures and by CityDaylight. Show changes these
        /// very objects, so each picture must be given one from here and not a new one.
        /// </summary>
        private readonly IReadOnlyList<(RowLight Standing, RowLight Ground)> light = CityDaylight.NewLights();
        private readonly List<(Action<Sprite>, string)> byLook = [];
        private readonly List<(Action<Sprite>, string)> byHour = [];

        public List<Graphic> Flying { get; } = [];
        public SceneObject? UnderSun { get; set; }

        public (RowLight Standing, RowLight Ground) Of(int row) => light[row];
        public RowLight Ground(int row) => light[row].Ground;
        public RowLight Harbour => light[^1].Standing;
        /// <summary>
        /// Stores a setter and a prefix; Show appends the look's number, so "sky-" becomes sky-1 to
        /// sky-8.
        /// </summary>
        public void ByLook(SpriteGraphic graphic, string picture) => byLook.Add((sprite => graphic.Sprite = sprite, "city/scene/" + picture));
        /// <summary>
        /// Show appends the hour's name here: "sea-" becomes sea-day, sea-gold or sea-night.
        /// </summary>
        public void ByHour(LitPicture graphic, string picture) => byHour.Add((sprite => graphic.Sprite = sprite, "city/scene/" + picture));

        /// <summary>
        /// AddFarShore must have set UnderSun by now, since Show moves it without a check for null.
        /// </summary>
        public CityDaylight Done() => new() { Light = light, ByLook = [.. byLook], ByHour = [.. byHour], Flying = Flying, UnderSun = UnderSun! };
    }
}
