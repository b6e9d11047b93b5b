/*
 * Lays a dark gradient over both ends of a ScrollView and sets its strength late in each step from
 * the length of content hidden at that end.
 */
namespace Velmarin.Content;

/// <summary>Darkens an end of a strip as long as it goes on there.</summary>
internal sealed class MoreCards : Component
{
    private const float Width = 34;

    private static readonly Rgba Dark = Rgba.Hex("#1A064E").Fade(0.95f);

    public required ScrollView Strip { get; init; }
    public required MeshGraphic Shade { get; init; }
    public required bool IsLeft { get; init; }

    /// <summary>Over the strip's cards, at both ends.</summary>
    public static void AddTo(ScrollView strip)
    {
        AddEnd(strip, isLeft: true);
        AddEnd(strip, isLeft: false);
    }

    protected override void StepLate()
    {
        base.StepLate();
        var content = Strip.Content.Rect!;
        var left = -content.AnchoredPosition.X;
        // Content 900 wide in a strip of 414, scrolled by 17, hides 17 on the left, which gives
        // half strength, and 469 on the right, which gives full. Content that fits gives zero or
        // less and no shade.
        var hidden = IsLeft ? left : content.Width - left - Strip.Object.Rect!.Width;
        Shade.Color = Rgba.White.Fade(Math.Clamp(hidden / Width, 0, 1));
    }

    private static void AddEnd(ScrollView strip, bool isLeft)
    {
        var size = strip.Object.Rect!.Size;
        var (first, last) = isLeft ? (Dark, Dark.Fade(0)) : (Dark.Fade(0), Dark);
        var mesh = new MeshData();
        mesh.AddQuad(new(isLeft ? -size.X / 2 : size.X / 2 - Width, -size.Y / 2), new(Width, size.Y));
        // One colour per corner: the first and fourth are the left ones.
        mesh.Colors.AddRange([first, last, last, first]);
        mesh.Changed();
        var end = strip.Object.AddBox("End", default, default);
        end.Add(new MoreCards { Strip = strip, Shade = end.Add(new MeshGraphic { Mesh = mesh }), IsLeft = isLeft });
    }
}
