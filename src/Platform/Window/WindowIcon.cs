using System.Buffers.Binary;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Velmarin.Platform;

/// <summary>Gives a window its icon, in the sizes up to 128 that an icon file holds as PNG. Not needed on Windows, which takes the program's own.</summary>
internal static unsafe partial class WindowIcon
{
    private const int Header = 6, Entry = 16;

    public static void Show(SDL_Window* window, ReadOnlySpan<byte> file)
    {
        SDL_Surface* all = null;
        var cardinals = new List<nint>();
        fixed (byte* start = file)
        {
            for (var entry = file[Header..(Header + Entry * file[4])]; entry.Length > 0; entry = entry[Entry..])
            {
                if (entry[0] == 0)
                    continue; // 256: three quarters of the work, and no desktop shows a window's icon so large
                var (length, place) = (BinaryPrimitives.ReadInt32LittleEndian(entry[8..]), BinaryPrimitives.ReadInt32LittleEndian(entry[12..]));
                var loaded = SDL_LoadPNG_IO(SDL_IOFromConstMem((nint)(start + place), (nuint)length), true);
                var picture = SDL_ConvertSurface(loaded, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
                SDL_DestroySurface(loaded);
                AddCardinals(picture, cardinals);
                if (all is null)
                {
                    all = picture;
                    continue;
                }

                SDL_AddSurfaceAlternateImage(all, picture);
                SDL_DestroySurface(picture);
            }
        }

        SDL_SetWindowIcon(window, all);
        SDL_DestroySurface(all);
        SetForX11(window, CollectionsMarshal.AsSpan(cardinals));
    }

    // As X11 wants it: width, height and pixels, each in a word of its own.
    private static void AddCardinals(SDL_Surface* picture, List<nint> cardinals)
    {
        cardinals.Add(picture->w);
        cardinals.Add(picture->h);
        foreach (var pixel in new ReadOnlySpan<uint>((void*)picture->pixels, picture->w * picture->h))
            cardinals.Add((nint)pixel);
    }

    // SDL hands over the first size only, and desktops then stretch it.
    private static void SetForX11(SDL_Window* window, ReadOnlySpan<nint> cardinals)
    {
        var properties = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0)
            return;
        const int Cardinal = 6, Replace = 0;
        var number = (nint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        _ = XChangeProperty(display, number, XInternAtom(display, "_NET_WM_ICON", 0), Cardinal, 32, Replace, cardinals, cardinals.Length);
    }

    [LibraryImport(GraphicsDriver.X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport(GraphicsDriver.X11)]
    private static partial int XChangeProperty(nint display, nint window, nint property, nint type, int format, int mode, ReadOnlySpan<nint> data, int length);
}
