using Velmarin.Rules.Player;

namespace Velmarin.Desktop.Start;

/// <summary>How a run begins, from the command line or a scenario.</summary>
internal sealed record GameOptions
{
    /// <summary>None: the user's own folders.</summary>
    public string? DataFolder { get; init; }

    /// <summary>None: another one each time.</summary>
    public ulong? Seed { get; init; }

    /// <summary>Local time at the start; none: the machine's.</summary>
    public DateTime? Now { get; init; }

    /// <summary>None: 540x960 in the screen's scale, or what the screen has room for.</summary>
    public (int Width, int Height)? Window { get; init; }

    /// <summary>Shows the pages of controls and effects in place of the game.</summary>
    public bool Gallery { get; init; }

    /// <summary>Opens the demonstration of play cash.</summary>
    public bool RewardLayer { get; init; }

    /// <summary>Says so and leaves then; for measuring the start. An environment variable, as players give no options either.</summary>
    public Moment LeaveAt { get; init; } = Enum.TryParse<Moment>(Environment.GetEnvironmentVariable("VELMARIN_LEAVE_AT"), out var moment) ? moment : Moment.Never;
    public StartOptions Game { get; init; } = new();
}

internal enum Moment { Never, FirstPicture, Lobby }
