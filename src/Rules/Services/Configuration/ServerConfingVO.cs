namespace Velmarin.Rules.Services;

/// <summary>What the operators can change without a new release. Saved under these names; a text without a field leaves its default.</summary>
public sealed class ServerConfingVO
{
    public int Version;
    public ServerAdsConfigVO? ServerAdsConfig;
    public List<AdSettingVO> AdsInterstitial = Networks("adcolony", "orvane", "admobFloor", "applovin", "admob");
    public List<AdSettingVO> AdsRewarded = Networks("adcolony", "orvane", "admob", "applovin");
    public List<AdBannerSettingVO> AdsBanner = [new() { Id = "admobSmart" }, new() { Id = "admobClassic", Priority = 1 }];
    public List<ServerCrossPromoItemVO> CrossPromoItems = [];
    public int CrossPromoMinSessionsAfterReward = 10;
    public bool CrossPromoEnabled;
    public bool JokerFriendFreeActivation;

    /// <summary>The version that the update popup asks for.</summary>
    public long UpdateRequiredVersion;
    public string UpdateUrlPicture = "";

    /// <summary>In hours of the basic coin income.</summary>
    public long UpdateReward;

    /// <summary>A new record each time; it differs from a plain one.</summary>
    public static ServerConfingVO GetDefaultConfig() => new()
    {
        Version = 12,
        ServerAdsConfig = new()
        {
            InterestialPlayerLevelEnabled = 2,
            InterestialDelay = 80,
            InterestialExitGame = 40,
            InterestialBackButton = 50,
            BannerSessionEnabled = 0,
            BannerDelayFromStart = 20,
        },
    };

    private static List<AdSettingVO> Networks(params string[] ids) =>
        [.. ids.Select(id => new AdSettingVO { Id = id, Impresions = 1000, ImpresionsFailed = 2000 })];
}

public sealed class ServerAdsConfigVO
{
    public int InterestialPlayerLevelEnabled = 10;
    public int InterestialDelay = 90;
    public int InterestialExitGame = 40;
    public int InterestialBackButton = 50;
    public int BannerSessionEnabled = 1;
    public float BannerDelayFromStart = 20;
}

public sealed class AdSettingVO
{
    public int Impresions = 2;
    public int ImpresionsFailed = 3;

    /// <summary>The network.</summary>
    public string? Id;
}

public sealed class AdBannerSettingVO
{
    public string Id = "";
    public int Priority;
}

/// <summary>A promoted game.</summary>
public sealed class ServerCrossPromoItemVO
{
    public string PackageName = "";
    public int Reward;
    public string UrlPicture = "";

    /// <summary>Empty: the store's page.</summary>
    public string UrlCustomLink = "";
    public int Priority;
    public int StartFromSession;
    public List<string> AllowedCountries = [];
    public int MaxImpressions;
}
