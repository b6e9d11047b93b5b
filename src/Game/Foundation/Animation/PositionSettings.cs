using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Foundation;

/// <summary>How an animator moves its target. Places are in the target's parent.</summary>
public sealed class PositionSettings
{
    public enum MoveModes { Both = 0, X = 1, Y = 2, Off = 3 }

    public enum Shape { Circle = 1, Rectangle = 2, RectangleUniform = 3, Range = 4, Position = 5, PositionByTransform = 6, Path = 7 }

    public MoveModes MoveMode;

    /// <summary>Turns the target along its way.</summary>
    public bool _RotationByDirection;
    public RotationByDirectioan RotationSetting = new();
    public Shape _Shape = Shape.Range;

    /// <summary>The middle of the outlines, and where a range is measured from.</summary>
    public Vector2 StartPosition;

    /// <summary>The size of the outlines. A range goes from the start less all of it to the start plus half of it.</summary>
    public Vector2 Range;
    public Vector2 _StartPosition;
    public Vector2 _EndPosition;
    public SceneObject? StartTransform;
    public SceneObject? EndTransform;
    public PathEditor _PathEditor = new();

    /// <summary>Uses the channel's own timing in place of the global one.</summary>
    public bool AdvancedTiming;
    public TimeControler TimeSettings = new();

    /// <summary>The place at a progress from 0 to 1.</summary>
    public Vector2 PointAt(float t)
    {
        switch (_Shape)
        {
            case Shape.Circle:
                return StartPosition + MathHelper.GetCirclePosition(Range.X / 2, Range.Y / 2, t);
            case Shape.Rectangle:
                return StartPosition + Range * new Vector2(-0.5f, 0.5f) + MathHelper.GetRectPosition(Range.X, Range.Y, t);
            case Shape.RectangleUniform:
                return StartPosition + Range * new Vector2(-0.5f, 0.5f) + MathHelper.GetRectPositionUniform(Range.X, Range.Y, t);
            case Shape.Range:
                return StartPosition - Range + Range * 1.5f * t;
            case Shape.Position:
                return _StartPosition + (_EndPosition - _StartPosition) * t;
            case Shape.PositionByTransform when !StartTransform.IsNullOrDestroyed() && !EndTransform.IsNullOrDestroyed():
                return Flat(StartTransform.LocalPosition + (EndTransform.LocalPosition - StartTransform.LocalPosition) * t);
            case Shape.Path:
                return Flat(MathHelper.GetLinePosition(_PathEditor.Path, t, _PathEditor.ContinueToStart, -1));
            default:
                return Vector2.Zero;
        }
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    public sealed class RotationByDirectioan
    {
        /// <summary>Shorter ways add up before the target turns.</summary>
        public float MinimalDistance = 0.35f;

        /// <summary>Mirrors the target while it goes back, so that it never stands on its head.</summary>
        public bool FlipScaleY;
        public bool InverseFlip;
    }

    public sealed class PathEditor
    {
        public Vector3[] Path = [];
        public bool ContinueToStart = true;
    }
}

/// <summary>How an animator turns its target: whole turns, or through a range of angles.</summary>
public sealed class RotationSettings
{
    public bool AngleSettings;
    public Vector2 AngleRange = new(90, -90);
    public float AngleShift;
    public bool ReverseRotation = true;
    public bool AdvancedTiming;
    public TimeControler TimeSettings = new();

    internal float AngleAt(float t)
    {
        if (AngleSettings)
            return AngleRange.X + AngleShift + (AngleRange.Y - AngleRange.X) * t;
        return (ReverseRotation ? -360 : 360) * t;
    }
}

/// <summary>How an animator scales its target.</summary>
public sealed class ScaleSettings
{
    public enum ScaleMode { Together = 0, x = 1, y = 2, Separately = 3 }

    public ScaleMode _ScaleMode;
    public Vector2 ScaleRange = new(1, 1.25f);
    public Vector2 ScaleRangeX = new(1, 1.25f);
    public Vector2 ScaleRangeY = new(1.25f, 1);
    public bool AdvancedTiming;
    public TimeControler TimeSettings = new();

    internal Vector3 ScaleAt(float t, Vector3 current)
    {
        var (x, y) = (Between(ScaleRangeX, t), Between(ScaleRangeY, t));
        return _ScaleMode switch
        {
            ScaleMode.Together => new(Between(ScaleRange, t)),
            ScaleMode.x => new(x, current.Y, x),
            ScaleMode.y => new(current.X, y, y),
            _ => new(x, y, y),
        };
    }

    private static float Between(Vector2 range, float t) => range.X + (range.Y - range.X) * t;
}
