/*
 * Answers, for each advert type, whether it may be loaded and whether it may be shown.
 * AdsExtensionSlots first asks whether the player may get the type at all, then works out a lock
 * status from the balance table's rule, the stored country, the clock, the level and the session
 * count. Nothing is cached, so a later call can move from PreloadOnly to Allowed.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Later.Services;

public enum EAdTypeLockStatus
{
    Allowed = 0,

    /// <summary>May be loaded, but not shown yet.</summary>
    PreloadOnly = 1,
    Disabled = 2,
}

/// <summary>Decides which adverts may be loaded and shown.</summary>
public abstract class AdsExtension
{
    public abstract bool CanShowAd(EAdType type);

    /// <summary>May be loaded.</summary>
    public abstract bool IsAdEnabled(EAdType type);
}

/// <summary>Allows everything.</summary>
public sealed class AdsExtensionDefault : AdsExtension
{
    public override bool CanShowAd(EAdType type) => true;
    public override bool IsAdEnabled(EAdType type) => true;
}

/// <summary>Follows the balance table. Who has paid sees only adverts that reward.</summary>
public sealed class AdsExtensionSlots : AdsExtension
{
    /// <summary>
    /// The wait in TimeFromStartEnabled counts from here: made at 100 with a wait of 30, the type
    /// isn't Allowed before 130.
    /// </summary>
    private readonly double m_InitTime = World.Current.Clock.Time;

    /// <summary>None while the player's country isn't known.</summary>
    public static string? UserCountryCode() => PlayerProfile.Current.CountryCode;

    public static bool IsPayer() => PlayerProfile.Current.ProductsOwnedList.Count > 0;

    /// <summary>Keeps where the player is.</summary>
    public static void OnGeoIpCompleted(GeoIpVo place)
    {
        PlayerProfile.Current.CountryCode = place.country_code;
        PlayerProfile.MarkChanged();
    }

    public EAdTypeLockStatus AdGroupLockStatus(EAdType type)
    {
        if (!AllDefinitions.Advertisements.AD_ENABLED.TryGetValue(type, out var rule))
            return EAdTypeLockStatus.Disabled;
        // Null and empty count alike as unknown. This must precede the country rule, so that
        // loading can go on until the country arrives.
        if (UserCountryCode() is not { Length: > 0 } country)
            return EAdTypeLockStatus.PreloadOnly;
        if (!rule.IsAllowed(country))
            return EAdTypeLockStatus.Disabled;
        // Any one unmet threshold holds the advert back. Reaching a threshold exactly is enough:
        // level 5 passes a LevelEnabled of 5.
        return World.Current.Clock.Time < m_InitTime + rule.TimeFromStartEnabled
            || ProfileHelper.GetPlayerLevel() < rule.LevelEnabled
            || PlayerProfile.Current.SessionCounter < rule.SessionEnabled
            ? EAdTypeLockStatus.PreloadOnly
            : EAdTypeLockStatus.Allowed;
    }

    public override bool CanShowAd(EAdType type) => IsForPlayer(type) && AdGroupLockStatus(type) == EAdTypeLockStatus.Allowed;

    public override bool IsAdEnabled(EAdType type) => IsForPlayer(type) && AdGroupLockStatus(type) != EAdTypeLockStatus.Disabled;

    private static bool IsForPlayer(EAdType type) => type == EAdType.Rewarded || !IsPayer();
}
