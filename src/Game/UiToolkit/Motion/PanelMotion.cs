namespace Velmarin.Game.UiToolkit;

/// <summary>How panels come and go. A panel that is reopened while it still moves begins anew and ends at its place.</summary>
public static class PanelMotion
{
    private const float OutSeconds = 0.18f;
    private const float Overshoot = 0.9f;

    /// <summary>Grows from nothing.</summary>
    public static Tween PopIn(this SceneObject panel, float seconds = 0.5f)
    {
        Tweens.Kill(panel);
        panel.LocalScale = Vector3.Zero;
        return panel.ScaleTo(1, seconds).Ease(Ease.OutBack, Overshoot);
    }

    /// <summary>Grows from nothing far beyond its size and trembles into it: for gifts.</summary>
    public static void SpringIn(this SceneObject panel)
    {
        Tweens.Kill(panel);
        panel.LocalScale = Vector3.Zero;
        panel.ScaleXTo(1, 1.35f).Ease(Ease.OutElastic);
        panel.ScaleYTo(1, 1).Ease(Ease.OutElastic);
    }

    /// <summary>Comes from a height beyond the screen to its place: menus and questions.</summary>
    public static Tween SlideIn(this SceneObject panel, float from, float seconds = 0.5f) =>
        panel.LocalYTo(from, seconds).Ease(Ease.OutBack, Overshoot).From();

    /// <summary>Falls into the middle from above the screen, a moment after what is behind it: offers and gifts.</summary>
    public static Tween DropIn(this SceneObject panel)
    {
        Tweens.Kill(panel);
        panel.LocalPosition = panel.LocalPosition with { Y = 0 };
        return panel.SlideIn(Screen.Height, 0.4f).Delay(0.2f);
    }

    /// <summary>A number that has counted to its end grows into its scale and a little beyond.</summary>
    public static Tween Land(this SceneObject number, float scale = 1)
    {
        const float Smaller = 0.84f;
        Tweens.Kill(number);
        number.LocalScale = new(Smaller * scale, Smaller * scale, 1);
        return number.ScaleTo(scale, 0.4f).Ease(Ease.OutBack, 3);
    }

    /// <summary>Shrinks a little and fades: for panels that are destroyed then.</summary>
    public static Tween PopOut(this SceneObject panel, Action gone)
    {
        Tweens.Kill(panel);
        var graphics = new List<Graphic>();
        panel.GetAll(graphics);
        foreach (var graphic in graphics)
            graphic.FadeTo(0, OutSeconds).Ease(Ease.InQuad);
        return panel.ScaleTo(0.9f, OutSeconds).Ease(Ease.InQuad).OnEnd(gone);
    }
}
