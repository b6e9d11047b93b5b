using Velmarin.Game.SystemPopups;

namespace Velmarin.Content;

/// <summary>Switches, bars, tabs, fields and lists.</summary>
public static class Controls
{
    /// <summary>A switch of 96 x 44. Its button stands on the same object; the view sets the state.</summary>
    public static ToggleButtonBezec AddSwitch(this SceneObject parent, string name, Vector2 at, bool on = false)
    {
        const float KnobX = 27;
        var sprites = World.Current.Resources;
        var (button, face) = parent.AddPlainButton(name, at, new(96, 44));
        var track = face.AddCover("Track").FillWith("ui/switch-track-off");
        var markerOn = face.AddBox("PositionOn", new(KnobX, 0), default);
        var markerOff = face.AddBox("PositionOff", new(-KnobX, 0), default);
        var wordOn = face.AddText("ON", TextStyles.OnGreen, 20, new(-16, 0)).Object;
        var wordOff = face.AddText("OFF", TextStyles.OnGrey, 20, new(16, 0)).Object;
        var knob = face.AddBox("Knob", default, new(46));
        var knobOn = knob.AddImage("ui/switch-knob-on", default).Object;
        var knobOff = knob.AddImage("ui/switch-knob-off", default).Object;
        var look = button.Object.Add(new ToggleButtonBezec
        {
            Bezec = knob,
            BezecPositionOn = markerOn,
            BezecPositionOff = markerOff,
            _imaBtnChange = track,
            _spOn = sprites.Sprite("ui/switch-track-on"),
            _spOff = sprites.Sprite("ui/switch-track-off"),
            ShownOn = [wordOn, knobOn],
            ShownOff = [wordOff, knobOff],
        });
        look.SetState(on, animationEnabeld: false);
        return look;
    }

    /// <summary>A bar in a well: set or tween the fill amount of what is returned. Colours: blue, green, gold, red.</summary>
    public static ImageGraphic AddBar(this SceneObject parent, string name, Vector2 at, Vector2 size, string color = "blue")
    {
        var well = parent.AddWell(name, at, size);
        var fill = well.AddImage($"ui/bar-fill-{color}", default, size - new Vector2(6));
        fill.Mode = ImageMode.Filled;
        fill.FillAmount = 0;
        return fill;
    }

    /// <summary>One of several tabs in a row. The view answers a click by switching this one on and the others off.</summary>
    public static Toggle AddTab(this SceneObject parent, string name, string text, Vector2 at, Vector2 size, bool on = false)
    {
        var tab = parent.AddBox(name, at, size);
        var plate = tab.FillWith("ui/tab-off");
        var label = tab.AddText(text, TextStyles.White, 20, default, new(size.X - 24, 30));
        var toggle = tab.Add(new Toggle { On = on });
        tab.Add(new TabLook { Toggle = toggle, Plate = plate, Label = label });
        return toggle;
    }

    /// <summary>A box to tick.</summary>
    public static Toggle AddCheckBox(this SceneObject parent, string name, Vector2 at, bool on = false)
    {
        var box = parent.AddBox(name, at, new(40));
        var picture = box.FillWith("ui/checkbox-off");
        var toggle = box.Add(new Toggle { On = on });
        box.Add(new CheckBoxLook { Toggle = toggle, Picture = picture });
        return toggle;
    }

    /// <summary>One dot for each page. Of the returned lights the one of the shown page is active.</summary>
    public static SceneObject[] AddDots(this SceneObject parent, string name, Vector2 at, int count, int lit = 0)
    {
        const float Step = 24;
        var dots = parent.AddBox(name, at, new(Step * count, Step));
        var lights = new SceneObject[count];
        for (var i = 0; i < count; i++)
        {
            var place = new Vector2((i - (count - 1) / 2f) * Step, 0);
            dots.AddImage("ui/dot-off", place);
            lights[i] = dots.AddImage("ui/dot-on", place).Object;
            lights[i].Active = i == lit;
        }

        return lights;
    }

    /// <summary>A text field, 56 high. The hint shows while it is empty.</summary>
    public static InputField AddInput(this SceneObject parent, string name, string hint, Vector2 at, float width)
    {
        var field = parent.AddBox(name, at, new(width, 56));
        var plate = field.FillWith("ui/input");
        var room = new Vector2(width - 44, 34);
        var hintLabel = field.AddText(hint, TextStyles.Quiet, 20, default, room, TextAnchor.MiddleLeft);
        var window = field.AddBox("Window", default, room + new Vector2(10, 8));
        window.Add<ClipRect>();
        var label = window.AddBox("Written", default, room).Add(new Label { Style = TextStyles.Written, Size = 22, Anchor = TextAnchor.MiddleLeft });
        var input = field.Add(new InputField { Label = label, MaxLength = 40 });
        field.Add(new InputLook { Field = input, Plate = plate, Hint = hintLabel });
        return input;
    }

    /// <summary>A value to be dragged between its ends.</summary>
    public static Slider AddSlider(this SceneObject parent, string name, Vector2 at, float width)
    {
        var track = parent.AddBox(name, at, new(width, 38));
        track.AddImage("ui/slider-track", default, new(width, 18));
        var fill = track.AddImage("ui/slider-fill", default, new(width - 6, 12));
        var knob = track.AddSprite("ui/slider-knob").Object;
        var slider = track.Add<Slider>();
        fill.Mode = ImageMode.Filled;
        track.Add(new SliderLook { Slider = slider, Fill = fill, Knob = knob });
        return slider;
    }

    /// <summary>A list that scrolls up and down. Rows are added to its content, which stacks them.</summary>
    public static ScrollView AddList(this SceneObject parent, string name, Vector2 at, Vector2 size, float spacing = 10)
    {
        const float Bar = 8;
        var frame = parent.AddBox(name, at, size);
        var window = frame.AddBox("Window", new(-Bar, 0), new(size.X - 2 * Bar, size.Y));
        window.Add<ClipRect>();
        var content = window.Child("Content");
        var rect = content.AddRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        content.Add(new Stack { Spacing = spacing });
        var view = window.Add(new ScrollView { Content = content, Vertical = true });
        var track = frame.AddImage("ui/scroll-track", new(size.X / 2 - Bar / 2, 0), new(Bar, size.Y)).Object;
        var thumb = track.AddImage("ui/scroll-thumb", default, new(Bar, 60)).Object;
        frame.Add(new ScrollThumb { View = view, Track = track, Thumb = thumb });
        foreach (var part in (LayoutRect[])[window.Rect!, track.Rect!])
            (part.AnchorMin, part.AnchorMax, part.SizeDelta) = (new(0.5f, 0), new(0.5f, 1), new(part.Width, 0)); // as high as the frame
        return view;
    }

    /// <summary>The house's sign of waiting: a light runs round the shell.</summary>
    public static SceneObject AddLoadingRing(this SceneObject parent, Vector2 at = default, float scale = 1.2f)
    {
        var ring = parent.AddBox("LoadingRing", at, new(96, 96));
        ring.LocalScale = new(scale, scale, 1);
        ring.AddImage("ui/loading-track");
        ring.AddImage("ui/loading-comet").Object.Add(new Turning { DegreesPerSecond = -270 });
        ring.AddSprite("ui/loading-crest");
        return ring;
    }
}
