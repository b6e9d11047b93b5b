/*
 * Decides whether an offer may be shown by testing its alternative lists of conditions against the
 * profile, timers, city, screen and the shows counted in this run. GetFirstAllowConditions takes
 * the lists in turn and sends each condition to the check for its type; the first that fails drops
 * its list. The list that holds goes from CanCreate to CreateOffer and on to Begin, which starts
 * the pauses its ConditionBasic asks for. Testing doesn't count as a show: Begin counts it when
 * the popup opens.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Rules.Store;

// What must hold before an offer is shown.
public sealed partial class SpecialOfferManager
{
    // What costs a draw of chance comes first.
    private static readonly Type[] Order =
    [
        typeof(ConditionBasic), typeof(ConditionProduct), typeof(ConditionBestDeal), typeof(ConditionPiggyFull), typeof(ConditionCrossPromo),
        typeof(ConditionPlayer), typeof(ConditionJokerFriend), typeof(ConditionTimer), typeof(ConditionSlotDefinition), typeof(ConditionScreen),
        typeof(ConditionBuilding),
    ];

    /// <summary>The first of the lists that holds now. An empty answer means that the offer isn't allowed. Each call draws chances anew.</summary>
    public List<Condition> GetFirstAllowConditions(List<List<Condition>> alternatives, string specialOfferId) =>
        alternatives.Find(conditions => conditions.OrderBy(condition => Array.IndexOf(Order, condition.GetType())).All(condition => IsConditionTrue(condition, specialOfferId)))
        ?? [];

    /// <summary>
    /// A type without a case here counts as true, so a new kind of condition restricts nothing
    /// until it gets one. Flags are compared for equality: _IsTimerRunning false demands a stopped
    /// timer.
    /// </summary>
    private bool IsConditionTrue(Condition condition, string specialOfferId) => condition switch
    {
        ConditionBasic basic => IsConditionTrue(basic, specialOfferId),
        ConditionProduct product => IsConditionTrue(product),
        ConditionBestDeal => HasBestDeal(),
        ConditionPiggyFull => PiggyBankHelper.IsPiggyBankFull(),
        ConditionCrossPromo => Screens.CanShowCrossPromo(),
        ConditionPlayer player => IsConditionTrue(player),
        ConditionJokerFriend joker => (!joker._OnlyIfFreeNotUsed || Profile.JokerFriendFreeActivations == 0)
            && (!joker._RequireServerEnabled || Screens.IsJokerFriendFree()) && joker._PrerequisiteJokerActive == JokerFriend.IsActive,
        ConditionTimer timer => timer._IsTimerRunning == TimeManager.Instance.IsRunning(timer._TimerId),
        ConditionSlotDefinition slot => IsConditionTrue(slot),
        ConditionScreen screen => screen.Screens.Contains(Screens.Screen) == (screen.CondtionType == ConditionScreen.ConditionType.PREREQUISITE),
        ConditionBuilding building => IsConditionTrue(building),
        _ => true,
    };

    /// <summary>
    /// The id must belong to a definition, for only those have an entry in m_sessionInfos; another
    /// one throws.
    /// </summary>
    private bool IsConditionTrue(ConditionBasic basic, string specialOfferId)
    {
        // The draw comes last, so none is spent when the session limits already refuse. With
        // _SessionMaxImpresion 2, counts 0 and 1 pass and 2 refuses; a chance of 0.25 passes a
        // draw of 0.2 but not 0.6.
        if (Profile.SessionCounter < basic._SessionEnabled
            || m_sessionInfos[specialOfferId]._SessionImpresion >= basic._SessionMaxImpresion
            || basic._SanceToShow < World.Current.Random.Value())
            return false;
        // Begin starts both timers. The group's is shared, so showing one offer also holds back
        // others with the same _TimeGroupId.
        if (TimeManager.Instance.IsRunning(GetGroupTimer(basic._TimeGroupId)) || TimeManager.Instance.IsRunning(SPECIAL_OFFER_SAVE_TIME_ID + specialOfferId))
            return false;
        // Zero means no such limit. Begin expires the same key, so both places must build it
        // alike.
        return basic._SessionTimeSaveZone == 0
            || Randomizer.SanceInTime(specialOfferId + basic._SessionTimeGroupId, basic._SessionTimeSaveZone, 1, onlyView: true);
    }

    private static bool IsConditionTrue(ConditionProduct product)
    {
        // An _Inclusive of false counts the purchases outside the filter's list; without a known
        // filter all count.
        var bought = Profile.ProductsOwnedList.Count(bought => (!product._OnlySession || bought.Session == Profile.SessionCounter) && product._Filter switch
        {
            FilterConditionCategory filter => filter._CategoriesIds.Contains(bought.CategoryId) == filter._Inclusive,
            FilterConditionProduct filter => filter._GameProductIds.Contains(bought.GameProductId) == filter._Inclusive,
            _ => true,
        });
        // The >= binds before the ==. With _Bought 1 and two matches, PREREQUISITE holds and the
        // other type refuses.
        return bought >= product._Bought == (product._CondtionType == ConditionProduct.ConditionType.PREREQUISITE);
    }

    /// <summary>The smaller deals are sold once a session.</summary>
    private static bool HasBestDeal() => PurchaseHelper.GetActualOfferBestDealProducts().FirstOrDefault()?.GameProductId switch
    {
        null => false,
        GameProductIds.OFFER_SPECIAL_DEAL5 or GameProductIds.OFFER_SPECIAL_DEAL6 or GameProductIds.OFFER_SPECIAL_DEAL7 => true,
        var id => !Profile.ProductsOwnedList.Exists(bought => bought.GameProductId == id && bought.Session == Profile.SessionCounter),
    };

    /// <summary>
    /// An unknown comparison refuses, whereas an unknown condition type passes.
    /// </summary>
    private static bool IsConditionTrue(ConditionPlayer player) => player._Compare switch
    {
        ConditionPlayer.Compare.GREAT => Profile.PlayerLevel > player._Level,
        ConditionPlayer.Compare.LESS => Profile.PlayerLevel < player._Level,
        ConditionPlayer.Compare.EQUALS => Profile.PlayerLevel == player._Level,
        ConditionPlayer.Compare.GREAT_EQ => Profile.PlayerLevel >= player._Level,
        ConditionPlayer.Compare.LESS_EQ => Profile.PlayerLevel <= player._Level,
        _ => false,
    };

    /// <summary>The machine opened last counts, also in the lobby.</summary>
    private static bool IsConditionTrue(ConditionSlotDefinition slot) =>
        slot._SlotIds.Contains(SlotsFactory.ChosenMachine?._SlotId) == (slot._CondtionType == ConditionSlotDefinition.ConditionType.PREREQUISITE);

    private static bool IsConditionTrue(ConditionBuilding building)
    {
        // A building bought once with _TimesBuy 3 is still left. Each id needs a definition, or
        // this throws.
        var left = building.BuildingsDefinitionIds.Count(id => CityHelper.GetCount(id) < BuildingFactory.GetDefinition<BuildingDefinition>(id)!._TimesBuy);
        // AllNotBuilded means that none is complete; some may be partly bought. An empty list
        // gives left 0, which satisfies both AllNotBuilded and AllBuilded.
        return building.CondtionType switch
        {
            ConditionBuilding.ConditionType.AnyBuildingLeftToBuild => left > 0,
            ConditionBuilding.ConditionType.AllNotBuilded => left == building.BuildingsDefinitionIds.Length,
            ConditionBuilding.ConditionType.AllBuilded => left == 0,
            _ => false,
        };
    }
}
