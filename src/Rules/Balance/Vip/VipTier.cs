namespace Velmarin.Rules.Balance;

/// <summary>What a VIP tier multiplies.</summary>
public enum VipModuleType { Non = 0, Shop = 1, Buildings = 2, LevelUp = 3, OneTime = 4, WheelMultiplier = 5 }

/// <summary>A step of the VIP programme.</summary>
public sealed class VipTier
{
    /// <summary>The badge, by its picture's path.</summary>
    public required string Icon { get; init; }
    public required string Name { get; init; }

    /// <summary>Reached when the player has spent this much, in whole units of currency.</summary>
    public required int PriceCumulative { get; init; }
    public IReadOnlyList<VipValueByModule> Values { get; init; } = [];

    /// <summary>The multiplier: 1.25 gives a quarter more. What a tier doesn't mention stays as it is.</summary>
    public double GetValue(VipModuleType moduleType)
    {
        foreach (var value in Values)
        {
            if (value.ModuleType == moduleType)
                return value.Value;
        }

        return 1;
    }

    public readonly record struct VipValueByModule(VipModuleType ModuleType, double Value);
}
