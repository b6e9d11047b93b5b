/*
 * Plays the game with an Ear at its mixer and checks which sounds start, how far the music has
 * come and how loud it all is. A test gets its game from Open, plans the reels where the result
 * matters, and lets time run by taps and waits. Starts and Loudness cover what was heard since the
 * last Forget, so the place of each Forget decides what the next check judges. The position of the
 * music is read from the mixer and does not depend on it.
 */
using Velmarin.Content.Tests.SlotEngine;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;
using Velmarin.Game.Store;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content.Tests;

/// <summary>What a player hears over whole pieces of play.</summary>
public sealed class SoundtrackTests
{
    /// <summary>
    /// Reels for Plan, fifteen symbols each. The tests need Lost to come back to Start without a
    /// claim, Line to stop at Claim, and Big to open a popup. They pass copies, so the shared
    /// arrays stay as they are.
    /// </summary>
    private static readonly int[] Lost = [1, 2, 3, 4, 5, 6, 2, 3, 1, 5, 6, 4, 3, 1, 2];
    private static readonly int[] Line = [1, 3, 2, 1, 4, 3, 1, 5, 2, 2, 3, 4, 5, 2, 3];
    private static readonly int[] Big = [6, 3, 2, 6, 4, 3, 6, 5, 2, 6, 3, 4, 5, 2, 3];

    /// <summary>
    /// The test runner makes a new instance of the class for each test, so nothing heard in one
    /// test reaches another.
    /// </summary>
    private readonly Ear ear = new();

    [Fact]
    public void Louder_means_bigger()
    {
        using var game = Open("sizzling");
        game.Plan([.. Lost]);
        for (var spin = 0; spin < 3; spin++)
        {
            game.Driver.Tap("Spin");
            game.RunTo(SpinState.Start);
        }

        // Covers the three lost spins with the music under them; the last argument is the
        // tolerance, so -21 to -19 passes.
        Assert.Equal(-20, ear.Loudness, 1.0);

        game.Plan([.. Line]);
        game.Driver.Tap("Spin");
        game.RunTo(SpinState.WinProcessing);
        // Leaves the spin itself out, so the next figure is that of the win up to Claim.
        ear.Forget();
        game.RunTo(SpinState.Claim);
        Assert.Equal(-17, ear.Loudness, 1.0);
        game.Driver.Tap("Spin");
        game.RunTo(SpinState.Start);

        game.Plan([.. Big]);
        game.Driver.Tap("Spin").RunUntil(() => ScreenHolder.Instance.openedPopups.Count > 0);
        // The big win is judged in two parts: the count until Collect appears, then the three
        // seconds after it. Their ranges, up to -14.8 and from -14.7, do not meet, so the end is
        // always the louder one.
        ear.Forget();
        game.Driver.RunUntil(() => game.Driver.Find("Panel/Collect") is not null);
        Assert.Equal(-15.5, ear.Loudness, 0.7);
        ear.Forget();
        game.Driver.RunSeconds(3);
        Assert.Equal(-14, ear.Loudness, 0.7);
    }

    [Fact]
    public void Music_is_heard_whole_over_auto_spins()
    {
        using var game = Open("sizzling");
        game.Plan([.. Line]);
        var place = ear.Place;
        game.Engine.StartAutoSpin();
        game.Driver.RunSeconds(20);

        // Shows that wins were collected on the way, without which the next checks would prove
        // little.
        Assert.Contains(ear.Starts, start => start.Sound == "collect");
        Assert.DoesNotContain(ear.Starts, start => start.Sound is "sizzling" or "win-counting");
        // Twenty seconds of play must move the music on by twenty seconds; a restart or a pause
        // would leave it behind.
        Assert.Equal(place + 20, ear.Place, 0.1);
    }

    [Fact]
    public void Music_goes_on_after_a_win_that_waited()
    {
        using var game = Open("sizzling");
        game.Plan([.. Line]);
        var place = ear.Place;
        game.Driver.Tap("Spin");
        game.RunTo(SpinState.Claim);
        game.Driver.RunSeconds(4);
        ScreenHolder.Instance.ShowScreen<OptionsPopupView>();
        game.Driver.RunSeconds(1).Back().Run(2);
        // The waiting win has its own music by now, and a window that opens and closes over it
        // must not bring the machine's back.
        Assert.Equal("win-counting", game.Driver.World.Audio.Music?.Name);

        game.Driver.Tap("Spin").Run();
        Assert.Equal("sizzling", game.Driver.World.Audio.Music?.Name);
        // The machine's music takes up again near where it was left. Begun anew, it would stand
        // close to zero, short of place + 3.
        Assert.InRange(ear.Place, place + 3, place + 10);

        game.RunTo(SpinState.Start);
        game.Driver.Tap("Spin");
        game.RunTo(SpinState.Claim);
        // Without any tap, the music of the count has to give way to the machine's by itself.
        game.Driver.RunSeconds(14); // he is in no hurry
        Assert.Equal("sizzling", game.Driver.World.Audio.Music?.Name);
    }

    [Fact]
    public void Reels_stopped_by_a_tap_sound_as_one()
    {
        using var game = Open("sizzling");
        game.Plan([1, 8, 2, 8, 3, 4, 5, 8, 2, 3, 4, 5, 1, 2, 6]); // three stars
        game.Driver.Tap("Spin").RunSeconds(0.4).Tap("Spin");
        // Judges only what follows the second tap, which stops the reels.
        ear.Forget();
        game.Driver.RunUntil(() => !game.Engine.IsSpinning);
        // The prefix takes in all stop sounds of this machine. Two may start for the whole stop,
        // and the stars must not call up the anticipation.
        Assert.Equal(2, ear.Starts.Count(start => start.Sound.StartsWith("sizzling-reel-stop", StringComparison.Ordinal)));
        Assert.DoesNotContain(ear.Starts, start => start.Sound == "anticipation");
        Assert.InRange(ear.Loudness, -21, -16);
    }

    [Fact]
    public void A_jackpot_is_celebrated_until_it_is_collected()
    {
        using var game = Open("sizzling");
        ScreenHolder.Instance.ShowScreen<JackpotGrandWinPopUp>(view => view.SetParams(50_000_000, JackpotManazer.JACKPOT_GRAND));
        HearCelebration(game, 12.4);
        // Nobody collects for another twenty seconds, and the celebration must still be heard at
        // nearly the same strength.
        ear.Forget();
        game.Driver.RunSeconds(20);
        Assert.Equal(-16.5, ear.Loudness, 1.0);

        game.Driver.Back().RunSeconds(2);
        Assert.Equal("sizzling", game.Driver.World.Audio.Music?.Name);
    }

    [Fact]
    public void The_box_of_light_is_celebrated_too()
    {
        using var game = Open("sizzling");
        ScreenHolder.Instance.ShowScreen<AngelMysticBoxView>(view => view.SetParams(50_000_000));
        game.Driver.RunSeconds(1);
        Assert.Equal(["popup-open"], ear.Starts.Select(start => start.Sound)); // the strike comes with the sum
        game.Driver.Tap("AngelBox/Panel/Open").WaitFor("AngelBox/Panel/Collect");
        // Drops the sounds of opening the box, so that the count is measured from the moment
        // Collect appears.
        ear.Forget();
        HearCelebration(game, 10);

        game.Driver.Tap("AngelBox/Panel/Collect").RunSeconds(2);
        Assert.Equal("sizzling", game.Driver.World.Audio.Music?.Name);
    }

    [Fact]
    public void The_music_of_a_jackpot_goes_on_without_a_gap()
    {
        using var game = Open("sizzling");
        ScreenHolder.Instance.ShowScreen<JackpotGrandWinPopUp>(view => view.SetParams(50_000_000, JackpotManazer.JACKPOT_GRAND));
        game.Driver.RunSeconds(1);
        // Measures 26 stretches of 30 frames, 13 seconds in all, which runs past the end of the
        // count at 12.4. Each half second must be loud enough by itself, as one average over the
        // whole would hide a gap. It is also long enough for the meter, which needs 0.4 seconds.
        for (var half = 0; half < 26; half++)
        {
            ear.Forget();
            for (var i = 0; i < 30; i++)
            {
                // Stops the effects before each frame, so that the music alone is measured and no
                // effect covers a gap.
                SoundModelNew.Instance!.StopAllSfx();
                game.Driver.Run();
            }

            Assert.InRange(ear.Loudness, -18, -14);
        }
    }

    [Fact]
    public void Each_sum_lands_with_one_hit()
    {
        using var game = Open("sizzling");
        foreach (var show in new Action[]
        {
            () => ScreenHolder.Instance.ShowScreen<WheelWinPopUpView>(view => view.SetParams(2_000_000, WheelPopUpView.SPIN, null)),
            () => ScreenHolder.Instance.ShowScreen<PurchaseRewardPopupView>(view => view.SetParams(2_000_000, "")),
            () =>
            {
                // This window gets no sum as a parameter; the reward has to be in the profile
                // before it opens.
                PlayerProfile.Current.UnpaidLevelUpReward = 2_000_000;
                ScreenHolder.Instance.ShowScreen<LevelUpPopupView>();
            },
        })
        {
            ear.Forget();
            show();
            game.Driver.RunSeconds(5);
            Assert.Single(ear.Starts, start => start.Sound == "win-strong");
            game.Driver.Back().RunUntil(() => ScreenHolder.Instance.openedPopups.Count == 0).RunSeconds(2);
            // Nothing was forgotten since the window opened, so this finds a second hit that
            // closing it might cause.
            Assert.Single(ear.Starts, start => start.Sound == "win-strong");
        }
    }

    [Fact]
    public void Free_spins_sound_without_doubles()
    {
        using var game = Open("mystic-book");
        // The windows are inactive until the bonus needs them, so the search has to include such
        // objects.
        var windows = game.Engine.Object.GetInChildren<BooksFeautureGameWindows>(inactiveToo: true)!;
        LevelEngineBoss.Instance!.ZadelFeatureHru();
        game.Driver.RunUntil(
            () =>
            {
                FeatureWindows.PressOn(game.Engine);
                return windows.FinalWinWindow.Active;
            },
            atMost: 300);
        Assert.Equal(ear.Starts.Distinct(), ear.Starts); // no sound starts twice in one frame
        // The music of the bonus starts once for all its free spins and is not begun again by
        // each.
        Assert.Single(ear.Starts, start => start.Sound == "books-feature");
        Assert.DoesNotContain(ear.Starts, start => start.Sound == "win-counting");

        ear.Forget();
        game.Driver.RunUntil(() => windows.ClaimWinButton.Interactable);
        // Here the order counts as well: these are all the sounds from the final window until its
        // button can be pressed.
        Assert.Equal(["reward-opens", "big-win", "gamble-win-5", "coins-loop", "firework-1", "firework-2", "firework-3"], ear.Starts.Select(start => start.Sound));
        // The coins have started but must have stopped by the time the win can be claimed.
        Assert.False(SoundModelNew.Instance!.IsPlaying("coins-loop"));
        windows.ClaimWinButton.Click();
        game.Driver.Run();
        Assert.Contains(ear.Starts, start => start.Sound == "button-click");
    }

    [Fact]
    public void Windows_sound_once_when_they_come_and_go()
    {
        using var game = Open("sizzling");
        foreach (var (view, sounds) in new (Type, string[])[]
        {
            (typeof(LevelUpPopupView), ["level-up", "reward-opens"]),
            (typeof(OptionsPopupView), ["popup-open"]),
            (typeof(NeedLevelPopupView), ["error-soft"]),
            (typeof(PurchaseExtraCurrencyRewardPopupView), ["reward-opens"]),
        })
        {
            ear.Forget();
            ScreenHolder.Instance.ShowScreen(ScreenHolder.GetPathId(view)); // made now, for the first time
            game.Driver.RunSeconds(0.5);
            // Compared in order of name, not of time, so the lists above must be sorted by name
            // too.
            Assert.Equal(sounds, ear.Starts.Select(start => start.Sound).Order(StringComparer.Ordinal));
            game.Driver.Back().RunUntil(() => ScreenHolder.Instance.openedPopups.Count == 0);
            // Counts from the opening on, so a closing sound that came too early would fail here
            // as well.
            Assert.Single(ear.Starts, start => start.Sound == "popup-close");
        }
    }

    [Fact]
    public void Switches_and_the_gamble_answer_at_once()
    {
        using var game = Open("sizzling");
        ScreenHolder.Instance.ShowScreen<OptionsPopupView>();
        game.Driver.RunSeconds(1);
        ear.Forget();
        game.Driver.Tap("NoticesSwitch").Tap("NoticesSwitch");
        // Sorted by name, so this proves one sound for each tap and no other beside them, but not
        // which came first.
        Assert.Equal(["switch-off", "switch-on"], ear.Starts.Select(start => start.Sound).Order(StringComparer.Ordinal));

        game.Driver.Back().RunSeconds(1);
        game.Plan([.. Line]);
        game.Driver.Tap("Spin");
        game.RunTo(SpinState.Claim);
        ear.Forget();
        game.Driver.Tap("Gamble");
        // No time is run after the tap, so both sounds must start within it; later ones are not
        // looked at.
        Assert.Equal(["button-click", "popup-open"], ear.Starts.Select(start => start.Sound).Take(2));
    }

    /// <summary>The sum counts for some seconds, then its finale comes.</summary>
    private void HearCelebration(MachineGame game, double seconds)
    {
        // Measures from the caller's last Forget, so that must come right before the count. The
        // seconds have to end where the finale begins, 12.4 for the grand jackpot and 10 for the
        // box; with a longer time the louder finale would fall into the first figure.
        game.Driver.RunSeconds(seconds);
        Assert.Equal(-15.5, ear.Loudness, 0.7);
        ear.Forget();
        game.Driver.RunSeconds(3);
        Assert.Equal(-14, ear.Loudness, 0.7);
    }

    /// <summary>
    /// Gives the ear's mixer to the game when it is made, but the ear listens only from ListenTo
    /// on, as that needs the finished driver. The caller owns the game and must dispose it.
    /// </summary>
    private MachineGame Open(string tile)
    {
        var game = new MachineGame(tile, audio: ear.Mixer);
        ear.ListenTo(game.Driver);
        game.Driver.RunSeconds(2); // the lobby's music fades out
        ear.Forget();
        return game;
    }
}
