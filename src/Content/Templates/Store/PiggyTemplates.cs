/*
 * Registers the piggy bank's screens with the catalogue. The full and the ordinary popup share
 * Build, which lays out light, pigs, badge and card and returns the popup with its parts; each
 * factory then adds its own view around those parts. The crash screen comes whole from
 * PiggyCrashTemplate, which adds its view itself.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Store;

namespace Velmarin.Content;

/// <summary>The piggy bank's popups: the pig in its light, and below it what breaking it brings.</summary>
public static class PiggyTemplates
{
    /// <summary>Where the pigs stand.</summary>
    public static readonly Vector2 Feet = Canvas.At(270, 452);

    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<PigyFullPopupView>(() =>
        {
            // The last argument is a suffix to the picture's path: "-full" gives
            // "piggy/{pig}-full", the same picture the crash scene starts from, and an empty one
            // gives "piggy/{pig}".
            var (popup, parts) = Build("PiggyFull", "PIGGY IS FULL!", "-full");
            Effects.Twinkles(parts.Panel.AddBox("Twinkles", Feet + new Vector2(0, 130), default), new(360, 260), 5);
            popup.Add(new PigyFullPopupView(parts));
            return popup;
        });
        catalogue.Screen<PigyEmptyPopupView>(() =>
        {
            var (popup, parts) = Build("PiggyEmpty", "PIGGY BANK", "");
            popup.Add(new PigyEmptyPopupView(parts));
            return popup;
        });
        catalogue.Screen<PigyCrashView>(PiggyCrashTemplate.Build);
    }

    private static (SceneObject Popup, PiggyPopupParts Parts) Build(string name, string title, string look)
    {
        var popup = Boxes.NewScreen(name);
        var light = Feet + new Vector2(0, 130);
        Effects.Glow(popup.AddBox("Glow", light, default), Rgba.Hex("#FFB52A"), 3, 0.4f, 0.6f);
        Effects.Rays(popup.AddBox("Rays", light, default), "celebrations/rays-gold", 1.9f, 0.85f);

        var panel = popup.AddCover("Panel");
        panel.AddText(title, TextStyles.GoldName, 58, Canvas.At(270, 64), new(480, 80));
        // ToArray matters: Select is lazy, so without it the pigs would be added only when the
        // list is read, and again at each reading. They all stand at Feet and none is hidden here.
        // Their order is that of PiggyShow.Pigs, as in the crash view's list.
        var pigs = PiggyShow.Pigs.Select(pig => AddPig(panel, $"piggy/{pig}{look}")).ToArray();
        var badge = AddBadge(panel);

        var card = panel.AddPanel("", 400, Canvas.At(270, 673), crest: false);
        var dial = card.AddSprite("piggy/dial", new(0, 179), 0.69f).Object;
        var hand = dial.AddSprite("piggy/dial-hand").Object;
        card.AddImage("icons/coin", new(-165, 53), new(66));
        var coins = card.AddText("", TextStyles.Gold, 60, new(36, 52), new(324, 74));
        var free = card.AddButton("Free", "BREAK IT FOR FREE", ButtonColor.Green, new(0, -61), new(Panels.Inner, 92), "icons/advert-clapper");
        card.AddText("Watch a short video and swing the hammer", TextStyles.Quiet, 20, new(0, -140), new(Panels.Inner, 28));
        var buy = card.AddBuyButton("Buy", "", new(0, -140), new(Panels.Inner, 58), color: ButtonColor.Gold);
        // Relies on the buy button having a child called "Face"; if that is renamed, this line
        // throws.
        var points = buy.Object.Find("Face")!.AddText("", TextStyles.OnGold, 16, new(0, -18), new(120, 20));
        // The arguments go by position, and the hand, the badge and its two marks are all
        // SceneObjects, so swapping them would still compile.
        return (popup, new(panel, card.AddCloseButton(), buy, free, coins, buy.Text(), points, pigs, hand, badge.Badge, badge.Faster, badge.Double));
    }

    private static SceneObject AddPig(SceneObject panel, string picture)
    {
        var pig = panel.AddSprite(picture, Feet, 1.1f).Object;
        pig.Add(new Swaying { Degrees = 2 });
        return pig;
    }

    /// <summary>Tells which event helps the pig.</summary>
    private static (SceneObject Badge, SceneObject Faster, SceneObject Double) AddBadge(SceneObject panel)
    {
        var badge = panel.AddSprite("ui/sale-star", Canvas.At(80, 206), 1.3f).Object;
        var twice = badge.AddText("2X", TextStyles.OnRed, 32).Object;
        // The lightning is added after the text, to the same star, and both start active, so they
        // show together until one is switched off.
        return (badge, badge.AddImage("icons/lightning", default, new(46)).Object, twice);
    }
}
