namespace Velmarin.Platform.Tests;

public sealed class LifeTests
{
    [Fact]
    public void A_component_joins_and_steps()
    {
        using var driver = new Driver();
        var counter = driver.World.Scene.Create("Counter").Add<Counter>();
        driver.Run(3);
        Assert.Equal(3, counter.Steps);
    }

    private sealed class Counter : Component
    {
        public int Steps { get; private set; }
        protected override void Step() => Steps++;
    }
}
