using Velmarin.Game.App;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Content.Tests.SlotEngine;

/// <summary>Single spins, tapped by hand.</summary>
public sealed class SpinTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Reels_show_the_outcome_and_its_win_is_paid_once(int machine)
    {
        using var game = new MachineGame(MachineGame.Tiles[machine]);
        var engine = game.Engine;
        for (var spin = 0; spin < 8; spin++)
        {
            var (coins, bet) = (MachineGame.Coins, engine.Bet);
            game.Driver.Tap("Spin");
            Assert.Equal(coins - bet, MachineGame.Coins);
            game.RunTo(state: 2);
            var rows = engine.SlotData.SlotStettings.Size.y;
            for (var i = 0; i < engine.LastPrototype.SymbolTypes.Count; i++)
                Assert.Equal(engine.LastPrototype.SymbolTypes[i], engine.GetValecItemScript(new(i / rows, i % rows)).Type);

            var wins = new List<WinLineVo>();
            engine.CountWins(wins);
            Assert.All(wins, win => Assert.InRange(engine.GetValecItemScript(win._winningPositions[0]).GetAnimationDuration(win), 0.8f, 1.5f));
            var won = engine.SumWins(wins).Coins;
            game.Driver.RunUntil(() => engine.StateIndex is 5 or 0);
            Assert.Equal(coins - bet, MachineGame.Coins);
            if (won > 0)
                game.Driver.Tap("Spin").Tap("Spin"); // the second tap must not collect again
            game.RunTo(state: 0);
            Assert.Equal(coins - bet + won, MachineGame.Coins);
        }
    }

    [Fact]
    public void A_win_is_priced_as_the_pay_table_says()
    {
        using var game = new MachineGame("sizzling");
        game.Engine.Bet = 100;
        Assert.Equal(70, game.Engine.SumWins([new() { _betWinMultiplier = 0.7f }]).Coins); // the float lies below 0.7
    }

    [Fact]
    public void A_failing_listener_does_not_stop_the_machine()
    {
        using var game = new MachineGame("sizzling");
        game.Engine.OnWin.Add(_ => throw new InvalidOperationException("broken listener"));
        game.Driver.Expect("broken listener");
        for (var spin = 0; spin < 3; spin++)
        {
            game.Driver.Tap("Spin").RunUntil(() => game.Engine.StateIndex is 5 or 0);
            if (game.Engine.CurrentWin > 0)
                game.Driver.Tap("Spin");
            game.RunTo(state: 0);
            Assert.Equal(0, game.Engine.CurrentWin);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_failing_listener_of_the_payment_does_not_stop_the_machine(bool isBalanceWatched)
    {
        using var game = new MachineGame("sizzling");
        game.Plan(1, 3, 2, 1, 4, 3, 1, 5, 2, 2, 3, 4, 5, 2, 3);
        var (before, bet) = (MachineGame.Coins, game.Engine.Bet);
        game.Driver.Tap("Spin");
        game.RunTo(state: 5);
        if (isBalanceWatched)
            ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add((_, _, _, _) => throw new InvalidOperationException("broken listener"));
        else
            game.Engine.OnCollect.Add(() => throw new InvalidOperationException("broken listener"));
        game.Driver.Expect("broken listener").Tap("Spin");
        game.RunTo(state: 0);
        Assert.Equal(before + 3 * bet, MachineGame.Coins);
    }
}
