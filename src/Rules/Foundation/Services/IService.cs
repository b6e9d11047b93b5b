namespace Velmarin.Rules.Foundation;

/// <summary>One of the game's services, found by its class through <see cref="IServiceManager"/>.</summary>
public interface IService
{
    /// <summary>All services can be fetched by now, also those that are initialised later.</summary>
    void Initialize(IGameContext context);
}

/// <summary>A service that works in every frame.</summary>
public interface IServiceUpdatable : IService
{
    void Update();
}

public interface IServiceManager
{
    /// <summary>Takes all services, once.</summary>
    void Initialize(IService[] services);
    void Update();

    /// <summary>The service of exactly this class.</summary>
    T Get<T>()
        where T : class, IService;
}

/// <summary>What services get of the running game.</summary>
public interface IGameContext
{
    IServiceManager Services { get; }
}
