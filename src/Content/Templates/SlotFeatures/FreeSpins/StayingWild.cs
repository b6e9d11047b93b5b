/*
 * Plays the landing of a wild whenever its object is enabled: the symbol shrinks into place, a
 * burst fades, sparks fly and a sound is heard. Fill builds the pictures in a cell and hands the
 * moving ones to the component.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>A wild that stays: it lands in a burst of light, in a frame of clover that reaches over its neighbours.</summary>
public sealed class StayingWild : Component
{
    public const string Sound = "wild-stays";

    private const string Art = "machines/lucky/";
    private const float SymbolSize = 104;
    private const float LandSeconds = 0.35f;
    private const float BurstSeconds = 0.5f;
    private const int OverCells = 1;

    public required SceneObject Symbol { get; init; }
    public required Graphic Burst { get; init; }
    public required Particles Sparks { get; init; }

    /// <summary>Fills the place behind the symbol of a cell.</summary>
    public static void Fill(SceneObject place)
    {
        place.AddImage(Art + "wild-back");
        place.AddImage(Art + "s9", default, new(SymbolSize)).Order = OverCells;
        place.AddImage(Art + "wild-frame").Order = OverCells;
        var burst = place.AddSprite(Art + "wild-burst", scale: 1.25f);
        (burst.Material, burst.Order) = (KitMaterials.Light, OverCells);
        // HandleEnabled starts the sparks itself, so they must not also start on their own.
        var sparks = Effects.Sparks(place.Child("Sparks"), 18, 110);
        (sparks.PlayOnEnable, sparks.Order) = (false, OverCells);
        // The symbol is found by the last part of its picture's path; renaming the picture means
        // changing this lookup too.
        place.Add(new StayingWild { Symbol = place.Find("s9")!, Burst = burst, Sparks = sparks });
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // Tweens left from an earlier landing would pull against the new ones. Target(this) on
        // both tweens is what lets this call find them.
        Tweens.Kill(this);
        Symbol.LocalScale = new(1.5f, 1.5f, 1);
        Symbol.ScaleTo(1, LandSeconds).Ease(Ease.OutBack).Target(this).Id(MasterEngine.TweensId);
        Burst.Color = Rgba.White;
        Burst.FadeTo(0, BurstSeconds).Target(this).Id(MasterEngine.TweensId);
        Sparks.Play();
        SoundModelNew.Instance?.Play(Sound);
    }

    protected override void HandleDisabled()
    {
        // Scale and colour may stop halfway, which does no harm because the next enabling sets
        // both anew.
        Tweens.Kill(this);
        base.HandleDisabled();
    }
}
