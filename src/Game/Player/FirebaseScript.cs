using Velmarin.Game.Services;

namespace Velmarin.Game.Player;

/// <summary>The client of the hosted back end. The game takes its configuration from there.</summary>
public sealed class FirebaseScript : Component
{
    /// <summary>None before it is made.</summary>
    public static FirebaseScript? Instance => World.Current.Peek<FirebaseScript>();

    /// <summary>The signed-in user's id. Nobody signs in by himself.</summary>
    public string? User { get; internal set; }

    private static IBackend Backend => World.Current.Outside.Backend;

    /// <summary>The game runs on the defaults until the server has answered.</summary>
    public void InitializeRemoteConfig()
    {
        ServerModel.Instance.InitConfig(null);
        FetchData();
    }

    /// <summary>Asks for the configuration anew. Without an answer the present one stays.</summary>
    public void FetchData() => Backend.FetchConfig(answer =>
    {
        if (answer.Success)
            ServerModel.Instance?.UpdateConfig(answer.Text); // the game may be gone by then
        else
            Report("FetchComplete", answer.Error);
    });

    public void SignOut()
    {
        AnalyticsWrapper.TrackDebug($"{nameof(FirebaseScript)}/{nameof(SignOut)}");
        Backend.SignOut();
        if (User is null)
            return;
        AnalyticsWrapper.TrackDebug($"{nameof(FirebaseScript)}/{nameof(SignOut)}/Signed out: {User}");
        User = null;
        UserModel.Instance.LogOutComplete();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    private static void Report(string operation, string? error) => AnalyticsWrapper.TrackException($"{nameof(FirebaseScript)}/{operation}/ error: {error}");
}
