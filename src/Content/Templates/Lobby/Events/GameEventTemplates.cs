using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;

namespace Velmarin.Content;

/// <summary>The popups that announce the day's event: its picture, what is better, and for how long.</summary>
public static class GameEventTemplates
{
    public static void Register(Catalogue catalogue)
    {
        Add(catalogue, "PIGGY DAY", "piggy-coins", "2X\nMORE COINS", "Your piggy bank pays double today!", parts => new PiggyDoubleCollectEventPopup(parts));
        Add(catalogue, "GEM DAY", "gems", "COLLECT GEMS FASTER!", "Every bet earns double gems today!", parts => new GemBoosterEventPopup(parts));
        Add(catalogue, "PIGGY RUSH", "piggy-fill", "FILL YOUR PIGGY FASTER!", "Every bet feeds it twice as much today!", parts => new PiggyFasterFillEventPopup(parts));
        Add(catalogue, "LEVEL DAY", "experience", "COLLECT XP FASTER!", "Every bet earns double XP today!", parts => new XPBoosterEventPopup(parts));
        Add(catalogue, "CITY SALE", "building-price", "BUILD FOR LESS!", "All buildings are cheaper today!", parts => new BuildingDiscountEventPopup(parts));
        Add(catalogue, "CITY BOOM", "building-income", "EARN MORE COINS!", "Your buildings work harder today!", parts => new BuildingProductionBoosterEventPopup(parts));
    }

    private static void Add<T>(Catalogue catalogue, string title, string picture, string caption, string sentence, Func<GameEventParts, T> make)
        where T : GameEventStartPopup => catalogue.Screen<T>(() =>
    {
        var popup = Boxes.NewScreen(typeof(T).Name);
        Effects.Rays(popup.AddBox("Rays", Canvas.At(270, 250), default), "celebrations/rays-magenta", 1.9f, 0.8f);
        var holder = popup.AddCover("Holder");
        var panel = holder.AddPanel(title, 640, Canvas.At(270, 506));
        Effects.Glow(panel.AddBox("Glow", new(0, 148), default), Rgba.Hex("#FF7AE0"), 1.6f, 0.2f, 0.4f);
        panel.AddImage("popups/event-" + picture, new(0, 148), new(364, 236));
        Effects.Twinkles(panel.AddBox("Twinkles", new(0, 148), default), new(320, 190), 4);

        var headline = panel.AddText("", TextStyles.GoldName, 84, new(-112, -38), new(150, 112));
        var beside = panel.AddText("", TextStyles.White, 36, new(62, -36), new(240, 50));
        var alone = panel.AddText("", TextStyles.Gold, 36, new(0, -38), new(Panels.Inner - 24, 50));
        var words = panel.AddText(sentence, TextStyles.Quiet, 20, new(0, -99), new(Panels.Inner, 28));
        var time = panel.AddBox("Time", new(0, -148), new(214, 50));
        time.FillWith("offers/countdown");
        panel.Add(new EventCountdown { Text = time.AddText("", TextStyles.Cream, 20, new(19, 0), new(146, 28)) });
        var go = panel.AddButton("Go", "GREAT!", ButtonColor.Green, new(0, -236), new(Panels.Inner, 88));
        var view = popup.Add(make(new(holder, go, panel.AddCloseButton(), alone, headline, beside, words)));
        view.SetText(caption);
        return popup;
    });
}
