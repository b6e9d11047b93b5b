using Velmarin.Game.Screens;

namespace Velmarin.Later.Screens;

/// <summary>What nothing asks of the screens yet.</summary>
public static class LaterScreens
{
    extension(ScreenView screen)
    {
        public LayoutRect? RectTransform => screen.Object.Rect;
    }
}
