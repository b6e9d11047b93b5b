namespace Velmarin.Rules.Balance;

/// <summary>Who sees which adverts, and what watching one adds to a win.</summary>
public class Advertisements
{
    // A watched advert pays the win, or the level-up reward, times this.
    public float MEGA_WIN_DOUBLE = 1.2f;
    public float BIG_WIN_DOUBLE = 1.2f;
    public float LEVEL_UP_DOUBLE = 2;

    /// <summary>From which level, session and second on, and where: a country that follows "ALL" is left out.</summary>
    public Dictionary<EAdType, AdGroupConfig> AD_ENABLED = new()
    {
        [EAdType.Intersticial] = new(1, 1, 2, ["ALL"]),
        [EAdType.Rewarded] = new(1, 1, 2, ["ALL"]),
        [EAdType.Banner] = new(1, 1, 2, ["ALL"]),
        [EAdType.BannerSmart] = new(1, 1, 2, ["ALL"]),
    };

    public virtual Advertisements Init() => this;
}

/// <summary>Test groups 14 and 16: two countries without adverts that nobody asked for.</summary>
public sealed class AdvertisementsA : Advertisements
{
    public AdvertisementsA() => AD_ENABLED = new()
    {
        [EAdType.Intersticial] = new(1, 1, 2, ["ALL", "DE", "UK"]),
        [EAdType.Rewarded] = new(1, 1, 2, ["ALL"]),
        [EAdType.Banner] = new(1, 1, 2, ["ALL", "DE", "UK"]),
        [EAdType.BannerSmart] = new(1, 1, 2, ["ALL", "DE", "UK"]),
    };
}
