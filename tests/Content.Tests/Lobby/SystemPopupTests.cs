/*
 * Checks the small windows over the lobby: options, consent, locked things, typed codes and the
 * question before leaving. The constructor starts a quiet game at level 1 and clears its popups,
 * so a test begins with an empty popup stack. Open shows a window by its type and gives it a
 * second to come in; after that the tests tap, type or press back, and read the profile, the shown
 * texts and the world outside the game.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SystemPopups;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>Options, consent and small questions, played by taps in the lobby.</summary>
public sealed class SystemPopupTests : IDisposable
{
    /// <summary>
    /// The with expression replaces just the catalogue and leaves the driver's other seams as they
    /// are.
    /// </summary>
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });

    /// <summary>
    /// The start options are set before the template is created, so the game finds them when it
    /// starts. Popups can be closed once the lobby is there; the tests that expect an empty stack
    /// rely on it.
    /// </summary>
    public SystemPopupTests()
    {
        driver.World.Set(new StartOptions { IsQuiet = true, Level = 1 });
        driver.World.Resources.Load<Template>(GameTemplate.Path)!.Create();
        driver.WaitFor("Lobby");
        ScreenHolder.Instance.CloseAllPopups();
    }

    private static UserProfileVo Profile => PlayerProfile.Current;

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Options_switch_sound_and_notices_and_copy_the_id()
    {
        Open<OptionsPopupView>();
        var outside = driver.World.Outside;
        // Kept to show that neither switch touches the profile: its version must be the same after
        // three taps on them.
        var version = Profile.Version;

        driver.Tap("SoundSwitch").Tap("NoticesSwitch").Tap("Copy");
        Assert.False(GameModel.Instance._GameState.IsAudioEnabled);
        Assert.False(outside.Notifications.Enabled);
        Assert.Equal($"velmarin.slots: {Profile.UserId}", outside.Desktop.Clipboard);
        driver.Tap("NoticesSwitch");
        Assert.True(outside.Notifications.Enabled);
        Assert.Equal(version, Profile.Version); // the switches are the device's

        // Opening the window anew shows that it reads the stored settings. Sound was switched once
        // and notices twice, so the two labels must differ.
        driver.Tap("Options/Panel/Close");
        Open<OptionsPopupView>();
        Assert.Equal("OFF", driver.Text("SoundSwitch"));
        Assert.Equal("ON", driver.Text("NoticesSwitch"));
    }

    [Theory]
    [InlineData(ScreenPaths.RepairCity)]
    [InlineData(ScreenPaths.FreeCoins)]
    public void The_back_key_closes_what_a_player_without_coins_is_told(string path)
    {
        ScreenHolder.Instance.ShowScreen(path);
        driver.RunSeconds(1).Back();
        Assert.Empty(ScreenHolder.Instance.openedPopups);
    }

    [Theory]
    [InlineData("Accept")]
    [InlineData("Close")]
    public void Both_ways_out_of_the_consent_record_it(string button)
    {
        var closed = 0;
        Open<GDPRScreenView>(view => view.onCloseAction = () => closed++);
        // Reset after the window has opened, so that nothing but an answer can set it. The back
        // key is no answer: the flag stays false, and the close action has run just once at the
        // end.
        Profile.GDPRShown = false;
        driver.Back();
        Assert.False(Profile.GDPRShown);

        driver.Tap("Consent/Panel/" + button);

        Assert.True(Profile.GDPRShown);
        Assert.Equal(1, closed);
        Assert.Null(driver.Find("Consent"));
    }

    [Fact]
    public void Terms_privacy_and_data_lie_over_the_unanswered_welcome()
    {
        Open<GDPRScreenView>();
        // Each text opens in its own window above the consent, which must still be there after Ok
        // because it has not been answered.
        foreach (var (button, text) in new[] { ("Terms", "no payment is ever taken"), ("Privacy", "Everything stays on this computer"), ("Data", "A log of your play") })
        {
            driver.Tap("Consent/Panel/" + button).RunSeconds(1);
            Assert.Contains(driver.Texts(), shown => shown.Contains(text, StringComparison.Ordinal));
            driver.Tap("GoodToKnow/Panel/Ok").RunSeconds(1);
            Assert.NotNull(driver.Find("Consent"));
        }

        // With an address stored under this key, Terms hands it to the desktop and opens no window
        // of its own.
        driver.World.Storage.Settings.Set("url-privacy", "https://velmarin.example/terms");
        driver.Tap("Consent/Panel/Terms").RunSeconds(1);
        Assert.Null(driver.Find("GoodToKnow"));
        Assert.Equal("https://velmarin.example/terms", driver.World.Outside.StandIns!.Desktop.LastUrl);
    }

    /// <summary>
    /// An empty text gives the standard sentence, any other text is shown as it is. The level
    /// stands in a label of its own, since Contains compares whole texts here.
    /// </summary>
    [Theory]
    [InlineData("", "unlocks this slot.\nKeep playing!")]
    [InlineData("opens the bank.", "opens the bank.")]
    public void A_locked_thing_names_its_level(string text, string shown)
    {
        Open<NeedLevelPopupView>(view => view.SetParams(25, text));
        Assert.Contains("25", driver.Texts());
        Assert.Contains(shown, driver.Texts());
        driver.Back();
        Assert.Null(driver.Find("NeedLevel"));
    }

    [Fact]
    public void Enter_sends_a_typed_code()
    {
        Open<ServiceKeyView>();
        // Nothing taps the field first, so the window itself has to put the caret there. The next
        // typed letter then has to take the refusal away.
        driver.Feed(new(InputKind.Text, Text: "a b")).Type(Key.Space).Type(Key.Enter); // the caret waits in the field
        Assert.Contains("This code is not valid.", driver.Texts());
        driver.Feed(new(InputKind.Text, Text: "c")).Run();
        Assert.DoesNotContain("This code is not valid.", driver.Texts());
    }

    /// <summary>
    /// Capitals and surplus spaces don't matter, as the second row shows. Its answer and the
    /// refused third line both leave the reward layer's status other than Open.
    /// </summary>
    [Theory]
    [InlineData("rewardlayer open", "Reward layer: open", true)]
    [InlineData("RewardLayer  declined ", "Reward answers: declined", false)]
    [InlineData("setcoins 5", "This code is not valid.", false)]
    public void Only_the_reward_layer_hears_a_typed_code(string line, string answer, bool opens)
    {
        Open<ServiceKeyView>();
        // Sets the line directly instead of typing it, so the spaces reach the check exactly as
        // written.
        driver.Object("Code/Panel/Input").Get<InputField>()!.Text = line;
        driver.Tap("Code/Panel/Send").RunSeconds(0.5);
        Assert.Contains(answer, driver.Texts());
        Assert.Equal(opens, driver.World.Outside.RewardCash.Status == RewardStatus.Open);
    }

    [Fact]
    public void Back_in_the_lobby_asks_before_the_game_ends()
    {
        // No closes the question and the world goes on; the same question must then come up again
        // and end the game on Yes.
        driver.Back().RunSeconds(1).Tap("Exit/Panel/No");
        Assert.Null(driver.Find("Exit"));
        Assert.False(driver.World.HasEnded);

        driver.Back().RunSeconds(1).Tap("Exit/Panel/Yes");
        Assert.True(driver.World.HasEnded);
    }

    [Fact]
    public void A_panel_reopened_at_once_ends_at_its_place()
    {
        Open<OptionsPopupView>();
        // Open has let the panel settle, so this is its resting place. The loop calls the screen
        // holder directly and runs briefly, cutting each slide short; a panel that took its
        // current place for the resting one would drift a little with each round.
        var place = driver.Object("Options/Panel").LocalPosition;
        for (var i = 0; i < 3; i++)
        {
            ScreenHolder.Instance.CloseLastPopup();
            ScreenHolder.Instance.ShowScreen<OptionsPopupView>();
            driver.Run(5);
        }

        driver.RunSeconds(1);
        Assert.Equal(place, driver.Object("Options/Panel").LocalPosition);
    }

    /// <summary>
    /// Passes the callback to the screen holder, which gives the test a chance to set up the view,
    /// and then waits a second for the panel to arrive.
    /// </summary>
    private void Open<T>(Action<T>? callback = null)
        where T : ScreenView
    {
        ScreenHolder.Instance.ShowScreen(callback);
        driver.RunSeconds(1);
    }
}
