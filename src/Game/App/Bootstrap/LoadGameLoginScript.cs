/*
 * Offers two buttons that both lead on into the game through the bootstrap, connection or not. It
 * listens to the InternetChecker from its creation until it is destroyed.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;

namespace Velmarin.Game.App;

/// <summary>Shown when the device has no connection at the start. The game doesn't need one: either button goes on.</summary>
[ScreenViewPath("LoadGame/LoadGameLogin")]
public sealed class LoadGameLoginScript : ScreenView
{
    public required Button FbLoginButton { get; init; }
    public required Button GuestButton { get; init; }

    public override void Init()
    {
        base.Init();
        GuestButton.Interactable = true;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        FbLoginButton.OnClick(this, GoOn, "HandlerFbLoginButtonClick");
        GuestButton.OnClick(this, GoOn, "HandlerGuestButtonClick");
        InternetChecker.Instance?.SignalStatusChanged.Add(AllowGuest);
    }

    protected override void HandleDestroyed()
    {
        InternetChecker.Instance?.SignalStatusChanged.Remove(AllowGuest);
        base.HandleDestroyed();
    }

    /// <summary>
    /// The status is ignored: going offline allows the guest button as well.
    /// </summary>
    private void AllowGuest(bool online) => GuestButton.Interactable = true;

    private void GoOn()
    {
        // Both are locked first, so a second click can't start the loading again. The handler is
        // told online whatever the connection, as only that branch goes on.
        FbLoginButton.Interactable = GuestButton.Interactable = false;
        MainContextBootstrap.Instance?.HandlerSignalInternetStatusChanged(online: true);
    }
}
