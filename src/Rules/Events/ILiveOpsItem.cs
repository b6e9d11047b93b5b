namespace Velmarin.Rules.Events;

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

    /// <summary>The machine's turn with this end begins, or goes on; true for a new one.</summary>
    bool BeginTurn(DateTime end);

    /// <summary>Forgets what was collected.</summary>
    void Clear();
}
