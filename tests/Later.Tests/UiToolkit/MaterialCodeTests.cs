/*
 * Checks that a DynamicMaterial writes its look as one line of nine fields parted by bars and
 * reads it back. The constructor puts the component beside an ImageGraphic and runs the driver, so
 * each case only sets a code and compares what GetColorCode returns.
 */
using Velmarin.Content;
using Velmarin.Game.UiToolkit;
using Velmarin.Later.UiToolkit;

namespace Velmarin.Later.Tests.UiToolkit;

public sealed class MaterialCodeTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });
    private readonly DynamicMaterial effect;

    public MaterialCodeTests()
    {
        var on = driver.World.Scene.Create("Picture");
        on.Add<ImageGraphic>();
        effect = on.Add<DynamicMaterial>();
        driver.Run();
    }

    public void Dispose() => driver.Dispose();

    [Theory]
    [InlineData("On|Alpha|-1|0D485CFF|0.123|-0.017|0.75|0|Off")] // a locked machine
    [InlineData("On|Additive|0|FFFFFFFF|0|0|0|0|Off")]
    [InlineData("Off|SoftLight|0|FFFFFFFF|0|0|0.5|0|Off")]
    public void A_look_is_one_line_of_text(string code)
    {
        effect.SetColorCode(code);

        Assert.Equal(code, effect.GetColorCode());
    }

    [Theory]
    [InlineData("")]
    [InlineData("On|Alpha|-1|0D485CFF|0.123|-0.017|0.75|0")]
    [InlineData("On|Alpha|much|0D485CFF|0|0|0|0|Off")]
    [InlineData("on|Additive|0|FFFFFFFF|0|0|0|0|Off")] // no layered mode
    [InlineData("On|Strange|0|0D485CFF|0|0|0|0|Off")]
    [InlineData("On|Alpha|0|red|0|0|0|0|Off")]
    public void An_unreadable_look_changes_nothing(string code)
    {
        // The look before is read rather than assumed, so a code that fails at a late field, such
        // as the missing ninth one, must not leave its earlier fields applied.
        var before = effect.GetColorCode();
        effect.SetColorCode(code);

        Assert.Equal(before, effect.GetColorCode());
    }
}
