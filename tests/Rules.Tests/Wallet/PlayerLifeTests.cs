/*
 * Ends the game by quitting or crashing, starts it again on the same folder, and compares what the
 * player has with what he had. Each case has its own folder, which carries the stored state from
 * one EconomyRun to the next. Quit stores the profile, while Dispose keeps only what was stored
 * before it, so the order of change, wait and end decides what must survive. Some cases damage the
 * stored text between two runs, through a World opened without a game.
 */
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;
using static Velmarin.Rules.Tests.Wallet.EconomyRun;

namespace Velmarin.Rules.Tests.Wallet;

/// <summary>What a player owns survives every end of the program.</summary>
public sealed class PlayerLifeTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_new_player_plays_and_finds_everything_again()
    {
        var run = new EconomyRun(folder);
        Assert.Equal((200_000, 40_000, 1, 1), (Profile.SoftCurrency, Profile.ExtraCurrency1, Profile.PlayerLevel, Profile.SessionCounter));
        for (var i = 0; i < 16; i++)
            Spin(5_000);
        // 16 bets of 5,000 take 80,000 coins and give as much experience. Level 2 costs 25,000 of
        // it and level 3 another 50,000, which leaves 5,000.
        Assert.Equal((120_000, 3, 80_000), (Profile.SoftCurrency, Profile.PlayerLevel, Profile.ExpTotal));
        Assert.Equal((5_000, 16), (Profile.ExpCurLevel, Profile.SlotsStats[0].Spins));
        Assert.True(Profile.ExtraCurrency1 > 40_000);
        ProfileHelper.AddSoftCurrency(ProfileHelper.TakeLevelUpReward());
        ProfileHelper.AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, -100);
        var owned = Owned();
        run.Quit();

        using var next = new EconomyRun(folder);
        Assert.Equal(2, Profile.SessionCounter);
        Assert.Equal(owned, Owned());
    }

    /// <summary>
    /// The spins leave level 3 with 5,000 experience and 120,000 coins; the level-up rewards nobody
    /// took are paid on top at the next start. A jump to level 60 begins that level with no
    /// experience and with 9,000,000 coins.
    /// </summary>
    [Theory]
    [InlineData(3, 5_000, 220_000)] // he is there already
    [InlineData(60, 0, 300 * 30_000)]
    public void A_run_at_a_chosen_level_keeps_what_was_gathered_on_it(int level, long experience, long coins)
    {
        var run = new EconomyRun(folder);
        for (var i = 0; i < 16; i++)
            Spin(5_000);
        run.Quit();

        using var next = new EconomyRun(folder, level);
        Assert.Equal((level, experience), (Profile.PlayerLevel, Profile.ExpCurLevel));
        Assert.Equal(coins, Profile.SoftCurrency);
    }

    [Fact]
    public void What_counts_together_is_written_once()
    {
        using var run = new EconomyRun(folder);
        var writes = 0;
        PlayerProfile.Writing.Add(() => writes++);
        // Two requests to store, the first in a nested group, must wait for the outer group to
        // finish and end in a single write.
        PlayerProfile.StoreAsOne(() =>
        {
            PlayerProfile.StoreAsOne(PlayerProfile.Store);
            PlayerProfile.Store();
            Assert.Equal(0, writes);
        });
        Assert.Equal(1, writes);
    }

    [Fact]
    public void A_crash_loses_at_most_the_last_second()
    {
        using (var run = new EconomyRun(folder))
        {
            ProfileHelper.AddSoftCurrency(100);
            run.Driver.RunSeconds(1.1);
            // No frame runs after this, so the 1,000 are gone after the crash.
            ProfileHelper.AddSoftCurrency(1_000);
        }

        using (var run = new EconomyRun(folder))
        {
            Assert.Equal(200_100, Profile.SoftCurrency);
            PlayerProfile.AutoSave = false; // a machine is open
            run.Driver.Run();
            ProfileHelper.AddSoftCurrency(-500);
            // With AutoSave off even three seconds store nothing, so the crash gives the 500 back.
            run.Driver.RunSeconds(3);
        }

        using var last = new EconomyRun(folder);
        Assert.Equal(200_100, Profile.SoftCurrency);
    }

    [Fact]
    public void Coins_that_come_and_go_while_a_win_is_pending_count()
    {
        var run = new EconomyRun(folder);
        // Books a win of 500 that is not yet in the balance: 200,000 + 30,000 - 1,000 + 500 =
        // 229,500.
        new SpinBook().Count(500, 1);
        ProfileHelper.AddSoftCurrency(30_000, CurrencyDispatcher.SHOP_CREDITS);
        ProfileHelper.AddSoftCurrency(-1_000); // and some spent in the city
        run.Quit();

        using var next = new EconomyRun(folder);
        Assert.Equal(229_500, Profile.SoftCurrency);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    [InlineData(false, true)]
    public void A_level_up_pays_once(bool taken, bool crashes)
    {
        var run = new EconomyRun(folder);
        Spin(25_000);
        var reward = ProfileHelper.LastLevelUpInfo.LevelUpReward;
        Assert.Equal(40_000, reward);
        run.Driver.RunSeconds(1.1);
        // Saves the balance of 175,000 together with a win of 500 still to come. The next start
        // has to add that win and, if the stored profile still owes the reward, the 40,000 as
        // well.
        CrashProtection.SaveSpin(Profile.SoftCurrency, 500);
        if (taken)
        {
            ProfileHelper.AddSoftCurrency(ProfileHelper.TakeLevelUpReward());
            Assert.Equal(0, ProfileHelper.TakeLevelUpReward());
        }

        if (crashes)
            run.Dispose();
        else
            run.Quit();
        // The second start must find the same balance: neither the win nor the reward may be added
        // again.
        for (var i = 0; i < 2; i++)
        {
            using var next = new EconomyRun(folder);
            Assert.Equal(175_500 + reward, Profile.SoftCurrency);
            Assert.Equal(0, ProfileHelper.TakeLevelUpReward());
        }
    }

    [Fact]
    public void The_devices_state_is_kept_as_it_was_at_the_end()
    {
        var run = new EconomyRun(folder);
        run.Driver.RunSeconds(2);
        GameModel.Instance._GameState.LiveOps.Progress = 0.5f;
        run.Quit();

        using var next = new EconomyRun(folder);
        Assert.Equal(0.5f, GameModel.Instance._GameState.LiveOps.Progress);
    }

    /// <summary>
    /// A damaged profile starts a new player at session 1; damage to either of the other two texts
    /// leaves the profile alone, so it goes on to session 2.
    /// </summary>
    [Theory]
    [InlineData("UserProfileVo", 1)]
    [InlineData("CookieVo", 2)]
    [InlineData("GameState", 2)]
    public void A_damaged_text_is_kept_aside_and_the_game_starts(string key, int session)
    {
        var run = new EconomyRun(folder);
        GameModel.Instance.Store();
        run.Quit();
        using (var world = new World(WorldSeams.Quiet() with { Data = folder.Folders }))
            world.Storage.Settings.Set(key, "{\"SoftCurrency\":");

        for (var i = 0; i < 2; i++)
        {
            run = new EconomyRun(folder);
            Assert.Equal((200_000, session + i), (Profile.SoftCurrency, Profile.SessionCounter));
            Assert.Equal("{\"SoftCurrency\":", run.Driver.World.Storage.Settings.Text(key + ".damaged"));
            GameModel.Instance.Store();
            run.Quit();
        }
    }

    /// <summary>
    /// Damage to one field takes only that field from the copy, so level 8 stays. In the other
    /// cases the copy stands in for the whole profile, and the level is 7 again. The 200,005 coins
    /// are the same in both.
    /// </summary>
    [Theory]
    [InlineData("one field")]
    [InlineData("one field's name")]
    [InlineData("cut")]
    [InlineData("gone")]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("5")]
    [InlineData("a number")]
    public void What_is_damaged_of_a_profile_comes_from_its_copy(string damage)
    {
        var run = new EconomyRun(folder);
        ProfileHelper.AddSoftCurrency(5);
        Profile.PlayerLevel = 7;
        PlayerProfile.Store();
        run.Driver.World.Storage.KeepCopy();
        run.Driver.World.Storage.Flush();
        Profile.PlayerLevel = 8;
        run.Quit();
        using (var world = new World(WorldSeams.Quiet() with { Data = folder.Folders }))
        {
            var settings = world.Storage.Settings;
            var text = settings.Text("UserProfileVo")!;
            if (damage == "gone")
                settings.Delete("UserProfileVo");
            else if (damage == "a number")
                settings.Set("UserProfileVo", 5);
            else
                settings.Set("UserProfileVo", damage switch
                {
                    "one field" => text.Replace("\"SoftCurrency\":200005", "\"SoftCurrency\":\"many\"", StringComparison.Ordinal),
                    "one field's name" => text.Replace("\"SoftCurrency\"", "\"SoftCurrenby\"", StringComparison.Ordinal),
                    "cut" => text[..^1],
                    _ => damage,
                });
        }

        var copy = File.ReadAllBytes(folder.File("settings.db.last"));
        using var next = new EconomyRun(folder);
        Assert.Equal((200_005, damage.StartsWith("one field", StringComparison.Ordinal) ? 8 : 7, 2), (Profile.SoftCurrency, Profile.PlayerLevel, Profile.SessionCounter));
        Assert.Equal(Damage.Older, next.Driver.World.Storage.Damage); // the player is told
        // After a recovery a new copy must not overwrite the good one, so its bytes stay the same.
        next.Driver.World.Storage.KeepCopy();
        next.Driver.World.Storage.Flush();
        Assert.Equal(copy, File.ReadAllBytes(folder.File("settings.db.last")));
    }

    [Theory]
    [InlineData("\"_Duration\":60,", "\"_Duration\":1e12,")]
    [InlineData("\"_Duration\":60,", "\"_Duration\":-1e12,")]
    [InlineData("\"Spins\":1,", "\"Spins\":9223372036854775807,")]
    [InlineData("\"SessionCounter\":1,", "\"SessionCounter\":2147483647,")]
    public void A_number_that_cannot_be_stops_no_start(string sound, string damaged)
    {
        var run = new EconomyRun(folder);
        TimeManager.Instance.CreateTimer("wheel", 60);
        // Two machines are played so that their spin counts have to be added; with long.MaxValue
        // among them a plain sum would overflow.
        Spin(50);
        Spin(50, "SlotDefDevilNew");
        run.Quit();
        using (var world = new World(WorldSeams.Quiet() with { Data = folder.Folders }))
        {
            var text = world.Storage.Settings.Text("UserProfileVo")!;
            // Without this, a change in how the profile is written could turn the replacement
            // below into nothing, and the case would test no damage.
            Assert.Contains(sound, text);
            world.Storage.Settings.Set("UserProfileVo", text.Replace(sound, damaged, StringComparison.Ordinal));
        }

        using var next = new EconomyRun(folder);
        TimeManager.Instance.Refresh(immediately: true);
        // Both impossible durations, 1e12 and -1e12, end the timer; in the other cases its 60
        // seconds are still running.
        Assert.Equal(damaged.Contains("1e12"), TimeManager.Instance.IsExpired("wheel"));
        Assert.True(ProfileHelper.GetTotalSpins() >= 2);
        Assert.True(Profile.SessionCounter >= 2);
    }

    /// <summary>The saved profile without what each start counts.</summary>
    private static string Owned()
    {
        // A round trip through JSON makes a separate object, so clearing the counters leaves the
        // live profile alone.
        var copy = SavedJson.Read<UserProfileVo>(SavedJson.Write(Profile))!;
        (copy.Version, copy.SessionCounter) = (0, 0);
        copy.ApplicationStartupTimeSeconds = 0;
        return SavedJson.Write(copy);
    }
}
