/*
 * Advertises the promo that CrossPromo holds as active. Init fetches it once and keeps it, so the
 * reward, the picture, the tracking and a later click on install all speak of the same app. Both
 * buttons close the popup.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;

namespace Velmarin.Game.SystemPopups;

/// <summary>Points to another game of the house.</summary>
[ScreenViewPath(ScreenPaths.CrossPromo)]
public sealed class CrossPromoPopupView : GrowingPopupView
{
    private CrossPromoAppVO? m_CrossPromoApp;

    public required Button InstallButton { get; init; }
    public required Button LaterButton { get; init; }
    public required Label RewardText { get; init; }
    public required LoadExternalTexture Picture { get; init; }

    public override void Init()
    {
        base.Init();
        m_CrossPromoApp = CrossPromo.Instance.GetActiveLocalPromo();
        // Without an active promo the popup still opens, with a reward of 0 and an empty picture
        // address.
        RewardText.Text = StringHelper.FormatCurrency(m_CrossPromoApp?.LastServerReward ?? 0, prefix: false);
        Picture.SetTextureAsych(m_CrossPromoApp?.LastServerPictureURL ?? "");
        CrossPromo.TrackShowCross(m_CrossPromoApp);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        InstallButton.OnClick(InstallButtonClick);
        LaterButton.OnClick(LaterButtonClick);
    }

    private void InstallButtonClick()
    {
        // With no promo there is nothing to install, and the click only closes the popup.
        if (m_CrossPromoApp is { } app)
        {
            // Acceptance is noted in the promo and the profile marked as changed before the
            // browser opens.
            app.InstallAccepted = true;
            PlayerProfile.MarkChanged();
            SpecialOfferManager.Instance.CancelAllContinueActions();
            // A custom link wins; only when it is empty is the store address built from the
            // package name.
            World.Current.Outside.Desktop.OpenUrl(app.UrlCustomLink.Length > 0 ? app.UrlCustomLink : SettingsConstats.StoreUrlOf(app.PackageName));
        }

        ScreenHolder.Instance.CloseLastPopup();
    }

    private void LaterButtonClick()
    {
        ScreenHolder.Instance.CloseLastPopup();
    }
}
