/*
 * Runs one effect, such as placing the object, hiding its renderers or restarting animators, when
 * its animator is enabled or reaches a point in a loop. The animator calls RegisterAnimator first,
 * which stores it and hooks up one of two paths. Enable actions come through HandleEnabled, loop
 * events through ProcessActionIfPossible, and both check the channel before they reach
 * ProcessAction. Calling ProcessAction directly skips that check.
 */
namespace Velmarin.Game.Foundation;

/// <summary>A small effect at a moment of a transform animator. It acts on the animator's own object.</summary>
public sealed class TransformAction
{
    public enum Events { Enable = 0, StartDelayFirstTime = 1, Start = 2, End = 3 }

    public enum Targets { Position = 0, Rotation = 1, Scale = 2 }

    public enum ActionTypes
    {
        Position = 0, Rotation = 1, Scale = 2, Renderer = 3, RendererWithChildrens = 4, ResetTimer = 5, ResetAllTimersChildren = 6,
    }

    public Events Event;

    /// <summary>The channel that must be on.</summary>
    public Targets Target;
    public ActionTypes ActionType = ActionTypes.ResetTimer;
    /// <summary>
    /// The values that the action types Position, Rotation and Scale set. They have nothing to do
    /// with the channel of the same name, which Target picks.
    /// </summary>
    public Vector2 Position;
    public float Rotation;
    public Vector2 Scale;
    public TransformAnimatorUltimate?[] AnimatorToReset = [];
    public SceneObject? AnimatorsToReset;

    /// <summary>Shows or hides the renderers.</summary>
    public bool Active = true;

    private TransformAnimatorUltimate _animator = null!;

    public void RegisterAnimator(TransformAnimatorUltimate animator)
    {
        _animator = animator;
        // The hook is chosen here, so a later change of Target, or between Enable and a loop
        // event, needs RegisterActions again. A change from Start to End doesn't, as
        // CanProcessCall reads Event at each call.
        if (Event == Events.Enable)
            animator.AddActionEnabled(HandleEnabled);
        else
            animator.AddActionAnimation(Target, ProcessActionIfPossible);
    }

    public bool IsSettingActivated() => Target switch
    {
        Targets.Position => _animator.Position,
        Targets.Rotation => _animator.Rotation,
        _ => _animator.Scale,
    };

    public bool CanProcessCall(BasicT.ActionTypes type) => type switch
    {
        BasicT.ActionTypes.FirstTimeDelayStart => Event == Events.StartDelayFirstTime,
        BasicT.ActionTypes.ProgressStart => Event == Events.Start,
        BasicT.ActionTypes.ProgressCompleted => Event == Events.End,
        _ => false,
    };

    /// <summary>
    /// Hooked to the global timing and to the channel's own, so when both run, the loops of either
    /// can set the action off.
    /// </summary>
    public void ProcessActionIfPossible(BasicT.ActionTypes type)
    {
        if (CanProcessCall(type) && IsSettingActivated())
            ProcessAction();
    }

    public void ProcessAction()
    {
        var item = _animator.Object;
        switch (ActionType)
        {
            // An Enable action runs just before the animator's first update, so a channel that
            // drives this same object can write over the value at once.
            case ActionTypes.Position:
                item.LocalPosition = new(Position, 0);
                break;
            case ActionTypes.Rotation:
                item.Angle = Rotation;
                break;
            case ActionTypes.Scale:
                item.LocalScale = new(Scale, 0);
                break;
            case ActionTypes.Renderer:
                EnableRenderer(Active);
                break;
            case ActionTypes.RendererWithChildrens:
                EnableAllRenderers(Active);
                break;
            case ActionTypes.ResetTimer:
                Reset(AnimatorToReset);
                break;
            // Without a living root this case doesn't match: nothing restarts, but the log line is
            // still written.
            case ActionTypes.ResetAllTimersChildren when !AnimatorsToReset.IsNullOrDestroyed():
                var animators = new List<TransformAnimatorUltimate>();
                AnimatorsToReset.GetAll(animators);
                Reset(animators);
                break;
        }

        World.Current.Log.Info($"ProcessAction: {ActionType}");
    }

    public void EnableRenderer(bool enable)
    {
        var graphics = new List<Graphic>();
        _animator.Object.GetOwn(graphics);
        foreach (var graphic in graphics)
            graphic.Enabled = enable;
    }

    public void EnableAllRenderers(bool enable)
    {
        var graphics = new List<Graphic>();
        _animator.Object.GetAll(graphics);
        foreach (var graphic in graphics)
            graphic.Enabled = enable;
    }

    /// <summary>Whether somebody listens, or this very action does.</summary>
    public static bool IsActionRegistred(Delegate? source, Delegate? callBack = null) =>
        source is not null && (callBack is null || source.GetInvocationList().Contains(callBack));

    private void HandleEnabled()
    {
        if (IsSettingActivated())
            ProcessAction();
    }

    private static void Reset(IEnumerable<TransformAnimatorUltimate?> animators)
    {
        // Empty entries are skipped. ResetTimers also runs the Enable actions of the animator it
        // restarts, so one reset can set off others.
        foreach (var animator in animators)
            animator?.ResetTimers();
    }
}
