/*
 * Builds one lobby tile inside an object that the caller has already made, placed and sized. Fill
 * first lets Complete lay down the picture, buttons, lock and SlotGameItem, then adds the name,
 * the word and the progress on top. What is drawn goes under Face, so that a press can shrink it
 * while the click area keeps its size. The caller gets the item, whose play button it wires to a
 * machine, and the name for its sheen.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>Builds the lobby's tiles: picture in a gold frame, name, lock, "new" ribbon, information.</summary>
internal static class MachineTile
{
    public static readonly Vector2 Large = new(255, 370);
    public static readonly Vector2 Small = new(255, 180);
    public static readonly Vector2 Wide = new(520, 178);

    /// <summary>
    /// Two small tiles with a gap of 10 are as high as a large one (180 + 10 + 180 = 370), and a
    /// wide one spans two columns (255 + 10 + 255 = 520). A size that is neither large nor small
    /// counts as wide.
    /// </summary>
    public static Vector2 Area(this TileLook look) => look.Size switch { TileSize.Large => Large, TileSize.Small => Small, _ => Wide };

    /// <summary>Fills a tile, and answers its name too, where it is a picture.</summary>
    public static (SlotGameItem Item, ImageGraphic? Name) Fill(SceneObject tile, TileLook look)
    {
        var face = tile.AddCover("Face");
        var item = Complete(tile, face, look);
        var name = look.NamePicture is null ? null : face.AddImage(look.NamePicture, look.NameAt);
        if (name is not null)
            name.Object.LocalScale = new(look.NameScale, look.NameScale, 1);
        // Under a name picture the word is a smaller second line; without one it stands in for the
        // name, larger and in a box of 226 by 52.
        if (look.Word.Length > 0 && name is not null)
            face.AddText(look.Word, TextStyles.GoldName, 29, new(0, -66));
        else if (look.Word.Length > 0)
            face.AddText(look.Word, TextStyles.GoldName, 36, new(0, -56), new(226, 52));
        look.Progress?.Invoke(face);
        return (item, name);
    }

    private static SlotGameItem Complete(SceneObject tile, SceneObject face, TileLook look)
    {
        var area = look.Area();
        var picture = face.AddImage(look.Picture, default, area);
        tile.Add(new ClickArea { Size = area });
        var press = tile.Add<SaveMouseDown>();
        // The picture's name comes from the size's own name, as in "lobby/moonlight-large", so a
        // renamed or added size needs a picture to match.
        var moonlight = face.AddImage("lobby/moonlight-" + look.Size.ToString().ToLowerInvariant(), default, area).Object;
        var effect = face.Child("Twinkles");
        Effects.Twinkles(effect, area * 0.7f, 0.35f);
        face.AddFrame(8, default, area);

        // Half the area is the top right corner as seen from the middle: (127.5, 185) for a large
        // tile, which puts the information button at (100.5, 158).
        var corner = area / 2;
        var info = face.AddBox("Info", corner - new Vector2(27, 27), new(32));
        info.Add(new ClickArea { Size = new(52) });
        var infoPress = info.Add<SaveMouseDown>();
        var infoFace = info.AddCover("Face");
        infoFace.AddImage("ui/round-blue-32");
        infoFace.AddImage("icons/info-glyph", default, new(18));
        // One answer decides both, so the glyph is never shown on a button that cannot be pressed,
        // nor hidden on one that can.
        infoFace.Active = infoPress.interactable = TopBarTemplate.HasScreen(ScreenViewPathAttribute.Of(typeof(PayTablePopupView)));

        // With a tag the ribbon and the plaque move down to leave it the top edge: on a large tile
        // the ribbon goes from 168 to 123.
        var hasTag = look.HasJackpot || look.StartPopup is not null; // the jackpot or the event's time, above the others
        var isNew = face.Child("New");
        isNew.AddNewRibbon(new(35 - corner.X, corner.Y - (hasTag ? 62 : 17)));
        var locked = face.Child("Lock");
        var level = locked.AddLevelPlaque(1, corner - new Vector2(12, hasTag ? 76 : 28));

        tile.Add(new PressLook { Press = press, Face = face, Picture = picture });
        info.Add(new PressLook { Press = infoPress, Face = infoFace, Scale = 0.9f });
        return tile.Add(new SlotGameItem
        {
            _PlayButton = press,
            _MoreInfoButton = infoPress,
            _NeedLevelText = level,
            _Icon = picture,
            _Notification = isNew,
            _NeedLevel = locked,
            _Shade = moonlight,
            _effect = effect,
            _moreInfor = info,
            StartPopup = look.StartPopup,
            _JackpotComponent = look.HasJackpot ? AddJackpot(face, new(-18, corner.Y - 27)) : null,
        });
    }

    private static JackpotCounterComponent AddJackpot(SceneObject face, Vector2 at)
    {
        var sum = face.AddPriceTag("Jackpot", "jackpot/gem-grand", "", at, width: 176).Object.Add(new TextHelper { _prefix = "$" });
        return sum.Object.Add(new JackpotCounterComponent { _JackPotText = sum });
    }
}
