namespace Velmarin.Platform;

/// <summary>Simple controls over the finished picture: origin top left, y down, units of the screen.</summary>
public sealed class DebugGui
{
    public void Label(RectF area, string text) => throw new NotImplementedException();
    public bool Button(RectF area, string text) => throw new NotImplementedException();
    public bool Toggle(RectF area, string text, bool on) => throw new NotImplementedException();
    public void Line(Vector2 from, Vector2 to, Rgba color) => throw new NotImplementedException();
}
