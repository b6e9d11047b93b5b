/*
 * Registers services by their runtime class, initialises them in array order and then updates the
 * updatable ones in that same order.
 */
namespace Velmarin.Rules.Foundation;

/// <summary>The register of the game's services by their class.</summary>
public sealed class ServiceManager(IGameContext gameContext) : IServiceManager
{
    private readonly List<IServiceUpdatable> servicesUpdatable = [];
    private readonly Dictionary<Type, IService> serviceMap = [];

    public void Initialize(IService[] services)
    {
        World.Current.Set<IServiceManager>(this);
        // The map is filled before the first Initialize runs, so a service can fetch a later one;
        // a second service of the same class makes Add throw.
        foreach (var service in services)
            serviceMap.Add(service.GetType(), service);
        foreach (var service in services)
        {
            service.Initialize(gameContext);
            if (service is IServiceUpdatable updatable)
                servicesUpdatable.Add(updatable);
        }
    }

    public void Update()
    {
        foreach (var service in servicesUpdatable)
            service.Update();
    }

    public T Get<T>()
        where T : class, IService
    {
        if (serviceMap.TryGetValue(typeof(T), out var service))
            return (T)service;
        // The caller gets null after this log entry, despite the non-nullable return type.
        World.Current.Log.Error($"ServiceManager: Service {typeof(T).Name} was not found! It may cause unpredictable behaviour.");
        return null!;
    }
}
