namespace Velmarin.Game.SlotEngine;

// Looks and shows of the bar that templates may ask for.
public sealed partial class ListaBotScript
{
    /// <summary>The plate below the controls.</summary>
    public required ImageGraphic Background { get; init; }
    public Rgba ListaBotSkinGold { get; init; } = Rgba.White;
    public Rgba ListaBotSkinRed { get; init; } = Rgba.Hex("#FF7A7A");

    public void SetSkinGold() => SetSkin(ListaBotSkinGold);
    public void SetSkinRed() => SetSkin(ListaBotSkinRed);

    private void SetSkin(Rgba tint) => (Background.Enabled, Background.Color) = (true, tint);
}
