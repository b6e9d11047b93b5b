using System.Text;
using System.Threading.Channels;

namespace Velmarin.Platform;

/// <summary>Log files written in the background: they turn over at 1 MB, five are kept.</summary>
internal sealed class LogFile : IDisposable
{
    private const long MostBytes = 1 << 20;
    private const int Kept = 5;
    private readonly string folder;
    private readonly string name;
    private readonly Channel<string> lines = Channel.CreateUnbounded<string>(new() { SingleReader = true });
    private readonly Task writer;

    public LogFile(string folder, string name = "game")
    {
        (this.folder, this.name) = (folder, name);
        writer = Task.Run(WriteAll);
    }

    public void Write(string line) => lines.Writer.TryWrite(line);

    public void Dispose()
    {
        lines.Writer.TryComplete();
        writer.WaitForEnd(); // the last lines tell why a run ended; one that fails, as on a full disk, ends nothing
    }

    private async Task WriteAll()
    {
        FileStream? stream = null;
        try
        {
            while (await lines.Reader.WaitToReadAsync().ConfigureAwait(false))
            {
                while (lines.Reader.TryRead(out var line))
                {
                    stream ??= Open();
                    stream.Write(Encoding.UTF8.GetBytes(line + "\n"));
                    if (stream.Length >= MostBytes)
                    {
                        stream.Dispose();
                        stream = null;
                        TurnOver();
                    }
                }

                stream?.Flush();
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            lines.Writer.TryComplete();
            // A log that can't be written must not end the game; there is no other place to tell it.
            await Console.Error.WriteLineAsync($"No log file: {error.Message}").ConfigureAwait(false);
        }
        finally
        {
            stream?.Dispose();
        }
    }

    private FileStream Open()
    {
        Directory.CreateDirectory(folder);
        return new FileStream(NameOf(0), FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
    }

    private void TurnOver()
    {
        for (var age = Kept - 1; age > 0; age--)
        {
            if (File.Exists(NameOf(age - 1)))
                File.Move(NameOf(age - 1), NameOf(age), overwrite: true);
        }
    }

    private string NameOf(int age) => Path.Combine(folder, age == 0 ? $"{name}.log" : $"{name}.{age}.log");
}
