/*
 * Registers itself in the current world on creation, adds ServerModel to its object, and two
 * seconds later has CallBackManager replace the server configuration with a newly constructed one.
 * The delay lets the callback be scheduled before ServerModel exists.
 */
using Velmarin.Game.Services;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.App;

/// <summary>A context for scenes without a player: a scheduler and the server's configuration.</summary>
public sealed class MainContextLite : Component
{
    private const float ConfigurationDelay = 2;

    public static MainContextLite? Instance => World.Current.Peek<MainContextLite>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        CallBackManager.Instance.AddCallBack(ConfigurationDelay, SetConfiguration);
        Object.Add<ServerModel>();
    }

    private static void SetConfiguration() => ServerModel.Instance.CurrentServerConfig = new();
}
