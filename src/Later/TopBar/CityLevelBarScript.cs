/*
 * Adds to the progress bar a header that grows and slides in beside it, then shrinks away.
 * ShowHeader and HideHeader both kill the header's tweens before starting their own, so the two
 * movements don't pull at it together.
 */
using Velmarin.Game.TopBar;

namespace Velmarin.Later.TopBar;

/// <summary>A level bar for a progress that is given to it, with a header that slides out beside it.</summary>
public sealed class CityLevelBarScript : ProgressBarScript
{
    private const float HeaderSeconds = 0.5f;

    public required SceneObject LevelUpHeader { get; init; }

    public void Refresh(float progress, bool animateFromZero) => MoveTo(progress, animateFromZero);

    public void ShowHeader()
    {
        const float Delay = 0.8f;
        Tweens.Kill(LevelUpHeader);
        // Active at once, but its X scale of 0 keeps it unseen through the delay; it stands open
        // after 0.8 + 0.5 = 1.3 seconds.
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
        // Switched off only once the scale has reached 0, or the shrinking would not be seen.
        LevelUpHeader.ScaleXTo(0, HeaderSeconds).Ease(Ease.InExpo).OnEnd(() =>
        {
            LevelUpHeader.Active = false;
            Refresh(0, animateFromZero: true);
        });
    }
}
