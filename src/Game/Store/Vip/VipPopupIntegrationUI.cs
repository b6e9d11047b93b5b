using Velmarin.Game.Foundation;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Store;

/// <summary>
/// Part of the popups that pay something: what the player's VIP tier added, beside a strip of tiers. It also binds the popup's
/// buttons.
/// </summary>
public sealed class VipPopupIntegrationUI : Component
{
    private const float CountSeconds = 0.4f;

    public required BottomBarInfo bottomBarInfo { get; init; }

    /// <summary>Takes the other's place when an advert may double the reward.</summary>
    public BottomBarInfo? bottomBarInfoDouble { get; init; }
    public Button? doubleButton { get; init; }

    /// <summary>From the highest tier to the lowest.</summary>
    public TierInfoUI[] tierInfoUI { get; init; } = [];

    /// <summary>Shows a reward that includes the bonus; without a modificator it is the shop's.</summary>
    /// <param name="countedAfter">Seconds until the popup's own amount stands: the parts stand with it and don't tell it before.</param>
    public void Init(
        long totalCredits, Action onClaimClick, float countedAfter, bool canDouble = false, VipModificator? overrideModificator = null, Action? onDoubleClick = null)
    {
        var vipService = VipService.Instance!;
        var vipModificator = overrideModificator ?? ModificatorService.Instance!.Get<ShopVipModificator>()!;
        ShowTiers(vipService, vipModificator);
        canDouble &= bottomBarInfoDouble is not null;
        Fill(canDouble ? bottomBarInfoDouble! : bottomBarInfo, totalCredits, vipModificator, onClaimClick, countedAfter - CountSeconds);
        if (canDouble && onDoubleClick is not null)
            Bind(doubleButton, onDoubleClick);
        bottomBarInfo.Holder.Active = !canDouble;
        if (bottomBarInfoDouble is not null)
            bottomBarInfoDouble.Holder.Active = canDouble;
    }

    private void ShowTiers(VipService vipService, VipModificator vipModificator)
    {
        var tiers = vipService.VipTiers;
        var start = vipService.GetFirstTierOfStrip(tierInfoUI.Length);
        for (var i = 0; i < tierInfoUI.Length && start + i < tiers.Length; i++)
            tierInfoUI[^(i + 1)].Show(tiers[start + i], vipModificator, isOwn: start + i == vipService.SelectedTierIndex);
    }

    private static void Fill(BottomBarInfo bar, long total, VipModificator vipModificator, Action claim, float delay)
    {
        Bind(bar.ClaimButton, claim);
        var tier = vipModificator.CurrentTier;
        if (bar.VipBadge is not null)
            bar.VipBadge.Sprite = World.Current.Resources.Sprite(tier.Icon);
        bar.VipStatusLabel.Text = $"VIP {tier.Name.ToUpperInvariant()} BONUS";
        var credits = vipModificator.GetBaseCreditsFromTotal(total);
        Count(bar.BaseCredits, credits);
        Count(bar.BonusCredits, vipModificator.CalculateBonusOnly(credits));
        Count(bar.TotalCredits, total);

        void Count(TextHelper? text, long amount)
        {
            text?.SetNumber(0);
            text?.SetNumberWithAnimation(amount, CountSeconds, delay);
        }
    }

    private static void Bind(Button? button, Action click)
    {
        button?.Clicked.Clear();
        button?.Clicked.Add(click);
    }

    public sealed class BottomBarInfo
    {
        /// <summary>Shown while this bar is the one in use.</summary>
        public required SceneObject Holder { get; init; }
        public required TextHelper BaseCredits { get; init; }
        public required TextHelper BonusCredits { get; init; }

        /// <summary>None where the popup counts its amount itself.</summary>
        public TextHelper? TotalCredits { get; init; }
        public ImageGraphic? VipBadge { get; init; }
        public required Label VipStatusLabel { get; init; }
        public required Button ClaimButton { get; init; }
    }

    /// <summary>A tier of the strip. The own one stands out.</summary>
    public sealed class TierInfoUI
    {
        public required Label TierNameText { get; init; }
        public required Label TierPercentageText { get; init; }
        public required ImageGraphic VipBadge { get; init; }
        public required SceneObject OnSelected { get; init; }
        public required TierTextLook Look { get; init; }

        public void Show(VipTier tier, VipModificator vipModificator, bool isOwn)
        {
            VipBadge.Sprite = World.Current.Resources.Sprite(tier.Icon);
            TierNameText.Text = tier.Name.ToUpperInvariant();
            TierPercentageText.Text = vipModificator.DisplayValueUI(tier);
            OnSelected.Active = isOwn;
            TierNameText.Style = isOwn ? Look.OwnName : Look.Name;
            TierPercentageText.Style = isOwn ? Look.Own : Look.Value;
        }
    }

    /// <summary>Text styles of a tier: the own one stands on gold.</summary>
    public sealed record TierTextLook(TextStyle Name, TextStyle Value, TextStyle OwnName, TextStyle Own);
}
