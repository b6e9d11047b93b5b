/*
 * Plays tournaments through the lobby, the machine and their popups by taps, and checks the
 * wallet, the screens and the stored data afterwards. The constructor brings one game to a lobby
 * whose event and tournament times suit the tests. From there Join enters the Junior tournament,
 * Spin plays and collects one forced win, and End lets the tournament's timer expire. The game's
 * services are static instances that change as screens open and close, so the properties look them
 * up anew on each use. A tap is followed by frames, run for a time or until a state is reached,
 * before its outcome is checked.
 */
using Velmarin.Content.Tests.Lobby;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Tournaments;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Tournaments;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Tournaments;

/// <summary>A player's way through a tournament, from the lobby to the prize.</summary>
public sealed class TournamentFlowTests : IDisposable
{
    private const string Junior = SlotsFactory.SlotDefSocialJunior;
    private readonly LobbyGame game = new(10, allMachines: true);
    private readonly Driver driver;

    public TournamentFlowTests()
    {
        driver = game.Driver;
        driver.World.Storage.Settings.Set(FirstSpins.Key, 6);
        ProfileHelper.AddSoftCurrency(100_000_000);
        // The index has to be set before ChooseEvent, which picks the event by it. With 2 the
        // social tiles are in the lobby; with 0, as some tests set later, they go.
        LiveOpsService.Instance.DebugIndex = 2;
        LiveOpsService.Instance.ChooseEvent();
        // Waits until each tournament has more than 60 left, so that none runs out by itself in
        // the middle of a short test. Only then is the end a matter of End.
        driver.RunUntil(() => Logic.Data.Tournaments.TrueForAll(tournament => SocialJob.GetRemainingTime(tournament) > 60));
    }

    private static SocialLogic Logic => SocialManager.Instance!.Logic;
    /// <summary>
    /// Searches the data on each use. A test that needs the same tournament after its end must keep
    /// the object.
    /// </summary>
    private static TournamentController Tournament => Logic.Data.Find(Junior)!;
    private static LevelScreenView Machine => LevelScreenView.Instance!;
    private static IReadOnlyList<ScreenItem> Popups => ScreenHolder.Instance.openedPopups;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_player_joins_spins_wins_and_collects()
    {
        Join();
        Assert.Contains("YOU", driver.Texts());
        Spin(5);
        // One spin that wins 5 times the bet makes 50 points. WinPrototype is null again after
        // Spin, so later spins are no longer forced.
        Assert.Equal((1, 50), (Tournament.Data.SpinsCount, Tournament.GetPlayer().GetPoints()));
        driver.Tap("Spin").RunUntil(() => MasterEngine.Instance!.State == SpinState.Start).RunSeconds(0.2); // collects

        driver.Back().RunUntil(() => Popups.Count == 1); // the choice opens over the lobby
        Assert.Null(MasterEngine.Instance);
        // The button is Play and no longer Join, as the player already takes part in this
        // tournament.
        driver.RunSeconds(1.2).Tap($"{Junior}/Play").RunUntil(() => MasterEngine.Instance is not null).RunSeconds(0.5);

        Logic.AddPlayerValue(100_000_000_000);
        // Both are taken before the end: the property may find another tournament later, and the
        // balance is the base for the two checks of the prize.
        var (finished, before) = (Tournament, ProfileHelper.GetSoftCurrency());
        End();
        driver.Tap("Spin").RunSeconds(0.5); // no spin is charged any more
        Assert.Equal(before, ProfileHelper.GetSoftCurrency());
        driver.RunUntil(() => Popups.Count == 1).RunSeconds(1);
        // The prize is shown in full with grouped digits, so 1234567 reads $1,234,567 where the
        // culture groups by commas.
        Assert.Contains("$" + finished.GetPlayer().GetJackpotWin().ToString("#,##0"), driver.Texts());
        driver.Back().RunUntil(() => Popups.Count == 2).RunSeconds(0.5).Back().RunSeconds(0.5); // to the prize, and past its counting
        driver.Tap("Panel/Collect").RunSeconds(1);

        // The exact sum shows that the prize was paid once, and that the tap on Spin after the end
        // took nothing.
        Assert.Equal(before + finished.GetPlayer().GetJackpotWin(), ProfileHelper.GetSoftCurrency());
        Assert.Null(MasterEngine.Instance);
        Assert.True(Assert.Single(Popups).IsScreen<SocialSelectionPopupView>());
        // The shown coins trail behind the balance while they count up, so they get time to
        // arrive.
        driver.RunSeconds(8);
        Assert.Equal(before + finished.GetPlayer().GetJackpotWin(), LobbyGame.ShownCoins);
    }

    [Fact]
    public void The_lobby_leads_to_the_tournaments_while_their_event_runs()
    {
        var scroller = MainMenuScreenView.Instance!._SlotGamesScroller;
        // Brings the tile into view. Prize needs it there, since Single throws unless exactly one
        // shown tile has this id.
        scroller.SelectSlot(Junior);
        // The prize text is empty at first, so its arrival is awaited before the tap.
        driver.RunUntil(() => Prize().Length > 0).Tap($"Others/{Junior}/Face/Info").RunSeconds(1.5);
        Assert.True(Assert.Single(Popups).IsScreen<LiveOpsSocialPopup>());
        driver.Tap("Play").RunSeconds(1.5);
        Assert.True(Assert.Single(Popups).IsScreen<SocialSelectionPopupView>());
        driver.Back().RunUntil(() => Popups.Count == 0);
        Assert.StartsWith("$", Prize()); // it waits for no opponent
        driver.RunSeconds(1);

        driver.Tap($"Others/{Junior}").RunSeconds(1.5); // the shorter way
        Assert.True(Assert.Single(Popups).IsScreen<SocialSelectionPopupView>());
        driver.Tap($"{Junior}/Join").RunUntil(() => MasterEngine.Instance is not null).RunSeconds(1);
        Assert.Equal((ESocialState.RUNNING, Junior), (Logic.State, MasterEngine.Instance?.SlotsDefinition._SlotId));

        driver.Back().RunUntil(() => Popups.Count == 1).RunSeconds(1).Back().RunSeconds(1);
        // Ends the social event while the lobby is in view; its tiles must leave the scroller
        // within two frames.
        LiveOpsService.Instance.DebugIndex = 0;
        LiveOpsService.Instance.ChooseEvent();
        driver.Run(2);
        Assert.DoesNotContain(scroller.Shown, tile => tile.m_Definition!._Category == ESlotCategory.Social);

        string Prize() => scroller.Shown.Single(tile => tile._SlotId == Junior).Object.GetInChildren<TopJackpotDisplay>()!.Text.Text!.Text;
    }

    [Fact]
    public void An_event_that_changes_behind_a_popup_changes_its_tile()
    {
        var scroller = MainMenuScreenView.Instance!._SlotGamesScroller;
        scroller.SelectSlot(Junior);
        driver.RunSeconds(0.5).Tap($"Others/{Junior}/Face/Info").RunSeconds(1.5);
        // The event changes while the info popup still covers the lobby. The popups are closed
        // only afterwards, so the scroller has to catch up with a change that came behind them.
        LiveOpsService.Instance.DebugIndex = 0;
        LiveOpsService.Instance.ChooseEvent();
        ScreenHolder.Instance.CloseAllPopups();
        driver.RunSeconds(1);
        Assert.DoesNotContain(scroller.Shown, tile => tile.m_Definition!._Category == ESlotCategory.Social);
    }

    [Fact]
    public void A_new_tournament_ranks_the_player_from_its_first_moment()
    {
        // A timer under the tournament's own id and with its full length puts it at its very
        // beginning. The player must then be the only one connected.
        TimeManager.Instance.CreateTimer(Tournament.GetTimerId(), Tournament.Data.TimerLength);
        Assert.Equal([Tournament.GetPlayer()], Tournament.GetConnectedPlayers());
    }

    [Fact]
    public void The_reward_of_a_new_level_comes_above_the_ranking_too()
    {
        Join();
        var bar = LobbyGame.TopBar;
        Assert.False(bar.LevelRow.ActiveInScene);
        // Adds what level 10 needs for the next one, so that there is a level-up to show.
        ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(10), Junior);
        bar.AnimateLevelUpReward();
        driver.RunSeconds(1);
        Assert.True(bar.LevelUpInfo.ActiveInScene);
        // The reward has come and gone by now, and the level row must still be hidden, because the
        // ranking keeps its place until the machine is left.
        driver.RunSeconds(5);
        Assert.False(bar.LevelRow.ActiveInScene);
        driver.Back().RunUntil(() => MasterEngine.Instance is null);
        Assert.True(bar.LevelRow.Active);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_prize_is_paid_however_the_result_goes(bool isCelebrated)
    {
        Join();
        Logic.AddPlayerValue(100_000_000_000);
        var before = ProfileHelper.GetSoftCurrency();
        End();
        driver.RunUntil(() => Popups.Count == 1).RunSeconds(1);
        // Read before anything is collected, as the claim is null once the prize is paid.
        var prize = Logic.Job.OpenClaim!.Prize;
        if (isCelebrated)
            driver.Tap("TournamentResult/Panel/Collect").RunSeconds(0.3);
        // Closes the popups in both cases: shortly after Collect was tapped, or without any tap.
        // Either way the prize must be added exactly once and the claim be gone.
        ScreenHolder.Instance.CloseAllPopups();
        driver.RunSeconds(2);
        Assert.Equal((before + prize, null), (ProfileHelper.GetSoftCurrency(), Logic.Job.OpenClaim));
    }

    [Fact]
    public void No_result_comes_over_the_spins_of_another_machine()
    {
        Join();
        Logic.AddPlayerValue(100_000_000_000);
        // The first Back leaves the machine for the selection, the second closes the selection.
        // The tournament runs on meanwhile.
        driver.Back().RunUntil(() => Popups.Count == 1).RunSeconds(1).Back().RunSeconds(1);
        MainMenuScreenView.Instance!._SlotGamesScroller.SelectSlot(SlotsFactory.SlotDefMegaJokerNew);
        driver.RunSeconds(0.5).Tap(SlotsFactory.SlotDefMegaJokerNew).RunUntil(() => MasterEngine.Instance is not null).RunSeconds(1);
        // Auto spin keeps the other machine busy while End lets the Junior tournament expire.
        MasterEngine.Instance!.StartAutoSpin();
        End();
        ISocialScreens screens = SocialManager.Instance!;
        var spins = 0;
        MasterEngine.Instance.OnSpinEnd.Add(() => spins++);
        // The condition is also the check: the screens must not be idle at any time it is asked,
        // until two spins have ended.
        driver.RunUntil(() =>
        {
            Assert.False(screens.IsIdle);
            return spins == 2;
        }, atMost: 120);
        MasterEngine.Instance.StopAutoSpin();
        // Once auto spin is off, a last win may still wait to be collected. Without the click the
        // machine would stay in Claim and the result could not open.
        driver.RunUntil(() =>
        {
            if (MasterEngine.Instance.State == SpinState.Claim)
                MasterEngine.Instance.SpinButtonClick(); // collects
            return Logic.Job.OpenClaim is not null;
        }, atMost: 120);
        Assert.Equal(SpinState.Start, MasterEngine.Instance.State);
    }

    [Fact]
    public void The_ranking_scrolls()
    {
        Join();
        var list = Machine.CurrentLevelEngine!.Object.GetInChildren<RankingList>()!;
        driver.RunSeconds(4);
        var middle = list.Object.Middle;
        // Drags by 60 and asks for more than 40, which leaves room for a part of the way that does
        // not scroll.
        driver.Drag(middle, middle + new System.Numerics.Vector2(0, 60)).RunSeconds(1);
        Assert.True(list.InfiniteScroller.Offset > 40);
        Assert.True(list.InfiniteScroller.GetItem<PlayerDataItemScript>(list.InfiniteScroller.GetCurrentIndex()) is not null);
    }

    /// <summary>His bet is gone then, and counts in the prize pool.</summary>
    [Fact]
    public void A_spin_in_which_the_window_is_closed_counts()
    {
        Join();
        // A forced loss, so that only the bet can change the stored data.
        LevelEngineBoss.Instance!.WinPrototype = MasterEngine.Instance!.SlotData.LosePrototypes[0];
        driver.Tap("Spin").RunSeconds(0.5);
        driver.World.Quit();
        driver.Run();
        // Reads what was written to storage, not the live object, as the next start of the game
        // would.
        var stored = LocalStorage.Load<TournamentDataVo>(SocialHelper.JACKPOT_SOCIAL_SAVEID + Junior)!;
        // The highest bet stands for the player's own, which holds as long as no opponent has bet
        // more.
        Assert.Equal((1, Tournament.GetPlayer().TotalBet), (stored.SpinsCount, stored.Players.Max(player => player.TotalBet)));
    }

    [Fact]
    public void A_collected_win_counts_when_the_window_is_closed_at_once()
    {
        Join();
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, BetWinMultiplier = 5, SymbolTypes = [5, 7, 2, 1, 7, 6, 4, 7, 3, 2, 6, 1] };
        driver.Tap("Spin").RunUntil(() => MasterEngine.Instance!.State == SpinState.Claim);
        // Read before the tap that collects it, since it is compared with the stored promise after
        // the window has closed.
        var win = MasterEngine.Instance!.CurrentWin;
        driver.Tap("Spin").RunSeconds(0.1);
        driver.World.Quit();
        driver.Run();
        Assert.Equal(win, LocalStorage.Load<TournamentDataVo>(SocialHelper.JACKPOT_SOCIAL_SAVEID + Junior)!.Promised);
    }

    /// <summary>
    /// Needs the lobby without a running machine. Afterwards the Junior machine is open, the
    /// tournament runs and no popup is left.
    /// </summary>
    private void Join()
    {
        Logic.ShowSelection();
        driver.RunSeconds(1).Tap($"{Junior}/Join").RunUntil(() => MasterEngine.Instance is not null).RunSeconds(1);
        Assert.Equal((ESocialState.RUNNING, 0), (Logic.State, Popups.Count));
    }

    /// <summary>
    /// Plays one spin that wins the given multiple of the bet. The machine must be ready in Start:
    /// the first tap spins until Claim, the second collects and leads back to Start.
    /// </summary>
    private void Spin(int bets)
    {
        LevelEngineBoss.Instance!.WinPrototype = new() { IsWin = true, BetWinMultiplier = bets, SymbolTypes = [5, 7, 2, 1, 7, 6, 4, 7, 3, 2, 6, 1] };
        driver.Tap("Spin").RunUntil(() => MasterEngine.Instance!.State == SpinState.Claim);
        Assert.Equal(MasterEngine.Instance!.CurrentWin, Tournament.Data.Promised); // should the game end now
        driver.Tap("Spin").RunUntil(() => MasterEngine.Instance!.State == SpinState.Start);
        LevelEngineBoss.Instance.WinPrototype = null;
    }

    /// <summary>
    /// Expires the timer instead of waiting for it, then runs frames until the logic has noticed. A
    /// timer that isn't running is left alone, so the tournament must have begun.
    /// </summary>
    private void End()
    {
        TimeManager.Instance.SetExpiredIfRunning(Tournament.GetTimerId());
        driver.RunUntil(() => !Logic.CanSpin);
    }
}
