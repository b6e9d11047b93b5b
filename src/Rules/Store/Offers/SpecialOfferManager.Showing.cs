using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Store;

// When a chosen popup opens. At most one waits.
public sealed partial class SpecialOfferManager
{
    private const float LookAgain = 0.5f;

    private readonly List<TimeoutElement> _waitingActions = [];
    private readonly Action showWaiting;
    private (string Path, Action? Opening)? waiting;
    private bool isAnswer; // to the player, who has just done something

    private bool IsWaiting => waiting is not null;

    /// <summary>Shows a popup now or after a delay; one that still waits never opens then.</summary>
    /// <param name="opening">What the show uses up. A popup that never opens uses up nothing.</param>
    public void ShowScreen(string path, float delay, Action? opening = null)
    {
        ClearAllWaitActions();
        if (delay <= 0)
        {
            Open(path, opening);
            return;
        }

        (waiting, isAnswer) = ((path, opening), m_LastDelay == 0);
        _waitingActions.Add(CallBackManager.Instance.AddCallBack(delay, showWaiting));
    }

    public void ClearAllWaitActions()
    {
        foreach (var action in _waitingActions)
            action.Remove();
        _waitingActions.Clear();
        waiting = null;
    }

    // What follows an answer to the player comes at once or never. What comes by itself waits until the player has come to rest
    // on one of its screens, away from the machines.
    private void ShowWaiting()
    {
        var (path, opening) = waiting!.Value;
        _waitingActions.Clear();
        var offer = FindOffer(path);
        if (Screens.IsTutorialRunning || Screens.AreReelsTurning || (!isAnswer && (Screens.IsPopupOpen || !IsHome(offer))))
        {
            if (isAnswer || (opening is null && offer is { _TimeDuration: > 0 } && !IsRunning(offer._SpecialOfferId)))
                waiting = null;
            else
                _waitingActions.Add(CallBackManager.Instance.AddCallBack(LookAgain, showWaiting));
            return;
        }

        waiting = null;
        Open(path, opening);
    }

    /// <summary>The player has left the only screen on which the waiting offer may open; it is tried anew when he comes back.</summary>
    private void LeaveOffer()
    {
        if (waiting is { Path: var path } && FindOffer(path) is { } offer && !offer.allowedScreens.Contains(Screens.Screen))
            ClearAllWaitActions();
    }

    /// <summary>The offer that a popup shows.</summary>
    public SpecialOfferDefinition? FindOffer(string path) => m_Definitions.Find(definition => definition.Screen == path);

    private bool IsHome(SpecialOfferDefinition? offer) =>
        Screens.Screen != ScreenPaths.Machine && (offer is null ? Screens.Screen == ScreenPaths.Lobby : offer.allowedScreens.Contains(Screens.Screen));

    private void Open(string path, Action? opening)
    {
        opening?.Invoke();
        Screens.Show(path);
    }

    /// <summary>Something was paid that the player hasn't had, maybe in an earlier run: the popup that sold it gives it.</summary>
    private bool ShowOwed(string screen)
    {
        foreach (var id in Profile.OwedPurchases)
        {
            if (PurchaseHelper.GetGameProductById(id) is not { CategoryId: var category }
                || m_Definitions.Find(offer => offer.Sells == category && offer.allowedScreens.Contains(screen)) is not { } seller || !Screens.Exists(seller.Screen))
                continue;
            m_LastDelay = 1;
            CancelQueue();
            ShowScreen(seller.Screen, m_LastDelay);
            return true;
        }

        return false;
    }
}
