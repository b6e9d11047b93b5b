using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Screens;

// How popups close, and the back key.
public sealed partial class ScreenHolder
{
    private bool wasCovered;
    private (ScreenItem? Screen, Action Action)? next;

    /// <summary>Gets the back key first; true when it took it. For the panels outside this manager.</summary>
    public Func<bool>? BackOfCover { get; set; }

    /// <summary>
    /// Does something once no popup is open, so at once when there is none. It is dropped when the player goes to another screen
    /// meanwhile, and when something else is to come next.
    /// </summary>
    public void DoNext(Action action)
    {
        next = (currentScreenItem, action);
        if (_openedPopups.Count == 0)
            GoOn();
    }

    /// <summary>Closes the top popup, unless it refuses; what was below comes back.</summary>
    public void CloseLastPopup(bool forceClose = false)
    {
        if (Top is { } top)
        {
            if (!forceClose && top.Screen is { } view && !view.CanClose())
                return;
            ClosePopUp(top, closeAll: false);
        }

        ShowTopAgain();
    }

    /// <summary>Closes every popup from the top down, whether it agrees or not.</summary>
    public void CloseAllPopups()
    {
        while (Top is { } top)
            ClosePopUp(top, closeAll: true);
        currentScreenItem?.Screen?.Object.Activate();
    }

    /// <summary>Closes the popup of a class wherever it is; nothing when it isn't open.</summary>
    public void ClosePopup<T>()
        where T : ScreenView
    {
        if (_openedPopups.Find(item => item.IsScreen<T>()) is not { } item)
            return;
        var wasTop = item == Top;
        ClosePopUp(item, closeAll: false);
        if (!wasTop)
            return;
        if (_openedPopups.Count > 0)
        {
            ShowTopAgain();
        }
        else if (currentScreenItem is { Screen.Object.Active: false } screen)
        {
            screen.Screen.Object.Active = true;
            SIGNAL_POP_UP_CHANGED.Dispatch(screen);
        }
    }

    /// <summary>The common step; it brings nothing back.</summary>
    public void ClosePopUp(ScreenItem item, bool closeAll)
    {
        if (item.Screen is { IsDestroyed: false, Object.ActiveInScene: true })
        {
            Blend();
            World.Current.Input.IgnoreEcho();
        }

        _openedPopups.Remove(item); // first: a view that closes popups while it goes must not meet itself
        if (item.Screen is { IsDestroyed: false } view)
        {
            if (view.Object.Active)
                SoundModelNew.Instance?.Play(view.ClosingSound);
            view.FadeOut();
            view.Close();
            view.Object.Active = false;
        }

        SIGNAL_CLOSE_POPUP.Dispatch(item, closeAll);
    }

    /// <summary>A panel outside this manager covers the screen.</summary>
    public void ActiveCashout()
    {
        Blend();
        KeepCovered();
    }

    /// <summary>The screen rests below that panel, also when the popups between them have gone.</summary>
    public void KeepCovered()
    {
        if (_openedPopups.Count == 0)
            currentScreenItem?.Screen?.Object.Deactivate();
    }

    /// <summary>That panel is gone; true when the screen came back, false when a popup did.</summary>
    public bool CloseCashout()
    {
        Blend();
        World.Current.Input.IgnoreEcho();
        if (_openedPopups.Count > 0)
        {
            ShowTopAgain();
            return false;
        }

        if (currentScreenItem is not { Screen.Object.Active: false } screen)
            return false;
        screen.Screen.Object.Active = true;
        return true;
    }

    public void NavigationBackClicked()
    {
        if (m_DisableBackButton || BackOfCover?.Invoke() == true)
            return;
        if (Top is { Screen: { } popup })
        {
            if (popup.CanClose())
                CloseLastPopup();
            else
                popup.NavigationBackClicked();
            return;
        }

        if (currentScreenItem is not { } screen)
            return;
        if (screen.GetPathId() == ScreenPaths.Lobby)
            ShowScreen(ScreenPaths.ExitGame);
        else
            screen.Screen?.NavigationBackClicked();
    }

    protected override void Step()
    {
        // Under the overlay the key rests as the pointer does, also when the overlay goes in the frame of the press.
        var isCovered = PreloaderContailer is { Active: true };
        if (World.Current.Input.BackPressed && !isCovered && !wasCovered)
            NavigationBackClicked();
        wasCovered = PreloaderContailer is { Active: true };
        if (_openedPopups.Count == 0 && !wasCovered) // below the overlay the screen changes
            GoOn();
    }

    private void GoOn()
    {
        var waiting = next;
        next = null;
        if (waiting is { } found && found.Screen == currentScreenItem)
            found.Action();
    }

    private void ShowTopAgain()
    {
        for (var i = _openedPopups.Count - 1; i >= 0; i--)
        {
            _openedPopups[i].Screen?.Object.Activate();
            if (_openedPopups[i].HideScreensUnder)
                break;
            if (i == 0)
                currentScreenItem?.Screen?.Object.Activate();
        }

        if (Top is { } top)
            SIGNAL_POP_UP_CHANGED.Dispatch(top);
        else
            currentScreenItem?.Screen?.Object.Activate();
    }
}
