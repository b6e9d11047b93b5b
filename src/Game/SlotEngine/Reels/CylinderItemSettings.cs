using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotEngine;

/// <summary>How a cell moves in one case. The most fitting entry counts.</summary>
public sealed class CylinderItemAnimData
{
    public enum AnimType
    {
        /// <summary>A win is shown.</summary>
        Normal = 0,

        /// <summary>Before the window of a big win.</summary>
        PreAnim = 1,

        /// <summary>Others win.</summary>
        NonWin = 2,
    }

    public ModuleType Module;
    public AnimType AnimationType;
    public int SymbolType = DefaultCylinderItem.AllSymbolType;

    /// <summary>For wins from so many bets on.</summary>
    public float WinMultiplier;

    /// <summary>The symbol's picture stays.</summary>
    public bool DefaultImageEnabled = true;

    /// <summary>For wins with exactly this factor of wild symbols.</summary>
    public float JokerMultiplier = DefaultCylinderItem.DefaultJokerMultiplier;
    public float Duration = 0.3f;

    /// <summary>Seconds from one cell of a line to the next.</summary>
    public float Delay = 0.2f;
    public int Repeats = 1;

    /// <summary>Shown while it lasts.</summary>
    public List<ActivateObjectData> Animations = [];

    /// <summary>Settings for the cell's effects.</summary>
    public List<AnimateObjectData> AnimateDefaultSo = [];

    /// <summary>The same for wins from so many bets on, at their own pace.</summary>
    public CylinderItemAnimData From(float winMultiplier, float delay, float duration)
    {
        var copy = (CylinderItemAnimData)MemberwiseClone();
        (copy.WinMultiplier, copy.Delay, copy.Duration) = (winMultiplier, delay, duration);
        return copy;
    }

    /// <summary>The same for symbols that a plug-in has marked.</summary>
    public CylinderItemAnimData In(ModuleType module)
    {
        var copy = (CylinderItemAnimData)MemberwiseClone();
        copy.Module = module;
        return copy;
    }
}

/// <summary>What a cell shows with a symbol.</summary>
public sealed class CylinderItemDisplayData
{
    public ModuleType Module;
    public int SymbolType = DefaultCylinderItem.AllSymbolType;
    public bool DefaultImageEnabled = true;
    public List<ActivateObjectData> Displays = [];
}

/// <summary>What a cell plays.</summary>
public sealed class CylinderItemSoundData
{
    public enum SoundType
    {
        Normal = 0,
        PreAnim = 1,
        OnCylinderStop = 2,

        /// <summary>The later a win of the spin, the later the sound in the list.</summary>
        OnWinLineArrayIncremental = 3,

        /// <summary>One of the list, by chance.</summary>
        NormalRandom = 4,
    }

    public SoundType Type;

    /// <summary>For so many cells and more.</summary>
    public int ItemsCount;
    public int SymbolType = DefaultCylinderItem.AllSymbolType;
    public List<SoundData> Sounds = [];
}

public readonly record struct ActivateObjectData(SceneObject? ActivateObject);

public readonly record struct AnimateObjectData(ScriptableData? PlayAnim);

public readonly record struct SoundData(string Id);
