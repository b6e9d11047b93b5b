using Velmarin.Game.App;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>The start of the game: its context, and the canvas that everything seen stands on.</summary>
public static class GameTemplate
{
    public const string Path = "Game";

    public static SceneObject Build()
    {
        var canvas = new SceneObject("Canvas");
        canvas.AddRect().Fill();
        canvas.Add<CanvasScalerCustom>();

        var root = new SceneObject("Game");
        root.Add(new MainContextBootstrap { CanvasMain = canvas });
        return root;
    }
}
