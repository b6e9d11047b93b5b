namespace Velmarin.Game.SlotEngine;

/// <summary>What a press does to reels that still spin.</summary>
public enum ESpinningSkipType
{
    /// <summary>All stop now.</summary>
    Immediate = 0,

    /// <summary>The next one stops now, the others follow at their distance.</summary>
    Sequential = 1,
}

/// <summary>When and how fast the reels of a machine run.</summary>
public sealed class SpinningSetup
{
    /// <summary>One for each reel.</summary>
    public List<CylinderSpinningSetup> CylindersSetup = [];
    public ESpinningSkipType SkipType;

    /// <summary>The usual speed and times for so many reels.</summary>
    public static SpinningSetup Usual(int reels) => new() { CylindersSetup = [.. Enumerable.Range(0, reels).Select(_ => new CylinderSpinningSetup())] };
}

/// <summary>One reel's speed and time.</summary>
public sealed class CylinderSpinningSetup
{
    public const int DEFAULT_SPINNING_SPEED = 9;

    /// <summary>Cells a second, upwards when negative; 0 is the usual speed.</summary>
    public int speed;

    /// <summary>Seconds until the reel is told to stop; 0 or less is the usual time.</summary>
    public float duration = -1;

    public int Speed => speed == 0 ? DEFAULT_SPINNING_SPEED : speed;

    public float Duration(int cylinderIdx) => duration > 0 ? duration : 0.6f + 0.3f * cylinderIdx;
}

/// <summary>Other set-ups with a chance each. They come with the machine's data; every spin runs with the usual one.</summary>
public sealed class SpinningOverrideSetup
{
    public List<SpinningvariationsSetup> Variations = [];
}

public sealed class SpinningvariationsSetup
{
    public SpinningSetup Setup = new();
    public float Chance;
}
