using Velmarin.Rules.Balance;

namespace Velmarin.Rules.Tournaments;

/// <summary>What the tournaments ask of the screens, and have them do.</summary>
public interface ISocialScreens
{
    int OpenPopups { get; }

    /// <summary>The slot id of the machine on the screen; none while another screen is there.</summary>
    string? ShownMachine { get; }

    /// <summary>Nothing goes on that a result would disturb: no spin, no win, no show.</summary>
    bool IsIdle { get; }

    /// <summary>The choice of tournaments.</summary>
    void ShowSelection();

    /// <summary>In place of the choice. It is the open machine of the catalogue already.</summary>
    void ShowMachine(SlotsDefinition machine);

    void ShowLobby();

    /// <summary>The final table, and the prize to collect. However it goes, it closes the claim.</summary>
    void ShowResult(TournamentClaim claim);
}
