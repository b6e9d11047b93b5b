using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

/// <summary>Popups with a present: the welcome, the way to free coins, and a machine that has just opened.</summary>
public static class GiftTemplates
{
    private static readonly Vector2 Window = new(378, 266);

    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<LevelUpPopupView>(LevelUpTemplate.Build);
        catalogue.Screen<LevelUpUnlockSlotView>(BuildNewMachine);
        catalogue.Screen<WelcomeBonusPopupView>(BuildWelcome);
        catalogue.Screen<CollectFreeCoinsView>(BuildFreeCoins);
    }

    private static SceneObject BuildWelcome()
    {
        var popup = Boxes.NewScreen("WelcomeBonus");
        var panel = popup.AddCover("Panel");
        var rays = panel.Child("Rays");
        rays.LocalPosition = new(0, 180, 0);
        Effects.Rays(rays, "celebrations/rays-gold", 1.5f, 0.7f);
        panel.AddSprite("tutorial/host-welcome", new(-10, 30), 1.02f);
        var card = panel.AddPanel("WELCOME BACK!", 470, new(0, -150), crest: false);
        card.AddImage("popups/welcome-bonus", new(0, 92));
        var twinkles = card.Child("Twinkles");
        twinkles.LocalPosition = new(0, 92, 0);
        Effects.Twinkles(twinkles, new(300, 160), 4);
        card.AddText("A gift is waiting for you", TextStyles.Quiet, 22, new(0, -20), new(Panels.Inner, 30));
        popup.Add(new WelcomeBonusPopupView
        {
            OverrideColorFromEditor = true,
            Color = Rgba.Hex("#5A3838CE"),
            Panel = panel,
            _WinText = card.AddText("", TextStyles.Gold, 60, new(0, -73), new(Panels.Inner, 70)),
            _Collect = card.AddButton("Collect", "COLLECT", ButtonColor.Green, new(0, -164), new(Panels.Inner, 84)),
        });
        return popup;
    }

    private static SceneObject BuildFreeCoins()
    {
        var popup = Boxes.NewScreen("FreeCoins");
        var panel = popup.AddPanel("FREE COINS", 540);
        panel.AddImage("popups/free-coins", new(0, 106));
        panel.AddText("More coins needed", TextStyles.Gold, 38, new(0, -36), new(Panels.Inner, 48));
        popup.Add(new CollectFreeCoinsView
        {
            Panel = panel,
            Advice = panel.AddParagraph("", 22, new(0, -92), new(Panels.Inner - 20, 60)),
            CollectFreeButton = panel.AddButton("Collect", "GET COINS", ButtonColor.Green, new(0, -188), new(Panels.Inner, 84)),
            CloseFreeButton = panel.AddCloseButton(),
        });
        return popup;
    }

    private static SceneObject BuildNewMachine()
    {
        const float Height = 540;
        var popup = Boxes.NewScreen("NewMachine");
        var panel = popup.AddPanel("", Height);
        var title = panel.AddRibbon("NEW MACHINES", Panels.RibbonAt(Height)); // the longer of its two
        var rays = panel.Child("Rays");
        rays.LocalPosition = new(0, 62, 0);
        Effects.Rays(rays, "ui/rays-burst", 1, 0.6f);
        var machines = IMachine.All.SelectMany(machine => machine.Tiles).Where(look => SlotsFactory.GetDefinition(look.SlotId) is { _CanPromo: true, _LevelNeed: > 1 });
        popup.Add(new LevelUpUnlockSlotView
        {
            Panel = panel,
            Title = title,
            _listSpriteMachine = machines.ToDictionary(look => look.SlotId, look => AddMachine(panel, look)),
            TryItButton = panel.AddButton("PlayNow", "PLAY NOW", ButtonColor.Green, new(0, -190), new(Panels.Inner, 84)),
            CloseButton = panel.AddCloseButton(),
        });
        return popup;
    }

    private static SceneObject AddMachine(SceneObject panel, TileLook look)
    {
        // Which part of the tile's picture is shown, and how large the name is.
        var (size, shift, nameScale) = look.Size switch
        {
            TileSize.Small => (Window, default(Vector2), 1.48f),
            TileSize.Large => (new(378, 548), new(0, -48), 0.8f),
            _ => (new(777, 266), new(150, 0), 0.85f),
        };
        var tile = panel.AddBox(look.Name, new(0, 50), Window);
        var inside = tile.AddBox("Window", default, Window - new Vector2(14)); // its corners lie below the frame
        inside.Add<ClipRect>();
        inside.AddImage(look.Picture, shift, size);
        tile.AddFrame(8, default, Window);
        var name = tile.AddImage(look.NamePicture!);
        name.Object.LocalScale = new(nameScale, nameScale, 1);
        var wordRoom = look.Word.Length > 0 ? 50 : 0;
        name.Object.LocalPosition = new(0, (name.Object.Rect!.Height * nameScale - Window.Y) / 2 + 10 + wordRoom, 0);
        if (wordRoom > 0)
            tile.AddText(look.Word, TextStyles.GoldName, 48, new(0, (wordRoom - Window.Y) / 2 + 10));
        name.Object.Add(new LightSweep { Every = 3 });
        Effects.Twinkles(tile.Child("Twinkles"), Window * 0.8f, 3);
        tile.Active = false;
        return tile;
    }
}
