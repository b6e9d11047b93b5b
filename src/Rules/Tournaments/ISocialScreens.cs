using Velmarin.Rules.Balance;

namespace Velmarin.Rules.Tournaments;

/// <summary>What the tournaments ask of the screens, and have them do.</summary>
public interface ISocialScreens
{
    int OpenPopups { get; }

    /// <summary>The slot id of the machine on the screen; none while another screen is there.</summary>
    string? ShownMachine { get; }

    /// <summary>The machine neither spins nor shows or counts a win.</summary>
    bool IsMachineIdle { get; }

    /// <summary>The choice of tournaments.</summary>
    void ShowSelection();

    /// <summary>In place of the choice; the bet is set already.</summary>
    void ShowMachine(SlotsDefinition machine);

    void ShowLobby();

    /// <summary>The final table, and the prize to collect. However it goes, it closes the claim.</summary>
    void ShowResult(TournamentClaim claim);
}
