using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.Store;

namespace Velmarin.Content;

/// <summary>The lobby around its machines: night, light from above, the house's name and the two ways to free coins.</summary>
public static class LobbyTemplate
{
    public static SceneObject Build()
    {
        var root = Boxes.NewScreen("Lobby");
        var night = root.AddLobbyBackground();
        var light = night.AddImage("ui/rays-fan", Canvas.At(270, 400));
        (light.Material, light.Color) = (KitMaterials.Light, Rgba.Hex("#8FEBFF"));
        light.Object.Add(new Breathing { Least = 0.04f, Most = 0.16f, Seconds = 7 });


        // In the middle of the row below the bar, or of what the row's buttons leave.
        var hasButtons = TopBarTemplate.HasScreen(ScreenViewPathAttribute.Of(typeof(PigyFullPopupView)));
        root.AddSprite("lobby/house-name", Canvas.At(hasButtons ? 270 : 358, 98));
        root.AddRewardPlate();
        var coins = root.AddRewardButton("FreeCoins", "icons/coins-video", "FREE COINS", Reward, ButtonColor.Green, Canvas.At(137, 916));
        var gift = root.AddRewardButton("FreeGift", "icons/gift", "FREE GIFT", Reward, ButtonColor.Violet, Canvas.At(403, 916));
        root.Add(new MainMenuScreenView
        {
            _CreditsButton = coins.Button,
            button2 = coins.Amount.Object,
            _AdButton = gift.Button,
            button = gift.Amount.Object,
        });
        return root;
    }

    private static string Reward => "+" + Game.Foundation.StringHelper.FormatCurrency(MainMenuScreenView.AdvertReward, prefix: false);
}
