/*
 * Fetches a picture by its address, decodes it in a job and shows it on the object's sprite or
 * image graphic. Enabling the component or calling SetTextureAsych starts the path: a cached
 * sprite is shown at once, otherwise Download, Keep and Show follow one another. Step only counts
 * down to the next try after a failure. Disabling cancels what is under way, and enabling starts
 * again from the stored address.
 */
namespace Velmarin.Game.Foundation;

/// <summary>Shows a picture from the web on its object. A picture is loaded once a run; a failed download is tried again.</summary>
public sealed class LoadExternalTexture : Component
{
    private const float RetrySeconds = 5;

    /// <summary>
    /// Changing the field alone loads nothing until the next enabling or retry; SetTextureAsych
    /// acts at once.
    /// </summary>
    public string URL = "";

    /// <summary>Shown while the picture isn't there.</summary>
    public Sprite? SpriteDefault;
    public float pixelToUnits = 1;

    private bool m_Loaded;
    /// <summary>
    /// Seconds until the next try; zero or less means that none is planned.
    /// </summary>
    private float m_RefreshConection = -1;
    private WebRequest? request;
    private Job<Pixels?>? decoding;

    private static bool IsOnline => World.Current.Peek<InternetChecker>() is { IsInternetAvailable: true };
    private static Dictionary<string, Sprite> CachedSprites => World.Current.Get<ExternalSprites>().ByAddress;

    public void SetTextureAsych(string url)
    {
        // Must come first, or an earlier picture could arrive late and replace the new one.
        StopDownload();
        m_Loaded = false;
        if (SpriteDefault is not null)
            SetSprite(SpriteDefault);
        URL = url;
        // An empty address counts as loaded, which keeps Step idle. An inactive component only
        // stores the address, and HandleEnabled passes it in again.
        if (url.Length == 0)
            m_Loaded = true;
        else if (CachedSprites.TryGetValue(url, out var sprite))
            Show(sprite);
        else if (ActiveAndEnabled)
            Download();
    }

    public void SetSprite(Sprite sprite)
    {
        if (Object.Get<SpriteGraphic>() is { } renderer)
            renderer.Sprite = sprite;
        if (Object.Get<ImageGraphic>() is not { } image)
            return;
        image.Sprite = sprite;
        if (Object.Rect is { } rect)
            rect.SizeDelta = new(sprite.Pixels.Width, sprite.Pixels.Height);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        SetTextureAsych(URL);
    }

    protected override void HandleDisabled()
    {
        StopDownload();
        base.HandleDisabled();
    }

    protected override void Step()
    {
        // The countdown stands still while offline and goes on from where it stopped.
        if (m_RefreshConection <= 0 || m_Loaded || !IsOnline)
            return;
        m_RefreshConection -= (float)World.Current.Clock.Delta;
        if (m_RefreshConection <= 0)
            Download();
    }

    private void Download()
    {
        var url = URL; // the address may change before the picture arrives
        request = World.Current.Web.Get(url, answer =>
        {
            if (answer.Error is null)
                decoding = World.Current.Jobs.Run(_ => Pixels.Decode(answer.Bytes), job => Keep(url, job.Result));
            else if (IsOnline)
                m_RefreshConection = RetrySeconds;
        });
    }

    private void Keep(string url, Pixels? pixels)
    {
        // A picture that can't be decoded plans no retry, so the default stays until the address
        // is set again or the component is enabled anew.
        if (pixels is null)
            return;
        var area = new RectF(0, 0, pixels.Width, pixels.Height);
        // Stored under the address that was asked for. The cache fills only here, so two objects
        // asking at the same time both download.
        Show(CachedSprites[url] = new Sprite(Texture.From(pixels), area, new(0.5f, 0.5f), pixelToUnits, Packed: false));
    }

    private void Show(Sprite sprite)
    {
        m_Loaded = true;
        SetSprite(sprite);
    }

    private void StopDownload()
    {
        request?.Cancel();
        decoding?.Cancel();
        m_RefreshConection = -1;
    }
}

/// <summary>Pictures from the web of one run, shared by all who show them.</summary>
internal sealed class ExternalSprites
{
    public Dictionary<string, Sprite> ByAddress { get; } = [];
}
