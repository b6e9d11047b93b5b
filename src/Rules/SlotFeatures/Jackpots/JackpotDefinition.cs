using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>A progressive jackpot: it grows from a chance beginning to a chance end, and starts anew there.</summary>
public sealed class JackpotDefinition(
    string jackpotId, double minCurrentCredit, double maxCurrentCredit, double minEndCredit, double maxEndCredit, float maxDuration, int jackpotType, List<JackpotSlotBetMultiplier> list)
{
    public string _JackpotId = jackpotId;
    public double _MinCurrentCredit = minCurrentCredit;
    public double _MaxCurrentCredit = maxCurrentCredit;
    public double _MinEndCredit = minEndCredit;
    public double _MaxEndCredit = maxEndCredit;

    /// <summary>Seconds of a step.</summary>
    public float _UpdateTime = 1;

    /// <summary>Added in each step: from the lowest beginning to the highest end it takes the longest time.</summary>
    public double _UpdateValue = (maxEndCredit - minCurrentCredit) / maxDuration;
    public int _JackpotType = jackpotType;

    /// <summary>The machines that show it; those of one machine stand together.</summary>
    public List<JackpotSlotBetMultiplier> _JackpotSlotBetMultiplierList = list;
}

/// <summary>What a jackpot is worth at one of a machine's bets.</summary>
public sealed class JackpotSlotBetMultiplier(string slotDefinitionId, int betListIndex, double multiplier)
{
    public string SlotDefinitionId = slotDefinitionId;
    public long Bet = ProfileHelper.GetBetListConfig(slotDefinitionId)[betListIndex];
    public double Multiplier = multiplier;
}
