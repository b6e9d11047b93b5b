/*
 * Checks that a saved credit history, joined with a compressed list of extra credits, is read back
 * as one line for each spin.
 */
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tests.Wallet;

public sealed class UserSpinCreditHistoryTests
{
    [Fact]
    public void A_report_reads_as_one_line_for_each_spin()
    {
        using var driver = new Driver();
        Assert.Empty(UserSpinCreditHistory.GenerateLogFromAnalytics(""));
        UserSpinCreditHistory.AddCreditBeforeSpin(1_000);
        UserSpinCreditHistory.AddCreditBeforeSpin(6_900);
        List<CreditExtraVo> extras =
        [
            new() { Index = 2, Level = 3.5f, Credit = 5_000, IsPayment = true },
            new() { Index = 2, Level = 4, Credit = 600 },
            new() { Index = 2, Level = 4, Credit = 400 },
        ];
        var report = UserSpinCreditHistory.LoadCreditHistory().CompressedData + "extra_credit" + ZipHelper.Compress(SavedJson.Write(extras), 9);
        // Extras are grouped by spin: the payment of 5,000 counts once, and 600 + 400 give 1,000
        // from 2 entries. Spin 1 has none, so those places stay blank.
        Assert.Equal(["1- -1000- - - - ", "2-4-6900-5000-1-1000-2"], UserSpinCreditHistory.GenerateLogFromAnalytics(report));
    }
}
