/*
 * Keeps the pictures of controls in step with their widgets. A ControlLook names its widget in
 * Control and paints it in Refresh; the base class ties Refresh to the widget's LookChanged for as
 * long as the component is enabled. ScrollThumb stands apart: it listens to nothing and measures
 * its view anew in every StepLate.
 */
namespace Velmarin.Content;

/// <summary>Shows the state of a control while enabled.</summary>
public abstract class ControlLook : Component
{
    /// <summary>
    /// Read on enabling and again on disabling: it must give the same widget both times, or Refresh
    /// stays subscribed to the first one.
    /// </summary>
    protected abstract Widget Control { get; }

    /// <summary>
    /// Must set the whole look from the widget's present state, since changes made while disabled
    /// are not reported later.
    /// </summary>
    protected abstract void Refresh();

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Control.LookChanged.Add(Refresh);
        // Catches up with whatever changed before the subscription.
        Refresh();
    }

    protected override void HandleDisabled()
    {
        Control.LookChanged.Remove(Refresh);
        base.HandleDisabled();
    }
}

/// <summary>Shows whether a tab is the chosen one.</summary>
public sealed class TabLook : ControlLook
{
    private readonly Sprite on = World.Current.Resources.Sprite("ui/tab-on");
    private readonly Sprite off = World.Current.Resources.Sprite("ui/tab-off");

    public required Toggle Toggle { get; init; }
    public required ImageGraphic Plate { get; init; }
    public required Label Label { get; init; }

    protected override Widget Control => Toggle;

    protected override void Refresh()
    {
        Plate.Sprite = Toggle.On ? on : off;
        Label.Style = Toggle.On ? TextStyles.OnGold : TextStyles.White;
    }
}

/// <summary>Shows whether a box is ticked.</summary>
public sealed class CheckBoxLook : ControlLook
{
    private readonly Sprite on = World.Current.Resources.Sprite("ui/checkbox-on");
    private readonly Sprite off = World.Current.Resources.Sprite("ui/checkbox-off");

    public required Toggle Toggle { get; init; }
    public required ImageGraphic Picture { get; init; }

    protected override Widget Control => Toggle;

    protected override void Refresh() => Picture.Sprite = Toggle.On ? on : off;
}

/// <summary>Lights a text field that is written in, and shows its hint while it is empty.</summary>
public sealed class InputLook : ControlLook
{
    private readonly Sprite focused = World.Current.Resources.Sprite("ui/input-focus");
    private readonly Sprite resting = World.Current.Resources.Sprite("ui/input");

    public required InputField Field { get; init; }
    public required ImageGraphic Plate { get; init; }
    public required Label Hint { get; init; }

    protected override Widget Control => Field;

    protected override void Refresh()
    {
        Plate.Sprite = Field.Focused ? focused : resting;
        // Focus hides the hint too, even before the first letter is written.
        Hint.Enabled = Field.Text.Length == 0 && !Field.Focused;
    }
}

/// <summary>Moves a slider's knob and fill to its value.</summary>
public sealed class SliderLook : ControlLook
{
    public required Slider Slider { get; init; }
    public required ImageGraphic Fill { get; init; }
    public required SceneObject Knob { get; init; }

    protected override Widget Control => Slider;

    protected override void Refresh()
    {
        var span = Slider.Max - Slider.Min;
        // With no span between the ends the division is skipped: the bar is empty and the knob
        // stands at the left end.
        Fill.FillAmount = span > 0 ? (Slider.Value - Slider.Min) / span : 0;
        // Measured from the middle of this object: at a width of 300, a fill of 0.75 puts the knob
        // at 0.25 * 300 = 75.
        Knob.LocalPosition = new((Fill.FillAmount - 0.5f) * Object.Rect!.Width, 0, 0);
    }
}

/// <summary>Shows how much of a list is seen and where; hidden while everything fits.</summary>
public sealed class ScrollThumb : Component
{
    private const float Shortest = 36;

    public required ScrollView View { get; init; }
    public required SceneObject Track { get; init; }
    public required SceneObject Thumb { get; init; }

    protected override void StepLate()
    {
        base.StepLate();
        var sideways = View.Horizontal;
        var (seen, whole, track) = (Along(View.Object), Along(View.Content), Along(Track));
        // The spare unit keeps rounding in the layout from showing a bar for a list that fits.
        Track.Active = whole > seen + 1;
        if (!Track.Active)
            return;
        // A track of 400 with 400 of 1600 seen gives 100; with 400 of 8000 it would give 20, so
        // Shortest makes it 36.
        var length = MathF.Max(Shortest, track * seen / whole);
        if (Along(Thumb) != length)
            Thumb.Rect!.SetSize(sideways ? length : Thumb.Rect.Width, sideways ? Thumb.Rect.Height : length);
        var part = Math.Clamp(sideways ? View.Normalized.X : View.Normalized.Y, 0, 1);
        // The thumb's middle can travel only track minus length: with 400 and 100 it runs from
        // -150 at part 0 to 150 at part 1.
        var place = (part - 0.5f) * (track - length);
        Thumb.LocalPosition = sideways ? new(place, 0, 0) : new(0, place, 0);

        float Along(SceneObject part) => sideways ? part.Rect!.Width : part.Rect!.Height;
    }
}
