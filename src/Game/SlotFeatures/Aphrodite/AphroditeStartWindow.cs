/*
 * Opens its panel on Show and registers its button with an empty action, since the free spins are
 * begun by the code that waits for the window.
 */
namespace Velmarin.Game.SlotFeatures;

/// <summary>Announces the free spins for the jackpot.</summary>
public sealed class AphroditeStartWindow : FeatureWindows
{
    private const float Unlocks = 0.8f;

    public required SceneObject Panel { get; init; }
    public required Button StartPopupButton { get; init; }

    public void Show() => Open(Panel, Unlocks);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Add(Panel, StartPopupButton, () => { });
    }
}
