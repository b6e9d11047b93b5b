namespace Velmarin.Game.City;

/// <summary>A picture that takes the light of its row, its pivot on the object's place.</summary>
public class LitPicture : Graphic
{
    private bool isLamp;

    public required Sprite Sprite { get; set; }
    public RowLight Light { get; private set; } = RowLight.Plain;
    protected override Texture? ShownTexture => Sprite.Texture;

    /// <summary>It is light itself: seen only while the lamps shine, and never shaded.</summary>
    public bool IsLamp
    {
        get => isLamp;
        init => isLamp = value;
    }

    public void SetLight(RowLight light)
    {
        Light = light;
        if (!isLamp)
            Material = light.Material;
    }

    protected override void Draw(DrawList list)
    {
        var size = Sprite.Size;
        AddPicture(list, -Sprite.Pivot * size, size);
    }

    /// <summary>Adds the picture over a rectangle of the object's plane, unless it can't be seen.</summary>
    protected void AddPicture(DrawList list, Vector2 from, Vector2 size)
    {
        if (isLamp && Light.Lamps <= 0)
            return;
        ref readonly var matrix = ref Object.WorldMatrix;
        var start = Vector2.Transform(from, matrix);
        var right = new Vector2(matrix.M11, matrix.M12) * size.X;
        var up = new Vector2(matrix.M21, matrix.M22) * size.Y;
        var seen = list.Visible;
        var least = Vector2.Min(start, start + right) + Vector2.Min(up, Vector2.Zero);
        var most = Vector2.Max(start, start + right) + Vector2.Max(up, Vector2.Zero);
        if (least.X >= seen.Right || most.X <= seen.X || least.Y >= seen.Top || most.Y <= seen.Y)
            return;

        var foot = (isLamp ? Color.Fade(Color.A * Light.Lamps) : Color * Light.Foot).ToVector();
        var top = isLamp ? foot : (Color * Light.Top).ToVector();
        var uv = Sprite.Uv;
        var corners = list.Quad(Sprite.Texture, Material, uv);
        corners[0] = new(start, new(uv.X, uv.Y), foot);
        corners[1] = new(start + right, new(uv.Right, uv.Y), foot);
        corners[2] = new(start + right + up, new(uv.Right, uv.Top), top);
        corners[3] = new(start + up, new(uv.X, uv.Top), top);
    }
}

/// <summary>Repeats its picture sideways without end: ground, hedges, water.</summary>
public sealed class LitStrip : LitPicture
{
    private const float Overlap = 0.5f; // no seam shines through

    protected override void Draw(DrawList list)
    {
        ref readonly var matrix = ref Object.WorldMatrix;
        if (matrix.M11 <= 0)
            return;
        var size = Sprite.Size;
        var first = (int)MathF.Floor((list.Visible.X - matrix.M31) / matrix.M11 / size.X);
        var last = (int)MathF.Floor((list.Visible.Right - matrix.M31) / matrix.M11 / size.X);
        for (var i = first; i <= last; i++)
            AddPicture(list, new(i * size.X, -Sprite.Pivot.Y * size.Y), size with { X = size.X + Overlap });
    }
}
