/*
 * Hands the typed line to RewardLayerCode.Answer and shows the text that comes back, or a refusal
 * when it gives null. Submitting the field clicks the send button, so both ways run one handler.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;

namespace Velmarin.Game.SystemPopups;

/// <summary>Takes a code from the player. Only the one for the reward layer is valid, and the player is told so.</summary>
[ScreenViewPath("ServiceKeyPopup")]
public sealed class ServiceKeyView : PopupView
{
    public required Button CloseButton { get; init; }
    public required Button SendButton { get; init; }
    public required InputField Inputfield { get; init; }
    public required Label MessageText { get; init; }

    public override void Init()
    {
        base.Init();
        Inputfield.Text = MessageText.Text = "";
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Inputfield.Focused = true;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseButton.OnClick(this, OnCloseButtonClick);
        SendButton.OnClick(this, OnSendButtonClick);
        Inputfield.Changed.Add(_ => MessageText.Text = ""); // it spoke of another code
        Inputfield.Submitted.Add(_ => SendButton.Click());
    }

    private void OnCloseButtonClick()
    {
        ScreenHolder.Instance.CloseLastPopup();
    }

    private void OnSendButtonClick()
    {
        // Any line whose first word is the code's name, in any letter case, gets an answer. An
        // unknown second word is thus answered with the list of accepted words and the click
        // sound, not refused.
        if (RewardLayerCode.Answer(Inputfield.Text) is { } answer)
        {
            SoundModelNew.Instance?.Play(SoundIds.Click);
            MessageText.Text = answer;
            return;
        }

        SoundModelNew.Instance?.Play(UiSounds.Refused);
        // Blank input lands here too, as it splits into no words; just the message differs.
        MessageText.Text = string.IsNullOrWhiteSpace(Inputfield.Text) ? "Please enter a code." : "This code is not valid.";
        Inputfield.Focused = true; // to mend it
    }
}
