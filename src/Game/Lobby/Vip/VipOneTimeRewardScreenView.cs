/*
 * Shows the coins of a newly reached tier and lets the player claim them. SetParams has to run
 * before the button is pressed: it supplies the service and settles whether a claim is still open.
 * The click then starts the coins' flight, closes the popup and reports the tier.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Store;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Lobby;

/// <summary>Pays the coins that a new VIP tier brings, once for each tier.</summary>
[ScreenViewPath(ScreenPaths.VipReward)]
public sealed class VipOneTimeRewardScreenView : RewardPopupView
{
    private VipService vipService = null!;
    private bool isClaimed;

    public required Label StatusText { get; init; }
    public required ImageGraphic Badge { get; init; }

    public void SetParams(VipService service)
    {
        (vipService, isClaimed) = (service, !service.CanClaimNewTierReward());
        var tier = service.GetTierAfterClaim();
        Show(service.GetNewTierReward());
        StatusText.Text = tier.Name.ToUpperInvariant();
        Badge.Sprite = World.Current.Resources.Sprite(tier.Icon);
    }

    protected override void ClaimButtonClick()
    {
        if (isClaimed)
            return;
        // Set before anything else happens, so a second click while the popup closes ends at the
        // check above.
        isClaimed = true;
        EffectHelper.Instance?.FlyToBalance(GiftBook.TakeVipReward(vipService), Vector3.Zero);
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
        AnalyticsWrapper.TrackVipClaim(vipService.GetTierToClaimReward());
    }
}
