using Velmarin.Content;

namespace Velmarin.Desktop;

/// <summary>"make-data FOLDER": makes the outcomes of all machines anew, the same ones each time.</summary>
public static class MakeDataCommand
{
    public static int Run(string[] args)
    {
        if (args is not [var folder])
        {
            Console.Error.WriteLine("Name the folder to write to: make-data src/Content/Machines/Data");
            return 1;
        }

        Machines.WriteFiles(folder);
        Console.WriteLine($"The data of {Machines.All.Count} machines is in {folder}. Prove it with check-data after the next build.");
        return 0;
    }
}
