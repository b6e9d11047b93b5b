/*
 * Fills one row that names a VIP module and shows what it is worth, either at rest or counting up.
 * Init turns the row on and writes its name, so it goes before ShowValue, which replaces the value
 * with a count from one tier to another. Values works out both ends of that count, the suffix and
 * the closing text.
 */
using Velmarin.Game.Foundation;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Lobby;

/// <summary>A row with a part of the game and what the VIP tier does for it.</summary>
public sealed class ModuleValueDisplayUI : Component
{
    private const float RestingSize = 20;
    private const float GrownSize = 25;
    private const float Waits = 1.5f;
    private const float Counts = 0.5f;
    private static readonly Rgba Better = Rgba.Hex("#7CFF4F");

    public required Label nameText { get; init; }
    public required TextHelper valueText { get; init; }

    public void Init(string name, string value)
    {
        Object.Active = true;
        nameText.Text = name.ToUpperInvariant();
        valueText.SetText(value);
    }

    /// <summary>Counts from what one tier gives to what the next one does; then the value is green and larger.</summary>
    public void ShowValue(VipModificator module, VipTier prev, VipTier toReward, float delay)
    {
        // A count from an earlier call may still run. Both the sequence and the text's own tween
        // stop first, or they would write over the new start value.
        Tweens.Kill(this);
        valueText.StopTweeen();
        var (first, last, suffix, text) = Values(module, prev, toReward);
        valueText.SetSuffix(suffix);
        valueText.SetNumber(first);
        var label = valueText.Text!;
        (label.Color, label.Size) = (Rgba.White, RestingSize);
        // With a delay of 0 the number starts to climb at 1.5 s, arrives at 2 s, and gives way to
        // the closing text at 2.1 s.
        var start = delay + Waits;
        Tweens.Sequence().Target(this)
            .CallAt(start, () => valueText.SetNumberWithAnimation(last, Counts))
            .Insert(start, label.ColorTo(Better, 1))
            .Insert(start, label.FontSizeTo(GrownSize, 0.1f).Ease(Ease.OutBack))
            .CallAt(start + Counts + 0.1f, () => valueText.SetText(text));
    }

    protected override void HandleDestroyed()
    {
        Tweens.Kill(this);
        base.HandleDestroyed();
    }

    // Coins count in the unit in which they begin.
    private static (long First, long Last, string Suffix, string Text) Values(VipModificator module, VipTier prev, VipTier toReward)
    {
        if (module is OneTimeVipModificator coins)
        {
            var (first, last) = (OneTimeVipModificator.CashShort(coins.GetCredits(prev)), OneTimeVipModificator.CashShort(coins.GetCredits(toReward)));
            // Both ends need one unit to count between. From 500 in thousands to 2 in millions,
            // the last value becomes 2 * 1,000,000 / 1,000 = 2000 thousands. A start of 0 has no
            // unit worth keeping, so the last one's is taken.
            var unit = first.Sufix == last.Sufix || first.FinalValueLong == 0 ? last : first;
            return (first.FinalValueLong, (long)(last.FinalValueDouble * last.Unit / unit.Unit), unit.Sufix, last.FinalValueString);
        }

        var percent = Percent(toReward);
        return (Percent(prev), percent, "%", percent + "%");

        // A half goes to the even neighbour: 0.125 gives 12, 0.375 gives 38.
        long Percent(VipTier tier) => (long)Math.Round(100 * tier.GetValue(module.ModuleType), MidpointRounding.ToEven);
    }
}
