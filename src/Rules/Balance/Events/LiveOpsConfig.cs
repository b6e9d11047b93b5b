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

/// <summary>The lobby's side of an event machine.</summary>
public interface ILiveOpsItem
{
    string Name { get; }
    string SlotID { get; }
    string StartPopupID { get; }

    /// <summary>Shown when the event ends while its machine is open; none: the machine stays open.</summary>
    string? EndPopupID { get; }

    /// <summary>From 0 to 1; begins anew when the machine's goal is reached.</summary>
    float Progress { get; }

    /// <summary>The event has ended: forgets what was collected.</summary>
    void Clear();
}
