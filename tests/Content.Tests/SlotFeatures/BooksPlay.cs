using Velmarin.Game.App;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content.Tests.SlotFeatures;

/// <summary>A player of the books machine who presses whatever can be pressed.</summary>
internal sealed class BooksPlay : IDisposable
{
    private const double Coarse = 0.1; // ten frames a second are enough for rules
    private readonly Driver driver;
    private int started;
    private readonly BooksFeautureGameWindows windows;

    public BooksPlay(ulong seed)
    {
        driver = new(seams => seams with { Catalogue = GameContent.Catalogue, Seed = seed });
        Engine = MachineStand.Open(MachineLooks.Books, coins: 1_000_000, level: 10);
        windows = Engine.Object.GetInChildren<BooksFeautureGameWindows>(inactiveToo: true)!;
        driver.Run(5);
    }

    public MasterEngine Engine { get; }
    public int Frames { get; private set; }

    public void Dispose() => driver.Dispose();

    public int PlayFeature()
    {
        started = Frames;
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        var spins = 0;
        while (!windows.FinalWinWindow.Active)
        {
            Run();
            spins += Press() ? 1 : 0;
        }

        var (coins, win) = (ProfileHelper.GetSoftCurrency(), Engine.TotalWin);
        while (!windows.ClaimWinButton.Interactable)
            Run();
        Assert.Equal(win, windows.WinCreditText._currentNumber);
        windows.ClaimWinButton.Click();
        while (Engine.StateIndex != 0)
        {
            if (Engine.StateIndex == 5)
                Engine.SpinButtonClick(); // collects
            Run();
        }

        Assert.Equal(coins + win, ProfileHelper.GetSoftCurrency());
        return spins;
    }

    private bool Press()
    {
        if (ScreenHolder.Instance.openedPopups.Count > 0)
        {
            ScreenHolder.Instance.NavigationBackClicked(); // four or five books are celebrated first
            return false;
        }

        foreach (var claim in new[] { windows.ClaimKnihaButton, windows.ClaimSpinButton })
        {
            if (claim is { ActiveAndEnabled: true, Interactable: true })
                claim.Click();
        }

        if (windows.IsOpen || !Engine.ListaBot.Object.Active)
            return false;
        var starts = Engine.StateIndex == 0;
        Engine.SpinButtonClick();
        return starts;
    }

    private void Run()
    {
        driver.Run(1, Coarse);
        Assert.True(++Frames - started < 20_000, $"It hangs in state {Engine.StateIndex}:\n{driver.Tree()}");
    }
}
