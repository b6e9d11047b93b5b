namespace Velmarin.Platform.Tests;

public sealed class StandInTests : IDisposable
{
    private readonly Driver driver = new();
    private readonly List<string> told = [];

    private StandIns StandIns => driver.World.Outside.StandIns!;

    public void Dispose() => driver.Dispose();

    /// <summary>
    /// The last column is the row of events joined by spaces. A watched rewarded advert earns its
    /// reward under Succeed but not under Refuse, where it still opens and closes. Silent tells
    /// nothing, and joining an empty list gives the empty text.
    /// </summary>
    [Theory]
    [InlineData(Mood.Succeed, AdvertKind.Rewarded, true, "Shown Rewarded Closed")]
    [InlineData(Mood.Succeed, AdvertKind.Rewarded, false, "Shown Closed")]
    [InlineData(Mood.Succeed, AdvertKind.Interstitial, true, "Shown Closed")]
    [InlineData(Mood.Succeed, AdvertKind.Banner, true, "Failed")]
    [InlineData(Mood.Refuse, AdvertKind.Rewarded, true, "Shown Closed")]
    [InlineData(Mood.Fail, AdvertKind.Rewarded, true, "Failed")]
    [InlineData(Mood.Silent, AdvertKind.Rewarded, true, "")]
    public void Adverts_tell_their_course(Mood mood, AdvertKind kind, bool watches, string expected)
    {
        StandIns.Dialogs = new SetDialogs { WatchesToTheEnd = watches };
        StandIns.Adverts.Mood = mood;
        StandIns.Adverts.Happened = (_, what) => told.Add($"{what}");
        StandIns.Adverts.Show(kind, "");
        // Show itself must not call back: a caller can finish its own work before the first event
        // arrives.
        Assert.Empty(told);
        driver.Run(5);
        Assert.Equal(expected, string.Join(' ', told));
        // Readiness is asked for the rewarded kind whatever kind the row showed, so the banner row
        // expects true although its own advert failed.
        Assert.Equal(mood != Mood.Fail, StandIns.Adverts.IsReady(AdvertKind.Rewarded));
    }

    [Fact]
    public void The_attribution_comes_once_and_later()
    {
        StandIns.Adverts.Attributed = _ => told.Add("once");
        Assert.Empty(told);
        driver.Run(2);
        // The new handler replaces the first after the attribution was delivered; a second
        // delivery would show up as "twice".
        StandIns.Adverts.Attributed = _ => told.Add("twice");
        driver.Run(2);
        Assert.Equal(["once"], told);
    }

    [Fact]
    public void Notices_come_when_due_unless_cancelled_or_replaced()
    {
        var notices = StandIns.Notifications;
        notices.Due = notice => told.Add(notice.Title);
        notices.Schedule(1, 7200, "replaced", "", "wheel");
        // The same number, 1, is scheduled again, so this title and time take the place of the
        // earlier ones.
        notices.Schedule(1, 3600, "wheel", "", "wheel");
        notices.Schedule(2, 3600, "cancelled", "", "coin");
        notices.Schedule(3, 9000, "later", "", "coin");
        notices.Cancel(2);
        // Cancelling a number that was not scheduled has to pass without an exception.
        notices.Cancel(99);
        // 59 minutes are 3540 s, and the frames after them add too little to reach 3600.
        driver.Skip(TimeSpan.FromMinutes(59)).Run(2);
        Assert.Empty(told);
        // The clock now stands a little past 7140 s: beyond 3600, where "wheel" is due, and short
        // of 9000, where "later" is.
        driver.Skip(TimeSpan.FromHours(1)).Run(2);
        Assert.Equal(["wheel"], told);
    }

    [Fact]
    public void Rewards_are_closed_until_allowed()
    {
        var cash = StandIns.RewardCash;
        // Both callbacks note the status at the moment they run, so told shows how the attempt
        // ended whichever of the two was called.
        void Open() => cash.Open(new RewardInfo("", "", null), () => told.Add($"{cash.Status}"), _ => told.Add($"{cash.Status}"));
        Open();
        driver.Run();
        Assert.False(cash.Decide("PayPal", "BigWinPP").Granted);
        cash.IsAllowed = true;
        Open();
        Assert.Equal(RewardStatus.Opening, cash.Status);
        driver.Run();
        Assert.Equal(["Closed", "Open"], told);

        cash.Pick = RewardPick.Advert;
        var decision = cash.Decide("PayPal", "BigWinPP");
        // A granted decision pays nothing by itself; the balance stays 0 until Collect is called
        // with it.
        Assert.Equal((true, RewardPick.Advert, 0f), (decision.Granted, decision.Pick, cash.Cash("PayPal")));
        cash.Collect(decision);
        // The amount goes to the account that the decision was made for, and the other one is
        // untouched.
        Assert.Equal((decision.Amount, 0f), (cash.Cash("PayPal"), cash.Cash("Amazon")));
    }

    /// <summary>
    /// An address needs the https scheme and must carry no user name before the host. A bare host,
    /// a file path, something like a command line option and an empty text are refused.
    /// </summary>
    [Theory]
    [InlineData("https://example.com/terms?a=1", true)]
    [InlineData("http://example.com", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("example.com", false)]
    [InlineData("https://user@example.com", false)]
    [InlineData("--help", false)]
    [InlineData("", false)]
    public void Only_secure_addresses_are_opened(string url, bool opened) => Assert.Equal(opened, StandIns.Desktop.OpenUrl(url));

    [Fact]
    public void Analytics_keep_no_tokens_and_accounts()
    {
        StandIns.Analytics.Log("real_payment", [new("purchase_token", "abc-1"), new("grossAmount", 4.99), new("coins", 5L), new("text", "a \"b\"")]);
        // The comparison takes the end of the line, so what stands before the event may vary. The
        // token's value is replaced while its key stays, numbers are written without quotes, and
        // quotes inside a text are escaped.
        Assert.EndsWith(
            """
            "event":"real_payment","values":{"purchase_token":"(hidden)","grossAmount":4.99,"coins":5,"text":"a \"b\""}}
            """,
            Assert.Single(StandIns.Analytics.Recent),
            StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_back_end_keeps_records_by_checked_paths(bool onDisk)
    {
        using var folder = new TestFolder();
        using var standIns = new StandIns(onDisk ? folder.Folders : null);
        var backend = standIns.Backend;
        // A success without text is noted as "-", which keeps it apart from a refusal.
        void Tell(Answer answer) => told.Add(answer.Success ? answer.Text ?? "-" : "refused");
        backend.Write("users/ä b", "{\"a\":1}", Tell);
        backend.Read("users/ä b", Tell);
        // Writing null removes the record: the read after it succeeds but has no text.
        backend.Write("users/ä b", null, Tell);
        backend.Read("users/ä b", Tell);
        driver.Run(5);
        Assert.Equal(["-", "{\"a\":1}", "-", "-"], told);

        told.Clear();
        // The accepted path above has two parts and may hold a space and a letter outside ASCII.
        // Refused here are a single part, an empty second part, three parts, dots and brackets.
        foreach (var path in new[] { "users", "users/../x", "users/", "users/a.b", "users/a/b", "users/[1]" })
            backend.Write(path, "1", Tell);
        backend.Mood = Mood.Succeed;
        driver.Run(5);
        Assert.Equal(Enumerable.Repeat("refused", 6), told);
    }
}
