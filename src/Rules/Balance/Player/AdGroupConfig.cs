namespace Velmarin.Rules.Balance;

public enum EAdType
{
    Intersticial = 0,
    Rewarded = 1,
    Banner = 2,
    BannerSmart = 3,
}

/// <summary>When and where one kind of advert may be shown.</summary>
/// <param name="LevelEnabled">The lowest player level.</param>
/// <param name="SessionEnabled">The lowest session.</param>
/// <param name="TimeFromStartEnabled">Seconds after the adverts started.</param>
/// <param name="CountriesAcl">Country codes, "ALL" and "NONE", read in order.</param>
public sealed record AdGroupConfig(int LevelEnabled, int SessionEnabled, float TimeFromStartEnabled, List<string> CountriesAcl)
{
    /// <summary>"ALL" allows, "NONE" refuses, and the player's country turns round what stands by then.</summary>
    public bool IsAllowed(string countryCode)
    {
        var allowed = false;
        foreach (var entry in CountriesAcl)
        {
            allowed = entry switch
            {
                "ALL" => true,
                "NONE" => false,
                _ => entry == countryCode ? !allowed : allowed,
            };
        }

        return allowed;
    }
}
