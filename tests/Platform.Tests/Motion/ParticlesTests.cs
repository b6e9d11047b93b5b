/*
 * Runs particle effects in a small world and counts what is alive after a given time. Show puts an
 * effect on a new object, where it starts by itself, and Run moves the world on in frames of 0.05.
 * Most setups use equal lower and upper bounds for life, so the counts can be worked out exactly.
 */
namespace Velmarin.Platform.Tests;

public sealed class ParticlesTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    private Particles Show(ParticleSetup setup, WhenDone whenDone = WhenDone.Keep) =>
        driver.World.Scene.Create("Effect").Add(new Particles { Setup = setup, WhenDone = whenDone });

    /// <summary>
    /// Rounding keeps a product that falls just below a whole number from losing a frame.
    /// </summary>
    private void Run(double seconds) => driver.Run((int)Math.Round(seconds * 20), 0.05);

    [Fact]
    public void Emission_follows_rate_bursts_and_duration()
    {
        // With a life of 10 nothing dies here: after 0.25 there are 5 from the rate and 5 from the
        // burst, after the full second 20 + 5 + 3 = 28.
        var effect = Show(new() { Rate = 20, Bursts = [new(0, 5), new(0.5f, 3)], Duration = 1, Life = (10, 10), Most = 1000 });
        Run(0.25);
        Assert.Equal(10, effect.Living.Length);
        Run(2);
        Assert.Equal(28, effect.Living.Length);
        effect.Setup = effect.Setup with { Loop = true };
        effect.Clear();
        effect.Play();
        Run(3);
        // Three rounds give 3 * 28 = 84, and the opening burst of a fourth adds 5.
        Assert.InRange(effect.Living.Length, 84, 89); // the fourth round may just have begun
    }

    [Fact]
    public void A_one_shot_removes_its_object()
    {
        // The burst at 0.1 lives until 0.6, so at 0.4 the duration is over but the object has to
        // stay for its particles.
        var effect = Show(new() { Bursts = [new(0.1f, 5)], Duration = 0.2f, Life = (0.5f, 0.5f) }, WhenDone.Destroy);
        Run(0.4);
        Assert.False(effect.Object.IsDestroyed);
        Run(0.4);
        Assert.True(effect.Object.IsDestroyed);
    }

    [Fact]
    public void Hiding_and_showing_restarts()
    {
        var effect = Show(new() { Bursts = [new(0, 5)], Duration = 0.1f, Life = (9, 9) }, WhenDone.Deactivate);
        Run(0.5);
        effect.Object.Active = false;
        Assert.False(effect.IsAlive);
        effect.Object.Active = true;
        Run(0.1);
        // Had the hidden particles survived, there would be 10.
        Assert.Equal(5, effect.Living.Length);
    }

    [Fact]
    public void Emits_while_stopped_up_to_the_greatest_number()
    {
        // If Stop failed, the rate would bring about 10 particles in 0.1 seconds. Emit works
        // regardless, and its second 50 are cut to the 10 that still fit.
        var effect = Show(new() { Rate = 100, Loop = true, Most = 60 });
        effect.Stop();
        Run(0.1);
        Assert.Equal(0, effect.Living.Length);
        effect.Emit(50);
        Assert.Equal(50, effect.Living.Length);
        effect.Emit(50);
        Assert.Equal(60, effect.Living.Length);
    }

    [Fact]
    public void Flying_particles_fall_and_stay_behind_in_the_world()
    {
        var setup = new ParticleSetup { Speed = (100, 100), Direction = (90, 90), Gravity = new(0, -100), InWorld = true, Life = (9, 9) };
        var effect = Show(setup);
        effect.Object.Position = new(50, 0, 0);
        effect.Emit(1);
        effect.Object.Position = new(-50, 0, 0);
        Run(2);
        Assert.Equal(50, effect.Living[0].Position.X, 2);
        // The exact height after two seconds is 100 * 2 - 100 * 2 * 2 / 2 = 0; the range leaves
        // room for the error of stepping frame by frame.
        Assert.InRange(effect.Living[0].Position.Y, -10, 0);
        Assert.Equal(-100, effect.Living[0].Velocity.Y, 2);
    }

    [Fact]
    public void A_steady_effect_allocates_nothing()
    {
        var effect = Show(new() { Rate = 100, Loop = true, Bursts = [new(0.1f, 5)], Duration = 0.2f });
        // Ten rounds pass first, so what the effect sets up while starting is not measured.
        Run(2);
        Assert.Equal(0, Allocations.In(() =>
        {
            for (var i = 0; i < 20; i++)
                ((IAnimatedComponent)effect).Animate(driver.World.Clock);
        }));
    }
}
