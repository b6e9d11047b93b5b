using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>What the VIP popups share.</summary>
internal static class VipParts
{
    /// <summary>In the order in which the service has its modules.</summary>
    public static readonly (string Name, string Icon)[] Modules =
        [("SHOP", "icons/shop-cart"), ("BUILDINGS", "icons/city-castle"), ("LEVEL UP", "icons/star"), ("ONE TIME", "icons/gift"), ("CITY WHEEL", "icons/wheel")];

    /// <summary>The look of each tier's name, in its badge's colours.</summary>
    private static readonly TextStyle[] Names =
    [
        TextStyles.White, TextStyles.Rose, TextStyles.Gold, TextStyles.White, TextStyles.Gold, TextStyles.Cyan, TextStyles.Rose, TextStyles.Cyan,
    ];

    /// <summary>The winged VIP sign over the panel's upper edge.</summary>
    public static void AddHead(SceneObject panel, float above = 0)
    {
        var head = panel.AddImage("vip/header", new(0, panel.Rect!.Height / 2 - 12 + above));
        head.Object.Add(new LightSweep { Every = 5 });
        Effects.Twinkles(head.Object.Child("Twinkles"), new(300, 130), 3);
    }

    /// <summary>A badge in turning rays.</summary>
    public static ImageGraphic AddBadge(SceneObject parent, Vector2 at, float size)
    {
        var place = parent.AddBox("Badge", at, default);
        Effects.Rays(place.Child("Rays"), "ui/rays-burst", 1.05f, 0.5f);
        return place.AddImage("vip/tier-1-pearl", default, new(size));
    }

    /// <summary>The tier's name on its ribbon.</summary>
    public static Label AddRibbon(SceneObject parent, Vector2 at)
    {
        parent.AddImage("vip/tier-ribbon", at, new(262, 70));
        return parent.AddText("", TextStyles.Gold, 30, at + new Vector2(0, 4), new(170, 40));
    }

    /// <summary>The bar from the player's tier to the next one, with the points in it.</summary>
    /// <param name="keepsStyle">The player's tier doesn't colour its name.</param>
    public static VipProgress AddProgress(
        SceneObject panel, (ImageGraphic Badge, Label Name) current, (ImageGraphic Badge, Label Name) next, Vector2 at, float width, bool keepsStyle = false) =>
        panel.Add(new VipProgress
        {
            CurrentBadge = current.Badge,
            CurrentTierName = current.Name,
            NextBadge = next.Badge,
            NextTierName = next.Name,
            ProgressValue = panel.AddBar("Progress", at, new(width, 34), "gold"),
            ProgressText = panel.AddText("", TextStyles.White, 21, at + new Vector2(0, 1), new(width - 20, 28)),
            NameStyles = Names,
            KeepsStyle = keepsStyle,
        });

    public static ModuleValueDisplayUI[] AddRows(SceneObject panel, float top, TextStyle values) => [.. Modules.Select((module, i) =>
    {
        var row = panel.AddBox(module.Name, new(0, top - i * 55), new(Panels.Inner, 51));
        row.FillWith("ui/row");
        row.AddImage(module.Icon, new(-174, 0), new(42));
        var value = row.AddText("", values, 23, new(184, 0), anchor: TextAnchor.MiddleRight);
        return row.Add(new ModuleValueDisplayUI
        {
            nameText = row.AddText(module.Name, TextStyles.White, 21, new(-40, 0), new(206, 30), TextAnchor.MiddleLeft),
            valueText = value.Object.Add(new TextHelper { Text = value }),
        });
    })];
}
