using System.CommandLine;

namespace Velmarin.Desktop.Commands;

/// <summary>The commands besides playing. Each stands in a file of its own and answers its command from Make.</summary>
internal static class CommandList
{
    public static IEnumerable<Command> All =>
    [
        ShotsCommand.Make(),
        SimulateCommand.Make(),
        TablesCommand.Make(),
        SimulatePlayersCommand.Make(),
        CheckDataCommand.Make(),
        MakeDataCommand.Make(),
        TournamentCommand.Make(),
    ];
}
