using System.Globalization;

namespace Velmarin.Platform;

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

    /// <summary>In place of the usual mixer: one that somebody listens to without a loudspeaker.</summary>
    internal AudioMixer? Audio { get; init; }

    /// <summary>The road to the web, one that follows no redirects by itself. None: every request fails.</summary>
    public HttpMessageHandler? Http { get; init; }
    public required OutsideServices Outside { get; init; }
    public Action<string>? LogSink { get; init; }
    public Catalogue Catalogue { get; init; } = Catalogue.Shared;

    /// <summary>Jobs run on the game's thread at the start of a frame.</summary>
    public bool JobsInline { get; init; }

    /// <summary>No window, no sound, no disk, a clock moved by hand.</summary>
    public static WorldSeams Quiet() => new()
    {
        Time = new ManualTime(),
        Outside = new StandIns().Services,
        JobsInline = true,
    };
}
