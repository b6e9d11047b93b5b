using System.Globalization;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Store;

/// <summary>The reward of a newly reached tier, a multiple of what the shop's second pack holds.</summary>
public sealed class OneTimeVipModificator : VipModificator
{
    /// <summary>The pack's coins at the level of the last start or purchase.</summary>
    public long Credits5UsdIAPValue { get; private set; }

    public override string Name => "One time";
    public override VipModuleType ModuleType => VipModuleType.OneTime;

    public override void OnInit() => Credits5UsdIAPValue = PurchaseHelper.GetCreditsValueByGameProductId(GameProductIds.SHOP_ITEM_2);

    /// <summary>The coins in short: "1.5M".</summary>
    public override string DisplayValueUI(VipTier tier) => CashShort(GetCredits(tier)).FinalValueString;

    public long GetCredits(VipTier tier) => (long)(tier.GetValue(ModuleType) * Credits5UsdIAPValue);

    /// <summary>From a thousand on with one decimal, halves to the even one.</summary>
    public static FormatInfo CashShort(long cash)
    {
        var (unit, suffix) = (1L, "");
        for (var i = 0; i < StringHelper.Units.Length && cash / unit >= 1_000; i++)
            (unit, suffix) = (1_000 * unit, StringHelper.Units[i..(i + 1)]);
        var value = Math.Round((decimal)cash / unit, 1, MidpointRounding.ToEven);
        return new((long)value, (double)value, value.ToString("0.#", CultureInfo.InvariantCulture) + suffix, suffix, unit);
    }

    public readonly record struct FormatInfo(long FinalValueLong, double FinalValueDouble, string FinalValueString, string Sufix, long Unit);
}
