using SDL;
using static SDL.SDL3;

namespace Velmarin.Platform;

/// <summary>The game's window with its OpenGL context. It belongs to the thread that opened it.</summary>
public sealed unsafe class GameWindow : IGraphicsDevice, IDisposable
{
    private const int UntoldPanel = 48; // Wayland keeps to itself how much of the screen a panel takes
    private const SDL_WindowFlags Unseen = SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED; // Wayland tells the second only

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private (int Width, int Height) firstSize;
    private int framesToPlace;
    private bool isFull;

    private GameWindow(SDL_Window* window, SDL_GLContextState* context)
    {
        this.window = window;
        this.context = context;
    }

    (int Width, int Height) IGraphicsDevice.PixelSize => PixelSize;
    bool IGraphicsDevice.IsShown => !IsMinimised && !IsResting;

    /// <summary>While true frames are not drawn: tools run ahead to a moment.</summary>
    public bool IsResting { get; set; }

    internal bool IsMinimised { get; private set; }

    internal (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return (Math.Max(1, width), Math.Max(1, height));
        }
    }

    /// <summary>
    /// Opens a window, its size in the desktop's units; none with one clear sentence when that is not possible.
    /// One that fits takes its size as a wish: it grows with the screen's scale and stays within the screen.
    /// </summary>
    public static GameWindow? Open(string title, int width, int height, out string problem, bool fits = false)
    {
        if (!TouchScreen.IsConnected())
            SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8); // it tells of fingers, but with some window managers makes two clicks out of a quick one
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8); // the click that brings the window to the front counts
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8); // else a desktop loses its shadows and previews meanwhile
        SDL_SetAppMetadata(title, null, title); // without it desktops call the program by its file
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            problem = $"The game needs a display: {SDL_GetError()}.";
            return null;
        }

        if (fits)
            (width, height) = FindSize(width, height, SDL_GetPrimaryDisplay());
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, 1); // core
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        var window = SDL_CreateWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        var context = window is null ? null : SDL_GL_CreateContext(window);
        if (context is null)
        {
            problem = $"The game needs a display with OpenGL 3.3: {SDL_GetError()}.";
            SDL_Quit();
            return null;
        }

        SDL_GL_SetSwapInterval(1); // no tearing; the main loop keeps to 60 frames a second on faster displays
        problem = "";
        return new GameWindow(window, context) { firstSize = (width, height), framesToPlace = fits ? 30 : 0 };
    }

    private static (int Width, int Height) FindSize(int width, int height, SDL_DisplayID screen)
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(screen, &free))
            return (width, height);
        if (SDL_GetCurrentVideoDriver() == "wayland")
            free.h -= UntoldPanel;
        return FirstSize.Fit(width, height, SDL_GetDisplayContentScale(screen), free.w, free.h);
    }

    /// <summary>Gives the window an icon from the bytes of an icon file.</summary>
    public void ShowIcon(ReadOnlySpan<byte> file) => WindowIcon.Show(window, file);

    nint IGraphicsDevice.FindFunction(string name) => SDL_GL_GetProcAddress(name);

    void IGraphicsDevice.Present() => SDL_GL_SwapWindow(window);

    // With a window of its own: one that is current on the game's thread can't serve another as well.
    ISecondContext? IGraphicsDevice.OpenSecond()
    {
        var hidden = SDL_CreateWindow(""u8, 1, 1, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (hidden is null)
            return null;
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 1);
        var second = SDL_GL_CreateContext(hidden);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 0);
        SDL_GL_MakeCurrent(window, context);
        SDL_GL_SetSwapInterval(1); // a new context may turn it off
        if (second is not null)
            return new SecondContext(hidden, second);
        SDL_DestroyWindow(hidden);
        return null;
    }

    public void Dispose()
    {
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    /// <summary>Hands everything that happened since the last call to the world, in order.</summary>
    internal void ReadEvents(World world)
    {
        SDL_PumpEvents();
        SetMinimised((SDL_GetWindowFlags(window) & Unseen) != 0, world.Input); // asked, as its events come in many orders
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Handle(e, world);
        if (world.Input.WantsText != SDL_TextInputActive(window))
            _ = world.Input.WantsText ? SDL_StartTextInput(window) : SDL_StopTextInput(window);
        if (framesToPlace > 0)
            FitPlace();
        FitScreen(world);
    }

    // The desktop may open the window on a smaller screen than the first, which Wayland tells only after the first pictures.
    // A size that the desktop or the player has given it stays.
    private void FitPlace()
    {
        framesToPlace--;
        var screen = SDL_GetDisplayForWindow(window);
        if (screen == SDL_GetPrimaryDisplay())
            return;
        framesToPlace = 0;
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        var size = FindSize(width, height, screen);
        if ((width, height) == firstSize && size.Height < height)
            SDL_SetWindowSize(window, size.Width, size.Height);
    }

    /// <summary>Tells the world how large its picture is. The main loop does it each frame.</summary>
    public void FitScreen(World world) => world.Graphics.FitScreen(world.Screen);

    private void Handle(in SDL_Event e, World world)
    {
        var input = world.Input;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                if (IsMinimised && world.Storage.IsRefused)
                    SDL_RestoreWindow(window); // the player is asked something, and must see it
                world.Close();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.Feed(new InputEvent(InputKind.Move, ToWorld(e.motion.x, e.motion.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == 1:
                var at = ToWorld(e.button.x, e.button.y);
                if (MathF.Abs(at.X) <= Screen.Width / 2 && MathF.Abs(at.Y) <= Screen.Height / 2) // nothing is hit in the margins
                    input.Feed(new InputEvent(InputKind.Press, at));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == 1:
                input.Feed(new InputEvent(InputKind.Release, ToWorld(e.button.x, e.button.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Feed(new InputEvent(InputKind.Wheel, ToWorld(e.wheel.mouse_x, e.wheel.mouse_y), e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                FeedFinger(e.tfinger, input);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_F11:
                if (!e.key.repeat)
                    SDL_SetWindowFullscreen(window, isFull = !isFull);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                FeedKey(e.key, input);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when e.text.GetText() is { Length: > 0 } text:
                input.Feed(new InputEvent(InputKind.Text, Text: text));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                input.Feed(new InputEvent(InputKind.Focus, On: e.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN or SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                isFull = e.Type == SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN; // the desktop may do it too
                break;
        }
    }

    private void FeedFinger(in SDL_TouchFingerEvent finger, PointerInput input)
    {
        if (SDL_GetTouchDeviceType(finger.touchID) > SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT)
            return; // on a touch pad two fingers scroll
        var kind = finger.type switch
        {
            SDL_EventType.SDL_EVENT_FINGER_DOWN => InputKind.FingerDown,
            SDL_EventType.SDL_EVENT_FINGER_MOTION => InputKind.FingerMove,
            _ => InputKind.FingerUp,
        };
        var (width, height) = PixelSize;
        var at = PicturePlace.In(width, height).ToWorld(new(finger.x * width, (1 - finger.y) * height));
        input.Feed(new InputEvent(kind, at, Finger: (ulong)finger.fingerID));
    }

    private static void FeedKey(in SDL_KeyboardEvent key, PointerInput input)
    {
        var known = key.key switch
        {
            SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Back,
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_TAB => Key.Tab,
            SDL_Keycode.SDLK_SPACE => Key.Space,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_HOME => Key.Home,
            SDL_Keycode.SDLK_END => Key.End,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_A => Key.A,
            SDL_Keycode.SDLK_C => Key.C,
            SDL_Keycode.SDLK_V => Key.V,
            SDL_Keycode.SDLK_X => Key.X,
            _ => Key.None,
        };
        if (known == Key.None || (known == Key.Back && key.repeat))
            return;
        var (shift, control) = ((key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, (key.mod & SDL_Keymod.SDL_KMOD_CTRL) != 0);
        input.Feed(new InputEvent(key.down ? InputKind.KeyDown : InputKind.KeyUp, Key: known, Shift: shift, Control: control));
    }

    private void SetMinimised(bool value, PointerInput input)
    {
        if (IsMinimised == value)
            return;
        IsMinimised = value;
        _ = value ? SDL_EnableScreenSaver() : SDL_DisableScreenSaver(); // a game that nobody sees keeps no screen awake
        input.Feed(new InputEvent(InputKind.Minimised, On: value));
    }

    /// <summary>From the window's own units, y down, to world units.</summary>
    private Vector2 ToWorld(float x, float y)
    {
        var (width, height) = PixelSize;
        var density = SDL_GetWindowPixelDensity(window);
        return PicturePlace.In(width, height).ToWorld(new Vector2(x * density, height - y * density));
    }

    private sealed class SecondContext(SDL_Window* window, SDL_GLContextState* context) : ISecondContext
    {
        public bool Enter() => SDL_GL_MakeCurrent(window, context);
        public void Leave() => SDL_GL_MakeCurrent(null, null);

        public void Dispose()
        {
            SDL_GL_DestroyContext(context);
            SDL_DestroyWindow(window);
        }
    }
}
