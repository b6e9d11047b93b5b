using Velmarin.Rules.Services;

namespace Velmarin.Game.Services;

/// <summary>Holds the server's configuration. Read it at the moment of use: a new one replaces the record as a whole.</summary>
public sealed class ServerModel : Component
{
    /// <summary>None before it is made.</summary>
    public static ServerModel Instance => World.Current.Peek<ServerModel>()!;

    public ServerConfingVO CurrentServerConfig { get; set; } = ServerConfingVO.GetDefaultConfig();
    public Signal SignalServerConfigChanged { get; } = new();

    /// <summary>The defaults, or what the text holds; a damaged text is reported and leaves the defaults.</summary>
    public void InitConfig(string? jsonString)
    {
        CurrentServerConfig = ServerConfingVO.GetDefaultConfig();
        if (string.IsNullOrEmpty(jsonString))
            return;
        if (!SavedJson.TryRead<ServerConfingVO>(jsonString, out var config, out var reason))
        {
            AnalyticsWrapper.TrackException("ServerModel InitConfig:" + reason, trackToCustomChannel: true);
            return;
        }

        if (config is null)
            return;
        config.ServerAdsConfig ??= new();
        CurrentServerConfig = config;
    }

    public void UpdateConfig(string? jsonString)
    {
        InitConfig(jsonString);
        SignalServerConfigChanged.Dispatch();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
