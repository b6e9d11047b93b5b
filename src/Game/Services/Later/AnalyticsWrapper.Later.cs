/*
 * Builds two more analytics events, hourly_bonus and install_campaign, and hands both to
 * CustomChannelTrack, the route that session starts and closed popups take as well. The campaign
 * event reads its values from an AdvertiserDataVo that the caller has filled beforehand.
 */
namespace Velmarin.Game.Services;

// Reports that nothing sends yet.
public sealed partial class AnalyticsWrapper
{
    public static void TrackHourlyBonus(int pointer) => CustomChannelTrack("hourly_bonus", new EventValue("pointer", pointer));

    /// <summary>The campaign that brought the player here.</summary>
    public static void TrackAdvertiser(AdvertiserDataVo data) => CustomChannelTrack(
        "install_campaign",
        new EventValue("adid", data.adid),
        new EventValue("campaign", data.campaign),
        new EventValue("campaign_id", data.campaign_id),
        new EventValue("country", data.country),
        new EventValue("creative", data.creative),
        new EventValue("creative_id", data.creative_id),
        new EventValue("destination_id", data.destination),
        new EventValue("id", data.id),
        new EventValue("source_id", data.source));
}

/// <summary>
/// Renaming a field here leaves the reported keys alone, since TrackAdvertiser writes them as
/// literals; destination goes out as destination_id and source as source_id.
/// </summary>
public sealed class AdvertiserDataVo
{
    public string adid = "";
    public string id = "";
    public string country = "";
    public string campaign_id = "";
    public string campaign = "";
    public string destination = "";
    public string source = "";
    public string creative_id = "";
    public string creative = "";
}
