namespace Velmarin.Rules.Slots;

/// <summary>What a spin has won.</summary>
public readonly record struct WinInfo(long Win, float WinMultilier, WinInfo.Type WinType)
{
    public enum Type
    {
        Normal = 0,
        Feature = 1,
    }
}
