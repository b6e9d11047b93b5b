/*
 * Tests the windows that celebrate a win: the counting number, skipping, collecting by hand or by
 * auto spin, the entrance of their parts and the memory they need. Each test opens a window
 * through Open, which first hands the win to the engine's book, and then moves time on with the
 * driver. Several tests open the same window twice, because it must start afresh each time.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content.Tests.SlotFeatures;

public sealed class CelebrationTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });
    private readonly MasterEngine engine;

    /// <summary>
    /// The driver is a field initializer and so exists before this body runs, which opens the
    /// machine in the driver's world.
    /// </summary>
    public CelebrationTests() => engine = MachineStand.Open("Books");

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// Each window with the seconds until its button appears.
    /// </summary>
    public static TheoryData<Type, double> Views => new()
    {
        { typeof(BigWinPopupView), 4 },
        { typeof(MegaWinPopupView), 6 },
        { typeof(HugeWinPopupView), 7.2 },
    };

    [Theory, MemberData(nameof(Views))]
    public void It_counts_up_and_waits_to_be_collected(Type view, double seconds)
    {
        for (var time = 0; time < 2; time++) // the same window opens again
        {
            var popup = Open(view, 123_456);
            // The button must appear within 0.2 seconds of the given time: for 4 seconds it is
            // hidden at 3.8 and there at 4.2.
            driver.RunSeconds(seconds - 0.2);
            Assert.False(popup.CollectButton.Object.ActiveInScene);
            driver.RunSeconds(0.4);

            Assert.Equal(123_456, popup.CoinsText._currentNumber);
            driver.Tap("Panel/Collect");
            Assert.Empty(ScreenHolder.Instance.openedPopups);
        }
    }

    [Theory, MemberData(nameof(Views))]
    public void Back_skips_first_and_then_collects(Type view, double seconds)
    {
        var popup = Open(view, 5_000);
        // An eighth of the time is far too early for the full number: 0.5 of 4 seconds. So the sum
        // below comes from the skip.
        driver.RunSeconds(seconds / 8).Back().Run();

        Assert.Equal("$5,000", popup.CoinsText.Text!.Text);
        // The count must not go on from where it was skipped.
        driver.RunSeconds(1);
        Assert.Equal("$5,000", popup.CoinsText.Text!.Text);
        driver.Back();
        Assert.Empty(ScreenHolder.Instance.openedPopups);
    }

    [Fact]
    public void Space_skips_first_and_then_collects()
    {
        var popup = Open(typeof(BigWinPopupView), 5_000);
        driver.RunSeconds(1).Type(Key.Space).Run();
        Assert.Equal("$5,000", popup.CoinsText.Text!.Text);
        driver.WaitFor("Panel/Collect");
        driver.RunSeconds(0.5).Type(Key.Space);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
    }

    [Fact]
    public void What_moves_in_is_never_seen_at_its_place_before()
    {
        for (var time = 0; time < 2; time++)
        {
            var popup = Open(typeof(BigWinPopupView), 5_000);
            driver.Run();
            var heap = popup.Object.Find("coin-heap-low")!;
            // Half the height below the middle is the lower edge of the screen, so the heap starts
            // out of sight.
            Assert.True(heap.LocalPosition.Y < -Screen.Height / 2, "The coins have not piled up yet.");

            driver.RunUntil(() => popup.CollectButton.Object.ActiveInScene);
            var face = popup.CollectButton.Object.Find("Face")!;
            // In the first frame in which the button is seen, its face must already be at the
            // start of its movement, not at its final place.
            Assert.Equal((-40, 0.8f), (face.LocalPosition.Y, face.LocalScale.X));
            driver.RunSeconds(0.5);
            Assert.Equal((0, 1), (face.LocalPosition.Y, face.LocalScale.X));
            driver.Back();
        }
    }

    [Fact]
    public void Auto_spin_collects_by_itself_and_nothing_else()
    {
        engine.IsAutoSpin = true;
        Open(typeof(BigWinPopupView), 5_000);
        // Still open at 12.8 seconds and closed at 13.2.
        driver.RunSeconds(12.8);
        Assert.NotEmpty(ScreenHolder.Instance.openedPopups);
        driver.RunSeconds(0.4);
        Assert.Empty(ScreenHolder.Instance.openedPopups);

        Open(typeof(BigWinPopupView), 5_000);
        ScreenHolder.Instance.CloseAllPopups(); // somebody else closes it
        ScreenHolder.Instance.ShowScreen<DoubleWinCardsPopup>();
        // Longer than the 13 seconds of auto collecting, so a timer left from the closed window
        // would have closed this one by now.
        driver.RunSeconds(14);
        Assert.NotEmpty(ScreenHolder.Instance.openedPopups);
    }

    /// <summary>
    /// The expected sums are the win plus a fifth, raised to two leading digits: 8,800 gives 10,560
    /// and so 11,000, while 5,000 gives exactly 6,000.
    /// </summary>
    [Theory]
    [InlineData(123_456, 150_000)]
    [InlineData(8_800, 11_000)]
    [InlineData(5_000, 6_000)]
    [InlineData(9_999, 12_000)]
    public void An_advert_raises_the_win_to_a_round_sum(long win, long expected) =>
        Assert.Equal(expected, Open(typeof(MegaWinPopupView), win).GetDoubleReward());

    [Fact]
    public void Counting_needs_no_memory_once_there_are_fireballs()
    {
        // Keeps the lowest of up to 20 measurements and stops at the first 0. One stretch without
        // allocations is enough, since new fireballs may still be made in others.
        var least = long.MaxValue;
        for (var time = 0; time < 20 && least > 0; time++) // chance decides how many fly at once
        {
            Open(typeof(HugeWinPopupView), 5_000_000);
            driver.RunSeconds(4);
            least = Math.Min(least, Allocations.InFrames(driver.World, 60, runs: 1));
            driver.RunSeconds(2).Back().Back();
        }

        Assert.Equal(0, least);
    }

    private WinCelebrationView Open(Type view, long win)
    {
        // ShowScreen gets no amount, so the win has to be in the book before the window opens.
        engine.Book.Raise(win);
        return (WinCelebrationView)ScreenHolder.Instance.ShowScreen(ScreenHolder.GetPathId(view))!;
    }
}
