namespace Velmarin.Desktop.Commands;

/// <summary>A line on the terminal that fills up, drawn anew at each whole percent. Any thread may report.</summary>
internal sealed class ProgressBar(long total)
{
    private const int Width = 40;
    private readonly Lock sync = new();
    private long shown = -1;

    public void Show(long done)
    {
        lock (sync)
        {
            var percent = done * 100 / total;
            if (percent <= shown)
                return;
            shown = percent;
            var filled = (int)(percent * Width / 100);
            Console.Write($"\r[{new string('#', filled)}{new string('.', Width - filled)}] {percent} %");
            if (percent == 100)
                Console.Write($"\r{new string(' ', Width + 8)}\r"); // makes room for the result
        }
    }
}
