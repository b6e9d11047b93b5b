using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Screens;

/// <summary>What a popup's background is drawn by.</summary>
public enum RendererType
{
    IMAGE = 0,
    SPRITE = 1,
}

/// <summary>
/// The base of every screen and popup: the root component of its template. The screen manager creates it once and then
/// opens it with <see cref="Init"/> (still inactive), activation and <see cref="FadeIn"/>; it closes it with
/// <see cref="FadeOut"/>, <see cref="Close"/> (popups only) and deactivation.
/// </summary>
[ScreenViewPath("NotDefinied!")]
public abstract class ScreenView : Component
{
    private ImageGraphic? m_ImageBg;
    private SpriteGraphic? m_SpriteBg;

    public bool IsOpened { get; private set; }

    /// <summary>Puts a picture of the screen below behind the view.</summary>
    public bool EnableRenderBackground { get; set; } = true;
    public RendererType _BackgroundRenderer { get; set; }

    /// <summary>Takes <see cref="Color"/> in place of the tint that the screen manager gives.</summary>
    public bool OverrideColorFromEditor { get; set; }
    public Rgba Color { get; set; } = Rgba.White;

    /// <summary>The picture of the screen below, while there is one.</summary>
    public SceneObject? Background { get; private set; }
    public Material? m_ShaderedMaterial { get; set; }

    /// <summary>The part that moves in when the view opens; none when the whole view just appears.</summary>
    public virtual SceneObject? Arriving => null;

    public Signal SignalInitComplete { get; } = new();

    // The listeners of these two go when the view is disabled.
    public Signal SignalFadeInComplete { get; } = new();
    public Signal SignalFadeOutComplete { get; } = new();

    /// <summary>Takes a picture of the screen as it is now: reduced and blurred, or a sharp one when normal. The tint is 0xRRGGBBAA.</summary>
    public virtual void RenderBackground(bool normal, uint color)
    {
        if (!EnableRenderBackground)
            return;
        ReleaseBackground();
        var picture = normal ? ScreenshotHelper.TakeScreenshotFullScreen() : ScreenshotHelper.TakeScreenshot();

        Background = Object.Child("~DynamicBackground");
        Background.ToBack();
        m_ImageBg = Background.Add(new ImageGraphic { Order = -1, StopsPointer = true });
        m_SpriteBg = Background.Add(new SpriteGraphic { Order = -1, StopsPointer = true });
        var isImage = _BackgroundRenderer == RendererType.IMAGE;
        (m_ImageBg.Enabled, m_SpriteBg.Enabled) = (isImage, !isImage);
        Graphic shown = isImage ? m_ImageBg : m_SpriteBg;
        if (isImage)
            m_ImageBg.Sprite = picture;
        else
            m_SpriteBg.Sprite = picture;
        shown.Material = m_ShaderedMaterial ??= SharedMSTOld.Instance.MATERIAL_BASIC_TINT;
        shown.Color = OverrideColorFromEditor ? Color : ColorHelper.UIntToColor(color);
        Background.Add<ScaleFullscreen>(isImage ? new ScaleImageFullscreen() : new ScaleSpriteFullscreen()).Refresh();
    }

    /// <summary>While the loading overlay shows, if the screen has one: what takes long and can't be seen.</summary>
    public virtual void Prepare()
    {
    }

    /// <summary>The overlay stays a moment longer: drawing the screen would stand still for its pictures.</summary>
    public virtual bool IsLoading => World.Current.Graphics.IsLoading;

    /// <summary>Sets the view up for this opening.</summary>
    public virtual void Init() => SignalInitComplete.Dispatch();

    public virtual void Close()
    {
    }

    public virtual void FadeIn() => SignalFadeInComplete.Dispatch();

    /// <summary>Overrides call it: it frees the picture behind the view.</summary>
    public virtual void FadeOut()
    {
        ReleaseBackground();
        SignalFadeOutComplete.Dispatch();
    }

    /// <summary>Heard when it opens as a popup; none for a view that brings its own.</summary>
    public virtual string? OpeningSound => UiSounds.WindowOpens;

    /// <summary>Heard when the popup closes.</summary>
    public virtual string? ClosingSound => UiSounds.WindowCloses;

    /// <summary>The screen shows something of its own first: prompts wait until it reports the player's arrival itself.</summary>
    public virtual bool IsArriving => false;

    /// <summary>False keeps the back key and a plain close away.</summary>
    public virtual bool CanClose() => true;

    /// <summary>The back key, when the view is on top and doesn't close by itself.</summary>
    public virtual void NavigationBackClicked()
    {
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        IsOpened = true;
    }

    protected override void HandleDisabled()
    {
        IsOpened = false;
        SignalFadeInComplete.Clear();
        SignalFadeOutComplete.Clear();
        base.HandleDisabled();
    }

    protected override void HandleDestroyed()
    {
        ReleaseBackground();
        base.HandleDestroyed();
    }

    private void ReleaseBackground()
    {
        m_ImageBg?.Sprite?.Texture.Dispose();
        m_SpriteBg?.Sprite?.Texture.Dispose();
        Background?.Destroy();
        (Background, m_ImageBg, m_SpriteBg) = (null, null, null);
    }
}
