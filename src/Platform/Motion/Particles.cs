namespace Velmarin.Platform;

/// <summary>What a particle system does with its object once it has been alive and is so no more.</summary>
public enum WhenDone { Keep, Deactivate, Destroy }

/// <summary>
/// Draws many small pictures that live on their own. Deactivating clears it; activating with <see cref="PlayOnEnable"/> starts from the
/// beginning, so hiding and showing restarts it. Moves in game time while active.
/// </summary>
public sealed class Particles : Graphic, IAnimatedComponent
{
    private ParticleSetup setup = null!;
    private Particle[] particles = [];
    private int count;
    private double time;
    private double owed;
    private bool emits;
    private bool wasAlive;
    private bool atStart;

    /// <summary>May change while particles live; those beyond a smaller number are dropped.</summary>
    public required ParticleSetup Setup
    {
        get => setup;
        set
        {
            setup = value;
            if (particles.Length != value.Most)
                Array.Resize(ref particles, value.Most);
            count = Math.Min(count, particles.Length);
        }
    }

    protected internal override Texture? ShownTexture => (setup.Sprite ?? (setup.Frames.Count > 0 ? setup.Frames[0] : null))?.Texture;

    /// <summary>Emits from the beginning; living particles stay.</summary>
    public void Play()
    {
        emits = atStart = true;
        time = owed = 0;
    }

    /// <summary>Ends emission; living particles finish.</summary>
    public void Stop() => emits = false;

    /// <summary>Removes living particles; emission goes on.</summary>
    public void Clear() => count = 0;

    /// <summary>Gives birth to particles at once, also while stopped.</summary>
    public void Emit(int count)
    {
        var random = World.Current.EffectRandom;
        for (; count > 0 && this.count < particles.Length; count--)
            particles[this.count++] = Born(random);
        wasAlive |= IsAlive;
    }

    /// <summary>False once the setup's duration is over or it was stopped.</summary>
    public bool IsEmitting => emits;

    /// <summary>Emitting, or some still live.</summary>
    public bool IsAlive => emits || count > 0;

    /// <summary>The living ones, free to be changed; valid until the next emission or frame.</summary>
    public Span<Particle> Living => particles.AsSpan(0, count);

    /// <summary>Particles are born anywhere in this rectangle around the object; 0 = at one point.</summary>
    public Vector2 ShapeSize { get; set; }
    public bool PlayOnEnable { get; set; } = true;
    public WhenDone WhenDone { get; set; }

    bool IAnimatedComponent.IsParticles => true;

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (PlayOnEnable)
            Play();
    }

    protected override void HandleDisabled()
    {
        base.HandleDisabled();
        count = 0;
        emits = wasAlive = false;
    }

    void IAnimatedComponent.Animate(GameClock clock)
    {
        Move((float)clock.Delta);
        if (emits)
            EmitDue(clock.Delta);

        if (IsAlive)
        {
            wasAlive = true;
        }
        else if (wasAlive)
        {
            wasAlive = false;
            if (WhenDone == WhenDone.Destroy)
                Object.Destroy();
            else if (WhenDone == WhenDone.Deactivate)
                Object.Active = false;
        }
    }

    private void Move(float delta)
    {
        var slower = MathF.Exp(-setup.Drag * delta);
        var gain = setup.Gravity * delta;
        var kept = 0; // the order of birth stays, so that overlapping pictures do not swap places
        for (var i = 0; i < count; i++)
        {
            var particle = particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Life)
                continue;
            particle.Velocity = (particle.Velocity + gain) * slower;
            particle.Position += particle.Velocity * delta;
            particle.Angle += particle.Spin * delta;
            particles[kept++] = particle;
        }
        count = kept;
    }

    private void EmitDue(double delta)
    {
        var from = time;
        time += delta;
        while (true)
        {
            var to = Math.Min(time, setup.Duration);
            owed += (to - from) * setup.Rate;
            var due = (int)owed;
            owed -= due;
            for (var i = 0; i < setup.Bursts.Count; i++)
            {
                var burst = setup.Bursts[i];
                if ((burst.Time > from || atStart) && burst.Time <= to)
                    due += burst.Count;
            }
            atStart = false;
            if (due > 0)
                Emit(due);
            if (time < setup.Duration)
                return;
            if (!setup.Loop || setup.Duration <= 0)
            {
                emits = false;
                return;
            }
            time -= setup.Duration;
            from = 0;
            atStart = true;
        }
    }

    private Particle Born(RandomSource random)
    {
        float Draw((float Min, float Max) range) => random.Float(range.Min, range.Max);

        var position = new Vector2(random.Float(-0.5f, 0.5f), random.Float(-0.5f, 0.5f)) * ShapeSize;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Draw(setup.Direction)));
        var velocity = new Vector2(cos, sin) * Draw(setup.Speed);
        var (angle, size) = (Draw(setup.Angle), Draw(setup.Size));
        if (setup.InWorld)
        {
            ref readonly var world = ref Object.WorldMatrix;
            position = Vector2.Transform(position, world);
            velocity = Vector2.TransformNormal(velocity, world);
            angle += Object.Angle;
            size *= MathF.Sqrt(MathF.Abs(world.GetDeterminant()));
        }
        return new(position, velocity, angle, Draw(setup.Spin), 0, Draw(setup.Life), size,
            setup.Colors.Count == 0 ? Rgba.White : setup.Colors[random.Int(0, setup.Colors.Count)],
            setup.Frames.Count == 0 ? 0 : random.Int(0, setup.Frames.Count));
    }

    protected internal override void Draw(DrawList list)
    {
        var world = setup.InWorld ? Matrix3x2.Identity : Object.WorldMatrix;
        for (var i = 0; i < count; i++)
        {
            ref readonly var particle = ref particles[i];
            var t = particle.Age / particle.Life;
            var color = particle.Color * Color;
            if (setup.ColorOverLife.Count > 0)
                color *= Gradient.At(setup.ColorOverLife, t);
            var width = particle.Size * (setup.SizeOverLife?.Evaluate(t) ?? 1);
            if (color.A <= 0 || width <= 0)
                continue;

            var sprite = Picture(particle, t);
            var height = sprite is null ? width : width * sprite.Size.Y / sprite.Size.X;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(particle.Angle));
            var right = Vector2.TransformNormal(new Vector2(cos, sin) * width, world);
            var up = Vector2.TransformNormal(new Vector2(-sin, cos) * height, world);
            var start = Vector2.Transform(particle.Position, world) - (right + up) / 2;
            AddQuad(list, sprite?.Texture, start, right, up, sprite?.Uv ?? new(0, 0, 1, 1), color, sprite?.Uv);
        }
    }

    private Sprite? Picture(in Particle particle, float t)
    {
        var frames = setup.Frames;
        if (frames.Count == 0)
            return setup.Sprite;
        if (setup.RandomFrame)
            return frames[particle.Frame];
        if (setup.FrameRate > 0)
            return frames[(int)(particle.Age * setup.FrameRate + particle.Frame) % frames.Count];
        return frames[Math.Min((int)(t * frames.Count), frames.Count - 1)];
    }
}
