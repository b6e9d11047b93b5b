using Velmarin.Game.SlotEngine;
using Velmarin.Later.UiToolkit;

namespace Velmarin.Later.SlotEngine;

/// <summary>Moves its object right behind the bottom bar of its machine.</summary>
public sealed class SlotShowAsBackground : Component
{
    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        var engine = Object.GetInParents<MasterEngine>()!;
        Object.SetParent(engine.Object, keepWorld: true);
        Object.SiblingIndex = engine.ListaBot.Object.SiblingIndex - 1;
    }
}

/// <summary>Marks a machine's win panel.</summary>
public sealed class WinPanelScript : Component;

/// <summary>Fills the space between a machine's foreground picture and the top of the screen; a small gap stays as it is.</summary>
public sealed class LevelBgScalerScript : Component
{
    private const float SmallestGap = 50;

    public required SpriteGraphic Fg1Sprite { get; init; }

    public void RefreshScaleAndPosition()
    {
        if (Fg1Sprite.Sprite is not { } picture)
            return;
        var part = TextureHelper.GetUVInAtlas(picture);
        var size = TextureHelper.IsSubTexture(picture)
            ? new Vector2(part.Width, part.Height)
            : new Vector2(picture.Texture.Width, picture.Texture.Height);
        var y = Fg1Sprite.Object.LocalPosition.Y;
        var gap = Screen.Height / 2 - y - size.Y / 2;
        Object.LocalScale = new(size.X, gap, 1);
        Object.LocalPosition = new(0, y + size.Y / 2 + gap / 2, 0);
        Object.Active = gap > SmallestGap;
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        RefreshScaleAndPosition();
    }
}
