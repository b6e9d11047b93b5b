/*
 * Builds the popup that compares the VIP tiers. Build makes the panel, the progress bar and the
 * fixed column of modules; AddTiers then makes the clipped strip that scrolls sideways, with a
 * head for each tier and a cell for each module and tier. The cells are created without text, and
 * their arrays go to VipTableScreenView with the scroll view and the column width. Column and
 * strip are placed separately, so their rows line up only through the shared constants.
 */
using Velmarin.Game.Lobby;
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

/// <summary>All VIP tiers beside each other: modules stand fixed at the left, tiers scroll under their badges.</summary>
internal static class VipTableTemplate
{
    private const float Column = 92;
    private const float Row = 70;
    private const float HeadHeight = 104;
    /// <summary>
    /// The 5 has to equal VipParts.Modules.Length: AddTiers takes its height from that length,
    /// while Build places the strip with this constant.
    /// </summary>
    private const float AllRows = 5 * Row;
    private static readonly Vector2 Cell = new(87, 64);

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("VipTable");
        var panel = popup.AddBox("Panel", new(0, -26), new(522, 804));
        panel.FillWith("ui/panel").StopsPointer = true;
        panel.AddScales(new(488, 770));
        panel.AddImage("ui/panel-light", new(0, 298)).Material = KitMaterials.Light;
        VipParts.AddHead(panel);

        panel.AddText("VIP POINTS", TextStyles.Caption, 15, new(0, 273));
        var progress = VipParts.AddProgress(panel, AddTier(panel, new(-196, 253)), AddTier(panel, new(196, 253)), new(0, 244), 280);

        for (var i = 0; i < VipParts.Modules.Length; i++)
            AddModule(panel, VipParts.Modules[i], new(-186, 36 - i * Row));
        // Gives y = 36 + 35 + (104 - 350) / 2 = -52. The first row of values is 88 above that
        // middle and so lands at 36, level with the first module.
        var (view, heads, values) = AddTiers(panel, new(62, 36 + Row / 2 + (HeadHeight - AllRows) / 2));
        popup.Add(new VipTableScreenView
        {
            Panel = panel,
            VipTableScrollRect = view,
            SizePerTierToSetContentSize = Column,
            tiers = heads,
            subModules = values,
            GoToShopButton = panel.AddButton("GoToShop", "GO TO SHOP", ButtonColor.Green, new(0, -348), new(360, 70)),
            CloseButton = panel.AddRoundButton("Close", "icons/close-glyph", ButtonColor.Red, new(239, 380), 58), // wholly on the screen
            Progress = progress,
        });
        return popup;
    }

    private static (ImageGraphic Badge, Label Name) AddTier(SceneObject panel, Vector2 at) => (
        panel.AddImage("vip/tier-1-pearl", at, new(102)),
        panel.AddText("", TextStyles.White, 20, at - new Vector2(0, 59), new(116, 28)));

    private static void AddModule(SceneObject panel, (string Name, string Icon) module, Vector2 at)
    {
        var head = panel.AddBox(module.Name, at, new(118, Cell.Y));
        head.FillWith("vip/cell-head");
        head.AddImage(module.Icon, new(0, 11), new(42));
        head.AddText(module.Name, TextStyles.White, 15, new(0, -20), new(108, 20));
    }

    private static (ScrollView View, VipTierTableUI[] Heads, VipModuleTableUI[] Values) AddTiers(SceneObject panel, Vector2 at)
    {
        var (tiers, modules) = (VipTierTable.All.Count, VipParts.Modules.Length);
        var height = HeadHeight + modules * Row;
        // Four columns, 368 wide, are visible at once; ClipRect cuts off the others.
        var frame = panel.AddBox("Tiers", at, new(4 * Column, height));
        frame.Add<ClipRect>();
        var content = frame.Child("Content");
        var rect = content.AddRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 0.5f), new(0, 0.5f), new(0, 0.5f));
        // With anchors and pivot at the left middle the content extends to the right, so the first
        // tier stands at the frame's left edge before any scrolling.
        rect.SetSize(tiers * Column, height);
        var view = frame.Add(new ScrollView { Content = content, Horizontal = true });

        var heads = new VipTierTableUI[tiers];
        // Filled row by row, one module after the other. With 8 tiers, module 2 and tier 3 are at
        // 2 * 8 + 3 = 19; whoever reads subModules has to count the same way.
        var values = new VipModuleTableUI[modules * tiers];
        for (var tier = 0; tier < tiers; tier++)
        {
            // Centres the columns around 0: with 8 tiers the first is at -3.5 * 92 = -322 and the
            // last at 322. The 2f keeps the half that an integer division would drop.
            var x = (tier - (tiers - 1) / 2f) * Column;
            heads[tier] = AddHead(content, new(x, height / 2 - HeadHeight / 2));
            for (var module = 0; module < modules; module++)
                values[module * tiers + tier] = AddValue(content, new(x, height / 2 - HeadHeight - (module + 0.5f) * Row), Cell, "vip/cell", 21);
        }

        var track = panel.AddImage("ui/scroll-track", new(at.X, at.Y - height / 2 - 12), new(4 * Column - 6, 8)).Object;
        var thumb = track.AddImage("ui/bar-fill-gold", default, new(60, 7)).Object;
        panel.Add(new ScrollThumb { View = view, Track = track, Thumb = thumb });
        return (view, heads, values);
    }

    private static VipTierTableUI AddHead(SceneObject content, Vector2 at)
    {
        // A head is a value cell without a ground, its text lowered by 32 to make room for the
        // badge. Its object therefore carries a VipModuleTableUI as well as the VipTierTableUI.
        var name = AddValue(content, at, new(Cell.X + 2, HeadHeight), ground: null, 15, textAt: -32);
        return name.Object.Add(new VipTierTableUI { Name = name, TierImage = name.Object.AddImage("vip/tier-1-pearl", new(0, 14), new(86)) });
    }

    private static VipModuleTableUI AddValue(SceneObject content, Vector2 at, Vector2 size, string? ground, float textSize, float textAt = 0)
    {
        var cell = content.AddBox("Cell", at, size);
        if (ground is not null)
            cell.FillWith(ground);
        var own = cell.AddImage("vip/cell-on", default, size + new Vector2(1, 2)).Object;
        own.Active = false;
        return cell.Add(new VipModuleTableUI
        {
            SelectedImage = own,
            ValueText = cell.AddText("", TextStyles.White, textSize, new(0, textAt), new(size.X - 8, textSize * 1.4f)),
            Style = TextStyles.White,
            SelectedStyle = TextStyles.OnMetal,
        });
    }
}
