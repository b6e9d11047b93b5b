namespace Velmarin.Game.Foundation;

/// <summary>Small operations on scene objects, rectangles and images. What is missing is left alone.</summary>
public static class MonoExtensions
{
    public static void Activate(this SceneObject? item) => item.SetActive(true);
    public static void Deactivate(this SceneObject? item) => item.SetActive(false);

    public static void SetActive(this SceneObject? item, bool active)
    {
        if (!item.IsNullOrDestroyed())
            item.Active = active;
    }
}
