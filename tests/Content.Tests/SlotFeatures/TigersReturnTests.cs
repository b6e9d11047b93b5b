using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotFeatures;

/// <summary>The machine itself and the simulator, which plays it without reels.</summary>
public sealed class TigersReturnTests
{
    private const int Spins = 3_000;

    [Fact]
    public void The_machine_pays_what_the_simulator_tells()
    {
        using var play = new TigersPlay(seed: 1);
        var bet = ProfileHelper.BetInfo.MinBet; // brings no new level, whose reward would count
        play.Engine.SelectBet(bet);
        var before = ProfileHelper.GetSoftCurrency();
        for (var i = 0; i < Spins; i++)
        {
            PlayerProfile.Current.SpinsAfterPurchaseCounter = 10; // the usual table of the machine, whatever the coins
            play.PlaySpin();
        }

        var won = ProfileHelper.GetSoftCurrency() + TigersPlay.Record.Jackpot - before + Spins * bet;
        var played = (double)won / bet / Spins;

        var machine = Content.Machines.Find("TigersNew")!;
        var data = Content.Machines.Open(machine);
        var simulator = machine.CreateSimulator(data, WinExpectationVo.WIN_EXPECTATION_BRAIN_NORMAL);
        var simulated = Enumerable.Range(1, 100).Select(seed => simulator.Run(Spins, (ulong)seed).TotalReturn).Order().ToList();
        Assert.InRange(played, simulated[2], simulated[^3]);
    }
}
