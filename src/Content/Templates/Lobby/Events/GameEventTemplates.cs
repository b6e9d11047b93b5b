using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>The popups that announce the day's event: its picture, what is better, and for how long.</summary>
public static class GameEventTemplates
{
    public static void Register(Catalogue catalogue)
    {
        AddIcons(catalogue);
        catalogue.Template("Prefabs/GameEvent2x4", BuildTile);
        Add(catalogue, "PIGGY DAY", "piggy-coins", "2X\nMORE COINS", "Your piggy bank pays double today!", parts => new PiggyDoubleCollectEventPopup(parts));
        Add(catalogue, "GEM DAY", "gems", "COLLECT GEMS FASTER!", "Each bet brings twice the gems today!", parts => new GemBoosterEventPopup(parts));
        Add(catalogue, "PIGGY RUSH", "piggy-fill", "FILL YOUR PIGGY FASTER!", "Each bet feeds it twice as much today!", parts => new PiggyFasterFillEventPopup(parts));
        Add(catalogue, "LEVEL DAY", "experience", "COLLECT XP FASTER!", "Each bet brings double experience today!", parts => new XPBoosterEventPopup(parts));
        Add(catalogue, "CITY SALE", "building-price", "BUILD FOR LESS!", "All buildings are cheaper today!", parts => new BuildingDiscountEventPopup(parts));
        Add(catalogue, "CITY BOOM", "building-income", "EARN MORE COINS!", "Your buildings work harder today!", parts => new BuildingProductionBoosterEventPopup(parts));
    }

    /// <summary>The icons by the names that the calendar has for them.</summary>
    private static void AddIcons(Catalogue catalogue)
    {
        foreach (var (name, icon) in new[] { ("PiggyDoubleCoins", "piggy-coins"), ("Gems", "gems"), ("PiggyRefill", "piggy-fill"), ("XP", "experience") })
            catalogue.Add($"MiniEvents/miniEvents_Tweak{name}_01", () => World.Current.Resources.Sprite("icons/event-" + icon));
    }

    /// <summary>As large as a large machine's tile.</summary>
    private static SceneObject BuildTile()
    {
        var tile = new SceneObject("MiniEvent");
        tile.AddRect().SetSize(MachineTile.Large.X, MachineTile.Large.Y);
        tile.Add(new ClickArea { Size = MachineTile.Large });
        var press = tile.Add<SaveMouseDown>();
        var face = tile.AddCover("Face");
        face.FillWith("ui/panel-small");
        Effects.Rays(face.AddBox("Rays", new(0, 50), default), "ui/rays-burst", 0.7f, 0.5f);
        var icon = face.AddImage("icons/event-gems", new(0, 50));
        var info = face.AddBox("Info", default, default);
        var level = face.AddBox("Lock", default, default);
        var time = face.AddBox("Time", new(0, -134), new(214, 50));
        time.FillWith("offers/countdown");
        tile.Add(new PressLook { Press = press, Face = face, Picture = icon });
        tile.Add(new EventCountdown { Text = time.AddText("", TextStyles.Cream, 20, new(19, 0), new(146, 28)) });
        tile.Add(new MiniEventsGameItem
        {
            _PlayButton = press,
            _MoreInfoButton = info.Add<SaveMouseDown>(),
            _NeedLevelText = level.AddText("", TextStyles.Gold, 16),
            _NeedLevel = level,
            _moreInfor = info,
            _Icon = icon,
            Description = face.AddParagraph("", 26, new(0, -72), new(214, 66), TextStyles.Gold),
        });
        return tile;
    }

    private static void Add<T>(Catalogue catalogue, string title, string picture, string caption, string sentence, Func<GameEventParts, T> make)
        where T : GameEventStartPopup => catalogue.Screen<T>(() =>
    {
        var popup = Boxes.NewScreen(typeof(T).Name);
        Effects.Rays(popup.AddBox("Rays", Canvas.At(270, 250), default), "celebrations/rays-magenta", 1.9f, 0.8f);
        var holder = popup.AddBox("Holder", default, new(Screen.Width, Screen.Height));
        var panel = holder.AddPanel(title, 640, Canvas.At(270, 506));
        Effects.Glow(panel.AddBox("Glow", new(0, 148), default), Rgba.Hex("#FF7AE0"), 1.6f, 0.2f, 0.4f);
        panel.AddImage("popups/event-" + picture, new(0, 148), new(364, 236));
        Effects.Twinkles(panel.AddBox("Twinkles", new(0, 148), default), new(320, 190), 4);

        var headline = panel.AddText("", TextStyles.GoldName, 84, new(-124, -38), new(150, 112));
        var beside = panel.AddText("", TextStyles.White, 36, new(74, -36), new(240, 50));
        var alone = panel.AddText("", TextStyles.Gold, 36, new(0, -38), new(Panels.Inner - 24, 50));
        panel.AddText(sentence, TextStyles.Quiet, 20, new(0, -99), new(Panels.Inner, 28));
        var time = panel.AddBox("Time", new(0, -148), new(214, 50));
        time.FillWith("offers/countdown");
        panel.Add(new EventCountdown { Text = time.AddText("", TextStyles.Cream, 20, new(19, 0), new(146, 28)) });
        var go = panel.AddButton("Go", "LET'S GO!", ButtonColor.Green, new(0, -236), new(Panels.Inner, 88));
        var view = popup.Add(make(new(holder, go, panel.AddCloseButton(), alone, headline, beside)));
        view.SetText(caption);
        return popup;
    });
}
