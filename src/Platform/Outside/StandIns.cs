namespace Velmarin.Platform;

/// <summary>How a stand-in behaves: as hoped, with a clear no, with a fault, or without ever answering.</summary>
public enum Mood { Succeed, Refuse, Fail, Silent }

/// <summary>Local stand-ins for all outside services: no real money, no network.</summary>
public sealed class StandIns : IDisposable
{
    /// <summary>Without folders nothing leaves the process: no file, no desktop notice, no browser.</summary>
    public StandIns(DataFolders? folders = null)
    {
        Store = new LocalStore(this);
        Adverts = new LocalAdverts(this);
        Notifications = new LocalNotifications(folders is null ? null : DesktopNotice.Show);
        Analytics = new LocalAnalytics(folders?.Logs);
        Backend = new LocalBackend(folders?.Data);
        Desktop = new LocalDesktop(isReal: folders is not null);
        Services = new OutsideServices
        {
            Store = Store,
            Adverts = Adverts,
            Notifications = Notifications,
            Analytics = Analytics,
            Backend = Backend,
            RewardCash = RewardCash,
            Review = Review,
            Desktop = Desktop,
            StandIns = this,
        };
    }

    /// <summary>For the world's seams.</summary>
    public OutsideServices Services { get; }
    public LocalStore Store { get; }
    public LocalAdverts Adverts { get; }
    public LocalNotifications Notifications { get; }
    public LocalAnalytics Analytics { get; }
    public LocalBackend Backend { get; }
    public LocalRewardCash RewardCash { get; } = new();
    public LocalReview Review { get; } = new();
    public LocalDesktop Desktop { get; }

    /// <summary>What the player is asked and shown. The game puts its own screens here.</summary>
    public IStandInDialogs Dialogs { get; set; } = new SetDialogs();

    public void Dispose() => Analytics.Dispose();

    /// <summary>Answers at the start of the next frame.</summary>
    internal static void Later(Action answer) => World.Current.Jobs.Deliver(answer);
}
