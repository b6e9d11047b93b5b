using Velmarin.Game.Lobby;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content.Tests.SlotFeatures;

public sealed class PayTableTests
{
    public static TheoryData<string> Paths => new(PayTableLooks.All.Select(table => table.Path));

    [Theory, MemberData(nameof(Paths))]
    public void It_shows_what_the_machine_pays(string path)
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        MachineStand.Open(MachineLooks.Books); // the player's record
        var look = PayTableLooks.All.First(table => table.Path == path).Look;
        var machine = MachineLooks.All.First(machine => machine.Theme == look.Theme);
        var pays = machine.Rules.CreatePayTable();
        var table = driver.World.Resources.Load<Template>(path)!.Create<PayTable>();

        Assert.Equal(look.Cards.Length, table.Groups.Count);
        Assert.Equal(table.Groups.Sum(group => group.Multipliers.Length), table.WinTexts.Count);
        foreach (var card in look.Cards)
        {
            var group = table.Groups.First(group => group.Name == card.Group);
            foreach (var symbol in card.Symbols)
            {
                var rows = pays.First(pay => pay.ItemType == symbol);
                var known = rows.ClassicOccurances.Concat(rows.ScatterOccurances).OrderBy(row => row.Count).Select(row => (row.Count, row.Win));
                Assert.Equal(known, card.Counts.Zip(group.Multipliers).OrderBy(pay => pay.First));
            }
        }
    }

    [Fact]
    public void It_opens_at_the_bet_of_the_machine()
    {
        using var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue });
        var engine = MachineStand.Open(MachineLooks.Books);
        engine.Bet = 250;
        LevelScreenView.Instance!._CurrentSlotsDefinition = SlotsFactory.LobbyDefinitions()[0];

        driver.Tap("Info").RunSeconds(1);

        Assert.Contains("$125", driver.Texts()); // 0.5 bets
        Assert.Contains("$50,000", driver.Texts()); // 200 bets
        driver.Tap("PayTable/Panel/Back");
        Assert.Null(driver.Find("PayTable"));
    }

    [Theory]
    [InlineData(100, 0.7f, 70)] // the float lies below 0.7
    [InlineData(50, 0.75f, 37)]
    [InlineData(3, 0.5f, 1)]
    [InlineData(5_000_000_000, 1000, 5_000_000_000_000)]
    public void Parts_of_a_bet_are_whole_coins(long bet, float multiplier, long expected) =>
        Assert.Equal(expected, BetShare.Coins(bet, multiplier));
}
