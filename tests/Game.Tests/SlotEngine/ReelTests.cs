/*
 * Checks how a DefaultCylinder starts, runs, lands and pins symbols, one simulated frame at a
 * time. The constructor builds a reel of three rows, and xUnit makes a new instance for each case,
 * so no spin or count carries over. A spin goes through Rotate, some running time, Stop and
 * RunUntil SpinCompleted; after that the reel still springs before SignalRotationFinished raises
 * rests. Positions are read from _valecItems, whose cells stand one Height apart, beginning one
 * Height below the window.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Game.Tests.SlotEngine;

public sealed class ReelTests : IDisposable
{
    private const int Height = 130;
    private const float StartDelay = 0.05f;
    private readonly Driver driver = new();
    private readonly DefaultCylinder reel;
    private int rests;

    public ReelTests()
    {
        var root = driver.World.Scene.Create("Reel");
        reel = root.Add(new DefaultCylinder { StaticItemsHolder = root.Child("Pinned"), StartDelay = StartDelay });
        reel.Init(new Template("Cell", BuildCell), Height, valecHeight: 3, createStaticItems: true);
        reel.SetRotateItems([new DefaultCylinder.CylinderItemSetting(8), new(9)]);
        // The first three fill the rows; 4 goes into the hidden cell on the side the symbols come
        // from.
        reel.SetFinalItems([new(1), new(2), new(3)], new(4));
        reel.SignalRotationFinished.Add(_ => rests++);
    }

    public void Dispose() => driver.Dispose();

    [Theory]
    [InlineData(9, new[] { 1, 2, 3, 4 }, 1)]
    [InlineData(-9, new[] { 3, 2, 1 }, 1)] // upwards the outcome comes in from below, and the last one hides there
    public void It_rests_on_its_final_symbols(int speed, int[] shown, int firstCell)
    {
        reel.Rotate(speed);
        driver.RunSeconds(1);
        reel.Stop();
        reel.Stop();
        reel.Rotate(1); // both come too late
        driver.RunUntil(() => reel.SpinCompleted);
        // SpinCompleted comes before the finish signal, since the spring has yet to play out
        // within the next 0.35 s.
        Assert.Equal(0, rests);
        driver.RunSeconds(0.35);
        Assert.Equal(1, rests);
        Assert.Equal([-130f, 0, 130, 260, 390], reel._valecItems.Select(cell => MathF.Round(cell.Object.LocalPosition.Y, 3)));
        Assert.Equal(shown, reel._valecItems.Skip(firstCell).Take(shown.Length).Select(cell => cell.Type));
    }

    [Theory]
    [InlineData(9)]
    [InlineData(-9)]
    public void It_hits_its_place_at_full_speed_and_springs(int speed)
    {
        var landings = 0;
        reel.SignalLanded.Add(_ => landings++);
        reel.Rotate(speed);
        driver.RunSeconds(1);
        reel.Stop();
        driver.RunUntil(() => reel.SpinCompleted);
        for (var farthest = 0f; rests == 0;)
        {
            var before = reel._valecItems[1].Object.LocalPosition.Y;
            driver.Run(1);
            // Read after the frame, so that the frame of the landing already counts as landed.
            var (at, wasOver) = (reel._valecItems[1].Object.LocalPosition.Y, landings > 0);
            // Until the landing the cell must sink by exactly Moved, a ratio of 1. From then on
            // Moved must be 0, although the spring still shifts the cells.
            Assert.Equal(wasOver ? 0 : (before - at) / reel.Moved, wasOver ? reel.Moved : 1, 0.001f);
            if (!wasOver)
                Assert.Equal(speed * Height / 60f, reel.Moved, 0.01f);
            // A positive speed runs downwards, so its overshoot is a negative Y; the sign makes
            // both directions comparable. The peak must lie between 13 and 15.6.
            farthest = MathF.Max(farthest, -at * MathF.Sign(speed));
            if (rests > 0)
                Assert.InRange(farthest, 0.1f * Height, 0.12f * Height);
        }

        Assert.Equal(1, landings);
    }

    [Fact]
    public void It_draws_back_gathers_speed_and_never_skips()
    {
        reel.Rotate(9);
        driver.RunSeconds(StartDelay).Run(4);
        Assert.InRange(reel.Moved, -10, -0.1f);
        driver.RunSeconds(0.5);
        // 9 cells a second, each 130 high, make 19.5 a frame at 60 frames a second.
        Assert.Equal(9 * Height / 60f, reel.Moved, 0.01f);
        // At 0.1 s a frame full speed would be 117, nearly a whole cell; the step is held at 70
        // instead.
        driver.Run(12, delta: 0.1); // slow frames make it slower
        Assert.Equal(70, reel.Moved);
    }

    /// <summary>
    /// A Stop during the start delay leaves out the draw back, so Moved is positive from the start.
    /// </summary>
    [Fact]
    public void Told_to_stop_before_its_start_it_runs_at_once()
    {
        reel.Rotate(9);
        driver.Run();
        reel.Stop();
        driver.Run(2);
        Assert.InRange(reel.Moved, 0.1f, 20);
    }

    [Fact]
    public void A_pinned_symbol_stays_over_its_row()
    {
        reel._valecItems[2].SetType(7);
        var pinned = reel.PinItemToStatic(reel._valecItems[2])!;
        Assert.Equal((7, true, Height), (pinned.Type, pinned.Object.Active, (int)pinned.Object.LocalPosition.Y));
        Assert.Null(reel.PinItemToStatic(reel._valecItems[0])); // hidden below the window
        reel.ClearStaticItems();
        Assert.All(reel._staticItems, item => Assert.False(item.Object.Active));
    }

    private static SceneObject BuildCell()
    {
        var cell = new SceneObject("Cell");
        var image = cell.Child("Symbol").Add<ImageGraphic>();
        cell.Add<PoolableItemGO>();
        cell.Add(new DefaultCylinderItem { DefaultImage = image, DefaultImages = [] });
        return cell;
    }
}
