namespace Velmarin.Content;

/// <summary>The game's first screen: the opening picture.</summary>
public static class GameTemplate
{
    public const string Path = "Game";

    // Places from the upper left of the screen; the logo's parts share one canvas.
    private const float LogoX = 20;
    private const float LogoY = 10;

    public static SceneObject Build()
    {
        var root = new SceneObject("Game");
        root.AddRect().Fill();
        Picture(root, "opening", 270, 480);
        Picture(root, "logo-scallop-open", LogoX + 250, LogoY + 214);
        Picture(root, "logo-pearl", LogoX + 250, LogoY + 180);
        Picture(root, "logo-word-velmarin", LogoX + 250, LogoY + 296);
        Picture(root, "logo-word-slots", LogoX + 250, LogoY + 378);
        Picture(root, "opening-company", 270, 910);
        Picture(root, "opening-coins", 270, 960);
        return root;
    }

    private static void Picture(SceneObject root, string name, float x, float y)
    {
        var picture = new SceneObject(name) { LocalPosition = new Vector3(x - Screen.Width / 2, Screen.Height / 2 - y, 0) };
        picture.SetParent(root);
        picture.Add(new SpriteGraphic { Sprite = World.Current.Resources.Sprite("intro/" + name) });
    }
}
