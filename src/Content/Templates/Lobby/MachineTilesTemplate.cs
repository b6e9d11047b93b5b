/*
 * Builds the lobby's machine area in one of two forms, chosen by the AllMachines start option.
 * Both make the tiles that have a place with AddFixed and end in AddScroller, which hands those
 * tiles to the scroller and to the name glints. The list form also puts a clipped, scrolling
 * window around them and passes on a definition for each tile without a place, ordered by Order.
 * Those definitions only describe how to build a tile; no such tile is made here.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Content;

/// <summary>The lobby's machines: those with places of their own, or these at the top of a list of all that there are.</summary>
public static class MachineTilesTemplate
{
    /// <summary>The lobby shows the machines a little higher than they are built.</summary>
    private static readonly Vector2 Lift = new(0, 12);

    /// <summary>The list below the first five: large and small tiles take turns, and both columns end alike. Any other comes after them.</summary>
    private static readonly string[] Order =
    [
        SlotsFactory.SlotDefAphrodite, SlotsFactory.SlotDefLuckyNew,
        SlotsFactory.SlotDefDevil, SlotsFactory.SlotDefAngelNew, SlotsFactory.SlotDefSocialJunior, // one of them, as the calendar says
        SlotsFactory.SlotDefDeepSeaNew, SlotsFactory.SlotDefSizzlingJackpotSmallNew, SlotsFactory.SlotDefJewelleryNew,
        SlotsFactory.SlotDefAztecJackpotSmallNew, SlotsFactory.SlotDefChipRunnerNew, SlotsFactory.SlotDefMegaJokerNew,
        SlotsFactory.SlotDefAphroditeMega, SlotsFactory.SlotDefAphroditeHuge,
    ];

    public static SceneObject Build()
    {
        var root = Boxes.NewPart("Machines");
        if (World.Current.Get<StartOptions>().AllMachines)
            AddList(root);
        else
            AddScroller(root, AddFixed(root.AddBox("Content", -Lift, new(Screen.Width, Screen.Height))));
        return root;
    }

    /// <summary>
    /// The spread fills the array at once, so each tile is built exactly once, and the array's
    /// order is also the order in which the names glint.
    /// </summary>
    private static (SlotGameItem Item, LightSweep Name)[] AddFixed(SceneObject content) =>
    [
        .. from machine in IMachine.All
           from look in machine.Tiles
           where look.At is not null
           select AddTile(content, machine, look),
    ];

    /// <summary>
    /// A look that comes here must have a place and also a name picture, since both are used
    /// without a check.
    /// </summary>
    private static (SlotGameItem Item, LightSweep Name) AddTile(SceneObject parent, IMachine machine, TileLook look)
    {
        var tile = parent.AddBox(look.Name, Canvas.At(look.At!.Value.X, look.At.Value.Y), look.Area());
        var (item, name) = MachineTile.Fill(tile, look);
        tile.Add(new LoadsMachine { Press = item._PlayButton, Opened = machine });
        // NameGlints starts this sweep through Play, when the tile's turn comes.
        return (item, name!.Object.Add(new LightSweep { Every = 0 }));
    }

    /// <summary>A kind of tile for the list.</summary>
    private static PrefabDefinition InList(TileLook look, IMachine machine)
    {
        // A large tile takes 2 lists by 4 cells, a small one 2 by 2 and a wide one 4 by 2, so two
        // small tiles fill the room of one large tile, as their heights do.
        return new(look.SlotId, new("Lobby/" + look.SlotId, Build), Lists: look.Size == TileSize.Wide ? 4 : 2, Cells: look.Size == TileSize.Large ? 4 : 2);

        // Runs when the definition is asked for a tile, and makes a new one at each call from the
        // same look and machine. The name is dropped, so these tiles take no part in the glints.
        SceneObject Build()
        {
            var tile = new SceneObject(look.Name);
            tile.AddRect().SetSize(look.Area().X, look.Area().Y);
            var (item, _) = MachineTile.Fill(tile, look);
            tile.Add(new LoadsMachine { Press = item._PlayButton, Opened = machine });
            return tile;
        }
    }

    /// <summary>The same ones in a list that scrolls, and all other machines below them.</summary>
    private static void AddList(SceneObject root)
    {
        const float Top = 114;
        const float Bottom = 890;
        const float OthersAt = 870;
        // The window runs from 114 to 890 down the screen: its middle is 502 and its height 776,
        // before the lift.
        var window = root.AddBox("Window", Canvas.At(270, (Top + Bottom) / 2) - Lift, new(Screen.Width, Bottom - Top));
        window.Add<ClipRect>();
        var content = window.Child("Content");
        // Anchored along the window's top edge with the pivot in the top left corner, so a change
        // of height moves the bottom and leaves the top in place.
        var rect = content.AddRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), new(1, 1), new(0, 1));
        var first = content.Child("Five");
        // Tiles with a place count from the middle of the screen, but the content starts at the
        // window's top left corner. This shift makes up for it: a tile at 300 down the screen
        // comes 300 - 114 = 186 below the content's top.
        first.LocalPosition = new(Screen.Width / 2, Top - Screen.Height / 2, 0);
        var others = content.Child("Others");
        // The grid is centred by going back half its lists from the middle, and starts 870 - 114 =
        // 756 below the content's top.
        others.LocalPosition = new(Screen.Width / 2 - TileGrid.Lists / 2 * SlotGamesScroller.ListStep, Top - OthersAt, 0);
        // IndexOf gives -1 for a machine that Order lacks, which would sort it first; Order.Length
        // puts it last instead. The sort is stable, so such machines keep the order they have in
        // IMachine.All.
        PrefabDefinition[] kinds =
        [
            .. from machine in IMachine.All
               from look in machine.Tiles
               where look.At is null
               orderby Array.IndexOf(Order, look.SlotId) is var place && place < 0 ? Order.Length : place
               select InList(look, machine),
        ];
        // Find looks the two pictures up when it is called, not while the list is being built.
        root.Add(new PicturesAhead { Find = () => [.. new[] { "header", "title" }.Select(name => World.Current.Resources.Sprite("tournaments/" + name))] });
        AddScroller(root, AddFixed(first), kinds, others, window.Add(new ScrollView { Content = content, Vertical = true }));
    }

    private static void AddScroller(
        SceneObject root,
        (SlotGameItem Item, LightSweep Name)[] tiles,
        PrefabDefinition[]? others = null,
        SceneObject? container = null,
        ScrollView? view = null)
    {
        // Without a list there are no definitions, container or scroll view, and the scroller gets
        // just the tiles already built.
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
