using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Store;

/// <summary>
/// Answers the game's moments with an offer or an announcement: the first of the moment's candidates that may be shown. The
/// others that may follow it are tried one by one when its popup has closed.
/// </summary>
public sealed partial class SpecialOfferManager
{
    private readonly Dictionary<string, SpecialOfferSessionInfo> m_sessionInfos = [];
    private readonly List<SpecialOfferDefinition> m_Definitions = AllDefinitions.InAppPurchases.GetSpecialOfferDefinitions();
    private readonly List<string> m_OffersInQueue = [];
    private float m_LastDelay;
    private string? m_LastSpecialOffer;
    private bool isStartDue;
    private long coinsWhenEmpty;

    public SpecialOfferManager()
    {
        showWaiting = ShowWaiting;
        foreach (var definition in m_Definitions)
        {
            var id = definition._SpecialOfferId;
            m_sessionInfos[id] = new();
            if (definition._TimeDuration > 0)
                countdowns.Add((definition, SPECIAL_OFFER_TIMER_ID + id));
            if (!Profile.SpecialOffers.Exists(offer => offer._SpecialOfferId == id))
                Profile.SpecialOffers.Add(new SpecialOfferVO { _SpecialOfferId = id });
        }

        PlayerProfile.MarkChanged();
        if (World.Current.Get<StartOptions>().IsQuiet)
            KeepQuiet();
        Messages.Subscribe(ChannelID.NEW_GAME_EVENT, NewGameEvent);
        Messages<BoughtGameProductVO>.Subscribe(ChannelID.IAP_PURCHASE, EndOffers);
    }

    public static SpecialOfferManager Instance => World.Current.Get<SpecialOfferManager>();

    /// <summary>Given before the first moment.</summary>
    public IOfferScreens Screens { get; set; } = null!;

    /// <summary>The offer of the full piggy bank opens by itself; its popup takes this back.</summary>
    public bool AutoShowPiggy { get; set; }

    private static UserProfileVo Profile => PlayerProfile.Current;

    /// <summary>The game starts, or the player is back after a long while. At a machine it waits for the lobby.</summary>
    public void ActionStartApplication()
    {
        isStartDue = Screens.Screen == ScreenPaths.Machine;
        if (!isStartDue)
            CreateShowFirstOfferIfPossible(1, OfferMoments.Start);
    }

    /// <summary>What was paid comes first; then what still waits to be shown.</summary>
    public void ActionEnterToMainScreen()
    {
        LeaveOffer();
        if (ShowOwed(ScreenPaths.Lobby) || IsWaiting)
            return;
        if (isStartDue)
            ActionStartApplication();
        else
            CreateShowFirstOfferIfPossible(1, OfferMoments.Lobby);
    }

    public void ActionEnterToCityScreen()
    {
        if (!ShowOwed(ScreenPaths.City))
            CreateShowFirstOfferIfPossible(1, OfferMoments.City);
    }

    public void ActionNoCredits()
    {
        coinsWhenEmpty = ProfileHelper.GetSoftCurrency();
        CreateShowFirstOfferIfPossible(0, OfferMoments.NoCredits);
    }

    public void ActionShopClose() => CreateShowFirstOfferIfPossible(0, OfferMoments.ShopClosed);

    public void ActionRespinButttonClick() => CreateShowFirstOfferIfPossible(0, OfferIds.RESPIN_OFFER);

    /// <summary>Answers whether the popup opens.</summary>
    public bool ActionPigyFull()
    {
        AutoShowPiggy = true;
        return CreateShowFirstOfferIfPossible(0, OfferIds.PIGGY_FULL);
    }

    public void ActionFocusedApplication()
    {
        if (Screens.Screen != ScreenPaths.Machine)
            CreateShowFirstOfferIfPossible(1, OfferMoments.Focus);
    }

    /// <summary>Shows the machines that the new levels open; answers whether there are any.</summary>
    public bool ActionLevelUpComplete(int firstLevel, int lastLevel)
    {
        Screens.StopAutoSpin();
        if (SlotsFactory.ChosenMachine is not { } machine)
            return false;
        List<SlotsDefinition> opened = [.. Enumerable.Range(firstLevel, lastLevel - firstLevel + 1)
            .SelectMany(level => SlotsFactory.GetUnlockSlotByLevelAndSlot(machine._SlotId, level))];
        if (opened.Count > 0)
            Screens.ShowNewMachines(opened);
        return opened.Count > 0;
    }

    /// <summary>Shows the first candidate that may be shown, after so many seconds; the others may follow.</summary>
    public bool CreateShowFirstOfferIfPossible(float delay, params ReadOnlySpan<string> ids)
    {
        m_LastDelay = delay;
        CancelQueue();
        for (var i = 0; i < ids.Length; i++)
        {
            if (!CreateOfferIfPossible(delay, ids[i]))
                continue;
            m_LastSpecialOffer = ids[i];
            foreach (var id in ids[(i + 1)..])
            {
                if (FindDefinition(id)?._ContinueAction != false)
                    m_OffersInQueue.Add(id);
            }

            return true;
        }

        return false;
    }

    /// <summary>A popup has closed, alone or with all others.</summary>
    public void ClosePopUp(string path, bool closeAll)
    {
        if (FindOffer(path) is not { } closed)
            return;
        if (m_lastTimeOfferCreated is not null && closed._TimeDuration != 0)
        {
            m_lastTimeOfferCreated = null;
            CallBackManager.Instance.AddCallBack(0.1f, SIGNAL_NEW_TIME_OFFER_AFTER_CLOSE_POPUP.Dispatch);
        }

        ClearDealOfFun(closed);
        if (!closeAll && m_LastSpecialOffer is { } last && FindDefinition(last)?.Screen == path)
            ContinueInAction();
    }

    /// <summary>Tries what may follow the popup that has closed.</summary>
    public bool ContinueInAction()
    {
        for (var i = 0; i < m_OffersInQueue.Count; i++)
        {
            var id = m_OffersInQueue[i];
            if (!CreateOfferIfPossible(m_LastDelay + 0.1f, id))
                continue;
            m_LastSpecialOffer = id;
            m_OffersInQueue.RemoveRange(0, i + 1);
            return true;
        }

        CancelQueue();
        return false;
    }

    /// <summary>The player has gone elsewhere: nothing follows.</summary>
    public void CancelAllContinueActions()
    {
        CancelQueue();
        m_LastDelay = 0;
    }

    /// <summary>As if today's offer and event had been shown.</summary>
    private static void KeepQuiet()
    {
        TimeManager.Instance.CreateTimer(GetGroupTimer(OfferTable.SpecialGroup), 12 * 3600);
        TimeManager.Instance.CreateTimer(GetGroupTimer(OfferTable.CityGroup), 48 * 3600);
        if (GameEventService.Instance?.GetUnannouncedEvent() is { } started)
            GameEventService.Instance.SetEventAsAnnounced(started.EventID);
    }

    private void CancelQueue()
    {
        m_OffersInQueue.Clear();
        m_LastSpecialOffer = null;
    }

    private void NewGameEvent()
    {
        if (Screens is { Screen: ScreenPaths.Lobby, IsPopupOpen: false, IsTutorialRunning: false } && !IsWaiting)
            CreateShowFirstOfferIfPossible(0, OfferIds.GAME_EVENTS);
    }

    private SpecialOfferDefinition? FindDefinition(string id) => m_Definitions.Find(definition => definition._SpecialOfferId == id);
}
