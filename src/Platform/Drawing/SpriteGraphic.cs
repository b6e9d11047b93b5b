namespace Velmarin.Platform;

/// <summary>A sprite in its own size, its pivot on the object's place. Without a sprite it draws nothing.</summary>
public sealed class SpriteGraphic : Graphic
{
    public Sprite? Sprite { get; set; }
    protected internal override Texture? ShownTexture => Sprite?.Texture;

    protected internal override void Draw(DrawList list)
    {
        if (Sprite is { } sprite && HasColor)
            AddRect(list, sprite.Texture, sprite.Area, sprite.Uv, sprite.Uv);
    }
}

/// <summary>Fills its object's rectangle with a whole texture, moved and repeated as asked.</summary>
public sealed class TextureGraphic : Graphic
{
    public Texture? Texture { get; set; }

    /// <summary>In parts of the texture; may grow without bound.</summary>
    public Vector2 Offset { get; set; }
    public Vector2 Tiling { get; set; } = Vector2.One;

    protected internal override void Draw(DrawList list)
    {
        if (Object.Rect is not { } rect || !HasColor)
            return;
        var offset = new Vector2(Offset.X - MathF.Floor(Offset.X), Offset.Y - MathF.Floor(Offset.Y));
        AddRect(list, Texture, rect.Area, new RectF(offset.X, offset.Y, Tiling.X, Tiling.Y));
    }
}
