/*
 * Checks the ServiceLocator's rules for registering and waiting, and the text that Log builds from
 * mixed arguments. Services are kept under their interface type, so the test brings its own
 * IGreeter and a bare Greeter. The log test starts a second driver whose sink collects the lines.
 */
using Velmarin.Later.Foundation;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Tests.Foundation;

public sealed class LocatorAndLogTests : IDisposable
{
    private readonly Driver driver = new();

    private interface IGreeter : ServiceLocator.IService;

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Who_asks_early_hears_of_the_provider_once()
    {
        var heard = new List<IGreeter>();
        // Nothing is registered yet, so this answers null and leaves the callback waiting, while
        // Get throws.
        Assert.Null(ServiceLocator.TryGet<IGreeter>(heard.Add));
        Assert.Throws<InvalidOperationException>(ServiceLocator.Get<IGreeter>);
        var (plain, better) = (new Greeter(), new Greeter());
        ServiceLocator.RegisterInstance<IGreeter>(plain);
        Assert.Throws<InvalidOperationException>(() => ServiceLocator.RegisterInstance<IGreeter>(better));
        // Overriding is the one way to replace a provider. A plain registration afterwards neither
        // throws nor takes effect, so better stays.
        ServiceLocator.RegisterInstance<IGreeter>(better, overriden: true);
        ServiceLocator.RegisterInstance<IGreeter>(plain);
        Assert.Same(better, ServiceLocator.Get<IGreeter>());
        // The waiting callback was used up by the first registration and doesn't hear of the
        // override.
        Assert.Same(plain, Assert.Single(heard));
        ServiceLocator.UnregisterInstance<IGreeter>();
        Assert.Null(ServiceLocator.TryGet<IGreeter>());
    }

    [Fact]
    public void Debug_texts_are_silent_until_switched_on()
    {
        var lines = new List<string>();
        using var loud = new Driver(seams => seams with { LogSink = lines.Add });
        Velmarin.Later.Foundation.Log.Debug("before");
        Assert.Empty(lines);

        Velmarin.Later.Foundation.Log.ENABLED = true;
        // One argument of each kind: null is written out, an array as its items, a list item as
        // JSON, and an object of another class by its properties.
        Velmarin.Later.Foundation.Log.Debug("text", null, new[] { 1, 2 }, new List<TimeObject> { new() { _time = 3 } }, new Item());
        Assert.EndsWith("""Log: </b></color> text  null   1 2   {"_time":3}  InPool = False """, Assert.Single(lines));
        // The advanced form puts its arguments into one bracketed list, with texts in single
        // quotes.
        Velmarin.Later.Foundation.Log.DebugAdvanced("a", 1, null);
        Assert.EndsWith("['a',1,null]", lines[1]);
    }

    private sealed class Greeter : IGreeter
    {
        public void RegisterMe() => ServiceLocator.RegisterInstance<IGreeter>(this);

        public void Unregistered()
        {
        }
    }

    private sealed class Item
    {
        public bool InPool { get; set; }
    }
}
