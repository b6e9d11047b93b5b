/*
 * Checks when an advert may be preloaded or shown, and how the player's country becomes known. The
 * two halves meet in PlayerProfile.Current.CountryCode: the locator's callback fills it, and the
 * advert gate decides by it. HTTP goes to a handler in this class, so no network is touched.
 */
using System.Net;
using Velmarin.Later.Services;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Later.Tests.Services;

public sealed class AdsExtensionTests
{
    /// <summary>
    /// The lock status and the right to show are separate answers. A payer's banner stays Allowed
    /// but is not shown, while his rewarded advert is. Without a country even a rewarded advert may
    /// only preload, and in the DE rows interstitials are disabled but rewarded adverts are not.
    /// </summary>
    [Theory]
    [InlineData(null, 5, false, EAdType.Rewarded, EAdTypeLockStatus.PreloadOnly, false)] // who knows where he is
    [InlineData("FR", 1, false, EAdType.Banner, EAdTypeLockStatus.PreloadOnly, false)] // too soon
    [InlineData("FR", 5, false, EAdType.Banner, EAdTypeLockStatus.Allowed, true)]
    [InlineData("FR", 5, true, EAdType.Banner, EAdTypeLockStatus.Allowed, false)] // he has paid
    [InlineData("FR", 5, true, EAdType.Rewarded, EAdTypeLockStatus.Allowed, true)]
    [InlineData("DE", 5, false, EAdType.Intersticial, EAdTypeLockStatus.Disabled, false)]
    [InlineData("DE", 5, false, EAdType.Rewarded, EAdTypeLockStatus.Allowed, true)]
    public void Country_purchases_and_time_decide(string? country, int seconds, bool payer, EAdType type, EAdTypeLockStatus status, bool shown)
    {
        using var driver = new Driver();
        var profile = PlayerProfile.Current = new("me") { TestGroup = 14, CountryCode = country, SessionCounter = 1 };
        AllDefinitions.Init();
        // One entry in the list makes him a payer; it needs no content.
        if (payer)
            profile.ProductsOwnedList.Add(new());
        // Made before the clock runs, so the row's seconds are the gate's age when it is asked.
        var gate = new AdsExtensionSlots();
        driver.RunSeconds(seconds);

        Assert.Equal((status, shown), (gate.AdGroupLockStatus(type), gate.CanShowAd(type)));
    }

    [Fact]
    public void A_located_country_is_kept()
    {
        using var driver = new Driver(seams => seams with { Http = new Server() });
        var locator = new GeoIPLocator("https://where.test/json/", 10, AdsExtensionSlots.OnGeoIpCompleted);
        driver.RunSeconds(1);
        Assert.Null(PlayerProfile.Current.CountryCode); // not asked yet

        // The request is started here but need not be finished on return, hence the wait for
        // IsCompleted before the country is read.
        locator.ForceRequest();
        driver.RunUntil(() => locator.IsCompleted);
        Assert.Equal("SK", PlayerProfile.Current.CountryCode);
    }

    private sealed class Server : HttpMessageHandler
    {
        /// <summary>
        /// Gives the same answer to any request, so the address that the locator builds is not
        /// checked.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent("""{"country_code":"SK","city":"Nitra"}""") });
    }
}
