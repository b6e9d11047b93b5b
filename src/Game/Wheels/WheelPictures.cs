namespace Velmarin.Game.Wheels;

/// <summary>The pictures that make one wheel look unlike another.</summary>
public sealed record WheelPictures(ImageGraphic Disc, ImageGraphic Frame, SpriteGraphic Hub, SpriteGraphic Pointer)
{
    /// <summary>Looks like the other wheel.</summary>
    public void Take(WheelPictures other) => (Disc.Sprite, Frame.Sprite, Hub.Sprite, Pointer.Sprite) =
        (other.Disc.Sprite, other.Frame.Sprite, other.Hub.Sprite, other.Pointer.Sprite);
}
