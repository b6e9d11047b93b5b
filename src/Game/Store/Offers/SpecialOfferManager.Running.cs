using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Store;

// Offers whose countdown runs: they can be opened again until it ends.
public sealed partial class SpecialOfferManager
{
    private const string CountdownId = "SpecialOfferTimerID_";

    /// <summary>The popup of an offer that has just begun its countdown was closed.</summary>
    public Signal SIGNAL_NEW_TIME_OFFER_AFTER_CLOSE_POPUP { get; } = new();

    /// <summary>The first running offer that may be shown on the present screen.</summary>
    public SpecialOfferDefinition? GetFirstSpecialOfferTimed()
    {
        if (ScreenHolder.Instance?.currentScreenItem?.GetPathId() is not { } screen)
            return null;
        foreach (var offer in Profile.SpecialOffers)
        {
            if (TimeManager.Instance.IsRunning(CountdownId + offer._SpecialOfferId)
                && AllDefinitions.InAppPurchases.GetSpecialOfferDefinitions().Find(definition => definition._SpecialOfferId == offer._SpecialOfferId) is { } known
                && known.allowedScreens.Contains(screen))
                return known;
        }

        return null;
    }

    /// <summary>Opens the running offer's popup again; false when there is none.</summary>
    public bool ShowOfferIfRuning()
    {
        if (GetFirstSpecialOfferTimed() is not { } offer)
            return false;
        ShowScreen(offer.Screen, 0);
        return true;
    }

    public string GetTimeLeftTimeOffer(string specialOfferId) =>
        TimeManager.Instance.GetTimerInfoExpireteTimeFormat(CountdownId + specialOfferId, FormatType.DIGITAL);

    /// <summary>Seconds; -1 when there is no countdown.</summary>
    public float GetTimeLeftTimeOfferFloat(string specialOfferId) => TimeManager.Instance.GetTimerInfoExpireteTimeFormatFloat(CountdownId + specialOfferId);
}
