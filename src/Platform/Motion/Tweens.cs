/*
 * Starts tweens and sequences in the current world. The extension methods pick a property and hand
 * it to Make with the subject and the end value; Make takes a motion from the engine, sets it up
 * and returns a handle. There is no start call: the motion is first stepped in a later frame,
 * which leaves time to chain settings such as Delay or From. Kill, Pause and Resume reach existing
 * motions by key.
 */
namespace Velmarin.Platform;

/// <summary>Moves values over time. Distances in units, angles in degrees, times in seconds of game time.</summary>
public static class Tweens
{
    /// <summary>
    /// TweenMotion.Set gives it to each new tween; an Ease call on the handle replaces it.
    /// </summary>
    public const Ease DefaultEase = Ease.OutQuad;

    public static Tween MoveTo(this SceneObject o, Vector3 world, float seconds) => Make(TweenProperty.Position, o, world, seconds);
    public static Tween MoveXTo(this SceneObject o, float x, float seconds) => Make(TweenProperty.PositionX, o, new(x), seconds);
    public static Tween MoveYTo(this SceneObject o, float y, float seconds) => Make(TweenProperty.PositionY, o, new(y), seconds);
    public static Tween LocalTo(this SceneObject o, Vector3 local, float seconds) => Make(TweenProperty.Local, o, local, seconds);
    public static Tween LocalXTo(this SceneObject o, float x, float seconds) => Make(TweenProperty.LocalX, o, new(x), seconds);
    public static Tween LocalYTo(this SceneObject o, float y, float seconds) => Make(TweenProperty.LocalY, o, new(y), seconds);
    /// <summary>
    /// The rect is the subject, but target and lifetime come from its Object, so a key must be that
    /// object and not the rect.
    /// </summary>
    public static Tween AnchoredTo(this LayoutRect r, Vector2 position, float seconds) => Make(TweenProperty.Anchored, r, position, seconds);
    public static Tween SizeTo(this LayoutRect r, Vector2 sizeDelta, float seconds) => Make(TweenProperty.Size, r, sizeDelta, seconds);
    /// <summary>
    /// The one number fills X, Y and Z alike.
    /// </summary>
    public static Tween ScaleTo(this SceneObject o, float scale, float seconds) => o.ScaleTo(new Vector3(scale), seconds);
    public static Tween ScaleTo(this SceneObject o, Vector3 scale, float seconds) => Make(TweenProperty.Scale, o, scale, seconds);
    public static Tween ScaleXTo(this SceneObject o, float x, float seconds) => Make(TweenProperty.ScaleX, o, new(x), seconds);
    public static Tween ScaleYTo(this SceneObject o, float y, float seconds) => Make(TweenProperty.ScaleY, o, new(y), seconds);

    /// <summary>Angles are numbers: 15 turns are 15 turns.</summary>
    public static Tween AngleTo(this SceneObject o, float degrees, float seconds) => Make(TweenProperty.Angle, o, new(degrees), seconds);
    /// <summary>
    /// The end is worked out when the start value is read, after the delay: from 30 degrees, 90
    /// runs to 120. With From it jumps to 120 and runs back to 30.
    /// </summary>
    public static Tween AngleBy(this SceneObject o, float degrees, float seconds) => Make(TweenProperty.Angle, o, new(degrees), seconds, relative: true);
    public static Tween TiltTo(this SceneObject o, Vector2 degrees, float seconds) => Make(TweenProperty.Tilt, o, degrees, seconds);
    public static Tween ColorTo(this Graphic g, Rgba color, float seconds) => Make(TweenProperty.Color, g, color, seconds);
    public static Tween FadeTo(this Graphic g, float alpha, float seconds) => Make(TweenProperty.Alpha, g, new(alpha), seconds);
    public static Tween FillTo(this ImageGraphic g, float amount, float seconds) => Make(TweenProperty.Fill, g, new(amount), seconds);
    public static Tween FontSizeTo(this Label l, float size, float seconds) => Make(TweenProperty.FontSize, l, new(size), seconds);

    /// <summary>Any float, double, long, Vector2, Vector3 or Rgba. Has no target until one is set.</summary>
    public static Tween To<T>(Func<T> get, Action<T> set, T end, float seconds)
        where T : struct => Make(new CustomProperty<T>(get, set), typeof(T), TweenValue.Of(end), seconds);

    /// <summary>A key matches id or target: texts by value, objects by reference. Answers how many ended.</summary>
    public static int Kill(object key, bool finish = false) => World.Current.Tweens.Kill(key, finish);

    /// <summary>Touches existing tweens only.</summary>
    public static void Pause(object key) => World.Current.Tweens.Pause(key, true);
    /// <summary>
    /// Clears the flag on whatever matches, so one Resume undoes several calls of Pause.
    /// </summary>
    public static void Resume(object key) => World.Current.Tweens.Pause(key, false);

    public static Sequence Sequence()
    {
        // The sequence is in the engine's list from here on and, like a tween, is not stepped in
        // the frame that made it.
        var sequence = World.Current.Tweens.MakeSequence();
        sequence.Set();
        return new(sequence);
    }

    /// <summary>The common formula of an ease at t from 0 to 1.</summary>
    public static float Evaluate(Ease ease, float t, float strength = 1.70158f) => Eases.Evaluate(ease, t, strength);

    /// <summary>
    /// Seconds of 0 or less do not set the value here: the duration becomes 0, and the first move,
    /// in a later frame, writes the last value and closes the tween, unless it is endless.
    /// </summary>
    private static Tween Make(TweenProperty property, object subject, in TweenValue end, float seconds, bool relative = false)
    {
        var tween = World.Current.Tweens.MakeTween();
        tween.Set(property, subject, end, seconds, relative);
        return new(tween);
    }
}
