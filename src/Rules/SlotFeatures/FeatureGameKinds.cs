using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

public sealed class TigersFeatureGameData : FeatureGameData
{
    public int FeatureSymbol = -1;
    public List<GameTypesData> GameTypes = [];

    /// <summary>One of the bonus games to choose from.</summary>
    public sealed class GameTypesData
    {
        public int NumberOfSpins;
        public float WantedMultiplayerEachLowMin;
        public float WantedMultiplayerEachLowMax;
        public int WinsCountLow;
        public float WantedMultiplayerEachHeightMin;
        public float WantedMultiplayerEachHeightMax;
        public int WinsCountHeight;

        /// <summary>Symbols that turn wild in this game.</summary>
        public List<int> FeatureItems = [];
    }
}

/// <summary>So many bonus symbols bring so many free spins, whose wins may be multiplied.</summary>
public abstract class MultipliedSpinsGameData : FeatureGameData
{
    public int BonusSymbolType;
    public List<BonusSpinsDef> BonusSpins = [];
    public List<MultiplierChance> MultiplierChances = [];

    /// <summary>What every line of a free spin pays more than the pay table says.</summary>
    public virtual float WinFactor => 1;

    public sealed class BonusSpinsDef
    {
        public int FreeSpins;
        public int BonusCount;
        public float PercentageChance;
    }

    public sealed class MultiplierChance
    {
        public float Multiplier;
        public float PercentageChance;
    }
}

public sealed class DeepSeaFeatureGameData : MultipliedSpinsGameData
{
    public override float WinFactor => 2;
}

public sealed class JewelleryFeatureGameData : MultipliedSpinsGameData;

public sealed class LuckyFeatureGameData : FeatureGameData
{
    /// <summary>Starts the free spins.</summary>
    public int BonusSymbolType;

    /// <summary>Comes in the free spins, and stays.</summary>
    public int WildSymbolType;
    public List<BonusSpinsDef> BonusSpins = [];
    public List<DesiredWilds> WildsDefinition = [];

    public sealed class BonusSpinsDef
    {
        public int FreeSpins;
        public int BonusCount;
    }

    public sealed class DesiredWilds
    {
        public int DesiredWildCount;
        public float Chance;
        public double Multiplier;
        public List<int> SpinsCount = [];
    }
}

public sealed class AphroditeFeatureGameData : FeatureGameData
{
    public List<JackpotBetInfo> JackpotInfos = [];

    public sealed class JackpotBetInfo
    {
        public int RequiredWildCount;
        public double JackpotPercentage;
        public float Chance;
        public List<int> SpinsCount = [];
    }
}
