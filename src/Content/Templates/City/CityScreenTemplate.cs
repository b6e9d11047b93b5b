using Velmarin.Game.City;
using Velmarin.Game.Foundation;
using Velmarin.Game.TopBar;

namespace Velmarin.Content;

/// <summary>The city's screen: its bar, its status, the ways to the machines and to the shop.</summary>
public static class CityScreenTemplate
{
    public static SceneObject Build()
    {
        var root = Boxes.NewScreen("City");
        var scene = CitySceneTemplate.AddCity(root);
        var normal = root.AddCover("Controls");
        normal.AddTopPlate();
        var coins = normal.AddCoinField();
        var gems = normal.AddGemField();
        gems.Amount.Object.Add(new ExtraCurrencyPanel { _VirtualCurrencyText = gems.Amount });

        var logic = root.Add(new CityBuilderGameLogic { _CityBuilderScene = scene, _AcceptBuilding = AddAccept(root) });
        root.Add(new CityBuilderScreenView
        {
            CityBuilderGameLogic = logic,
            StartX = CityStart.X,
            _NormalContainer = normal,
            _BackButton = normal.AddRoundButton("Back", "icons/back-glyph", ButtonColor.Violet, Canvas.At(29, 28)),
            MenuButton = normal.AddRoundButton("Menu", "icons/menu-glyph", ButtonColor.Violet, Canvas.At(511, 28)),
            _SlotsButton = AddButton(normal, "Slots", "SLOTS", "machines/sizzling/s7", ButtonColor.Violet, Canvas.At(92, 916), new(150, 58)),
            _ShopButton = AddButton(normal, "Shop", "SHOP", "icons/building-plan", ButtonColor.Green, Canvas.At(432, 912), new(184, 68)),
            _CurrencyPanelAnimator = normal.Add(new CurrencyPanelAnimator
            {
                CurrencyCoin = coins.Icon,
                _VirtualCurrencyText = coins.Amount.Object.Add(new TextHelper { Text = coins.Amount }),
            }),
        });
        return root;
    }

    private static Button AddButton(SceneObject parent, string name, string text, string icon, ButtonColor color, Vector2 at, Vector2 size) =>
        parent.AddButton(name, text, color, at, size, icon);

    private static AcceptBuilding AddAccept(SceneObject root)
    {
        const float Apart = 58;
        var buttons = root.AddBox("Placing", default, default);
        buttons.Active = false;
        return root.Add(new AcceptBuilding
        {
            Buttons = buttons,
            _CancelNewBuilding = AddPictureButton(buttons, "Cancel", "cancel", new(-Apart, 0)),
            _AcceptNewBuilding = AddPictureButton(buttons, "Accept", "accept", new(Apart, 0)),
        });
    }

    private static Button AddPictureButton(SceneObject parent, string name, string picture, Vector2 at)
    {
        var (button, face) = parent.AddPlainButton(name, at, new(88));
        var sprites = World.Current.Resources;
        var image = face.AddImage("city/ui/" + picture);
        button.Object.Get<ButtonLook>()!.Plates = [new(image, image.Sprite!, sprites.Sprite($"city/ui/{picture}-down"), image.Sprite!)];
        return button;
    }
}
