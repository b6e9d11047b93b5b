using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>The lobby's five machines at their places.</summary>
public static class MachineTilesTemplate
{
    /// <summary>The lobby shows the grid a little higher than it is built.</summary>
    private static readonly Vector2 Lift = new(0, 12);

    private static readonly Vector2 Large = new(255, 370);
    private static readonly Vector2 Small = new(255, 180);
    private static readonly Vector2 Wide = new(520, 178);

    public static SceneObject Build()
    {
        var root = new SceneObject("Machines");
        root.AddRect().SetSize(Screen.Width, Screen.Height);
        var content = root.AddBox("Content", default, new(Screen.Width, Screen.Height));
        var tiles = new[]
        {
            AddTile(content, "mystic-book", "large", Canvas.At(137.5f, 307), Large, new(0, -118)),
            AddTile(content, "sizzling", "small", Canvas.At(402.5f, 212), Small, new(0, -53)),
            AddTile(content, "multi-joker", "large", Canvas.At(402.5f, 495), Large, new(0, -118)),
            AddTile(content, "vampire", "small", Canvas.At(137.5f, 590), Small, new(0, -52)),
            AddTile(content, "running-tiger", "wide", Canvas.At(270, 777), Wide, new(98, -10)),
        };
        root.Add(new SlotGamesScroller
        {
            isPredefined = true,
            predefinedSlotMachines = [.. tiles.Select(tile => tile.Item)],
            _Definitions = [],
            _ScrollContainer = content,
            _ScrollRect = root.Add(new ScrollView { Content = content, Vertical = true }),
        });
        root.Add(new NameGlints { Tiles = tiles });
        return root;
    }

    private static (SlotGameItem Item, LightSweep Name) AddTile(SceneObject parent, string machine, string size, Vector2 at, Vector2 area, Vector2 nameAt)
    {
        var tile = parent.AddBox(machine, at - Lift, area);
        tile.Add(new ClickArea { Size = area });
        var press = tile.Add<SaveMouseDown>();
        var face = tile.AddCover("Face");

        var picture = face.AddImage("lobby/tile-" + machine, default, area);
        var shade = face.AddImage("lobby/moonlight-" + size, default, area).Object;
        var effect = face.Child("Twinkles");
        Effects.Twinkles(effect, area * 0.7f, 0.35f);
        face.AddFrame(8, default, area);
        var name = face.AddImage("lobby/name-" + machine, nameAt);
        var sweep = name.Object.Add(new LightSweep { Every = 0 });

        var corner = new Vector2(area.X / 2, area.Y / 2);
        var info = face.AddBox("Info", corner - new Vector2(27, 27), new(32));
        info.Add(new ClickArea { Size = new(52) });
        var infoPress = info.Add<SaveMouseDown>();
        var infoFace = info.AddCover("Face");
        infoFace.AddImage("ui/round-blue-32");
        infoFace.AddImage("icons/info-glyph", default, new(18));

        var isNew = face.Child("New");
        isNew.AddNewRibbon(new(35 - corner.X, corner.Y - 17));
        var locked = face.Child("Lock");
        var level = locked.AddLevelPlaque(1, corner - new Vector2(12, 28));

        infoFace.Active = TopBarTemplate.HasScreen(ScreenViewPathAttribute.Of(typeof(PayTablePopupView)));
        infoPress.interactable = infoFace.Active;

        tile.Add(new PressLook { Press = press, Face = face });
        info.Add(new PressLook { Press = infoPress, Face = infoFace, Scale = 0.9f });
        return (tile.Add(new SlotGameItem
        {
            _PlayButton = press,
            _MoreInfoButton = infoPress,
            _NeedLevelText = level,
            _Icon = picture,
            _Notification = isNew,
            _NeedLevel = locked,
            _Shade = shade,
            _effect = effect,
            _moreInfor = info,
        }), sweep);
    }
}
