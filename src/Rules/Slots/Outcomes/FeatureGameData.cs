namespace Velmarin.Rules.Slots;

/// <summary>What a machine's feature game is tuned with; each feature has its own kind.</summary>
public class FeatureGameData
{
    public EFeatureGameType Type;

    /// <summary>Stored outcomes start the feature by what they show; else it begins in its own way.</summary>
    public virtual bool HasStarts => false;

    /// <summary>Whether a stored outcome starts the feature: no ordinary spin draws it.</summary>
    public virtual bool IsStart(WinPrototypeVo outcome) => false;

    /// <summary>Draws one that does; none when there is none for the drawn target.</summary>
    /// <param name="target">What the whole feature is to pay, in bets.</param>
    public virtual WinPrototypeVo? PickStart(WinPrototypes.SlotData data, RandomSource random, out float target)
    {
        target = 0;
        return null;
    }
}
