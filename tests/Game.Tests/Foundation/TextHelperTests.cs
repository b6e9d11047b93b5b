/*
 * Exercises TextHelper, which writes a formatted number to a label, at once or as a count over
 * time. xUnit creates the class anew for each test, so the label, the helper and the completion
 * counter start fresh. The timed tests advance the driver and then compare the text, the running
 * number and the number of completions.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Game.Tests.Foundation;

public sealed class TextHelperTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly Label label = new() { Style = new() { Font = "None", Fill = [(0, Rgba.White)] } };
    private readonly TextHelper text = new() { _prefix = "$" };
    private int completed;

    public TextHelperTests()
    {
        var item = driver.World.Scene.Create("Number");
        // The helper is not handed the label; the two are linked only by sitting on the same
        // object.
        item.Add(label);
        item.Add(text);
        text.SIGNAL_ANIMATION_TEXT_COMPLETED.Add(() => completed++);
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Numbers_totals_and_hidden_zeros()
    {
        text.SetNumber(1_234_567);
        Assert.Equal("$1,234,567", label.Text);
        text.SetNumber(5, updateTotal: true);
        Assert.Equal("TOTAL: $5", label.Text);
        text.SetNumber(0);
        Assert.Equal("$0", label.Text);
        // An empty zero wins over both the prefix and the total's caption.
        text._clearZero = true;
        text.SetNumber(0, updateTotal: true);
        Assert.Equal("", label.Text);
        // With no animation time the text is written within the call, and the completion signal
        // has not been raised by then.
        text.SetNumberWithAnimation(7, animationTime: 0);
        Assert.Equal(("$7", 0), (label.Text, completed));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(5)]
    public void A_count_takes_real_time_and_tells_each_change(double scale)
    {
        // The results are the same for a stopped, normal and fast clock, so the count ignores the
        // scale. It ends at 0.5 + 1 = 1.5 seconds, between the checks at 1.4 and 1.7, and ticks
        // once for each of 1, 2 and 3.
        driver.World.Clock.Scale = scale;
        driver.Run();
        var ticks = 0;
        text.SetNumberWithAnimation(3, animationTime: 1, delay: 0.5f, () => ticks++);
        driver.RunSeconds(1.4);
        Assert.Equal(0, completed);
        driver.RunSeconds(0.3);
        Assert.Equal(("$3", 3, 1), (label.Text, ticks, completed));
    }

    [Fact]
    public void A_new_count_goes_on_from_the_old_one_and_only_it_completes()
    {
        text._clearZero = true;
        text.SetNumberWithAnimation(100, animationTime: 1);
        driver.RunSeconds(0.5);
        Assert.InRange(text._currentNumber, 40, 60);
        // The new count starts near 50, so a tenth of a second later it must still be above 30.
        // The replaced count never signals, which leaves one completion.
        text.SetNumberWithAnimation(0, animationTime: 1);
        driver.RunSeconds(0.1);
        Assert.InRange(text._currentNumber, 30, 60);
        driver.RunSeconds(2);
        Assert.Equal(("", 1), (label.Text, completed));
    }

    [Fact]
    public void A_sum_that_is_still_to_come_shows_no_zero()
    {
        text.StartsEmpty = true;
        text.SetNumber(0);
        // The delay and the count together last 1 second, so the label is still empty at 0.8 and
        // shows the zero by 1.1.
        text.SetNumberWithAnimation(0, animationTime: 0.5f, delay: 0.5f);
        driver.RunSeconds(0.8);
        Assert.Equal("", label.Text);
        driver.RunSeconds(0.3);
        Assert.Equal("$0", label.Text);
    }

    [Fact]
    public void A_count_may_write_its_text_less_often()
    {
        (text._OverrideDurationUpdate, text._UpdateDuration) = (true, 0.5f);
        // Writing every 0.5 seconds over 2 seconds gives about four texts, plus what the label
        // shows before the first. The set drops repeats, so it counts changes and not frames.
        text.SetNumberWithAnimation(10_000, animationTime: 2);
        var texts = new HashSet<string>();
        for (var i = 0; i < 150; i++)
        {
            driver.Run();
            texts.Add(label.Text);
        }

        Assert.InRange(texts.Count, 4, 6);
        Assert.Equal("$10,000", label.Text);
    }
}
