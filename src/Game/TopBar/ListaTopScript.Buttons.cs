/*
 * Answers the clicks on the bar's buttons, mostly by opening a screen through ScreenHolder. Back,
 * shop and an awake piggy stop the machine's auto-spin first, while the menu and the gem panel
 * leave it running. A piggy that still sleeps opens no screen but a note, which a timer closes
 * again.
 */
using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

// What the bar's buttons do.
public partial class ListaTopScript
{
    private const float NoteSeconds = 5;

    /// <summary>
    /// Pending close of the note, kept so that a second click can cancel it.
    /// </summary>
    private TimeoutElement? m_NoteEnd;

    public static void ShowPiggy() =>
        ScreenHolder.Instance.ShowScreen(PiggyBankHelper.IsPiggyBankFull() ? ScreenPaths.PiggyFull : ScreenPaths.PiggyEmpty);

    public void StopAutoSpin() => IOpenMachine.Instance?.StopAutoSpin();

    /// <summary>Back to the lobby; while a spin keeps the buttons off it presses the spin button instead.</summary>
    private void BackButtonClick()
    {
        AnalyticsWrapper.TrackSpinEnd("button_back");
        StopAutoSpin();
        // SetButtonsInteractable switches the button off for a spin, so a click arriving then ends
        // here and the player stays at the machine.
        if (!BackButton.Interactable && !DisableSpinOnBackButtonClick)
        {
            IOpenMachine.Instance?.SpinButtonClick();
            return;
        }

        ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);
        UserModel.Instance.SaveToCloud();
    }

    private void MenuButtonClick() => ScreenHolder.Instance.ShowScreen(ScreenPaths.Options);

    private void BuyCreditsButtonClick()
    {
        StopAutoSpin();
        ButtonClicks.Report(this, nameof(BuyCreditsButtonClick));
        ScreenHolder.Instance.ShowScreen(ScreenPaths.Shop);
    }

    private void PigyButtonClick()
    {
        SoundModelNew.Instance?.Play(SoundIds.Click);
        if (!PiggyTopListaComponent.IsAwake)
        {
            ShowPiggyNote();
            return;
        }

        StopAutoSpin();
        AnalyticsWrapper.TrackButtonClick($"{GetType().Name}/{nameof(PigyButtonClick)}");
        ShowPiggy();
    }

    private void ShowPiggyNote()
    {
        // At least 1, since the caller has ruled out an awake piggy: 3 fills of 5 leave 2.
        var left = PiggyTopListaComponent.FillsToWake - Profile.CreditsInPiggyBankCount;
        piggySpinNoteText.Text = $"Spin {left} more {(left == 1 ? "time" : "times")} to activate the piggy bank!";
        piggySpinNote.Active = true;
        // Without this, clicks at 0 and 4 seconds would close the note at 5 instead of 9.
        m_NoteEnd?.Remove();
        m_NoteEnd = CallBackManager.Instance.AddCallBack(NoteSeconds, ClosePiggyNote);
    }

    private void ClosePiggyNote() => piggySpinNote.Active = false;

    private void OnExtraCurrencyClick() => extraCurInfoPanel.ShowHide();
}
