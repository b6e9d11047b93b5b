using Velmarin.Game.Foundation;
using Velmarin.Later.Foundation;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.UiToolkit;

/// <summary>Swings its object about a place, to both sides or to one.</summary>
public sealed class SinMove : UpdateInEditor
{
    private float m_CurrentTime = -1;

    /// <summary>0 swings to both sides, 1 bounces to one.</summary>
    public int _MoveType { get; init; }
    public float _Distance { get; init; } = 5;

    /// <summary>Radians in a second.</summary>
    public float _Speed { get; init; } = 1;

    /// <summary>Degrees: 0 up, 90 to the right.</summary>
    public float _Angle { get; init; }

    /// <summary>Where the swing begins, in radians; -1 leaves it to chance.</summary>
    public float _StartTime { get; init; }

    /// <summary>None: its own object.</summary>
    public SceneObject? _Target { get; set; }
    public float _ShiftX { get; init; }
    public float _ShiftY { get; init; }

    public void ResetTime() => m_CurrentTime = 0;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (m_CurrentTime == -1) // else it goes on where it was
            m_CurrentTime = _StartTime == -1 ? World.Current.EffectRandom.Float(0, _Speed) : _StartTime;
    }

    protected override void UpdateInternal()
    {
        m_CurrentTime += GetDeltaTime() * _Speed;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(_Angle));
        var way = _Distance * MathF.Sin(_MoveType == 1 ? m_CurrentTime % 3.14f : m_CurrentTime);
        (_Target ?? Object).LocalPosition = new(sin * way + _ShiftX, cos * way + _ShiftY, 0);
    }
}

/// <summary>Lets a thing run sideways; beyond one edge it comes in again at the other.</summary>
public sealed class LeftRightMove : UpdateInEditor
{
    /// <summary>The right edge, then the left one.</summary>
    public Vector2 _DimesionX { get; init; }

    /// <summary>Units a frame.</summary>
    public float _Speed { get; init; } = 1;
    public bool _IsLeft { get; set; } = true;
    public required SceneObject _Target { get; init; }

    protected override void UpdateInternal()
    {
        var x = _Target.LocalPosition.X + (_IsLeft ? -_Speed : _Speed);
        if (_IsLeft && x < _DimesionX.Y)
            x = _DimesionX.X;
        else if (!_IsLeft && x > _DimesionX.X)
            x = _DimesionX.Y;
        _Target.LocalPosition = _Target.LocalPosition with { X = x };
    }
}

/// <summary>Pictures that set out one after another, fly along curves into a goal and let it flare up.</summary>
public sealed class ProgressingAnimation : Component
{
    private const float AllStarted = 0.4f; // seconds

    private Pair[] pairs = [];

    /// <summary>Each picture takes one of them by chance.</summary>
    public required IReadOnlyList<PolyBezier> beziers { get; init; }

    /// <summary>The last one never flies.</summary>
    public required IReadOnlyList<Graphic> sprites { get; init; }
    public required Graphic GoalFlare { get; init; }

    /// <summary>Raised for each picture that arrives.</summary>
    public Signal AnimationInGoalSignal { get; } = new();

    /// <summary>Lets so many fly, at least two.</summary>
    public void Animate(int sprites)
    {
        var count = Math.Min(Math.Max(sprites, 2), pairs.Length - 1);
        for (var i = 0; i < count && beziers.Count > 0; i++)
        {
            ref var pair = ref pairs[i];
            (pair._t, pair._startDelay, pair._completed) = (0, AllStarted * i / count, false);
            pair._speed = World.Current.EffectRandom.Float(0.3f, 0.45f);
            this.sprites[i].Object.LocalPosition = beziers[pair._wayIndex]._waypoints[0];
        }
    }

    public void AnimationInGoal()
    {
        GoalFlare.Color = Rgba.White;
        GoalFlare.Object.LocalScale = Vector3.One;
        AnimationInGoalSignal.Dispatch();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        pairs = new Pair[sprites.Count];
        for (var i = 0; i < pairs.Length; i++)
        {
            pairs[i] = new() { _completed = true, _wayIndex = World.Current.EffectRandom.Int(0, beziers.Count) };
            sprites[i].Enabled = false;
        }

        GoalFlare.Color = Rgba.White.Fade(0);
    }

    protected override void Step()
    {
        base.Step();
        var delta = (float)World.Current.Clock.Delta;
        for (var i = 0; i < pairs.Length; i++)
        {
            if (!pairs[i]._completed)
                Fly(ref pairs[i], sprites[i], delta);
        }

        if (GoalFlare.Color.A <= 0)
            return;
        GoalFlare.Color = GoalFlare.Color.Fade(MathF.Max(0, GoalFlare.Color.A - 4 * delta));
        GoalFlare.Object.LocalScale += new Vector3(0.05f, 0.05f, 0);
    }

    private void Fly(ref Pair pair, Graphic sprite, float delta)
    {
        pair._startDelay -= delta;
        if (pair._startDelay > 0)
            return;
        pair._t += pair._speed * delta;
        if (pair._speed < 1)
            pair._speed *= 1.02f;
        pair._completed = pair._t > 1;
        sprite.Enabled = !pair._completed;
        var size = 1 - 0.7f * pair._t;
        sprite.Object.LocalPosition = MathHelper._pointOnLineMultiLine(beziers[pair._wayIndex]._waypoints, pair._t);
        sprite.Object.LocalScale = new(size, size, 1);
        sprite.Color = Rgba.White.Fade(1 - 0.3f * pair._t);
        if (pair._completed)
            AnimationInGoal();
    }

    /// <summary>One picture on its way: where it is from 0 to 1, and how much of that it makes in a second.</summary>
    private struct Pair
    {
        public float _t;
        public float _startDelay;
        public float _speed;
        public int _wayIndex;
        public bool _completed;
    }
}
