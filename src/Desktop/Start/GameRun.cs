using System.Globalization;
using System.Runtime.InteropServices;
using Velmarin.Content;
using Velmarin.Game.App;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Desktop.Start;

/// <summary>One run of the game in its window, from the real seams.</summary>
internal static class GameRun
{
    public const string Title = "VELMARIN Slots";

    /// <summary>Returns when the player has left. Throws a <see cref="StartException"/> when the game can't start here.</summary>
    public static void Play(GameOptions options)
    {
        MixerName.Set(Title);
        using var ahead = new StartAhead(options.Gallery);
        var folders = DataFolders.Find(options.DataFolder);
        using var window = Open(options.Window);
        using var services = new StandIns(folders);
        services.RewardCash.IsAllowed = options.RewardLayer;
        using var world = new World(new WorldSeams
        {
            Time = new SystemTime(options.Now is { } now ? now.ToUniversalTime() - TimeProvider.System.GetUtcNow().UtcDateTime : default),
            Seed = options.Seed ?? BitConverter.ToUInt64(Guid.NewGuid().ToByteArray()),
            Data = folders,
            Culture = CultureInfo.CurrentCulture,
            Graphics = window,
            Sound = true,
            Http = new SocketsHttpHandler { AllowAutoRedirect = false },
            Outside = services.Services,
            Catalogue = GameContent.Catalogue,
        });
        world.Storage.Open();
        Begin(world, options);
        PrepareRest(world, ahead);
        world.Jobs.Deliver(() => world.Jobs.Deliver(() => ShowIcon(window))); // as late

        // The system's wish to end the program is a quit like any other: everything is saved.
        var ended = new TaskCompletionSource();
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);
        MainLoop.Run(world, window, options.LeaveAt == Moment.Never ? null : LeaveInTime);
        ended.SetResult();

        void LeaveInTime()
        {
            if (options.LeaveAt == Moment.Lobby && MainContextBootstrap.Instance is not { IsBootstrapInicialized: true })
                return;
            Console.WriteLine("shown");
            world.Quit();
        }

        void Quit(PosixSignalContext signal)
        {
            signal.Cancel = true;
            world.Jobs.Deliver(world.Quit);
            if (OperatingSystem.IsWindows())
                ended.Task.Wait(); // a closed console ends the program with this call
        }
    }

    /// <summary>Delivered in the second frame, so the first picture does not wait for it.</summary>
    internal static void PrepareRest(World world, StartAhead ahead) => world.Jobs.Deliver(() => world.Jobs.Deliver(() =>
    {
        MachineSounds.PrepareUsual(world);
        ahead.PrepareLobby(world);
        world.Jobs.Deliver(ScreenCurtain.Prepare); // in a frame of its own: what one takes beyond 0.1 s makes the intro longer
    }));

    /// <summary>A window, without a size as large as it fits the screen; or a <see cref="StartException"/> that says what is missing.</summary>
    public static GameWindow Open((int Width, int Height)? size)
    {
        var (width, height) = size ?? (540, 960);
        return GameWindow.Open(Title, width, height, out var problem, fits: size is null) ?? throw new StartException(problem);
    }

    private static void ShowIcon(GameWindow window)
    {
        if (OperatingSystem.IsWindows())
            return; // the window has the program's
        using var file = typeof(GameRun).Assembly.GetManifestResourceStream("icon")!;
        var icon = new byte[file.Length];
        file.ReadExactly(icon);
        window.ShowIcon(icon);
    }

    /// <summary>Puts the first screen into a new world.</summary>
    public static void Begin(World world, GameOptions options)
    {
        world.Set(options.Game);
        world.Debug.Font = "Fonts/Fredoka";
        var path = options.Gallery ? "Gallery" : "Game";
        var first = world.Resources.Load<Template>(path) ?? throw new StartException($"There is no first screen {path}.");
        first.Create();
        StandInDialogs.AddTo(world);
    }
}
