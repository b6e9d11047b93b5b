using Velmarin.Game.Lobby;
using Velmarin.Rules.Player;

namespace Velmarin.Content;

/// <summary>The lobby's machines: the five at their places, or at the top of a list of all that there are.</summary>
public static class MachineTilesTemplate
{
    /// <summary>The lobby shows the machines a little higher than they are built.</summary>
    private static readonly Vector2 Lift = new(0, 12);

    private static readonly Vector2 Wide = new(520, 178);

    public static SceneObject Build()
    {
        var root = new SceneObject("Machines");
        root.AddRect().SetSize(Screen.Width, Screen.Height);
        if (World.Current.Get<StartOptions>().AllMachines)
            AddList(root);
        else
            AddScroller(root, AddFive(root.AddBox("Content", -Lift, new(Screen.Width, Screen.Height))));
        return root;
    }

    private static (SlotGameItem Item, LightSweep Name)[] AddFive(SceneObject content) =>
    [
        AddTile(content, MachineLooks.Books, "mystic-book", "large", Canvas.At(137.5f, 307), MachineTile.Large, new(0, -118)),
        AddTile(content, MachineLooks.Sizzling, "sizzling", "small", Canvas.At(402.5f, 212), MachineTile.Small, new(0, -53)),
        AddTile(content, MachineLooks.Joker, "multi-joker", "large", Canvas.At(402.5f, 495), MachineTile.Large, new(0, -118)),
        AddTile(content, MachineLooks.Vampire, "vampire", "small", Canvas.At(137.5f, 590), MachineTile.Small, new(0, -52)),
        AddTile(content, MachineLooks.Tigers, "running-tiger", "wide", Canvas.At(270, 777), Wide, new(98, -10)),
    ];

    private static (SlotGameItem Item, LightSweep Name) AddTile(SceneObject parent, MachineLook look, string machine, string size, Vector2 at, Vector2 area, Vector2 nameAt)
    {
        var tile = parent.AddBox(machine, at, area);
        var face = tile.AddCover("Face");
        var item = MachineTile.Build(tile, face, area, face.AddImage("lobby/tile-" + machine, default, area), size);
        tile.Add(new LoadsMachine { Press = item._PlayButton, Look = look });
        return (item, face.AddImage("lobby/name-" + machine, nameAt).Object.Add(new LightSweep { Every = 0 }));
    }

    /// <summary>The same five in a list that scrolls, and all other machines below them.</summary>
    private static void AddList(SceneObject root)
    {
        const float Top = 114;
        const float Bottom = 890;
        const float OthersAt = 870;
        var window = root.AddBox("Window", Canvas.At(270, (Top + Bottom) / 2) - Lift, new(Screen.Width, Bottom - Top));
        window.Add<ClipRect>();
        var content = window.Child("Content");
        var rect = content.AddRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), new(1, 1), new(0, 1));
        var five = content.Child("Five");
        five.LocalPosition = new(Screen.Width / 2, Top - Screen.Height / 2, 0);
        var others = content.Child("Others");
        others.LocalPosition = new(Screen.Width / 2 - TileGrid.Lists / 2 * SlotGamesScroller.ListStep, Top - OthersAt, 0);
        AddScroller(root, AddFive(five), [.. ListTiles.All], others, window.Add(new ScrollView { Content = content, Vertical = true }));
    }

    private static void AddScroller(
        SceneObject root,
        (SlotGameItem Item, LightSweep Name)[] tiles,
        PrefabDefinition[]? others = null,
        SceneObject? container = null,
        ScrollView? view = null)
    {
        root.Add(new SlotGamesScroller
        {
            predefinedSlotMachines = [.. tiles.Select(tile => tile.Item)],
            _Definitions = others ?? [],
            _ScrollContainer = container,
            _ScrollRect = view,
        });
        root.Add(new NameGlints { Tiles = tiles });
    }
}
