/*
 * Shows a finished tournament's caption, pool and ranking for one claim, and offers either the way
 * to the prize or a plain close. SetParams fills the view from the claim, FadeIn later scrolls to
 * the player's row, and Close releases the list and closes the claim. The claim's prize decides
 * which button is active and which one the back key presses.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Game.Tournaments;

/// <summary>The final table of a tournament. Who has won goes on to his prize.</summary>
[ScreenViewPath(ScreenPaths.TournamentResult)]
public sealed class SocialWinPopupView : GrowingPopupView
{
    private const int RowsAbovePlayer = 3;
    private const float PoolSeconds = 0.2f;

    /// <summary>
    /// What CanClose answers: false from SetParams on, until CloseMe sets it.
    /// </summary>
    private bool canClose;

    public required Label Caption { get; init; }
    public required ImageGraphic BadgeImage { get; init; }
    public required TextHelper PrizePool { get; init; }
    public required RankingList Ranking { get; init; }

    /// <summary>For who has won something, and for the others.</summary>
    public required Button CollectButton { get; init; }
    public required Button CloseListButton { get; init; }

    /// <summary>Caption and picture by tournament type.</summary>
    public required Dictionary<string, (string DisplayName, Sprite Sprite)> Badges { get; init; }

    public TournamentClaim? Claim { get; private set; }

    public void SetParams(TournamentClaim claim)
    {
        Claim = claim;
        canClose = false;
        var tournament = claim.Tournament;
        (Caption.Text, BadgeImage.Sprite) = Badges[tournament.Data.Type];
        PrizePool.SetNumberWithAnimation(tournament.GetJackpot(), PoolSeconds);
        // Comes before Show, because a row reads its player's Nick only when it is given a
        // different player; a name set later would not appear there.
        tournament.NameOpponents();
        Ranking.Show(tournament.Data.Players);
        // Exactly one of the two buttons is active: a prize of 500 leaves Collect, a prize of 0
        // leaves Close.
        CollectButton.Object.Active = claim.Prize > 0;
        CloseListButton.Object.Active = claim.Prize <= 0;
    }

    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal, SocialSelectionPopupView.Tint);

    public override void FadeIn()
    {
        base.FadeIn();
        Invoke(ShowPlayer, 0.4f);
    }

    /// <summary>However it goes: the prize isn't lost.</summary>
    public override void Close()
    {
        // The popup may close within the 0.4 seconds that ShowPlayer waits; without this the call
        // could still scroll a list already released.
        CancelInvoke(ShowPlayer);
        Ranking.InfiniteScroller.DeInit();
        Claim?.Close();
        base.Close();
    }

    public override bool CanClose() => canClose;

    /// <summary>The back key does what the button does.</summary>
    public override void NavigationBackClicked() => (Claim is { Prize: > 0 } ? CollectButton : CloseListButton).Click();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CollectButton.OnClick(this, ShowPrize, "Collect");
        CloseListButton.OnClick(this, CloseMe, "Close");
    }

    private void ShowPlayer() => Ranking.FollowPlayer(RowsAbovePlayer);

    private void ShowPrize() => ScreenHolder.Instance.ShowScreen<SocialPrizePopupView>();

    private void CloseMe()
    {
        // Must be set before CloseAllPopups, so that CanClose already answers true when the popups
        // are closed.
        canClose = true;
        ScreenHolder.Instance.CloseAllPopups();
    }
}
