namespace Velmarin.Content;

/// <summary>What lies behind everything else.</summary>
public static class Backgrounds
{
    /// <summary>The night under water: light from above, rays, scales, and bubbles that rise.</summary>
    public static SceneObject AddLobbyBackground(this SceneObject screen)
    {
        var night = screen.AddImage("lobby/background").Object;
        Effects.Bubbles(night.Child("Bubbles"));
        return night;
    }
}
