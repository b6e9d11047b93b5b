using Velmarin.Game.Foundation;
using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Game.SystemPopups;

/// <summary>Points to another game of the house.</summary>
[ScreenViewPath(ScreenPaths.CrossPromo)]
public sealed class CrossPromoPopupView : PopupView
{
    private CrossPromoAppVO? m_CrossPromoApp;

    public required Button InstallButton { get; init; }
    public required Button LaterButton { get; init; }
    public required Label RewardText { get; init; }
    public required LoadExternalTexture Picture { get; init; }

    /// <summary>Called by the opener, each time: without a game there is nothing to show.</summary>
    public void SetParams(CrossPromoAppVO app)
    {
        m_CrossPromoApp = app;
        RewardText.Text = StringHelper.FormatCurrency(app.LastServerReward, prefix: false);
        Picture.SetTextureAsych(app.LastServerPictureURL);
        CrossPromo.TrackShowCross(app);
    }

    public override void FadeIn()
    {
        Panel.PopIn();
        base.FadeIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        InstallButton.OnClick(InstallButtonClick);
        LaterButton.OnClick(LaterButtonClick);
    }

    private void InstallButtonClick()
    {
        if (m_CrossPromoApp is { } app)
        {
            app.InstallAccepted = true;
            UserModel.Instance.SaveProfile();
            World.Current.Outside.Desktop.OpenUrl(app.UrlCustomLink.Length > 0 ? app.UrlCustomLink : SettingsConstats.StoreUrlOf(app.PackageName));
        }

        ScreenHolder.Instance.CloseLastPopup();
    }

    private void LaterButtonClick()
    {
        ScreenHolder.Instance.CloseLastPopup();
    }
}
