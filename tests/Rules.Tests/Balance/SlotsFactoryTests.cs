/*
 * Checks that Init on a machine with its own jackpots adds one record to the player's profile, and
 * leaves a record that is already there alone. The profile is reached through a static member of
 * EconomyRun, so the run stays open until Dispose.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Tests.Wallet;

namespace Velmarin.Rules.Tests.Balance;

public sealed class SlotsFactoryTests : IDisposable
{
    private readonly EconomyRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void Machines_with_own_jackpots_start_them_filled()
    {
        SlotsDefinition Make(string id) =>
            new SizzlingJakcpotSlotsDefinition(id, "", "", "", "", "", 1, SlotsDefinition.SIZE_2x2, 1, ESlotCategory.Jackpot, canPromo: false);
        // The records are read by position below, so the list must begin empty and the small
        // machine must come first.
        EconomyRun.Profile.JackpotCollectings.Clear();

        Make(SlotsFactory.SlotDefAztecJackpotSmallNew).Init();
        Make(SlotsFactory.SlotDefAztecJackpotBigNew).Init();
        var (small, big) = (EconomyRun.Profile.JackpotCollectings[0], EconomyRun.Profile.JackpotCollectings[1]);
        // Marks the record: a second Init that filled it again would overwrite the 1.
        small.Jackpots[0].Counter = 1;
        Make(SlotsFactory.SlotDefAztecJackpotSmallNew).Init(); // keeps what the player has

        Assert.Equal(["JackpotMinor", "JackpotMajor", "JackpotGrand"], small.Jackpots.Select(jackpot => jackpot.JackpotId));
        Assert.Equal(1, small.Jackpots[0].Counter);
        Assert.True(big.Jackpots[2].Counter < small.Jackpots[2].Counter);
        Assert.Equal(2, EconomyRun.Profile.JackpotCollectings.Count);
    }
}
