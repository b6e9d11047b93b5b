using Velmarin.Game.Foundation;

namespace Velmarin.Game.TopBar;

// Effects that need no coins' way.
public sealed partial class EffectHelper
{
    /// <summary>Coins fall over the screen or, with a popup, behind its panel. The returned object removes itself when they are gone.</summary>
    public SceneObject? ShowParticlesCoinsFall(SceneObject? popup = null)
    {
        var coins = LoadResourcesCache.Instance.LoadAndInit("Prefabs/ParticleCoinsFall", popup ?? Object);
        if (coins is not null)
            coins.LocalPosition = new(0, 500, popup is null ? -20 : 20);
        return coins;
    }

    public void ShowParticlesSpecialOfferActivated(Vector3 position) => Place("Prefabs/ParticleSpecialOfferActivated", Object, position);

    public void ShowParticlesStarsSmall(Vector3 position) => Place("Prefabs/ParticleStarsSmall", null, position);

    private static void Place(string path, SceneObject? parent, Vector3 position)
    {
        if (LoadResourcesCache.Instance.LoadAndInit(path, parent) is { } effect)
            effect.Position = position;
    }
}
