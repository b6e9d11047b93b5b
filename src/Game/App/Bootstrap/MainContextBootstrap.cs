namespace Velmarin.Game.App;

/// <summary>The game's context: builds everything in its order, from the intro to the lobby.</summary>
public sealed partial class MainContextBootstrap : Component, IGameContext
{
    /// <summary>None before it is made.</summary>
    public static MainContextBootstrap Instance => World.Current.Peek<MainContextBootstrap>()!;

    /// <summary>True once the lobby has been shown.</summary>
    public bool IsBootstrapInicialized { get; private set; }

    /// <summary>True from the first completion of the profile on.</summary>
    public bool _isProfileInitialized { get; private set; }

    public Component GameBehaviour => this;
    public IServiceManager Services { get; }
    public UserModel UserModel { get; private set; } = null!;

    public MainContextBootstrap() => Services = new ServiceManager(this);

    /// <summary>The profile is complete, at each log-in: the first time everything that needs it is built, up to the lobby.</summary>
    public void InitUserProfileComplete()
    {
    }

    /// <summary>A log-in has completed, before the stored records are read.</summary>
    public void LogInComplete()
    {
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
