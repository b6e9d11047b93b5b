/*
 * Stands in for a network's advert with a timed card, so that loading, failing, showing, closing
 * and rewarding can be gone through. AdDummy is the unit that the frame drives, and AdDummyMono is
 * the card that holds the timers and reports back through the unit's OnLoaded, OnLoadFailed,
 * OnShowed, OnRewarded and OnClosed. Those reports, not the requests, change the unit's state. A
 * banner opens as soon as it has loaded, while other kinds wait for a further Show.
 */
using Velmarin.Game.Foundation;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Services;

/// <summary>Plays an advert without a network: it takes its time to load, may fail, and shows a plain card.</summary>
public sealed class AdDummy : AdUnit
{
    private readonly AdDummyMono view;

    public AdDummy(AdUnitSettings settings)
        : base(settings)
    {
        view = LoadResourcesCache.Instance.LoadAndInit<AdDummyMono>(Controller.Setup.AdDummyPrefab, Controller.Setup.AdCanvas)!;
        view.Init(this);
    }

    public override int Size() => IsVisible ? (int)MathF.Round(view.Size()) : 0;

    /// <summary>What isn't there yet is loaded; a banner then shows itself.</summary>
    public override void Show(string? placement)
    {
        // Comes first because it stores the placement that OnShowed sends out later.
        base.Show(placement);
        if (!IsLoaded)
            Load();
        else if (!IsVisible)
            view.Show();
    }

    public override void Hide()
    {
        if (!IsVisible)
            return;
        // Closing reports OnClosed, and a rewarded advert whose time is up is rewarded on this
        // path too.
        view.Close();
        base.Hide();
    }

    protected override void StartLoading() => view.Load();
}

/// <summary>The card of a placeholder advert.</summary>
public sealed class AdDummyMono : Component
{
    private const float BannerHeight = 50;
    private const float SmartBannerHeight = 60;
    private const float BannerWidth = 320;

    private AdDummy unit = null!;
    private double LifeTill;

    public required Label StatusText { get; init; }
    public required Button CloseButton { get; init; }

    private EAdType Kind => unit.Settings.Kind;

    public void Init(AdDummy shown)
    {
        // Must be set before Kind is read, since Kind goes through the unit.
        unit = shown;
        Object.Name = $"[{shown.Settings.Priority}]{shown.Settings.NetworkType}_{shown.Settings.TypeAd}";
        if (Kind == EAdType.Banner)
        {
            // Read from TypeAd, because Kind has already turned BannerSmart into Banner.
            var isSmart = shown.Settings.TypeAd == EAdType.BannerSmart;
            var size = isSmart ? new Vector2(Screen.Width, SmartBannerHeight) : new(BannerWidth, BannerHeight);
            Object.Rect!.SetSize(size.X, size.Y);
            // With a screen height of 800 and a banner of 50 this gives (50 - 800) / 2 = -375.
            Object.LocalPosition = new(0, (size.Y - Screen.Height) / 2, 0);
        }

        CloseButton.Clicked.Add(Close);
        Object.Active = false;
    }

    public float Size() => Object.Rect!.Height;

    /// <summary>Whether it succeeds is known when it ends.</summary>
    public void Load()
    {
        var random = World.Current.EffectRandom;
        CallBackManager.Instance.AddCallBack(random.Float(AdsTester.LOAD_TIME_MIN, AdsTester.LOAD_TIME_MAX), ProceedLoad);
    }

    public void Show()
    {
        LifeTill = World.Current.Clock.RealTime + AdsTester.GetDuration(Kind);
        // A rewarded advert can be closed early, without reward; other kinds start without the
        // button.
        CloseButton.Object.Active = Kind == EAdType.Rewarded;
        Object.Active = true;
        Object.ToFront();
        unit.OnShowed();
    }

    /// <summary>An advert that was watched to its end rewards.</summary>
    public void Close()
    {
        Object.Active = false;
        // Rewards before OnClosed, which clears the placement of adverts other than banners;
        // listeners can still read it here.
        if (Kind == EAdType.Rewarded && World.Current.Clock.RealTime >= LifeTill)
            unit.OnRewarded();
        unit.OnClosed();
    }

    protected override void Step()
    {
        var left = LifeTill - World.Current.Clock.RealTime;
        StatusText.Text = $"{Object.Name} ({(left > 0 ? $"{left:0.0}s" : "EXPIRED")})";
        if (left > 0)
            return;
        if (Kind == EAdType.Banner)
            Close();
        else
            CloseButton.Object.Active = true;
    }

    private void ProceedLoad()
    {
        // The callback comes seconds after Load, and the card may be gone by then.
        if (IsDestroyed)
            return;
        // A draw above 0.7 fails, so about three loads in ten end here.
        if (World.Current.EffectRandom.Float(0, 1) > AdsTester.LOAD_SUCC_PROBABILITY)
        {
            unit.OnLoadFailed("NO FILL");
            return;
        }

        unit.OnLoaded();
        if (Kind == EAdType.Banner)
            Show();
    }
}
