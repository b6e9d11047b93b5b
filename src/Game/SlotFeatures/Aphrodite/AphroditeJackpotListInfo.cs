using Velmarin.Game.Foundation;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The shares of the jackpot, and which of them the wilds have reached.</summary>
public sealed class AphroditeJackpotListInfo : Component
{
    private List<AphroditeFeatureGameData.JackpotBetInfo> tiers = [];
    private string slotId = "";

    /// <summary>One for each tier, in their order.</summary>
    public required List<InfoHolder> Jackpots { get; init; }

    public void Init(List<AphroditeFeatureGameData.JackpotBetInfo> tiers, string slotId)
    {
        (this.tiers, this.slotId) = (tiers, slotId);
        foreach (var row in Jackpots)
            row.EnableOnReach.Active = false;
        Refresh(0);
    }

    /// <param name="wilds">That stand.</param>
    public void Refresh(int wilds)
    {
        var reached = wilds < tiers[0].RequiredWildCount ? -1 : AphroditePrizes.GetTier(tiers, wilds);
        for (var i = 0; i < Jackpots.Count; i++)
        {
            Jackpots[i].JackpotValue.SetNumber(AphroditePrizes.GetShare(tiers[i], slotId));
            Jackpots[i].EnableOnReach.Active = i == reached;
        }
    }

    public readonly record struct InfoHolder(SceneObject EnableOnReach, TextHelper JackpotValue);
}
