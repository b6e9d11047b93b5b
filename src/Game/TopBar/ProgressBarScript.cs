/*
 * Base for bars that fill smoothly to a share between 0 and 1; subclasses call MoveTo, which skips
 * a repeated value unless it must start from zero.
 */
using System.Globalization;

namespace Velmarin.Game.TopBar;

/// <summary>A bar that moves to a progress and tells it in percent.</summary>
public abstract class ProgressBarScript : Component
{
    /// <summary>
    /// Below the clamped range, so the first call draws even a progress of 0.
    /// </summary>
    private float _progressLastValue = -1;

    public required Label ExperienceText { get; init; }
    public required ImageGraphic ProgressBar { get; init; }

    protected void MoveTo(float progress, bool animateFromZero)
    {
        progress = Math.Clamp(progress, 0, 1);
        if (animateFromZero)
            ProgressBar.FillAmount = 0;
        if (progress == _progressLastValue && !animateFromZero)
            return;
        _progressLastValue = progress;
        // 0.256 reads 25.60%, with a point in every language.
        ExperienceText.Text = (progress * 100).ToString("F", CultureInfo.InvariantCulture) + "%";
        Tweens.Kill(ProgressBar);
        ProgressBar.FillTo(progress, 0.3f);
    }
}
