/*
 * Takes saved state through a round trip: a pending win in the settings, records in files, values
 * by key, and packed text. The storage tests write through the driver's world and read through
 * static helpers, so the driver must exist before a helper is called. It is made anew for each
 * test and disposed afterwards.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tests.Foundation;

public sealed class CrashTests : IDisposable
{
    private readonly Driver driver = new();

    public void Dispose() => driver.Dispose();

    [Theory]
    [InlineData(null, 0)]
    [InlineData("""{"c":1000,"v":500}""", 1500)]
    [InlineData("""{"c":1000,"v":""", 0)] // cut off
    [InlineData("""{"c":1000,"v":0}""", 0)]
    public void A_pending_win_is_found_again(string? text, long balance)
    {
        if (text is not null)
            driver.World.Storage.Settings.Set("crs", text);
        // Text that is cut off must give false, not an exception, and so must a record whose v is
        // 0 even though c is 1000.
        Assert.Equal(balance > 0, CrashProtection.CheckSpin(out var data));
        if (balance > 0)
            Assert.Equal(balance, data.c + data.v);
    }

    [Fact]
    public void Records_by_save_id()
    {
        Assert.Equal(0, LocalStorage.Load<int>("counter"));
        LocalStorage.Save(7, "counter");
        // A file LocalStorage did not write: ClearAll must take the "counter" record and leave
        // this one.
        driver.World.Storage.Files.Write("other.dat", "x");
        Assert.Equal(7, LocalStorage.Load<int>("counter"));
        LocalStorage.ClearAll();
        Assert.Equal(["other.dat"], driver.World.Storage.Files.Names);

        SimpleLocalStorage.Set("State", new TimeObject { _time = 2 });
        // Unlike ClearAll this empties the files entirely, yet "State" outlives it.
        LocalStorage.ClearAllREFACTORING();
        Assert.Empty(driver.World.Storage.Files.Names);
        Assert.Equal(2, SimpleLocalStorage.Get<TimeObject>("State")?._time);
        Assert.Null(SimpleLocalStorage.Get<TimeObject>("None"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("spin 5 – čaj")]
    public void Packed_texts_come_back(string text)
    {
        var packed = ZipHelper.Compress(text, 9);
        Assert.StartsWith(text.Length > 0 ? "eN" : "", packed);
        Assert.Equal(text, ZipHelper.UncompressString(packed));
        // Seventeen bytes make two whole longs of eight; the ninth byte of a third is missing the
        // rest, so the trailing 9 is dropped.
        Assert.Equal([1L, 2L], ZipHelper.ToListOf([1, 0, 0, 0, 0, 0, 0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 9], BitConverter.ToInt64));
    }
}
