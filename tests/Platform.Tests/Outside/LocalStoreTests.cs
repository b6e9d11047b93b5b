namespace Velmarin.Platform.Tests;

public sealed class LocalStoreTests
{
    private static readonly StoreItem[] Items = [new("coins", 4.99)];
    private readonly List<string> told = [];

    [Theory]
    [InlineData(Mood.Succeed, true, "coins", "sold 1;COINS")]
    [InlineData(Mood.Succeed, false, "coins", "Cancelled 1;COINS")]
    [InlineData(Mood.Succeed, true, "unknown", "Unavailable 1;COINS")]
    [InlineData(Mood.Refuse, true, "coins", "Declined 1;COINS")]
    [InlineData(Mood.Fail, true, "coins", "Unknown 1;COINS")]
    [InlineData(Mood.Silent, true, "coins", null)]
    public void Each_mood_ends_a_purchase_in_its_way(Mood mood, bool yes, string id, string? expected)
    {
        using var driver = new Driver();
        var standIns = Open(driver, finishes: true);
        standIns.Dialogs = new SetDialogs { Buys = yes };
        Assert.Equal("$4.99", standIns.Store.Find("coins")!.PriceText);

        // Set after Open, which leaves the mood at Succeed.
        standIns.Store.Mood = mood;
        standIns.Store.Buy(id, "1;COINS");
        Assert.Empty(told); // never inside the call
        driver.Run(5);
        Assert.Equal(expected is null ? [] : [expected], told);
    }

    [Fact]
    public void An_unfinished_purchase_comes_again_at_the_next_start()
    {
        using var folder = new TestFolder();
        Driver Start() => new(seams => seams with { Data = folder.Folders, Outside = new StandIns().Services });
        using (var driver = Start())
        {
            Open(driver, finishes: false).Store.Buy("coins", "COINS");
            driver.Run(5);
            driver.World.Storage.Settings.DeleteAll(); // a new profile does not cost the purchase
        }

        // The list lives through all starts: the first sale makes 1, the repeat 2, and it stays 2
        // because the repeat was finished.
        foreach (var expected in new[] { 2, 2 }) // once more, then it is finished
        {
            using var driver = Start();
            Open(driver, finishes: true);
            driver.Run(5);
            Assert.Equal(expected, told.Count(what => what == "sold COINS"));
        }
    }

    private StandIns Open(Driver driver, bool finishes)
    {
        var store = driver.World.Outside.StandIns!.Store;
        store.Completed = purchase =>
        {
            told.Add($"sold {purchase.Payload}");
            // The return value tells the store whether the purchase is done; false makes it come
            // again at the next start.
            return finishes;
        };
        store.Failed = (purchase, reason) => told.Add($"{reason} {purchase.Payload}");
        var opened = new List<bool>();
        // The failed attempt comes first to show that the store can still be opened afterwards.
        store.Mood = Mood.Fail;
        store.Open(Items, answer => opened.Add(answer.Success));
        driver.Run();
        store.Mood = Mood.Succeed;
        store.Open(Items, answer => opened.Add(answer.Success));
        driver.Run();
        Assert.Equal([false, true], opened);
        return driver.World.Outside.StandIns!;
    }
}
