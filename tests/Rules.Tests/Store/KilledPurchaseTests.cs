/*
 * Runs one purchase to its end and copies the save folder at each step that the purchase signals,
 * as a kill at that moment would leave it. Then the game is started from each copy, and what the
 * player owns is compared with the outcome of the undisturbed run. Player state is reached through
 * statics, so the first run is disposed before a copy is started.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using static Velmarin.Rules.Tests.Store.StoreRun;

namespace Velmarin.Rules.Tests.Store;

/// <summary>The game is killed between each two steps of a purchase; the next starts find all that was paid, once.</summary>
public sealed class KilledPurchaseTests
{
    private readonly List<(string Step, TestFolder Left)> killed = [];

    [Theory]
    [InlineData(GameProductIds.SHOP_ITEM_2, false)]
    [InlineData(GameProductIds.SHOP_ITEM_2, true)]
    [InlineData(GameProductIds.OFFER_EXTRACURRENCY_1, true)]
    [InlineData(GameProductIds.PIGGY_BANK_BREAK1, true)]
    [InlineData(GameProductIds.LUCKY_WHEEL_RESPIN_1, false)]
    public void A_kill_loses_nothing_and_gives_nothing_twice(string product, bool isWinPending)
    {
        (long, double, int, int, int) expected;
        using (var folder = new TestFolder())
        using (var run = new StoreRun(folder))
        {
            run.Driver.RunSeconds(1.1); // the new player is stored
            // A win of 500 is saved here but not added to the balance; a restart has to pay it,
            // which is why 500 is added by hand below.
            if (isWinPending)
                CrashProtection.SaveSpin(Profile.SoftCurrency, 500);
            foreach (var (step, listen) in Steps())
                listen(() => Kill(step));
            StoreRun.Client.BuyProductById(product, null, (_, _) => Kill("callback"));
            run.Driver.Run(3);
            Kill("end");
            // Comes after the last copy, so that no copy holds these coins already.
            ProfileHelper.AddSoftCurrency(isWinPending ? 500 : 0);
            expected = Owned();

            void Kill(string step)
            {
                run.Driver.World.Storage.Flush();
                killed.Add((step, folder.Copy()));
            }
        }

        // Listeners that stayed silent would leave few copies and let the loop below pass without
        // checking much.
        Assert.True(killed.Count >= 5);
        Assert.Equal(1, expected.Item3);
        foreach (var (step, left) in killed)
        {
            using (left)
            {
                // The second start uses what the first one left, so a recovery that isn't stored
                // as done would show as a double payment.
                for (var start = 0; start < 2; start++)
                {
                    using (new StoreRun(left))
                        Assert.Equal((step, expected), (step, Owned()));
                }
            }
        }
    }

    private static IEnumerable<(string Step, Action<Action> Listen)> Steps() =>
    [
        ("popup", kill => PurchaseHelper.SIGNAL_PURCHASE_REWARD.Add(_ => kill())),
        ("coins", kill => ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add((_, _, _, _) => kill())),
        ("gems", kill => ProfileHelper.SIGNAL_EXTRA_CURRENCY_CHANGE.Add((_, _, _) => kill())),
        ("report", kill => Reports.Paid.Add(_ => kill())),
        ("signal", kill => PurchaseHelper.SIGNAL_PURCHASE_SUCCESS.Add(kill)),
        ("message", kill => Messages<BoughtGameProductVO>.Subscribe(ChannelID.IAP_PURCHASE, _ => kill())),
    ];

    /// <summary>Coins, gems, purchases, owed ones, and fills of the piggy.</summary>
    private static (long, double, int, int, int) Owned() => (
        Profile.SoftCurrency, Profile.ExtraCurrency1, Profile.ProductsOwnedList.Count, Profile.OwedPurchases.Count, Profile.CreditsInPiggyBankCount);
}
