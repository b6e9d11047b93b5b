namespace Velmarin.Game.Screens;

/// <summary>Makes a screen's template known under the path that its view class names.</summary>
public static class ScreenTemplates
{
    public static void Screen<TView>(this Catalogue catalogue, Func<SceneObject> build)
        where TView : ScreenView => catalogue.Template(ScreenViewPathAttribute.Of(typeof(TView)), build);
}
