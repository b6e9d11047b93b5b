namespace Velmarin.Content;

/// <summary>What the player sees of the city first: the two ruins of the front street.</summary>
public static class CityStart
{
    public const float X = 75;
}
