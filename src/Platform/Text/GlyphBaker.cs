using System.Runtime.InteropServices;
using SkiaSharp;

namespace Velmarin.Platform;

/// <summary>One baked layer of a glyph. Left and Bottom: pixels from the glyph's origin on the baseline, y up; lowest row first.</summary>
internal sealed record BakedLayer(int Left, int Bottom, int Width, int Height, byte[] Data);

/// <summary>The layers of a glyph, from the back. A text draws one layer of all its glyphs before the next, so no letter's outline covers its neighbour.</summary>
internal readonly record struct BakedGlyph(BakedLayer? Shadow, BakedLayer? Rim, BakedLayer? Back, BakedLayer? Face);

/// <summary>Draws glyphs in their styles. Touches no shared state: any thread may bake.</summary>
internal static class GlyphBaker
{
    private const float ShineFrom = 20;
    private const float BevelFrom = 64;
    private static readonly SKColor BevelLight = new(0xFF, 0xFD, 0xE8);
    private static readonly SKColor BevelShade = new(0x8C, 0x1F, 0x00, 0x8C);

    /// <summary>A glyph as high as the given pixels (font size), on a picture with so many pixels per unit.</summary>
    public static BakedGlyph Bake(SKTypeface typeface, ushort glyph, TextStyle style, int pixels, float pixelsPerUnit, float capHeight)
    {
        var size = pixels / pixelsPerUnit;
        using var font = new SKFont(typeface, size) { Subpixel = true, Hinting = SKFontHinting.None };
        using var path = font.GetGlyphPath(glyph);
        if (path is null || path.IsEmpty)
            return default;

        var stroke = style.OutlineWidth * size;
        var lip = style.LipHeight * size;
        var rim = style.HasRim ? stroke + style.RimWidth * size / 50 : 0;
        BakedLayer? Layer(float reach, float below, Action<SKCanvas> draw) => Render(path.Bounds, reach, below, pixelsPerUnit, draw);

        var blur = MathF.Max(1.2f, size * 0.07f);
        var drop = size * 0.12f;
        void DrawShadow(SKCanvas canvas)
        {
            using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
            using var paint = Silhouette(SKColors.Black.WithAlpha((byte)(style.Shadow * 255)), stroke);
            paint.MaskFilter = filter;
            canvas.Translate(0, drop);
            canvas.DrawPath(path, paint);
            canvas.Translate(0, -drop);
        }

        var shadowReach = stroke / 2 + blur * 3;
        // With a rim the shadow is a layer of its own, or it would darken the neighbour's rim.
        var pixel = 1 / pixelsPerUnit;
        var shadow = style.Shadow <= 0 || !style.HasRim ? null : Layer(shadowReach, drop, canvas =>
        {
            DrawShadow(canvas);
            CutOut(canvas, path, rim, pixel);
        });
        var silhouette = !style.HasRim ? null : Layer(rim / 2, 0, canvas =>
        {
            using var paint = Silhouette(SKColors.White, rim);
            canvas.DrawPath(path, paint);
            CutOut(canvas, path, stroke, pixel);
        });
        var shadowInBack = style.Shadow > 0 && !style.HasRim;
        var back = stroke <= 0 && !shadowInBack ? null : Layer(shadowInBack ? shadowReach : stroke / 2, MathF.Max(lip, shadowInBack ? drop : 0), canvas =>
        {
            if (shadowInBack)
                DrawShadow(canvas);
            if (stroke > 0)
                DrawOutline(canvas, path, style, stroke, lip, pixelsPerUnit);
            CutOut(canvas, path, 0, pixel);
        });
        var face = Layer(0, 0, canvas => DrawFace(canvas, path, style, size, capHeight * size));
        return new(shadow, silhouette, back, face);
    }

    private static void DrawOutline(SKCanvas canvas, SKPath path, TextStyle style, float stroke, float lip, float pixelsPerUnit)
    {
        using var outline = Silhouette(Convert(style.Outline), stroke);
        using var shape = outline.GetFillPath(path, pixelsPerUnit)!; // once for all that is drawn of it
        outline.Style = SKPaintStyle.Fill;
        using var side = Silhouette(Convert(style.Lip), 0);
        // The outline is round, so steps of a quarter of it leave no notches.
        var step = MathF.Max(1, stroke * pixelsPerUnit / 4);
        var steps = style.Lip.A > 0 ? (int)MathF.Ceiling(lip * pixelsPerUnit / step) : 0;
        for (var i = steps; i >= 1; i--)
        {
            canvas.Save();
            canvas.Translate(0, lip * i / steps);
            canvas.DrawPath(shape, side);
            canvas.Restore();
        }

        canvas.DrawPath(shape, outline);
    }

    private static void DrawFace(SKCanvas canvas, SKPath path, TextStyle style, float size, float capHeight)
    {
        using var gradient = SKShader.CreateLinearGradient(
            new(0, -capHeight), new(0, 0), [.. style.Fill.Select(s => Convert(s.Color))], [.. style.Fill.Select(s => s.Stop)], SKShaderTileMode.Clamp);
        using var fill = new SKPaint { IsAntialias = true, Shader = gradient };
        canvas.DrawPath(path, fill);
        if (!style.Shine || size < ShineFrom)
            return;
        if (size < BevelFrom)
        {
            InnerEdge(canvas, path, 1.3f, 0.35f, SKColors.White.WithAlpha(230));
            return;
        }

        InnerEdge(canvas, path, -5, 2.6f, BevelShade);
        Inside(canvas, path, SKColors.White, () => DrawLight(canvas, path));
        InnerEdge(canvas, path, 1.6f, 0.4f, SKColors.White.WithAlpha(242));
    }

    /// <summary>Light from above on the blurred letter. It is soft, so half a pixel per unit is enough: the filter is slow.</summary>
    private static void DrawLight(SKCanvas canvas, SKPath path)
    {
        const int UnitsPerPixel = 2;
        var bounds = SKRectI.Ceiling(path.Bounds);
        bounds.Inflate(2, 2);
        using var small = new SKBitmap(MakeInfo(bounds.Width / UnitsPerPixel + 1, bounds.Height / UnitsPerPixel + 1));
        small.Erase(SKColors.Transparent);
        var (sin, cos) = MathF.SinCos(40 * MathF.PI / 180);
        using (var target = new SKCanvas(small))
        using (var soft = SKImageFilter.CreateBlur(3.2f, 3.2f))
        using (var light = SKImageFilter.CreateDistantLitSpecular(new(-0.035f * cos, -cos, sin), BevelLight, 7, 0.95f, 20, soft))
        using (var paint = new SKPaint { IsAntialias = true, ImageFilter = light })
        {
            target.Scale(1f / UnitsPerPixel);
            target.Translate(-bounds.Left, -bounds.Top);
            target.DrawPath(path, paint);
        }

        using var image = SKImage.FromBitmap(small);
        var place = SKRect.Create(bounds.Left, bounds.Top, small.Width * UnitsPerPixel, small.Height * UnitsPerPixel);
        canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>A soft line along the upper inner edges, or the lower ones with a negative depth.</summary>
    private static void InnerEdge(SKCanvas canvas, SKPath path, float depth, float blur, SKColor color) =>
        Inside(canvas, path, color, () =>
        {
            using var soft = SKImageFilter.CreateBlur(blur, blur);
            using var blurred = new SKPaint { ImageFilter = soft };
            using var shape = new SKPaint { IsAntialias = true, Color = color.WithAlpha(255) };
            using var cut = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.DstOut };
            canvas.SaveLayer(blurred);
            canvas.DrawPath(path, shape);
            canvas.Translate(0, depth);
            canvas.DrawPath(path, cut);
            canvas.Restore();
        });

    /// <summary>Keeps what is drawn within the letter, at the colour's alpha.</summary>
    private static void Inside(SKCanvas canvas, SKPath path, SKColor color, Action draw)
    {
        using var whole = new SKPaint { Color = color };
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
        canvas.SaveLayer(whole);
        draw();
        canvas.Restore();
        canvas.Restore();
    }

    /// <summary>Takes away what the next layer hides (but for a seam), so that nothing shines through when a text fades.</summary>
    private static void CutOut(SKCanvas canvas, SKPath path, float stroke, float pixel)
    {
        using var cut = Silhouette(SKColors.Black, MathF.Max(0, stroke - 2 * pixel));
        cut.BlendMode = SKBlendMode.DstOut;
        canvas.Save();
        if (stroke <= 2 * pixel)
        {
            using var line = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 2 * pixel };
            using var seam = line.GetFillPath(path, 1 / pixel)!;
            canvas.ClipPath(seam, SKClipOperation.Difference, antialias: true);
        }

        canvas.DrawPath(path, cut);
        canvas.Restore();
    }

    private static SKPaint Silhouette(SKColor color, float stroke) => new()
    {
        IsAntialias = true,
        Color = color,
        Style = stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
        StrokeWidth = stroke,
        StrokeJoin = SKStrokeJoin.Round,
    };

    private static BakedLayer Render(SKRect bounds, float reach, float below, float scale, Action<SKCanvas> draw)
    {
        var left = (int)MathF.Floor((bounds.Left - reach) * scale) - 1;
        var top = (int)MathF.Floor((bounds.Top - reach) * scale) - 1;
        var right = (int)MathF.Ceiling((bounds.Right + reach) * scale) + 1;
        var bottom = (int)MathF.Ceiling((bounds.Bottom + reach + below) * scale) + 1;
        var (width, height) = (right - left, bottom - top);
        using var bitmap = new SKBitmap(MakeInfo(width, height));
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(-left, -top);
            canvas.Scale(scale);
            draw(canvas);
        }

        var rows = bitmap.GetPixelSpan();
        var data = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
            SwapColors(rows.Slice(y * bitmap.RowBytes, width * 4), data.AsSpan((height - 1 - y) * width * 4));
        return new(left, -bottom, width, height, data);
    }

    // PERF: the one order of colours for which the library has its fast loops.
    private static SKImageInfo MakeInfo(int width, int height) => new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);

    /// <summary>From that order to ours.</summary>
    private static void SwapColors(ReadOnlySpan<byte> from, Span<byte> to)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(from);
        var swapped = MemoryMarshal.Cast<byte, uint>(to);
        for (var i = 0; i < pixels.Length; i++)
            swapped[i] = (pixels[i] & 0xFF00FF00) | (pixels[i] << 16 & 0x00FF0000) | (pixels[i] >> 16 & 0x000000FF);
    }

    private static SKColor Convert(Rgba color)
    {
        static byte Part(float value) => (byte)MathF.Round(Math.Clamp(value, 0, 1) * 255);
        return new(Part(color.R), Part(color.G), Part(color.B), Part(color.A));
    }
}
