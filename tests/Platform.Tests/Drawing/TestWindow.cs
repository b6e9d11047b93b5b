namespace Velmarin.Platform.Tests;

/// <summary>One window for all tests of a class: opening one takes longer than they do.</summary>
public sealed class TestWindow : IDisposable
{
    public const string Title = "VelmarinPictureTest";

    public TestWindow()
    {
        Window = GameWindow.Open(Title, 540, 960, out var problem);
        Problem = problem;
    }

    public GameWindow? Window { get; }
    public string Problem { get; }

    public void Dispose() => Window?.Dispose();
}
