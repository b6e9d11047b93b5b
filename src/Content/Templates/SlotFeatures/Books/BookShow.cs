using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Brings the choosing book to life: each symbol hops onto the page, the last one bursts out of it.</summary>
public sealed class BookShow : Component
{
    private Sprite? shown;

    public required BooksFeautureGameWindows Windows { get; init; }
    public required ImageGraphic Symbol { get; init; }
    public required SceneObject Burst { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Windows.OnSymbolChosen.Add(Celebrate);
        Burst.Active = false;
        Symbol.Sprite = shown = null;
        Symbol.Enabled = false; // without a picture it would be a white square
    }

    protected override void HandleDisabled()
    {
        Windows.OnSymbolChosen.Remove(Celebrate);
        base.HandleDisabled();
    }

    protected override void Step()
    {
        base.Step();
        if (Symbol.Sprite == shown)
            return;
        shown = Symbol.Sprite;
        Symbol.Enabled = shown is not null;
        Hop(0.8f, 0.16f);
    }

    private void Celebrate()
    {
        shown = Symbol.Sprite;
        Burst.Active = true;
        SoundModelNew.Instance?.Play("book-chosen");
        Hop(1.7f, 0.6f);
    }

    private void Hop(float from, float seconds)
    {
        var symbol = Symbol.Object;
        Tweens.Kill(symbol);
        symbol.LocalScale = new(from, from, 1);
        symbol.ScaleTo(1, seconds).Ease(Ease.OutBack);
    }
}
