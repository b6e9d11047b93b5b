using Velmarin.Rules.Balance;

namespace Velmarin.Later.Services;

/// <summary>What happens to adverts: the kind, and the placement.</summary>
public sealed class AdsEvents
{
    /// <summary>An advert was asked for.</summary>
    public Signal<EAdType, string> OnAdShow { get; } = new();

    /// <summary>It would have fitted by the clock alone.</summary>
    public Signal<EAdType, string> OnAdBenchmarkVirtual { get; } = new();

    /// <summary>It would have fitted by the rules of the placement too.</summary>
    public Signal<EAdType, string> OnAdBenchmarkReal { get; } = new();

    /// <summary>It has opened.</summary>
    public Signal<EAdType, string> OnAdShowed { get; } = new();

    /// <summary>It has closed.</summary>
    public Signal<EAdType, string> OnAdShown { get; } = new();

    public Signal<AdUnit> OnAdRewarded { get; } = new();
}
