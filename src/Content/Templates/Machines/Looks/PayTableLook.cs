using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>How a machine's pay table is laid out, from the special symbols down.</summary>
public sealed record PayTableLook(params PayCard[] Cards)
{
    /// <summary>The picture of the machine's name, and its scale.</summary>
    public (string Picture, float Scale) Name { get; init; } = ("name", 0.78f);

    /// <summary>Fills the gap of a name whose machine has something there.</summary>
    public string? InName { get; init; }

    /// <summary>Below the symbols.</summary>
    public IReadOnlyList<PayFeature> Features { get; init; } = [];

    /// <summary>Adds more to the list, and makes the table that fills it; none: a plain table.</summary>
    public Func<SceneObject, IReadOnlyList<PayTableWinText>, PayTable>? MakeTable { get; init; }
}
