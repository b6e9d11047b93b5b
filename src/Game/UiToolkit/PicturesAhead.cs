namespace Velmarin.Game.UiToolkit;

/// <summary>While its screen rests, the pictures of what opens most often from there are ready: the first time needn't wait for them either.</summary>
public sealed class PicturesAhead : Component
{
    private const float Arrival = 0.5f;
    private const float Pause = 0.05f; // one after the other, and again before the card lets go of what nobody draws

    private Sprite[] sprites = [];
    private int next;

    /// <summary>Asked each time the screen comes.</summary>
    public required Func<Sprite[]> Find { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        sprites = [];
        Invoke(Prepare, Arrival, Pause);
    }

    protected override void HandleDisabled()
    {
        CancelInvoke(Prepare);
        base.HandleDisabled();
    }

    private void Prepare()
    {
        if (sprites.Length == 0)
            sprites = Find();
        if (sprites.Length > 0)
            sprites[next++ % sprites.Length].Texture.Preload();
    }
}
