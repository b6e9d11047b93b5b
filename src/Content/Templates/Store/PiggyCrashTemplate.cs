/*
 * Builds the screen on which a piggy bank is hammered to pieces. Build lays light behind the scene
 * and makes one breaking pig per entry of PiggyShow.Pigs; AddBreaking creates that pig's objects
 * under a switched-off root and gives the root a clip from Break. The clip moves those objects by
 * path, such as "Scene/Left", so the names set in AddBreaking and the paths in the track methods
 * must agree. Sounds, hammer, cracks and shards are timed from First, Second and Burst, so they
 * shift together when a blow is moved.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Game.Store;

namespace Velmarin.Content;

/// <summary>Three blows of the hammer: the pig cracks, cracks again and bursts into coins.</summary>
public static class PiggyCrashTemplate
{
    public const string Blow = "piggy-hit";

    private const float SqueakSeconds = 0.13f; // the sound of the burst begins with it

    /// <summary>
    /// Blows in seconds from the start of the clip. Sparks stay on for 0.4 s after a blow and must
    /// go off before the next one switches them on again: 0.95 comes before 1, and 1.4 before 1.55.
    /// </summary>
    private const float First = 0.55f;
    private const float Second = 1;
    private const float Burst = 1.55f;
    /// <summary>
    /// Has to outlast the shards, which are hidden at 1.55 + 1.1 = 2.65.
    /// </summary>
    private const float Length = 2.9f;

    // Directions of the hammer's handle.
    private const float Raised = -14;
    private const float Down = 46;

    /// <summary>
    /// Canvas.At counts y downwards from the top, while an offset added to it points up, so the
    /// light at +140 lies above this point.
    /// </summary>
    private static readonly Vector2 Stand = Canvas.At(270, 640);

    /// <summary>Where the shards fly: to the side, up, and the turn in degrees.</summary>
    private static readonly (float Side, float Up, float Turn)[] Flights =
        [(-250, 330, 500), (-140, 430, -380), (-60, 250, 620), (80, 470, -560), (170, 300, 420), (280, 380, -480)];

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("PiggyCrash");
        var light = Stand + new Vector2(0, 140);
        Effects.Glow(popup.AddBox("Glow", light, default), Rgba.Hex("#FFB52A"), 3, 0.4f, 0.6f);
        Effects.Rays(popup.AddBox("Rays", light, default), "celebrations/rays-gold", 1.9f, 0.85f);
        popup.Add(new PigyCrashView
        {
            OverrideColorFromEditor = true,
            Color = Rgba.Hex("#4A3C6E"),
            _PiggyListSprites = [.. PiggyShow.Pigs.Select(pig => AddBreaking(popup, pig))],
        });
        return popup;
    }

    private static AnimationBasic AddBreaking(SceneObject popup, string name)
    {
        var root = popup.AddBox(name, default, default);
        var scene = root.AddBox("Scene", Stand, default);
        var coins = scene.AddBox("Coins", new(0, 60), default);
        Effects.CoinFountain(coins, 620, 1.1f, 30, 130);
        // The halves are added before the whole pig and so lie behind it; at Burst the pig is
        // switched off and they are switched on.
        scene.AddSprite($"piggy/{name}-half-left").Object.Name = "Left";
        scene.AddSprite($"piggy/{name}-half-right").Object.Name = "Right";
        var pig = scene.AddBox("Pig", default, default);
        pig.AddSprite($"piggy/{name}-full");
        for (var i = 1; i <= 3; i++)
            pig.AddSprite($"piggy/{name}-crack-{i}").Object.Name = $"Crack{i}";
        // Six flights share three pictures: i % 3 + 1 gives 1, 2, 3, 1, 2, 3. Scatter loops over
        // the same Flights, so a new entry gets both its object and its tracks.
        for (var i = 0; i < Flights.Length; i++)
            scene.AddSprite($"piggy/{name}-shard-{i % 3 + 1}", new(0, 120)).Object.Name = $"Shard{i}";
        Effects.Sparks(scene.AddBox("Sparks", new(0, 150), default), 40, 220);
        // The flash track looks this object up as "Scene/glow", a name not set here as it is for
        // its neighbours; check that path when the picture changes.
        scene.AddSprite("ui/glow", new(0, 140), 3).Material = KitMaterials.Light;
        scene.AddSprite("piggy/hammer", default, 1.4f).Object.Name = "Hammer";
        // No pig shows until its root is activated.
        root.Active = false;
        return root.Add(new AnimationBasic
        {
            Animations = [Break()],
            _AutoPlayIntex = AnimationBasic.AutoPlayIndex.Index,
            _StartTimeMode = AnimationBasic.StartTime.FromStart,
        });
    }

    /// <summary>
    /// The burst's sound starts at 1.55 - 0.13 = 1.42, so that its squeak is over when the pig
    /// breaks. Without a SoundModelNew instance the clip runs silently. The Active tracks set a
    /// state at 0, which puts the scene back when the clip is played again.
    /// </summary>
    private static Clip Break() => new()
    {
        Name = "Break",
        Length = Length,
        Events =
        [
            new(First, _ => SoundModelNew.Instance?.Play(Blow)),
            new(Second, _ => SoundModelNew.Instance?.Play(Blow)),
            new(Burst - SqueakSeconds, _ => SoundModelNew.Instance?.Play(SoundIds.PiggyBursts)),
        ],
        Tracks =
        [
            .. MoveHammer(),
            .. MovePig(),
            .. Scatter(),
            Track.Active("Scene/Coins", (0, false), (Burst, true)),
            Track.Active("Scene/Sparks", (0, false), (First, true), (First + 0.4f, false), (Second, true), (Second + 0.4f, false), (Burst, true)),
            Track.Alpha("Scene/glow", new(new CurveKey(Burst - 0.02f, 0), new CurveKey(Burst + 0.03f, 0.9f), new CurveKey(Burst + 0.3f, 0))),
        ],
    };

    /// <summary>It comes from the right, and is gone with the burst.</summary>
    private static IEnumerable<Track> MoveHammer() =>
    [
        Track.LocalPosition(
            "Scene/Hammer",
            new(new CurveKey(0, 460), new CurveKey(0.3f, 190), new CurveKey(Burst + 0.08f, 190), new CurveKey(Burst + 0.4f, 520)),
            new(new CurveKey(0, 420), new CurveKey(0.3f, 330), new CurveKey(Burst + 0.08f, 330), new CurveKey(Burst + 0.4f, 480))),
        Track.Angle("Scene/Hammer", new(
            new CurveKey(0.1f, 0), new CurveKey(First - 0.1f, Raised), new CurveKey(First, Down, 900, 0),
            new CurveKey(First + 0.06f, Down), new CurveKey(Second - 0.1f, Raised), new CurveKey(Second, Down, 900, 0),
            new CurveKey(Second + 0.06f, Down), new CurveKey(Burst - 0.12f, Raised - 22), new CurveKey(Burst, Down + 8, 1200, 0),
            new CurveKey(Burst + 0.4f, Raised))),
    ];

    /// <summary>Each blow presses it down; then only its halves are left.</summary>
    private static IEnumerable<Track> MovePig() =>
    [
        Track.Scale("Scene/Pig", Beat(1, 1.07f), Beat(1, 0.84f)),
        Track.Active("Scene/Pig", (0, true), (Burst, false)),
        Track.Active("Scene/Pig/Crack1", (0, false), (First, true)),
        Track.Active("Scene/Pig/Crack2", (0, false), (Second, true)),
        Track.Active("Scene/Pig/Crack3", (0, false), (Second + 0.2f, true)),
        .. Fall("Scene/Left", -1),
        .. Fall("Scene/Right", 1),
    ];

    /// <summary>
    /// One axis of the squash after the first two blows: pressed within 0.05 s, then swinging past
    /// rest by 40% of the press, then back at rest. Height goes 1, 0.84, 1.064, 1, while width goes
    /// 1, 1.07, 0.972, 1.
    /// </summary>
    private static Curve Beat(float rest, float pressed) => new(
        new CurveKey(First, rest), new CurveKey(First + 0.05f, pressed), new CurveKey(First + 0.22f, rest + (rest - pressed) * 0.4f), new CurveKey(First + 0.34f, rest),
        new CurveKey(Second, rest), new CurveKey(Second + 0.05f, pressed), new CurveKey(Second + 0.22f, rest + (rest - pressed) * 0.4f), new CurveKey(Second + 0.34f, rest));

    /// <summary>
    /// The sign of side mirrors the two halves: the left one (-1) slides to x = -62 and tips to 34
    /// degrees before settling at 27, the right one does the opposite.
    /// </summary>
    private static IEnumerable<Track> Fall(string half, int side) =>
    [
        Track.Active(half, (0, false), (Burst, true)),
        Track.Angle(half, new(new CurveKey(Burst, 0, 0, -side * 220), new CurveKey(Burst + 0.35f, -side * 34), new CurveKey(Burst + 0.5f, -side * 27))),
        Track.LocalPosition(half, new(new CurveKey(Burst, 0, 0, side * 500), new CurveKey(Burst + 0.35f, side * 62))),
    ];

    private static IEnumerable<Track> Scatter()
    {
        const float Seconds = 1.1f;
        for (var i = 0; i < Flights.Length; i++)
        {
            var (shard, (side, up, turn)) = ($"Scene/Shard{i}", Flights[i]);
            var top = Burst + Seconds * 0.4f;
            yield return Track.Active(shard, (0, false), (Burst, true), (Burst + Seconds, false));
            // The turn acts as degrees per second: equal slopes at both ends keep the spin steady,
            // and 500 reaches 550 after 1.1 s.
            yield return Track.Angle(shard, new(new CurveKey(Burst, 0, 0, turn), new CurveKey(Burst + Seconds, turn * Seconds, turn)));
            // Sideways the speed is constant. Upwards a shard leaves 120 steeply, peaks 0.44 s
            // later at 120 + up and drops to -400; with up = 330 the first slope is 1500 and the
            // peak 450.
            yield return Track.LocalPosition(
                shard,
                new(new CurveKey(Burst, 0, 0, side / Seconds), new CurveKey(Burst + Seconds, side, side / Seconds)),
                new(new CurveKey(Burst, 120, 0, up * 2.5f / Seconds * 2), new CurveKey(top, 120 + up), new CurveKey(Burst + Seconds, -400, -2600)));
        }
    }
}
