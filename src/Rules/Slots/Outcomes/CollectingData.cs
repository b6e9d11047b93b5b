namespace Velmarin.Rules.Slots;

/// <summary>What a machine's collecting module is tuned with; each module has its own kind.</summary>
public class CollectingData
{
    public ECollectingType Type;
}

public sealed class AphroditeCollectingData : CollectingData
{
    public float ChanceToDropPerCylinder;
    public float ChanceToDisplayPerCylinder;
    public int NumberOfCollectsPerItem = 10;
    public List<SymbolChanceDef> SymbolDropChance = [];

    public sealed class SymbolChanceDef
    {
        public int SymbolType;
        public float Chance;
        public double BetMultiplierSymbolCollected;
    }
}

public sealed class SizzlingJackpotCollectingData : CollectingData
{
    public int MinorSymbol;
    public int MajorSymbol;
    public int GrandSymbol;
}
