/*
 * Checks the outcomes that a machine hands out once a player is half-way through a level. The
 * constructor starts a game with the full catalogue and loads the win data of all machines, which
 * must be there before an outcome is asked for. The tests then set the experience in the shared
 * profile and ask with a bet that does or doesn't reach the half.
 */
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Machines;

public sealed class SlotIntroductionTests : IDisposable
{
    private readonly Driver driver;
    private readonly SlotIntroduction introduction;

    public SlotIntroductionTests()
    {
        driver = new(seams => seams with { Catalogue = GameContent.Catalogue });
        introduction = SlotIntroduction.Instance;
        foreach (var machine in Content.Machines.All)
            WinPrototypes.Instance.InitWinData(machine.DataId);
    }

    public void Dispose() => driver.Dispose();

    [Theory]
    [InlineData("Books", 3, 15)]
    [InlineData("Books", 5, 30)]
    [InlineData("Sizzling", 5, 32)] // as near as 28: the later one counts
    [InlineData("Sizzling", 7, 100)]
    [InlineData("Multiplay81", 7, 60)]
    [InlineData("Vampire", 7, 0)]
    [InlineData("Vampire", 4, null)]
    public void Half_way_through_a_level_a_win_is_due_once(string id, int level, int? expected)
    {
        // A bet counts as experience: from half - 1000, a bet of 999 stops one short and 1000 just
        // gets there.
        var half = (int)(ProfileHelper.GetExperienceNeedForNextLevel(level) / 2);
        PlayerProfile.Current.ExpCurLevel = half - 1000;
        Assert.Null(introduction.GetPrototype(999, id, level));
        Assert.Equal(expected, introduction.GetPrototype(1000, id, level)?.BetWinMultiplier);
        Assert.Null(introduction.GetPrototype(1000, id, level));
        Assert.Null(new SlotIntroduction().GetPrototype(1000, id, level)); // nor in the next run
    }

    [Fact]
    public void The_books_feature_comes_at_level_seven()
    {
        // Far beyond the half of the level, yet with room to add a bet without overflow.
        PlayerProfile.Current.ExpCurLevel = long.MaxValue / 2;
        Assert.True(introduction.GetPrototype(1, "Books", 7)!.GetParameter(PrototypeConsts.FeatureMultiplier) > 10);
    }
}
