namespace Velmarin.Rules.Slots;

/// <summary>A machine's grid, paylines and the wins that its outcomes provide.</summary>
public sealed class SlotSettings
{
    /// <summary>x reels of y rows; 0 x 0 when the machine has no settings.</summary>
    public Vector2IntSer Size;
    public ELinesDefinitions LineDefinition;
    public bool RemoveDuplicateWinLines;
    public List<float> WantedMulitpliers = [];
    public EFeatureGameType FeatureGameType;

    /// <summary>The multiplier of the outcome that stands for a new player's first feature game; 0 loses.</summary>
    public float FirstFeatureWin;
}

public record struct Vector2IntSer(int x, int y);

public enum EFeatureGameType
{
    None = 0,
    Books = 1,
    Devil = 2,
    Tigers = 3,
    Aphrodite = 4,
    SuperChip = 5,
    MegaJoker = 6,
    Jewellery = 7,
    DeepSea = 8,
    Lucky = 9,
}

public enum ECollectingType
{
    None = 0,
    Tigers = 1,
    SizzlingJackpot = 2,
    Aphrodite = 3,
    Angel = 4,
}
