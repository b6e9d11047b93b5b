using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>The free spins of an Aphrodite machine: their wilds decide the share of its jackpot.</summary>
public sealed class AphroditeSpins(WinPrototypes.SlotData data, int wild, AphroditeCollectingVo.FreeSpins owed) : WildSpins(data, wild, bonus: 0, owed.Wilds, owed.Spins)
{
    protected override int DrawWilds(RandomSource random) => random.Int(0, (Coming + 1) / 2);
}
