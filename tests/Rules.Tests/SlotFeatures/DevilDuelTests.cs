/*
 * Tests the duel with the devil from its parts up to the whole. DevilSums is checked for amounts
 * and DevilDice for who wins, each on a bare record; DevilDuel then joins them with the profile
 * and its coins. The last test ends the game after Start, Throw or settling, and opens a second
 * EconomyRun on the same folder to finish what was left open. Its passes share that folder, so
 * each one sets its own starting state and clears the total at its end.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Tests.Wallet;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tests.SlotFeatures;

public sealed class DevilDuelTests : IDisposable
{
    private const string Slot = "SlotDefDevilNew";
    private static readonly DevilSlot Balance = new();

    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// The devil's share falls with its lives: of 100 coins nine lives keep 3, five keep 2 and one
    /// keeps 1. A bet of 1,000,000 at nine lives keeps the same 3 percent.
    /// </summary>
    [Theory]
    [InlineData(9, 100, 3)]
    [InlineData(5, 100, 2)]
    [InlineData(1, 100, 1)]
    [InlineData(9, 1_000_000, 30_000)]
    public void A_strong_devil_hoards_more_of_each_bet(int lives, long bet, long share) =>
        Assert.Equal(share, new DevilSums(new() { HPCurrent = lives }, Balance, new(1)).GetCoinstoJackpotFromBet(bet));

    /// <summary>At one life the amount is exact: 0.16 of the bets less 0.2 of what was taken, from 1 to 100 bets.</summary>
    [Theory]
    [InlineData(0, 0, 100)]
    [InlineData(10_000, 0, 1_600)]
    [InlineData(10_000, 4_000, 800)]
    [InlineData(10_000, 40_000, 100)]
    [InlineData(1_000_000, 0, 10_000)]
    public void A_lost_duel_keeps_a_part_of_all_bets(long bets, long taken, long expected)
    {
        // Worked through for a bet of 100: 10,000 in bets gives 1,600, and 4,000 already taken
        // lowers it by 800. With 40,000 taken the result would be negative and is raised to one
        // bet; 1,000,000 in bets would give 160,000 and is cut to 100 bets.
        var record = new DevilFeatureGameVo { HPCurrent = 1, TotalBetCoins = bets, TotalBankrotCoins = taken, Jackpot = 500 };
        var sums = new DevilSums(record, Balance, new(1));
        Assert.Equal(expected, sums.GetBankrotCreditsFromBet(100, 10));
        Assert.Equal(new DevilLoss(60, 15, 500), sums.Lose(expected, coins: 60)); // the player has no more
        // The total grows by the full claim, though only 60 coins could be taken, while the
        // jackpot gains a quarter of those 60.
        Assert.Equal((taken + expected, 515), (record.TotalBankrotCoins, record.Jackpot));
    }

    [Fact]
    public void The_first_throws_are_decided_and_later_ones_stay_near_each_other()
    {
        for (var seed = 1UL; seed <= 40; seed++)
        {
            var record = new DevilFeatureGameVo();
            var dice = new DevilDice(record, Balance, new(seed));
            Assert.Equal([DuelWinner.Player, DuelWinner.Player, DuelWinner.Devil], [dice.Throw(), dice.Throw(), dice.Throw()]);
            // The three decided throws leave the balance at 0; only later ones move it.
            Assert.Equal(0, record.BalanceWinNumber);
            for (var i = 0; i < 200; i++)
            {
                var before = record.BalanceWinNumber;
                var winner = dice.Throw();
                Assert.Equal(winner, dice.Winner);
                Assert.InRange(record.MiniGamePlayerNumber, 3, 18);
                Assert.InRange(record.MiniGameDevilNumber, 3, 18);
                Assert.InRange(record.BalanceWinNumber, -3, 3);
                // At the edge the next winner is forced: at 3 the player, at -3 the devil. This is
                // what keeps the balance in its range.
                if (Math.Abs(before) == 3)
                    Assert.Equal(before > 0 ? DuelWinner.Player : DuelWinner.Devil, winner);
            }
        }
    }

    /// <summary>The game ends after each step of a duel; the next start settles what was open, with the throw that was drawn.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_kill_after_any_step_settles_the_duel_once(bool isWon)
    {
        for (var last = 1; last <= 3; last++)
        {
            long coins, jackpot, asked = 0;
            using (var run = new EconomyRun(folder))
            {
                // Adding the difference sets the balance to exactly 10,000,000, whatever the
                // previous pass left.
                ProfileHelper.AddSoftCurrency(10_000_000 - ProfileHelper.GetSoftCurrency());
                // One life left means that the player's win empties the devil and pays the
                // jackpot. The win counts choose who wins without touching the dice: with none the
                // first decided throw goes to the player, after two the third goes to the devil.
                var record = DevilDuel.Find(Slot);
                (record.HPCurrent, record.Jackpot, record.BankrotMiniGame) = (isWon ? 1 : 9, 5_000_000, false);
                record.TotalBetCoins = 30_000_000; // the devil may take much or little
                (record.PlayerTotalWins, record.DevilTotalWins) = (isWon ? 0 : 2, 0);
                // The starting state is stored before automatic saving stops, so later changes
                // reach the disk only if the duel stores them.
                PlayerProfile.Store();
                PlayerProfile.AutoSave = false; // a machine is open
                var duel = new DevilDuel(Slot);
                (coins, jackpot) = (ProfileHelper.GetSoftCurrency(), duel.Record.Jackpot);
                duel.Start(100_000);
                Assert.False(duel.IsThrown);
                if (last >= 2)
                    duel.Throw();
                // Read before settling, to compare it with what is really taken, perhaps only in
                // the next run.
                asked = duel.Record.MiniGameLoss;
                if (last >= 3)
                    Settle(duel);
                World.Current.Storage.Flush();
            }

            using (var run = new EconomyRun(folder))
            {
                var duel = new DevilDuel(Slot);
                // A duel is pending unless it was settled, and thrown only if the game ended after
                // the throw. Without a pending duel, IsThrown is not asked at all.
                Assert.Equal((last < 3, last == 2), (duel.IsPending, duel.IsPending && duel.IsThrown));
                if (duel.IsPending)
                {
                    if (!duel.IsThrown)
                        duel.Throw();
                    Settle(duel);
                }

                Assert.Equal(isWon ? DuelWinner.Player : DuelWinner.Devil, duel.Winner);
                var taken = duel.Record.TotalBankrotCoins;
                // Nine lives are expected either way: a beaten devil starts over with all of them,
                // and a winning one had lost none.
                Assert.Equal((isWon ? coins + jackpot : coins - taken, 9), (ProfileHelper.GetSoftCurrency(), duel.Record.HPCurrent));
                if (!isWon)
                    Assert.Equal(jackpot + taken / 4, duel.Record.Jackpot);
                if (!isWon && last >= 2)
                    Assert.Equal(asked, taken); // known since the throw
                // The total is read as the loss of a single duel, so it must be 0 before the next
                // pass.
                duel.Record.TotalBankrotCoins = 0;
                PlayerProfile.Store();
            }
        }
    }

    private static void Settle(DevilDuel duel)
    {
        if (duel.Winner == DuelWinner.Player)
            duel.Win();
        else
            duel.Lose();
    }
}
