using Velmarin.Game.Foundation;

namespace Velmarin.Game.UiToolkit;

/// <summary>Moves one value of the colour effect on its object: a pulse, a blink, a fade. The look below it stays as it is.</summary>
public sealed class DynamicMaterialAnimator : TimeAnimatorEngine
{
    public enum Transition { BrightnessMultiply = 0, BrightnessAdditive = 1, Alpha = 2, Color = 3, Saturation = 4, Contrast = 5, Hue = 6 }

    public Transition _Transition { get; init; }

    /// <summary>The value at the start and at the end.</summary>
    public Vector2 FromTo { get; init; } = new(0, 0.75f);

    /// <summary>For <see cref="Transition.Color"/>: the colours over time.</summary>
    public IReadOnlyList<(float Time, Rgba Color)> Color { get; init; } = [(0, Rgba.White)];

    private DynamicMaterial? m_DynamicMaterial => field ??= Object.Get<DynamicMaterial>();

    protected override void UpdateProgress(float progressValue, bool turnOff)
    {
        if (m_DynamicMaterial is not { } effect)
            return;
        if (turnOff)
        {
            effect.ClearOffsets();
            return;
        }

        var progress = Math.Clamp(progressValue, 0, 1);
        var value = FromTo.X + (FromTo.Y - FromTo.X) * progress;
        switch (_Transition)
        {
            case Transition.BrightnessMultiply: effect.SetBrightnessMultiply(value, offset: true); break;
            case Transition.BrightnessAdditive: effect.SetBrightnessAddictive(value, offset: true); break;
            case Transition.Alpha: effect.SetAlpha(value); break;
            case Transition.Color: effect.SetColor(Gradient.At(Color, progress)); break;
            case Transition.Saturation: effect.SetSaturation(value, offset: true); break;
            case Transition.Contrast: effect.SetContrast(value, offset: true); break;
            case Transition.Hue: effect.SetHue(value, offset: true); break;
        }
    }
}
