/*
 * Finds scenarios by the names given and either prints their names or has ShotRun take their
 * pictures. The action chooses between the two by --list, and the exit code of a real run is the
 * one that ShotRun.Take returns.
 */
using System.CommandLine;
using Velmarin.Desktop.Shots;

namespace Velmarin.Desktop.Commands;

/// <summary>Pictures of scenarios; tools/shots calls it on a virtual screen.</summary>
internal static class ShotsCommand
{
    public static Command Make()
    {
        var folder = new Argument<string>("DIR") { Description = "Where NAME.png is written." };
        var names = new Argument<string[]>("NAME") { Description = "Scenarios, or beginnings of their names; none: all of them.", Arity = ArgumentArity.ZeroOrMore };
        var list = new Option<bool>("--list") { Description = "Only print the names." };
        var record = new Option<bool>("--record") { Description = "Write every second frame of each scenario on one sheet, NAME-frames.png." };
        var window = WindowSize.Option("Size of the window, and so of the pictures; 1080x1920 when left out.");
        var command = new Command("shots", "Play scenarios and write a picture of each.") { folder, names, list, record, window };
        command.SetAction(result =>
        {
            var shots = ShotList.Find(result.GetValue(names)!);
            // The folder is made only on this path, so --list leaves the disk untouched, although
            // DIR must be given there too. The arguments are evaluated before Take starts, so an
            // unwritable folder stops the run early.
            if (!result.GetValue(list))
                return ShotRun.Take(shots, OutputFolder.Make(result.GetValue(folder)!), result.GetValue(record), result.GetValue(window));
            foreach (var shot in shots)
                Console.WriteLine(shot.Name);
            return 0;
        });
        return command;
    }
}
