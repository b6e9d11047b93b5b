/*
 * Lets the player pick a number of stars and sends the choice one of two ways. Up to three stars,
 * the later button, the close button and the back key all end in Refuse; more stars ask the
 * platform for a review and end in RateButtonClick. Both ends tell the mediator, when there is
 * one, and force the popup closed.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Game.SystemPopups;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Lobby;

/// <summary>Asks for stars. Many lead on to the store's review, few count as a refusal.</summary>
[ScreenViewPath(ScreenPaths.RateUs)]
public sealed class RateUsPopupView : PopupView
{
    private const int FewStars = 3;
    private const float TestSeconds = 2;

    private int rateValue;

    public required Button CloseButton { get; init; }
    public required Button LaterButton { get; init; }
    public required Button SubmitButton { get; init; }

    /// <summary>One for each count of stars, from 1.</summary>
    public required Button[] StarButtons { get; init; }

    /// <summary>The lit stars.</summary>
    public required ImageGraphic[] Stars { get; init; }

    public override void Init()
    {
        base.Init();
        // All stars start lit, so submitting without a tap sends the full count.
        Choose(Stars.Length);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.LocalPosition = Vector3.Zero;
        Panel.PopIn().OnEnd(FadeInComplete);
    }

    /// <summary>
    /// Ordinary closing is refused, which is why both endings pass forceClose.
    /// </summary>
    public override bool CanClose() => false;

    public override void NavigationBackClicked() => CloseButton.Click();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseButton.OnClick(this, Refuse, nameof(NavigationBackClicked));
        LaterButton.OnClick(this, Refuse, "LaterButtonClick");
        SubmitButton.Clicked.Add(SubmitRate);
        for (var i = 0; i < StarButtons.Length; i++)
        {
            // The handlers run after the loop and would all share i, so each captures its own
            // copy: the button at index 3 chooses 4.
            var value = i + 1;
            StarButtons[i].OnClick(() => Choose(value));
        }
    }

    private void Choose(int value)
    {
        rateValue = value;
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].Enabled = i < value;
    }

    private void SubmitRate()
    {
        // Exactly 3 still counts as few; 4 is the first value that reaches the review.
        if (rateValue <= FewStars)
        {
            LaterButton.Click();
            return;
        }

        SoundModelNew.Instance?.Play(SoundIds.Click);
        // Stored before the request, so the mark stays even when the review fails or is never
        // answered.
        World.Current.Storage.Secret.Set("app_rated", 1);
        var review = World.Current.Outside.Review;
        review.Request(error =>
        {
            if (error == ReviewError.None)
                review.Launch(_ => RateButtonClick());
            else
                RateButtonClick();
        });
    }

    /// <summary>A failed review counts as a rating too: the player was willing.</summary>
    private void RateButtonClick()
    {
        if (!IsOpened)
            return; // the answer came after the player had left
        Reports.ButtonClicked.Dispatch("RateUsPopupView/RateButtonClick");
        RateUsMediator.Instance?.RateClicked();
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
    }

    /// <summary>Automatic tests go on by themselves.</summary>
    private void FadeInComplete()
    {
        QelSoundController.PlayMoney();
        if (LevelEngineBoss.Instance is not { IS_AUTO_TEST_MODE: true })
            return;
        CallBackManager.Instance.AddCallBack(TestSeconds, CloseButton.Click);
        // The extra 0.1 seconds let the popup close before spinning starts.
        CallBackManager.Instance.AddCallBack(TestSeconds + 0.1f, () => MasterEngine.Instance?.StartAutoSpin());
    }

    private static void Refuse()
    {
        RateUsMediator.Instance?.NeverClicked();
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
    }
}
