using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>Popups with a present: the welcome, the way to free coins, and a machine that has just opened.</summary>
public static class GiftTemplates
{
    /// <summary>Size of the tile in the lobby, how large it is shown here, and the place of the name on it.</summary>
    private static readonly (string Machine, Vector2 Size, float Scale, Vector2 Name)[] Machines =
    [
        ("sizzling", new(255, 180), 1.48f, new(0, -53)),
        ("multi-joker", new(255, 370), 0.8f, new(0, -118)),
        ("vampire", new(255, 180), 1.48f, new(0, -52)),
        ("running-tiger", new(520, 178), 0.74f, new(98, -10)),
    ];

    public static void Register(Catalogue catalogue)
    {
        catalogue.Template("LevelUpPopup", LevelUpTemplate.Build);
        catalogue.Template("LevelUpUnlockSlotPopup", BuildNewMachine);
        catalogue.Template("WelcomeBonusPopup", BuildWelcome);
        catalogue.Template("CollectFreeCoinsPopup", BuildFreeCoins);
        catalogue.Template("RateUsPopup", BuildRating);
    }

    private static SceneObject BuildWelcome()
    {
        var popup = Boxes.NewScreen("WelcomeBonus");
        var panel = popup.AddBox("Panel", default, new(Screen.Width, Screen.Height));
        var rays = panel.Child("Rays");
        rays.LocalPosition = new(0, 180, 0);
        Effects.Rays(rays, "celebrations/rays-gold", 1.5f, 0.7f);
        panel.AddSprite("tutorial/host-welcome", new(-10, 30), 1.02f);
        var card = panel.AddPanel("WELCOME BACK!", 470, new(0, -150), crest: false);
        card.AddImage("popups/welcome-bonus", new(0, 92));
        var twinkles = card.Child("Twinkles");
        twinkles.LocalPosition = new(0, 92, 0);
        Effects.Twinkles(twinkles, new(300, 160), 4);
        card.AddText("A gift is waiting for you", TextStyles.Quiet, 22, new(0, -28), new(Panels.Inner, 30));
        popup.Add(new WelcomeBonusPopupView
        {
            OverrideColorFromEditor = true,
            Color = Rgba.Hex("#5A3838CE"),
            Panel = panel,
            _WinText = card.AddText("", TextStyles.Gold, 60, new(0, -80), new(Panels.Inner, 70)),
            _Collect = card.AddButton("Collect", "COLLECT", ButtonColor.Green, new(0, -164), new(Panels.Inner, 84)),
        });
        return popup;
    }

    private static SceneObject BuildFreeCoins()
    {
        var popup = Boxes.NewScreen("FreeCoins");
        var panel = popup.AddPanel("FREE COINS", 540);
        panel.AddImage("popups/free-coins", new(0, 106));
        panel.AddText("Out of coins?", TextStyles.Gold, 38, new(0, -36), new(Panels.Inner, 48));
        panel.AddParagraph("New ones are waiting for you in the lobby, for free.", 22, new(0, -92), new(Panels.Inner - 20, 60));
        popup.Add(new CollectFreeCoinsView
        {
            Panel = panel,
            CollectFreeButton = panel.AddButton("Collect", "GET COINS", ButtonColor.Green, new(0, -188), new(Panels.Inner, 84)),
            CloseFreeButton = panel.AddCloseButton(),
        });
        return popup;
    }

    private static SceneObject BuildNewMachine()
    {
        var popup = Boxes.NewScreen("NewMachine");
        var panel = popup.AddPanel("NEW MACHINE", 540);
        var rays = panel.Child("Rays");
        rays.LocalPosition = new(0, 62, 0);
        Effects.Rays(rays, "ui/rays-burst", 1, 0.6f);
        var machines = Machines.Select(machine => AddMachine(panel, machine.Machine, machine.Size, machine.Scale, machine.Name)).ToArray();
        popup.Add(new LevelUpUnlockSlotView
        {
            Panel = panel,
            _listSpriteMachine = machines,
            TryItButton = panel.AddButton("PlayNow", "PLAY NOW", ButtonColor.Green, new(0, -190), new(Panels.Inner, 84)),
            CloseButton = panel.AddCloseButton(),
        });
        return popup;
    }

    private static SceneObject BuildRating()
    {
        const float Step = 74;
        var popup = Boxes.NewScreen("RateUs");
        var panel = popup.AddPanel("ENJOYING IT?", 560);
        panel.AddImage("popups/rate-us", new(0, 116));
        panel.AddText("How do you like the game?", TextStyles.White, 26, new(0, -18), new(Panels.Inner, 36));
        var stars = Enumerable.Range(0, 5).Select(i =>
        {
            var (button, face) = panel.AddPlainButton($"Star{i + 1}", new((i - 2) * Step, -78), new(Step, 76));
            face.AddImage("icons/star-empty", default, new(66));
            return (Button: button, Lit: face.AddImage("icons/star", default, new(66)));
        }).ToArray();
        popup.Add(new RateUsPopupView
        {
            Panel = panel,
            StarButtons = [.. stars.Select(star => star.Button)],
            Stars = [.. stars.Select(star => star.Lit)],
            SubmitButton = panel.AddButton("Submit", "RATE", ButtonColor.Green, new(105, -200), new(194, 68)),
            LaterButton = panel.AddButton("Later", "LATER", ButtonColor.Violet, new(-105, -200), new(194, 68)),
            CloseButton = panel.AddCloseButton(),
        });
        return popup;
    }

    private static SceneObject AddMachine(SceneObject panel, string machine, Vector2 size, float scale, Vector2 nameAt)
    {
        var tile = panel.AddBox(machine, new(0, 50), size);
        tile.LocalScale = new(scale, scale, 1);
        tile.AddImage("lobby/tile-" + machine, default, size);
        tile.AddFrame(8, default, size);
        tile.AddImage("lobby/name-" + machine, nameAt).Object.Add(new LightSweep { Every = 3 });
        Effects.Twinkles(tile.Child("Twinkles"), size * 0.8f, 3);
        tile.Active = false;
        return tile;
    }
}
