/*
 * Registers a notification manager and one card template for each jackpot kind. The manager loads
 * the three card templates by path and keeps them in a JackpotNotification that serves as its set
 * of templates. A card runs one clip that slides it into a clipped area, holds it and pulls it out
 * again. NoticePlace keeps that area at a fixed spot and hides it while the machine is covered.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>Cards that slide out from under the top bar when somebody has won a jackpot.</summary>
public static class JackpotNoticeTemplate
{
    /// <summary>
    /// The three times make a clip of 2.9 seconds, with the way out starting at 2.5.
    /// </summary>
    private const float InSeconds = 0.5f;
    private const float StaySeconds = 2;
    private const float OutSeconds = 0.4f;
    private const float Hidden = 56; // above its place
    private const float Lift = 2; // of the card within the clip, which begins below the bar's gold edge

    // The words on the cards, with their colours.
    private static readonly (string Kind, string Color)[] Kinds = [("grand", "#FF8A94"), ("major", "#8DD4FF"), ("minor", "#A8F070")];

    public static void Register(Catalogue catalogue)
    {
        // May be registered before the cards, because BuildManager looks them up only when it
        // runs. That must be after the loop has entered them.
        catalogue.Template("LoadGame/NotificationManager", BuildManager);
        foreach (var (kind, color) in Kinds)
            catalogue.Template(Path(kind), () => BuildCard(kind, Rgba.Hex(color)));
    }

    /// <summary>
    /// Registration and loading both go through here, so their paths cannot drift apart: "grand"
    /// gives "Notices/grand".
    /// </summary>
    private static string Path(string kind) => "Notices/" + kind;

    private static SceneObject BuildManager()
    {
        var root = new SceneObject("NotificationManager");
        root.AddRect().Fill();
        root.Add(new NotificationManager
        {
            JackpotNotificationTemplate = root.Add(new JackpotNotification { Grand = Load("grand"), Major = Load("major"), Minor = Load("minor") }),
        });
        return root;

        static Template Load(string kind) => World.Current.Resources.Load<Template>(Path(kind))!;
    }

    private static SceneObject BuildCard(string kind, Rgba color)
    {
        var root = new SceneObject("JackpotNotice");
        root.Add<SortGroup>(); // a popup that opens later covers it
        root.Add<PassingBy>();
        var place = root.AddBox("Place", default, new(214, 52));
        // Cuts off the card while it is out of sight. At its start the card's lower edge is at 58
        // - 22 = 36, above the area's upper edge at 26.
        place.Add<ClipRect>();
        place.Add(new SoundEffect { _OnActivateSounds = [UiSounds.Notice] });
        // Stays off until NoticePlace has put it in position in its first step.
        place.Active = false;
        // Canvas heights grow downwards and local ones upwards, so the area's 2 down and the
        // card's 2 up cancel out, and the card rests at 89.
        root.Add(new NoticePlace { Place = place, At = Canvas.At(288, 89 + Lift) });

        var card = place.AddBox("Card", new(0, Lift + Hidden), new(188, 44));
        card.FillWith("ui/price-tag");
        card.AddImage("ui/glow", new(-74, 0), new(60)).Material = KitMaterials.Light;
        card.AddImage("jackpot/gem-" + kind, new(-74, 0), new(50));
        Effects.Twinkles(card.AddBox("Gem", new(-74, 0), default), new(36, 30), 2);
        card.AddText(kind.ToUpperInvariant(), TextStyles.Badge, 13, new(60, 10.5f), new(40, 18), TextAnchor.MiddleRight).Color = color;
        root.Add(new JackpotNotification
        {
            _NameText = card.AddText("", TextStyles.Caption, 13, new(-6, 10.5f), new(88, 18), TextAnchor.MiddleLeft),
            _PriceText = card.AddShortSum(TextStyles.Gold, 20, new(15, -7.5f), new(130, 24)),
            _AnimationBasic = root.Add(new AnimationBasic { Animations = [Pass()], _AutoPlayIntex = AnimationBasic.AutoPlayIndex.Index }),
        });
        return root;
    }

    /// <summary>
    /// The track finds the card by the names given in BuildCard, so "Place/Card" must change with
    /// them. Both motions meet at Lift with a slope of 0, which keeps the card still between them
    /// without further keys.
    /// </summary>
    private static Clip Pass() => new()
    {
        Name = "Pass",
        Length = InSeconds + StaySeconds + OutSeconds,
        Tracks =
        [
            Track.LocalPosition("Place/Card", y: new(
            [
                .. Keys(0, InSeconds, part => Lift + Hidden * (1 - Tweens.Evaluate(Ease.OutBack, part, 0.9f))),
                .. Keys(InSeconds + StaySeconds, OutSeconds, part => Lift + Hidden * Tweens.Evaluate(Ease.InQuart, part)),
            ])),
        ],
    };

    /// <summary>A motion as keys of a curve, with its slopes.</summary>
    private static IEnumerable<CurveKey> Keys(float from, float seconds, Func<float, float> place)
    {
        const int Steps = 10;
        const float Near = 0.01f;
        for (var i = 0; i <= Steps; i++)
        {
            var part = (float)i / Steps;
            // The slope is measured between two points close by and divided by seconds, since part
            // runs from 0 to 1 but the curve runs in seconds. At both ends a sample would fall
            // outside 0 to 1, so the slope there is 0.
            var slope = i is 0 or Steps ? 0 : (place(part + Near) - place(part - Near)) / (2 * Near * seconds);
            yield return new(from + part * seconds, place(part), slope, slope);
        }
    }
}

/// <summary>Shows a part at one place of the screen, wherever its view stands, but not while a feature's window covers the machine.</summary>
public sealed class NoticePlace : Component
{
    public required SceneObject Place { get; init; }
    public required Vector2 At { get; init; }

    protected override void Step()
    {
        base.Step();
        // Taking off the object's own position cancels any move of it: with At.X = 288 and the
        // object at 10, the part gets 278. It is repeated each step because the object may move.
        Place.LocalPosition = new Vector3(At, 0) - Object.LocalPosition;
        // Hidden only when ListaBot exists and its object is inactive; with no engine or no
        // ListaBot the part is shown. This component sits outside Place, so it keeps stepping and
        // can show it again.
        Place.Active = MasterEngine.Instance?.ListaBot is not { Object.Active: false };
    }
}
