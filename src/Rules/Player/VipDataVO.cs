namespace Velmarin.Rules.Player;

/// <summary>What is saved of the VIP programme: the tier itself follows from the purchases.</summary>
public sealed class VipDataVO
{
    /// <summary>Tier rewards count as claimed up to here.</summary>
    public int LastClaimedIndex;

    /// <summary>Local time; -1 for never.</summary>
    public long LastOpenVipTablePopupTicks = -1;
}
