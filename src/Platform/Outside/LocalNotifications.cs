/*
 * Keeps planned notices in the settings and shows each one when its time has come. Schedule and
 * Cancel change the list and save it, and Frame, called once a frame, takes out what is due and
 * hands it to Show. The list is loaded at its first use through All, which drops whatever came due
 * between runs. Times are UTC ticks of the world's clock, so they stay valid in a later run.
 */
namespace Velmarin.Platform;

/// <summary>Notices for the window, and for the desktop while the window is not in front.</summary>
public sealed class LocalNotifications : INotifications
{
    private const string Key = Settings.OutsidePrefix + "notices";
    private const string OffKey = Settings.OutsidePrefix + "notices-off";

    private readonly Action<Notice>? onDesktop;
    private List<Planned>? planned;

    internal LocalNotifications(Action<Notice>? onDesktop) => this.onDesktop = onDesktop;

    /// <summary>Anything but success shows nothing.</summary>
    public Mood Mood { get; set; }

    public Action<Notice>? Due { get; set; }

    public bool Enabled
    {
        // Stored the other way round: 0 means on, 1 means off.
        get => World.Current.Storage.Settings.Int(OffKey) == 0;
        set => World.Current.Storage.Settings.Set(OffKey, value ? 0 : 1);
    }

    private List<Planned> All => planned ??= Load();

    public void Schedule(int id, double after, string title, string text, string category)
    {
        // Keeps each id at most once in the list, so scheduling again moves the notice instead of
        // doubling it.
        All.RemoveAll(notice => notice.Id == id);
        // The clamp turns a negative delay into "due at the next frame" and keeps the sum in
        // range: 1e9 seconds are 1e16 ticks, about 31 years, far below the limit of a long.
        var time = Now + (long)(Math.Clamp(after, 0, 1e9) * TimeSpan.TicksPerSecond);
        All.Add(new Planned { Id = id, Time = time, Title = title, Text = text, Category = category });
        Save();
    }

    public void Cancel(int id)
    {
        if (All.RemoveAll(notice => notice.Id == id) > 0)
            Save();
    }

    /// <summary>Once a frame.</summary>
    internal void Frame()
    {
        if (All.Count == 0)
            return;
        var now = Now;
        for (var i = 0; i < All.Count; i++)
        {
            if (All[i].Time > now)
                continue;
            var due = All[i];
            // The next notice moves into the freed place, so the index steps back. With two due,
            // both are taken at index 0.
            All.RemoveAt(i--);
            // Saved before it is shown, so a notice does not come twice. It is gone even when the
            // mood or the player's switch keeps it from being shown: it is dropped, not put off.
            Save();
            if (Mood == Mood.Succeed && Enabled)
                Show(new Notice(due.Id, due.Title, due.Text, due.Category));
        }
    }

    private static long Now => World.Current.Clock.UtcNow.Ticks;

    private void Show(Notice notice)
    {
        // The desktop gets it only without focus; Due gets it either way, a frame later.
        if (!World.Current.HasFocus)
            onDesktop?.Invoke(notice);
        StandIns.Later(() => Due?.Invoke(notice));
    }

    // What came due while the game was closed is old news: the lobby shows it anyway.
    private static List<Planned> Load()
    {
        var all = World.Current.Storage.Settings.Load<List<Planned>>(Key) ?? [];
        // The same limit as in Frame: a time equal to now counts as due.
        all.RemoveAll(notice => notice.Time <= Now);
        return all;
    }

    private void Save() => World.Current.Storage.Settings.Save(Key, All);

    private sealed class Planned
    {
        public int Id;
        public long Time;
        public string Title = "";
        public string Text = "";
        public string Category = "";
    }
}
