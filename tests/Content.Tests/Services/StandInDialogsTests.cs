/*
 * Plays the dialogs that stand in for store, adverts and notifications, with taps, the back key
 * and objects destroyed from outside. The constructor adds them to the driver's world; the tests
 * then call the outside services and count the answers that come back. The rule behind the first
 * half is that a request gets one final answer, whichever way its dialog goes. The second half
 * covers notices and the closing question, and makes the disk fail by putting folders where files
 * have to be written. Those tests use a player of their own, with a real folder for its data.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Content.Tests.Services;

/// <summary>The player's side of store, adverts and notices, played by taps.</summary>
public sealed class StandInDialogsTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });

    public StandInDialogsTests() => StandInDialogs.AddTo(driver.World);

    public void Dispose() => driver.Dispose();

    [Theory]
    [InlineData("Buy", true)]
    [InlineData("Cancel", false)]
    [InlineData("Close", false)]
    [InlineData("the back key", false)]
    [InlineData("destroyed from outside", false)]
    public void A_purchase_is_answered_once(string way, bool bought)
    {
        var (store, sold, failed) = (driver.World.Outside.Store, 0, 0);
        store.Completed = _ => ++sold > 0;
        // Another reason than a cancelled purchase counts 100, so it can't pass for the one
        // failure expected.
        store.Failed = (_, reason) => failed += reason == StoreFailure.Cancelled ? 1 : 100;
        store.Open([new("coins", 4.99)], _ => { });
        driver.Run(2);
        store.Buy("coins", "");
        driver.WaitFor("PurchaseDialog");
        Assert.Contains("Buy for $4.99?", driver.Texts());
        driver.RunSeconds(1);

        if (way == "the back key")
            driver.Back();
        else if (way == "destroyed from outside")
            driver.Object("PurchaseDialog").Destroy();
        else
        {
            // The place is kept, not the object, because the dialog may already be going when the
            // second tap lands.
            var button = driver.Object(way).Middle;
            driver.Tap(button).Tap(button); // a second tap changes nothing
        }

        driver.RunSeconds(1);

        Assert.Equal(bought ? (1, 0) : (0, 1), (sold, failed));
        Assert.Null(driver.Find("PurchaseDialog"));
    }

    [Theory]
    [InlineData(AdvertKind.Rewarded, true, new[] { AdvertEvent.Shown, AdvertEvent.Rewarded, AdvertEvent.Closed })]
    [InlineData(AdvertKind.Interstitial, true, new[] { AdvertEvent.Shown, AdvertEvent.Closed })]
    [InlineData(AdvertKind.Rewarded, false, new[] { AdvertEvent.Shown, AdvertEvent.Closed })]
    public void An_advert_always_reports_its_end(AdvertKind kind, bool watched, AdvertEvent[] expected)
    {
        var (adverts, events) = (driver.World.Outside.Adverts, new List<AdvertEvent>());
        adverts.Happened = (_, what) => events.Add(what);
        // With the game's time at a standstill, the advert's five seconds must run on a clock that
        // isn't scaled.
        driver.World.Clock.Scale = 0; // the game may stand still meanwhile
        adverts.Show(kind, "tests");
        driver.WaitFor("AdvertCard");
        // The cross is missing at first and is there after 5.1 seconds.
        Assert.Null(driver.Find("AdvertCard/Close"));
        if (watched)
            driver.RunSeconds(5.1).Tap("AdvertCard/Close");
        else
            driver.Object("AdvertCard").Destroy();
        var reached = 0; // by further fast taps on the cross, which were not meant for what lies below
        for (var i = 0; i < 3; i++)
        {
            // Pressed stays false if something took the press. After the cross all three fast taps
            // are held back; after a destroyed card, which nobody tapped, all three get through.
            driver.Press(driver.World.Input.Position).Run();
            reached += driver.World.Input.Pressed ? 1 : 0;
            driver.Release(driver.World.Input.Position);
        }

        Assert.Equal(expected, events);
        // The next advert is ready right after the end of this one.
        Assert.True(adverts.IsReady(kind));
        Assert.Equal(watched ? 0 : 3, reached);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    public void The_button_leaves_an_advert_once_its_time_is_over(double tapAfter)
    {
        var (adverts, events) = (driver.World.Outside.Adverts, new List<AdvertEvent>());
        adverts.Happened = (_, what) => events.Add(what);
        adverts.Show(AdvertKind.Rewarded, "tests");
        driver.WaitFor("AdvertCard");
        // A tap after 1 second leads away early, and the card goes when its time is up within the
        // 5 seconds that follow. A tap after 6 seconds comes when the time is over already.
        driver.RunSeconds(tapAfter).Tap("AdvertCard/Continue").RunSeconds(5);

        Assert.Null(driver.Find("AdvertCard"));
        // Sorted, because the place of Clicked among the others isn't what counts here. Each event
        // must come once, and Closed last.
        Assert.Equal([AdvertEvent.Shown, AdvertEvent.Clicked, AdvertEvent.Rewarded, AdvertEvent.Closed], events.Order());
        Assert.Equal(AdvertEvent.Closed, events[^1]);
    }

    [Fact]
    public void Notices_of_one_moment_come_one_after_another()
    {
        // Both are due after one second, yet the second waits until the first is tapped away. Left
        // alone, it goes by itself within the next eight seconds.
        driver.World.Outside.Notifications.Schedule(1, 1, "First", "", "wheel");
        driver.World.Outside.Notifications.Schedule(2, 1, "Second", "", "unknown");
        driver.RunSeconds(2);
        Assert.Contains("First", driver.Texts());
        Assert.DoesNotContain("Second", driver.Texts());

        driver.Tap("Notice").RunSeconds(1);
        Assert.Contains("Second", driver.Texts());

        driver.RunSeconds(7);
        Assert.Null(driver.Find("Notice"));
    }

    [Fact]
    public void A_disk_that_refuses_to_store_is_told_once()
    {
        using var folder = new TestFolder();
        using var player = new Driver(seams => seams with { Catalogue = GameContent.Catalogue, Data = folder.Folders });
        player.Expect("The disk refuses to store");
        StandInDialogs.AddTo(player.World);
        player.RunSeconds(1);
        Assert.Null(player.Find("Notice"));

        // A single file costs no coins.
        var storage = player.World.Storage;
        Directory.CreateDirectory(folder.File("records/a.txt~")); // in the way of each write
        storage.Files.Write("a.txt", "1");
        Assert.False(storage.Flush());
        player.RunSeconds(1);
        Assert.Contains("Not everything is saved", player.Texts());
        // This screen stays open to the end of the test, so its text has to follow the state of
        // the disk.
        player.World.Resources.Load<Template>(ScreenPaths.ExitGame)!.Create();
        Assert.Contains("Your coins are safe, and will be waiting for you.", player.Run().Texts());
        player.RunSeconds(7);

        Directory.CreateDirectory(folder.File("settings.db.last")); // a folder that can't be deleted as the copy
        storage.Settings.DeleteAll();
        // Now the settings fail, where before it was a single file. That is the graver case and
        // gets a notice of its own, although one was shown before.
        Assert.False(storage.Flush());
        player.RunSeconds(1);
        Assert.Contains("Progress isn't saved", player.Texts());

        storage.Settings.Set("a", 2);
        // The same failure again must stay silent: after the first notice has run out, none may
        // have followed it.
        Assert.False(storage.Flush());
        player.RunSeconds(7);
        Assert.Null(player.Find("Notice"));

        // Nor does the last question promise what isn't so, as long as it isn't.
        Assert.Contains(player.Texts(), text => text.StartsWith("Nothing is being saved", StringComparison.Ordinal));
        Directory.Delete(folder.File("settings.db.last"));
        Directory.Delete(folder.File("records/a.txt~"));
        // With both folders gone the write succeeds, and the open screen promises safe coins again
        // from the next frame on.
        Assert.True(storage.Flush());
        Assert.Contains("Your coins are safe, and will be waiting for you.", player.Run().Texts());
    }

    [Fact]
    public void Closing_the_window_asks_once_while_nothing_can_be_saved()
    {
        using var folder = new TestFolder();
        using var player = new Driver(seams => seams with { Catalogue = GameContent.Catalogue, Data = folder.Folders });
        player.Expect("The disk refuses to store");
        StandInDialogs.AddTo(player.World);
        Directory.CreateDirectory(folder.File("settings.db.last")); // a folder that can't be deleted as the copy
        player.World.Storage.Settings.DeleteAll();
        Assert.False(player.World.Storage.Flush());
        // The question must come up, and take taps, above an advert that is still running.
        player.World.Outside.Adverts.Show(AdvertKind.Rewarded, "tests"); // whatever covers the game
        player.WaitFor("AdvertCard");

        player.World.Close();
        player.RunSeconds(1);
        Assert.Contains(player.Texts(), text => text.StartsWith("Nothing is being saved", StringComparison.Ordinal));
        player.Tap("Closing/Panel/No").RunSeconds(1);
        Assert.Null(player.Find("Closing"));

        player.World.Close();
        // Two requests in the same moment count as one and bring up the question. A further one,
        // while the question has been on show for a second, is taken as the answer and ends the
        // game.
        player.World.Close(); // a double click
        player.RunSeconds(1);
        Assert.False(player.World.HasEnded);
        player.World.Close();
        player.Run();
        Assert.True(player.World.HasEnded);
    }
}
