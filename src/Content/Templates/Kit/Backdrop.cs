using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>
/// The screen as it was when the popup was made, reduced, blurred and darkened; no press gets through. For popups that stand
/// outside the screen manager, which gives its own the same background.
/// </summary>
public sealed class Backdrop : Component
{
    private readonly Sprite picture = ScreenshotHelper.TakeScreenshot();

    /// <summary>To be called while the popup is still detached, else it is in its own picture.</summary>
    public static ImageGraphic AddTo(SceneObject popup)
    {
        var behind = popup.AddCover("Backdrop");
        behind.ToBack();
        var backdrop = behind.Add<Backdrop>();
        return behind.Add(new ImageGraphic { Sprite = backdrop.picture, Color = Rgba.Hex("#999999"), StopsPointer = true });
    }

    protected override void HandleDestroyed()
    {
        picture.Texture.Dispose();
        base.HandleDestroyed();
    }
}
