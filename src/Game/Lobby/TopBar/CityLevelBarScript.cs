/*
 * Draws a progress between 0 and 1 as a filling bar with a percentage, and slides a header out and
 * back. Refresh remembers the last value to skip repeats. ShowHeader and HideHeader first end the
 * header's running motion, so either can interrupt the other, and HideHeader finishes by resetting
 * the bar.
 */
using System.Globalization;

namespace Velmarin.Game.Lobby;

/// <summary>A level bar for a progress that is given to it, with a header that slides out beside it.</summary>
public sealed class CityLevelBarScript : Component
{
    private const float HeaderSeconds = 0.5f;

    /// <summary>
    /// Lies outside the clamped range, so the first Refresh draws even a progress of 0.
    /// </summary>
    private float _progressLastValue = -1;

    public required Label ExperienceText { get; init; }
    public required ImageGraphic ProgressBar { get; init; }
    public required SceneObject LevelUpHeader { get; init; }

    public void Refresh(float progress, bool animateFromZero)
    {
        progress = Math.Clamp(progress, 0, 1);
        if (animateFromZero)
            ProgressBar.FillAmount = 0;
        if (progress == _progressLastValue && !animateFromZero)
            return;
        _progressLastValue = progress;
        // Two decimals: 0.4567 shows as 45.67%.
        ExperienceText.Text = (progress * 100).ToString("F", CultureInfo.InvariantCulture) + "%";
        Tweens.Kill(ProgressBar);
        ProgressBar.FillTo(progress, 0.3f);
    }

    public void ShowHeader()
    {
        const float Delay = 0.8f;
        Tweens.Kill(LevelUpHeader);
        LevelUpHeader.Active = true;
        (LevelUpHeader.LocalPosition, LevelUpHeader.LocalScale) = (new(-36, 0, 0), new(0, 1, 1));
        LevelUpHeader.ScaleXTo(1, HeaderSeconds).Ease(Ease.InOutBack).Delay(Delay);
        LevelUpHeader.LocalXTo(40, HeaderSeconds).Ease(Ease.InOutBack).Delay(Delay);
    }

    public void HideHeader()
    {
        Tweens.Kill(LevelUpHeader);
        ProgressBar.FillAmount = 0;
        LevelUpHeader.LocalXTo(-44, HeaderSeconds).Ease(Ease.InExpo);
        LevelUpHeader.ScaleXTo(0, HeaderSeconds).Ease(Ease.InExpo).OnEnd(() =>
        {
            LevelUpHeader.Active = false;
            // Forced, so the text returns to 0.00% even if the last value was already 0.
            Refresh(0, animateFromZero: true);
        });
    }
}
