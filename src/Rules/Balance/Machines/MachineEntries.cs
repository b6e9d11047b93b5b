namespace Velmarin.Rules.Balance;

/// <summary>What the machines tell the catalogue about themselves: loaded from <see cref="Path"/>. Each answer is new.</summary>
/// <param name="Lobby">Those of the lobby, in the order in which they open to the player.</param>
/// <param name="Others">Those that only the list of all machines shows.</param>
public sealed record MachineEntries(Func<List<SlotsDefinition>> Lobby, Func<List<SlotsDefinition>> Others)
{
    public const string Path = "Machines/Entries";
}
