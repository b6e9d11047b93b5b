namespace Velmarin.Rules.Balance;

/// <summary>What the joker friend gives, and for how long.</summary>
/// <param name="_CollectMultiplier">The share of the hourly income that a collect pays.</param>
/// <param name="_OverrideTimeForLuckyWheelSeconds">Between two free wheel spins.</param>
/// <param name="_ActiveTime">Seconds.</param>
/// <param name="_DeactiveTimeAfter">Seconds of rest.</param>
public sealed record JokerFriendDefinition(
    double _CollectMultiplier, float _OverrideTimeForLuckyWheelSeconds, float _ActiveTime, float _DeactiveTimeAfter);
