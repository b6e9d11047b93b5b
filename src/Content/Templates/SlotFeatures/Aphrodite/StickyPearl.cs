/*
 * Builds the layers that lie behind a cell's symbol and replays their landing each time the
 * component is enabled. Fill lays down the plate, the picture, the frame and the flash, and hands
 * the last two to the component. Enabling then shrinks the frame, fades the flash and plays the
 * sound; disabling kills the tweens.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>A pearl that stays: it lands with a flash, and a frame of shells closes around it.</summary>
public sealed class StickyPearl : Component
{
    private const string Art = AphroditeFeatureTemplate.Art;
    private const float CloseSeconds = 0.3f;
    private const float FlashSeconds = 0.4f;
    private const int OverCells = 1;

    public required SceneObject Frame { get; init; }
    public required Graphic Flash { get; init; }

    /// <summary>Fills the place behind the symbol of a cell.</summary>
    public static void Fill(SceneObject place)
    {
        place.AddSprite(Art + "plate-win");
        place.AddImage(Art + "s10", default, new(122)).Order = OverCells;
        var frame = place.AddSprite(Art + "sticky-frame");
        frame.Order = OverCells;
        var flash = place.AddSprite("ui/glow", scale: 0.7f);
        (flash.Material, flash.Order) = (KitMaterials.Light, OverCells);
        place.Add(new StickyPearl { Frame = frame.Object, Flash = flash });
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        // The start values are set anew each time, since a finished run leaves the frame at scale
        // 1 and the flash at alpha 0.
        Frame.LocalScale = new(1.3f, 1.3f, 1);
        Frame.ScaleTo(1, CloseSeconds).Ease(Ease.OutBack).Target(this).Id(MasterEngine.TweensId);
        Flash.Color = Rgba.White;
        Flash.FadeTo(0, FlashSeconds).Target(this).Id(MasterEngine.TweensId);
        SoundModelNew.Instance?.Play(StayingWild.Sound);
    }

    protected override void HandleDisabled()
    {
        Tweens.Kill(this);
        base.HandleDisabled();
    }
}
