using Velmarin.Game.App;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.Tournaments;

namespace Velmarin.Content;

/// <summary>What the start of the game loads.</summary>
public static class AppTemplates
{
    public static void Register(Catalogue catalogue)
    {
        catalogue.Template(GameTemplate.Path, GameTemplate.Build);
        catalogue.Template("Prefabs/PreloaderContainer", LoadingTemplates.BuildOverlay);
        catalogue.Screen<LoadGameIntroScript>(IntroTemplate.Build);
        catalogue.Screen<LoadGameLoading>(LoadingTemplates.BuildLoading);
        catalogue.Screen<LoadGameLoginScript>(LoadingTemplates.BuildLogin);
        catalogue.Template("LoadGame/SoundModelNew", () => With("SoundModel", new SoundModelNew { Data = SoundDefinitions.Make() }));
        catalogue.Template("Prefabs/OponentsHelper", () => With("OponentsHelper", new OponentsHelper()));
        catalogue.Template("SocialManager", () => With("SocialManager", new SocialManager()));
    }

    private static SceneObject With(string name, Component component)
    {
        var root = new SceneObject(name);
        root.AddRect().Fill();
        root.Add(component);
        return root;
    }
}
