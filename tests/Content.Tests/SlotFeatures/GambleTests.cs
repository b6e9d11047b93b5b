/*
 * Plays the card gamble on a win of 125 and checks the prize ladder, the taking, the losing and
 * the odds. The driver and one open machine are shared by all steps of a test, and Open puts the
 * stake into the book before it shows the window. Where the outcome matters, a switch makes each
 * guess right; the fairness test leaves it off and counts. The prize is read from the engine and,
 * in some tests, from the number in the bottom bar as well.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content.Tests.SlotFeatures;

public sealed class GambleTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });
    private readonly MasterEngine engine;

    /// <summary>
    /// The driver is created by its field initialiser, which runs before this body, so the machine
    /// opens in a running game.
    /// </summary>
    public GambleTests() => engine = MachineStand.Open("Books");

    public void Dispose() => driver.Dispose();

    [Theory]
    [InlineData(1, 2, 16, 40)]
    [InlineData(3, 6, 48, 120)]
    [InlineData(4, 8, 64, 200)]
    [InlineData(32, 64, 512, 1_000)]
    [InlineData(100, 200, 1_600, 4_000)]
    [InlineData(125, 250, 2_000, 5_000)]
    [InlineData(3_125, 6_250, 50_000, 130_000)]
    [InlineData(3_126, 6_252, 50_016, 100_000)] // the coarser unit costs something
    [InlineData(1_000_000, 2_000_000, 16_000_000, 41_600_000)]
    public void The_ladder_doubles_and_ends_in_a_round_prize(long stake, long first, long fourth, long top)
    {
        // Four doublings, then a round top prize that is at least double again: 125 gives 250,
        // 500, 1,000, 2,000 and then 5,000 instead of 4,000.
        var prizes = GambleLadder.Prizes(stake);

        Assert.Equal((first, fourth, top), (prizes[0], prizes[3], prizes[4]));
    }

    [Theory]
    [InlineData(0, 125)]
    [InlineData(1, 250)]
    [InlineData(4, 2_000)]
    public void Taking_keeps_the_prize_at_stake(int guesses, long expected)
    {
        LevelEngineBoss.Instance!.RISK_ALWAYS_WIN = true;
        Open();
        // Each guess needs its 1.2 seconds, until the card is turned and the next tap counts. Four
        // right ones bring 125 to 2,000.
        for (var i = 0; i < guesses; i++)
            driver.Tap("Gamble/Panel/Red").RunSeconds(1.2);
        driver.Tap("Gamble/Panel/Take").Tap("Gamble/Panel/Red").Back().RunSeconds(2.5); // late presses change nothing

        Assert.Equal((expected, expected), (engine.CurrentWin, engine.ListaBot.WinText._currentNumber));
        Assert.Null(driver.Find("Gamble"));
    }

    [Fact]
    public void A_guess_counts_before_its_card_is_turned()
    {
        LevelEngineBoss.Instance!.RISK_ALWAYS_WIN = true;
        Open();
        driver.Tap("Gamble/Panel/Red");

        // No time has passed since the tap, yet the doubled prize is already what a restart would
        // find.
        Assert.True(CrashProtection.CheckSpin(out var pending));
        Assert.Equal(250, pending.v);
    }

    [Fact]
    public void Five_right_guesses_end_it_with_the_top_prize()
    {
        LevelEngineBoss.Instance!.RISK_ALWAYS_WIN = true;
        Open();
        for (var i = 0; i < GambleLadder.Steps; i++)
            driver.Tap("Gamble/Panel/Black").RunSeconds(1.2);
        driver.Tap("Gamble/Panel/Take").RunSeconds(9);

        Assert.Equal(5_000, engine.CurrentWin);
        Assert.Null(driver.Find("Gamble"));
    }

    [Fact]
    public void Guesses_are_fair_and_a_wrong_one_loses_all()
    {
        var (right, wrong) = (0, 0);
        for (var i = 0; i < 60; i++)
        {
            Open();
            driver.Tap(i % 2 == 0 ? "Gamble/Panel/Red" : "Gamble/Panel/Black").RunSeconds(1.2);
            // The label of the button tells how the guess ended: only a right one leaves something
            // to take.
            if (driver.Text("Gamble/Panel/Take/Face") == "TAKE")
            {
                right++;
                driver.Tap("Gamble/Panel/Take").RunSeconds(2.5);
                Assert.Equal(250, engine.CurrentWin);
            }
            else
            {
                wrong++;
                driver.RunSeconds(2.5);
                Assert.Equal((0, 0), (engine.CurrentWin, engine.ListaBot.WinText._currentNumber));
            }

            Assert.Null(driver.Find("Gamble"));
        }

        // Sixty fair guesses give 30 right ones on average with a deviation of about 3.9, so these
        // limits lie almost four deviations away and chance hardly ever breaks them.
        Assert.InRange(right, 15, 45);
        Assert.Equal(60, right + wrong);
    }

    private void Open()
    {
        engine.Book.Raise(125);
        // The bar doesn't follow the book by itself here, so it is set to the stake before the
        // window opens.
        engine.ListaBot.RefreshWin(withAnimation: false, 0);
        ScreenHolder.Instance.ShowScreen<DoubleWinCardsPopup>();
        driver.Back().RunSeconds(1); // too early: nothing has been dealt
    }
}
