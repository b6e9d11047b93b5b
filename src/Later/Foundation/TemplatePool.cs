namespace Velmarin.Later.Foundation;

/// <summary>Keeps inactive objects of several templates.</summary>
public abstract class TemplatePool<T> : Component
    where T : Component
{
    private readonly Dictionary<Template, Queue<T>> m_poolDict = [];
    private readonly Dictionary<T, (Template Template, Vector3 Scale)> origins = [];

    public List<Template> Templates { get; init; } = [];

    /// <summary>Objects of each template that are made ahead.</summary>
    public int PreloadCount { get; init; }

    public static TemplatePool<T>? Instance => World.Current.Peek<TemplatePool<T>>();

    /// <summary>An inactive object, which still rests under the pool.</summary>
    public T GetEffect(Template template) => IdleOf(template).TryDequeue(out var idle) ? idle : Make(template);

    /// <summary>An object that is shown in the middle of its new parent, in its template's size.</summary>
    public T GetEffect(Template template, SceneObject parent)
    {
        var instance = GetEffect(template);
        instance.Object.SetParent(parent);
        (instance.Object.LocalPosition, instance.Object.LocalScale) = (Vector3.Zero, origins[instance].Scale);
        instance.Object.Active = true;
        return instance;
    }

    public void Release(T instance)
    {
        var idle = IdleOf(origins[instance].Template);
        if (idle.Contains(instance))
            return;
        instance.Object.Active = false;
        instance.Object.SetParent(Object);
        ResetInstance(instance);
        idle.Enqueue(instance);
    }

    /// <summary>The same one frame later, for an object whose own steps still run.</summary>
    public void ReleaseInactive(T instance) => Run(ReleaseNextFrame(instance));

    /// <summary>Makes an object as good as new.</summary>
    protected abstract void ResetInstance(T instance);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        foreach (var template in Templates)
            IdleOf(template);
    }

    private IEnumerator<Wait> ReleaseNextFrame(T instance)
    {
        yield return Wait.Frame;
        if (!instance.IsDestroyed)
            Release(instance);
    }

    private Queue<T> IdleOf(Template template)
    {
        if (m_poolDict.TryGetValue(template, out var idle))
            return idle;
        m_poolDict[template] = idle = new();
        for (var i = 0; i < PreloadCount; i++)
            idle.Enqueue(Make(template));
        return idle;
    }

    private T Make(Template template)
    {
        var made = template.Build();
        made.Active = false;
        made.SetParent(Object);
        var instance = made.Get<T>() ?? throw new InvalidOperationException($"{template.Path} has no {typeof(T).Name}.");
        origins[instance] = (template, made.LocalScale);
        ResetInstance(instance);
        return instance;
    }
}
