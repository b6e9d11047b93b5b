namespace Velmarin.Platform;

public sealed partial class SceneObject
{
    public Vector3 LocalPosition { get; set; }
    public Vector3 Position { get; set; }
    public Vector3 LocalScale { get; set; }

    /// <summary>Degrees, counter-clockwise, kept as written.</summary>
    public float LocalAngle { get; set; }
    public float Angle { get; set; }

    /// <summary>Degrees about x and y: squashes by the cosine.</summary>
    public Vector2 LocalTilt { get; set; }
    public Vector3 ToWorld(Vector3 local) => throw new NotImplementedException();
    public Vector3 ToLocal(Vector3 world) => throw new NotImplementedException();
    public LayoutRect? Rect => throw new NotImplementedException();
    public LayoutRect AddRect() => throw new NotImplementedException();

    /// <summary>From the object's plane to the world's; cached until something above changes.</summary>
    public ref readonly Matrix3x2 WorldMatrix => throw new NotImplementedException();

    /// <summary>The plain sum of local z up the tree; smaller is nearer.</summary>
    public float Depth => throw new NotImplementedException();
}

/// <summary>A rectangle placed by anchors in its parent's. New: all anchors and the pivot (0.5, 0.5).</summary>
public sealed class LayoutRect
{
    public Vector2 AnchorMin { get; set; }
    public Vector2 AnchorMax { get; set; }
    public Vector2 Pivot { get; set; }
    public Vector2 AnchoredPosition { get; set; }
    public Vector2 SizeDelta { get; set; }
    public float Width => throw new NotImplementedException();
    public float Height => throw new NotImplementedException();

    /// <summary>Relative to the pivot.</summary>
    public RectF Area => throw new NotImplementedException();
    public SceneObject Object => throw new NotImplementedException();

    /// <summary>Anchors (0,0) to (1,1), the rest 0.</summary>
    public void Fill() => throw new NotImplementedException();
    public void SetSize(float width, float height) => throw new NotImplementedException();
}

/// <summary>The virtual screen: 540 x 960 units, origin in the middle, y up.</summary>
public sealed class Screen
{
    public const float Width = 540;
    public const float Height = 960;

    /// <summary>Size of the picture in the window.</summary>
    public int PixelWidth { get; internal set; } = 540;
    public int PixelHeight { get; internal set; } = 960;
    public static Vector2 ToScreen(Vector2 world) => world + new Vector2(Width / 2, Height / 2);
    public static Vector2 ToWorld(Vector2 screen) => screen - new Vector2(Width / 2, Height / 2);
}
