/*
 * Starts the game from its "Game" template on a data folder, plays through the static helpers,
 * ends it, and starts it again on the same folder to see what was kept. Each driver is disposed
 * before the next one starts, since the tests read the profile through the static
 * PlayerProfile.Current. One test ends the first run with Quit, the other breaks it off without.
 */
using Velmarin.Game.App;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.App;

/// <summary>The whole game from its first screen to the lobby, and again on the same data.</summary>
public sealed class WholeGameTests : IDisposable
{
    private readonly TestFolder folder = new();

    private static UserProfileVo Profile => PlayerProfile.Current;

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_player_levels_up_and_finds_everything_again()
    {
        var driver = Start();
        Assert.Equal((200_000, 40_000, 1), (Profile.SoftCurrency, Profile.ExtraCurrency1, Profile.PlayerLevel));
        for (var i = 0; i < 6; i++)
        {
            ProfileHelper.ConvertSoftCurrency(5_000, CurrencyID.EXTRA_CURRENCY_1);
            ProfileHelper.AddExperience(ProfileHelper.GetRewardExperienceByBet(5_000), "Books");
            ProfileHelper.AddSoftCurrency(-5_000, CurrencyDispatcher.SLOT_SPIN);
            ProfileHelper.ReportSpin("SlotDefBooks");
        }

        ProfileHelper.AddSoftCurrency(ProfileHelper.TakeLevelUpReward());
        // Taken while the first run still lives; the second start must load exactly these values
        // from the folder.
        var owned = Owned();
        Assert.Equal(2, Profile.PlayerLevel);
        driver.World.Quit();
        driver.Run().Dispose();

        using (Start())
            Assert.Equal(owned, Owned());
    }

    [Fact]
    public void A_win_pending_at_a_crash_is_credited_once()
    {
        using (var driver = Start())
        {
            driver.RunSeconds(1.5);
            // No Quit follows, so the next start depends on what is saved here: 1,000 and 500 make
            // the 1,500 expected below. The second pass must find 1,500 again and not 2,000.
            CrashProtection.SaveSpin(1_000, 500);
        }

        for (var i = 0; i < 2; i++)
        {
            using (Start())
                Assert.Equal(1_500, Profile.SoftCurrency);
        }
    }

    private static (long, double, int, long, long, long) Owned() =>
        (Profile.SoftCurrency, Profile.ExtraCurrency1, Profile.PlayerLevel, Profile.ExpCurLevel, Profile.CreditsInPiggyBank, ProfileHelper.GetTotalSpins());

    /// <summary>
    /// The caller owns the driver. Every start in a test uses the same folder, which is what
    /// carries the data over.
    /// </summary>
    private Driver Start()
    {
        var driver = new Driver(seams => seams with { Catalogue = GameContent.Catalogue, Data = folder.Folders });
        driver.World.Resources.Load<Template>("Game")!.Create();
        return driver.RunUntil(() => MainContextBootstrap.Instance.IsBootstrapInicialized);
    }
}
