/*
 * Sets up services in four fixed steps when the component is created: independent ones, templates,
 * assets, then dependent ones. Subclasses supply the first step and may override the others; a
 * later step can rely on what earlier ones registered.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>Installs services when it is made: first those that need no other, last those that do.</summary>
public abstract class ServiceLocatorInstaller : Component
{
    /// <summary>Their objects register themselves.</summary>
    public List<Template> ServiceTemplates { get; init; } = [];

    public List<ScriptableData> ServiceAssets { get; init; } = [];

    protected abstract void InstallIndependantServices();

    protected virtual void InstallTemplateServices()
    {
        foreach (var template in ServiceTemplates)
        {
            var made = template.Build();
            // An object without a service is reported and destroyed, and the loop goes on with the
            // next template.
            if (made.Get<ServiceLocator.IService>() is null)
            {
                World.Current.Log.Error($"{made.Name} is not a IService registrable in service locator");
                made.Destroy();
                continue;
            }

            World.Current.Scene.Join(made);
            made.Get<ServiceLocator.IInitializableService>()?.Init();
        }
    }

    protected virtual void InstallScriptableServices()
    {
        // Assets that are no service are skipped silently. Each is registered before the next is
        // initialised, so list order matters when one needs another.
        foreach (var service in ServiceAssets.OfType<ServiceLocator.IService>())
        {
            (service as ServiceLocator.IInitializableService)?.Init();
            // Registration hands the instance to waiting callbacks at once, so Init has to come
            // first.
            service.RegisterMe();
        }
    }

    protected virtual void InstallDependantServices()
    {
    }

    /// <summary>A new service, ready for use.</summary>
    protected static T InitializeService<T>()
        where T : ServiceLocator.IService, new()
    {
        // Only initialises; registering the result is left to the caller.
        var service = new T();
        (service as ServiceLocator.IInitializableService)?.Init();
        return service;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        InstallIndependantServices();
        InstallTemplateServices();
        InstallScriptableServices();
        InstallDependantServices();
    }
}
