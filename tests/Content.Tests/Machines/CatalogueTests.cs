/*
 * Checks which machines the factory offers and which of them a new level announces. The
 * constructor must build the driver with the real catalogue before SlotsFactory.Init runs. xUnit
 * makes a new instance for each case, so the driver is built and disposed around each one.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Content.Tests.Machines;

public sealed class CatalogueTests : IDisposable
{
    private readonly Driver driver;

    public CatalogueTests()
    {
        driver = new(seams => seams with { Catalogue = GameContent.Catalogue });
        SlotsFactory.Init(testGroup: 15);
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void The_catalogue_holds_the_lobbys_machines_in_order()
    {
        var machines = SlotsFactory.GetDefinitions();
        // Emptying the returned list must not harm the factory, which still has to name five
        // machines below.
        machines.Clear(); // the caller's own list

        SlotsFactory.Init(testGroup: 0);

        Assert.Equal(["Books", "Sizzling", "Multiplay81", "Vampire", "TigersNew"], SlotsFactory.GetDefinitions().Select(machine => machine._LevelPrefabId));
        Assert.Null(SlotsFactory.GetDefinition("SlotDefSocialJunior"));
        // Init has run twice by now, and the profile must still hold exactly one record for this
        // slot.
        Assert.Single(PlayerProfile.Current.TigersCollectings, record => record.SlotId == SlotsFactory.SlotDefTigers);
    }

    /// <summary>
    /// A row without a third value expects an empty list. Level 20 announces a machine and 21 does
    /// not, so an opening is told at its own level and not again above it.
    /// </summary>
    [Theory]
    [InlineData("SlotDefBooks", 0)]
    [InlineData("SlotDefBooks", 1, "SlotDefBooks")]
    [InlineData("SlotDefBooks", 20, "SlotDefMultiplay")]
    [InlineData("SlotDefBooks", 21)]
    [InlineData("SlotDefAphrodite", 40)] // takes no part in announcements
    [InlineData("Unknown", 40)]
    public void A_level_announces_what_it_opens(string openMachine, int level, params string[] announced)
    {
        SlotsFactory.AddAphroditeDefinitions();
        Assert.Equal(announced, SlotsFactory.GetUnlockSlotByLevelAndSlot(openMachine, level).Select(machine => machine._SlotId));
    }
}
