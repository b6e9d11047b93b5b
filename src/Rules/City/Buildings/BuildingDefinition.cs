using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.City;

/// <summary>An entry of the catalogue. Entries of several classes may share an id: each adds a behaviour to the same building.</summary>
public abstract class ABuildingDefinition(string id)
{
    public string _BuildingDefinitionId = id;
}

/// <summary>A building or a decoration as the shop sells it, with its prices in gems.</summary>
public sealed class BuildingDefinition : ABuildingDefinition
{
    private const int PriceDigits = 2;
    private const long LowestUpgradePrice = 100;

    public LayerDimension.LayerID _LayerDimensionId;

    /// <summary>The template of each look, by the level at which it begins.</summary>
    public List<ProbabilityItem<string>> _PrefabsByBuildingLevel;
    public List<Currency> _BuildingBasePrice = [];
    public string _SpriteIcon;
    public string _Tittle;

    /// <summary>Takes the hours of a cycle as {0} and its coins as {1}.</summary>
    public string _Description;

    /// <summary>How many the city may hold at once.</summary>
    public int _TimesBuy;
    public int _MaxLevel;
    public Category _Category;
    public bool _CanSell;
    public bool _DynamicPrice;
    public InfoboxType _InfoboxType;
    public int _UnlockOnPlayerLevel;
    public bool _ShowInShop;
    public bool _CanPromo;

    /// <summary>How many steps of the price curve the purchase takes at once; upgrades go on from there.</summary>
    public int _BaseLevel;

    /// <summary>The ruin that has to be repaired first; none for most.</summary>
    public BuildingDestroyed? _BuildingDestroyed;
    public double _MultiplicatorCoef;

    public BuildingDefinition(
        string BuildingDefinitionId,
        Category category,
        LayerDimension.LayerID layerDimensionId,
        List<ProbabilityItem<string>> prefabsByBuildingLevel,
        string spriteIcon,
        string tittle,
        string description,
        int unlockOnPlayerLevel,
        int timesBuy,
        int maxLevel,
        long extraCurrency1,
        long extraCurrency2,
        bool dynamicPrice,
        InfoboxType infoboxType,
        bool showInShop,
        bool canSell,
        BuildingDestroyed? buildingDestroyed,
        bool canPromo,
        double multiplicatorCoef,
        int baseLevel)
        : base(BuildingDefinitionId)
    {
        _Category = category;
        _LayerDimensionId = layerDimensionId;
        _PrefabsByBuildingLevel = prefabsByBuildingLevel;
        _SpriteIcon = spriteIcon;
        _Tittle = tittle;
        _Description = description;
        _UnlockOnPlayerLevel = unlockOnPlayerLevel;
        _TimesBuy = timesBuy;
        _MaxLevel = maxLevel;
        _DynamicPrice = dynamicPrice;
        _InfoboxType = infoboxType;
        _ShowInShop = showInShop;
        _CanSell = canSell;
        _BuildingDestroyed = buildingDestroyed;
        _CanPromo = canPromo;
        _MultiplicatorCoef = multiplicatorCoef;
        _BaseLevel = baseLevel;
        if (extraCurrency1 != 0)
            _BuildingBasePrice.Add(new(CurrencyID.EXTRA_CURRENCY_1, extraCurrency1, discount: false, oldValue: 0));
        if (extraCurrency2 != 0)
            _BuildingBasePrice.Add(new(CurrencyID.EXTRA_CURRENCY_2, extraCurrency2, discount: false, oldValue: 0));
    }

    public enum Category
    {
        BuildingWestern = 0,
        BuildingAmusement = 1,
        BuildingChinatown = 2,
        BuildingFuturistic = 3,
        DecorationDefault = 4,
        BestOf = 5,
        NoDisplayedAtShop = 6,
    }

    public enum InfoboxType
    {
        CLASSIC = 0,
        FIREWORKS = 1,
    }

    public bool IsDecoration => _Category == Category.DecorationDefault;

    /// <summary>The price of a new one, also of the repair of its ruin.</summary>
    public List<Currency> GetBuildingPrice()
    {
        var sum = 0.0;
        for (var i = 0; i < _BaseLevel; i++)
            sum += PriceStep(i);
        return ToPay(sum);
    }

    /// <summary>The price of the way from a level to the next one.</summary>
    public List<Currency> GetBuildingUpgradePrice(int buidingCurrentLevel, int pointerOffset = 0) =>
        ToPay(Math.Max(LowestUpgradePrice, (long)PriceStep(buidingCurrentLevel + _BaseLevel - 1)));

    /// <summary>The template of a level, or of the ruin.</summary>
    public string GetLook(int level, bool isDestroyed) =>
        isDestroyed && _BuildingDestroyed is { } ruin ? ruin._BuildingDefinitionId : IntervalHelper.GetBaseValue(level, _PrefabsByBuildingLevel);

    // Halves go to the even number here, but away from zero where the sum loses its last digits.
    private double PriceStep(int step) =>
        Math.Round(Math.Pow(_MultiplicatorCoef, step) * _BuildingBasePrice.CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1));

    private static List<Currency> ToPay(double exact)
    {
        var price = (long)MathHelper.RoundToSignificantDigits(exact, PriceDigits);
        var discount = ProfileHelper.GetBooster<BuildingDiscountModificator>();
        var toPay = price;
        discount?.Calculate(ref toPay);
        return [new(CurrencyID.EXTRA_CURRENCY_1, toPay, discount is not null, price)];
    }
}

/// <summary>A building's ruin.</summary>
/// <param name="_BuildingDefinitionId">The template of the ruin.</param>
public sealed record BuildingDestroyed(string _BuildingDefinitionId, bool _FreeRepair, bool _CanReplaceIfDestroyed);

/// <summary>Lets a building pay coins, one cycle after another.</summary>
public sealed class InComeBuildingDefinition(string id, float time, bool readyOnBuild, bool rewardOnlyUserClick, float collectCoef) : ABuildingDefinition(id)
{
    public const long MINIMUM_MULITPLIER_INCOME = 10;
    public const string PREFIX_TIME_ID = "timedCustomCome-";

    /// <summary>Seconds of a cycle.</summary>
    public float _Time = time;

    /// <summary>The first cycle is over at once.</summary>
    public bool _ReadyOnBuild = readyOnBuild;
    public bool _RewardOnlyUserClick = rewardOnlyUserClick;

    /// <summary>Into how many collections the income of a day is divided.</summary>
    public float _CollectCoef = collectCoef;
}

/// <summary>Lets a decoration shoot fireworks at one beat of each interval.</summary>
public sealed class FireworksBuildingDefinition(string id, string type, int synchronization, int timeInterval) : ABuildingDefinition(id)
{
    public const string TYPE_A = "coins";
    public const string TYPE_B = "GameA";

    public string _Type = type;

    /// <summary>Counted from 1.</summary>
    public int _Synchronization = synchronization;
    public int _TimeInterval = timeInterval;
}
