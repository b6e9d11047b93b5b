/*
 * Builds the joker friend's place beside the wheel and the two popups about him. AddJokerFriend
 * makes two complete states, active and away, each with its own button, and hands both containers
 * to JokerFriendScript. BuildInfo and BuildGift take rays, joker and panel from NewPopup and their
 * two rows from AddGift, then add their own view. Register ties each builder to the type of that
 * view.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Rules.Foundation;

namespace Velmarin.Content;

/// <summary>The joker friend: his place beside the wheel and his two popups.</summary>
public static class JokerFriendTemplates
{
    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<JokerFriendInfoView>(BuildInfo);
        catalogue.Screen<JokerFriendFreeActionView>(BuildGift);
    }

    /// <summary>The place is the middle of his head.</summary>
    public static JokerFriendScript AddJokerFriend(this SceneObject parent, Vector2 at)
    {
        var root = parent.AddBox("JokerFriend", at, default);
        var particles = root.AddBox("Stars", default, default);
        Effects.Twinkles(particles, new(90, 80), 12);

        var active = root.AddBox("Active", default, default);
        var (button, face) = active.AddPlainButton("Joker", default, new(72, 80));
        // Idle and Collect address their target as Head, so this name has to match their tracks.
        // The greyed head of the away state isn't animated.
        face.AddSprite("lobby/joker-friend").Object.Name = "Head";
        var time = active.AddTimeTag("", new(0, -27));

        var away = root.AddBox("Away", default, default);
        var (call, callFace) = away.AddPlainButton("CallJoker", default, new(72, 80));
        callFace.AddSprite("lobby/joker-friend").Material = KitMaterials.Greyed;
        callFace.AddImage("ui/round-green-32", new(22, -18), new(26));
        callFace.AddImage("icons/plus-glyph", new(22, -18), new(15));
        // Collect has 25 keys 0.25 s apart, and 24 * 0.25 = 6 is its length, so count, step and
        // length change together. Odd keys turn the head to -9 and lift it by 9; even ones turn it
        // to 9 at height 0. The first and last angles are 0, so he starts and ends upright.
        return root.Add(new JokerFriendScript
        {
            JokerActiveButton = button,
            NonActiveButton = call,
            ActiveContainer = active,
            NonActiveContainer = away,
            CoinStartPosition = root.AddBox("Coins", default, default),
            Particles = particles,
            AnimationBasic = face.Add(new AnimationBasic { Animations = [Idle(), Collect()] }),
            TimerText = time,
            CanBeCalled = TopBarTemplate.HasScreen(ScreenPaths.JokerFriend),
        });
    }

    private static SceneObject BuildInfo()
    {
        var (popup, panel) = NewPopup("JokerFriend", "JOKER FRIEND", 520);
        var coins = AddGift(panel, "Coins", "icons/coin-pile", "Coins on every win of the lucky wheel", 132);
        var spin = AddGift(panel, "Spin", "icons/wheel", "Between two free spins of the wheel", 26);
        // This text is fixed here and its label isn't handed to the view, unlike the coins' label,
        // which is created empty and passed on.
        spin.Text = "2.5h";
        var left = panel.AddBox("Time", new(0, -64), new(250, 62));
        left.FillWith("offers/countdown");
        var time = left.AddText("", TextStyles.Cream, 25, new(22, 0), new(170, 34));
        popup.Add(new JokerFriendInfoView
        {
            Panel = panel,
            CloseButton = panel.AddCloseButton(),
            OkeyButton = panel.AddButton("Great", "GREAT!", ButtonColor.Green, new(0, -176), new(Panels.Inner, 92)),
            _MultiplierInfoText = coins,
            _JokerFriedTimeText = time,
        });
        return popup;
    }

    private static SceneObject BuildGift()
    {
        var (popup, panel) = NewPopup("JokerFriendGift", "A FRIEND FOR YOU", 520);
        // Neither row's label goes to the view here, so a change of the offer, the 3 days
        // included, has to be written into these texts.
        AddGift(panel, "Coins", "icons/coin-pile", "Coins on every win of the lucky wheel", 132).Text = "x1.2";
        AddGift(panel, "Spin", "icons/wheel", "Between two free spins of the wheel", 26).Text = "2.5h";
        panel.AddText("Free for 3 days", TextStyles.Gold, 32, new(0, -64), new(Panels.Inner, 44));
        popup.Add(new JokerFriendFreeActionView
        {
            Panel = panel,
            CloseButton = panel.AddCloseButton(),
            ActiveButton = panel.AddButton("Call", "CALL HIM", ButtonColor.Green, new(0, -176), new(Panels.Inner, 92)),
        });
        return popup;
    }

    /// <summary>He looks over the panel's edge.</summary>
    private static (SceneObject Popup, SceneObject Panel) NewPopup(string name, string title, float height)
    {
        var popup = Boxes.NewScreen(name);
        var rays = popup.Child("Rays");
        rays.LocalPosition = new(Canvas.At(270, 250), 0);
        Effects.Rays(rays, "celebrations/rays-magenta", 1.9f, 0.8f);
        var holder = popup.AddCover("Holder");
        // The panel's middle is 152 below the holder's, so this is the panel's upper edge: 520 / 2
        // - 152 = 108. The joker is centred on it and follows when the height changes.
        var top = height / 2 - 152;
        holder.AddSprite("offers/joker-glad", new(0, top));
        Effects.Twinkles(holder.AddBox("Twinkles", new(0, top + 150), default), new(320, 240), 4);
        // Added after the joker, so that the panel covers his lower half.
        var panel = holder.AddPanel(title, height, new(0, -152), crest: false);
        return (popup, panel);
    }

    private static Label AddGift(SceneObject panel, string name, string icon, string text, float y)
    {
        var row = panel.AddBox(name, new(0, y), new(Panels.Inner, 98));
        row.FillWith("ui/row");
        row.AddImage(icon, new(-154, 0), new(78));
        row.AddParagraph(text, 18.5f, new(104, 0), new(176, 60), anchor: TextAnchor.MiddleLeft);
        // The value takes up -108 to -4, between the icon, which ends at -115, and the text, which
        // begins at 16. A wider value needs the others moved.
        return row.AddText("", TextStyles.Gold, 42, new(-56, 0), new(104, 56));
    }

    /// <summary>
    /// The angle starts and ends at 0, so the clip can repeat without a jerk. The constant scale
    /// and height tracks bring the head back to 1 and 0 if Collect was broken off halfway.
    /// </summary>
    private static Clip Idle() => new()
    {
        Name = "Idle",
        Length = 3.2f,
        Tracks =
        [
            Track.Angle("Head", new(new CurveKey(0, 0), new CurveKey(0.8f, 4), new CurveKey(1.6f, 0), new CurveKey(2.4f, -4), new CurveKey(3.2f, 0))),
            Track.Scale("Head", new(new CurveKey(0, 1), new CurveKey(3.2f, 1))),
            Track.LocalPosition("Head", y: new(new CurveKey(0, 0), new CurveKey(3.2f, 0))),
        ],
    };

    /// <summary>He laughs, jumps and throws.</summary>
    private static Clip Collect() => new()
    {
        Name = "Collect",
        Length = 6,
        Tracks =
        [
            Track.Angle("Head", new([.. Enumerable.Range(0, 25).Select(i => new CurveKey(i * 0.25f, i is 0 or 24 ? 0 : i % 2 == 0 ? 9 : -9))])),
            Track.LocalPosition("Head", y: new([.. Enumerable.Range(0, 25).Select(i => new CurveKey(i * 0.25f, i % 2 == 0 ? 0 : 9))])),
            Track.Scale("Head", new(new CurveKey(0, 1), new CurveKey(0.25f, 1.25f), new CurveKey(5.6f, 1.25f), new CurveKey(6, 1))),
        ],
    };
}
