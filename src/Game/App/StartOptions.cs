namespace Velmarin.Game.App;

/// <summary>What a run was asked to begin with. <c>World.Current.Get</c> answers the normal game when nobody asked.</summary>
public sealed record StartOptions
{
    /// <summary>Registers every machine, not only those of the normal lobby.</summary>
    public bool AllMachines { get; init; }

    /// <summary>None: the player's own level.</summary>
    public int? Level { get; init; }
}
