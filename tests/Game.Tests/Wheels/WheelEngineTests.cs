/*
 * Checks a WheelEngine's whole spin: a swing back of 0.7 s, a long run forward that slows down
 * over the drawn field, and one signal with the field's id. SetWheel fixes the draw, so the end
 * angle and time can be worked out beforehand. Make returns the wheel together with a list that
 * collects the told ids. Forward means a falling LocalAngle.
 */
using Velmarin.Game.Wheels;

namespace Velmarin.Game.Tests.Wheels;

public sealed class WheelEngineTests
{
    /// <summary>
    /// Ten fields take 36 degrees each, and six full turns come first. Place 3 ends at -(2160 +
    /// 108) = -2268, and at 0.0025 s a degree that takes 5.67 s.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 5.4)]
    [InlineData(8, 3, 5.67)]
    [InlineData(10, 9, 6.21)]
    public void It_stops_with_the_drawn_field_under_the_pointer(int id, int place, double seconds)
    {
        using var driver = new Driver();
        var (wheel, told) = Make(driver, id);

        for (var spin = 1; spin <= 2; spin++) // the second begins where the first ended
        {
            wheel.Spin();
            // Checks 0.05 s before and after the reckoned end, so the signal and the end of the
            // spin have to fall within that tenth of a second.
            driver.RunSeconds(0.7 + seconds - 0.05);
            Assert.True(wheel.m_isSpining);
            Assert.Equal(spin - 1, told.Count);

            driver.RunSeconds(0.1);
            Assert.False(wheel.m_isSpining);
            Assert.Equal(spin, told.Count);
            Assert.Equal(id, told[^1]);
            // Both spins end on the same angle: the turns of the first don't add to the second.
            Assert.Equal(-2160 - 36 * place, wheel.BodyWheel.LocalAngle);
        }
    }

    [Fact]
    public void It_swings_back_and_then_only_runs_forward()
    {
        using var driver = new Driver();
        var (wheel, _) = Make(driver, 4);
        wheel.Spin();
        driver.RunSeconds(0.7);
        // The swing goes back half a field, 18 of 36 degrees.
        Assert.InRange(wheel.BodyWheel.LocalAngle, 17.9f, 18.1f);

        var (angle, fastest) = (wheel.BodyWheel.LocalAngle, 0f);
        driver.Run();
        var first = angle - wheel.BodyWheel.LocalAngle;
        while (wheel.m_isSpining)
        {
            angle = wheel.BodyWheel.LocalAngle;
            driver.Run();
            Assert.True(wheel.BodyWheel.LocalAngle <= angle);
            fastest = MathF.Max(fastest, angle - wheel.BodyWheel.LocalAngle);
        }

        // The first step after the swing may be at most a fifth of the fastest one.
        Assert.InRange(first, 0, fastest / 5); // it is heavy
    }

    [Fact]
    public void The_early_stop_tells_the_field_once_and_leaves_it_under_the_pointer()
    {
        using var driver = new Driver();
        var (wheel, told) = Make(driver, 7);
        // With the ids from 24 down to 1, id 7 stands at index 17, and a field is 360 / 24 = 15
        // degrees wide.
        wheel.SetSettings([.. Enumerable.Range(1, 24).Reverse()], 6, 0.015f, Ease.OutQuint);
        (wheel.CheckMinimalSpeedWheel, wheel.ShiftCount) = (true, true);

        wheel.Spin();
        driver.RunUntil(() => told.Count > 0, atMost: 34);
        var angle = Angles.To360(-wheel.BodyWheel.LocalAngle);
        // Long enough to show that neither a second signal nor a late movement follows the early
        // end.
        driver.RunSeconds(10);

        Assert.Equal([7], told);
        // The rounding allows half a field to either side of 17 * 15 = 255 degrees, as the early
        // stop needn't hit the middle.
        Assert.Equal(24 - 7, (int)MathF.Round(angle / 15));
        Assert.Equal(angle, Angles.To360(-wheel.BodyWheel.LocalAngle));
    }

    [Fact]
    public void A_list_that_became_too_short_ends_the_spin_in_silence()
    {
        using var driver = new Driver();
        var (wheel, told) = Make(driver, 10);
        wheel.Spin();
        // The drawn id 10 is no longer in the list when the wheel comes to rest. Eight seconds
        // outlast even the run to the last place, 0.7 + 6.21 = 6.91.
        wheel._Ids = [1, 2];
        driver.RunSeconds(8);

        Assert.False(wheel.m_isSpining);
        Assert.Empty(told);
    }

    private static (WheelEngine Wheel, List<int> Told) Make(Driver driver, int id)
    {
        var wheel = driver.World.Scene.Create("Wheel");
        var engine = wheel.Add(new SetWheel { BodyWheel = wheel.Child("Disc"), Id = id });
        var told = new List<int>();
        engine._SIGNAL_COMPLETED.Add(told.Add);
        return (engine, told);
    }

    private sealed class SetWheel : WheelEngine
    {
        public required int Id { get; init; }

        public override int GetRandomId() => Id;
    }
}
