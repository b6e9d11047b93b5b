using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// The root of a machine's pay table: writes what each combination pays at the bet of the open machine, or from the lobby
/// at the largest bet of the player's level.
/// </summary>
public abstract class PayTable : Component
{
    /// <summary>In the order in which the texts stand.</summary>
    public abstract IReadOnlyList<PayGroup> Groups { get; }

    /// <summary>One for each pay of each group.</summary>
    public List<PayTableWinText> WinTexts { get; } = [];

    protected static long Bet => MasterEngine.Instance?.Bet
        ?? ProfileHelper.GetMaxBetByPlayerLevel(ProfileHelper.GetPlayerLevel(), LevelScreenView.Instance?._CurrentSlotsDefinition?._SlotId ?? "");

    public virtual void Init(string levelId)
    {
        var (bet, next) = (Bet, 0);
        foreach (var group in Groups)
        {
            foreach (var multiplier in group.Multipliers)
                WinTexts[next++].SetValues(bet, multiplier);
        }
    }
}

/// <summary>Symbols that pay alike, and their pays in bets.</summary>
public sealed record PayGroup(string Name, params float[] Multipliers);
