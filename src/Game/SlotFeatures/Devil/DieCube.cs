/*
 * Draws the cube as flat quads, one for each face that looks towards the player. Draw makes two
 * passes through DrawFace: enlarged faces in the edge colour, then the pictures over them.
 * DiceMicroEngine sets Turned from Fronts, and DrawFace uses the same table to find where each
 * face sits, so both must keep the order of Faces.
 */
namespace Velmarin.Game.SlotFeatures;

/// <summary>Draws a cube that is turned freely, with a dark edge around it. At rest the first picture looks at the player.</summary>
public sealed class DieCube : Graphic
{
    /// <summary>For each face the turn that shows it upright.</summary>
    public static readonly Quaternion[] Fronts =
    [
        Quaternion.Identity, Turn(Vector3.UnitY, 90), Turn(Vector3.UnitX, 90), Turn(Vector3.UnitX, 270), Turn(Vector3.UnitY, 270), Turn(Vector3.UnitY, 180),
    ];

    private static readonly Vector2[] Corners = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];
    private static readonly Vector3 Light = Vector3.Normalize(new(-0.25f, 0.75f, 1));

    /// <summary>One for each face, from 1 to 6.</summary>
    public required Sprite[] Faces { get; init; }
    public required float Size { get; init; }
    public required Rgba EdgeColor { get; init; }
    public float Edge { get; init; }
    public Quaternion Turned { get; set; } = Quaternion.Identity;

    public static Quaternion Turn(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees));

    protected override void Draw(DrawList list)
    {
        // Edge is added on both sides: Size 100 and Edge 5 give 1.1, a cube 110 wide.
        var grown = 1 + 2 * Edge / Size;
        // All edges come before any picture, or the edge of one face would cover its neighbour.
        for (var face = 0; face < Faces.Length; face++)
            DrawFace(list, face, grown, isEdge: true);
        for (var face = 0; face < Faces.Length; face++)
            DrawFace(list, face, 1, isEdge: false);
    }

    private void DrawFace(DrawList list, int face, float scale, bool isEdge)
    {
        // The conjugate moves the face from the front to its side of the cube, then Turned
        // applies. When Turned equals the face's own entry in Fronts, the two cancel and the face
        // looks straight ahead.
        var turn = Turned * Quaternion.Conjugate(Fronts[face]);
        var normal = Vector3.Transform(Vector3.UnitZ, turn);
        if (normal.Z <= 0.01f)
            return; // turned away
        var sprite = Faces[face];
        // Brightness runs from 0.5 for a face turned from the light to 1 for one that meets it
        // squarely.
        var light = 0.5f + 0.5f * Math.Clamp(Vector3.Dot(normal, Light), 0, 1);
        var color = (isEdge ? EdgeColor : new Rgba(light, light, light, 1) * Color).ToVector();
        var uv = sprite.Uv;
        // The sprite's padding as a share of its texture area, cut off at each side.
        var pad = new Vector2(uv.Width * sprite.Pad / sprite.Size.X, uv.Height * sprite.Pad / sprite.Size.Y);
        ref readonly var matrix = ref Object.WorldMatrix;
        var corners = list.Quad(isEdge ? null : sprite.Texture, Material);
        for (var i = 0; i < 4; i++)
        {
            var corner = Corners[i];
            var place = Vector3.Transform(new Vector3(corner, 1) * (Size / 2 * scale), turn);
            var at = new Vector2(
                corner.X < 0 ? uv.X + pad.X : uv.Right - pad.X,
                corner.Y < 0 ? uv.Y + pad.Y : uv.Top - pad.Y);
            // Z is dropped after turning, so the cube has no perspective.
            corners[i] = new(Vector2.Transform(new Vector2(place.X, place.Y), matrix), at, color);
        }
    }
}
