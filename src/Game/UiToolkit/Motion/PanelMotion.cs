namespace Velmarin.Game.UiToolkit;

/// <summary>How panels come and go. A panel that is reopened while it still moves begins anew and ends at its place.</summary>
public static class PanelMotion
{
    private const float AboveScreen = 800;
    private const float OutSeconds = 0.18f;

    /// <summary>Grows from nothing.</summary>
    public static Tween PopIn(this SceneObject panel, float seconds = 0.5f)
    {
        Tweens.Kill(panel);
        panel.LocalScale = Vector3.Zero;
        return panel.ScaleTo(1, seconds).Ease(Ease.OutBack);
    }

    /// <summary>Falls from above the screen to its place: menus and questions.</summary>
    public static Tween DropIn(this SceneObject panel, float place = 0, float seconds = 0.5f)
    {
        Tweens.Kill(panel);
        panel.LocalPosition = panel.LocalPosition with { Y = AboveScreen };
        return panel.LocalYTo(place, seconds).Ease(Ease.OutBack);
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
