using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>The coins of a purchase, and what the VIP tier added.</summary>
[ScreenViewPath("PurchaseRewardPopup")]
public sealed class PurchaseRewardPopupView : RewardPopupView
{
    private float claimY;

    /// <summary>Only for coins that a tier has raised; without it the claim button moves up.</summary>
    public required VipPopupIntegrationUI VipPopupIntegrationUI { get; init; }
    public required float ClaimYWithoutVip { get; init; }

    /// <param name="totalCreditsPurchased">With the bonus.</param>
    /// <param name="vipModificator">The bonus that is in it; none when nothing was added.</param>
    /// <param name="title">Empty: none.</param>
    public void SetParams(long totalCreditsPurchased, VipModificator? vipModificator, string title)
    {
        Show(totalCreditsPurchased, title, unlocksLate: false);
        VipPopupIntegrationUI.Object.Active = vipModificator is not null;
        var claim = ClaimButton.Object;
        claim.LocalPosition = claim.LocalPosition with { Y = vipModificator is null ? ClaimYWithoutVip : claimY };
        if (vipModificator is not null)
            VipPopupIntegrationUI.Init(totalCreditsPurchased, Claim, CountedAfter, overrideModificator: vipModificator);
    }

    public void SetParams(long totalCreditsPurchased, string title) => SetParams(totalCreditsPurchased, null, title);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        claimY = ClaimButton.Object.LocalPosition.Y;
    }

    private void Claim()
    {
        ButtonClicks.Report(this, nameof(ClaimButtonClick));
        ClaimButtonClick();
    }
}

/// <summary>The gems of a purchase.</summary>
[ScreenViewPath("PurchaseExtraCurrencyRewardPopup")]
public sealed class PurchaseExtraCurrencyRewardPopupView : RewardPopupView
{
    public void SetParams(long creditsPurchased) => Show(creditsPurchased, unlocksLate: creditsPurchased > 0);
}

/// <summary>Coins with a title of their own.</summary>
[ScreenViewPath("NewEconomyBonusPopup")]
public sealed class NewEconomyBonusPopup : RewardPopupView
{
    public void SetParams(long creditsPurchased, string title) => Show(creditsPurchased, title, unlocksLate: creditsPurchased > 0);
}

/// <summary>Thanks for an update; the reward is paid when it is claimed.</summary>
[ScreenViewPath(ScreenPaths.UpdateReward)]
public sealed class UpdateRewardScreenView : RewardPopupView
{
    public override void Init()
    {
        base.Init();
        Show(ServerModel.Instance.CurrentServerConfig.UpdateReward * ProfileHelper.GetIncomecHourlyCreditsBasic());
    }

    protected override void ClaimButtonClick()
    {
        base.ClaimButtonClick();
        UpdateMediator.Instance.OnCollectRewardClick();
    }
}
