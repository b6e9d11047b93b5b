using Velmarin.Rules.Balance;
using Velmarin.Rules.Tests.Wallet;

namespace Velmarin.Rules.Tests.Balance;

public sealed class SlotsFactoryTests : IDisposable
{
    private readonly EconomyRun run = new();

    public SlotsFactoryTests() => SlotsFactory.Init(testGroup: 15);

    public void Dispose() => run.Dispose();

    [Fact]
    public void The_catalogue_holds_the_lobbys_machines_in_order()
    {
        var machines = SlotsFactory.GetDefinitions();
        machines.Clear(); // the caller's own list

        SlotsFactory.Init(testGroup: 0);

        Assert.Equal(["Books", "Sizzling", "Multiplay81", "Vampire", "TigersNew"], SlotsFactory.GetDefinitions().Select(machine => machine._LevelPrefabId));
        Assert.Null(SlotsFactory.GetDefinition("SlotDefSocialJunior"));
        Assert.Single(EconomyRun.Profile.TigersCollectings, record => record.SlotId == SlotsFactory.SlotDefTigers);
    }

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

    [Fact]
    public void Machines_with_own_jackpots_start_them_filled()
    {
        SlotsDefinition Make(string id) =>
            new SizzlingJakcpotSlotsDefinition(id, "", "", "", "", "", 1, SlotsDefinition.SIZE_2x2, 1, ESlotCategory.Jackpot, canPromo: false);
        EconomyRun.Profile.JackpotCollectings.Clear();

        Make(SlotsFactory.SlotDefAztecJackpotSmallNew).Init();
        Make(SlotsFactory.SlotDefAztecJackpotBigNew).Init();
        var (small, big) = (EconomyRun.Profile.JackpotCollectings[0], EconomyRun.Profile.JackpotCollectings[1]);
        small.Jackpots[0].Counter = 1;
        Make(SlotsFactory.SlotDefAztecJackpotSmallNew).Init(); // keeps what the player has

        Assert.Equal(["JackpotMinor", "JackpotMajor", "JackpotGrand"], small.Jackpots.Select(jackpot => jackpot.JackpotId));
        Assert.Equal(1, small.Jackpots[0].Counter);
        Assert.True(big.Jackpots[2].Counter < small.Jackpots[2].Counter);
        Assert.Equal(2, EconomyRun.Profile.JackpotCollectings.Count);
    }
}
