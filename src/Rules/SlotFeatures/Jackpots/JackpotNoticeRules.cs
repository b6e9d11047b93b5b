using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>Which amount a notice of a jackpot tells: what the jackpot is worth where the player is, or where he could be.</summary>
public static class JackpotNoticeRules
{
    private const string Small = SlotsFactory.SlotDefSizzlingJackpotSmallNew;
    private const string Big = SlotsFactory.SlotDefSizzlingJackpotBigNew;

    /// <param name="playedBet">That of the open machine; any in the lobby.</param>
    public static double GetAmount(string jackpotId, long playedBet, RandomSource random)
    {
        var jackpots = JackpotManazer.Instance;
        var machines = jackpots.GetJackpotDefinition(jackpotId)._JackpotSlotBetMultiplierList;
        if (!machines.Exists(entry => entry.SlotDefinitionId == Small))
            return jackpots.GetJackpot(jackpotId, machines[0].SlotDefinitionId, machines[0].Bet); // that of other machines

        var open = IOpenMachine.Instance?.SlotsDefinition._SlotId is (Small or Big) and var played ? played : null;
        var machine = open ?? (IsBigJackpotUnlocked() && random.Int(0, 2) == 1 ? Big : Small);
        var rows = AllDefinitions.Economy.GetBetsConfigList(machine);
        var (low, middle, high) = (rows[0].MinBet, rows[0].MaxBet, rows[1].MaxBet);
        var selected = open is null ? high : playedBet;
        var bet = jackpots.GetJackpotDefinition(jackpotId)._JackpotType switch
        {
            JackpotManazer.TYPE_MINOR when selected == low => low,
            JackpotManazer.TYPE_MINOR or JackpotManazer.TYPE_MAJOR when selected == middle => middle,
            JackpotManazer.TYPE_MAJOR when selected == low => middle,
            _ => high,
        };
        return jackpots.GetJackpot(jackpotId, machine, bet);
    }

    // The catalogue may not hold the machine.
    private static bool IsBigJackpotUnlocked() =>
        SlotsFactory.GetDefinition(Big) is { } machine && PlayerProfile.Current.PlayerLevel >= machine._LevelNeed;
}
