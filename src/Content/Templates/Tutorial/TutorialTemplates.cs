/*
 * Builds the overlays of the tutorial's steps and registers each under its TutorialController
 * name. Each Build method begins with MakeSpot, which makes the dark screen with its lit frame,
 * and then adds hostess, speech and hand to it. The arrivals are timed against each other: the
 * hostess starts at once, the speech after 0.25 seconds, and the hand shows after 0.7, just when
 * the speech has finished its 0.45 seconds of growing.
 */
using Velmarin.Game.Tutorial;

namespace Velmarin.Content;

/// <summary>The overlays that lead a new player: one lit spot, the hand that taps it, and the hostess with her words.</summary>
public static class TutorialTemplates
{
    /// <summary>Below it there is no room for the hand that taps.</summary>
    internal const float LowestHand = 190 - Screen.Height / 2;

    public static void Register(Catalogue catalogue)
    {
        catalogue.Template(TutorialController.SelectGame, BuildSelectGame);
        catalogue.Template(TutorialController.FirstSpin, BuildFirstSpin);
        catalogue.Template(TutorialController.FirstCollectShopBonus, BuildToShop);
        catalogue.Template(TutorialController.CollectShopBonus, BuildShopBonus);
    }

    private static SceneObject BuildSelectGame()
    {
        var overlay = MakeSpot("SelectGame", Canvas.At(137.5f, 307), new(259, 374));
        AddHostess(overlay, "host-welcome", new(104, -480), 0.98f);
        // The tail is a child of the speech, so it grows together with it; AddSpeech returns its
        // box for such additions.
        AddSpeech(overlay, "Welcome!\nTap the book\nand try your luck.", 25, new(136, 62), new(252, 140))
            .AddSprite("tutorial/speech-tail", new(-10, -64)).Object.ToBack();
        AddHand(overlay, Canvas.At(214, 474));
        return overlay;
    }

    private static SceneObject BuildFirstSpin()
    {
        // Spot and hand are placed apart from each other, so move both together: the hand's tap,
        // 60 to the right and 58 above the centre, must stay within the 107 that the spot reaches
        // to each side.
        var overlay = MakeSpot("FirstSpin", Canvas.At(270, 848), new(214, 214));
        AddHostess(overlay, "host-explain", new(0, -117), 1.08f);
        AddSpeech(overlay, "Tap SPIN and let the reels roll!", 28, new(0, -105), new(480, 92));
        AddHand(overlay, Canvas.At(330, 790));
        return overlay;
    }

    private static SceneObject BuildToShop()
    {
        var overlay = MakeSpot("ToShop", Canvas.At(296, 28), new(58, 54));
        AddHostess(overlay, "host-explain", new(0, -300), 1.08f);
        AddSpeech(overlay, "Out of coins?\nThere are free ones in the shop!", 26, new(0, -290), new(480, 100));
        AddHand(overlay, Canvas.At(300, 40));
        return overlay;
    }

    private static SceneObject BuildShopBonus()
    {
        var overlay = MakeSpot("ShopBonus", ShopTemplate.BonusAt, new(526, 124));
        AddHostess(overlay, "host-welcome", new(0, -420), 1.02f);
        AddSpeech(overlay, "Free coins for you, every day!", 28, new(0, -400), new(480, 92));
        AddHand(overlay, ShopTemplate.BonusAt + new Vector2(155, -26));
        return overlay;
    }

    /// <summary>The dark around a spot, with its frame.</summary>
    internal static SceneObject MakeSpot(string name, Vector2 at, Vector2 size)
    {
        var overlay = Boxes.NewScreen(name);
        var view = overlay.Add(new RectView { _ZLayerCollider = 0, _ViewSelectorScaleMode = true });
        view.CreateBackground();
        // Takes the same place and size as SetRectangle below, so that the frame surrounds just
        // the rectangle that the view is given.
        var frame = overlay.AddBox("Frame", at, size);
        var glow = frame.FillWith("tutorial/glow-frame");
        glow.Order = 1; // over its dark corners
        frame.Add(new Breathing { Least = 0.7f, Most = 1, Seconds = 1.2f });
        frame.AddCover("Corners").FillWith("tutorial/spot-corners");
        view._ViewSelector = frame;
        view.CreateClickAbleArea();
        // The area exists only after CreateClickAbleArea, so this can't move above that call.
        view._ClickAbleArea!.Get<ClickArea>()!.TakesKeys = true; // there is nothing else to press
        view.SetRectangle(new(at.X, at.Y, size.X, size.Y));
        return overlay;
    }

    internal static void AddHostess(SceneObject overlay, string picture, Vector2 feet, float scale)
    {
        var hostess = overlay.AddSprite("tutorial/" + picture, feet, scale).Object;
        // She glides in from 60 units to the right and 60 below her place.
        hostess.Add(new ComesIn { From = new(feet.X + 60, feet.Y - 60) });
    }

    internal static SceneObject AddSpeech(SceneObject overlay, string words, float letters, Vector2 at, Vector2 size)
    {
        var speech = overlay.AddBox("Speech", at, size);
        speech.AddCover("Panel").FillWith("tutorial/speech-panel");
        // Leaves a margin of 18 units at each side and 15 above and below: a box of 252 x 140
        // gives the words 216 x 110.
        speech.AddParagraph(words, letters, new(0, 2), size - new Vector2(36, 30), TextStyles.Spoken);
        speech.Add(new ComesIn { Delay = 0.25f });
        return speech;
    }

    /// <summary>A hand that taps a place, best beside the words there. It comes from below and from the right, unless it would leave the screen.</summary>
    internal static void AddHand(SceneObject overlay, Vector2 at, bool? isAbove = null)
    {
        // Places count from the middle of the screen, so this is 146 units short of its right
        // border. Further right the hand is mirrored.
        const float RightEdge = Screen.Width / 2 - 146;
        var shadow = overlay.AddSprite("tutorial/hand-shadow", at);
        var ring = overlay.AddSprite("icons/tap-ring", at);
        var hand = overlay.AddSprite("tutorial/hand", at);
        shadow.Order = ring.Order = 1;
        hand.Order = 2;
        // A scale of -1 mirrors the picture and also the way the hand draws back, because
        // TappingHand multiplies its path by this scale. The shadow needs the same scale to keep
        // the hand's shape. A given isAbove overrules the comparison with LowestHand.
        hand.Object.LocalScale = shadow.Object.LocalScale = new(at.X > RightEdge ? -1 : 1, (isAbove ?? at.Y < LowestHand) ? -1 : 1, 1);
        hand.Object.Add(new TappingHand
        {
            Hand = hand,
            Shadow = shadow,
            Ring = ring,
            Up = hand.Sprite!,
            Down = World.Current.Resources.Sprite("tutorial/hand-press"),
        });
    }
}
