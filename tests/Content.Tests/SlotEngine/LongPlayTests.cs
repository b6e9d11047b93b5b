using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotEngine;

/// <summary>Auto-spins for hours, with a restless player at the machine.</summary>
public sealed class LongPlayTests
{
    private const int Spins = 2_000;

    private readonly HashSet<AphroditeJackpotPopup> paid = [];
    private long spins;
    private long balance;
    private long jackpot;
    private bool isSpinning;

    [Theory, MemberData(nameof(MachineGame.Tiles), MemberType = typeof(MachineGame))]
    public void Every_coin_is_accounted_for(string tile)
    {
        using var game = new MachineGame(tile);
        var player = new RandomSource((ulong)tile.Length);
        var hasHighBets = tile.Contains("Jackpot", StringComparison.Ordinal)
            || tile is SlotsFactory.SlotDefAphrodite or SlotsFactory.SlotDefDevil or SlotsFactory.SlotDefAngelNew;
        ProfileHelper.AddSoftCurrency(hasHighBets ? 500_000_000_000 : 5_000_000_000);
        balance = MachineGame.Coins;
        ProfileHelper.SIGNAL_LEVEL_UP.Add(level => balance += level.LevelUpReward);
        Watch(game.Engine);
        while (spins < Spins)
        {
            if (!game.Engine.IsAutoSpin)
            {
                Play(game, player, () => Collect(game));
                Hold(game);
            }

            var next = spins + player.Int(1, 60);
            Play(game, player, () => spins >= next || !game.Engine.IsAutoSpin); // a new level ends it
            Disturb(game, player, tile);
        }

        game.Engine.StopAutoSpin();
        Play(game, player, () => Collect(game));
        Assert.Equal(balance, MachineGame.Coins + PlayerProfile.Current.UnpaidLevelUpReward);
    }

    private void Watch(MasterEngine engine)
    {
        engine.OnCollectingEnd.Add(() => balance += jackpot);
        engine.Object.GetInChildren<DevilFeatureGame>()?.OnSettled.Add(coins => balance += coins);
        engine.Object.GetInChildren<AngelCollecting>()?.OnPaid.Add(coins => balance += coins);
        engine.OnSpinStart.Add(type =>
        {
            spins++;
            isSpinning = true;
            if (type == MasterEngine.SpinType.NormalSpinStart)
                balance -= engine.Bet;
        });
        engine.OnWin.Add(win =>
        {
            balance += engine.IsFeatureSpin ? 0 : win.Win;
            isSpinning = false;
        });
    }

    private void Disturb(MachineGame game, RandomSource player, string tile)
    {
        var driver = game.Driver;
        switch (player.Int(0, 6))
        {
            case 0:
                ScreenHolder.Instance.ShowScreen<OptionsPopupView>();
                Run(game, player, 40);
                ScreenHolder.Instance.CloseAllPopups();
                break;
            case 1:
                driver.Feed(new(InputKind.Focus, On: false)).Feed(new(InputKind.Minimised, On: true));
                Run(game, player, 30);
                driver.Feed(new(InputKind.Minimised, On: false)).Feed(new(InputKind.Focus, On: true));
                break;
            case 2:
                driver.Tap("Spin"); // ends auto-spin, or hurries or collects
                Run(game, player, 5);
                driver.Tap("Spin");
                break;
            case 3:
                game.Engine.StopAutoSpin();
                Play(game, player, () => Collect(game));
                driver.Tap(player.Int(0, 2) == 0 ? "BetPlus" : "BetMinus");
                break;
            case 4:
                game.Engine.StopAutoSpin();
                Play(game, player, () => Collect(game));
                driver.Tap("Back").RunUntil(() => MasterEngine.Instance is null).RunSeconds(1);
                Return(game, tile);
                break;
            default:
                Play(game, player, () => ScreenHolder.Instance.openedPopups.All(popup => popup.Screen is not (AJackpotPopUpView or JackpotPrizeView)));
                var (won, isFeature) = (Won(game.Engine), false); // the machine closes in the middle of a spin
                ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
                driver.RunUntil(() =>
                {
                    if (MasterEngine.Instance is not { } open)
                        return true;
                    CountPrizes(open);
                    (won, isFeature) = (Won(open), IsInFeature(open));
                    return false;
                });
                if (!isSpinning && !isFeature)
                    won = 0; // its win was told in the machine's last frame
                balance += won;
                isSpinning = false;
                driver.RunSeconds(1);
                Return(game, tile);
                break;
        }
    }

    private void Return(MachineGame game, string tile)
    {
        while (LeaveHint(game.Driver))
            game.Driver.RunSeconds(1);
        game.Open(tile);
        Watch(game.Engine);
    }

    /// <summary>What a spin is worth that ends here; a feature is paid as a whole.</summary>
    private long Won(MasterEngine engine)
    {
        if (IsInFeature(engine))
            return engine.Book.Unpaid;
        if (!isSpinning)
            return 0;
        if (engine.LastPrototype.BetWinMultiplier < 0 || engine.LastPrototype.GetParameter(PrototypeConsts.FeatureMultiplier) > 0)
            return engine.Book.Unpaid; // with the feature that it was about to start
        var wins = new List<WinLineVo>();
        engine.CountWins(wins);
        return Math.Max(engine.TotalWin, engine.SumWins(wins).Coins);
    }

    // The angel's machine counts all of its wins itself.
    private static bool IsInFeature(MasterEngine engine) =>
        engine.IsFeatureSpin || (!engine.CanProccessWinState && engine.Object.GetInChildren<AngelCollecting>() is null);

    /// <summary>Brings a spin to its end; true once the machine waits for the next one.</summary>
    private static bool Collect(MachineGame game)
    {
        MachineGame.PressOn(game.Driver, "Panel/Collect", "Claim/Collect"); // the window of a great win, or of a new level
        if (LeaveHint(game.Driver) || game.Engine.State != SpinState.Start || game.Driver.Find("DevilDuel") is not null || ScreenHolder.Instance.m_DisableBackButton)
            return false;
        if (game.Engine.IsFeatureSpin)
            game.Engine.SpinButtonClick();
        game.Driver.Run(); // in auto-spin it doesn't wait
        return game.Engine.State == SpinState.Start && !game.Engine.IsFeatureSpin;
    }

    private static void Hold(MachineGame game)
    {
        var spin = game.Driver.Object("Spin").Position;
        game.Driver.Press(new(spin.X, spin.Y)).RunSeconds(1.4).Release(new(spin.X, spin.Y)).Run();
        Assert.True(game.Engine.IsAutoSpin);
    }

    // No spin may take longer than a minute.
    private void Play(MachineGame game, RandomSource player, Func<bool> until)
    {
        var left = 60.0 * 60;
        while (!until())
        {
            left -= Run(game, player, 1);
            LeaveHint(game.Driver);
            Assert.True(left > 0, $"It hangs in state {game.Engine.State}.");
        }
    }

    /// <summary>Offers, questions and hints come between spins or in the lobby, over what the player wants to tap.</summary>
    private static bool LeaveHint(Driver driver)
    {
        if (ScreenHolder.Instance.openedPopups is not [.., { Screen: PopupView and not LevelUpPopupView }])
            return false;
        driver.Back();
        return true;
    }

    /// <summary>A full jackpot has opened its wheel, which pays beside the spins.</summary>
    private void SpinWheel(Driver driver)
    {
        if (driver.Find("JackpotWin/Panel/Claim") is { } claim && claim.Get<Button>() is { Interactable: true })
            driver.Tap(claim);
        if (driver.Find("JackpotWheel/Panel/Spin")?.Get<Button>() is not { Interactable: true } spin)
            return;
        var wheel = (AJackpotPopUpView)ScreenHolder.Instance.openedPopups[^1].Screen!;
        driver.Tap(spin.Object);
        if (!wheel._WheelEngine.IsSpining())
            return; // the button still grows
        wheel.OnSpinCompleted.Clear(); // it may have been closed in the middle
        wheel.OnSpinCompleted.AddOnce((coins, _) => balance += coins);
    }

    /// <summary>Frames of any length; answers the seconds.</summary>
    private double Run(MachineGame game, RandomSource player, int frames)
    {
        var seconds = 0.0;
        for (; frames > 0; frames--)
        {
            var delta = player.Int(0, 10) switch { 0 => 1 / 60.0, 1 => 0.4, _ => 0.1 };
            jackpot = PlayerProfile.Current.TigersCollectings[0].Jackpot;
            game.Driver.Run(1, delta);
            seconds += delta;
            if (MasterEngine.Instance is { State: SpinState.Collecting or SpinState.FeatureGame } engine)
            {
                CountPrizes(engine);
                TapWindow(game.Driver, engine);
            }

            SpinWheel(game.Driver);
            PlayEvent(game.Driver);
        }

        return seconds;
    }

    /// <summary>Throws the dice of a duel, and opens a box of light. The devil stays strong: his last life would lead to the lobby.</summary>
    private static void PlayEvent(Driver driver)
    {
        PlayerProfile.Current.DevilFeatureGames[0].HPCurrent = 9;
        foreach (var button in (ReadOnlySpan<string>)["DevilDuel/Close", "DevilDuel/Again", "DevilDuel/Play", "AngelBox/Panel/Open", "AngelBox/Panel/Collect"])
        {
            if (driver.Find(button) is { } found)
            {
                driver.Tap(found);
                return;
            }
        }
    }

    /// <summary>Full items and their jackpot are paid beside the spins, before a window tells of them.</summary>
    private void CountPrizes(MasterEngine engine)
    {
        var windows = new List<AphroditeJackpotPopup>();
        engine.Object.GetAll(windows, inactiveToo: true);
        foreach (var window in windows)
        {
            if (window.jackpot == 0)
                paid.Remove(window);
            else if (paid.Add(window))
                balance += window.jackpot;
        }
    }

    /// <summary>Presses what the open window of a feature offers.</summary>
    private static void TapWindow(Driver driver, MasterEngine engine)
    {
        if (FeatureWindows.FindOpen(engine)?.PickButton() is { } next)
            driver.Tap(next.Object);
    }
}
