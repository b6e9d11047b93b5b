using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>The lobby and the machine screen.</summary>
public static class LobbyTemplates
{
    public static void Register(Catalogue catalogue)
    {
        catalogue.Template("MainMenuScreen", BuildLobby);
        catalogue.Template("LevelScreen", BuildMachineScreen);
        catalogue.Template(TopBarTemplate.Path, TopBarTemplate.Build);
    }

    private static SceneObject BuildLobby()
    {
        var root = Boxes.NewScreen("Lobby");
        root.AddLobbyBackground();
        Effects.Glow(root.Child("Light"), Rgba.Hex("#2FD8F5"), scale: 2.4f);
        root.AddImage("intro/logo").Object.Add<LightSweep>();
        root.Add<MainMenuScreenView>();
        return root;
    }

    private static SceneObject BuildMachineScreen()
    {
        var root = Boxes.NewScreen("Machine");
        root.Add<LevelScreenView>();
        return root;
    }
}
