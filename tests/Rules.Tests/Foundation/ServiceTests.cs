/*
 * Checks two ways for parts of the game to reach each other: ServiceManager, which hands out
 * services by class, and Messages, which delivers by channel and payload type. The small services
 * below record what happened to them: First keeps the service it found while starting, Last counts
 * its updates. Context carries the manager to them.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Tests.Foundation;

public sealed class ServiceTests
{
    [Fact]
    public void A_service_finds_those_that_start_after_it()
    {
        using var driver = new Driver();
        var (first, last) = (new First(), new Last());
        var context = new Context();
        var services = new ServiceManager(context);
        // The manager needs the context when it is made, so the link back can only be set now. It
        // must come before Initialize, where First reads it.
        context.Services = services;

        services.Update(); // nothing there yet
        // First starts before Last and still finds it, so the services must be registered before
        // the first of them is initialized.
        services.Initialize([first, last]);
        services.Update();

        Assert.Same(last, first.Found);
        Assert.Equal(1, last.Updates);
    }

    [Fact]
    public void Only_the_class_itself_is_a_key()
    {
        using var driver = new Driver();
        // A failed lookup reports this message and returns null, so the driver is told beforehand
        // to expect it.
        driver.Expect("Service IService was not found!");
        var services = new ServiceManager(new Context());
        services.Initialize([new Last()]);

        // Last implements IService, but is registered under its own class only.
        Assert.Null(services.Get<IService>());
        driver.Run();
    }

    [Fact]
    public void Messages_with_other_payloads_do_not_meet()
    {
        using var driver = new Driver();
        var heard = new List<string>();
        Messages.Subscribe(ChannelID.NEW_MODIFICATOR, () => heard.Add("plain"));
        Messages<int>.Subscribe(ChannelID.NEW_MODIFICATOR, Number);
        // Kept only once: 5 is heard a single time, and one Unsubscribe is enough to silence 6.
        Messages<int>.Subscribe(ChannelID.NEW_MODIFICATOR, Number); // the same once more

        Messages<int>.Publish(ChannelID.NEW_MODIFICATOR, 5);
        // The channel is the same, but no one listens there for strings, so nothing is heard.
        Messages<string>.Publish(ChannelID.NEW_MODIFICATOR, "none");
        Messages<int>.Unsubscribe(ChannelID.NEW_MODIFICATOR, Number);
        Messages<int>.Publish(ChannelID.NEW_MODIFICATOR, 6);
        Messages.Publish(ChannelID.NEW_MODIFICATOR);

        Assert.Equal(["5", "plain"], heard);

        void Number(int value) => heard.Add(value.ToString());
    }

    private sealed class First : IService
    {
        public Last? Found { get; private set; }
        public void Initialize(IGameContext context) => Found = context.Services.Get<Last>();
    }

    private sealed class Last : IServiceUpdatable
    {
        public int Updates { get; private set; }
        public void Initialize(IGameContext context)
        {
        }

        public void Update() => Updates++;
    }

    private sealed class Context : IGameContext
    {
        public IServiceManager Services { get; set; } = null!;
    }
}
