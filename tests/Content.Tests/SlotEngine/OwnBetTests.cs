/*
 * Checks that the bet a player has chosen survives visits to other machines and the prizes these
 * still owe him. The tests choose a bet in one machine, set up a debt directly in the player's
 * data, then enter the machine concerned through the lobby, since a debt shows itself when the
 * machine opens. Two values are compared: the engine's current bet, which a debt may replace for a
 * time, and the remembered choice in the game state, which must stay. PlayToEnd works off whatever
 * the debt brings.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotEngine;

/// <summary>What the player has chosen stays chosen, whatever he looks into and whatever a machine owes him.</summary>
public sealed class OwnBetTests
{
    private const string Jackpot = SlotsFactory.SlotDefSizzlingJackpotSmallNew;
    private const string Devil = SlotsFactory.SlotDefDevil;
    /// <summary>
    /// The key of the tigers' data; the tile that opens their machine has another name,
    /// running-tiger.
    /// </summary>
    private const string Tigers = SlotsFactory.SlotDefTigers;

    // Left at a bet far above the player's own.
    private static readonly Dictionary<string, (string Tile, Action Leave, string? Window)> Owed = new()
    {
        ["wheel"] = (Jackpot, () => (JackpotWheelPrizes.Find(Jackpot).OwedWheel, JackpotWheelPrizes.Find(Jackpot).OwedWheelBet) = (JackpotManazer.JACKPOT_MINOR, 100_000_000), "JackpotWheel"),
        ["wheel's free spins"] = (Jackpot, () => (JackpotWheelPrizes.Find(Jackpot).FreeSpins, JackpotWheelPrizes.Find(Jackpot).LastBet) = (1, 100_000_000), null),
        ["duel"] = (Devil, () => new DevilDuel(Devil).Start(66_666_666), "DevilDuel"),
        ["tigers' jackpot"] = ("running-tiger", () => (TigerEyes.Find(Tigers).Jackpot, TigerEyes.Find(Tigers).JackpotCounter) = (7_000_000, TigerEyes.Needed), "TigersJackpot"),
        ["free spins for gifts"] = (SlotsFactory.SlotDefAphrodite, () => AphroditeItems.Find(SlotsFactory.SlotDefAphrodite).OwedSpins = new() { Spins = 5, Wilds = 3 }, "AphroditeStart"),
    };

    public static TheoryData<string> OwedNames => new(Owed.Keys);

    [Theory, MemberData(nameof(MachineGame.Tiles), MemberType = typeof(MachineGame))]
    public void Looking_into_a_machine_leaves_the_bet(string tile)
    {
        using var game = new MachineGame(tile);
        var own = ChooseElsewhere(game);
        Change(game, tile);
        AssertOwn(game, own);
    }

    /// <summary>
    /// Nobody has chosen a bet here: the first machine opens at one beyond the balance, and the
    /// next must fall back to the lowest instead of taking it over.
    /// </summary>
    [Fact]
    public void A_dear_machine_that_a_run_begins_with_makes_no_other_one_dear()
    {
        using var game = new MachineGame(Devil);
        Assert.True(game.Engine.Bet > MachineGame.Coins);
        Change(game, "mystic-book");
        Assert.Equal(ProfileHelper.BetInfo.MinBet, game.Engine.Bet);
    }

    /// <summary>It comes when the machine opens, to a player without a coin.</summary>
    [Theory, MemberData(nameof(OwedNames))]
    public void What_is_owed_needs_no_coins_and_leaves_the_bet(string name)
    {
        var (tile, leave, window) = Owed[name];
        using var game = new MachineGame(tile);
        var own = ChooseElsewhere(game);
        // Done while another machine is open, so that the debt is already there when its own
        // machine opens.
        leave();
        ProfileHelper.AddSoftCurrency(-MachineGame.Coins);
        Change(game, tile);
        if (window is not null)
        {
            game.Driver.WaitFor(window);
        }
        else
        {
            // With no window to wait for, the debt shows as a feature spin at its own bet of
            // 100,000,000, although the balance is 0.
            Assert.Equal((true, 100_000_000), (game.Engine.IsFeatureSpin, game.Engine.Bet));
            game.Driver.Tap("Spin").RunUntil(() =>
            {
                MachineGame.PressOn(game.Driver, "JackpotSpinsWin/Claim");
                return game.Engine is { State: SpinState.Start, IsFeatureSpin: false };
            }, atMost: 60);
            // The machine itself drops to the lowest bet; the player's choice is kept apart and
            // checked below.
            Assert.Equal(ProfileHelper.BetInfo.MinBet, game.Engine.Bet);
        }

        AssertOwn(game, own);
    }

    /// <summary>He stays in the machine, which goes on at the bet he had chosen before.</summary>
    [Theory, MemberData(nameof(OwedNames))]
    public void After_what_was_owed_the_machine_goes_on_at_the_own_bet(string name)
    {
        var (tile, leave, window) = Owed[name];
        using var game = new MachineGame(tile);
        var own = ChooseElsewhere(game);
        Change(game, tile);
        // The bet this machine takes when nothing is owed, noted on a first visit to compare with
        // after the second.
        var usual = game.Engine.Bet;
        leave();
        Change(game, tile);
        if (window is not null)
            game.Driver.WaitFor(window);
        PlayToEnd(game, window);
        Assert.Equal((usual, own), (game.Engine.Bet, GameModel.Instance._GameState.CurrentSelectedBet));
    }

    /// <summary>SPIN lies below the button that collects the jackpot.</summary>
    [Fact]
    public void A_second_tap_on_what_was_owed_starts_no_spin()
    {
        using var game = new MachineGame("mystic-book");
        Owed["tigers' jackpot"].Leave();
        Change(game, "running-tiger");
        var claim = game.Driver.WaitFor("TigersJackpot/Claim");
        game.Driver.RunUntil(() => claim.Get<Button>()!.Interactable).RunSeconds(0.5);
        // The place is noted before the first tap, because the second must hit the same spot even
        // if the button has gone.
        var (place, coins) = (claim.Middle, MachineGame.Coins);
        game.Driver.Tap(place).Run(5).Tap(place).RunSeconds(0.5);
        // The 7,000,000 are paid once, and no bet has been taken.
        Assert.Equal((SpinState.Start, coins + 7_000_000), (game.Engine.State, MachineGame.Coins));
    }

    /// <summary>Presses what can be pressed until nothing is left to do for a while.</summary>
    private static void PlayToEnd(MachineGame game, string? window)
    {
        string[] buttons = ["JackpotWheel/Panel/Spin", "Panel/Claim", "DevilDuel/Ok", "DevilDuel/Play", "TigersJackpot/Claim", "JackpotSpinsWin/Claim"];
        // Idle counts checks in a row with nothing to press, no popup and the machine at Start;
        // more than 180 end the loop. Anything else, even a spin still running, sets it back to 0
        // and raises presses.
        var (presses, idle) = (0, 0);
        game.Driver.RunUntil(() =>
        {
            // A feature's window goes first, then a waiting free spin, then the listed buttons;
            // PressOn also collects a win in Claim.
            if (FeatureWindows.FindOpen(game.Engine)?.PickButton() is { } button)
                game.Driver.Tap(button.Object);
            else if (game.Engine is { State: SpinState.Start, IsFeatureSpin: true })
                game.Engine.SpinButtonClick();
            else if (!MachineGame.PressOn(game.Driver, buttons) && game.Engine.State == SpinState.Start && ScreenHolder.Instance.openedPopups.Count == 0 && (window is null || game.Driver.Find(window) is null))
                return ++idle > 180;
            (presses, idle) = (presses + 1, 0);
            return false;
        }, atMost: 300);
        // Without this, a debt that never appeared would pass as one played to its end.
        Assert.True(presses > 0, "Nothing was owed.");
    }

    private static long ChooseElsewhere(MachineGame game)
    {
        Change(game, "mystic-book");
        game.Driver.Tap("BetPlus");
        return game.Engine.Bet;
    }

    /// <summary>
    /// The remembered choice is read before another machine opens, as opening one could hide a
    /// wrong value.
    /// </summary>
    private static void AssertOwn(MachineGame game, long own)
    {
        Assert.Equal(own, GameModel.Instance._GameState.CurrentSelectedBet);
        Change(game, "mystic-book");
        Assert.Equal(own, game.Engine.Bet);
    }

    private static void Change(MachineGame game, string tile)
    {
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);
        game.Driver.RunSeconds(1);
        // Scrolls away from the wanted tile first, so that Open has to find it again from
        // elsewhere in the list.
        MainMenuScreenView.Instance!._SlotGamesScroller.SelectSlot(SlotsFactory.SlotDefBooks); // which stands above
        game.Driver.RunSeconds(2);
        game.Open(tile);
    }
}
