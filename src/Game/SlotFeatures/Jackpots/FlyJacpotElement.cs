/*
 * Moves its object to a goal in fixed steps, so that the path doesn't hang on the frame rate. Init
 * and InitExact both go through Start, which resets the flight; Step then calls Move until the
 * goal is passed. SIGNAL_COMPLETED tells of that once a flight, and the object stays where it is.
 */
namespace Velmarin.Game.SlotFeatures;

/// <summary>Flies from a reel into a container: pushed aside at first, then faster and faster to its goal.</summary>
public sealed class FlyJacpotElement : Component
{
    private const float StepSeconds = 1 / 60f; // its speeds count for so long
    private const float Near = 100;
    private const float LeastScale = 0.5f;
    private const float Scatter = 50;

    private Vector3 m_GoalPosition;
    private Vector3 m_VectorPower;
    private float m_SecondPower;
    private float m_LastDistace;
    private bool m_Competed = true;
    private double time;

    /// <summary>Towards the goal.</summary>
    public Vector3 m_Direction { get; private set; }

    /// <summary>In units a step; it may fall back a little at first.</summary>
    public float m_CurrentSpeed { get; private set; }

    /// <summary>It is there.</summary>
    public Signal SIGNAL_COMPLETED { get; } = new();

    public void Init(Vector3 startPosition, Vector3 goalPosition, float initScale)
    {
        var (sin, cos) = MathF.SinCos(World.Current.EffectRandom.Value() * MathF.Tau);
        Start(startPosition, goalPosition, initScale, new(sin, cos, 0));
    }

    /// <summary>Without the push.</summary>
    public void InitExact(Vector3 startPosition, Vector3 goalPosition, float initScale) => Start(startPosition, goalPosition, initScale, Vector3.Zero);

    protected override void Step()
    {
        base.Step();
        // A frame of 0.04 s makes two moves and keeps the remaining 0.0067 s for the next one.
        for (time += World.Current.Clock.Delta; time >= StepSeconds && !m_Competed; time -= StepSeconds)
            Move();
    }

    private void Start(Vector3 start, Vector3 goal, float scale, Vector3 push)
    {
        var random = World.Current.EffectRandom;
        Object.LocalScale = new(scale);
        (m_GoalPosition, m_VectorPower) = (goal, push);
        Object.Position = start + push * (random.Value() * Scatter);
        // Each move takes 0.05 away, so it lasts about 20 to 30 moves; no flight ends sooner, even
        // without a push.
        m_SecondPower = random.Float(1, 1.5f);
        m_CurrentSpeed = random.Float(-1, 0.3f);
        m_LastDistace = GetWay().Length();
        (m_Competed, time) = (false, 0);
    }

    private void Move()
    {
        m_CurrentSpeed += 0.4f;
        m_SecondPower = MathF.Max(0, m_SecondPower - 0.05f);
        var way = GetWay();
        // Normalizing a zero vector would give NaN and spoil the position.
        m_Direction = way == Vector2.Zero ? Vector3.Zero : new(Vector2.Normalize(way), 0);
        Object.Position += m_VectorPower * m_SecondPower + m_Direction * m_CurrentSpeed;
        var distance = GetWay().Length();
        // Replaces the initial scale: 0.7 at 70 units, 0.5 from 50 inwards.
        if (distance < Near)
            Object.LocalScale = new(MathF.Max(distance / Near, LeastScale));
        // The push can carry it away from the goal, so a growing distance counts only once that is
        // spent.
        if (distance > m_LastDistace && m_SecondPower <= 0)
        {
            m_Competed = true; // past the goal
            SIGNAL_COMPLETED.Dispatch();
        }

        m_LastDistace = distance;
    }

    private Vector2 GetWay() => new(m_GoalPosition.X - Object.Position.X, m_GoalPosition.Y - Object.Position.Y);
}
