namespace Velmarin.Desktop.Shots;

/// <summary>All scenarios. Each subsystem lists its own in a file beside this one and adds a line here.</summary>
internal static class ShotList
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        .. StartShots.All,
        .. LobbyShots.All,
        .. WheelShots.All,
        .. FoundationShots.All,
        .. GalleryShots.All,
        .. ServiceShots.All,
        .. MachineShots.All,
        .. FeatureShots.All,
        .. PayTableShots.All,
        .. TigersShots.All,
        .. JackpotShots.All,
        .. AphroditeShots.All,
        .. FreeSpinsShots.All,
        .. BonusShots.All,
        .. EventShots.All,
        .. SystemPopupShots.All,
        .. FirstPlayShots.All,
        .. VipShots.All,
        .. CityShots.All,
        .. ShopShots.All,
        .. PiggyShots.All,
        .. TournamentShots.All,
        .. OfferShots.All,
        .. CashoutShots.All,
    ];

    /// <summary>Those whose names begin with one of the given ones; all without any.</summary>
    public static IReadOnlyList<Shot> Find(IReadOnlyList<string> names)
    {
        foreach (var name in names)
        {
            if (!All.Any(shot => shot.Name.StartsWith(name, StringComparison.Ordinal)))
                throw new StartException($"No scenario begins with '{name}'.");
        }

        return names.Count == 0 ? All : [.. All.Where(shot => names.Any(name => shot.Name.StartsWith(name, StringComparison.Ordinal)))];
    }
}
