using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;
using static Velmarin.Rules.Balance.OfferIds;

namespace Velmarin.Rules.Store;

// The candidates: the offers of the table, and announcements that have conditions of their own.
public sealed partial class SpecialOfferManager
{
    private const int WelcomeGifts = 5;
    private const int WelcomeLevel = 15;
    private const float LiveEventPause = 7200;
    private const float TierUpDelay = 0.1f;

    /// <summary>The mini event that was announced last; its popup tells about it.</summary>
    public GameEventDefinition? AnnouncedEvent { get; private set; }

    /// <summary>Shows one candidate after the delay, if it may be shown now.</summary>
    public bool CreateOfferIfPossible(float delay, string id)
    {
        if (Screens.IsTutorialRunning)
            return false;
        return id switch
        {
            WELCOME_BONUS => CanWelcome() && Announce(ScreenPaths.WelcomeBonus, delay),
            LIVE_OPS => TryLiveEvent(delay),
            VIP => TryTierUp(),
            GAME_EVENTS => TryGameEvent(delay),
            CROSS_PROMO_REWARD => Screens.TryToGetPromoReward(),
            UPDATE_NEW_VERSION => Screens.TryToShowUpdate() && Announce(ScreenPaths.UpdateVersion, delay),
            UPDATE_NEW_VERSION_REWARD => Screens.TryToShowUpdateReward() && Announce(ScreenPaths.UpdateReward, delay),
            FREE_COINS => ProfileHelper.GetSoftCurrency() <= coinsWhenEmpty && Announce(ScreenPaths.FreeCoins, delay),
            _ => TryOffer(id, delay),
        };
    }

    /// <summary>Young players who come back are welcomed with a gift, unless the free wheel waits for them.</summary>
    private static bool CanWelcome() => !LuckySpin.IsReady() && Profile.WelcomeBonusCollected <= WelcomeGifts && Profile.PlayerLevel <= WelcomeLevel;

    private bool Announce(string path, float delay, Action? opening = null)
    {
        ShowScreen(path, delay, opening);
        return true;
    }

    /// <summary>A running offer is shown again, whatever its conditions say by now.</summary>
    private bool TryOffer(string id, float delay)
    {
        if (FindDefinition(id) is not { } offer || !Screens.Exists(offer.Screen))
            return false;
        if (IsRunning(id))
            ShowScreen(offer.Screen, delay);
        else if (CanCreate(id, out var allowing))
            CreateOffer(id, allowing, delay);
        else
            return false;
        return true;
    }

    /// <summary>The popup of a reached tier comes as soon as nothing else is open.</summary>
    private static bool TryTierUp()
    {
        if (VipService.Instance is not { } vip || !vip.CanClaimNewTierReward())
            return false;
        vip.ShowTierUpPopup(TierUpDelay);
        return true;
    }

    private bool TryGameEvent(float delay)
    {
        if (GameEventService.Instance?.GetUnannouncedEvent() is not { } started || !Screens.Exists(started.StartPopupID))
            return false;
        AnnouncedEvent = started;
        return Announce(started.StartPopupID, delay, () => GameEventService.Instance?.SetEventAsAnnounced(started.EventID));
    }

    /// <summary>Nobody is sent to an event while free coins wait, nor when he is almost out of them.</summary>
    private bool TryLiveEvent(float delay)
    {
        if (LiveOpsService.Instance is not { EventStartPopupID: { } popup } service || !Screens.Exists(popup))
            return false;
        var slotId = GameModel.Instance._GameState.LiveOps.SlotID;
        var timer = "liveOp_timer_" + slotId;
        if (TimeManager.Instance.IsRunning(timer) || CityHelper.GetCityReadyForRewardTime() <= 0 || LuckySpin.IsReady()
            || ProfileHelper.GetSoftCurrency() < CityHelper.GetCityInfo().DailySoftCurrencyIncomeTotal)
            return false;
        return Announce(popup, slotId == "Social" ? delay + AllDefinitions.Social.JACKPOT_SOCIAL_PLAYER_UPDATE : delay, () =>
        {
            TimeManager.Instance.CreateTimer(timer, LiveEventPause);
            service.EventStartPopupID = null;
        });
    }
}
