using SDL;
using static SDL.SDL3;

namespace Velmarin.Platform;

/// <summary>The desktop's own box, for when the game has no window.</summary>
public static unsafe class MessageBox
{
    /// <summary>Returns when it was closed, or at once where there is no desktop.</summary>
    public static void Show(string title, string text) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
}
