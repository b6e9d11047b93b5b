namespace Velmarin.Content;

/// <summary>What the windows of the tigers machine have in common: leaves in the corners.</summary>
internal static class TigersWindows
{
    public const string Art = "machines/tigers/";

    public static (SceneObject Windows, ImageGraphic Background) AddTo(SceneObject feature, string tint)
    {
        var (windows, background) = feature.AddWindows(Rgba.Hex(tint));
        background.Object.AddSprite(Art + "leaves", Canvas.At(270, 872), 1.12f);
        background.Object.AddSprite(Art + "leaves", Canvas.At(270, 52), 1.1f).Object.LocalAngle = 180;
        return (windows, background);
    }
}
