using System.Globalization;

namespace Velmarin.Platform;

/// <summary>All state of one run of the game, bound to the thread that runs it.</summary>
public sealed partial class World : IDisposable
{
    [ThreadStatic]
    private static World? current;

    private readonly World? before;
    private readonly CultureInfo cultureBefore;
    private readonly WorldSeams seams;
    private bool disposed;

    /// <summary>Makes a world from its seams and binds it to the calling thread.</summary>
    public World(WorldSeams seams)
    {
        this.seams = seams;
        before = current;
        cultureBefore = CultureInfo.CurrentCulture;
        current = this;
        CultureInfo.CurrentCulture = seams.Culture;
        try
        {
            Clock = new GameClock(seams.Time);
            Log = new Log(seams, Clock);
            Storage = new Storage(seams.Data, Log); // early: without its folder there is no run, and nothing to log
            Random = new RandomSource(seams.Seed);
            EffectRandom = NewRandom("effects");
            Jobs = new Jobs(seams.JobsInline, Log);
            Routines = new Routines(Clock, Log);
            Web = new Web(seams.Http, Jobs);
            Scene = new Scene(Log);
            Debug = new DebugGui(this);
            Resources = new Resources(seams.Catalogue, Log);
            Graphics = new Graphics(seams.Graphics);
            Audio = seams.Audio ?? new AudioMixer(seams.Sound, Log);
            Input = new PointerInput();
            Tweens = new TweenEngine();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>The world of this thread; throws on a thread that has none.</summary>
    public static World Current => current ?? throw new InvalidOperationException("This thread has no world: game state belongs to the game's thread.");

    /// <summary>The world of this thread, or none.</summary>
    internal static World? CurrentOrNone => current;

    public GameClock Clock { get; }
    public Scene Scene { get; }
    public Screen Screen { get; } = new();
    public PointerInput Input { get; }
    public Graphics Graphics { get; }
    public AudioMixer Audio { get; }
    public Resources Resources { get; }
    public Storage Storage { get; }
    public RandomSource Random { get; }

    /// <summary>Chance for what is only seen or heard: a sparkle never changes a spin.</summary>
    public RandomSource EffectRandom { get; }
    public Jobs Jobs { get; }
    public Web Web { get; }
    public OutsideServices Outside => seams.Outside;
    public Log Log { get; }

    /// <summary>Where this run keeps its things; none when it lives in memory alone.</summary>
    public DataFolders? Folders => seams.Data;

    /// <summary>Developer drawings over the picture.</summary>
    public DebugGui Debug { get; }
    internal TweenEngine Tweens { get; }

    /// <summary>A generator of its own, repeatable from the run's seed and the name.</summary>
    public RandomSource NewRandom(string name)
    {
        var hash = seams.Seed ^ 0xCBF29CE484222325;
        foreach (var letter in name)
            hash = (hash ^ letter) * 0x100000001B3;
        return new RandomSource(hash);
    }

    /// <summary>Runs work as if on a thread without a world.</summary>
    internal static T Unbound<T>(Func<T> work)
    {
        var world = current;
        current = null;
        try
        {
            return work();
        }
        finally
        {
            current = world;
        }
    }

    /// <summary>Gives back the world and the culture bound before. Runs no hooks.</summary>
    public void Dispose()
    {
        if (disposed)
            return;
        disposed = true;
        Jobs?.Dispose();
        Web?.Dispose();
        Graphics?.Dispose();
        Audio?.Dispose();
        Storage?.Dispose();
        seams.Outside?.StandIns?.Dispose();
        Log?.Dispose();
        if (current == this)
        {
            current = before;
            CultureInfo.CurrentCulture = cultureBefore;
        }
    }
}
