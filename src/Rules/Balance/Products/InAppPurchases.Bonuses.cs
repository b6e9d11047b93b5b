using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Balance;

// Wheels, the joker friend and free spins: the same for every test group.
public partial class InAppPurchases
{
    /// <summary>Where a new player's first spins of the lucky wheel stop.</summary>
    private static readonly int[] FirstWheelStops = [1, 5, 3, 2];

    private List<WheelDefinition>? _wheelDealOfFunDefinition;
    private JokerFriendDefinition? _jokerFriedDefinition;

    /// <summary>Machines that a returning player may get free spins for.</summary>
    public string[] FreeSpinsAllowedSlots =
    [
        "SlotDefDeepSeaNew", "default", "SlotDefGoldRoyalNew", "SlotDefChipRunnerNew", "SlotDefHunters", "SlotDefJewelleryNew",
        "SlotDefJokerPlus2New", "SlotDefLuckyNew", "SlotDefMultiplay", "SlotDefMegaJokerNew", "SlotDefSizzling", "SlotDefSpace",
        "SlotDefTigersNew",
    ];

    public int FreeSpinsStartLevel = 20;

    /// <summary>The lucky wheel of a player who has spun it so many times; a new list each time.</summary>
    public List<WheelDefinition> GetLuckyWheelDefinitionList(int collectedSpin)
    {
        var wheel = Wheel();
        if ((uint)collectedSpin < FirstWheelStops.Length)
            wheel.ForEach(segment => segment._Probability = segment._Id == FirstWheelStops[collectedSpin] ? 1 : 0);
        return wheel;
    }

    public List<WheelDefinition> GetWheelDealOfFunDefinitionList(bool forceRegen = false) =>
        _wheelDealOfFunDefinition = forceRegen || _wheelDealOfFunDefinition is null ? Wheel() : _wheelDealOfFunDefinition;

    public JokerFriendDefinition GetJokerFriendDefinition() => _jokerFriedDefinition ??= new(
        _CollectMultiplier: 0.2f,
        _OverrideTimeForLuckyWheelSeconds: 2.5f * 3600,
        _ActiveTime: 7 * 24 * 3600,
        _DeactiveTimeAfter: 36 * 3600);

    /// <summary>Free spins, by the hours that a player was away.</summary>
    public List<ProbabilityItem<int>> FreeSpinsCount() =>
    [
        new(27, 10), new(46, 20), new(70, 30), new(94, 40), new(118, 50),
        new(142, 60), new(166, 70), new(190, 80), new(214, 90), new(238, 100),
    ];

    /// <summary>The machine's maximum bet nearest to a twentieth of the city's daily income.</summary>
    public long FreeSpinsActualBet(string slotId, long dailySoftCurrencyIncome) =>
        AllDefinitions.Economy.GetBetsConfigList(slotId).MinBy(row => Math.Abs(row.MaxBet - dailySoftCurrencyIncome / 20))!.MaxBet;

    /// <summary>The segments of both wheels, as (id, chance, times the wheel's base).</summary>
    private static List<WheelDefinition> Wheel() =>
    [
        new(10, 0.1f, 0.5f),
        new(9, 0.1f, 0.54f),
        new(8, 0.1f, 0.58f),
        new(7, 0.1f, 0.68f),
        new(6, 0.1f, 0.74f),
        new(5, 0.1f, 0.8f),
        new(4, 0.1f, 0.9f),
        new(3, 0.1f, 0.98f),
        new(2, 0.1f, 1.08f),
        new(1, 0.1f, 3.2f),
    ];
}
