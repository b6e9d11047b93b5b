namespace Velmarin.Platform;

public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
}

/// <summary>A handle that stays valid for ever: it knows that its own tween ended.</summary>
public readonly struct Tween
{
    public Tween Ease(Ease ease, float strength = 1.70158f) => throw new NotImplementedException();
    public Tween Ease(Curve curve) => throw new NotImplementedException();
    public Tween Delay(float seconds) => throw new NotImplementedException();

    /// <summary>The given value is applied at once, and the tween runs to the value the object had.</summary>
    public Tween From() => throw new NotImplementedException();

    /// <summary>Counts legs: 2 back and forth = one pulse; -1 = endless.</summary>
    public Tween Loops(int legs, bool backAndForth = false) => throw new NotImplementedException();
    public Tween Id(object id) => throw new NotImplementedException();
    public Tween Target(object target) => throw new NotImplementedException();
    public Tween TimeScale(float factor) => throw new NotImplementedException();
    public Tween Unscaled() => throw new NotImplementedException();
    public Tween OnStart(Action action) => throw new NotImplementedException();
    public Tween OnStep(Action action) => throw new NotImplementedException();
    public Tween OnEnd(Action action) => throw new NotImplementedException();
    public bool IsAlive => throw new NotImplementedException();
    public bool IsPaused => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Resume() => throw new NotImplementedException();
    public void Kill(bool finish = false) => throw new NotImplementedException();
}

/// <summary>Parts on one time line; ends with its latest part.</summary>
public readonly struct Sequence
{
    public Sequence Append(Tween tween) => throw new NotImplementedException();
    public Sequence Join(Tween tween) => throw new NotImplementedException();
    public Sequence Insert(float at, Tween tween) => throw new NotImplementedException();
    public Sequence Wait(float seconds) => throw new NotImplementedException();
    public Sequence Call(Action action) => throw new NotImplementedException();
    public Sequence CallAt(float at, Action action) => throw new NotImplementedException();
    public Sequence Delay(float seconds) => throw new NotImplementedException();
    public Sequence Id(object id) => throw new NotImplementedException();
    public Sequence Target(object target) => throw new NotImplementedException();
    public Sequence TimeScale(float factor) => throw new NotImplementedException();
    public Sequence Unscaled() => throw new NotImplementedException();
    public Sequence OnStart(Action action) => throw new NotImplementedException();
    public Sequence OnEnd(Action action) => throw new NotImplementedException();
    public bool IsAlive => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Resume() => throw new NotImplementedException();
    public void Kill(bool finish = false) => throw new NotImplementedException();
}

/// <summary>Moves values over time. Distances in units, angles in degrees, times in seconds of game time.</summary>
public static class Tweens
{
    public const Ease DefaultEase = Ease.OutQuad;

    public static Tween MoveTo(this SceneObject o, Vector3 world, float seconds) => throw new NotImplementedException();
    public static Tween MoveXTo(this SceneObject o, float x, float seconds) => throw new NotImplementedException();
    public static Tween MoveYTo(this SceneObject o, float y, float seconds) => throw new NotImplementedException();
    public static Tween LocalTo(this SceneObject o, Vector3 local, float seconds) => throw new NotImplementedException();
    public static Tween LocalXTo(this SceneObject o, float x, float seconds) => throw new NotImplementedException();
    public static Tween LocalYTo(this SceneObject o, float y, float seconds) => throw new NotImplementedException();
    public static Tween AnchoredTo(this LayoutRect r, Vector2 position, float seconds) => throw new NotImplementedException();
    public static Tween SizeTo(this LayoutRect r, Vector2 sizeDelta, float seconds) => throw new NotImplementedException();
    public static Tween ScaleTo(this SceneObject o, float scale, float seconds) => throw new NotImplementedException();
    public static Tween ScaleTo(this SceneObject o, Vector3 scale, float seconds) => throw new NotImplementedException();
    public static Tween ScaleXTo(this SceneObject o, float x, float seconds) => throw new NotImplementedException();
    public static Tween ScaleYTo(this SceneObject o, float y, float seconds) => throw new NotImplementedException();
    public static Tween AngleTo(this SceneObject o, float degrees, float seconds) => throw new NotImplementedException();
    public static Tween AngleBy(this SceneObject o, float degrees, float seconds) => throw new NotImplementedException();
    public static Tween TiltTo(this SceneObject o, Vector2 degrees, float seconds) => throw new NotImplementedException();
    public static Tween ColorTo(this Graphic g, Rgba color, float seconds) => throw new NotImplementedException();
    public static Tween FadeTo(this Graphic g, float alpha, float seconds) => throw new NotImplementedException();
    public static Tween FillTo(this ImageGraphic g, float amount, float seconds) => throw new NotImplementedException();
    public static Tween FontSizeTo(this Label l, float size, float seconds) => throw new NotImplementedException();

    /// <summary>Any float, double, long, Vector2, Vector3 or Rgba.</summary>
    public static Tween To<T>(Func<T> get, Action<T> set, T end, float seconds)
        where T : struct => throw new NotImplementedException();

    /// <summary>A key matches id or target: texts by value, objects by reference. Answers how many ended.</summary>
    public static int Kill(object key, bool finish = false) => throw new NotImplementedException();
    public static void Pause(object key) => throw new NotImplementedException();
    public static void Resume(object key) => throw new NotImplementedException();
    public static Sequence Sequence() => throw new NotImplementedException();

    /// <summary>The common formula of an ease at t from 0 to 1.</summary>
    public static float Evaluate(Ease ease, float t, float strength = 1.70158f) => throw new NotImplementedException();
}

/// <summary>The tweens of one world.</summary>
internal sealed class TweenEngine
{
    /// <summary>Once a frame, after the steps.</summary>
    public void Frame(GameClock clock) => throw new NotImplementedException();
}
