/*
 * Checks the pay tables that players open to see what symbols are worth. Two theories run for the
 * path of each machine's table: one compares its cards with the pays from the machine's rules, the
 * other measures its texts at a huge bet. Two more tests open the table by taps, from a machine
 * and from the lobby, and look for sums that follow from the right bet. The last one checks how
 * BetShare turns a part of a bet into coins.
 */
using System.Numerics;
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotFeatures;

public sealed class PayTableTests
{
    /// <summary>
    /// Makes the texts long: a pay of 200 bets comes to 20 trillion.
    /// </summary>
    private const long LargestBet = 100_000_000_000;

    public static TheoryData<string> Paths => new(Content.Machines.All.Select(PathOf));

    [Theory, MemberData(nameof(Paths))]
    public void Symbols_stand_once_with_others_that_pay_alike(string path)
    {
        // Takes the first machine with this path, so machines must not share a path if each is to
        // be checked.
        var machine = Content.Machines.All.First(machine => PathOf(machine) == path);
        var look = machine.Look.PayTable;
        var pays = machine.CreatePayTable().ToDictionary(table => table.ItemType, Rows);

        var shown = look.Cards.SelectMany(card => card.Symbols).ToList();
        // Distinct keeps the first of each symbol, so a repeated one makes the sequences differ:
        // A, B, A against A, B.
        Assert.Equal(shown.Distinct(), shown);
        // A symbol without any pay may be missing from the cards; one with a pay may not.
        Assert.Empty(pays.Where(table => table.Value.Count > 0).Select(table => table.Key).Except(shown));
        Assert.All(look.Cards, card => Assert.All(card.Symbols, symbol => Assert.Equal(pays[card.Symbols[0]], pays[symbol])));

        static List<SymbolPayTable.Occurance> Rows(SymbolPayTable table) =>
            [.. table.ClassicOccurances, .. table.ScatterOccurances, .. table.WildMulitpliers];
    }

    [Theory, MemberData(nameof(Paths))]
    public void The_largest_pays_can_be_read(string path)
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        // The machine only lends its bet; the table under test is made from the template at the
        // path.
        MachineStand.Open("Books").SelectBet(LargestBet);
        var table = driver.World.Resources.Load<Template>(path)!.Create<PayTable>();
        table.Init("");
        driver.Run(2);

        // One size must serve all the texts, so shrinking a single long one to make it fit fails
        // here.
        var size = Assert.Single(table.WinTexts.Select(text => text.CoinsText.Size).Distinct());
        Assert.InRange(size, 17, 25);
        Assert.All(table.WinTexts, text => Assert.True(text.CoinsText.TextWidth <= text.Object.Rect!.Width));
    }

    [Fact]
    public void It_opens_at_the_bet_of_the_machine()
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        var engine = MachineStand.Open("Books");
        engine.SelectBet(250);
        LevelScreenView.Instance!._CurrentSlotsDefinition = SlotsFactory.LobbyDefinitions()[0];

        driver.Tap("Info").RunSeconds(1);

        // Both sums rest on the engine's bet of 250: half of it is 125, and 200 times it is
        // 50,000.
        Assert.Contains("$125", driver.Texts()); // 0.5 bets
        Assert.Contains("$50,000", driver.Texts()); // 200 bets
        var list = driver.Object("PayTable").GetInChildren<ScrollView>()!;
        driver.Drag(list.Object.Middle, list.Object.Middle + new Vector2(0, 300));
        Assert.True(list.Normalized.Y < 0.9f);
        driver.Tap("PayTable/Panel/Back");
        Assert.Null(driver.Find("PayTable"));
    }

    [Fact]
    public void From_the_lobby_it_tells_the_largest_bet_of_the_level()
    {
        using var game = new MachineGame("mystic-book"); // and left again: its bet doesn't count
        game.Driver.Tap("Back").RunSeconds(1).Tap("sizzling/Face/Info").RunSeconds(1);
        // The bet expected is the largest for the player's level on this machine, and the sum
        // looked for is 1000 times that.
        var bet = ProfileHelper.GetMaxBetByPlayerLevel(ProfileHelper.GetPlayerLevel(), SlotsFactory.SlotDefSizzling);
        Assert.Contains(StringHelper.FormatCurrency(1000 * bet, true), game.Driver.Texts());
    }

    /// <summary>
    /// Fractions of a coin are cut: 50 × 0.75 = 37.5 gives 37. As 0.7f is about 0.69999999, cutting
    /// its exact product with 100 would give 69, yet 70 is due. The last row goes beyond the range
    /// of an int.
    /// </summary>
    [Theory]
    [InlineData(100, 0.7f, 70)] // the float lies below 0.7
    [InlineData(50, 0.75f, 37)]
    [InlineData(3, 0.5f, 1)]
    [InlineData(5_000_000_000, 1000, 5_000_000_000_000)]
    public void Parts_of_a_bet_are_whole_coins(long bet, float multiplier, long expected) =>
        Assert.Equal(expected, BetShare.Coins(bet, multiplier));

    private static string PathOf(Machine machine) => machine.CreateDefinitions()[0]._PayTablePrefabId;
}
