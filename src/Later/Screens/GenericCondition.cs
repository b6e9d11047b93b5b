using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;

namespace Velmarin.Later.Screens;

/// <summary>A condition that always answers the same; those that derive from it look at the game.</summary>
public class GenericCondition
{
    public enum ECondition { None = 0, Screen = 1, Level = 2 }

    public virtual ECondition Condition => ECondition.None;

    /// <summary>False turns the answer round.</summary>
    public bool ConditionLogic { get; init; } = true;

    public virtual bool IsTrue() => ConditionLogic;

    /// <summary>Without anything to look at, the condition counts as met.</summary>
    private protected bool Holds(IReadOnlyList<string> names, string? name) => (name is null || names.Contains(name)) == ConditionLogic;
}

/// <summary>Holds on the screens of these classes.</summary>
public sealed class ScreenCondition : GenericCondition
{
    public IReadOnlyList<string> Screens { get; init; } = [];

    public override ECondition Condition => ECondition.Screen;

    public override bool IsTrue() => Holds(Screens, ScreenHolder.Instance?.currentScreenItem?.TypeName);
}

/// <summary>Holds in the machines of these templates.</summary>
public sealed class LevelCondition : GenericCondition
{
    public IReadOnlyList<string> Levels { get; init; } = [];

    public override ECondition Condition => ECondition.Level;

    public override bool IsTrue() =>
        Holds(Levels, IOpenMachine.Instance?.SlotsDefinition._LevelPrefabId);
}
