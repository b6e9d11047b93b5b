namespace Velmarin.Rules.City;

/// <summary>What happens in the city. The city's screen shows it, analytics reports it.</summary>
public static class CityEvents
{
    /// <summary>"buy", "upgrade", "repair" or "sell", the building, and the gems that its sale gave back.</summary>
    public static Signal<string, BuildingVO, BuildingDefinition, long> Operation => Run.Operation;

    /// <summary>Buildings have paid. The balance has the coins already; shown balances wait for them to fly in.</summary>
    public static Signal<IReadOnlyList<IncomeControler.RewardCache>> Collected => Run.Collected;

    /// <summary>A building had lost its timer.</summary>
    public static Signal MissingTimer => Run.MissingTimer;

    private static State Run => World.Current.Get<State>();

    private sealed class State
    {
        public Signal<string, BuildingVO, BuildingDefinition, long> Operation { get; } = new();
        public Signal<IReadOnlyList<IncomeControler.RewardCache>> Collected { get; } = new();
        public Signal MissingTimer { get; } = new();
    }
}
