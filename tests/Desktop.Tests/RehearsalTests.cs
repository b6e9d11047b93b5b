/*
 * Plays the whole rehearsal in a quiet world and expects an empty list of errors.
 */
using Velmarin.Desktop.Start;

namespace Velmarin.Desktop.Tests;

public sealed class RehearsalTests
{
    [Fact]
    public void It_comes_to_its_end_without_an_error()
    {
        using var real = new World(WorldSeams.Quiet());
        Assert.Empty(Rehearsal.Play(real, TestContext.Current.CancellationToken));
    }
}
