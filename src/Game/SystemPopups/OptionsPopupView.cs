/*
 * Shows the player's settings and passes each change on to whoever owns it: sound to
 * SoundModelNew, notices to the platform's notifications, the account to UserModel. Refresh reads
 * all of it back into the view, both from Init and whenever the profile changes. The switches
 * redraw themselves after a click, with animation, and the remaining buttons open other popups or
 * copy the id.
 */
using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SystemPopups;

/// <summary>Switches for sound and notices, the account, and the player's id.</summary>
[ScreenViewPath(ScreenPaths.Options)]
public sealed class OptionsPopupView : PopupView
{
    private const string ApplicationId = "velmarin.slots";

    public required Button CloseButton { get; init; }
    public required Button SoundButton { get; init; }
    public required Button NotifButton { get; init; }
    public required Button InsertCodeButton { get; init; }
    public required Button FacebookButton { get; init; }
    public required Button ExitButton { get; init; }
    public required Button CopyGuidButton { get; init; }
    public required Button TermsAndCoindtionButton { get; init; }

    /// <summary>Flashes when the id was copied.</summary>
    public required Graphic SuccessCopyBar { get; init; }
    public required Label SuccessCopyText { get; init; }
    public required Label FacebookButtonText { get; init; }
    public required Label VersionText { get; init; }
    public required Label GUIDText { get; init; }

    private static UserProfileVo Profile => PlayerProfile.Current;
    private static INotifications Notifications => World.Current.Outside.Notifications;

    public override void Init()
    {
        base.Init();
        Refresh();
    }

    public override void FadeIn()
    {
        Panel.SlideIn(-800);
        base.FadeIn();
    }

    public void Refresh()
    {
        // Set without animation, because the player didn't touch the switch: this runs on opening
        // and on profile changes.
        NotifButton.Object.Get<ToggleButtonBezec>()!.SetState(Notifications.Enabled, animationEnabeld: false);
        SoundButton.Object.Get<ToggleButtonBezec>()!.SetState(GameModel.Instance._GameState.IsAudioEnabled, animationEnabeld: false);
        VersionText.Text = "Version " + World.Current.Outside.Desktop.AppVersion;
        GUIDText.Text = "UID:" + GetInfo();
        FacebookButtonText.Text = Profile.IsAnonymous ? "CONNECT" : "LOG OUT";
    }

    /// <summary>
    /// For a user id of 42 this gives "velmarin.slots: 42". The label puts "UID:" before it, the
    /// clipboard gets it bare.
    /// </summary>
    public string GetInfo() => $"{ApplicationId}: {Profile.UserId}";

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
        // The two switches are added to Clicked directly and report their clicks through
        // ReportClick; the buttons below go through OnClick with this view.
        SoundButton.Clicked.Add(SoundButtonClick);
        NotifButton.Clicked.Add(NotifButtonClick);
        InsertCodeButton.OnClick(this, InsertCodeButtonClick);
        FacebookButton.OnClick(this, FacebookButtonClick);
        ExitButton.OnClick(this, ExitButtonClick);
        CopyGuidButton.OnClick(this, CopyGuidButtonClick);
        TermsAndCoindtionButton.OnClick(this, TermsButtonClick);
        // Both start transparent, so the copy message stays unseen until CopyGuidButtonClick
        // lights it up.
        SuccessCopyBar.Color = SuccessCopyBar.Color.Fade(0);
        SuccessCopyText.Color = SuccessCopyText.Color.Fade(0);
        ProfileHelper.SIGNAL_USER_PROFILE_CHANGED.Add(Refresh);
    }

    protected override void HandleDestroyed()
    {
        // The signal is static and outlives the popup, so without this a profile change would
        // refresh a destroyed view.
        ProfileHelper.SIGNAL_USER_PROFILE_CHANGED.Remove(Refresh);
        base.HandleDestroyed();
    }

    // Switches make no click.
    private static void ReportClick(string handler) => Reports.ButtonClicked.Dispatch($"{nameof(OptionsPopupView)}/{handler}");

    private void SoundButtonClick()
    {
        ReportClick(nameof(SoundButtonClick));
        SoundModelNew.Instance?.SwitchAudio();
        // Read back from the game state after the switch, not flipped here, so the button shows
        // what is stored; without a sound model it stays as it was.
        SoundButton.Object.Get<ToggleButtonBezec>()!.SetState(GameModel.Instance._GameState.IsAudioEnabled, animationEnabeld: true);
    }

    private void NotifButtonClick()
    {
        Notifications.Enabled = !Notifications.Enabled;
        // Reads the property again after setting it, so the button follows what the notifications
        // report.
        NotifButton.Object.Get<ToggleButtonBezec>()!.SetState(Notifications.Enabled, animationEnabeld: true);
        ReportClick(nameof(NotifButtonClick));
        GameModel.Instance.MarkChanged();
    }

    private void InsertCodeButtonClick()
    {
        ScreenHolder.Instance.ShowScreen<ServiceKeyView>();
    }

    private void FacebookButtonClick()
    {
        // An anonymous player has nothing to log out of and gets a notice, provided something
        // listens to Due. Others are asked first, and LogOutPopupView makes the UserModel call on
        // Yes.
        if (Profile.IsAnonymous)
        {
            UserModel.Instance.FacebookButtonClick();
            Notifications.Due?.Invoke(new Notice(0, "No account needed", "There is no online account here: your progress is kept on this computer.", "default"));
        }
        else
            ScreenHolder.Instance.ShowScreen<LogOutPopupView>();
    }

    private void ExitButtonClick()
    {
        ScreenHolder.Instance.ShowScreen<ExitGamePopupView>();
    }

    private void CopyGuidButtonClick()
    {
        World.Current.Outside.Desktop.Clipboard = GetInfo();
        // Stops the fades of an earlier copy, which would otherwise go on dimming the message that
        // is lit again below.
        Tweens.Kill(SuccessCopyBar);
        Tweens.Kill(SuccessCopyText);
        SuccessCopyBar.Color = Rgba.White;
        // Both stand for a second; the bar is gone after 1.7 seconds, the text after 2.
        SuccessCopyBar.FadeTo(0, 0.7f).Delay(1);
        SuccessCopyText.Color = SuccessCopyText.Color.Fade(1);
        SuccessCopyText.FadeTo(0, 1).Delay(1);
    }

    private void TermsButtonClick()
    {
        GoodToKnowView.Open(GoodToKnowPage.Terms);
    }
}
