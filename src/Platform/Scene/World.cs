using System.Globalization;

namespace Velmarin.Platform;

/// <summary>All state of one run of the game, bound to the thread that runs it.</summary>
public sealed partial class World : IDisposable
{
    /// <summary>Makes a world from its seams and binds it to the calling thread.</summary>
    public World(WorldSeams seams) => throw new NotImplementedException();

    /// <summary>The world of this thread; throws on a thread that has none.</summary>
    public static World Current => throw new NotImplementedException();

    public GameClock Clock => throw new NotImplementedException();
    public Scene Scene => throw new NotImplementedException();
    public Screen Screen => throw new NotImplementedException();
    public PointerInput Input => throw new NotImplementedException();
    public Graphics Graphics => throw new NotImplementedException();
    public AudioMixer Audio => throw new NotImplementedException();
    public Resources Resources => throw new NotImplementedException();
    public Storage Storage => throw new NotImplementedException();
    public RandomSource Random => throw new NotImplementedException();
    public Jobs Jobs => throw new NotImplementedException();
    public Web Web => throw new NotImplementedException();
    public OutsideServices Outside => throw new NotImplementedException();
    public Log Log => throw new NotImplementedException();
    internal TweenEngine Tweens => throw new NotImplementedException();

    /// <summary>Plain state or a manager of this run, made on first access.</summary>
    public T Get<T>()
        where T : class, new() => throw new NotImplementedException();

    /// <summary>What <see cref="Set{T}"/> stored; none before, and none once it is destroyed.</summary>
    public T? Peek<T>()
        where T : class => throw new NotImplementedException();

    /// <summary>A scene singleton records itself in HandleCreated.</summary>
    public void Set<T>(T? value)
        where T : class => throw new NotImplementedException();

    /// <summary>A generator of its own, repeatable from the run's seed and the name.</summary>
    public RandomSource NewRandom(string name) => throw new NotImplementedException();

    /// <summary>One whole frame; draws only when there is a window.</summary>
    public void Frame(double realSeconds) => throw new NotImplementedException();

    /// <summary>Ends the run at the end of this frame: quit hooks, then everything is stored.</summary>
    public void Quit() => throw new NotImplementedException();

    /// <summary>True once a quit has taken effect.</summary>
    public bool HasEnded => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}

/// <summary>What a world gets from outside. The program wires the real ones, tests the quiet ones.</summary>
public sealed record WorldSeams
{
    public required ITimeSource Time { get; init; }
    public ulong Seed { get; init; } = 1;

    /// <summary>None: nothing is written to the disk.</summary>
    public DataFolders? Data { get; init; }
    public CultureInfo Culture { get; init; } = CultureInfo.InvariantCulture;

    /// <summary>None: a headless world, which lists what it would draw.</summary>
    public IGraphicsDevice? Graphics { get; init; }

    /// <summary>True opens the loudspeaker; false moves all sounds on unheard.</summary>
    public bool Sound { get; init; }
    public HttpMessageHandler? Http { get; init; }
    public required OutsideServices Outside { get; init; }
    public Action<string>? LogSink { get; init; }
    public Catalogue Catalogue { get; init; } = Catalogue.Shared;

    /// <summary>Jobs run on the game's thread at the start of a frame.</summary>
    public bool JobsInline { get; init; }

    /// <summary>No window, no sound, no disk, a clock moved by hand.</summary>
    public static WorldSeams Quiet() => throw new NotImplementedException();
}

/// <summary>The wall clock of a run.</summary>
public interface ITimeSource
{
    DateTime UtcNow { get; }
    TimeZoneInfo Zone { get; }
}
