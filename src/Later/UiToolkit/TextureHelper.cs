namespace Velmarin.Later.UiToolkit;

/// <summary>Tells which part of its texture a picture is.</summary>
public static class TextureHelper
{
    /// <summary>False also without a picture.</summary>
    public static bool IsSubTexture(Sprite? sprite) =>
        sprite is not null && (sprite.Packed || sprite.Uv is not { X: 0, Y: 0, Width: 1, Height: 1 });

    /// <summary>From 0 to 1; the whole texture without a picture.</summary>
    public static RectF GetUVInAtlas(Sprite? sprite) => sprite?.Uv ?? new(0, 0, 1, 1);
}
