/*
 * Groups the scenarios by window size, opens one window for each group and plays every scenario in
 * it with a new world. Play steps the world by a sixtieth of a second at a time until the steps
 * have ended and a started recording is full, then writes one PNG. The errors in the world's log
 * go back to Take, which prints them and makes the exit code from them.
 */
using Velmarin.Content;
using Velmarin.Desktop.Start;

namespace Velmarin.Desktop.Shots;

/// <summary>Plays scenarios one after another as fast as the machine can, and draws only what is photographed or recorded.</summary>
internal static class ShotRun
{
    /// <summary>
    /// About 18,000 frames at 60 a second; it ends scenarios whose steps wait for something that
    /// never comes.
    /// </summary>
    private const double LongestSeconds = 300; // of game time

    /// <summary>Answers 1 when a scenario failed or reported an error.</summary>
    public static int Take(IReadOnlyList<Shot> shots, string folder, bool record, (int Width, int Height)? size)
    {
        var failed = false;
        // A given size wins over everything, then the small recording size, then the scenario's
        // own window. When recording without a given size, all scenarios thus share one window.
        foreach (var group in shots.GroupBy(shot => size ?? (record ? Recording.Size : shot.Options.Window)))
        {
            using var window = GameRun.Open(group.Key);
            foreach (var shot in group)
            {
                var file = Path.Combine(folder, record ? $"{shot.Name}-frames.png" : $"{shot.Name}.png");
                var errors = Play(shot, window, record ? new Recording() : null, file);
                failed |= errors.Count > 0;
                foreach (var error in errors)
                    Console.Error.WriteLine($"{shot.Name}: {error}");
            }
        }

        return failed ? 1 : 0;
    }

    private static IReadOnlyList<string> Play(Shot shot, GameWindow window, Recording? recording, string file)
    {
        // Now and Seed have to be set in the options: Value throws on null.
        var time = new ManualTime { UtcNow = shot.Options.Now!.Value };
        using var services = new StandIns();
        using var world = new World(WorldSeams.Quiet() with
        {
            Time = time,
            Seed = shot.Options.Seed!.Value,
            Graphics = window,
            Outside = services.Services,
            Catalogue = GameContent.Catalogue,
        });
        window.FitScreen(world);
        window.IsResting = true;
        if (shot.Template is null)
            GameRun.Begin(world, shot.Options);
        else
            world.Resources.Load<Template>(shot.Template)?.Create();

        var stage = world.Scene.Create("Stage").Add(new Stage(world) { Recording = recording });
        var steps = stage.Run(shot.Steps?.Invoke(stage) ?? JustWait());
        // A recording may be longer than the steps, so the frames go on until it is full. One that
        // was never started does not count as running and holds nothing up.
        while (steps.IsRunning || recording is { IsRunning: true })
        {
            if (world.Clock.Time > LongestSeconds)
            {
                // The picture is still written after this, but the logged error makes Take answer
                // 1.
                world.Log.Error("The steps did not end. The picture shows where they wait.");
                break;
            }

            Frame();
        }

        window.IsResting = false;
        if (recording is null)
            Frame(); // texts are baked and pages loaded for what is seen
        File.WriteAllBytes(file, (recording?.ToSheet() ?? world.Graphics.ReadWindow()!).ToPng());
        return world.Log.Errors;

        void Frame()
        {
            time.Advance(TimeSpan.FromSeconds(1 / 60.0));
            // Decided before the frame and by the same counter that Add checks after it, so each
            // picture that Add reads has been drawn.
            if (recording is not null)
                window.IsResting = !recording.Wants;
            world.Frame(1 / 60.0);
            recording?.Add(world);
        }
    }

    // What a screen does when it opens is over by then.
    private static IEnumerator<Wait> JustWait()
    {
        yield return Wait.Seconds(2);
    }
}
