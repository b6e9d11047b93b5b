using Velmarin.Game.City;
using Velmarin.Game.Foundation;

namespace Velmarin.Later.City;

/// <summary>Ways to show and guide the city that nothing takes at present.</summary>
public static class LaterCity
{
    private const float DefaultZoom = 0.9f;
    private const float GlideSeconds = 2;

    extension(CityBuilderScene scene)
    {
        /// <summary>The middle of the city, seen from a little afar.</summary>
        public void SetDefaultView()
        {
            scene.SetZoom(DefaultZoom);
            scene.SetViewPort(0);
        }

        public void AnimateZoom(float zoom, float time) => scene.AnimateTo(scene._ScrollRect.Content.Rect!.AnchoredPosition.X, zoom, time);

        /// <summary>Brings a place of the content into the middle.</summary>
        public void AnimatePosition(float positionToMove) => scene.AnimateTo(positionToMove, scene._GlobalZoom, GlideSeconds);
    }

    extension(CityBuilderGameLogic city)
    {
        /// <summary>A word rises from a place and fades.</summary>
        public void AnimateConsoleText(string text, Vector3 position, int fontSize, Rgba? color = null)
        {
            const float Height = 30, Seconds = 3;
            var word = LoadResourcesCache.Instance.LoadAndInit("Prefabs/CityBuilder/ConsoleText")!;
            var label = word.GetInChildren<Label>(inactiveToo: true)!;
            (label.Text, label.Size, label.MaxSize, label.Color) = (text, fontSize, fontSize, color ?? Rgba.White);
            city._CityBuilderScene.AddGraphicsGuiLayer(word);
            (word.Position, word.LocalScale) = (position with { Z = 0 }, Vector3.One);
            word.LocalYTo(word.LocalPosition.Y + Height, Seconds);
            label.FadeTo(0, 2).Delay(1);
            word.Destroy(after: Seconds);
        }
    }
}
