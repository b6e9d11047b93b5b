/*
 * Plays one payout, for a gift and without one, and copies the data folder at three moments, as a
 * kill there would leave it. Then each copy is started twice, recovers what was pending, and must
 * end with the same order and the same cash. The copies are made while the first driver runs, but
 * opened only after it is disposed.
 */
using Velmarin.Rules.Cashout;

namespace Velmarin.Rules.Tests.Cashout;

/// <summary>The game is killed between each two steps of a payout; the next start has the order or the cash, and never both.</summary>
public sealed class KilledPayoutTests
{
    private static readonly CashoutCurrency Currency = CashoutCurrency.PayPal;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_kill_loses_no_order_and_takes_nothing_twice(bool isGift)
    {
        var killed = new List<TestFolder>();
        using (var folder = new TestFolder())
        using (var driver = Start(folder))
        {
            World.Current.Outside.RewardCash.Collect(new(Currency.Name, "", true, RewardPick.Direct, 12, ""));
            CashoutDataItem24h.CanOpen(Currency);
            driver.World.Outside.StandIns!.RewardCash.Mood = Mood.Silent; // takes the cash; the game never hears of it
            Send();
            Kill();
            driver.Run(2);
            // Without a gift the whole 12 goes, so 0 is left; the $10 gift leaves 12 - 10 = 2.
            Assert.Equal(isGift ? 2 : 0, Currency.Cash);
            Kill();
            driver.World.Outside.StandIns.RewardCash.Mood = Mood.Succeed;
            Send(); // as does a player who tries again
            driver.Run(2);
            Kill();

            void Kill()
            {
                // Flushed first, so that the copy holds what the game has stored up to this step.
                driver.World.Storage.Flush();
                killed.Add(folder.Copy());
            }
        }

        foreach (var left in killed)
        {
            using (left)
            {
                // The second start finds what the first one recovered: it must not take the cash
                // or place the order again.
                for (var start = 0; start < 2; start++)
                {
                    using var driver = Start(left);
                    PendingPayout.Recover(() => { });
                    driver.Run(2);
                    var order = isGift ? CashoutDataItem.Load(Currency, "$10") : CashoutDataItem24h.Load(Currency)!;
                    Assert.Equal((CashoutStatus.Step1, isGift ? 10 : 12, isGift ? 2 : 0), (order.Status, order.Value, Currency.Cash));
                    Assert.False(PendingPayout.Has(Currency, Gift()));
                }
            }
        }

        RewardItem? Gift() => isGift ? Currency.Items.First(item => item.Name == "$10") : null;

        void Send() => PendingPayout.Send(Currency, Gift(), () => { }, (_, _) => Assert.Fail("refused"));
    }

    [Fact]
    public void A_refused_payout_is_not_asked_for_again()
    {
        using var driver = new Driver();
        var refused = 0;
        PendingPayout.Send(Currency, Currency.Items[0], () => Assert.Fail("accepted"), (_, _) => refused++);
        driver.Run(2);
        // The refusal is told once and leaves nothing pending, so a later start has nothing to
        // send again.
        Assert.Equal((1, false), (refused, PendingPayout.Has(Currency, Currency.Items[0])));
    }

    private static Driver Start(TestFolder folder) => new(seams => seams with { Data = folder.Folders });
}
