using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Store;

/// <summary>The VIP programme.</summary>
public sealed class VipService : IService
{
    public void Initialize(IGameContext context)
    {
    }
}
