using Velmarin.Game.Lobby;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>The lobby with its machines and popups, the machine screen, the top bar and the flying coins.</summary>
public static class LobbyTemplates
{
    private static readonly (string Icon, string Picture)[] TileIcons =
    [
        ("MysticBookIcon", "mystic-book"), ("SizzlingClassicIconSmall", "sizzling"), ("MultiJokerIcon", "multi-joker"),
        ("VampireIcon", "vampire"), ("TigerIcon", "running-tiger"),
    ];

    public static void Register(Catalogue catalogue)
    {
        catalogue.Template("MainMenuScreen", LobbyTemplate.Build);
        catalogue.Template("Prefabs/SlotGamesScroller", MachineTilesTemplate.Build);
        catalogue.Template("LevelScreen", BuildMachineScreen);
        catalogue.Template(TopBarTemplate.Path, TopBarTemplate.Build);
        catalogue.Template("Prefabs/CoinPoolable", () => FlyingCoins.Build<MoveFromCircle>());
        catalogue.Template("Prefabs/CoinPoolableSine", () => FlyingCoins.Build<MoveWithSine>());
        catalogue.Template("Prefabs/ParticleCoinsFall", FlyingCoins.BuildRain);
        catalogue.Template("Prefabs/ParticleSpecialOfferActivated", FlyingCoins.BuildSparks);
        catalogue.Template("Prefabs/ParticleStarsSmall", FlyingCoins.BuildSparks);
        foreach (var (icon, picture) in TileIcons)
            catalogue.Add(SlotsFactory.URL_ICONS + icon, () => World.Current.Resources.Sprite("lobby/tile-" + picture));
    }

    private static SceneObject BuildMachineScreen()
    {
        var root = Boxes.NewScreen("Machine");
        root.Add<LevelScreenView>();
        return root;
    }
}
