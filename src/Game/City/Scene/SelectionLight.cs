/*
 * Lifts one building out of the city: a veil darkens the scene while a second picture of the
 * building glows. Show borrows the building's sprite and starts the veil's fade, StepLate keeps
 * the picture on the building, and Hide ends both. A filled m_Building is the sign that the light
 * is on. RimGraphic draws the picture on a quad larger than the sprite, so that the glow isn't cut
 * off at its edge.
 */
namespace Velmarin.Game.City;

/// <summary>Shows the selected building in full light with a glowing rim, before the darkened city.</summary>
public sealed class SelectionLight : Component
{
    private const float FadeSeconds = 0.2f;

    private Building? m_Building;

    public required ImageGraphic Veil { get; init; }
    public required RimGraphic Picture { get; init; }

    /// <summary>It may stand here.</summary>
    public required Material MATERIAL_GLOW_GREEN { get; init; }
    public required Material MATERIAL_GLOW_RED { get; init; }

    public float VeilStrength { get; init; } = 0.35f;

    public void Show(Building building)
    {
        m_Building = building;
        Picture.Sprite = building._SpriteCore.Sprite;
        Picture.Object.Active = true;
        // Starts green each time, or the red of an earlier selection would stay.
        SetDeployState(canDeploy: true);
        FadeVeil(VeilStrength);
        // Places the picture at once instead of leaving it at the last building until the next
        // StepLate.
        Follow();
    }

    public void Hide()
    {
        if (m_Building is null)
            return;
        m_Building = null;
        Picture.Object.Active = false;
        FadeVeil(0);
    }

    public void SetDeployState(bool canDeploy) => Picture.Material = canDeploy ? MATERIAL_GLOW_GREEN : MATERIAL_GLOW_RED;

    protected override void StepLate()
    {
        base.StepLate();
        if (m_Building is not null)
            Follow();
    }

    private void Follow()
    {
        var core = m_Building!._SpriteCore.Object;
        var picture = Picture.Object;
        // Only X and Y come from the building; the picture keeps its own depth.
        picture.Position = core.Position with { Z = picture.Position.Z };
        picture.WorldScale = core.WorldScale;
        picture.LocalAngle = core.Angle;
    }

    private void FadeVeil(float alpha)
    {
        // Show and Hide can follow each other within the fade, and two fades would pull at the
        // same alpha.
        Tweens.Kill(Veil);
        Veil.FadeTo(alpha, FadeSeconds);
    }
}

/// <summary>A picture with room around it for the glow that its material adds.</summary>
public sealed class RimGraphic : Graphic
{
    private const float Room = 14;

    public Sprite? Sprite { get; set; }

    protected override void Draw(DrawList list)
    {
        if (Sprite is not { } sprite)
            return;
        var size = sprite.Size;
        var low = -sprite.Pivot * size - new Vector2(Room);
        var high = low + size + new Vector2(2 * Room);
        var uv = sprite.Uv;
        // The margin as a share of the texture: at 14 units around a sprite 140 wide whose uv
        // width is 0.5, it is 0.05. Widening place and uv alike keeps the sprite itself at its
        // true size.
        var room = Room * new Vector2(uv.Width, uv.Height) / size;
        var corners = list.Quad(sprite.Texture, Material, uv);
        corners[0] = At(low, new(uv.X - room.X, uv.Y - room.Y));
        corners[1] = At(low with { X = high.X }, new(uv.Right + room.X, uv.Y - room.Y));
        corners[2] = At(high, new(uv.Right + room.X, uv.Top + room.Y));
        corners[3] = At(high with { X = low.X }, new(uv.X - room.X, uv.Top + room.Y));
    }

    private Vertex At(Vector2 place, Vector2 uv) => new(Vector2.Transform(place, Object.WorldMatrix), uv, Color.ToVector());
}
