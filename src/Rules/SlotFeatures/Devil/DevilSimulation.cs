/*
 * Plays the devil's duels on one record that lasts from Start to the next Start. AddToSpin feeds
 * bets and jackpot into it, and Play settles a duel from what has gathered there, so spins
 * influence later losses and jackpots.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>Spins, duels and jackpots against a devil who begins fresh with each part of the simulation.</summary>
public sealed class DevilSimulation : ISimulatedFeature
{
    private const long MinBet = 6_666;
    private const long Bet = 10 * MinBet;

    private readonly DevilSlot balance = new();
    private DevilFeatureGameVo record = new();

    public void Start(WinExpectationVo brain) => record = new() { PlayerTotalWins = 2, DevilTotalWins = 1 }; // past the first throws

    public double AddToSpin(RandomSource random)
    {
        var sums = new DevilSums(record, balance, random);
        sums.Begin(MinBet);
        sums.AddSpin(Bet);
        // The jackpot counts as a win only when Play pays it out.
        return 0;
    }

    public FeatureRun Play(RandomSource random)
    {
        var (sums, dice) = (new DevilSums(record, balance, random), new DevilDice(record, balance, random));
        // Refills lives or jackpot only if they are used up, as the jackpot is after the devil's
        // last life.
        sums.Begin(MinBet);
        DuelWinner winner;
        do
            winner = dice.Throw();
        while (winner == DuelWinner.None);
        // The unlimited balance keeps the loss from being capped. A loss of 133,320 coins answers
        // -2 bets, a win that leaves the devil lives 0.
        var coins = winner == DuelWinner.Player ? sums.Win() : -sums.Lose(sums.GetBankrotCreditsFromBet(Bet, MinBet), long.MaxValue).Taken;
        return new((double)coins / Bet, 0);
    }
}
