namespace Velmarin.Rules.Player;

/// <summary>What a run was asked to begin with. <c>World.Current.Get</c> answers the normal game when nobody asked.</summary>
public sealed record StartOptions
{
    /// <summary>Registers every machine, not only those of the normal lobby.</summary>
    public bool AllMachines { get; init; }

    /// <summary>A player of that level, who has made the first steps. None: the player's own.</summary>
    public int? Level { get; init; }

    /// <summary>Whoever is raised to the level gets coins to play with there. Tests and pictures bring their own.</summary>
    public bool HasCoinsOfLevel { get; init; }

    /// <summary>The player has seen today's offer and event: nothing opens by itself. For tests and pictures.</summary>
    public bool IsQuiet { get; init; }
}
