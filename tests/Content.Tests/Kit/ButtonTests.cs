/*
 * Presses, closes and reopens kit buttons in a real world and checks that their look follows their
 * state. The constructor joins one screen to the scene, and the tests put their controls on it, so
 * positions given as default are the middle of that screen. Time moves only through the driver,
 * which makes the states half way through a press or a sweep reachable.
 */
using System.Numerics;

namespace Velmarin.Content.Tests.Kit;

public sealed class ButtonTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });
    private readonly SceneObject screen;

    public ButtonTests()
    {
        screen = Boxes.NewScreen("Screen");
        driver.World.Scene.Join(screen);
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_button_hidden_while_pressed_comes_back_at_rest()
    {
        var button = screen.AddButton("Collect", "COLLECT", ButtonColor.Green, default, new(200, 68));
        var face = button.Object.Find("Face")!;
        driver.Press(default).RunSeconds(0.1);
        // A held button shrinks to 0.94 of its size, which proves that the press took hold before
        // the button is hidden.
        Assert.Equal(0.94f, face.LocalScale.X, 3);

        // The pointer stays down while the button goes and comes back, so the release reaches a
        // button that was hidden in between.
        button.Object.Active = false;
        driver.Run();
        button.Object.Active = true;
        driver.Release(default).RunSeconds(0.5);

        Assert.Equal((Vector3.One, Vector3.Zero), (face.LocalScale, face.LocalPosition));
    }

    [Theory]
    [InlineData(OffLook.Grey)]
    [InlineData(OffLook.Dim)]
    [InlineData(OffLook.Late)]
    public void A_button_that_opens_again_looks_as_before(OffLook off)
    {
        var button = screen.AddButton("Collect", "COLLECT", ButtonColor.Green, default, new(200, 68), "icons/coin", off);
        var before = Look();

        button.Interactable = false;
        // Late must look the same right after closing; Grey and Dim must differ in at least one
        // material or sprite.
        Assert.Equal(off == OffLook.Late, before.SequenceEqual(Look()));
        button.Interactable = true;

        Assert.Equal(before, Look());

        (Material?, Sprite?)[] Look()
        {
            var graphics = new List<Graphic>();
            button.Object.GetAll(graphics);
            return [.. graphics.Select(graphic => (graphic.Material, (graphic as ImageGraphic)?.Sprite))];
        }
    }

    [Fact]
    public void A_button_that_closes_under_a_sweep_of_light_looks_closed()
    {
        var button = screen.AddRoundButton("Plus", "icons/plus-glyph", ButtonColor.Gold, default, 70, OffLook.Dim);
        var plate = button.Object.Find("Face")!.Children[0];
        // The sweep puts its own material on the plate while it runs. Closing in the middle must
        // leave the dimmed one there once the sweep ends, not the one from before.
        plate.Add(new LightSweep { Every = 0 }).Play();

        button.Interactable = false;
        driver.RunSeconds(1);

        Assert.Same(KitMaterials.Dimmed, plate.Get<Graphic>()!.Material);
    }

    [Fact]
    public void Controls_at_rest_and_while_pressed_allocate_nothing()
    {
        driver.World.Resources.Load<Template>(ControlsPage.Path)!.Create(screen);
        // The first second may allocate while the page is set up; only the 60 frames after it are
        // counted.
        driver.RunSeconds(1);
        Assert.Equal(0, Allocations.InFrames(driver.World, 60));

        driver.Press(Canvas.At(75, 122)).Run(2);
        Assert.Equal(0, Allocations.InFrames(driver.World, 60));
    }
}
