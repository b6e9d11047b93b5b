using Velmarin.Desktop.Start;

namespace Velmarin.Desktop.Shots;

/// <summary>A scenario: a fresh game plays the steps, then the window's picture becomes NAME.png.</summary>
internal sealed record Shot(string Name, Func<Stage, IEnumerator<Wait>>? Steps = null)
{
    /// <summary>The same chance, time and window size in each run.</summary>
    public GameOptions Options { get; init; } = new()
    {
        Seed = 1,
        Now = new DateTime(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc),
        Window = (1080, 1920),
    };

    /// <summary>The same for a player of a level, who has made the first steps.</summary>
    public Shot AtLevel(int level) => this with { Options = Options with { Game = new() { Level = level, IsQuiet = true } } };

    /// <summary>With every machine in the lobby.</summary>
    public Shot WithAllMachines() => this with { Options = Options with { Game = Options.Game with { AllMachines = true } } };

    /// <summary>The template that is shown in place of the game's first screen.</summary>
    public string? Template { get; init; }
}
