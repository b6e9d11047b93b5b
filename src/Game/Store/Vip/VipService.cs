/*
 * Takes part in the game's services; its initialization leaves the context untouched.
 */
using Velmarin.Game.App;

namespace Velmarin.Game.Store;

/// <summary>The VIP programme.</summary>
public sealed class VipService : IService
{
    public void Initialize(IGameContext context)
    {
    }
}
