namespace Velmarin.Platform;

public enum ImageMode { Simple, Sliced, Filled }

public enum FillMethod { Horizontal, Vertical, Radial }

/// <summary>
/// Fills its object's rectangle with a sprite, or with plain colour without one. The drawing itself fills the
/// rectangle; the sprite's clear edge (Pad) with its shadows and glows reaches beyond. Sprites with slices keep their
/// corners when sliced and when filled from one side.
/// </summary>
public sealed class ImageGraphic : Graphic
{
    public Sprite? Sprite { get; set; }
    protected internal override Texture? ShownTexture => Sprite?.Texture;
    public ImageMode Mode { get; set; }

    /// <summary>Horizontal from the left, vertical from the bottom, radial clockwise from the top.</summary>
    public FillMethod FillMethod { get; set; }

    /// <summary>0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    /// <summary>The greatest size of the sprite's shape that fits, in the middle; for simple and filled images.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>Gives the rectangle the drawing's own size.</summary>
    public void UseNativeSize()
    {
        if (Sprite is { } sprite)
            Object.Rect?.SetSize(sprite.InnerSize.X, sprite.InnerSize.Y);
    }

    protected internal override void Draw(DrawList list)
    {
        if (Object.Rect is not { } rect || !HasColor)
            return;
        var area = rect.Area;
        if (Sprite is { } sprite && sprite.Slice != Vector4.Zero && (Mode == ImageMode.Sliced || (Mode == ImageMode.Filled && FillMethod != FillMethod.Radial)))
            AddSliced(list, sprite, area);
        else if (Mode == ImageMode.Filled && FillAmount < 1)
            AddFilled(list, area);
        else if (Sprite is null)
            AddRect(list, null, area, new RectF(0, 0, 1, 1));
        else
            AddRect(list, Sprite.Texture, WithEdge(Sprite, Fit(area)), Sprite.Uv, Sprite.Uv);
    }

    private static RectF WithEdge(Sprite sprite, RectF area)
    {
        if (sprite.Pad == 0)
            return area;
        var drawing = sprite.InnerSize;
        var (x, y) = (sprite.Pad * area.Width / drawing.X, sprite.Pad * area.Height / drawing.Y);
        return new RectF(area.X - x, area.Y - y, area.Width + 2 * x, area.Height + 2 * y);
    }

    private RectF Fit(RectF area)
    {
        if (!KeepAspect || Sprite is not { } sprite)
            return area;
        var drawing = sprite.InnerSize;
        var size = drawing * MathF.Min(area.Width / drawing.X, area.Height / drawing.Y);
        return new RectF(area.Center.X - size.X / 2, area.Center.Y - size.Y / 2, size.X, size.Y);
    }

    private void AddSliced(DrawList list, Sprite sprite, RectF area)
    {
        var (pad, slice, uv) = (sprite.Pad, sprite.Slice, sprite.Uv);
        var end = new Vector2(float.PositiveInfinity);
        if (Mode == ImageMode.Filled)
            area = FilledPart(area, new Vector2(slice.X + slice.Z, slice.Y + slice.W) - new Vector2(2 * pad), ref end);
        var whole = new RectF(area.X - pad, area.Y - pad, area.Width + 2 * pad, area.Height + 2 * pad);

        // Corners keep their size; in a rectangle too small for them they shrink together.
        var shrink = MathF.Min(1, MathF.Min(whole.Width / (slice.X + slice.Z), whole.Height / (slice.Y + slice.W)));
        if (!(shrink > 0))
            return;
        var corners = slice * shrink;
        ReadOnlySpan<float> x = [whole.X, whole.X + corners.X, whole.Right - corners.Z, whole.Right];
        ReadOnlySpan<float> y = [whole.Y, whole.Y + corners.W, whole.Top - corners.Y, whole.Top];
        var unit = new Vector2(uv.Width, uv.Height) / sprite.Size;
        ReadOnlySpan<float> u = [uv.X, uv.X + slice.X * unit.X, uv.Right - slice.Z * unit.X, uv.Right];
        ReadOnlySpan<float> v = [uv.Y, uv.Y + slice.W * unit.Y, uv.Top - slice.Y * unit.Y, uv.Top];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var (width, height) = (x[column + 1] - x[column], y[row + 1] - y[row]);
                var (wide, high) = (MathF.Min(width, end.X - x[column]), MathF.Min(height, end.Y - y[row]));
                if (!(wide > 0 && high > 0))
                    continue;

                // Squeezed, it would be taken from a coarser level than the corners beside it.
                var squeeze = MathF.Max((u[column + 1] - u[column]) / unit.X / width, (v[row + 1] - v[row]) / unit.Y / height) * shrink;
                var part = new RectF(u[column], v[row], (u[column + 1] - u[column]) * (wide / width), (v[row + 1] - v[row]) * (high / height));
                AddRect(list, sprite.Texture, new RectF(x[column], y[row], wide, high), part, uv, squeeze > 1 ? MathF.Log2(squeeze) : 0);
            }
        }
    }

    /// <summary>A filled part ends in the sprite's own corners; only when it is shorter than those is it cut off, at `end`.</summary>
    private RectF FilledPart(RectF area, Vector2 corners, ref Vector2 end)
    {
        var amount = Math.Clamp(FillAmount, 0, 1);
        if (FillMethod == FillMethod.Horizontal)
        {
            var length = area.Width * amount;
            if (length < corners.X)
                end.X = area.X + length;
            return area with { Width = MathF.Max(length, MathF.Min(corners.X, area.Width)) };
        }

        var height = area.Height * amount;
        if (height < corners.Y)
            end.Y = area.Y + height;
        return area with { Height = MathF.Max(height, MathF.Min(corners.Y, area.Height)) };
    }

    private void AddFilled(DrawList list, RectF area)
    {
        if (!(FillAmount > 0))
            return;
        var inner = Fit(area);
        var whole = Sprite is null ? inner : WithEdge(Sprite, inner);
        var uv = Sprite?.Uv ?? new RectF(0, 0, 1, 1);
        if (FillMethod == FillMethod.Radial)
        {
            AddRadial(list, whole, uv);
            return;
        }

        // The part is measured on the drawing, so the clear edge never eats the first per cents.
        if (FillMethod == FillMethod.Horizontal)
        {
            var part = (inner.X + inner.Width * FillAmount - whole.X) / whole.Width;
            AddRect(list, Sprite?.Texture, whole with { Width = whole.Width * part }, uv with { Width = uv.Width * part }, uv);
        }
        else
        {
            var part = (inner.Y + inner.Height * FillAmount - whole.Y) / whole.Height;
            AddRect(list, Sprite?.Texture, whole with { Height = whole.Height * part }, uv with { Height = uv.Height * part }, uv);
        }
    }

    /// <summary>A fan around the middle: its rim goes along the rectangle's edge, corner by corner.</summary>
    private void AddRadial(DrawList list, RectF whole, RectF uv)
    {
        ReadOnlySpan<float> stops = [0, 0.125f, 0.375f, 0.625f, 0.875f, 1];
        for (var i = 0; i < 5 && stops[i] < FillAmount; i++)
        {
            var (from, to) = (OnRim(stops[i]), OnRim(MathF.Min(stops[i + 1], FillAmount)));
            var corners = list.Quad(Sprite?.Texture, Material, uv);
            corners[0] = At(new Vector2(0.5f));
            corners[1] = At(from);
            corners[2] = corners[3] = At(to);
        }

        Vertex At(Vector2 part) => new(
            Vector2.Transform(new Vector2(whole.X + part.X * whole.Width, whole.Y + part.Y * whole.Height), Object.WorldMatrix),
            new Vector2(uv.X + part.X * uv.Width, uv.Y + part.Y * uv.Height),
            Color.ToVector());
    }

    /// <summary>The point of the unit square's edge at a part of the turn, clockwise from the top.</summary>
    private static Vector2 OnRim(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return new Vector2(0.5f) + new Vector2(sin, cos) / (2 * MathF.Max(MathF.Abs(sin), MathF.Abs(cos)));
    }
}
