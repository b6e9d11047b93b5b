namespace Velmarin.Game.UiToolkit;

/// <summary>Stretches a picture between two places, and moves both ends for themselves.</summary>
public sealed class CustomLineRenderer : Component
{
    private (Vector2 Start, Vector2 End) from;
    private (Vector2 Start, Vector2 End) to;
    private float m_Current;
    private float m_timeTotal;

    /// <summary>What is stretched; where its kind lacks a size, its scale becomes the length.</summary>
    public enum ScaleMode { RECTRANSFORM, TRANSFORM, SPRITE }

    public enum Align { CENTER, LEFT, RIGHT }

    /// <summary>Whether the places are those of the line's parent or of the world.</summary>
    public enum POSITIONING { LOCAL, WORLD }

    public required SceneObject _Line { get; set; }
    public ScaleMode _ScaleMode { get; init; }
    public POSITIONING _Positioning { get; init; }

    /// <summary>The point of the line on which the picture's own place lies.</summary>
    public Align _SourceAlign { get; init; }

    /// <summary>The length counts in reference widths; a sprite's own width does too.</summary>
    public bool _OverrideWidth { get; init; }
    public float _NewReferenceWidth { get; init; } = 1;

    /// <summary>Bounds of the length, each used when it is switched on.</summary>
    public bool _MinWidth { get; init; }
    public float _WidthMin { get; init; }
    public bool _MaxWidth { get; init; }
    public float _WidthMax { get; init; } = 100;

    public Vector2 _StartPosition { get; private set; }
    public Vector2 _EndPosition { get; private set; }

    public static float GetAlignOption(Align align) => align switch { Align.LEFT => 0, Align.RIGHT => 1, _ => 0.5f };

    /// <summary>From where the line is now; without a time at once.</summary>
    public void SetPositions(Vector2 start, Vector2 end, float time) =>
        SetPositionsAnimation(_StartPosition, _EndPosition, start, end, time);

    public void SetPositionsAnimation(Vector2 fromStart, Vector2 fromEnd, Vector2 toStart, Vector2 toEnd, float time)
    {
        (from, to) = ((fromStart, fromEnd), (toStart, toEnd));
        (m_Current, m_timeTotal) = (0, time);
        Refresh();
    }

    protected override void Step()
    {
        base.Step();
        if (m_Current >= m_timeTotal)
            return;
        m_Current += (float)World.Current.Clock.Delta;
        Refresh();
    }

    private void Refresh()
    {
        var part = m_Current >= m_timeTotal ? 1 : MathF.Sin(m_Current / m_timeTotal * MathF.PI / 2);
        (_StartPosition, _EndPosition) = (Vector2.Lerp(from.Start, to.Start, part), Vector2.Lerp(from.End, to.End, part));
        var way = _EndPosition - _StartPosition;
        Stretch(GetLength(way));
        var place = new Vector3(_StartPosition + way * GetAlignOption(_SourceAlign), 0);
        if (_Positioning == POSITIONING.LOCAL)
            _Line.LocalPosition = place;
        else
            _Line.Position = place;
        _Line.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }

    private float GetLength(Vector2 way)
    {
        var length = way.Length();
        if (_OverrideWidth)
            length /= _NewReferenceWidth;
        if (_MinWidth)
            length = MathF.Max(length, _WidthMin);
        return _MaxWidth ? MathF.Min(length, _WidthMax) : length;
    }

    private void Stretch(float length)
    {
        if (_ScaleMode == ScaleMode.RECTRANSFORM && _Line.Rect is { } rect)
        {
            rect.SetSize(length, rect.Height);
            return;
        }

        if (_ScaleMode == ScaleMode.SPRITE && _Line.Get<SpriteGraphic>()?.Sprite is { } sprite)
            length /= _OverrideWidth ? _NewReferenceWidth / sprite.Size.X : sprite.Size.X;
        _Line.LocalScale = _Line.LocalScale with { X = length };
    }
}
