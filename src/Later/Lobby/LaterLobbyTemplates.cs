/*
 * Registers mini event icons, a mini event tile and two popups with the catalogue. Register hands
 * over functions, so objects and sprites are made when one of these runs. Each builder makes the
 * visible parts first and adds the controlling component last, because that one takes references
 * to them. The free spins popup also hands over ShowIcon, by which its component puts a machine's
 * picture into a window.
 */
using Velmarin.Content;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.UiToolkit;
using Velmarin.Later.SystemPopups;

namespace Velmarin.Later.Lobby;

/// <summary>Windows and tiles of the lobby that nothing opens at present.</summary>
public static class LaterLobbyTemplates
{
    public static void Register(Catalogue catalogue)
    {
        AddIcons(catalogue);
        catalogue.Template("Prefabs/GameEvent2x4", BuildTile);
        catalogue.Screen<NoAdsPopupView>(BuildNoAds);
        catalogue.Screen<SpecialOfferFreeSpins>(BuildFreeSpins);
    }

    /// <summary>The icons by the names that the calendar has for them.</summary>
    private static void AddIcons(Catalogue catalogue)
    {
        // Pairs a calendar name with a picture: "Gems" makes "MiniEvents/miniEvents_TweakGems_01"
        // answer with "icons/event-gems".
        foreach (var (name, icon) in new[] { ("PiggyDoubleCoins", "piggy-coins"), ("Gems", "gems"), ("PiggyRefill", "piggy-fill"), ("XP", "experience") })
            catalogue.Add($"MiniEvents/miniEvents_Tweak{name}_01", () => World.Current.Resources.Sprite("icons/event-" + icon));
    }

    /// <summary>As large as a large machine's tile.</summary>
    private static SceneObject BuildTile()
    {
        var tile = new SceneObject("MiniEvent");
        tile.AddRect().SetSize(MachineTile.Large.X, MachineTile.Large.Y);
        tile.Add(new ClickArea { Size = MachineTile.Large });
        // One press serves two: PressLook below takes it for the look, and the item takes it as
        // its play button.
        var press = tile.Add<SaveMouseDown>();
        // Holds all that is seen, while the click area stays on the tile itself.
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
        // Comes last, as it needs the parts above. The info box gets a press of its own here,
        // apart from the tile's.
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

    private static SceneObject BuildNoAds()
    {
        // The question builder makes the popup with its texts; what is left is the button and the
        // component that knows both.
        var (popup, panel) = QuestionTemplates.MakeQuestion("NoAds", "NO VIDEO", "popups/no-connection", "No video right now", "Please try again a little later.");
        popup.Add(new NoAdsPopupView { Panel = panel, OkButton = NoteTemplates.AddWide(panel, "Ok", "OK") });
        return popup;
    }

    private static SceneObject BuildFreeSpins()
    {
        var popup = Boxes.NewScreen("FreeSpinsGames");
        var panel = popup.AddPanel("FREE SPINS", 620, crest: false);
        panel.AddImage("offers/free-spins", new(0, 176));
        panel.AddRibbon("FREE SPINS", new(0, 308));
        panel.AddText("Welcome back! Choose your machine", TextStyles.White, 24, new(0, 32), new(Panels.Inner, 34));
        // Both holders stand at the same place, one for a single machine of 240 and one for three
        // of 128. With centres 136 apart, the three leave gaps of 8 and fill 400.
        var one = panel.AddBox("One", new(0, -134), default);
        var three = panel.AddBox("Three", new(0, -134), default);
        // The order of the machines counts: the first belongs to the single holder, the next three
        // to the other, from left to right.
        popup.Add(new SpecialOfferFreeSpins
        {
            Panel = panel,
            OneSlotHolder = one,
            ThreeSlotsHolder = three,
            ShowIcon = ShowIcon,
            Machines = [AddMachine(one, 0, 240), AddMachine(three, -136, 128), AddMachine(three, 0, 128), AddMachine(three, 136, 128)],
        });
        return popup;
    }

    private static (Button Button, ImageGraphic Icon) AddMachine(SceneObject holder, float x, float size)
    {
        var (button, face) = holder.AddPlainButton("Machine", new(x, 0), new(size));
        var window = face.AddBox("Window", default, new(size - 12)); // its corners lie below the frame
        // Cuts off what stands out, since ShowIcon makes a picture that is not square larger than
        // the window.
        window.Add<ClipRect>();
        var icon = window.AddBox("Icon", default, default).Add(new ImageGraphic());
        face.AddFrame(6, default, new(size));
        return (button, icon);
    }

    // The tile's picture fills the window.
    private static void ShowIcon(ImageGraphic icon, string slotId)
    {
        // The slot must belong to a tile of some machine; First throws for an unknown one.
        icon.Sprite = World.Current.Resources.Sprite(Content.Machines.All.SelectMany(machine => machine.Tiles).First(tile => tile.SlotId == slotId).Picture);
        // Back to the picture's own size first, or the scale below would be reckoned from the size
        // left by an earlier picture.
        icon.UseNativeSize();
        var (rect, window) = (icon.Object.Rect!, icon.Object.Parent!.Rect!);
        // The shorter side is made to fit, so that the square window is filled: 200 x 100 in a
        // window of 116 is scaled by 1.16 to 232 x 116.
        var scale = window.Width / MathF.Min(rect.Width, rect.Height);
        rect.SetSize(rect.Width * scale, rect.Height * scale);
        // Reads the new width. A picture of 300 x 100 becomes 348 x 116 and moves right by (348 -
        // 116) * 0.35 = 81, which shows more of its left part. One of exactly 2 to 1 stays in the
        // middle.
        icon.Object.LocalPosition = new(rect.Width > 2 * rect.Height ? (rect.Width - window.Width) * 0.35f : 0, 0, 0); // who is on a wide one stands at the left
    }
}
