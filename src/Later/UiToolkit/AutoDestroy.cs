namespace Velmarin.Later.UiToolkit;

/// <summary>Hides its object, and others with it, some time after it was shown.</summary>
public sealed class AutoDestroy : Component
{
    private float m_TimeToHide;

    /// <summary>Off, the time stands still.</summary>
    public bool _AutoGameObjectVisibleFalse { get; set; }

    /// <summary>Seconds.</summary>
    public float _TimeToHide { get; init; } = 1;
    public bool _UnScaledTime { get; init; }

    /// <summary>Its object goes for good.</summary>
    public bool _AutoDestroy { get; init; }
    public IReadOnlyList<SceneObject> Others { get; init; } = [];

    /// <summary>The others go for good.</summary>
    public bool _AutoDestroyChildreen { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        m_TimeToHide = _TimeToHide;
    }

    protected override void Step()
    {
        base.Step();
        if (!_AutoGameObjectVisibleFalse)
            return;
        var clock = World.Current.Clock;
        m_TimeToHide -= (float)(_UnScaledTime ? clock.RealDelta : clock.Delta);
        if (m_TimeToHide > 0)
            return;
        Hide(Object, _AutoDestroy);
        foreach (var other in Others)
            Hide(other, _AutoDestroyChildreen);
    }

    private static void Hide(SceneObject item, bool forGood)
    {
        item.Active = false;
        if (forGood)
            item.Destroy();
    }
}
