/*
 * Registers the builders for the lobby, its popups and the pieces they spawn. Screens are
 * registered under their view type, other templates under a path, which has to match the path by
 * which they are asked for. Register hands over the builders as delegates, and the four
 * neighbouring Register methods add their own entries to the same catalogue.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>The lobby with its machines and popups, the machine screen, the top bar and the flying coins.</summary>
public static class LobbyTemplates
{
    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<MainMenuScreenView>(LobbyTemplate.Build);
        catalogue.Template("Prefabs/SlotGamesScroller", MachineTilesTemplate.Build);
        catalogue.Screen<LevelScreenView>(BuildMachineScreen);
        WheelTemplates.Register(catalogue);
        JokerFriendTemplates.Register(catalogue);
        GameEventTemplates.Register(catalogue);
        LiveOpsTemplates.Register(catalogue);
        catalogue.Screen<ShopPopupView>(ShopTemplate.Build);
        catalogue.Screen<RateUsPopupView>(RatingTemplate.Build);
        catalogue.Template(TopBarTemplate.Path, TopBarTemplate.Build);
        // The two coins share one builder and differ just in the component that moves them.
        catalogue.Template("Prefabs/CoinPoolable", () => FlyingCoins.Build<MoveFromCircle>());
        catalogue.Template("Prefabs/CoinPoolableSine", () => FlyingCoins.Build<MoveWithSine>());
        catalogue.Template("Prefabs/ParticleCoinsFall", FlyingCoins.BuildRain);
        catalogue.Template("Prefabs/ParticleSpecialOfferActivated", FlyingCoins.BuildSparks);
        catalogue.Template("Prefabs/ParticleStarsSmall", FlyingCoins.BuildSparks);
    }

    /// <summary>
    /// The screen starts with nothing but its view on the root.
    /// </summary>
    private static SceneObject BuildMachineScreen()
    {
        var root = Boxes.NewScreen("Machine");
        root.Add<LevelScreenView>();
        return root;
    }
}
