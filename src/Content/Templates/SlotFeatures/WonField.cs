namespace Velmarin.Content;

/// <summary>How a wheel in a machine shows what it has won.</summary>
internal static class WonField
{
    /// <summary>The won field glows, and all others lie in the dark, as long as the wheel's selector shows.</summary>
    public static void AddWonField(this WheelParts wheel, string lightPicture, string shadePicture)
    {
        var light = wheel.Selector.AddSprite(lightPicture);
        light.Material = KitMaterials.Light;
        light.Object.Add(new Breathing { Least = 0, Most = 0.45f, Seconds = 0.8f });
        var shade = wheel.Selector.AddSprite(shadePicture);
        shade.Order = 1; // over the texts
        shade.Object.Add(new Appearing { Picture = shade, Seconds = 0.3f });
    }
}
