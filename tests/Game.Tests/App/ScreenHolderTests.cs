/*
 * Drives the screen manager through TestScreens and checks what can be seen after popups and
 * screens open, close, refuse or interrupt each other. Most tests compare Seen, the active views
 * from back to front, with the list of opened popups. Texture counts, read before and after, show
 * whether the pictures taken for backgrounds and fades are released. The last test plays random
 * sequences from Moves and lets CheckAlive judge the state after each step.
 */
using CsCheck;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SystemPopups;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Tests.App;

public sealed class ScreenHolderTests
{
    [Fact]
    public void Three_stacked_popups_close_one_by_one_and_each_one_below_comes_back()
    {
        using var test = new TestScreens();
        test.Screens.ShowScreen<FirstPopup>();
        test.Screens.ShowScreen<SecondPopup>();
        test.Screens.ShowScreen<ExitGamePopupView>();

        // The first entry is taken before anything closes, so three closings give four states. A
        // single name in each shows that whatever is covered is inactive.
        var seen = new List<string> { test.Seen };
        for (var i = 0; i < 3; i++)
        {
            test.Screens.CloseLastPopup();
            seen.Add(test.Seen);
        }

        Assert.Equal(["Exit", "Second", "First", "Lobby"], seen);
    }

    [Fact]
    public void A_popup_shown_again_from_below_comes_to_the_front_and_closes_once()
    {
        using var test = new TestScreens();
        var first = test.Screens.ShowScreen<FirstPopup>();
        test.Screens.ShowScreen<SecondPopup>();
        // The same instance must come back: showing a popup that lies below moves it up instead of
        // making another.
        Assert.Same(first, test.Screens.ShowScreen<FirstPopup>());
        Assert.Equal("First", test.Seen);

        test.Screens.CloseLastPopup();
        Assert.Equal("Second", test.Seen);
        // First moved above Second, so this second closing must reach the lobby; an entry left at
        // the old place would show First again.
        test.Screens.CloseLastPopup();
        Assert.Equal("Lobby", test.Seen);
    }

    [Fact]
    public void The_top_popup_is_not_opened_twice()
    {
        using var test = new TestScreens();
        var opened = 0;
        test.Screens.SIGNAL_POP_UP_CHANGED.Add(_ => opened++);

        test.Screens.ShowScreen<FirstPopup>();
        // A second signal would make the count 2, and running this callback would add 10; the
        // expected 1 rules out both.
        test.Screens.ShowScreen<FirstPopup>(_ => opened += 10);

        Assert.Equal((1, 1), (opened, test.Screens.openedPopups.Count));
    }

    [Fact]
    public void Closing_a_popup_by_its_class_brings_back_what_it_covered()
    {
        using var test = new TestScreens();
        test.Screens.ShowScreen<FirstPopup>();
        test.Screens.ShowScreen<SecondPopup>();

        test.Screens.ClosePopup<SecondPopup>();
        Assert.Equal("First", test.Seen);
        test.Screens.ClosePopup<SecondPopup>(); // closed already
        test.Screens.ClosePopup<FirstPopup>();
        Assert.Equal("Lobby", test.Seen);
    }

    [Fact]
    public void Popups_that_close_or_open_others_while_they_open_leave_no_gap()
    {
        using var test = new TestScreens();
        // ShyPopup closes itself in Init, so it is gone again by the time ShowScreen returns.
        test.Screens.ShowScreen<ShyPopup>();
        Assert.Equal("Lobby", test.Seen);

        // ChattyPopup opens First from its own FadeIn, so First must end up above it, and closing
        // First must uncover it.
        test.Screens.ShowScreen<ChattyPopup>();
        Assert.Equal("First", test.Seen);
        test.Screens.CloseLastPopup();
        Assert.Equal("Chatty", test.Seen);

        // One popup throws in Init and the other has no template. Both errors must reach the
        // caller, and neither may leave an entry above Chatty.
        Assert.Throws<InvalidOperationException>(() => test.Screens.ShowScreen<BrokenPopup>());
        Assert.Throws<InvalidOperationException>(() => test.Screens.ShowScreen<UnmadePopup>());
        Assert.Equal(("Chatty", 1), (test.Seen, test.Screens.openedPopups.Count));
    }

    [Fact]
    public void The_back_key_closes_the_top_popup_unless_it_refuses_and_asks_in_the_lobby()
    {
        using var test = new TestScreens();
        var stubborn = test.Screens.ShowScreen<StubbornPopup>()!;
        test.Screens.ShowScreen<FirstPopup>();
        // The first key closes First; the second reaches Stubborn, which counts it and stays.
        test.Driver.Back().Back();
        Assert.Equal(("Stubborn", 1), (test.Seen, stubborn.BackKeys));

        // The back key is blocked per owner: two objects block it here, and releasing one must not
        // release the other, so the count stays at 1.
        test.Screens.DisableBackButton(stubborn, true);
        test.Screens.DisableBackButton(test.Screens, true);
        test.Screens.DisableBackButton(stubborn, false); // the other still keeps it
        test.Driver.Back();
        Assert.Equal(1, stubborn.BackKeys);

        test.Screens.DisableBackButton(test.Screens, false);
        // This removes even Stubborn, although its CanClose says no, and so the next key meets the
        // lobby alone.
        test.Screens.CloseAllPopups();
        test.Driver.Back();
        Assert.Equal("Exit", test.Seen);
    }

    [Fact]
    public void The_machine_screen_opens_behind_the_overlay_and_the_lobby_at_once()
    {
        using var test = new TestScreens();
        var overlay = test.Screens.PreloaderContailer!;
        var changes = new List<string>();
        test.Screens.SIGNAL_SCREEN_CHANGED.Add(item => changes.Add(item.ScreenType!.Name));

        test.Screens.ShowScreen<LevelScreenView>();
        test.Driver.Back(); // rests while the overlay covers all
        Assert.Equal(("Lobby", true), (test.Seen, overlay.Active));
        // PlainView answers the back key by going to the lobby, so seeing Machine afterwards shows
        // that a key pressed in the opening frame had no effect.
        test.Driver.Feed(new(InputKind.KeyDown, Key: Key.Back)).Run(delta: 0.2); // a long frame, in which the machine opens
        Assert.Equal(("Machine", false), (test.Seen, overlay.Active));
        test.Screens.ShowScreen<MainMenuScreenView>();
        test.Screens.ShowScreen<MainMenuScreenView>(); // opens again, but nothing changed
        Assert.Equal("Lobby", test.Seen);

        Assert.Equal([nameof(LevelScreenView), nameof(MainMenuScreenView)], changes);
    }

    [Fact]
    public void The_picture_behind_a_popup_goes_with_it()
    {
        using var test = new TestScreens();
        var before = test.Driver.World.Graphics.OwnedTextures;
        // Twenty rounds without a frame between them: a picture that outlived its popup would push
        // the count past the two allowed.
        for (var i = 0; i < 20; i++)
        {
            var popup = test.Screens.ShowScreen<PicturePopup>()!;
            popup.RenderBackground(normal: true, 0xFF0000FF);
            // Two textures are held while the popup is open: the picture behind it and the one
            // that fades.
            Assert.Equal((before + 2, new Rgba(1, 0, 0)), (test.Driver.World.Graphics.OwnedTextures, Tint(popup)));
            test.Screens.CloseLastPopup();
        }

        test.Driver.RunSeconds(0.2); // until the fading picture has gone too
        Assert.Equal(before, test.Driver.World.Graphics.OwnedTextures);

        static Rgba Tint(ScreenView view)
        {
            // Channels are rounded to whole numbers, so a small deviation from pure red does not
            // fail the comparison.
            var color = view.Background!.Get<ImageGraphic>()!.Color;
            return new(MathF.Round(color.R), MathF.Round(color.G), MathF.Round(color.B), MathF.Round(color.A));
        }
    }

    [Fact]
    public void What_was_seen_fades_between_a_popups_background_and_its_panel_and_over_all_else()
    {
        using var test = new TestScreens();
        var graphics = test.Driver.World.Graphics;
        var before = graphics.OwnedTextures;

        var popup = test.Screens.ShowScreen<PicturePopup>()!;
        // Children stand from back to front, so the curtain covers the popup's background but not
        // its panel.
        Assert.Equal(["~DynamicBackground", "Curtain", "Panel"], popup.Object.Children.ToArray().Select(part => part.Name));
        // Three frames in, the fade must be under way, neither untouched nor finished.
        test.Driver.RunSeconds(0.05);
        Assert.InRange(Fading(), 0.1f, 0.9f);

        test.Screens.CloseLastPopup(); // while it still opens: two changes, one picture
        test.Screens.ShowScreen<LevelScreenView>();
        // Once a whole screen changes, the curtain belongs to the canvas and lies over everything.
        // Two textures are still counted, because the replaced picture is released only in the
        // next frame.
        Assert.Equal(("Canvas", before + 1 + 1), (ScreenCurtain.Instance!.Object.Parent!.Name, graphics.OwnedTextures)); // the old one goes with the frame
        test.Driver.Run();
        Assert.Equal(before + 1, graphics.OwnedTextures);

        test.Driver.RunSeconds(0.5);
        Assert.Equal(("Machine", null, before), (test.Seen, ScreenCurtain.Instance, graphics.OwnedTextures));

        static float Fading() => ScreenCurtain.Instance!.Object.Get<ImageGraphic>()!.Color.A;
    }

    [Fact]
    public void A_popup_that_closes_for_a_machine_is_seen_until_the_machine_comes()
    {
        using var test = new TestScreens();
        test.Screens.ShowScreen<PicturePopup>();
        // Lets the fade of the opening end, so that the curtain checked below comes from the
        // closing.
        test.Driver.RunSeconds(0.5);

        test.Screens.CloseAllPopups();
        test.Screens.ShowScreen<LevelScreenView>();
        // The curtain must stay opaque in each frame until the machine shows. The loop has no
        // limit of its own: a missing curtain throws, and otherwise the driver's FramesLeft ends
        // it.
        while (test.Seen != "Machine")
        {
            Assert.Equal(1, ScreenCurtain.Instance!.Object.Get<ImageGraphic>()!.Color.A);
            test.Driver.Run();
        }
    }

    /// <summary>
    /// Each of the 500 samples is a list of 1 to 40 indices into Moves, played on a new world. The
    /// texture count is taken after the lobby has opened, so it is the level to which everything
    /// must return.
    /// </summary>
    [Fact]
    public void No_sequence_leaves_an_empty_or_dead_screen() =>
        Gen.Int[0, Moves.Length - 1].Array[1, 40].Sample(
            moves =>
            {
                using var test = new TestScreens();
                var textures = test.Driver.World.Graphics.OwnedTextures;
                foreach (var move in moves)
                {
                    Moves[move](test);
                    test.Driver.Run();
                    CheckAlive(test);
                }

                test.Driver.RunSeconds(0.3); // what opens late
                CheckAlive(test);
                test.Screens.CloseAllPopups();
                // With all popups gone, the screen underneath must itself be active, not merely be
                // the current one.
                Assert.True(test.Screens.currentScreenItem!.Screen!.Object.ActiveInScene);
                test.Driver.RunSeconds(0.3);
                Assert.Equal((null, textures), (ScreenCurtain.Instance, test.Driver.World.Graphics.OwnedTextures));
            },
            iter: 500);

    /// <summary>
    /// Indices are drawn from the length of this array, so an added move is picked up by itself.
    /// Moves come in any order and state, such as closing when nothing is open, and must not throw,
    /// since an exception fails the sample; BrokenPopup and UnmadePopup therefore have no place
    /// here.
    /// </summary>
    private static readonly Action<TestScreens>[] Moves =
    [
        test => test.Screens.ShowScreen<FirstPopup>(),
        test => test.Screens.ShowScreen<SecondPopup>(),
        test => test.Screens.ShowScreen<StubbornPopup>(),
        test => test.Screens.ShowScreen<ShyPopup>(),
        test => test.Screens.ShowScreen<ChattyPopup>(),
        test => test.Screens.ShowScreen<MainMenuScreenView>(),
        test => test.Screens.ShowScreen<LevelScreenView>(),
        test => test.Screens.CloseLastPopup(),
        test => test.Screens.CloseLastPopup(forceClose: true),
        test => test.Screens.ClosePopup<FirstPopup>(),
        test => test.Screens.ClosePopup<SecondPopup>(),
        test => test.Screens.CloseAllPopups(),
        test => test.Driver.Back(),
        test => test.Driver.RunSeconds(0.1),
    ];

    /// <summary>
    /// Holds after any move: no popup is listed twice, and the last popup, or the current screen
    /// when there is none, is open.
    /// </summary>
    private static void CheckAlive(TestScreens test)
    {
        var popups = test.Screens.openedPopups;
        Assert.Equal(popups.Count, popups.Distinct().Count());
        var top = popups.Count > 0 ? popups[^1] : test.Screens.currentScreenItem!;
        Assert.True(top.Screen!.IsOpened, $"{top.ScreenType} should be seen, not {test.Seen}");
        // Seen lists the front view last, so only its end is compared; another active view behind
        // the popup would pass.
        if (top.IsPopup)
            Assert.EndsWith(top.Screen.Object.Name, test.Seen);
    }
}
