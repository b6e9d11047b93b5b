using Velmarin.Rules.Balance;

namespace Velmarin.Game.Store;

/// <summary>A window that presents machines.</summary>
public interface IMachinesView
{
    void SetParams(List<SlotsDefinition> definitions);
}
