namespace Velmarin.Later.Foundation;

/// <summary>A component of which there is one: found or made when first asked for, and gone for good once destroyed or when the game ends.</summary>
public abstract class SingletonMono<T> : Component
    where T : SingletonMono<T>, new()
{
    public static T? Instance
    {
        get
        {
            var holder = World.Current.Get<Holder>();
            if (holder.HasQuit || holder.Instance is { IsDestroyed: true })
            {
                World.Current.Log.Warning($"[Singleton] Instance '{typeof(T).FullName}' already destroyed. Returning null.");
                return null;
            }

            return holder.Instance ??= World.Current.Scene.FindFirst<T>()
                ?? World.Current.Scene.Create($"{typeof(T).FullName} (Singleton)").Add<T>();
        }
    }

    public static bool IsInstanceValid() => World.Current.Get<Holder>().Instance is { IsDestroyed: false };

    protected override void HandleQuit()
    {
        base.HandleQuit();
        World.Current.Get<Holder>().HasQuit = true;
    }

    private sealed class Holder
    {
        public T? Instance { get; set; }
        public bool HasQuit { get; set; }
    }
}

/// <summary>Lets plain objects take part in the frame.</summary>
public sealed class LifecycleDispatcher : SingletonMono<LifecycleDispatcher>
{
    /// <summary>For those who listen before it enters the scene.</summary>
    public Signal OnCreated { get; } = new();
    public Signal OnFirstActive { get; } = new();
    public Signal OnFrame { get; } = new();

    protected override void HandleCreated() => OnCreated.Dispatch();
    protected override void HandleFirstActive() => OnFirstActive.Dispatch();
    protected override void Step() => OnFrame.Dispatch();
}
