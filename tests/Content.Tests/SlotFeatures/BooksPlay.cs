/*
 * Opens the books machine with a fixed seed and plays its feature from start to credit, checking
 * the sums on the way. PlayFeature runs short loops that press what is offered and then advance
 * one coarse frame through Run. It ends with the engine in Start, so it can be called again on the
 * same instance.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.SlotFeatures;

/// <summary>A player of the books machine who presses whatever can be pressed.</summary>
internal sealed class BooksPlay : IDisposable
{
    private const double Coarse = 0.1; // ten frames a second are enough for rules
    private readonly Driver driver;
    private readonly BooksFeautureGameWindows windows;
    /// <summary>
    /// Frames of the current feature, set back to 0 at its start and limited in Run.
    /// </summary>
    private int frames;

    public BooksPlay(ulong seed)
    {
        driver = new(seams => seams with { Catalogue = GameContent.Catalogue, Seed = seed });
        Engine = MachineStand.Open("Books", coins: 1_000_000, level: 10);
        // The windows are still closed at this point, so inactive objects must be searched too.
        windows = Engine.Object.GetInChildren<BooksFeautureGameWindows>(inactiveToo: true)!;
        driver.Run(5);
    }

    public MasterEngine Engine { get; }

    public void Dispose() => driver.Dispose();

    /// <summary>From the spin that starts it to the credited win.</summary>
    public void PlayFeature()
    {
        frames = 0;
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        while (!windows.FinalWinWindow.Active)
        {
            Run();
            FeatureWindows.PressOn(Engine, hurries: true);
        }

        // Read before the claim, while the balance does not yet contain the win.
        var (coins, win) = (ProfileHelper.GetSoftCurrency(), Engine.TotalWin);
        // The number is compared only once the button can be pressed, when it has finished
        // counting.
        while (!windows.ClaimWinButton.Interactable)
            Run();
        Assert.Equal(win, windows.WinCreditText._currentNumber);
        windows.ClaimWinButton.Click();
        while (Engine.State is SpinState.FeatureGame or SpinState.Claim)
        {
            if (Engine.State == SpinState.Claim)
                Engine.SpinButtonClick(); // collects
            Run();
        }

        Assert.Equal(coins + win, ProfileHelper.GetSoftCurrency());
        while (Engine.State != SpinState.Start)
        {
            FeatureWindows.PressOn(Engine, hurries: true);
            Run();
        }
    }

    private void Run()
    {
        driver.Run(1, Coarse);
        // At 0.1 seconds a frame the limit is about 2,000 seconds of play. A loop that waits in
        // vain then fails with state and object tree instead of running forever.
        Assert.True(++frames < 20_000, $"It hangs in state {Engine.State}:\n{driver.Tree()}");
    }
}
