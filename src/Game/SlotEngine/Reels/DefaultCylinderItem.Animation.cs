/*
 * Chooses and plays the animation that fits a cell's symbol and the size of a win. The public
 * methods find an entry of AnimObjects through FindAnimation and apply it at once or after a
 * delay. Applying it shows the entry's objects and, if the symbol's picture stays, configures and
 * enables the cell's effects. StopAnimation takes all of this back, and ResetAnimation then sets
 * the symbol anew. Wins, the moments before a big win's window and dimmed cells share the lookup
 * and differ in AnimType.
 */
using Velmarin.Rules.Slots;
using AnimType = Velmarin.Game.SlotEngine.CylinderItemAnimData.AnimType;

namespace Velmarin.Game.SlotEngine;

// How a cell comes alive.
public sealed partial class DefaultCylinderItem
{
    /// <summary>The cell's part in what comes before the window of a big win.</summary>
    public void PreAnimate(WinLineVo winLine) =>
        Animate(FindAnimation(winLine._betWinMultiplier, Type, winLine._jokerMultiplier, AnimType.PreAnim));

    /// <summary>The cells of a line light up one after another.</summary>
    public void Animate(WinLineVo winLine, int itemOrder, Rgba lineColor)
    {
        ChangeColor(lineColor);
        StopAnimationSo();
        // With a Delay of 0.2 the first three cells start after 0, 0.2 and 0.4 seconds. An entry
        // with Repeats below 1 plays nothing.
        if (FindAnimation(winLine._betWinMultiplier, Type, winLine._jokerMultiplier, AnimType.Normal) is { Repeats: >= 1 } settings)
            AnimateLater(settings, settings.Delay * itemOrder);
    }

    /// <summary>Answers the seconds until it is over.</summary>
    public float Animate(float customMultiplier, float delay = 0)
    {
        StopAnimationSo();
        if (FindAnimation(customMultiplier, Type, DefaultJokerMultiplier, AnimType.Normal) is not { } settings)
            return 0;
        AnimateLater(settings, settings.Delay + delay);
        return settings.Delay + settings.Duration;
    }

    public void Animate(CylinderItemAnimData? settings)
    {
        if (settings is null)
            return;
        SetDefaultImageEnabled(settings.DefaultImageEnabled);
        AnimateObjects(settings);
        if (settings.DefaultImageEnabled)
            AnimateSo(settings);
    }

    public void AnimateObjects(CylinderItemAnimData settings) => Show(settings.Animations, true);

    public void AnimateSo(CylinderItemAnimData settings)
    {
        foreach (var entry in settings.AnimateDefaultSo)
        {
            if (entry.PlayAnim is not { } asset)
                continue;
            foreach (var effect in configurable)
            {
                // An effect is enabled only if it accepts the asset. The loop goes on after a
                // match, so one asset can start several effects.
                if (effect.SetConfig(asset))
                    effect.Enable(true);
            }
        }
    }

    /// <summary>Others win: the cell steps back, or comes forward again.</summary>
    public void SetIsDisabled(bool isDisabled, float totalMultiplier)
    {
        if (isDisabled)
            AnimateNonWin(totalMultiplier);
        else
            StopAnimationNonWin();
    }

    public void AnimateNonWin(float totalMultiplier)
    {
        // Searches by AllSymbolType, so entries for a single symbol don't count here, whatever the
        // cell shows.
        if (FindAnimation(totalMultiplier, AllSymbolType, DefaultJokerMultiplier, AnimType.NonWin) is { } settings)
            AnimateSo(settings);
    }

    public void StopAnimationNonWin() => StopAnimationSo();

    public void ResetAnimation()
    {
        StopAnimation();
        // StopAnimation hides each child but the default picture, which can include the symbol's
        // own displays, so the type is set again after it.
        SetType(Type, currentModuleType);
    }

    public void StopAnimation()
    {
        DefaultImage.Enabled = true;
        StopAnimationSo();
        StopAnimationObjects();
        // Also drops a start that AnimateLater has scheduled, or a cell already cleared could
        // still light up. The scale is restored afterwards, when no tween of this object can
        // change it any more.
        Tweens.Kill(Object);
        Object.LocalScale = startScale;
    }

    public void StopAnimationSo()
    {
        foreach (var effect in configurable)
            effect.Enable(false);
    }

    public void StopAnimationObjects()
    {
        foreach (var child in Object.Children)
            child.Active = child == DefaultImage.Object;
        DefaultImage.Object.Active = true;
    }

    /// <summary>Seconds that the cells of a win need; 0 when nothing moves.</summary>
    public float GetAnimationDuration(WinLineVo winLine)
    {
        var cells = winLine._winningPositions.Count;
        var settings = FindAnimation(winLine._betWinMultiplier, winLine._symbolType, winLine._jokerMultiplier, AnimType.Normal);
        // Five cells with Delay 0.2 and Duration 0.3 give 1.3 seconds. The last cell starts at 0.8
        // and is done at 1.1, which leaves one Delay of rest. The search uses the win's symbol, as
        // this cell may show another.
        return cells == 0 || settings is null ? 0 : settings.Delay * cells + settings.Duration;
    }

    public float GetAnimationDuration(int itemsCount, float customMultiplier, float delay) =>
        FindAnimation(customMultiplier, Type, DefaultJokerMultiplier, AnimType.Normal) is { } settings
            ? settings.Duration + (settings.Delay + delay) * itemsCount
            : 0;

    public void ChangeColor(Rgba lineColor)
    {
        foreach (var sprite in ChangeColorByLineSpriteRenderers)
            sprite.Color = lineColor;
        foreach (var image in ChangeColorByLineImages)
            image.Color = lineColor;
    }

    public void SetDefaultImageEnabled(bool isEnabled)
    {
        DefaultImage.Enabled = isEnabled;
        if (FindDisplay(Type) is { } display)
            Show(display.Displays, isEnabled);
    }

    private void AnimateLater(CylinderItemAnimData settings, float delay) =>
        Tweens.Sequence().Target(Object).Id(MasterEngine.TweensId).CallAt(delay, () => Animate(settings));

    /// <summary>
    /// An entry for the symbol itself beats one for all symbols, even if the latter has a higher
    /// WinMultiplier.
    /// </summary>
    private CylinderItemAnimData? FindAnimation(float win, int symbol, float joker, AnimType type) =>
        FindOwnAnimation(win, symbol, joker, type) ?? (symbol == AllSymbolType ? null : FindOwnAnimation(win, AllSymbolType, joker, type));

    private CylinderItemAnimData? FindOwnAnimation(float win, int symbol, float joker, AnimType type)
    {
        // Wild factors matter only for shown wins; the other types search among entries with the
        // default factor.
        var byJoker = joker > 1 && type == AnimType.Normal;
        CylinderItemAnimData? best = null;
        foreach (var entry in AnimObjects)
        {
            // The module must match exactly: a marked cell doesn't fall back to entries for
            // unmarked ones.
            if (entry.SymbolType != symbol || entry.WinMultiplier > win || entry.AnimationType != type || entry.Module != currentModuleType)
                continue;
            if (!Rules.Slots.WinMultiplier.Same(entry.JokerMultiplier, byJoker ? joker : DefaultJokerMultiplier))
                continue;
            // With a wild factor the first fitting entry in the list is taken, so the list's order
            // decides.
            if (byJoker)
                return entry;
            // Otherwise the highest threshold that the win reaches counts: of 0, 5 and 20, a win
            // of 12 takes 5. Among equal thresholds the later entry wins.
            if (best is null || entry.WinMultiplier >= best.WinMultiplier)
                best = entry;
        }

        return best;
    }
}
