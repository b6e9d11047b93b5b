using System.CommandLine;
using System.CommandLine.Invocation;
using Velmarin.Desktop;
using Velmarin.Desktop.Start;

Terminal.Join();
try
{
    if (args is [])
    {
        GameRun.Play(new GameOptions()); // PERF: reading a command line takes a twentieth of the start
        return 0;
    }

    var command = CommandLine.Make().Parse(args);
    if (command.Action is ParseErrorAction)
        return Fail($"{command.Errors[0].Message} --help lists the options.", 2);
    return command.Invoke(new InvocationConfiguration { EnableDefaultExceptionHandler = false, ProcessTerminationTimeout = null });
}
catch (StartException problem)
{
    return Fail(problem.Message, 1);
}
catch (Exception error)
{
    // Caught, so that everything is still closed in order: what was saved and the log reach the disk.
    return Fail($"The game had to end: {error}", 1);
}

int Fail(string sentence, int code)
{
    Console.Error.WriteLine(sentence);
    var isPlaying = args is [] or [['-', ..], ..]; // commands come first
    if (isPlaying && Terminal.IsMissing)
        MessageBox.Show(GameRun.Title, sentence.Split('\n')[0]);
    return code;
}
