/*
 * Plays a short clip on a chest's lid and compares the pose and the events it leaves behind. xUnit
 * builds a new instance for each test, so the constructor gives it a fresh world and a player
 * holding the clip Open. The clip's events write to one list, which the tests read after moving
 * the clock with Run or a raised Clock.Scale.
 */
namespace Velmarin.Platform.Tests;

public sealed class ClipPlayerTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly SceneObject chest;
    private readonly ClipPlayer player;
    private readonly List<string> events = [];

    public ClipPlayerTests()
    {
        chest = driver.World.Scene.Create("Chest");
        chest.Child("Lid");
        player = chest.Add(new ClipPlayer());
        player.Add(Open("Open", WrapMode.Once));
    }

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// Both slopes are (100 - 10) / 0.2 = 450, so the lid turns in a straight line and stands at 55
    /// after 0.1. The events are listed out of order, so firing by time cannot come from their
    /// place in the list.
    /// </summary>
    private Clip Open(string name, WrapMode wrap) => new()
    {
        Name = name,
        Length = 0.2f,
        Wrap = wrap,
        Tracks = [Track.Angle("Lid", new(new CurveKey(0, 10, 0, 450), new CurveKey(0.2f, 100, 450)))],
        Events =
        [
            new(0.2f, _ => events.Add("end")),
            new(0, _ => events.Add("start")),
            new(0.1f, o => events.Add($"middle {o.Find("Lid")!.LocalAngle:0}")),
        ],
    };

    private void Run(int frames) => driver.Run(frames, 0.05);

    [Fact]
    public void One_long_frame_sets_the_pose_and_fires_all_events_in_order()
    {
        player.Play();
        Assert.Equal(10, chest.Find("Lid")!.LocalAngle); // at once: nothing flashes up
        // One frame now lasts 0.05 * 10 = 0.5, past the whole clip. The middle event then reads
        // 100, because the pose is set before listeners run.
        driver.World.Clock.Scale = 10;
        Run(1);
        Assert.Equal(["start", "middle 100", "end"], events);
        Assert.Equal((false, 0f, 100f), (player.IsPlaying, player["Open"]!.Time, chest.Find("Lid")!.LocalAngle));
        Run(5);
        Assert.Equal(3, events.Count);
    }

    /// <summary>
    /// Nine frames are 0.45 seconds: Loop is 0.05 into its third round, and PingPong is back at the
    /// start since 0.4 with its next middle due at 0.5.
    /// </summary>
    [Theory]
    [InlineData(WrapMode.Once, "start middle end")]
    [InlineData(WrapMode.Hold, "start middle end")]
    [InlineData(WrapMode.Loop, "start middle end start middle end start")]
    [InlineData(WrapMode.PingPong, "start middle end middle start")]
    public void Wrap_mode_decides_what_follows_the_end(WrapMode wrap, string expected)
    {
        player["Open"]!.Wrap = wrap;
        player.Play();
        Run(9);
        Assert.Equal(expected, string.Join(' ', events.Select(text => text.Split(' ')[0])));
        Assert.Equal(wrap != WrapMode.Once, player.IsPlaying);
    }

    [Fact]
    public void A_listener_of_the_end_may_play_the_next_clip_or_the_same_again()
    {
        player.Add(Open("Again", WrapMode.Hold));
        var rounds = 0;
        // The first end makes rounds 1 and replays Open, the second makes it 2 and plays Again,
        // which has no time left to reach its own end.
        player["Open"]!.Events.Add(new(0.2f, _ => player.Play(++rounds < 2 ? "Open" : "Again")));
        player.Play("Open");
        Run(8);
        Assert.Equal(("Again", 2, 2), (player.Current!.Name, rounds, events.Count(text => text == "end")));
    }

    [Fact]
    public void After_a_stop_no_further_event_fires()
    {
        // The long frame passes 0.1 and 0.2 as well, so the stop must drop events already due in
        // the same frame.
        player["Open"]!.Events.Add(new(0.05f, _ => player.Stop()));
        player.Play();
        driver.World.Clock.Scale = 10;
        Run(3);
        Assert.Equal(["start"], events);
    }

    [Fact]
    public void Stands_still_while_inactive_and_goes_on()
    {
        player.Play();
        Run(2);
        chest.Active = false;
        Run(10);
        Assert.DoesNotContain("end", events);
        Assert.Equal(0.1f, player.Current!.Time, 4);
        chest.Active = true;
        Run(2);
        Assert.Equal("end", events[^1]);
    }

    [Fact]
    public void The_start_state_begins_anew_with_every_showing()
    {
        player.StartState = "Open";
        chest.Active = false;
        for (var i = 0; i < 2; i++)
        {
            chest.Active = true;
            // Three frames are 0.15, short of the end; a time kept from the first showing would
            // reach 0.3 and fire it.
            Run(3);
            chest.Active = false;
        }
        Assert.Equal(2, events.Count(text => text == "start"));
        Assert.DoesNotContain("end", events);
    }

    [Fact]
    public void Writing_the_time_arms_the_event_at_exactly_that_time()
    {
        player["Open"]!.Wrap = WrapMode.Loop;
        player.Play();
        Run(1);
        // The jump skips the middle event. The next frame fires the end at exactly 0.2, then wraps
        // to 0.05 and fires the start.
        player.Current!.NormalizedTime = 1;
        Run(1);
        Assert.Equal(["start", "end", "start"], events);
    }

    [Fact]
    public void A_missing_child_is_reported_once_and_the_rest_moves()
    {
        var clip = Open("Broken", WrapMode.Loop);
        // The broken track goes first, so the lid only moves if the player carries on after it.
        clip.Tracks.Insert(0, Track.Angle("Handle", Curve.Linear(0, 1)));
        player.Add(clip);
        player.Play("Broken");
        driver.World.Frame(0.05);
        driver.World.Frame(0.05);
        Assert.Contains("Handle", Assert.Single(driver.World.Log.Errors));
        Assert.Equal(55, chest.Find("Lid")!.LocalAngle, 3);
        driver.World.Log.ClearErrors();
    }
}
