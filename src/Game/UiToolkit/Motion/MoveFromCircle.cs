using Velmarin.Game.Foundation;

namespace Velmarin.Game.UiToolkit;

/// <summary>
/// Bursts out in a random direction, then is pulled to the goal ever faster. It has arrived when it flies past the goal, but
/// not before the burst is used up. Speeds are per frame.
/// </summary>
public sealed class MoveFromCircle : Component
{
    private const float Scatter = 50;
    private const float Pull = 1.9f;
    private const float BurstDecay = 0.15f;

    private Vector2 m_GoalPosition;
    private Vector2 m_VectorPower;
    private float m_SecondPower;
    private float m_CurrentSpeed;
    private float m_LastDistace;

    /// <summary>Raised once at arrival; its listeners are gone then.</summary>
    public Signal SIGNAL_COMPLETED { get; } = new();

    public void Init(Vector3 startPosition, Vector3 goalPosition, float initScale)
    {
        var random = CoinMotion.Random;
        Object.LocalScale = new(initScale);
        var (sin, cos) = MathF.SinCos(random.Float(0, 360) * MathF.PI / 180);
        m_VectorPower = new(sin, cos);
        Object.Position = startPosition + new Vector3(m_VectorPower * (random.Value() * Scatter), 0);
        m_GoalPosition = new(goalPosition.X, goalPosition.Y);
        m_SecondPower = random.Float(3, 4.5f);
        m_CurrentSpeed = random.Float(0, 5);
        m_LastDistace = Vector2.Distance(m_GoalPosition, Place);
    }

    protected override void Step()
    {
        m_CurrentSpeed += Pull;
        m_SecondPower = MathF.Max(0, m_SecondPower - BurstDecay);
        var way = m_GoalPosition - Place;
        var direction = way == Vector2.Zero ? Vector2.UnitY : Vector2.Normalize(way);
        Object.Position += new Vector3(m_VectorPower * m_SecondPower + direction * m_CurrentSpeed, 0);
        var distance = Vector2.Distance(m_GoalPosition, Place);
        CoinMotion.ScaleNearGoal(Object, distance);
        var isPast = distance > m_LastDistace && m_SecondPower <= 0;
        m_LastDistace = distance;
        if (isPast)
            CoinMotion.Arrive(Object, SIGNAL_COMPLETED);
    }

    private Vector2 Place => new(Object.Position.X, Object.Position.Y);
}

/// <summary>What the coins' motions share.</summary>
internal static class CoinMotion
{
    private const float Near = 100;
    private const float Least = 0.7f;

    /// <summary>A generator of their own: a coin's way never changes a spin.</summary>
    public static RandomSource Random => World.Current.EffectRandom;

    public static void ScaleNearGoal(SceneObject coin, float distance)
    {
        if (distance < Near)
            coin.LocalScale = new(MathF.Max(Least, distance / Near));
    }

    /// <summary>A pooled coin must not keep an old listener, or it would pay twice on the screen.</summary>
    public static void Arrive(SceneObject coin, Signal completed)
    {
        try
        {
            completed.Dispatch();
        }
        finally
        {
            completed.Clear();
            coin.Get<PoolableItemGO>()?._destroy();
        }
    }
}
