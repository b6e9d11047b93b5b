/*
 * Checks when RateUsMediator allows the rating dialog, which depends on waiting times and on the
 * answers counted in the player's profile. Each test gets a new driver and gate, and frames of one
 * second make the waits countable.
 */
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Player;

namespace Velmarin.Game.Tests.Lobby;

public sealed class RateUsMediatorTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly RateUsMediator gate;

    public RateUsMediatorTests()
    {
        gate = driver.World.Scene.Create("Gate").Add<RateUsMediator>();
    }

    private static UserProfileVo Profile => PlayerProfile.Current;

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Refusals_close_it_for_minutes_then_for_the_session()
    {
        driver.World.Clock.Scale = 0; // real time counts
        // The gate opens with the 180th second, not before.
        driver.Run(179, delta: 1);
        Assert.False(gate.CanRateUse());
        driver.Run(1, delta: 1);
        Assert.True(gate.CanRateUse());

        // This refusal shuts the gate for 300 seconds, counted from the click.
        gate.NeverClicked();
        driver.Run(299, delta: 1);
        Assert.False(gate.CanRateUse());
        driver.Run(1, delta: 1);
        Assert.True(gate.CanRateUse());

        // After the second refusal 1000 seconds do not reopen it, and both clicks were counted in
        // the profile.
        gate.LaterClicked();
        driver.Run(1000, delta: 1);
        Assert.False(gate.CanRateUse());
        Assert.Equal(2, Profile.RateUsDialogShowCount);
    }

    /// <summary>
    /// Two ratings or ten refusals close it, one short of each does not. The 181 seconds put the
    /// opening wait out of play.
    /// </summary>
    [Theory, InlineData(1, 9, true), InlineData(2, 0, false), InlineData(0, 10, false)]
    public void It_closes_for_good_after_enough_answers(int ratings, int refusals, bool open)
    {
        (Profile.RateUsDialogRated, Profile.RateUsDialogShowCount) = (ratings, refusals);
        driver.Run(181, delta: 1);
        Assert.Equal(open, gate.CanRateUse());
        gate.RateClicked();
        Assert.False(gate.CanRateUse());
    }
}
