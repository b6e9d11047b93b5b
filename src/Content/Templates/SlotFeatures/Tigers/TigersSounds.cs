namespace Velmarin.Content;

internal static class TigersSounds
{
    /// <summary>More pride than threat.</summary>
    public const string Roar = "tiger-roar";
}
