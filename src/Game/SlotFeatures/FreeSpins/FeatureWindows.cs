using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// The windows of a feature game, inside the machine's own template. One shows at a time, over a blurred picture of the
/// machine; its button unlocks late, so that nobody taps the show away. The feature waits while <see cref="IsOpen"/>.
/// </summary>
public abstract class FeatureWindows : Component
{
    private const float AboveScreen = 800;
    private const float FallSeconds = 0.4f;

    private readonly List<(SceneObject Window, Button Claim)> windows = [];

    public required ImageGraphic Background { get; init; }
    public Material? m_ShaderedMaterial { get; set; }
    public bool IsOpen { get; private set; }

    /// <summary>Makes a window known; its button closes it and then calls the action.</summary>
    protected void Add(SceneObject window, Button claim, Action onClaimed)
    {
        windows.Add((window, claim));
        window.Active = false;
        claim.Clicked.Add(() =>
        {
            if (!IsOpen)
                return; // pressed twice in one frame
            SoundModelNew.Instance?.Play(SoundModelNew.Click);
            HideAll();
            onClaimed();
        });
    }

    /// <summary>Lets a window fall in. The sequence belongs to the machine: the caller adds what happens in the window.</summary>
    protected Sequence Open(SceneObject window, float unlocksAfter)
    {
        IsOpen = true;
        ScreenHolder.Instance.Blend();
        RenderBackground();
        Object.Active = true;
        var claim = windows.Find(known => known.Window == window).Claim;
        foreach (var (other, _) in windows)
            other.Active = other == window;
        ScreenCurtain.Instance?.HangBehind(window);
        claim.Interactable = false;
        return Tweens.Sequence().Target(Object).Id(MasterEngine.TweensId)
            .Insert(0, window.MoveYTo(AboveScreen, FallSeconds).From())
            .CallAt(unlocksAfter, () => claim.Interactable = true);
    }

    protected virtual void RenderBackground()
    {
        ReleaseBackground();
        Background.Sprite = ScreenshotHelper.TakeScreenshot();
        Background.Material = m_ShaderedMaterial ??= SharedMSTOld.Instance.MATERIAL_BASIC_TINT;
        Background.Object.Active = true;
    }

    protected void HideAll()
    {
        if (IsOpen)
            ScreenHolder.Instance.Blend();
        IsOpen = false;
        foreach (var (window, _) in windows)
            window.Active = false;
        ReleaseBackground();
    }

    protected override void HandleDestroyed()
    {
        ReleaseBackground();
        base.HandleDestroyed();
    }

    private void ReleaseBackground()
    {
        Background.Sprite?.Texture.Dispose();
        Background.Sprite = null;
        Background.Object.Active = false;
    }
}
