/*
 * Prints the balance tables into a string through TablesCommand and checks that each has rows and
 * that some products show the right coins.
 */
using Velmarin.Desktop.Commands;

namespace Velmarin.Desktop.Tests;

/// <summary>The printed balance.</summary>
public sealed class TablesTests
{
    /// <summary>
    /// Hands over names instead of tables, so that each case is listed by a readable name; Print
    /// finds the table again.
    /// </summary>
    public static TheoryData<string> Names => new(BalanceTableList.All.Select(table => table.Name));

    [Theory, MemberData(nameof(Names))]
    public void Every_table_prints_for_every_group(string name)
    {
        foreach (var (group, level) in new[] { (0, 1), (14, 25), (15, 100), (16, 1000) })
            Assert.True(Print(name, group, level).Length > 3, "It has no rows.");
    }

    [Theory]
    [InlineData(0, 25, "SHOP_ITEM_3", "600,000,000")]
    [InlineData(15, 25, "SHOP_ITEM_3", "78,000,000")]
    [InlineData(0, 1, "OFFER_3OPTIONS_POPULAR", "625,000,000")]
    [InlineData(15, 1000, "OFFER_SPECIAL_10", "3,580,000,000,000")]
    [InlineData(0, 1, "OFFER_JOCKER_FRIEND_1", "0")]
    public void Products_show_what_a_player_gets(int group, int level, string product, string coins)
    {
        // The space after the name keeps SHOP_ITEM_3 from also matching a longer name such as
        // SHOP_ITEM_30.
        var row = Print("products", group, level).Single(line => line.StartsWith(product + " ", StringComparison.Ordinal));
        // The space before the number keeps 78,000,000 from matching within 578,000,000. The end
        // is left open.
        Assert.Contains(" " + coins, row, StringComparison.Ordinal);
    }

    private static string[] Print(string name, int group, int level)
    {
        var output = new StringWriter();
        TablesCommand.Write(output, BalanceTableList.All.Single(table => table.Name == name), group, level);
        // TrimEnd removes the last line break, so no empty line is counted as a row.
        return output.ToString().TrimEnd().Split('\n');
    }
}
