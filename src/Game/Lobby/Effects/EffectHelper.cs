namespace Velmarin.Game.Lobby;

/// <summary>
/// Pays coins and shows them: the profile has the whole amount at once, then coins fly, and the shown balance rises with
/// each one that lands.
/// </summary>
public sealed partial class EffectHelper : Component
{
    /// <summary>None before it is made.</summary>
    public static EffectHelper? Instance => World.Current.Peek<EffectHelper>();

    /// <summary>Credits the amount and lets coins burst out and fly to the goal. A count of -1 follows from the amount.</summary>
    public void AddSoftCurrencyAnimated(
        long currencyValue, Vector3 startPosition, Vector3 endPosition, string currencyDispatcher, float initScale = 1, long overrideCoinsCount = -1, bool playSound = true)
    {
    }

    /// <summary>Credits the amount and sends coins one after another; answers the seconds until the last one starts, when the action runs.</summary>
    public float AddSoftCurrencyAnimatedSine(
        long currencyValue, Vector3 startPosition, Vector3 endPosition, string currencyDispatcher, float initScale = 1, Action? action = null) => 0;

    /// <summary>
    /// Moves an amount between two counters of the caller, crediting nothing: each landing coin tells the sum so far and its
    /// own share, the last one completes.
    /// </summary>
    public void ReplaceSoftCurrency(
        long currentCoin, float time, bool randomType, Vector3 startPosition, Vector3 endPosition, Action<long, long> refreshCurrencyInfo, Action completedAnimation)
    {
    }

    /// <summary>How many coins fly for an amount: 1 to 26.</summary>
    public long GetTotalCoins(long currencyValue) => 1;

    public void PlayPickSound()
    {
    }

    /// <summary>Coins fall over the screen. The returned object removes itself when they are gone.</summary>
    public SceneObject? ShowParticlesCoinsFall() => null;

    public void ShowParticlesSpecialOfferActivated(Vector3 position)
    {
    }

    public void ShowParticlesStarsSmall(Vector3 position)
    {
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
