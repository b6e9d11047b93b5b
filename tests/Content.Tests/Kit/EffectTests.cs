/*
 * Builds particle effects and light sweeps on one scene object and runs them through time.
 * Particles must appear early, and only those listed as ending may finish by themselves. A sweep
 * must hand back the material it borrowed, both at its end and when it is cut short.
 */
namespace Velmarin.Content.Tests.Kit;

public sealed class EffectTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });
    private readonly SceneObject place;

    public EffectTests() => place = driver.World.Scene.Create("Effect");

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// The last value tells whether the effect ends by itself; the endless ones must still be there
    /// after 12.4 seconds.
    /// </summary>
    public static readonly TheoryData<string, Func<SceneObject, Particles>, bool> All = new()
    {
        { "coin fountain", on => Effects.CoinFountain(on), true },
        { "coin rain", on => Effects.CoinRain(on), true },
        { "sparks", on => Effects.Sparks(on), true },
        { "confetti", on => Effects.Confetti(on), true },
        { "fireworks", on => Effects.Fireworks(on, new(300, 300)).Sparks, true },
        { "twinkles", on => Effects.Twinkles(on, new(300, 300)), false },
        { "embers", on => Effects.Embers(on), false },
        { "bubbles", on => Effects.Bubbles(on), false },
    };

    [Theory, MemberData(nameof(All), DisableDiscoveryEnumeration = true)]
    public void An_effect_shows_something_and_ends_when_it_should(string name, Func<SceneObject, Particles> build, bool ends)
    {
        var particles = build(place);
        // Makes the end visible from outside: the object is destroyed once the particles are done.
        particles.WhenDone = WhenDone.Destroy;
        driver.RunSeconds(0.4);
        Assert.True(particles.Living.Length > 0, name);
        driver.RunSeconds(12);
        Assert.Equal(ends, place.IsDestroyed);
    }

    [Fact]
    public void A_sweep_gives_the_usual_material_back()
    {
        var picture = place.Add(new SpriteGraphic { Material = KitMaterials.Light });
        var sweep = place.Add(new LightSweep { Every = 1, Seconds = 0.5f });
        // With a sweep each second that lasts half a second, 1.2 falls inside the first one and
        // 1.7 after it.
        driver.RunSeconds(1.2);
        Assert.NotSame(KitMaterials.Light, picture.Material);
        driver.RunSeconds(0.5);
        Assert.Same(KitMaterials.Light, picture.Material);

        sweep.Play();
        place.Active = false; // half way
        // No frame runs in between, so switching the object off must itself restore the material.
        Assert.Same(KitMaterials.Light, picture.Material);
    }
}
