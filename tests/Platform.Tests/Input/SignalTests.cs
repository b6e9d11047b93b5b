/*
 * Pins down what happens when listeners change a signal while it is calling them. The listeners
 * write to a shared list, so both the order and the number of calls are compared.
 */
namespace Velmarin.Platform.Tests;

public sealed class SignalTests
{
    private readonly Signal signal = new();
    private readonly List<string> calls = [];

    [Fact]
    public void A_dispatch_calls_those_present_when_it_began()
    {
        signal.Add(First);
        signal.Add(Second);
        signal.Add(Second); // once only
        signal.Dispatch();
        Assert.Equal(["first", "second"], calls);
        signal.Dispatch();
        // Second was removed during the first dispatch and still got that call, while Late had to
        // wait for the next. First adds Late again here, which changes nothing.
        Assert.Equal(["first", "second", "first", "late"], calls);

        void First()
        {
            calls.Add("first");
            signal.Remove(Second);
            signal.Add(Late);
        }

        void Second() => calls.Add("second");
        void Late() => calls.Add("late");
    }

    [Fact]
    public void A_once_listener_may_add_itself_again()
    {
        signal.AddOnce(Again);
        signal.Dispatch();
        // The listener is taken off before it is called; otherwise its new entry would be lost
        // with the old one.
        Assert.Equal(1, signal.Count);
        signal.Dispatch();
        signal.Dispatch();
        Assert.Equal(["again", "again"], calls);

        void Again()
        {
            calls.Add("again");
            if (calls.Count == 1)
                signal.AddOnce(Again);
        }
    }

    [Fact]
    public void An_error_ends_the_dispatch_and_reaches_the_caller()
    {
        signal.Add(() => throw new InvalidOperationException("mine"));
        signal.Add(() => calls.Add("never"));
        Assert.Throws<InvalidOperationException>(signal.Dispatch);
        Assert.Empty(calls);
    }
}
