/*
 * Holds the player at a retry button while the connection is down. Status signals from
 * InternetChecker show the button when offline and hide it when online. A click hides it too and
 * makes the checker report anew, so another offline report brings the button back.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;

namespace Velmarin.Game.SystemPopups;

/// <summary>Waits until the device is online again; the watchdog that opens it closes it.</summary>
[ScreenViewPath("AllwaysOnlinePopup")]
public sealed class AllwaysOnlinePopupView : GrowingPopupView
{
    public required Button TryAgainButton { get; init; }

    public override bool CanClose() => false;

    public override void Init()
    {
        base.Init();
        TryAgainButton.Object.Active = true;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        TryAgainButton.OnClick(this, TryAgainButtonClick);
        InternetChecker.Instance?.SignalStatusChanged.Add(OnStatusChanged);
    }

    protected override void HandleDestroyed()
    {
        // Undoes the Add in HandleCreated; otherwise the checker's signal would still reach this
        // popup after its end.
        InternetChecker.Instance?.SignalStatusChanged.Remove(OnStatusChanged);
        base.HandleDestroyed();
    }

    private void OnStatusChanged(bool online) => TryAgainButton.Object.Active = !online;

    private void TryAgainButtonClick()
    {
        if (InternetChecker.Instance is { } checker)
            checker.FirstCheckingInProgress = true; // the next check reports anew
        TryAgainButton.Object.Active = false;
    }
}
