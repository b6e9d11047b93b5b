/*
 * Manages the fireballs and the lights around the amount. Step calls LaunchFireball while the show
 * runs and FadeLights every time. A fireball is either in m_Pool or in m_OnStage:
 * GetFireBallFromPool moves it out, and Park brings it back after landing, bursting or closing.
 */
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotFeatures;

// Fireballs fly into the amount, and lights flicker with them.
public abstract partial class WinCelebrationView
{
    private const float Fading = 0.1f;
    private const float BurstScale = 1.6f;
    private const float BurstSeconds = 0.15f;

    private readonly List<Fireball> m_Pool = [];
    private readonly List<Fireball> m_OnStage = [];

    public Template[] FireballTemplates { get; init; } = null!;

    /// <summary>Holds the fireballs that rest.</summary>
    public SceneObject Pool { get; init; } = null!;

    /// <summary>Where they fly to.</summary>
    public SceneObject positonEndEffect { get; init; } = null!;
    public DynamicMaterial LeftLight { get; init; } = null!;
    public DynamicMaterial RightLight { get; init; } = null!;
    public DynamicMaterial WinLight { get; init; } = null!;

    /// <summary>They come more often towards the end.</summary>
    private void LaunchFireball(float t)
    {
        var random = World.Current.EffectRandom;
        // With evenly spread values from 0 to 1 the chance is t * 0.7 for each step: none at the
        // start, 35% at t = 0.5.
        if (random.Value() <= t && random.Value() > 0.3f)
            CreateFireBall(t);
    }

    private void FadeLights(bool isCounting)
    {
        if (isCounting)
            WinLight.SetAlpha(WinLight.Color.A * (1 - Fading));
        // The right light leads and the left one follows, losing a tenth each step: 1, 0.9, 0.81.
        var side = RightLight.Color.A * (1 - Fading);
        LeftLight.SetAlpha(side);
        RightLight.SetAlpha(side);
    }

    private void CreateFireBall(float t)
    {
        // The side lights flash anew only after fading to half; from full that takes seven steps,
        // as 0.9^7 is about 0.48.
        if (RightLight.Color.A <= 0.5f)
        {
            LeftLight.SetAlpha(World.Current.EffectRandom.Value());
            RightLight.SetAlpha(World.Current.EffectRandom.Value());
        }

        var fireball = GetFireBallFromPool();
        var ball = fireball.Object;
        ball.Active = true;
        ball.SetParent(Panel);
        ball.LocalPosition = new(Randomizer.OutsideCirclePos(550, 600), 0);
        ball.LocalAngle = MathHelper.RotationFromVectors(Vector3.Zero, ball.Position, 90);
        // Flights get shorter as t grows: 0.9 seconds at t = 0, 0.4 at t = 1.
        ball.LocalTo(positonEndEffect.Position, (1 - t) * 0.5f + 0.4f).Ease(Ease.Linear).OnEnd(fireball.Land);
    }

    private Fireball GetFireBallFromPool()
    {
        if (m_Pool.Count == 0)
        {
            var template = FireballTemplates[World.Current.EffectRandom.Int(0, FireballTemplates.Length)];
            m_Pool.Add(new(template.Create(Pool), this));
        }

        // Taken from the front while Park adds at the back, so the one that has rested longest
        // flies next.
        var free = m_Pool[0];
        m_Pool.RemoveAt(0);
        m_OnStage.Add(free);
        return free;
    }

    private void Park(Fireball fireball)
    {
        m_OnStage.Remove(fireball);
        m_Pool.Add(fireball);
        fireball.Object.SetParent(Pool);
        fireball.Object.Active = false;
        fireball.Reset();
    }

    // Those still in flight go up in their own light.
    private void BurstFireballs()
    {
        for (var i = m_OnStage.Count - 1; i >= 0; i--)
            m_OnStage[i].Burst();
    }

    private void ParkFireballs()
    {
        // Runs backwards because Park removes the entry from m_OnStage during the loop.
        for (var i = m_OnStage.Count - 1; i >= 0; i--)
            Park(m_OnStage[i]);
    }

    private sealed class Fireball
    {
        private readonly List<Graphic> graphics = [];
        private readonly Action park;

        public Fireball(SceneObject ball, WinCelebrationView view)
        {
            Object = ball;
            ball.GetAll(graphics, inactiveToo: true);
            park = () => view.Park(this);
            // Differs from park by the flash: a ball that lands lights up the win, one that bursts
            // doesn't.
            Land = () =>
            {
                view.Park(this);
                view.WinLight.SetAlpha(1);
            };
        }

        public SceneObject Object { get; }

        /// <summary>Kept, so that a flight allocates nothing.</summary>
        public Action Land { get; }

        public void Burst()
        {
            Object.ScaleTo(BurstScale, BurstSeconds).OnEnd(park);
            // Target ties the fades to the ball's object, so that Reset can kill them along with
            // its other tweens.
            foreach (var graphic in graphics)
                graphic.FadeTo(0, BurstSeconds).Target(Object);
        }

        public void Reset()
        {
            // A bursting ball may still be flying. Whichever tween ends first parks it, and the
            // kill drops the other, which would put the ball into m_Pool twice.
            Tweens.Kill(Object);
            Object.LocalScale = Vector3.One;
            foreach (var graphic in graphics)
                graphic.Color = graphic.Color.Fade(1);
        }
    }
}
