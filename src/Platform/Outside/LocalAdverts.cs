/*
 * Plays an advert by handing a card to the game's own dialogs and passing what they report to
 * Happened. Show decides at the call whether an advert is ready and leaves the rest to
 * StandIns.Later, so events come after the call has returned. Relay filters what the dialog
 * reports, and Close ends the advert. The showing flag ties them together: Show sets it, IsReady
 * reads it and Close clears it.
 */
namespace Velmarin.Platform;

/// <summary>Adverts that are a card of the game itself. There are no banners.</summary>
public sealed class LocalAdverts : IAdverts
{
    private readonly StandIns standIns;
    private bool showing, attributed;

    internal LocalAdverts(StandIns standIns) => this.standIns = standIns;

    /// <summary>Refuse: closed without a reward. Fail: none is ready. Silent: ready, but nothing comes.</summary>
    public Mood Mood { get; set; }

    public Action<AdvertKind, AdvertEvent>? Happened { get; set; }

    public Action<Attribution>? Attributed
    {
        get;
        set
        {
            field = value;
            // A silent assignment leaves the flag unset, so a handler assigned later can still get
            // the one attribution.
            if (value is null || attributed || Mood == Mood.Silent)
                return;
            attributed = true;
            StandIns.Later(() => Attributed?.Invoke(new Attribution("local", "", "", "")));
        }
    }

    public bool IsReady(AdvertKind kind) => kind != AdvertKind.Banner && Mood != Mood.Fail && !showing;

    public void Show(AdvertKind kind, string placement)
    {
        // Readiness is fixed here and the flag set before anything is queued: of two calls in one
        // frame, the second gets Failed.
        var ready = IsReady(kind);
        if (Mood == Mood.Silent)
            return;
        showing |= ready;
        StandIns.Later(() =>
        {
            Happened?.Invoke(kind, ready ? AdvertEvent.Shown : AdvertEvent.Failed);
            if (ready && Mood == Mood.Refuse)
                Close(kind);
            else if (ready)
                standIns.Dialogs.ShowAdvert(kind, placement, Relay(kind));
        });
    }

    public void RemoveBanner() { }

    private void Close(AdvertKind kind)
    {
        // Cleared before the event, so that a handler of Closed can show the next advert at once.
        showing = false;
        Happened?.Invoke(kind, AdvertEvent.Closed);
    }

    // One reward at most, and nothing after the end.
    private Action<AdvertEvent> Relay(AdvertKind kind)
    {
        var (rewarded, closed) = (false, false);
        return what =>
        {
            // For a rewarded advert, Rewarded, Rewarded, Closed, Clicked passes on just Rewarded
            // and Closed. For an interstitial the reward is dropped too.
            if (closed || (what == AdvertEvent.Rewarded && (rewarded || kind != AdvertKind.Rewarded)))
                return;
            rewarded |= what == AdvertEvent.Rewarded;
            closed = what is AdvertEvent.Closed or AdvertEvent.Failed;
            StandIns.Later(() =>
            {
                if (what == AdvertEvent.Closed)
                    Close(kind);
                else
                    Happened?.Invoke(kind, what);
            });
        };
    }
}
