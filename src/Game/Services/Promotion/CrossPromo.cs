using System.Globalization;
using Velmarin.Rules.Player;
using Velmarin.Rules.Services;

namespace Velmarin.Game.Services;

/// <summary>Chooses other games to point to, as the server's configuration allows, and counts how often each was shown.</summary>
public sealed class CrossPromo
{
    public static CrossPromo Instance => World.Current.Get<CrossPromo>();

    private readonly List<CrossPromoAppVO> apps = [];
    private CrossPromoAppVO? active;

    /// <summary>The games to choose from, the first one first.</summary>
    public List<ServerCrossPromoItemVO> m_PossibleItemsFromServer { get; } = [];

    private static UserProfileVo Profile => PlayerProfile.Current;
    private static ServerConfingVO Config => ServerModel.Instance.CurrentServerConfig;

    /// <summary>After a game was shown to its limit, some sessions pass before the next one.</summary>
    public bool CanShowCrossPromo()
    {
        if (!Config.CrossPromoEnabled)
            return false;
        var end = Profile.CrossPromoLastEndSession;
        return (end == 0 || Profile.SessionCounter >= end + Config.CrossPromoMinSessionsAfterReward) && TryToGetNewCrossPromo() is not null;
    }

    /// <summary>The game to be shown next. It counts its showings until the run ends.</summary>
    public CrossPromoAppVO? TryToGetNewCrossPromo()
    {
        CreatePossibleCrossPromoFromServer();
        if (m_PossibleItemsFromServer.Count == 0)
            return active = null;
        var item = m_PossibleItemsFromServer[0];
        active = apps.Find(app => app.PackageName == item.PackageName);
        if (active is null)
            apps.Add(active = CreateCrossPromo(item));
        else
            UpdateLocalVO(active, item);
        return active;
    }

    /// <summary>The game that was chosen last.</summary>
    public CrossPromoAppVO? GetActiveLocalPromo() => active;

    /// <summary>Takes from the configuration what suits this player and wasn't accepted yet, by priority.</summary>
    public void CreatePossibleCrossPromoFromServer()
    {
        m_PossibleItemsFromServer.Clear();
        m_PossibleItemsFromServer.AddRange(Config.CrossPromoItems
            .Where(item => Profile.SessionCounter >= item.StartFromSession && IsAllowedCountry(item.AllowedCountries)
                && !apps.Exists(app => app.InstallAccepted && app.PackageName == item.PackageName))
            .OrderBy(item => item.Priority));
    }

    /// <summary>Never: no game can tell here whether another one was installed.</summary>
    public static bool TryToGetReward() => false;

    public static CrossPromoAppVO CreateCrossPromo(ServerCrossPromoItemVO item)
    {
        var app = new CrossPromoAppVO { PackageName = item.PackageName };
        UpdateLocalVO(app, item);
        return app;
    }

    public static void UpdateLocalVO(CrossPromoAppVO app, ServerCrossPromoItemVO item)
    {
        (app.LastServerReward, app.LastServerPictureURL, app.UrlCustomLink) = (item.Reward, item.UrlPicture, item.UrlCustomLink);
        (app.AllowedCountries, app.Priority) = (item.AllowedCountries, item.Priority);
    }

    /// <summary>The list names languages, as "German"; an empty one allows all.</summary>
    public static bool IsAllowedCountry(List<string> allowedCountries)
    {
        var culture = CultureInfo.CurrentUICulture;
        return allowedCountries.Count == 0 || allowedCountries.Contains((culture.IsNeutralCulture ? culture : culture.Parent).EnglishName);
    }

    public static void TrackShowCross(CrossPromoAppVO? app)
    {
        if (app is null)
            return;
        app.Impressions++;
        if (Config.CrossPromoItems.Find(item => item.PackageName == app.PackageName) is { } item && app.Impressions >= item.MaxImpressions)
            Profile.CrossPromoLastEndSession = Profile.SessionCounter;
        AnalyticsWrapper.TrackCrossPromo(app.PackageName, "impresion", app.Impressions);
        PlayerProfile.MarkChanged();
    }
}

/// <summary>A game that is being promoted. It lives for one run.</summary>
public sealed class CrossPromoAppVO
{
    public string PackageName { get; init; } = "";

    /// <summary>Empty: the store's page.</summary>
    public string UrlCustomLink { get; set; } = "";
    public int Impressions { get; set; }
    public int LastServerReward { get; set; }
    public string LastServerPictureURL { get; set; } = "";
    public bool InstallAccepted { get; set; }
    public int Priority { get; set; }
    public List<string> AllowedCountries { get; set; } = [];
}
