namespace Velmarin.Rules.Balance;

/// <summary>Something that must hold before an offer is shown. Each kind is told apart by its exact class.</summary>
public abstract record Condition;

/// <summary>How often, from when on and with which chance an offer comes.</summary>
/// <param name="_SessionMaxImpresion">Shows in one session.</param>
/// <param name="_SessionEnabled">The first session with it.</param>
/// <param name="_SessionTimeSaveZone">Seconds between two shows in one session.</param>
/// <param name="_TimeSaveZone">Seconds that the offer, and all others of its time group, stay away after a show.</param>
/// <param name="_SanceToShow">From 0 to 1.</param>
public sealed record ConditionBasic(
    int _SessionMaxImpresion = int.MaxValue,
    int _SessionEnabled = 1,
    float _SessionTimeSaveZone = 0,
    int _SessionTimeGroupId = 0,
    float _TimeSaveZone = 0,
    float _TimeGroupId = 0,
    float _SanceToShow = 1) : Condition;

/// <summary>There is a best deal for the player's balance.</summary>
/// <param name="_ClearImpresion">Shows after which the highest balance starts anew.</param>
public sealed record ConditionBestDeal(int _ClearImpresion) : Condition;

public sealed record ConditionBuilding(ConditionBuilding.ConditionType CondtionType, params string[] BuildingsDefinitionIds) : Condition
{
    public enum ConditionType
    {
        AllBuilded = 0,
        AllNotBuilded = 1,
        AnyBuildingLeftToBuild = 2,
    }
}

/// <summary>There is another game to point to.</summary>
public sealed record ConditionCrossPromo : Condition;

public sealed record ConditionJokerFriend(bool _PrerequisiteJokerActive, bool _RequireServerEnabled, bool _OnlyIfFreeNotUsed) : Condition;

public sealed record ConditionPiggyFull : Condition;

/// <summary>The player's level.</summary>
public sealed record ConditionPlayer(int _Level, ConditionPlayer.Compare _Compare) : Condition
{
    public enum Compare
    {
        GREAT = 0,
        LESS = 1,
        EQUALS = 2,
        GREAT_EQ = 3,
        LESS_EQ = 4,
    }
}

/// <summary>So many purchases have been made, or fewer.</summary>
/// <param name="_OnlySession">Counts those of this session.</param>
/// <param name="_Filter">None: all products count.</param>
public sealed record ConditionProduct(int _Bought, bool _OnlySession, ConditionProduct.ConditionType _CondtionType, FilterCondition? _Filter) : Condition
{
    public enum ConditionType
    {
        /// <summary>At least so many.</summary>
        PREREQUISITE = 0,

        /// <summary>Fewer.</summary>
        LIMIT = 1,
    }
}

/// <summary>The current full screen is one of these, or none of them.</summary>
public sealed record ConditionScreen(ConditionScreen.ConditionType CondtionType, params string[] Screens) : Condition
{
    public enum ConditionType
    {
        PREREQUISITE = 0,
        LIMIT = 1,
    }
}

/// <summary>The machine opened last is one of these, or none of them.</summary>
public sealed record ConditionSlotDefinition(string[] _SlotIds, ConditionSlotDefinition.ConditionType _CondtionType) : Condition
{
    public enum ConditionType
    {
        PREREQUISITE = 0,
        LIMIT = 1,
    }
}

public sealed record ConditionTimer(string _TimerId, bool _IsTimerRunning) : Condition;
