/*
 * Asks for consent and reports to analytics how the screen was left. The accept and close buttons
 * both end in Leave, which marks the profile, closes the screen and then calls the opener back.
 * The other three buttons open the matching page of GoodToKnowView and leave this screen open.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Player;

namespace Velmarin.Game.SystemPopups;

/// <summary>The consent screen of the first start. Only its two buttons leave it, and both record it as shown.</summary>
[ScreenViewPath("GDPRScreenView")]
public sealed class GDPRScreenView : ScreenView
{
    public required Button CloseButton { get; init; }
    public required Button AcceptButton { get; init; }
    public required Button GDPRButton { get; init; }
    public required Button TermsOfServiceByutton { get; init; }
    public required Button PrivacyPolicyButton { get; init; }

    /// <summary>Set by the opener.</summary>
    public Action? onCloseAction { get; set; }

    public override void Init()
    {
        base.Init();
        AnalyticsWrapper.TrackGDPR("impression");
    }

    /// <summary>
    /// Refuses ordinary closing, which is why Leave has to force it.
    /// </summary>
    public override bool CanClose() => false;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        AcceptButton.OnClick(() => Leave("accept_button_pressed"));
        CloseButton.OnClick(() => Leave("close_button_pressed"));
        GDPRButton.OnClick(() => GoodToKnowView.Open(GoodToKnowPage.Data));
        TermsOfServiceByutton.OnClick(() => GoodToKnowView.Open(GoodToKnowPage.Terms));
        PrivacyPolicyButton.OnClick(() => GoodToKnowView.Open(GoodToKnowPage.Privacy));
    }

    private void Leave(string action)
    {
        PlayerProfile.Current.GDPRShown = true;
        PlayerProfile.MarkChanged();
        AnalyticsWrapper.TrackGDPR(action);
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
        // Runs last, so whatever the opener does next finds the profile marked and the close
        // already requested; without an opener's action nothing follows.
        onCloseAction?.Invoke();
    }
}
