namespace Velmarin.Platform;

/// <summary>Shows a part of its content, which is dragged, thrown and wheeled. The visible area is the view's own rectangle.</summary>
public sealed class ScrollView : Widget
{
    private const float SpeedAfterSecond = 0.135f;
    private const float SlowestSpeed = 1;
    private const float SpringSpeed = 12;
    private const float WheelDistance = 80;
    private const float WheelSpeed = 15;
    private Vector2 dragPointer;
    private Vector2 dragContent;
    private Vector2 lastDragged;
    private Vector2 wheelLeft;
    private Vector2 reported;

    /// <summary>An object with a rectangle below the view.</summary>
    public required SceneObject Content { get; init; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; }
    public bool WheelScrolls { get; set; } = true;

    /// <summary>It follows a pointer.</summary>
    public bool IsDragged { get; private set; }

    /// <summary>Units per second of game time.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>1 = top and right, 0 = bottom and left; beyond while overscrolled, (0, 1) when everything fits. Writing it stops the movement.</summary>
    public Vector2 Normalized
    {
        get
        {
            var (content, view) = (ContentArea, ViewArea);
            return new(
                Part(view.X - content.X, content.Width - view.Width, whenFitting: 0),
                Part(view.Y - content.Y, content.Height - view.Height, whenFitting: 1));
        }
        set
        {
            var (content, view) = (ContentArea, ViewArea);
            var (right, up) = (content.Width - view.Width, content.Height - view.Height);
            StopMovement();
            Move(new(
                right > 0 ? view.X - value.X * right - content.X : 0,
                up > 0 ? view.Y - value.Y * up - content.Y : 0));
        }
    }

    /// <summary>The content moved, by whatever cause: once a frame, before the late steps.</summary>
    public Signal<Vector2> Moved { get; } = new();

    private RectF ViewArea => Object.Rect?.Area ?? default;

    /// <summary>The content's rectangle in the view's units; worked out by levels, as the view may just grow from scale 0.</summary>
    private RectF ContentArea
    {
        get
        {
            var area = Content.Rect?.Area ?? default;
            var (least, size) = (new Vector2(area.X, area.Y), new Vector2(area.Width, area.Height));
            for (var level = Content; level is not null && level != Object; level = level.Parent)
            {
                var scale = new Vector2(level.LocalScale.X, level.LocalScale.Y);
                least = least * scale + new Vector2(level.LocalPosition.X, level.LocalPosition.Y);
                size *= scale;
            }

            return new(least.X, least.Y, size.X, size.Y);
        }
    }

    public void StopMovement() => Velocity = wheelLeft = Vector2.Zero;

    internal void BeginDrag(Vector2 world)
    {
        StopMovement();
        IsDragged = true;
        dragPointer = Local(world);
        dragContent = lastDragged = ContentStart;
    }

    internal void DragTo(Vector2 world)
    {
        if (!IsDragged)
            return;
        var pulled = OnAxes(Local(world) - dragPointer);
        Move(dragContent + pulled - ContentStart);
        // Beyond its ends the content follows ever less.
        var back = Beyond();
        var view = ViewArea;
        Move(new(Resist(back.X, view.Width), Resist(back.Y, view.Height)));
    }

    internal void EndDrag() => IsDragged = false;

    internal override void PointerLost() => IsDragged = false;

    /// <summary>Answers whether it can move that way at all.</summary>
    internal bool TurnWheel(float notches)
    {
        var (content, view) = (ContentArea, ViewArea);
        if (!WheelScrolls)
            return false;
        if (Vertical && content.Height > view.Height)
            wheelLeft.Y -= notches * WheelDistance;
        else if (Horizontal && content.Width > view.Width)
            wheelLeft.X += notches * WheelDistance;
        else
            return false;
        Velocity = Vector2.Zero;
        return true;
    }

    /// <summary>One frame of movement, then the report.</summary>
    internal void Advance(float delta)
    {
        if (IsDragged)
            FollowSpeed(delta);
        else
            MoveOn(delta);
        var now = ContentStart;
        if (now == reported)
            return;
        reported = now;
        Moved.Raise(Normalized, this);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        reported = ContentStart;
        World.Current.Input.Add(this);
    }

    protected override void HandleDisabled()
    {
        StopMovement();
        World.Current.Input.Remove(this);
        base.HandleDisabled();
    }

    private Vector2 ContentStart
    {
        get
        {
            var area = ContentArea;
            return new(area.X, area.Top); // the top stays when a list grows at its end
        }
    }

    private void FollowSpeed(float delta)
    {
        var now = ContentStart;
        if (delta > 0)
            Velocity = Vector2.Lerp(Velocity, (now - lastDragged) / delta, Math.Min(1, 10 * delta));
        lastDragged = now;
    }

    private void MoveOn(float delta)
    {
        if (delta <= 0)
            return;
        if (wheelLeft != Vector2.Zero)
        {
            var step = wheelLeft * (1 - MathF.Exp(-WheelSpeed * delta));
            wheelLeft = wheelLeft.Length() < 0.5f ? Vector2.Zero : wheelLeft - step;
            Move(step);
            var back = Beyond();
            Move(back); // a wheel doesn't pull beyond the ends
            if (back != Vector2.Zero)
                wheelLeft = Vector2.Zero;
            return;
        }

        if (Velocity != Vector2.Zero)
        {
            Move(OnAxes(Velocity) * delta);
            var speed = Velocity * MathF.Pow(SpeedAfterSecond, delta);
            Velocity = new(MathF.Abs(speed.X) < SlowestSpeed ? 0 : speed.X, MathF.Abs(speed.Y) < SlowestSpeed ? 0 : speed.Y);
        }

        var beyond = OnAxes(Beyond());
        if (beyond == Vector2.Zero)
            return;
        // The end brakes hard, then pulls back.
        var brake = MathF.Exp(-SpringSpeed * 1.5f * delta);
        Velocity *= new Vector2(beyond.X == 0 ? 1 : brake, beyond.Y == 0 ? 1 : brake);
        Move(beyond.Length() < 0.25f ? beyond : beyond * (1 - MathF.Exp(-SpringSpeed * delta)));
    }

    /// <summary>The move that would bring the content back within its ends.</summary>
    private Vector2 Beyond()
    {
        var (content, view) = (ContentArea, ViewArea);
        return new(
            Back(content.X, content.Right, view.X, view.Right),
            Back(content.Y, content.Top, view.Y, view.Top));
    }

    // A longer content covers the view, a shorter one stays inside it.
    private static float Back(float least, float most, float viewLeast, float viewMost)
    {
        var (toLeast, toMost) = (viewLeast - least, viewMost - most);
        var (low, high) = (MathF.Min(toLeast, toMost), MathF.Max(toLeast, toMost));
        return low > 0 ? low : high < 0 ? high : 0;
    }

    private static float Resist(float back, float length)
    {
        if (back == 0 || length <= 0)
            return back;
        var over = MathF.Abs(back);
        return MathF.CopySign(over - length * (1 - 1 / (over * 0.55f / length + 1)), back);
    }

    private void Move(Vector2 by)
    {
        if (by != Vector2.Zero)
            Content.LocalPosition += new Vector3(by, 0);
    }

    private Vector2 OnAxes(Vector2 value) => new(Horizontal ? value.X : 0, Vertical ? value.Y : 0);

    private Vector2 Local(Vector2 world)
    {
        var local = Object.ToLocal(new Vector3(world, 0));
        return new(local.X, local.Y);
    }

    private static float Part(float before, float hidden, float whenFitting) => hidden <= 0.01f ? whenFitting : before / hidden;
}
