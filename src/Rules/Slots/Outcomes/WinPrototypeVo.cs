namespace Velmarin.Rules.Slots;

/// <summary>A stored outcome: a visible grid and the win, in bets, by which it is looked up. The coins are counted from the grid.</summary>
public class WinPrototypeVo
{
    public bool IsWin;

    /// <summary>0 for a loser; -1 starts the machine's feature game; plug-ins have further negative marks.</summary>
    public float BetWinMultiplier;

    /// <summary>Reel by reel, each from its bottom row: index = reel x rows + row.</summary>
    public List<int> SymbolTypes = [];

    /// <summary>None is not the same as empty: plug-ins find plain outcomes by the missing list.</summary>
    public List<Parameter>? Parameters;

    public List<Parameter> EnsurePrametersInstance() => Parameters ??= [];

    /// <summary>0 when there is no such key. Leaves an empty list behind: ask <see cref="Parameters"/> first where that matters.</summary>
    public float GetParameter(int key)
    {
        foreach (var parameter in EnsurePrametersInstance())
        {
            if (parameter.Key == key)
                return parameter.Value;
        }

        return 0;
    }

    public void SetParameter(int key, float value)
    {
        RemoveParameter(key);
        EnsurePrametersInstance().Add(new Parameter { Key = key, Value = value });
    }

    public void RemoveParameter(int key)
    {
        var parameters = EnsurePrametersInstance();
        var index = parameters.FindIndex(parameter => parameter.Key == key);
        if (index >= 0)
            parameters.RemoveAt(index);
    }

    /// <summary>A copy that shares nothing: stored outcomes are changed in copies only.</summary>
    public WinPrototypeVo Clone() => new()
    {
        IsWin = IsWin,
        BetWinMultiplier = BetWinMultiplier,
        SymbolTypes = [.. SymbolTypes],
        Parameters = Parameters is null ? null : [.. Parameters],
    };
}

/// <summary>A note on an outcome. Keys below 1000 are symbol ids or numbers of a plug-in's games.</summary>
public struct Parameter
{
    public int Key;
    public float Value;
}

/// <summary>Named parameter keys.</summary>
public static class PrototypeConsts
{
    /// <summary>The total win in bets that a started feature is to reach.</summary>
    public const int FeatureMultiplier = 1000;
    public const int IsChipChance = 1001;
    public const int IsFeatureGame = 1002;
    public const int IsFeatureHigh = 1003;
    public const int IsFeatureLow = 1004;
    public const int IsTigerEye = 1004;
    public const int Feature1 = 1005;
    public const int Feature2 = 1006;
    public const int Feature3 = 1007;
    public const int NiceLoose = 1008;
}
