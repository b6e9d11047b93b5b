namespace Velmarin.Rules.Balance;

/// <summary>One event machine's turn.</summary>
/// <param name="Duration">In hours.</param>
/// <param name="SlotID">The lobby's item; the machine's slot id, but for the tournaments.</param>
public sealed record LiveOpsEventDefinition(float Duration, string SlotID);

/// <summary>The event machines in their order: three days each.</summary>
public sealed class LiveOpsConfig
{
    public LiveOpsEventDefinition[] Events =
    [
        new(72, "SlotDefDevilNew"),
        new(72, "SlotDefAngelNew"),
        new(72, "Social"),
    ];
}
