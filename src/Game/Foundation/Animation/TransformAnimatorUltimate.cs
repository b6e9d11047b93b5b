using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Foundation;

/// <summary>Moves, turns and scales a target over time. Each channel follows the global timing or one of its own.</summary>
public sealed class TransformAnimatorUltimate : UpdateInEditorCore, IResetTimers
{
    /// <summary>What moves; its own object when none is given.</summary>
    public SceneObject? Target;
    public TimeControler GlobalTimeSettings = new();

    public bool Position;
    public PositionSettings PositionSettings = new();
    public bool Rotation;
    public RotationSettings RotationSettings = new();
    public bool Scale;
    public ScaleSettings ScaleSettings = new();

    /// <summary>Read once, when the animator is created. Those of one moment run last first.</summary>
    public List<TransformAction> Actions = [];

    private readonly Action moveOnDisabled;
    private Action? _actionEnable;
    private Vector3? m_LastPositionHelper;

    public TransformAnimatorUltimate() => moveOnDisabled = MoveOnDisabled;

    public bool isActiveAndEnabled => ActiveAndEnabled;

    /// <summary>Starts anew as if it were enabled. A disabled animator then moves on while it stays disabled.</summary>
    public void ResetTimers()
    {
        if (IsDestroyed || Target.IsNullOrDestroyed())
            return;
        Restart();
        CancelInvoke(moveOnDisabled);
        if (!isActiveAndEnabled)
            Invoke(moveOnDisabled, 0);
    }

    public void ResetScaleTime() => ScaleSettings.TimeSettings.Reset(randomFirstDelay: false, randomDelay: false);

    /// <summary>Puts the target back to its parent's middle, upright and in full size.</summary>
    public void SetToDefault()
    {
        if (Target.IsNullOrDestroyed())
            return;
        (Target.LocalPosition, Target.LocalAngle, Target.LocalScale) = (Vector3.Zero, 0, Vector3.One);
        PositionSettings.StartPosition = Vector2.Zero;
        ResetTimers();
    }

    public void RegisterActions()
    {
        ResetAllActions();
        for (var i = Actions.Count - 1; i >= 0; i--)
            Actions[i].RegisterAnimator(this);
    }

    public void ResetAllActions()
    {
        _actionEnable = null;
        GlobalTimeSettings.Action = null;
        PositionSettings.TimeSettings.Action = null;
        RotationSettings.TimeSettings.Action = null;
        ScaleSettings.TimeSettings.Action = null;
    }

    /// <summary>An action that listens already isn't added again; so with those of the loops.</summary>
    public void AddActionEnabled(Action action)
    {
        if (!TransformAction.IsActionRegistred(_actionEnable, action))
            _actionEnable += action;
    }

    /// <summary>Hears of the loops of the global timing and of the channel's own.</summary>
    public void AddActionAnimation(TransformAction.Targets target, Action<BasicT.ActionTypes> action)
    {
        Add(GlobalTimeSettings);
        Add(target switch
        {
            TransformAction.Targets.Position => PositionSettings.TimeSettings,
            TransformAction.Targets.Rotation => RotationSettings.TimeSettings,
            _ => ScaleSettings.TimeSettings,
        });

        void Add(TimeControler timing)
        {
            if (!TransformAction.IsActionRegistred(timing.Action, action))
                timing.Action += action;
        }
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        if (Target.IsNullOrDestroyed())
            Target = Object;
        RegisterActions();
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        CancelInvoke(moveOnDisabled);
        Restart();
    }

    protected override void OnUpdate()
    {
        if (Target.IsNullOrDestroyed())
            return;
        var delta = GetDeltaTime();
        var time = GlobalTimeSettings.Update(delta);
        if (Rotation && Advance(RotationSettings.AdvancedTiming, RotationSettings.TimeSettings, time, delta, out var turned))
            Target.Angle = RotationSettings.AngleAt(turned);
        if (Scale && Advance(ScaleSettings.AdvancedTiming, ScaleSettings.TimeSettings, time, delta, out var scaled))
            Target.LocalScale = ScaleSettings.ScaleAt(scaled, Target.LocalScale);
        if (Position)
            Move(Target, time, delta);
    }

    // False while a timing of its own stands still: the channel then leaves the target alone.
    private static bool Advance(bool isOwn, TimeControler own, float global, float delta, out float time)
    {
        time = isOwn ? own.Update(delta) : global;
        return !isOwn || own.IsLoopingProgressing();
    }

    private void Move(SceneObject target, float time, float delta)
    {
        var settings = PositionSettings;
        var last = m_LastPositionHelper ??= target.LocalPosition;
        if (!Advance(settings.AdvancedTiming, settings.TimeSettings, time, delta, out var moved))
            return;

        var point = settings.PointAt(moved);
        var place = target.LocalPosition;
        target.LocalPosition = settings.MoveMode switch
        {
            PositionSettings.MoveModes.Both => new(point, 0),
            PositionSettings.MoveModes.X => new(point.X, place.Y, 0),
            PositionSettings.MoveModes.Y => new(place.X, point.Y, 0),
            _ => place,
        };
        if (settings._RotationByDirection)
            TurnAlong(target, last, settings.RotationSetting);
    }

    private void TurnAlong(SceneObject target, Vector3 last, PositionSettings.RotationByDirectioan settings)
    {
        var place = target.LocalPosition;
        if (new Vector2(place.X - last.X, place.Y - last.Y).Length() < settings.MinimalDistance)
            return;
        var angle = MathHelper.RotationFromVectors(last, place, 0);
        target.Angle = angle;
        if (settings.FlipScaleY)
        {
            var scale = target.LocalScale;
            var isMirrored = angle > 0 != settings.InverseFlip;
            target.LocalScale = scale with { Y = MathF.Abs(scale.Y) * (isMirrored ? -1 : 1) };
        }

        m_LastPositionHelper = place;
    }

    private void Restart()
    {
        GlobalTimeSettings.HandleEnabled();
        PositionSettings.TimeSettings.HandleEnabled();
        ScaleSettings.TimeSettings.HandleEnabled();
        RotationSettings.TimeSettings.HandleEnabled();
        _actionEnable?.Invoke();
        OnUpdate(); // the new state shows in this frame
    }

    private void MoveOnDisabled()
    {
        OnUpdate();
        Invoke(moveOnDisabled, 0);
    }
}
