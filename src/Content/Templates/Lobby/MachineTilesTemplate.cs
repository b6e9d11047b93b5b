using Velmarin.Game.App;
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>The lobby's machines: the five at their places, or a list of all that there are.</summary>
public static class MachineTilesTemplate
{
    /// <summary>The lobby shows the machines a little higher than they are built.</summary>
    private static readonly Vector2 Lift = new(0, 12);

    /// <summary>Two lists side by side are as wide as the screen.</summary>
    private const float ListScale = 0.91f;

    private static readonly Vector2 Large = new(255, 370);
    private static readonly Vector2 Small = new(255, 180);
    private static readonly Vector2 Wide = new(520, 178);

    public static SceneObject Build()
    {
        var root = new SceneObject("Machines");
        root.AddRect().SetSize(Screen.Width, Screen.Height);
        if (World.Current.Get<StartOptions>().AllMachines)
            AddList(root);
        else
            AddFixed(root);
        return root;
    }

    private static void AddFixed(SceneObject root)
    {
        var content = root.AddBox("Content", default, new(Screen.Width, Screen.Height));
        var tiles = new[]
        {
            AddTile(content, MachineLooks.Books, "mystic-book", "large", Canvas.At(137.5f, 307), Large, new(0, -118)),
            AddTile(content, MachineLooks.Sizzling, "sizzling", "small", Canvas.At(402.5f, 212), Small, new(0, -53)),
            AddTile(content, MachineLooks.Joker, "multi-joker", "large", Canvas.At(402.5f, 495), Large, new(0, -118)),
            AddTile(content, MachineLooks.Vampire, "vampire", "small", Canvas.At(137.5f, 590), Small, new(0, -52)),
            AddTile(content, MachineLooks.Tigers, "running-tiger", "wide", Canvas.At(270, 777), Wide, new(98, -10)),
        };
        root.Add(new SlotGamesScroller { predefinedSlotMachines = [.. tiles.Select(tile => tile.Item)] });
        root.Add(new NameGlints { Tiles = tiles });
    }

    private static (SlotGameItem Item, LightSweep Name) AddTile(SceneObject parent, MachineLook look, string machine, string size, Vector2 at, Vector2 area, Vector2 nameAt)
    {
        var tile = parent.AddBox(machine, at - Lift, area);
        var face = tile.AddCover("Face");
        var item = MachineTile.Build(tile, face, area, face.AddImage("lobby/tile-" + machine, default, area), size);
        tile.Add(new LoadsMachine { Press = item._PlayButton, Look = look });
        return (item, face.AddImage("lobby/name-" + machine, nameAt).Object.Add(new LightSweep { Every = 0 }));
    }

    /// <summary>Between the bar's second row and the reward buttons.</summary>
    private static void AddList(SceneObject root)
    {
        const float Top = 120;
        const float Bottom = 862;
        var window = root.AddBox("Window", Canvas.At(270, (Top + Bottom) / 2) - Lift, new(Screen.Width, Bottom - Top));
        window.Add<ClipRect>();
        var content = window.Child("Content");
        var rect = content.AddRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), new(1, 1), new(0, 1));
        var tiles = content.Child("Tiles");
        tiles.LocalPosition = new((Screen.Width - 2 * SlotGamesScroller.ListStep * ListScale) / 2, 0, 0);
        tiles.LocalScale = new(ListScale);
        root.Add(new SlotGamesScroller
        {
            _Definitions = [new(SlotsDefinition.SIZE_2x2, new("Lobby/ListTile", BuildListTile), Lists: 2, Cells: 2)], // for all sizes
            _ScrollContainer = tiles,
            _ScrollRect = window.Add(new ScrollView { Content = content, Vertical = true }),
        });
    }

    /// <summary>The machine's picture at the left, its name beside it.</summary>
    private static SceneObject BuildListTile()
    {
        var area = new Vector2(2 * SlotGamesScroller.ListStep - 8, 2 * SlotGamesScroller.CellStep - 10);
        var half = new Vector2(area.X / 4, 0);
        var tile = new SceneObject("Machine");
        tile.AddRect().SetSize(area.X, area.Y);
        var face = tile.AddCover("Face");
        face.AddImage("ui/panel-fill", default, area - new Vector2(8, 8));
        var window = face.AddBox("Window", -half, new(area.X / 2, area.Y - 8));
        window.Add<ClipRect>();
        var picture = window.AddBox("Picture", default, new(area.X / 2, 420)).Add(new ImageGraphic { KeepAspect = true }); // of high ones the middle
        var title = face.AddText("", TextStyles.GoldName, 48, half - new Vector2(8, 16), new(area.X / 2 - 40, 70));
        MachineTile.Build(tile, face, area, picture, "wide", title);
        title.Object.ToFront();
        return tile;
    }
}
