/*
 * Registers a manager and three jackpot cards, and builds the clip that moves a card. BuildManager
 * loads the cards as templates through Path, the same method that names them in Register, so both
 * sides agree on the key. Each card carries two labels that start empty, a sound, and an animation
 * with the one clip from Pass, whose curve Keys samples from easing functions.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Cards that slide over the screen when somebody has won a jackpot.</summary>
public static class JackpotNoticeTemplate
{
    private const float Middle = 1200; // from where the manager puts them
    private const float InSeconds = 0.5f;
    private const float StaySeconds = 4;
    private const float OutSeconds = 0.4f;
    private const float Way = 700;

    public static void Register(Catalogue catalogue)
    {
        catalogue.Template("LoadGame/NotificationManager", BuildManager);
        foreach (var kind in (ReadOnlySpan<string>)["grand", "major", "minor"])
            catalogue.Template(Path(kind), () => BuildCard(kind));
    }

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

    private static SceneObject BuildCard(string kind)
    {
        var root = new SceneObject("JackpotNotice");
        root.Add<SortGroup>(); // a popup that opens later covers it
        // The track in Pass finds the box by this name, so the two must stay equal.
        var card = root.AddBox("Card", default, default);
        card.AddSprite("jackpot/notice-card-" + kind);
        Effects.Twinkles(card.AddBox("Gem", new(-150, 0), default), new(80, 70), 2);
        root.Add(new SoundEffect { _OnActivateSounds = [UiSounds.Notice] });
        root.Add(new JackpotNotification
        {
            _NameText = card.AddText("", TextStyles.White, 23, new(54, 23), new(250, 32)),
            _PriceText = card.AddText("", TextStyles.Gold, 34, new(54, -12), new(250, 44)),
            _AnimationBasic = root.Add(new AnimationBasic { Animations = [Pass()], _AutoPlayIntex = AnimationBasic.AutoPlayIndex.Index }),
        });
        return root;
    }

    /// <summary>
    /// The card rides to 1200 in the first 0.5 s, rests for 4 s and is at 1900 after 4.9 s. The
    /// rest needs no keys of its own: the last key of the way in and the first of the way out both
    /// stand at 1200 with slope 0, so the curve between them is flat.
    /// </summary>
    private static Clip Pass() => new()
    {
        Name = "Pass",
        Length = InSeconds + StaySeconds + OutSeconds,
        Tracks =
        [
            Track.LocalPosition("Card", new Curve(
            [
                .. Keys(0, InSeconds, part => Middle * Tweens.Evaluate(Ease.OutBack, part, 0.9f)),
                .. Keys(InSeconds + StaySeconds, OutSeconds, part => Middle + Way * Tweens.Evaluate(Ease.InQuart, part)),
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
            // The slope is change per second, measured 0.01 of the way to either side: with 0.5
            // seconds that is a span of 0.02 * 0.5 = 0.01 s. The ends get 0, which also keeps
            // place from being asked outside 0 to 1.
            var slope = i is 0 or Steps ? 0 : (place(part + Near) - place(part - Near)) / (2 * Near * seconds);
            yield return new(from + part * seconds, place(part), slope, slope);
        }
    }
}
