using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Player;

namespace Velmarin.Content;

/// <summary>The popups of live events, and what their machines' tiles show of them.</summary>
public static class LiveOpsTemplates
{
    private static readonly Vector2 PanelAt = new(270, 483);

    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<LiveOpsDevilPopup>(() => BuildStart(
            "devil", "machines/devil/tile-name", "Beat the devil at dice\nand take his jackpot!", "rays-gold", panel => AddLives(panel, new(0, -55), 44, 42.5f),
            (holder, play, close) => new LiveOpsDevilPopup { Panel = holder, m_Button = play, m_CloseButton = close }));
        catalogue.Screen<LiveOpsAngelPopup>(() => BuildStart(
            "angel", "machines/angel/tile-name", "Collect every symbol's lines\nto open the box of light!", "rays-gold", panel => AddSymbols(panel, new(0, -55), 46, 47),
            (holder, play, close) => new LiveOpsAngelPopup { Panel = holder, m_Button = play, m_CloseButton = close }));
        catalogue.Screen<LiveOpsSocialPopup>(() =>
        {
            TextHelper? jackpot = null;
            return BuildStart("tournament", "machines/social/tile-name", "Play against others\nfor the biggest prize!", "rays-magenta", panel =>
                jackpot = panel.AddText("", TextStyles.Gold, 46, new(0, -55), new(352, 60)).Object.Add<TextHelper>(), (holder, play, close) =>
                new LiveOpsSocialPopup { Panel = holder, m_Button = play, m_CloseButton = close, m_JackpotText = jackpot! });
        });
        catalogue.Screen<LiveOpsEndPopup>(BuildEnd);
    }

    /// <summary>The devil's lives and the time left, on his tile.</summary>
    public static void AddDevil(SceneObject tile)
    {
        AddLives(tile.AddWell("Lives", new(0, -160), new(232, 30)), default, 26, 24);
        AddTime(tile, new(-44, 160));
    }

    /// <summary>The angel's lit symbols and the time left, on her tile.</summary>
    public static void AddAngel(SceneObject tile)
    {
        AddSymbols(tile.AddWell("Symbols", new(0, -160), new(232, 30)), default, 28, 27);
        AddTime(tile, new(-44, 160));
    }

    /// <summary>The highest prize and the time left, on the tournaments' tile.</summary>
    public static void AddTournaments(SceneObject tile)
    {
        var prize = tile.AddWell("Prize", new(0, -66), new(232, 30)).AddText("", TextStyles.Gold, 23, default, new(222, 28));
        tile.Add(new TopJackpotDisplay { Text = prize.Object.Add<TextHelper>() });
        AddTime(tile, new(-34, 64));
    }

    private static void AddTime(SceneObject tile, Vector2 at)
    {
        var time = tile.AddWell("Time", at, new(138, 30));
        time.AddImage("icons/clock", new(-62, 1), new(36));
        tile.Add(new EventCountdown { Text = time.AddText("", TextStyles.Cream, 17, new(10, 0), new(104, 24)), Timer = LiveOpsService.TIMER_TO_END });
    }

    private static void AddLives(SceneObject parent, Vector2 at, float size, float step) =>
        AddLights(parent, at, size, step, AllDefinitions.DevilSlot.DEVIL_SLOT_DEVIL_HP_MAX, _ => "machines/devil/life", _ => "machines/devil/life-lost", life =>
            life < (PlayerProfile.Current.DevilFeatureGames.Find(record => record.SlotId == SlotsFactory.SlotDefDevil)?.HPCurrent ?? 0));

    private static void AddSymbols(SceneObject parent, Vector2 at, float size, float step) =>
        AddLights(parent, at, size, step, AllDefinitions.AngelSlot.ANGEL_SYMBOLS_MAX, Symbol, Symbol, symbol =>
            PlayerProfile.Current.AngelCollectings.Find(record => record.SlotId == SlotsFactory.SlotDefAngelNew)?.AngelJackpotCollectedSymbols.Contains(symbol + 1) == true);

    private static string Symbol(int index) => $"machines/angel/s{index + 1}";

    private static void AddLights(SceneObject parent, Vector2 at, float size, float step, int count, Func<int, string> lit, Func<int, string> unlit, Func<int, bool> isLit)
    {
        var row = parent.AddBox("Progress", at, default);
        var lights = new SceneObject[count];
        for (var i = 0; i < count; i++)
        {
            var place = new Vector2(step * (i - (count - 1) / 2f), 0);
            var below = row.AddImage(unlit(i), place, new(size));
            if (lit(i) == unlit(i))
                (below.Material, below.Color) = (KitMaterials.Greyed, new(0.6f, 0.6f, 0.7f, 1));
            lights[i] = row.AddImage(lit(i), place, new(size)).Object;
        }

        row.Add(new LiveOpsProgress { Lights = lights, IsLit = isLit });
    }

    private static SceneObject BuildStart<T>(
        string picture, string name, string sentence, string rays, Action<SceneObject> addProgress, Func<SceneObject, Button, Button, T> make)
        where T : LiveOpsStartPopup
    {
        var (popup, holder, panel) = AddFrame(typeof(T).Name, "LIVE EVENT", picture, 706, rays);
        panel.AddSprite(name, Down(443), 1.09f).Object.Add(new LightSweep { Every = 3 });
        panel.AddWell("Well", Down(538), new(404, 56));
        addProgress(panel);
        panel.AddParagraph(sentence, 22, Down(606), new(390, 60));
        var time = panel.AddBox("Time", Down(672), new(214, 50));
        time.FillWith("offers/countdown");
        panel.Add(new EventCountdown { Text = time.AddText("", TextStyles.Cream, 20, new(19, 0), new(146, 28)), Timer = LiveOpsService.TIMER_TO_END });
        var play = panel.AddButton("Play", "PLAY", ButtonColor.Green, Down(755), new(Panels.Inner, 84));
        popup.Add(make(holder, play, panel.AddCloseButton()));
        return popup;
    }

    private static SceneObject BuildEnd()
    {
        var (popup, holder, panel) = AddFrame("LiveOpsEnd", "EVENT OVER", "end", 560, "rays-magenta");
        panel.AddParagraph("This event has ended.\nA new one is waiting in the lobby!", 24, new(0, -70), new(390, 70));
        popup.Add(new LiveOpsEndPopup { Panel = holder, m_Button = panel.AddButton("Ok", "GO TO LOBBY", ButtonColor.Green, new(0, -190), new(Panels.Inner, 84)) });
        return popup;
    }

    private static (SceneObject Popup, SceneObject Holder, SceneObject Panel) AddFrame(string name, string title, string picture, float height, string rays)
    {
        var popup = Boxes.NewScreen(name);
        Effects.Rays(popup.AddBox("Rays", Canvas.At(270, 300), default), "celebrations/" + rays, 1.9f, 0.5f);
        var holder = popup.AddCover("Holder");
        var panel = holder.AddPanel(title, height, Canvas.At(PanelAt.X, PanelAt.Y));
        panel.AddImage("popups/live-" + picture, new(0, height / 2 - 168), new(362, 234));
        Effects.Twinkles(panel.AddBox("Twinkles", new(0, height / 2 - 168), default), new(320, 190), 3);
        return (popup, holder, panel);
    }

    private static Vector2 Down(float y) => new(0, PanelAt.Y - y);
}
