namespace Velmarin.Game.UiToolkit;

/// <summary>Flies straight to the goal in 1 to 1.7 real seconds, with a wave laid over its way.</summary>
public sealed class MoveWithSine : Component
{
    /// <summary>A full wave to both sides.</summary>
    public const int Sideways = 0;

    /// <summary>Half a wave below the straight line.</summary>
    public const int Sagging = 1;

    /// <summary>Sideways, from a place around the start.</summary>
    public const int Scattered = 2;

    private Vector3 m_StartPosition;
    private Vector3 m_GoalPosition;
    private float m_TotalTime;
    private float m_CurrentTime;
    private float m_Height;
    private int m_Type;

    /// <summary>Raised once at arrival; its listeners are gone then.</summary>
    public Signal SIGNAL_COMPLETED { get; } = new();

    public void Init(Vector3 startPosition, Vector3 goalPosition, float initScale, int type)
    {
        var random = CoinMotion.Random;
        Object.LocalScale = new(initScale);
        m_StartPosition = type == Scattered ? startPosition + new Vector3(random.Int(-20, 20), random.Int(-20, 20), 0) : startPosition;
        Object.Position = m_StartPosition;
        m_GoalPosition = goalPosition;
        m_CurrentTime = 0;
        m_TotalTime = 1 + 0.7f * random.Value();
        m_Height = random.Int(40, 60);
        m_Type = type;
    }

    protected override void Step()
    {
        m_CurrentTime += (float)World.Current.Clock.RealDelta;
        var t = m_CurrentTime / m_TotalTime;
        var u = MathF.Min(t, 1);
        var place = m_StartPosition + (m_GoalPosition - m_StartPosition) * t;
        if (m_Type is Sideways or Scattered)
            place.X += MathF.Sin(u * 6.28f) * m_Height;
        else
            place.Y -= MathF.Sin(u * 3.14f) * m_Height;
        Object.Position = place;
        CoinMotion.ScaleNearGoal(Object, Vector2.Distance(new(place.X, place.Y), new(m_GoalPosition.X, m_GoalPosition.Y)));
        if (t >= 1)
            CoinMotion.Arrive(Object, SIGNAL_COMPLETED);
    }
}
