namespace Velmarin.Platform;

/// <summary>The run's log. The same text is written at most once a second, with a count.</summary>
public sealed class Log
{
    public void Info(string text) => throw new NotImplementedException();
    public void Warning(string text) => throw new NotImplementedException();
    public void Error(string text) => throw new NotImplementedException();
    public void Report(Exception error, string where) => throw new NotImplementedException();

    /// <summary>Errors so far; a test fails when it holds one that it did not expect.</summary>
    public IReadOnlyList<string> Errors => throw new NotImplementedException();
    public void ClearErrors() => throw new NotImplementedException();
}

/// <summary>Simple controls over the finished picture: origin top left, y down, units of the screen.</summary>
public sealed class DebugGui
{
    public void Label(RectF area, string text) => throw new NotImplementedException();
    public bool Button(RectF area, string text) => throw new NotImplementedException();
    public bool Toggle(RectF area, string text, bool on) => throw new NotImplementedException();
    public void Line(Vector2 from, Vector2 to, Rgba color) => throw new NotImplementedException();
}
