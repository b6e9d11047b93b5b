/*
 * Fills the popup from the server's configuration and sends the player to the store page. The
 * coins are only displayed here; UpdateMediator handles the reward, against the version that the
 * click records.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SystemPopups;

/// <summary>Asks for a newer version and names the coins that it brings, if any.</summary>
[ScreenViewPath(ScreenPaths.UpdateVersion)]
public sealed class UpdateVersionPopupView : GrowingPopupView
{
    public required Button UpdateButton { get; init; }
    public required Button CloseButton { get; init; }
    public required SceneObject Reward { get; init; }
    public required Label RewardText { get; init; }
    public required LoadExternalTexture Picture { get; init; }

    public override void Init()
    {
        base.Init();
        var config = ServerModel.Instance.CurrentServerConfig;
        // The configured reward is a multiplier of the player's hourly credits: 3 with 10,000 an
        // hour shows 30,000. Zero hides the reward object.
        var reward = config.UpdateReward * ProfileHelper.GetIncomecHourlyCreditsBasic();
        Reward.Active = reward > 0;
        RewardText.Text = $"{reward:N0}";
        Picture.SetTextureAsych(config.UpdateUrlPicture); // the default one shows until it is there
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        UpdateButton.OnClick(this, UpdateButtonClick);
        CloseOn(CloseButton);
    }

    private void UpdateButtonClick()
    {
        // Stores the running and the required version in the profile before the player leaves for
        // the store; TryToShowRewardFromUpdate later compares the running version with that
        // record.
        UpdateMediator.Instance.OnUpdateButtonClick();
        World.Current.Outside.Desktop.OpenUrl(SettingsConstats.StoreUrl);
        ScreenHolder.Instance.CloseLastPopup();
    }
}
