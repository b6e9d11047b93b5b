/*
 * Draws the way from the current tier to the next: two badges with names, the points as text, and
 * a bar that fills from empty. All of it is read from the service when Show is called, so a later
 * change of the spend needs another call.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Lobby;

/// <summary>The player's tier, the next one, and the points on the way there.</summary>
public sealed class VipProgress : Component
{
    private const float FillSeconds = 0.7f;

    public required ImageGraphic CurrentBadge { get; init; }
    public required Label CurrentTierName { get; init; }
    public required ImageGraphic NextBadge { get; init; }
    public required Label NextTierName { get; init; }
    public required Label ProgressText { get; init; }
    public required ImageGraphic ProgressValue { get; init; }

    /// <summary>The name's look for each tier; without them the current name keeps its own.</summary>
    public required IReadOnlyList<TextStyle> NameStyles { get; init; }
    public bool KeepsStyle { get; init; }

    public void Show(VipService vipService)
    {
        var (current, next) = (vipService.GetCurrentTier(), vipService.GetNextTier());
        Show(current, CurrentBadge, CurrentTierName);
        Show(next, NextBadge, NextTierName);
        // Styles are found by the tier's index, so the list must reach as far as the tiers do.
        // KeepsStyle spares the current name alone.
        if (!KeepsStyle)
            CurrentTierName.Style = NameStyles[vipService.IndexOf(current)];
        NextTierName.Style = NameStyles[vipService.IndexOf(next)];

        // Equal cumulative prices mean that no higher tier is left. The bar is then full, and no
        // division takes place.
        var isLast = next.PriceCumulative == current.PriceCumulative;
        ProgressText.Text = isLast ? "Max" : $"{Points(vipService.TotalSpend)}/{Points(next.PriceCumulative)}";
        Tweens.Kill(ProgressValue);
        ProgressValue.FillAmount = 0;
        // The cast comes before the division, as whole numbers would give 0 until the goal is met:
        // 300 of 1200 fills 0.25. The share counts from zero spend, not from the current tier's
        // price.
        ProgressValue.FillTo(isLast ? 1 : (float)vipService.TotalSpend / next.PriceCumulative, FillSeconds).Delay(0.3f).Ease(Ease.OutCubic);
    }

    private static void Show(VipTier tier, ImageGraphic badge, Label name)
    {
        badge.Sprite = World.Current.Resources.Sprite(tier.Icon);
        name.Text = tier.Name.ToUpperInvariant();
    }

    /// <summary>
    /// Convert changes the number in place; without the service or the modificator the plain spend
    /// is formatted.
    /// </summary>
    private static string Points(int spend)
    {
        double points = spend;
        ModificatorService.Instance?.Get<VipPointsModificator>()?.Convert(ref points);
        return StringHelper.FormatCurrency(points, prefix: false);
    }
}
