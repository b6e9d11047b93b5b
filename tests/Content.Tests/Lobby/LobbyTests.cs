/*
 * Checks which machines the lobby offers at a level, how one is entered and left, and what new
 * levels and adverts bring. Each test starts its own game at the level it needs and disposes of it
 * at its end. Most read the tiles from the main menu's scroller and drive the game by taps, while
 * the level-up tests call the offer manager directly and look into the popup that it opens.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Content.Tests.Lobby;

/// <summary>The lobby's tiles, and the way into a machine and back.</summary>
public sealed class LobbyTests
{
    [Theory]
    [InlineData(1, "mystic-book")]
    [InlineData(9, "mystic-book")]
    [InlineData(10, "mystic-book", "sizzling")] // the level that opens it
    [InlineData(39, "mystic-book", "sizzling", "multi-joker", "vampire")]
    [InlineData(300, "mystic-book", "sizzling", "multi-joker", "vampire", "running-tiger")]
    public void Levels_open_machines(int level, params string[] open)
    {
        using var game = new LobbyGame(level);

        var tiles = MainMenuScreenView.Instance!._SlotGamesScroller.Shown;

        // A tile is open when its level sign is hidden. The order counts too, as the sequences are
        // compared element by element.
        Assert.Equal(open, tiles.Where(tile => !tile._NeedLevel.Active).Select(tile => tile.Object.Name));
        Assert.Equal(["LEVEL 1", "LEVEL 10", "LEVEL 20", "LEVEL 30", "LEVEL 40"], tiles.Select(tile => tile._NeedLevelText.Text));
    }

    [Fact]
    public void A_locked_machine_tells_its_level()
    {
        using var game = new LobbyGame(9);

        game.Driver.Tap("sizzling").RunSeconds(1);

        Assert.Contains("You need Level 10.\n Keep playing!", game.Driver.Texts());
        Assert.Null(MasterEngine.Instance);
    }

    [Fact]
    public void A_machine_opens_closes_and_opens_again()
    {
        using var game = new LobbyGame(44);
        var driver = game.Driver;
        var screen = LevelScreenView.Instance!;
        // Counted before the first visit, so whatever a closed machine leaves in the scene shows
        // up as a difference after any of the three rounds.
        var before = Count();
        for (var i = 0; i < 3; i++)
        {
            driver.Tap("vampire").RunUntil(() => MasterEngine.Instance is not null).RunSeconds(0.3);
            Assert.Equal("Vampire", screen.CurrentLevelEngine!.SlotsDefinition._LevelPrefabId);
            // Exactly one child may hold an engine, so the machine of the round before must be
            // gone.
            Assert.Single(screen.Object.Children.ToArray(), child => child.Get<MasterEngine>() is not null);

            if (i == 1)
                driver.Back(); // the key does what the button does
            else
                driver.Tap("Back");
            driver.RunSeconds(0.3);
            Assert.True(MainMenuScreenView.Instance!.IsOpened);
            Assert.Equal((null, null, before), (screen.CurrentLevelEngine, screen.listaBotScript, Count()));
        }

        // Top objects of the scene and direct children of the level screen; deeper ones are not
        // counted.
        int Count() => driver.World.Scene.Roots.Length + screen.Object.Children.Length;
    }

    [Fact]
    public void The_list_of_all_machines_scrolls_and_keeps_its_tiles()
    {
        using var game = new LobbyGame(44, allMachines: true);
        var scroller = MainMenuScreenView.Instance!._SlotGamesScroller;
        var content = scroller._ScrollRect!.Content;
        // A copy, so the check at the end compares the tiles of now with those from before the
        // second Init.
        var tiles = scroller.Shown.ToArray();
        var expected = SlotsFactory.DefinitionsList.Where(machine => machine._Category != ESlotCategory.Jackpot // those open from another one's tile
            && LiveOpsItems.HasTile(machine));
        // Both sides are sorted, because only the set of machines matters here.
        Assert.Equal(expected.Select(machine => machine._SlotId).Order(), tiles.Select(tile => tile._SlotId).Order());

        game.Driver.Drag(new(0, -100), new(0, 100)).RunSeconds(5); // also over a tile: no machine opens
        // Taken after five seconds, when the list has come to rest, so that later movement could
        // only come from Init.
        var place = content.LocalPosition;
        scroller.Init(null);
        game.Driver.Run(2);

        Assert.Null(MasterEngine.Instance);
        // Proves that the drag moved the list at all; otherwise an unmoved place would say nothing
        // about Init.
        Assert.True(place.Y > 100);
        Assert.Equal(place, content.LocalPosition);
        Assert.Equal(tiles, scroller.Shown);
    }

    [Fact]
    public void The_end_of_an_event_leads_to_the_next_ones_tile()
    {
        using var game = new LobbyGame(44, allMachines: true);
        // Fails unless exactly one shown tile belongs to an event machine.
        var tile = Assert.Single(MainMenuScreenView.Instance!._SlotGamesScroller.Shown, tile => LiveOpsItems.IsEventMachine(SlotsFactory.GetDefinition(tile._SlotId)!));
        Assert.False(IsSeen());
        ScreenHolder.Instance.ShowScreen<LiveOpsEndPopup>();
        game.Driver.RunSeconds(1).Tap("LiveOpsEnd/Holder/Panel/Ok").RunSeconds(2);
        Assert.True(IsSeen());

        // Seen means less than 300 units above or below the height 0; a tile at -450 is out of
        // sight.
        bool IsSeen() => MathF.Abs(tile.Object.Position.Y) < 300;
    }

    [Theory]
    [InlineData(20, "multi-joker")]
    [InlineData(160, SlotsFactory.SlotDefAphroditeMega)]
    public void A_new_level_shows_the_machine_that_it_opens(int level, string machine)
    {
        using var game = new LobbyGame(level, allMachines: true);
        SlotsFactory.ChosenMachine = SlotsFactory.GetDefinition(SlotsFactory.SlotDefBooks);
        // The same level as start and end stands for a single step, and the machine of that very
        // level must be announced.
        SpecialOfferManager.Instance.ActionLevelUpComplete(level, level);
        var pictures = ScreenHolder.Instance.openedPopups[^1].Screen!.Object.Get<LevelUpUnlockSlotView>()!._listSpriteMachine.Values;
        // The popup holds pictures of several machines and shows the right one by making only that
        // one active.
        Assert.Equal(machine, Assert.Single(pictures, picture => picture.Active).Name);
    }

    [Fact]
    public void A_jump_over_several_levels_announces_all_their_machines()
    {
        using var game = new LobbyGame(31);
        SlotsFactory.ChosenMachine = SlotsFactory.GetDefinition(SlotsFactory.SlotDefBooks);
        // No machine opens at 31, so the call returns false. From 18 to 31 the levels 20 and 30
        // are passed, which open the joker and the vampire.
        Assert.False(SpecialOfferManager.Instance.ActionLevelUpComplete(31, 31));
        Assert.True(SpecialOfferManager.Instance.ActionLevelUpComplete(18, 31));
        var pictures = ScreenHolder.Instance.openedPopups[^1].Screen!.Object.Get<LevelUpUnlockSlotView>()!._listSpriteMachine.Values;
        Assert.Equal(["multi-joker", "vampire"], pictures.Where(picture => picture.Active).Select(picture => picture.Name));
        Assert.Equal([true, true, false], new[] { 1, 2, 3 }.Select(MissionDays.IsLevelReached)); // though the layer is closed
    }

    [Fact]
    public void An_open_machine_is_new_until_it_is_played()
    {
        using var game = new LobbyGame(39); // the tigers are locked, and the joker is never new
        var lobby = MainMenuScreenView.Instance!;
        Assert.Equal([SlotsFactory.SlotDefBooks, SlotsFactory.SlotDefSizzling, SlotsFactory.SlotDefVampire], New());
        ProfileHelper.ReportSpin(SlotsFactory.SlotDefSizzling);
        // The tiles take up the reported spin when the lobby is set up again.
        lobby.Init();
        Assert.Equal([SlotsFactory.SlotDefBooks, SlotsFactory.SlotDefVampire], New());

        // Reads the tiles at each call, so the same helper serves before and after the spin.
        IEnumerable<string> New() => lobby._SlotGamesScroller.Shown.Where(tile => tile._Notification!.Active).Select(tile => tile._SlotId);
    }

    /// <summary>Also when the game ends while the advert still shows.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_watched_advert_pays_once(bool isClosed)
    {
        using var game = new LobbyGame(10);
        var driver = game.Driver;
        // Coins owned and coins shown are kept apart, because they change at different moments.
        var (coins, shown) = (ProfileHelper.GetSoftCurrency(), LobbyGame.ShownCoins);

        driver.Tap("FreeCoins").WaitFor("AdvertCard/Close");
        driver.Run(2); // services answer in a later frame
        // The 5000 coins are in the profile while the advert is still open, but the top bar must
        // not show them yet.
        Assert.Equal((coins + 5000, shown), (ProfileHelper.GetSoftCurrency(), LobbyGame.ShownCoins));
        // Here the game is disposed of with the advert open, and the coins have already been paid.
        if (!isClosed)
            return;

        // The four seconds let the top bar catch up; the profile must not gain a second 5000.
        driver.Tap("AdvertCard/Close").RunSeconds(4);
        Assert.Equal((coins + 5000, shown + 5000), (ProfileHelper.GetSoftCurrency(), LobbyGame.ShownCoins));
    }
}
