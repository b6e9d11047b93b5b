namespace Velmarin.Content;

/// <summary>Materials that all machines share: one of each in a run.</summary>
public sealed class MachineMaterials
{
    private readonly Material line = new(MachineShaders.Line);
    private readonly Material symbol = new(MachineShaders.Symbol);

    public static Material Line => World.Current.Get<MachineMaterials>().line;

    /// <summary>A symbol at rest.</summary>
    public static Material Symbol => World.Current.Get<MachineMaterials>().symbol;
}
