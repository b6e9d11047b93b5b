using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// The root of a machine's pay table: writes what each combination pays at the bet of the open machine, or from the lobby
/// at the largest bet of the player's level.
/// </summary>
public class PayTable : Component
{
    public required IReadOnlyList<PayTableWinText> WinTexts { get; init; }

    protected static long Bet => MasterEngine.Instance?.Bet
        ?? ProfileHelper.GetMaxBetByPlayerLevel(ProfileHelper.GetPlayerLevel(), SlotsFactory.ChosenMachine?._SlotId ?? "");

    public virtual void Init(string levelId)
    {
        var bet = Bet;
        foreach (var text in WinTexts)
            text.SetValues(bet, text.Multiplier);
    }
}
