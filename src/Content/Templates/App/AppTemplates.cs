/*
 * Registers the builders for the game's root, the waiting overlay, the first screens and a few
 * objects that carry a single component. Registration only hands over functions; With wraps a lone
 * component in a full-size object of its own.
 */
using Velmarin.Game.App;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.Tournaments;

namespace Velmarin.Content;

/// <summary>What the start of the game loads.</summary>
public static class AppTemplates
{
    /// <param name="makeSounds">Which sounds the game plays, and how.</param>
    public static void Register(Catalogue catalogue, Func<SoundDefinitionsSo> makeSounds)
    {
        catalogue.Template(GameTemplate.Path, GameTemplate.Build);
        catalogue.Template("Prefabs/PreloaderContainer", LoadingTemplates.BuildOverlay);
        catalogue.Screen<LoadGameIntroScript>(IntroTemplate.Build);
        catalogue.Screen<LoadGameLoading>(LoadingTemplates.BuildLoading);
        catalogue.Screen<LoadGameLoginScript>(LoadingTemplates.BuildLogin);
        // The call to makeSounds stands inside the lambda, so the sound table is made when this
        // template is built, not while the catalogue is being filled.
        catalogue.Template("LoadGame/SoundModelNew", () => With("SoundModel", new SoundModelNew { Data = makeSounds() }));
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
