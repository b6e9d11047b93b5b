namespace Velmarin.Game.Services;

/// <summary>Promotes other games.</summary>
public sealed class CrossPromo
{
    public static CrossPromo Instance => World.Current.Get<CrossPromo>();
}
