namespace Velmarin.Platform;

/// <summary>The visible side of the stand-ins.</summary>
public interface IStandInDialogs
{
    /// <summary>Asks whether to buy, and says that no real money is charged. The payload tells for what.</summary>
    void ConfirmPurchase(StoreProduct product, string payload, Action<bool> answer);

    /// <summary>
    /// Shows a full-screen advert, which tells when it is clicked, when it has been watched to its reward, and in any case
    /// when it is gone, however it went.
    /// </summary>
    void ShowAdvert(AdvertKind kind, string placement, Action<AdvertEvent> happened);
}

/// <summary>Answers at once, as set; for worlds without a player.</summary>
public sealed class SetDialogs : IStandInDialogs
{
    public bool Buys { get; set; } = true;
    public bool WatchesToTheEnd { get; set; } = true;

    public void ConfirmPurchase(StoreProduct product, string payload, Action<bool> answer) => answer(Buys);

    public void ShowAdvert(AdvertKind kind, string placement, Action<AdvertEvent> happened)
    {
        if (WatchesToTheEnd)
            happened(AdvertEvent.Rewarded);
        happened(AdvertEvent.Closed);
    }
}
