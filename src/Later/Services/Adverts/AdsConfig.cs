using Velmarin.Game.Services;
using Velmarin.Rules.Balance;

namespace Velmarin.Later.Services;

/// <summary>What placeholder adverts are made of; set in the scene.</summary>
public sealed class AdsSetupVo
{
    /// <summary>The template's path.</summary>
    public string AdDummyPrefab { get; init; } = "";

    /// <summary>Placeholders are put under it.</summary>
    public SceneObject? AdCanvas { get; init; }
}

/// <summary>The advert frame's settings. Times are seconds.</summary>
public sealed class AdsConfig
{
    // When the next load is waited for anew.
    public bool ReloadOnClose = true;
    public bool ReloadOnFail;
    public bool ReloadOnShowFail;

    /// <summary>The least time between two loads of a unit.</summary>
    public float GracePeriod = 8;

    /// <summary>Between attempts to set up the networks.</summary>
    public float LazyLoadInterval = 4;

    // The wait between two rounds of loading: shorter while all is there, longer while something is missing.
    public float ReloadIntervalMin = 20;
    public float ReloadIntervalMax = 60;
    public float IntervalPerSuccess = 20;
    public float IntervalPerFail = 2;

    /// <summary>Between two reports that an advert between screens would have fitted.</summary>
    public float AdBenchmarkRate = 60;

    /// <summary>The testers' overlay; the frame works only while it is on.</summary>
    public bool DebugGui;
    public bool DebugLog;

    /// <summary>How long a placement stays quiet after an advert.</summary>
    public Dictionary<string, float> SafeZones = new()
    {
        [AdsController.ZONE_DEFAULT] = 70,
        [AdsController.ZONE_BACKBUTTON] = 30,
        [AdsController.ZONE_EXITGAME] = 15,
    };

    /// <summary>Ids come from the operator's accounts; without one a unit shows placeholders.</summary>
    public List<AdNetworkSettings> Networks = [new(ENetworkType.Orvane, ""), new(ENetworkType.AdMob, "")];

    public List<AdUnitSettings> Units =
    [
        new(ENetworkType.Orvane, "video2", EAdType.Intersticial, 0),
        new(ENetworkType.Orvane, "rewardedvideo2", EAdType.Rewarded, 0),
        new(ENetworkType.AdMob, "", EAdType.BannerSmart, 0),
        new(ENetworkType.AdMob, "", EAdType.Intersticial, 1),
        new(ENetworkType.AdMob, "", EAdType.Rewarded, 1),
        new(ENetworkType.AdMob, "", EAdType.Banner, 1),
    ];

    public AdsExtension Extension = new AdsExtensionSlots();
}

public enum ENetworkType
{
    Orvane = 0,
    AdMob = 1,
    AdColony = 2,
    AppLovin = 3,
    Kidoz = 4,
    AdMobLite = 5,
}

public sealed record AdNetworkSettings(ENetworkType NetworkType, string Id)
{
    public bool Initialized { get; set; }
}

/// <param name="NetworkType">Who delivers it.</param>
/// <param name="Id">The unit's id there; empty for a placeholder.</param>
/// <param name="TypeAd">What it shows.</param>
/// <param name="Priority">The lowest is tried first.</param>
public sealed record AdUnitSettings(ENetworkType NetworkType, string Id, EAdType TypeAd, int Priority)
{
    /// <summary>Once it is made, a banner of the screen's width counts as any banner.</summary>
    public EAdType Kind => TypeAd == EAdType.BannerSmart ? EAdType.Banner : TypeAd;
}
