namespace Velmarin.Rules.Tournaments;

/// <summary>The player's result in a finished tournament, while he looks at it.</summary>
public sealed class TournamentClaim
{
    private readonly Action closed;
    private bool isCollected;
    private bool isClosed;

    internal TournamentClaim(TournamentController tournament, long prize, Action closed)
    {
        (Tournament, Prize, this.closed) = (tournament, prize, closed);
        PlayerIndex = tournament.GetPlayerIndex(onlyConnected: false);
    }

    public TournamentController Tournament { get; }

    /// <summary>The player's place from 0.</summary>
    public int PlayerIndex { get; }

    /// <summary>In coins; 0 for none.</summary>
    public long Prize { get; }

    /// <summary>Credits the prize, once; answers the coins, which the caller lets fly to the shown balance.</summary>
    public long Collect()
    {
        if (isCollected || Prize <= 0)
            return 0;
        isCollected = true;
        TournamentPrize.Pay(Tournament.Data, Prize);
        return Prize;
    }

    /// <summary>The result goes, however that comes: what wasn't collected yet is paid, and the tournament is done.</summary>
    public void Close()
    {
        if (isClosed)
            return;
        isClosed = true;
        Collect();
        Tournament.Data.CurrentState = ETournamentState.CLAIMED;
        Tournament.Save();
        closed();
    }
}
