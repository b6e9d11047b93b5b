/*
 * Plays the banner as one sequence. ShowAnimation switches the object on, puts speed, brightness,
 * title and pictures at their starting values and lets them run; Finish switches the object off.
 * It can be shown again, as a sequence still running is killed before the values are set.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The banner before the wheel: two stripes of light race apart, and the title slides in between them.</summary>
public sealed class ChipRunnerLineSelector : Component
{
    private const float Fast = 3;
    private const float Slow = 0.3f;
    private const float Bright = 2;
    private const float TitleFrom = -620;

    public required SceneObject Title { get; init; }
    public required InfiniteMove InfiniteMoveTop { get; init; }
    public required InfiniteMove InfiniteMoveBottom { get; init; }

    /// <summary>Stripes and what darkens the machine behind them.</summary>
    public required Graphic[] Pictures { get; init; }

    public void ShowAnimation()
    {
        Object.Active = true;
        Tweens.Kill(this);
        Race(Fast);
        Shine(Bright);
        Title.LocalScale = Vector3.One;
        Title.LocalPosition = Title.LocalPosition with { X = TitleFrom };
        foreach (var picture in Pictures)
            picture.Color = picture.Color.Fade(0);
        // The title arrives at 1 second, swells until 1.6 and is gone at 2. The stripes take 5
        // seconds to slow from 3 to 0.3, so they can still be moving after the title has gone.
        var show = Tweens.Sequence().Target(this).Id(MasterEngine.TweensId)
            .Insert(0, Tweens.To(() => Fast, Race, Slow, 5f).Ease(Ease.OutExpo))
            .Insert(0.4f, Tweens.To(() => Bright, Shine, 1f, 0.6f))
            .Insert(0.3f, Title.LocalXTo(0, 0.7f).Ease(Ease.OutBack, 1.2f))
            .CallAt(0.3f, () => SoundModelNew.Instance?.Play(SoundIds.ChipRunnerLine))
            .Insert(1, Title.ScaleTo(1.08f, 0.6f))
            .Insert(1.6f, Title.ScaleTo(0, 0.4f).Ease(Ease.InBack));
        foreach (var picture in Pictures)
            show.Insert(0, picture.FadeTo(1, 0.2f));
    }

    public void Finish() => Object.Active = false;

    /// <summary>
    /// Equal speeds with opposite signs drive the two stripes apart.
    /// </summary>
    private void Race(float speed) => (InfiniteMoveTop._OffsetXSpeed, InfiniteMoveBottom._OffsetXSpeed) = (speed, -speed);

    private void Shine(float brightness) => InfiniteMoveTop._Brightness = InfiniteMoveBottom._Brightness = brightness;
}
