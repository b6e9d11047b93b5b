using Velmarin.Game.Foundation;

namespace Velmarin.Game.City;

public sealed partial class CityBuilderGameLogic
{
    // Over a building that has any. None has at present.
    private void ShowFireworks(string uniqId)
    {
        if (m_BuildingOperations.GetBuilding(uniqId) is { } building)
            _CityBuilderScene.PlayAt("Prefabs/CityBuilder/Fireworks2", building);
    }

    /// <summary>A word rises from a place and fades. Nothing asks for one at present.</summary>
    public void AnimateConsoleText(string text, Vector3 position, int fontSize, Rgba? color = null)
    {
        const float Height = 30, Seconds = 3;
        var word = LoadResourcesCache.Instance.LoadAndInit("Prefabs/CityBuilder/ConsoleText")!;
        var label = word.GetInChildren<Label>(inactiveToo: true)!;
        (label.Text, label.Size, label.MaxSize, label.Color) = (text, fontSize, fontSize, color ?? Rgba.White);
        _CityBuilderScene.AddGraphicsGuiLayer(word);
        (word.Position, word.LocalScale) = (position with { Z = 0 }, Vector3.One);
        word.LocalYTo(word.LocalPosition.Y + Height, Seconds);
        label.FadeTo(0, 2).Delay(1);
        word.Destroy(after: Seconds);
    }
}
