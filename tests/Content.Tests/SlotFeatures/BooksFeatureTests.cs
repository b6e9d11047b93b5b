using System.Diagnostics;
using Velmarin.Game.App;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Tests;

public sealed class BooksFeatureTests
{
    [Fact]
    public void Speed()
    {
        var watch = Stopwatch.StartNew();
        using var play = new BooksPlay(seed: 1);
        var spins = 0;
        for (var i = 0; i < 20; i++)
            spins += play.PlayFeature();
        TestContext.Current.TestOutputHelper!.WriteLine($"{watch.Elapsed.TotalSeconds} s, {spins} spins, {play.Frames} frames");
        Assert.Fail($"{watch.Elapsed.TotalSeconds} s, {spins} spins, {play.Frames} frames");
    }
}
