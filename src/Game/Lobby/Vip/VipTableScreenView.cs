using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Lobby;

/// <summary>What each VIP tier gives, and the way to the next one.</summary>
[ScreenViewPath(ScreenPaths.VipTable)]
public sealed class VipTableScreenView : GrowingPopupView
{
    private const float ScrollSeconds = 0.35f;

    public required Button CloseButton { get; init; }
    public required Button GoToShopButton { get; init; }
    public required ScrollView VipTableScrollRect { get; init; }

    /// <summary>Width of a tier's column.</summary>
    public required float SizePerTierToSetContentSize { get; init; }

    /// <summary>The columns' heads.</summary>
    public required VipTierTableUI[] tiers { get; init; }

    /// <summary>Row by row: a module's values for all tiers, then the next module's.</summary>
    public required VipModuleTableUI[] subModules { get; init; }
    public required VipProgress Progress { get; init; }

    /// <summary>The name of the screen that opens it goes into the report.</summary>
    public void SetParams(VipService vipService, string openScreen)
    {
        AnalyticsWrapper.TrackVipOpenFromScreen(openScreen);
        var own = vipService.SelectedTierIndex;
        for (var tier = 0; tier < tiers.Length; tier++)
        {
            tiers[tier].Init(vipService.VipTiers[tier], tier == own);
            for (var module = 0; module < vipService.BonusModificators.Length; module++)
            {
                var value = vipService.BonusModificators[module].DisplayValueUI(vipService.VipTiers[tier]);
                subModules[module * tiers.Length + tier].Init(value, tier == own);
            }
        }

        Progress.Show(vipService);
        vipService.RecordTableOpened();
    }

    public override void FadeIn()
    {
        base.FadeIn();
        ShowOwnTier();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
        GoToShopButton.OnClick(this, GoToShop);
    }

    private static void GoToShop()
    {
        AnalyticsWrapper.TrackVipOpenShop();
        ScreenHolder.Instance.ShowScreen(ScreenPaths.Shop);
    }

    // The lower tier beside it stays in view, and what is to be reached.
    private void ShowOwnTier()
    {
        var content = VipTableScrollRect.Content.Rect!;
        var hidden = content.Width - VipTableScrollRect.Object.Rect!.Width;
        var own = Array.FindIndex(subModules, cell => cell.IsSelected);
        VipTableScrollRect.StopMovement();
        Tweens.Kill(content);
        content.AnchoredPosition = content.AnchoredPosition with { X = 0 };
        content.AnchoredTo(content.AnchoredPosition with { X = -Math.Clamp((own - 1) * SizePerTierToSetContentSize, 0, hidden) }, ScrollSeconds)
            .Delay(0.25f).Ease(Ease.OutCubic);
    }
}
