namespace Velmarin.Game.Foundation;

/// <summary>A component of which there is one: found or made when first asked for, and gone for good once destroyed.</summary>
public abstract class SingletonMono<T> : Component
    where T : SingletonMono<T>, new()
{
    public static T? Instance
    {
        get
        {
            var holder = World.Current.Get<Holder>();
            if (holder.Instance is null)
            {
                holder.Instance = World.Current.Scene.FindFirst<T>()
                    ?? World.Current.Scene.Create($"{typeof(T).FullName} (Singleton)").Add<T>();
            }

            if (!holder.Instance.IsDestroyed)
                return holder.Instance;
            World.Current.Log.Warning($"[Singleton] Instance '{typeof(T).FullName}' already destroyed. Returning null.");
            return null;
        }
    }

    public static bool IsInstanceValid() => World.Current.Get<Holder>().Instance is { IsDestroyed: false };

    private sealed class Holder
    {
        public T? Instance { get; set; }
    }
}

/// <summary>Lets plain objects take part in the frame.</summary>
public sealed class LifecycleDispatcher : SingletonMono<LifecycleDispatcher>
{
    public Signal OnFirstActive { get; } = new();
    public Signal OnFrame { get; } = new();

    protected override void HandleFirstActive() => OnFirstActive.Dispatch();
    protected override void Step() => OnFrame.Dispatch();
}
