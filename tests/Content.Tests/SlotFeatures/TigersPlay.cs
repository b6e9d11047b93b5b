using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Player;

namespace Velmarin.Content.Tests.SlotFeatures;

/// <summary>A player of the tigers machine who presses whatever can be pressed.</summary>
internal sealed class TigersPlay : IDisposable
{
    private const double Coarse = 0.2; // five frames a second are enough for rules
    private readonly Driver driver;
    private readonly RandomSource chance;

    public TigersPlay(ulong seed)
    {
        chance = new(seed);
        driver = new(seams => seams with { Catalogue = GameContent.Catalogue, Seed = seed });
        Engine = MachineStand.Open("TigersNew", coins: 100_000_000_000, level: 50);
        driver.Run(5);
    }

    public MasterEngine Engine { get; }

    public static TigersCollectingVo Record => PlayerProfile.Current.TigersCollectings[0];

    public void Dispose() => driver.Dispose();

    /// <summary>One paid spin with all that it brings, up to the next one.</summary>
    public void PlaySpin()
    {
        var frames = 0;
        do
        {
            FeatureWindows.PressOn(Engine, hurries: true, chance);
            driver.Run(1, Coarse);
            Assert.True(++frames < 5_000, $"It hangs in state {Engine.State}:\n{driver.Tree()}");
        }
        while (Engine.State != SpinState.Start || Engine.IsFeatureSpin);
    }
}
