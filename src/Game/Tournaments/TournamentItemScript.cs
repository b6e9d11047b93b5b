/*
 * Draws one tournament type's tile and sends the player into that tournament. The selection popup
 * calls Init on opening for a first picture; after that, tick and update events redraw the tile
 * while it is enabled. Both paths end in Draw, which sets all texts and buttons from the
 * controller's present state.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Game.Tournaments;

/// <summary>A tournament that can be joined: its pool, its time, and its bets or the player's place.</summary>
public sealed class TournamentItemScript : Component
{
    private const float CountSeconds = 0.2f;
    private const float OverAt = 1;

    /// <summary>So late nobody joins any more.</summary>
    private const float LastChance = 5;

    /// <summary>
    /// The pool as last drawn with more than one second left, and 0 before that. Draw goes on
    /// showing it once the time is up.
    /// </summary>
    private long lastValue;

    public required string MyTournamentType { get; init; }

    /// <summary>To join, and in its place to go on playing.</summary>
    public required Button SelectorButton { get; init; }
    public required Button PlayButton { get; init; }
    public required Label TimerText { get; init; }
    public required TextHelper JackpotText { get; init; }
    public required Label DescriptionText { get; init; }

    private static SocialLogic Logic => SocialManager.Instance!.Logic;

    /// <summary>The popup opens.</summary>
    public void Init()
    {
        // Draws at once instead of waiting for the next event. If no tournament of this type is
        // found, the tile keeps its earlier content.
        if (Logic.Data.Find(MyTournamentType) is { } tournament)
            Draw(tournament);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        SelectorButton.OnClick(this, Enter, "Join");
        PlayButton.OnClick(this, Enter, "Play");
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // Added here and removed in HandleDisabled, so a hidden tile isn't redrawn and enabling it
        // again doesn't subscribe twice.
        SocialEvents.ON_TICK.Add(OnTournamentUpdate);
        SocialEvents.ON_TOURNAMENT_UPDATE.Add(OnTournamentUpdate);
    }

    protected override void HandleDisabled()
    {
        SocialEvents.ON_TICK.Remove(OnTournamentUpdate);
        SocialEvents.ON_TOURNAMENT_UPDATE.Remove(OnTournamentUpdate);
        base.HandleDisabled();
    }

    private void Enter() => Logic.ShowTournament(MyTournamentType);

    private void OnTournamentUpdate(TournamentController tournament)
    {
        // The events carry tournaments of other types too, so those are filtered out.
        if (tournament.Data.Type == MyTournamentType)
            Draw(tournament);
    }

    private void Draw(TournamentController tournament)
    {
        var isOver = tournament.TimeLeft <= OverAt;
        TimerText.Text = isOver ? "FINISHED!" : DateTimeHelper.FormatSimple(tournament.TimeLeft);
        if (!isOver)
            lastValue = tournament.GetJackpot(); // a finished one keeps what it had
        JackpotText.SetNumberWithAnimation(lastValue, CountSeconds);

        var isPlaying = tournament.IsUserPlaying();
        // Index and total both count connected players only, so they fit together: index 2 among 9
        // reads "Position: 3 / 9".
        DescriptionText.Text = isPlaying
            ? $"Position: {tournament.GetPlayerIndex(onlyConnected: true) + 1} / {tournament.GetConnectedPlayers().Count}"
            : $"Min Bet {Coins(SocialHelper.GetMinBet(MyTournamentType))}\nMax Bet {Coins(SocialHelper.GetMaxBet(MyTournamentType))}";
        SelectorButton.Object.Active = !isPlaying;
        PlayButton.Object.Active = isPlaying;
        // Applies to joining and to going on alike. With 3 seconds left the time still runs on the
        // tile, but neither button can be pressed.
        SelectorButton.Interactable = PlayButton.Interactable = tournament.TimeLeft > LastChance;

        static string Coins(long bet) => StringHelper.FormatCurrency(bet, prefix: true);
    }
}
