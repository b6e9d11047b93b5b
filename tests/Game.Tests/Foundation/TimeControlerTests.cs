/*
 * Covers TimeControler: its easing curves, the mapping of progress through a TimeDimension, and
 * the schedule of delays, loops and repeats. The curves and mappings are plain calls without any
 * passing of time. The schedule tests call HandleEnabled first and then feed Update with time
 * steps of their own, so no Driver is needed. Update returns the current value, while Action and
 * TIMING_COMPETED report the moments.
 */
using System.Globalization;
using Velmarin.Game.Foundation;
using static Velmarin.Game.Foundation.TimeControler;

namespace Velmarin.Game.Tests.Foundation;

public sealed class TimeControlerTests
{
    /// <summary>
    /// The numbers are the results at 0, at 0.25 and past the end. InCubic, for example, gives 0.25
    /// cubed, which is 0.015625.
    /// </summary>
    [Theory]
    [InlineData(EaseFunctions.Linear, 0, 0.25, 1)]
    [InlineData(EaseFunctions.QuaterSin, 0, 0.38268, 1)]
    [InlineData(EaseFunctions.HalfSin, 0, 0.70708, 0.0000927)]
    [InlineData(EaseFunctions.Sin, 0, 0.49998, 0)]
    [InlineData(EaseFunctions.OutQuint, 0, 0.76270, 1)]
    [InlineData(EaseFunctions.OutElastic, 0, 1.03934, 0.99939)]
    [InlineData(EaseFunctions.InOutCubic, 0, 0.03125, 1)]
    [InlineData(EaseFunctions.InCubic, 0, 0.015625, 1)]
    [InlineData(EaseFunctions.Digital, 1, 1, 0)]
    public void Eases(EaseFunctions ease, float start, float quarter, float end)
    {
        Assert.Equal(start, GetTByFunction(0, ease), 0.0001);
        Assert.Equal(quarter, GetTByFunction(0.25f, ease), 0.0001);
        // Input above 1 counts as 1: Linear gives 1 here and not 1.7.
        Assert.Equal(end, GetTByFunction(1.7f, ease), 0.0001);
    }

    /// <summary>
    /// Four splits make shares of 0.25, and a delay of 0.2 leaves 0.2 of each for moving and 0.05
    /// for holding. So 0.1 is half of the first step, 0.125, and 0.24 already holds at 0.25. With
    /// the range 1 to 0 and a shift of 0.25, a time of 0.5 lies 0.75 along and gives 0.25. The end
    /// values replace the result at 1.
    /// </summary>
    public static TheoryData<string, TimeDimension, float, float> Dimensions => new()
    {
        { "step at half of its share", new() { TSplit = 4, TSplitPercentDelay = 0.2f }, 0.1f, 0.125f },
        { "step that holds", new() { TSplit = 4, TSplitPercentDelay = 0.2f }, 0.24f, 0.25f },
        { "forward", new() { YoyoEmulation = true }, 0.25f, 0.5f },
        { "turning point", new() { YoyoEmulation = true }, 0.5f, 1 },
        { "back", new() { YoyoEmulation = true }, 0.75f, 0.5f },
        { "back at the start", new() { YoyoEmulation = true }, 1, 0 },
        { "shifted backward range", new() { TRange = new(1, 0), TShift = 0.25f }, 0, 0.75f },
        { "shifted round", new() { TRange = new(1, 0), TShift = 0.25f }, 0.5f, 0.25f },
        { "range", new() { TRange = new(2, 4) }, 0.5f, 3 },
        { "shows the start at the end", new() { TEndValue = TimeDimension.TimeEndValue.Start }, 1, 0 },
        { "shows its own value at the end", new() { TEndValue = TimeDimension.TimeEndValue.Custom, TEndValueCustom = 7 }, 1, 7 },
    };

    [Theory, MemberData(nameof(Dimensions))]
    public void Mapping(string name, TimeDimension dimension, float t, float expected)
    {
        var controler = new TimeControler { EaseFunction = EaseFunctions.Linear, TDimension = dimension };
        // A plain Assert.True is used so that a failure can show the row's name.
        Assert.True(MathF.Abs(expected - controler.GetT(t)) < 0.0001f, $"{name}: {controler.GetT(t)}");
    }

    [Fact]
    public void Loops_delays_and_repeats_report_their_moments()
    {
        var log = new List<string>();
        var time = 0f;
        var controler = new TimeControler { EaseFunction = EaseFunctions.Linear, FirstDelay = 1, Delay = 0.5f, Loops = 2, SequenceLoops = 1 };
        controler.Action += type => Note($"{type}");
        controler.TIMING_COMPETED += () => Note("over");
        controler.HandleEnabled();
        for (var i = 1; i <= 70; i++)
        {
            // Eighths are exact in binary, so the moments carry no rounding error.
            time = i / 8f;
            controler.Update(1 / 8f);
        }

        // Progress starts after the first delay of 1 second. Its end is noted one step past a full
        // second, at 2.125, written as 2.1. The next start at 2.5 lies the 0.5 delay after 2.0,
        // not after 2.125.
        string[] expected =
        [
            "0.1 FirstTimeDelayStart", "1.0 ProgressStart", "2.1 ProcessEnd", "2.5 ProgressStart", "3.6 ProcessEnd", "3.6 ProgressCompleted",
        ];
        Assert.Equal(expected, log.Take(6));
        Assert.EndsWith("over", log[^1]);
        // One sequence loop means one repeat of the whole run, hence two completions but "over"
        // only at the very end. Later updates keep returning 1.
        Assert.Equal(2, log.Count(entry => entry.EndsWith("Completed", StringComparison.Ordinal)));
        Assert.Equal((true, 1), (controler.IsCompleted(), controler.Update(1)));

        void Note(string what) => log.Add(string.Create(CultureInfo.InvariantCulture, $"{time:0.0} {what}"));
    }

    /// <summary>
    /// Zero loops still complete, as one does, while a negative number goes on without end. With no
    /// duration the value is 1 at the last update either way.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(-5, false)]
    public void Number_of_loops(int loops, bool completes)
    {
        var controler = new TimeControler { EaseFunction = EaseFunctions.Linear, Duration = 0, Loops = loops };
        controler.HandleEnabled();
        var last = 0f;
        for (var i = 0; i < 10; i++)
            last = controler.Update(0.1f);
        Assert.Equal(completes, controler.IsCompleted());
        Assert.Equal(1, last);
    }
}
