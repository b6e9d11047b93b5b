using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.UiToolkit;

/// <summary>The same effect for every picture and text on and below its object. Texts take the tint alone.</summary>
public sealed class DynamicMaterialGroup : DynamicMaterial
{
    /// <summary>They and what is on them keep their looks.</summary>
    public List<SceneObject> IgnoreGameObjects { get; init; } = [];

    private protected override bool LendsColor => true;

    private protected override void FindGraphics(List<Graphic> into)
    {
        Object.GetAll(into, inactiveToo: true);
        into.RemoveAll(graphic => IgnoreGameObjects.Contains(graphic.Object));
    }
}
