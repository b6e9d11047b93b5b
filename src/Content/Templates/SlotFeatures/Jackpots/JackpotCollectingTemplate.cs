/*
 * Builds, for each of two machine skins, the scene part with three jackpot containers, and one
 * flying gem for each of the three kinds. The static tables hold templates keyed by art or kind:
 * Register enters both tables in the catalogue, and Of hands out the part for a skin. Build makes
 * the flights layer first, because AddContainer gives it to every container, then ties containers
 * and counters together in SizzlingJackpotCollecting, which JackpotShow receives. Both skins use
 * the same gems, as a container picks its gem by kind and not by art.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>The three glasses above the reels of a jackpot machine, and the gems that fly into them.</summary>
public static class JackpotCollectingTemplate
{
    private const int AboveReels = 1500;
    private const float GlassHeight = 64;
    private const float FillHeight = 72;

    private static readonly Vector2 GlassAt = new(0, 11); // in a container

    // By their folders of art: made with their machines.
    private static readonly Dictionary<string, Template> Made =
        new[] { "sizzling-jackpot", "aztec-jackpot" }.ToDictionary(art => art, art => new Template("Features/Collecting-" + art, () => Build($"machines/{art}/")));

    /// <summary>
    /// The builders in Made reach this table from AddContainer, and they run later than the static
    /// initialisers, so it does no harm that Made is filled first.
    /// </summary>
    private static readonly Dictionary<string, Template> Gems =
        new[] { "minor", "major", "grand" }.ToDictionary(kind => kind, kind => new Template("Features/Gem-" + kind, () => BuildGem(kind)));

    /// <summary>
    /// Throws KeyNotFoundException for an art that is not a key of Made, so a new machine skin
    /// needs its entry there first.
    /// </summary>
    public static Template Of(string art) => Made[art];

    public static void Register(Catalogue catalogue)
    {
        foreach (var template in Made.Values.Concat(Gems.Values))
            catalogue.Template(template.Path, template.Build);
    }

    private static SceneObject Build(string art)
    {
        var root = Boxes.NewPart("Jackpots");
        var flights = root.AddCover("Flights");
        flights.Add(new SortGroup { Order = AboveReels }); // gems fly over the shade
        GemTrail.AddSparkles(flights);
        // The tuple runs minor, major, grand, but on the screen the grand one stands in the
        // middle: x is 102, 270 and 438, steps of 168.
        var (minor, major, grand) = (Add("minor", 102), Add("major", 438), Add("grand", 270));
        // The containers were added to the root after the flights layer, so it has to be moved in
        // front of them again.
        flights.ToFront();
        var collecting = root.Add(new SizzlingJackpotCollecting
        {
            _JackpotMinorContainer = minor.Container,
            _JackpotMajorContainer = major.Container,
            _JackpotGrandContainer = grand.Container,
            _JackpotMinorCounter = minor.Counter,
            _JackpotMajorCounter = major.Counter,
            _JackpotGrandCounter = grand.Counter,
        });
        root.Add(new JackpotShow { Collecting = collecting });
        return root;

        (JackpotContainer Container, JackpotCounterComponent Counter) Add(string kind, float x) => AddContainer(root, flights, art, kind, x);
    }

    private static (JackpotContainer Container, JackpotCounterComponent Counter) AddContainer(SceneObject root, SceneObject flights, string art, string kind, float x)
    {
        var place = root.AddBox("Jackpot-" + kind, Canvas.At(x, 176), default);
        place.AddImage(art + "container-back");
        var glass = place.AddBox("Glass", GlassAt, new(146, GlassHeight));
        glass.Add<ClipRect>();
        // Ground moves the zero point from the middle of the glass to its bottom edge, 32 down.
        // The height of Surface is then the height of the filling: 0 is empty and 64, the
        // GlassHeight given to JackpotContainer, is full.
        var surface = glass.AddBox("Ground", new(0, -GlassHeight / 2), default).AddBox("Surface", default, default);
        // The picture hangs with its top edge at the surface. At 0 it lies wholly below the glass
        // and is clipped away; at 64 it reaches from -8 to 64, so the 8 by which it is higher than
        // the glass keep its lower edge out of sight.
        surface.AddImage(art + "fill-" + kind, new(0, -FillHeight / 2), new(146, FillHeight));
        var fire = place.AddImage(art + "container-fire", new(0, 17));
        fire.Object.Active = false;
        var flare = place.AddImage(art + "container-flare");
        (flare.Material, flare.Color) = (KitMaterials.Light, Rgba.White.Fade(0));
        // Added after filling, fire and flare, so that it darkens them, and before Front, so that
        // the badge and the sum stay bright. Moving it among its siblings changes what looks
        // locked.
        var shade = place.AddImage("ui/white", GlassAt, new(146, GlassHeight));
        shade.Color = Rgba.Hex("#12062E").Fade(0.66f);
        var front = place.AddBox("Front", default, default);
        front.AddImage(art + "container-" + kind);
        var grows = front.AddBox("Grows", default, default);
        Effects.Sparks(grows, 14, 90);
        grows.Active = false;
        var locked = place.AddImage("icons/lock", new(-66, -16), new(34)); // clear of the sum, which shows what higher bets may win, and of the name above
        var sum = front.AddShortSum(TextStyles.Cream, 24, new(0, 14), new(118, 34)).Object.Add(new TextHelper { _prefix = "$" });

        // Pieces and sparks are both handed over as _BreakParticles. They start inactive, or they
        // would burst as soon as the machine appears.
        var pieces = place.AddBox("Pieces", default, default);
        AddPieces(pieces);
        var sparks = place.AddBox("Sparks", default, default);
        Effects.Sparks(sparks, 40, 210);
        sparks.Add(new PicturesAhead { Find = () => FindWheel(kind) });
        pieces.Active = sparks.Active = false;
        return (
            place.Add(new JackpotContainer
            {
                _WaterMask = surface,
                GlassHeight = GlassHeight,
                _Fire = fire,
                _Flare = flare,
                _Badge = front,
                _Lockgraphics = [shade.Object, locked.Object],
                _BreakParticles = [pieces, sparks],
                GrowAnimation = grows,
                CollectElement = Gems[kind],
                Flights = flights,
            }),
            place.Add(new JackpotCounterComponent { _JackPotText = sum }));
    }

    /// <summary>One picture of each page that the wheel shows, which opens when the glass has broken.</summary>
    private static Sprite[] FindWheel(string kind) =>
        [.. new[] { $"jackpot/wheel-card-{kind}", $"wheel/jackpot-disc-{kind}", $"wheel/jackpot-frame-{kind}", "wheel/jackpot-shade" }.Select(World.Current.Resources.Sprite)];

    /// <summary>Glass and gold burst out and fall.</summary>
    private static void AddPieces(SceneObject on) => on.Add(new Particles
    {
        Setup = new()
        {
            Frames = [.. new[] { "glass-1", "glass-2", "glass-3", "glass-4", "gold-1", "gold-2" }.Select(piece => World.Current.Resources.Sprite("jackpot/piece-" + piece))],
            RandomFrame = true,
            Bursts = [new(0, 22)],
            Duration = 0.1f,
            Life = (1.3f, 2),
            Speed = (180, 560),
            Direction = (20, 160),
            Size = (26, 58),
            Angle = (0, 360),
            Spin = (-320, 320),
            Gravity = new(0, -1100),
            Most = 22,
        },
    });

    private static SceneObject BuildGem(string kind)
    {
        var element = new SceneObject("FlyingGem");
        element.AddRect();
        var trail = element.AddSprite("ui/glow").Object;
        trail.Get<SpriteGraphic>()!.Material = KitMaterials.Light;
        trail.Get<SpriteGraphic>()!.Color = GemTrail.Colours[kind];
        element.AddImage("jackpot/gem-" + kind).Object.LocalScale = new(1.25f, 1.25f, 1);
        // The inner Add runs first, so the trail component gets the very FlyJacpotElement that
        // sits on the same object.
        element.Add(new GemTrail { Element = element.Add(new FlyJacpotElement()), Trail = trail });
        return element;
    }
}
