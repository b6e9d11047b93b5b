using System.Globalization;

namespace Velmarin.Rules.Balance;

/// <summary>Multiplies the rewards of one part of the game by the player's VIP tier. Halves go to the even coin.</summary>
public abstract class VipModificator : IModificator
{
    /// <summary>The tier that counts; set by the VIP service.</summary>
    public VipTier CurrentTier { get; set; } = VipTierTable.All[0];

    public virtual string Name => "NonDefined";
    public virtual VipModuleType ModuleType => VipModuleType.Non;
    public double Multiplier => CurrentTier.GetValue(ModuleType);

    public void Init(VipTier tier)
    {
        CurrentTier = tier;
        OnInit();
    }

    /// <summary>The player has started, or bought something.</summary>
    public virtual void OnInit()
    {
    }

    /// <summary>The bonus of a tier as a text: "+25%".</summary>
    public virtual string DisplayValueUI(VipTier tier) =>
        "+" + MathF.Round((float)(tier.GetValue(ModuleType) - 1) * 100, MidpointRounding.ToEven).ToString("0", CultureInfo.InvariantCulture) + "%";

    public string DisplayValueUI() => DisplayValueUI(CurrentTier);

    public void Calculate(ref long credits, VipTier tier) => credits = Round(tier.GetValue(ModuleType) * credits);

    public void Calculate(ref long credits) => Calculate(ref credits, CurrentTier);

    public long CalculateReturn(long credits) => Round(Multiplier * credits);

    /// <summary>What the tier adds to the amount.</summary>
    public long CalculateBonusOnly(long credits) => CalculateReturn(credits) - credits;

    /// <summary>The amount before the bonus. Its own bonus may differ by a coin from what was paid.</summary>
    public long GetBaseCreditsFromTotal(long totalCredits) => Round(totalCredits / Multiplier);

    private static long Round(double credits) => (long)Math.Round(credits, MidpointRounding.ToEven);
}

/// <summary>What a purchase gives.</summary>
public sealed class ShopVipModificator : VipModificator
{
    public override string Name => "Shop";
    public override VipModuleType ModuleType => VipModuleType.Shop;
}

/// <summary>The city's income.</summary>
public sealed class BuildingsVipModificator : VipModificator
{
    public override string Name => "Buildings";
    public override VipModuleType ModuleType => VipModuleType.Buildings;
}

/// <summary>The reward of a new level.</summary>
public sealed class LevelUpVipModificator : VipModificator
{
    public override string Name => "Level Up";
    public override VipModuleType ModuleType => VipModuleType.LevelUp;
}

/// <summary>The prizes of the lucky wheel.</summary>
public sealed class WheelMultiplierVipModificator : VipModificator
{
    public override string Name => "City Wheel";
    public override VipModuleType ModuleType => VipModuleType.WheelMultiplier;
}
