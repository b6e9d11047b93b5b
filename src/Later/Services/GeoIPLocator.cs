using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Services;

/// <summary>Asks a web service in which country the player is. Nothing is asked before <see cref="ForceRequest"/>.</summary>
/// <param name="url">An https address that answers with a <see cref="GeoIpVo"/>.</param>
/// <param name="timeout">Seconds to wait for the answer.</param>
/// <param name="onGeoIpReceived">Called with a full answer only.</param>
public sealed class GeoIPLocator(string url, float timeout, Action<GeoIpVo> onGeoIpReceived)
{
    public bool IsProcessing { get; private set; }
    public bool IsCompleted { get; private set; }

    /// <summary>May be called again after a failure.</summary>
    public void ForceRequest()
    {
        if (IsProcessing || IsCompleted)
            return;
        IsProcessing = true;
        TimeoutElement limit = default;
        var request = World.Current.Web.Get(url, answer =>
        {
            limit.Remove();
            IsProcessing = false;
            if (answer.Error is not null || !SavedJson.TryRead<GeoIpVo>(answer.Text, out var place) || place is not { country_code.Length: > 0 })
                return;
            IsCompleted = true;
            onGeoIpReceived(place);
        });
        limit = CallBackManager.Instance.AddCallBack(timeout, () =>
        {
            request.Cancel();
            IsProcessing = false;
        });
    }
}

public sealed class GeoIpVo
{
    public string country_code = "";
    public string country_name = "";
    public string city = "";
    public string postal = "";
    public string latitude = "";
    public string longitude = "";
    public string state = "";
}
