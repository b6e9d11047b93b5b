/*
 * Works buttons, toggles, sliders, text fields and stacks as a player would, with events fed to
 * the driver and frames run between them. Place puts a widget of 100 x 50 in the middle of the
 * scene, so a tap at zero hits it unless the test moves it. Later widgets lie in front of earlier
 * ones, which decides who gets the pointer and the keys.
 */
using System.Numerics;

namespace Velmarin.Platform.Tests;

public sealed class WidgetTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Fact]
    public void A_click_begins_and_ends_on_the_button()
    {
        var clicks = 0;
        var button = Place(new Button());
        button.Clicked.Add(() => clicks++);
        driver.Tap(Vector2.Zero);
        Assert.Equal(1, clicks);

        driver.Press(default).Run();
        Assert.True(button.IsHeld);
        driver.Feed(new(InputKind.Move, new(300, 0))).Run();
        // Leaving the button lets go of it, so the release outside makes no click.
        Assert.False(button.IsHeld);
        driver.Release(new(300, 0)).Run();
        Assert.Equal(1, clicks);

        driver.Press(default).Run();
        // Switching off drops the held press for good; switching on again doesn't bring it back.
        button.Interactable = false;
        button.Interactable = true;
        driver.Release(default).Run();
        button.Interactable = false;
        driver.Tap(Vector2.Zero);
        Assert.Equal(1, clicks);

        button.Object.Active = false;
        // A click from code counts even on a button that is inactive and not interactable, unlike
        // the tap above.
        button.Click();
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void Keys_press_the_frontmost_button_for_them_that_the_pointer_could_reach()
    {
        var clicks = new List<string>();
        Add("behind", default);
        // Made later, so it is in front although the two don't overlap.
        var front = Add("front", new(100, 0));
        driver.Type(Key.Space).Type(Key.Enter);
        Assert.Equal(["front", "front"], clicks);

        // The pointer's own ways don't disturb a held key, nor do its repeats.
        driver.Feed(new(InputKind.KeyDown, Key: Key.Space)).Run().Feed(new(InputKind.KeyDown, Key: Key.Space));
        driver.Press(new(300, 0)).Run().Release(new(310, 0)).Run();
        Assert.True(front.IsHeld);
        // The click comes when the key is let go, the third after Space and Enter. The repeated
        // key down added none.
        driver.Feed(new(InputKind.KeyUp, Key: Key.Space)).Run(2);
        Assert.Equal((3, new Vector2(310, 0)), (clicks.Count, driver.World.Input.Position));

        var cover = Place(new ImageGraphic { StopsPointer = true });
        // Covers the front button completely, so the pointer couldn't reach it and the key goes to
        // the next one. At 2000 x 2000 the picture covers both and the key presses nothing.
        cover.Object.LocalPosition = new(100, 0, 0);
        driver.Type(Key.Space);
        Assert.Equal("behind", clicks[^1]);
        cover.Object.Rect!.SetSize(2000, 2000);
        driver.Type(Key.Space);
        Assert.Equal(4, clicks.Count);
        cover.Object.Destroy();

        var field = Place(new InputField { Label = driver.World.Scene.Create("Text").Add(new Label { Style = new() { Font = "Fonts/None", Fill = [(0, Rgba.White)] } }) });
        field.Object.LocalPosition = new(0, 300, 0);
        driver.Tap(new Vector2(0, 300)).Type(Key.Space);
        // Enter submits and ends the focus. The second key down comes without a key up, so it is a
        // repeat and must not press a button now that the field no longer takes the keys.
        driver.Feed(new(InputKind.KeyDown, Key: Key.Enter)).Run().Feed(new(InputKind.KeyDown, Key: Key.Enter)).Run(); // submits, held on
        Assert.Equal(4, clicks.Count);

        Button Add(string name, Vector2 at)
        {
            var button = Place(new Button { TakesKeys = true });
            button.Object.LocalPosition = new(at, 0);
            button.Clicked.Add(() => clicks.Add(name));
            return button;
        }
    }

    [Fact]
    public void Only_the_player_raises_changed()
    {
        var changes = new List<object>();
        var toggle = Place(new Toggle());
        toggle.Changed.Add(on => changes.Add(on));
        toggle.On = true;
        driver.Tap(Vector2.Zero);
        // Both widgets are placed in the middle, so the toggle has to go before the slider is
        // dragged.
        toggle.Object.Destroy();

        var slider = Place(new Slider { Min = 10, Max = 20 });
        slider.Changed.Add(value => changes.Add(value));
        slider.Value = 12;
        driver.Drag(Vector2.Zero, new Vector2(500, 0), frames: 1);
        // Setting On and Value from code reports nothing. The tap turns the toggle off; the press
        // in the middle of the slider gives 15, halfway from 10 to 20, and the drag beyond its end
        // stops at 20.
        Assert.Equal([false, 15f, 20f], changes);
        Assert.Equal(20, slider.Value);
    }

    [Fact]
    public void A_text_field_edits_selects_and_submits()
    {
        var submitted = "";
        var style = new TextStyle { Font = "Fonts/None", Fill = [(0, Rgba.White)] };
        var thing = driver.World.Scene.Create("Field");
        thing.AddRect().SetSize(200, 40);
        var label = driver.World.Scene.Create("Label", thing).Add(new Label { Style = style, Size = 20 });
        var field = thing.Add(new InputField { Label = label, Text = "ab", MaxLength = 6 });
        field.Submitted.Add(text => submitted = text);

        Type("x"); // no focus yet
        driver.Tap(new Vector2(90, 0)); // right of the text
        Assert.True(field.Focused && driver.World.Input.WantsText);
        // The line break is dropped. The emoji takes two chars in a string, so the text is now 5
        // long.
        Type("😀c\n");
        Assert.Equal("ab😀c", field.Text);
        Press(Key.Left);
        // Removes the whole emoji, not just one of its two chars.
        Press(Key.Backspace);
        Assert.Equal("abc", label.Text);
        Press(Key.A, control: true);
        Press(Key.X, control: true);
        Press(Key.V, control: true);
        // Cutting and pasting has left \"abc\", so only three more letters fit into the 6.
        Type("abcabc"); // cut to the greatest length
        Assert.Equal("abcabc", field.Text);
        Press(Key.Home);
        Press(Key.Right, shift: true);
        // Replaces the selected first letter instead of being inserted, so the length stays at 6.
        Type("Z");
        Press(Key.Enter);
        Assert.Equal("Zbcabc", submitted);
        Assert.False(field.Focused);

        field.Focused = true;
        // Going inactive ends the focus, and coming back doesn't restore it.
        thing.Active = false;
        thing.Active = true;
        Assert.False(field.Focused);

        // A text wider than its room moves so that the caret is always seen.
        label.Object.AddRect().SetSize(100, 30);
        (field.MaxLength, field.Focused, label.Anchor) = (0, true, TextAnchor.MiddleLeft);
        // A greatest length of 0 means no limit, or these letters would be cut off. The room is
        // 100 wide, so a visible caret lies between -50 and 50.
        Type(new string('m', 30));
        Assert.InRange(CaretX(), -50, 50.01f);
        Assert.True(label.Object.LocalPosition.X < -100);
        Press(Key.Home);
        Assert.InRange(CaretX(), -50, 50);
        field.Text = "m";
        // A text that fits again goes back to its normal place.
        Assert.Equal(0, label.Object.LocalPosition.X);

        float CaretX() => label.Object.LocalPosition.X + label.XOf(field.Caret);
        void Type(string text) => driver.Feed(new(InputKind.Text, Text: text)).Run();
        void Press(Key key, bool shift = false, bool control = false) =>
            driver.Feed(new(InputKind.KeyDown, Key: key, Shift: shift, Control: control)).Run();
    }

    [Fact]
    public void A_stack_places_active_children_and_takes_their_length()
    {
        var stack = driver.World.Scene.Create("Stack");
        stack.AddRect().SetSize(200, 10);
        // With the pivot at the top the stack grows downwards, and the rows' Y values count from
        // its upper edge.
        stack.Rect!.Pivot = new(0.5f, 1);
        stack.Add(new Stack { Spacing = 5, Padding = new(0, 10, 0, 20) });
        var rows = Enumerable.Range(0, 3).Select(i =>
        {
            var row = driver.World.Scene.Create($"Row{i}", stack);
            row.AddRect().SetSize(100, 30);
            return row;
        }).ToArray();
        rows[1].Active = false;
        driver.Run();
        // Two rows of 30, one gap of 5 and the padding of 10 + 20 make 95; the inactive row takes
        // neither length nor gap.
        Assert.Equal(95, stack.Rect.Height);
        Assert.Equal(-25, rows[0].LocalPosition.Y, 0.01f);
        // Upper padding 10, first row 30, gap 5 and half of its own height, 15, make 60. With the
        // middle row back, another 35 is added.
        Assert.Equal(-60, rows[2].LocalPosition.Y, 0.01f);
        rows[1].Active = true;
        driver.Run();
        Assert.Equal(130, stack.Rect.Height);
        Assert.Equal(-95, rows[2].LocalPosition.Y, 0.01f);
    }

    /// <summary>
    /// The object is named after the widget's type and has no parent, so its position counts from
    /// the middle of the scene.
    /// </summary>
    private T Place<T>(T widget)
        where T : Component
    {
        var thing = driver.World.Scene.Create(typeof(T).Name);
        thing.AddRect().SetSize(100, 50);
        return thing.Add(widget);
    }
}
