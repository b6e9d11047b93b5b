namespace Velmarin.Later.Foundation;

/// <summary>The one provider of each interface; who asks too early may wait for it.</summary>
public static class ServiceLocator
{
    public interface IService
    {
        void RegisterMe();
        void Unregistered();
    }

    /// <summary>A service that must be made ready before its use.</summary>
    public interface IInitializableService : IService
    {
        void Init();
    }

    private static ServiceRegister Register => World.Current.Get<ServiceRegister>();

    /// <summary>An overriding provider replaces any other; a plain one gives way to it and clashes with another plain one.</summary>
    public static void RegisterInstance<T>(T instance, bool overriden = false)
        where T : class
    {
        if (instance is null)
            throw new ArgumentNullException(nameof(instance), "Tried to register a null instance for type " + typeof(T).Name);
        if (!typeof(T).IsInterface)
            throw new ArgumentException($"Trying to register object {instance.GetType()} as type {typeof(T)}, but the type isn't an interface.");

        var register = Register;
        if (!overriden && register.Providers.TryGetValue(typeof(T), out var former))
        {
            if (former.IsOverride)
                return;
            throw new InvalidOperationException(
                $"Trying to register object {instance.GetType().Name} as type {typeof(T)}, but object {former.Instance} is already registered.");
        }

        register.Providers[typeof(T)] = (instance, overriden);
        if (register.Waiting.Remove(typeof(T), out var waiting))
            ((Action<T>)waiting)(instance);
    }

    /// <summary>None when nobody provides it yet; the callback then runs once when somebody does.</summary>
    public static T? TryGet<T>(Action<T>? onRegister = null)
        where T : class
    {
        if (!typeof(T).IsInterface)
            throw new ArgumentException($"Trying to get an object of type {typeof(T).Name}, but the type isn't an interface.");
        var register = Register;
        if (register.Providers.TryGetValue(typeof(T), out var provider))
            return (T)provider.Instance;
        if (onRegister is not null)
            register.Waiting[typeof(T)] = Delegate.Combine(register.Waiting.GetValueOrDefault(typeof(T)), onRegister);
        return null;
    }

    public static T Get<T>()
        where T : class =>
        TryGet<T>() ?? throw new InvalidOperationException($"Tried to retrieve a class of interface {typeof(T).Name}, but none is registered.");

    public static void UnregisterInstance<T>()
        where T : class
    {
        if (!Register.Providers.Remove(typeof(T), out var provider))
            throw new KeyNotFoundException(typeof(T).Name);
        (provider.Instance as IService)?.Unregistered();
    }
}

internal sealed class ServiceRegister
{
    public Dictionary<Type, (object Instance, bool IsOverride)> Providers { get; } = [];
    public Dictionary<Type, Delegate> Waiting { get; } = [];
}
