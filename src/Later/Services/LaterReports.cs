/*
 * Adds static calls to AnalyticsWrapper that turn typed arguments into one named event with key
 * and value pairs and hand it to CustomChannelTrack. The two benchmark calls differ only in the
 * event name and share a private helper, so their keys stay alike. The campaign event copies its
 * values from an AdvertiserDataVo that the caller fills. Its keys are written out as text, so
 * renaming a field does not rename what is sent.
 */
using Velmarin.Game.Services;
using Velmarin.Rules.Balance;

namespace Velmarin.Later.Services;

/// <summary>Reports that nothing sends yet.</summary>
public static class LaterReports
{
    extension(AnalyticsWrapper)
    {
        public static void TrackHourlyBonus(int pointer) => AnalyticsWrapper.CustomChannelTrack("hourly_bonus", new EventValue("pointer", pointer));

        public static void TrackPurchaseRestored(string purchaseProductId, string gameProductId) => AnalyticsWrapper.CustomChannelTrack(
            "purchase_restored", new EventValue("purchase_product_id", purchaseProductId), new EventValue("game_product_id", gameProductId));

        /// <summary>The campaign that brought the player here.</summary>
        public static void TrackAdvertiser(AdvertiserDataVo data) => AnalyticsWrapper.CustomChannelTrack(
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

        public static void TrackAdBenchmarkReal(EAdType type, string placement) => TrackAdBenchmark("ad_benchmark_real", type, placement);

        public static void TrackAdBenchmarkVirtual(EAdType type, string placement) => TrackAdBenchmark("ad_benchmark_virtual", type, placement);
    }

    /// <summary>
    /// The advert type goes out as the text of the enum value, so renaming a member of EAdType
    /// changes what is reported.
    /// </summary>
    private static void TrackAdBenchmark(string eventType, EAdType type, string placement) =>
        AnalyticsWrapper.CustomChannelTrack(eventType, new EventValue("ad_type", $"{type}"), new EventValue("placement", placement));
}

/// <summary>
/// A field that nobody fills goes out as empty text and not as null. Two event keys differ from
/// their fields: destination is sent as destination_id and source as source_id.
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
