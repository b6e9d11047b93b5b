using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Store;

// What an offer starts when it is shown, and offers whose countdown runs: they can be opened again until it ends.
public sealed partial class SpecialOfferManager
{
    /// <summary>The countdown of an offer is a timer with this and the offer's id for its name.</summary>
    public const string SPECIAL_OFFER_TIMER_ID = "SpecialOfferTimerID_";
    private const string SPECIAL_OFFER_SAVE_TIME_ID = "SpecialOfferSaveTimeID_";
    private const string SPECIAL_OFFER_TIME_GROUP_ID = "SpecialOfferTimeGroupID_";

    private readonly List<(SpecialOfferDefinition Offer, string Timer)> countdowns = [];
    private string? m_lastTimeOfferCreated;

    /// <summary>An offer has begun its countdown.</summary>
    public Signal SIGNAL_NEW_TIME_OFFER { get; } = new();

    /// <summary>The popup of an offer that has just begun its countdown was closed.</summary>
    public Signal SIGNAL_NEW_TIME_OFFER_AFTER_CLOSE_POPUP { get; } = new();

    /// <summary>Evaluates the conditions once, for they draw chances. Answers those that allow the offer, too.</summary>
    public bool CanCreate(string specialOfferId, out List<Condition> allowing)
    {
        allowing = [];
        if (FindDefinition(specialOfferId) is not { } offer || IsRunning(specialOfferId))
            return false;
        if (offer._Condition is null)
            return true;
        allowing = GetFirstAllowConditions(offer._Condition, specialOfferId);
        return allowing.Count > 0;
    }

    /// <summary>Shows the popup after the delay. Only then the show counts, and its pauses and its countdown begin.</summary>
    public void CreateOffer(string specialOfferId, List<Condition> allowing, float delay)
    {
        if (FindDefinition(specialOfferId) is { } offer)
            ShowScreen(offer.Screen, delay, () => Begin(offer, allowing));
    }

    public bool IsRunning(string specialOfferId) => TimeManager.Instance.IsRunning(SPECIAL_OFFER_TIMER_ID + specialOfferId);

    /// <summary>The first running offer that may be shown on the present screen.</summary>
    public SpecialOfferDefinition? GetFirstSpecialOfferTimed()
    {
        if (Screens?.Screen is not { } screen)
            return null;
        foreach (var (offer, timer) in countdowns) // asked all the time
        {
            if (offer.allowedScreens.Contains(screen) && TimeManager.Instance.IsRunning(timer))
                return offer;
        }

        return null;
    }

    /// <summary>Opens the running offer's popup again; false when there is none.</summary>
    public bool ShowOfferIfRuning()
    {
        if (Screens.AreReelsTurning || GetFirstSpecialOfferTimed() is not { } offer)
            return false;
        ShowScreen(offer.Screen, 0);
        return true;
    }

    public string GetTimeLeftTimeOffer(string specialOfferId) =>
        TimeManager.Instance.GetTimerInfoExpireteTimeFormat(SPECIAL_OFFER_TIMER_ID + specialOfferId, FormatType.DIGITAL);

    /// <summary>Seconds; -1 when there is no countdown.</summary>
    public float GetTimeLeftTimeOfferFloat(string specialOfferId) =>
        TimeManager.Instance.GetTimerInfoExpireteTimeFormatFloat(SPECIAL_OFFER_TIMER_ID + specialOfferId);

    /// <summary>Buys an offer's product.</summary>
    public void BuySpecialOffer(string gameProductId, string specialOfferId, VipModificator? vipModificator, Action<string, bool>? callback)
    {
        if (!StoreClient.Instance.IsBuying)
            NoteAsked(gameProductId, specialOfferId);
        StoreClient.Instance.BuyProductById(gameProductId, vipModificator, (id, success) =>
        {
            if (success && FindDefinition(specialOfferId) is { } offer)
                ClearDealOfFun(offer);
            callback?.Invoke(id, success);
        });
    }

    /// <summary>The player has bought nothing in the shop yet.</summary>
    public static bool IsFirstTimeDealShop() => !Profile.ProductsOwnedList.Exists(bought => bought.CategoryId == ProductCategoryIds.CATEGORY_SHOP);

    /// <summary>After some shows of the best deal the player's highest balance starts anew.</summary>
    private void ClearDealOfFun(SpecialOfferDefinition offer)
    {
        var record = GetRecord(offer);
        if (offer._Condition is null || GetFirstAllowConditions(offer._Condition, offer._SpecialOfferId).OfType<ConditionBestDeal>().FirstOrDefault() is not { } deal
            || record._Impresions < deal._ClearImpresion)
            return;
        record._Impresions = m_sessionInfos[offer._SpecialOfferId]._SessionImpresion = 0;
        Profile.CreditBestDealMaxAchieved = 0;
        PlayerProfile.MarkChanged();
    }

    // Several offers sell the same, and the payment may come in a later run.
    private static void NoteAsked(string gameProductId, string specialOfferId)
    {
        foreach (var record in Profile.SpecialOffers)
        {
            if (record._SpecialOfferId == specialOfferId)
                record.AskedProduct = gameProductId;
            else if (record.AskedProduct == gameProductId)
                record.AskedProduct = null;
        }

        PlayerProfile.Store();
    }

    // However late it was paid. A wheel's spin is bought at the wheel: no other offer sells one.
    private void EndOffers(BoughtGameProductVO bought)
    {
        var asked = Profile.SpecialOffers.Find(record => record.AskedProduct == bought.GameProductId)?._SpecialOfferId;
        foreach (var (offer, timer) in countdowns)
        {
            if (asked is null ? offer.Sells == bought.CategoryId : offer._SpecialOfferId == asked)
                TimeManager.Instance.SetExpiredIfRunning(timer);
        }
    }

    private void Begin(SpecialOfferDefinition offer, List<Condition> allowing)
    {
        var id = offer._SpecialOfferId;
        foreach (var basic in allowing.OfType<ConditionBasic>())
        {
            if (basic._SessionTimeSaveZone != 0)
                Randomizer.SanceInTimeSetExpired(id + basic._SessionTimeGroupId);
            if (basic._TimeSaveZone == 0)
                continue;
            TimeManager.Instance.CreateTimer(SPECIAL_OFFER_SAVE_TIME_ID + id, basic._TimeSaveZone);
            TimeManager.Instance.CreateTimer(GetGroupTimer(basic._TimeGroupId), basic._TimeSaveZone);
        }

        GetRecord(offer)._Impresions++;
        m_sessionInfos[id]._SessionImpresion++;
        if (offer._TimeDuration != 0)
        {
            TimeManager.Instance.CreateTimer(SPECIAL_OFFER_TIMER_ID + id, offer._TimeDuration);
            m_lastTimeOfferCreated = id;
            SIGNAL_NEW_TIME_OFFER.Dispatch();
        }

        PlayerProfile.MarkChanged();
    }

    private static SpecialOfferVO GetRecord(SpecialOfferDefinition offer) => Profile.SpecialOffers.Find(record => record._SpecialOfferId == offer._SpecialOfferId)!;

    private static string GetGroupTimer(float group) => $"{SPECIAL_OFFER_TIME_GROUP_ID}{group:0}";

    /// <summary>How often an offer was shown in this run.</summary>
    private sealed class SpecialOfferSessionInfo
    {
        public int _SessionImpresion { get; set; }
    }
}
