namespace Velmarin.Game.SlotFeatures;

/// <summary>What the player can do with a celebration.</summary>
public enum CloseStep
{
    /// <summary>The amount is still counting.</summary>
    SKIP = 0,
    COLLECT = 1,

    /// <summary>It may close.</summary>
    DONE = 2,
}
