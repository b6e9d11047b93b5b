namespace Velmarin.Platform;

// Where an object is. World values are worked out when asked for and kept until something above changes.
public sealed partial class SceneObject
{
    private Vector3 localPosition; // with a rectangle only z counts: the rest follows from the anchors
    private Vector3 localScale = Vector3.One;
    private Vector2 localTilt;
    private float localAngle;
    private Matrix3x2 worldMatrix;
    private float depth;
    private bool stale = true; // then all below are stale too

    /// <summary>From the parent's pivot, in units; smaller z is nearer.</summary>
    public Vector3 LocalPosition
    {
        get
        {
            if (Rect is not null)
                Refresh();
            return localPosition;
        }

        set
        {
            if (value == LocalPosition)
                return;
            if (Rect is null)
                localPosition = value;
            else
                MoveRect(value);
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            Moved();
        }
    }

    /// <summary>Degrees, counter-clockwise, kept as written.</summary>
    public float LocalAngle
    {
        get => localAngle;
        set
        {
            if (localAngle == value)
                return;
            localAngle = value;
            Moved();
        }
    }

    /// <summary>Degrees about x and y: squashes by the cosine. 90 is an invisible edge, beyond is mirrored back.</summary>
    public Vector2 LocalTilt
    {
        get => localTilt;
        set
        {
            if (localTilt == value)
                return;
            localTilt = value;
            Moved();
        }
    }

    /// <summary>In the world; z is the depth.</summary>
    public Vector3 Position
    {
        get
        {
            Refresh();
            return new Vector3(worldMatrix.Translation, depth);
        }

        set => LocalPosition = parent?.ToLocal(value) ?? value;
    }

    /// <summary>The sum of the angles up the tree.</summary>
    public float Angle
    {
        get => localAngle + (parent?.Angle ?? 0);
        set => LocalAngle = value - (parent?.Angle ?? 0);
    }

    /// <summary>The product of the scales up the tree. Below a scale of 0 it can only be set to 0.</summary>
    public Vector3 WorldScale
    {
        get => localScale * (parent?.WorldScale ?? Vector3.One);
        set => LocalScale = Divide(value, parent?.WorldScale ?? Vector3.One);
    }

    /// <summary>The plain sum of local z up the tree, whatever the scales are; smaller is nearer.</summary>
    public float Depth
    {
        get
        {
            Refresh();
            return depth;
        }
    }

    /// <summary>From the object's plane to the world's; cached until something above changes.</summary>
    public ref readonly Matrix3x2 WorldMatrix
    {
        get
        {
            Refresh();
            return ref worldMatrix;
        }
    }

    public Vector3 ToWorld(Vector3 local)
    {
        Refresh();
        return new Vector3(Vector2.Transform(new Vector2(local.X, local.Y), worldMatrix), local.Z + depth);
    }

    /// <summary>An axis with scale 0 gives 0.</summary>
    public Vector3 ToLocal(Vector3 world)
    {
        Refresh();
        var flat = new Vector2(world.X, world.Y);
        flat = Matrix3x2.Invert(worldMatrix, out var inverse) ? Vector2.Transform(flat, inverse) : ToLocalByLevel(flat);
        return new Vector3(flat, world.Z - depth);
    }

    public LayoutRect? Rect { get; private set; }

    /// <summary>Gives the object a rectangle at its present place; the one that it has, if any.</summary>
    public LayoutRect AddRect()
    {
        if (Rect is null)
        {
            Rect = new LayoutRect(this);
            MoveRect(localPosition);
            Moved();
        }

        return Rect;
    }

    /// <summary>Something changed its place or size: all below follow.</summary>
    internal void Moved()
    {
        if (stale)
            return;
        stale = true;
        foreach (var child in children.All)
            child.Moved();
    }

    /// <summary>Brings size, place and matrix up to date.</summary>
    internal void Refresh()
    {
        if (!stale)
            return;
        parent?.Refresh();
        if (Rect is not null)
            localPosition = new Vector3(Rect.Resolve(ParentArea), localPosition.Z);
        var local = LocalMatrix();
        worldMatrix = parent is null ? local : local * parent.worldMatrix;
        depth = localPosition.Z + (parent?.depth ?? 0);
        stale = false;
    }

    // A root rectangle lies in the screen, a parent without one counts as a point.
    internal RectF ParentArea =>
        parent is null ? new RectF(-Screen.Width / 2, -Screen.Height / 2, Screen.Width, Screen.Height) : parent.Rect?.ResolvedArea ?? default;

    private void MoveRect(Vector3 value)
    {
        parent?.Refresh();
        localPosition.Z = value.Z;
        Rect!.MoveTo(new Vector2(value.X, value.Y), ParentArea);
    }

    // Scaled, turned, then squashed about the parent's axes.
    private Matrix3x2 LocalMatrix()
    {
        var (sin, cos) = localAngle == 0 ? (0, 1) : MathF.SinCos(localAngle % 360 * (MathF.PI / 180));
        var squash = localTilt == default ? Vector2.One : new Vector2(Cos(localTilt.Y), Cos(localTilt.X));
        return new Matrix3x2(
            localScale.X * cos * squash.X,
            localScale.X * sin * squash.Y,
            -localScale.Y * sin * squash.X,
            localScale.Y * cos * squash.Y,
            localPosition.X,
            localPosition.Y);
    }

    private static float Cos(float degrees)
    {
        var cos = MathF.Cos(degrees % 360 * (MathF.PI / 180));
        return MathF.Abs(cos) < 1e-6f ? 0 : cos;
    }

    // Undoes one level after the other, so that only the collapsed axis is lost.
    private Vector2 ToLocalByLevel(Vector2 world)
    {
        if (parent is not null)
            world = parent.ToLocalByLevel(world);
        var squash = new Vector2(Cos(localTilt.Y), Cos(localTilt.X));
        var turned = Divide(new Vector3(world.X - localPosition.X, world.Y - localPosition.Y, 0), new Vector3(squash, 1));
        var (sin, cos) = MathF.SinCos(localAngle % 360 * (MathF.PI / 180));
        var straight = new Vector3(turned.X * cos + turned.Y * sin, turned.Y * cos - turned.X * sin, 0);
        var local = Divide(straight, localScale);
        return new Vector2(local.X, local.Y);
    }

    private static Vector3 Divide(Vector3 value, Vector3 by) =>
        new(by.X == 0 ? 0 : value.X / by.X, by.Y == 0 ? 0 : value.Y / by.Y, by.Z == 0 ? 0 : value.Z / by.Z);
}
