using Velmarin.Game.Foundation;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Game.Lobby;

/// <summary>Counts up to the highest prize that the tournaments have at present.</summary>
public sealed class TopJackpot
{
    private readonly TextHelper text;
    private readonly float firstSeconds;
    private readonly float seconds;
    private string? type;
    private long top;
    private bool isFirst = true;

    public TopJackpot(TextHelper text, float firstSeconds, float seconds)
    {
        (this.text, this.firstSeconds, this.seconds) = (text, firstSeconds, seconds);
        text.SetPrefix("$");
        text._clearZero = true;
        text.SetNumber(0);
    }

    public void Update(TournamentController tournament)
    {
        if (tournament.Data.CurrentState != ETournamentState.RUNNING || !tournament.IsUpToDate())
            return; // nobody can win it, or its opponents are about to raise it
        var jackpot = tournament.GetJackpot();
        if (!isFirst && jackpot <= top)
            return;
        text.SetNumberWithAnimation(jackpot, isFirst || tournament.Data.Type != type ? firstSeconds : seconds); // only its own bets raise it slowly
        (top, type, isFirst) = (jackpot, tournament.Data.Type, false);
    }

    /// <summary>After the end of the one that is shown, any other takes its place.</summary>
    public void Finish(TournamentController tournament) => isFirst |= tournament.Data.Type == type;
}

/// <summary>The same on the tournaments' tile. The prize stays while the lobby is hidden.</summary>
public sealed class TopJackpotDisplay : Component
{
    private TopJackpot? jackpot;

    public required TextHelper Text { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        jackpot = new(Text, firstSeconds: 0.2f, seconds: 2);
        SocialEvents.ON_TOURNAMENT_FINISHED.Add(jackpot.Finish); // also one that ends behind a popup
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        SocialEvents.ON_TICK.Add(jackpot!.Update); // comes at once, the next only when an opponent has played
        SocialEvents.ON_TOURNAMENT_UPDATE.Add(jackpot.Update);
    }

    protected override void HandleDisabled()
    {
        SocialEvents.ON_TICK.Remove(jackpot!.Update);
        SocialEvents.ON_TOURNAMENT_UPDATE.Remove(jackpot.Update);
        base.HandleDisabled();
    }

    protected override void HandleDestroyed()
    {
        SocialEvents.ON_TOURNAMENT_FINISHED.Remove(jackpot!.Finish);
        base.HandleDestroyed();
    }
}
