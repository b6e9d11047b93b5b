/*
 * Writes the outcome files of all machines into the folder given as DIR and prints how many
 * machines there were.
 */
using System.CommandLine;
using Velmarin.Content;

namespace Velmarin.Desktop.Commands;

/// <summary>Makes the outcomes of all machines anew, the same ones each time.</summary>
internal static class MakeDataCommand
{
    public static Command Make()
    {
        var folder = new Argument<string>("DIR") { Description = "Where to write: the source keeps them in src/Content/Machines." };
        var command = new Command("make-data", "Make the outcomes of all machines anew.") { folder };
        command.SetAction(result =>
        {
            // OutputFolder.Make runs first, so a folder that can't be written to ends the command
            // before any outcomes are made.
            Machines.WriteFiles(OutputFolder.Make(result.GetValue(folder)!));
            Console.WriteLine($"{Machines.All.Count} machines written. check-data proves them after the next build.");
            return 0;
        });
        return command;
    }
}
