/*
 * Lines up tweens, waits and calls on one timeline and checks when and in which order they happen.
 * Build makes the longest sequence, two seconds with callbacks at parts' ends and at set times,
 * and Note records names in a shared list as they run. Other tests kill, pause or destroy single
 * parts through their target and look at what that does to the whole.
 */
namespace Velmarin.Platform.Tests;

public sealed class SequenceTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly SceneObject card;
    private readonly List<string> events = [];

    public SequenceTests() => card = driver.World.Scene.Create("Card");

    public void Dispose() => driver.Dispose();

    private Action Note(string text) => () => events.Add(text);

    /// <summary>
    /// The moves fill 0 to 1 and 1 to 2. Join starts with the part appended last, so the turn runs
    /// from 1 to 1.5, while CallAt takes a time from the beginning and leaves the order of the
    /// appended parts alone.
    /// </summary>
    private Sequence Build() => Tweens.Sequence()
        .Append(card.LocalXTo(100, 1).OnEnd(Note("there")))
        .Call(Note("turn"))
        .CallAt(0.5f, Note("half"))
        .Append(card.LocalXTo(40, 1).OnStart(() => events.Add($"from {card.LocalPosition.X}")))
        .Join(card.AngleTo(90, 0.5f).OnEnd(Note("turned")))
        .CallAt(2, Note("first"))
        .CallAt(2, Note("second"))
        .OnEnd(Note("end"));

    [Theory]
    [InlineData(1)] // one long frame passes all of it
    [InlineData(0.02)]
    public void Everything_happens_in_order_whatever_the_frames(double scale)
    {
        Build();
        // A scale of 1 gives one frame of 50 * 0.05 = 2.5 seconds, 0.02 gives frames of 0.05. Even
        // in the long frame the second move must read its start after the first has ended, hence
        // "from 100".
        driver.World.Clock.Scale = scale * 50;
        for (var i = 0; i < 2 / scale; i++)
            driver.Run(1, 0.05);
        Assert.Equal(["half", "there", "turn", "from 100", "turned", "first", "second", "end"], events);
        Assert.Equal((40f, 90f), (card.LocalPosition.X, card.LocalAngle));
    }

    [Fact]
    public void A_part_that_begins_a_hair_early_stands_at_its_start()
    {
        // After 18 frames the clock stands a hair before 0.3.
        Tweens.Sequence().Append(card.LocalXTo(90, 0.3f).Ease(Ease.Linear)).Append(card.LocalXTo(0, 0.3f).Ease(Ease.Linear));
        // Both moves cover 90 in 0.3 seconds, 5 units a frame, so a larger step means the second
        // part jumped at the change.
        for (var before = 0f; driver.World.Clock.Time < 0.55; before = card.LocalPosition.X)
        {
            driver.Run(1, 1 / 60.0);
            Assert.InRange(card.LocalPosition.X - before, -5.1f, 5.1f);
        }
    }

    [Fact]
    public void Finishing_runs_the_rest_in_order_and_killing_runs_nothing()
    {
        Build().Kill(finish: true);
        Assert.Equal(["half", "there", "turn", "from 100", "turned", "first", "second", "end"], events);

        events.Clear();
        var sequence = Build();
        sequence.Kill();
        driver.Run(1, 0.1);
        Assert.Empty(events);
        // Kill returns how many tweens it ended, so 0 shows that none was left running on the
        // card.
        Assert.Equal(0, Tweens.Kill(card)); // the parts are gone too
    }

    [Fact]
    public void Killing_a_part_does_not_shorten_the_sequence()
    {
        var sequence = Tweens.Sequence().Append(card.LocalXTo(100, 0.2f)).Call(Note("call"));
        // The part is found through its target although it belongs to a sequence. Its 0.2 seconds
        // stay reserved, so the call still comes at 0.2.
        Assert.Equal(1, Tweens.Kill(card));
        driver.Run(1, 0.1);
        Assert.Empty(events);
        Assert.True(sequence.IsAlive);
        driver.Run(1, 0.1);
        Assert.Equal(["call"], events);
        Assert.False(sequence.IsAlive);
        Assert.Equal(0, card.LocalPosition.X);
    }

    [Fact]
    public void A_part_whose_object_is_gone_never_starts()
    {
        var other = driver.World.Scene.Create("Other");
        Tweens.Sequence().Wait(0.1f).Append(other.LocalXTo(100, 0.2f).OnStart(Note("start"))).Call(Note("call"));
        // Destroyed before the wait is over. The dead part keeps its place from 0.1 to 0.3, and
        // the call follows it.
        other.Destroy();
        driver.Run(3, 0.1);
        Assert.Equal(["call"], events);
    }

    [Fact]
    public void Pausing_a_part_holds_the_whole_sequence()
    {
        var sequence = Tweens.Sequence().Append(card.LocalXTo(100, 0.1f)).Call(Note("call"));
        Tweens.Pause(card);
        // This frame would have completed the move and fired the call.
        driver.Run(1, 0.1);
        Assert.True(sequence.IsPaused);
        Assert.Empty(events);
        Tweens.Resume(card);
        driver.Run(1, 0.1);
        Assert.Equal(["call"], events);
    }
}
