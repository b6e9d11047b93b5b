/*
 * Shows the options: a sound switch, the player's id with a copy button, the version and the way
 * to the exit popup. Refresh reads these values anew when the popup is set up and whenever the
 * profile changes. The buttons play a click, and all but the close button also report to analytics
 * through Report.
 */
using Velmarin.Game.App;
using Velmarin.Game.Services;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Lobby;

/// <summary>Sound, the player's id, and the way out.</summary>
[ScreenViewPath("OptionsPopup")]
public sealed class OptionsPopupView : ScreenView
{
    private const string ApplicationId = "velmarin.slots";

    public required SceneObject Panel { get; init; }
    public required Button CloseButton { get; init; }
    public required ToggleButtonBezec SoundSwitch { get; init; }
    public required Button SoundButton { get; init; }
    public required Button ExitButton { get; init; }
    public required Button CopyGuidButton { get; init; }

    /// <summary>Fades away after it has said that the id was copied.</summary>
    public required Label SuccessCopyText { get; init; }
    public required Label VersionText { get; init; }
    public required Label GUIDText { get; init; }

    public override void Init()
    {
        base.Init();
        Refresh();
        // The label is hidden by its alpha alone, so it starts transparent until CopyId lights it.
        SuccessCopyText.Color = Rgba.White.Fade(0);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.DropIn();
    }

    public string GetInfo() => $"{ApplicationId}: {UserModel.Instance.UserProfileVo.UserId}";

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseButton.Clicked.Add(Leave);
        SoundButton.Clicked.Add(SwitchSound);
        ExitButton.Clicked.Add(Exit);
        CopyGuidButton.Clicked.Add(CopyId);
        // The signal is static and would keep calling Refresh on a destroyed view, so
        // HandleDestroyed removes it.
        ProfileHelper.SIGNAL_USER_PROFILE_CHANGED.Add(Refresh);
    }

    protected override void HandleDestroyed()
    {
        ProfileHelper.SIGNAL_USER_PROFILE_CHANGED.Remove(Refresh);
        base.HandleDestroyed();
    }

    private void Refresh()
    {
        SoundSwitch.SetState(IsSoundOn, animationEnabeld: false);
        VersionText.Text = "Version " + World.Current.Outside.Desktop.AppVersion;
        GUIDText.Text = "UID: " + GetInfo();
    }

    /// <summary>
    /// Without a sound model the sound counts as off.
    /// </summary>
    private static bool IsSoundOn => SoundModelNew.Instance?.IsAudioEnabled() ?? false;

    private void Leave()
    {
        SoundModelNew.Instance?.Play(SoundModelNew.Click);
        ScreenHolder.Instance.CloseLastPopup();
    }

    private void SwitchSound()
    {
        // The click is played under the old setting, before SwitchAudio; the new state is then
        // read back from the model, not assumed.
        Report(nameof(SwitchSound));
        SoundModelNew.Instance?.SwitchAudio();
        SoundSwitch.SetState(IsSoundOn, animationEnabeld: true);
    }

    private void Exit()
    {
        Report(nameof(Exit));
        ScreenHolder.Instance.ShowScreen<ExitGamePopupView>();
    }

    private void CopyId()
    {
        Report(nameof(CopyId));
        World.Current.Outside.Desktop.Clipboard = GetInfo();
        // The message stays for one second and fades over the next. A second copy within that time
        // must end the old fade first, or both would work on the same colour.
        Tweens.Kill(SuccessCopyText);
        SuccessCopyText.Color = Rgba.White;
        SuccessCopyText.FadeTo(0, 1).Delay(1);
    }

    private static void Report(string handler)
    {
        SoundModelNew.Instance?.Play(SoundModelNew.Click);
        AnalyticsWrapper.TrackButtonClick($"{nameof(OptionsPopupView)}/{handler}");
    }
}
