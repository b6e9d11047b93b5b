/*
 * Opens the lobby or the city at a given level, acts through the driver with taps, drags and
 * fingers, and compares what is shown with the rules' own data, such as gems, coins, buildings and
 * timers. Most steps let time pass before they check, because windows, celebrations and counters
 * need frames to finish. City, Scene and the rules are reached through static instances, so a test
 * has one running game at a time. Incomes are brought forward by setting timers, not by waiting
 * for them.
 */
using System.Numerics;
using Velmarin.Content.Tests.Lobby;
using Velmarin.Game.City;
using Velmarin.Game.Screens;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Content.Tests.City;

/// <summary>The city as its player uses it: by taps, drags and the back key.</summary>
public sealed class CityTests
{
    /// <summary>
    /// The tappable part of the bank. The name holds after its repair too, as the tests go on
    /// tapping the same path.
    /// </summary>
    private const string Ruin = "BuildingBank/Container";

    /// <summary>
    /// Looked up at each use and not kept, so that after leaving and coming back the tests talk to
    /// the city now open.
    /// </summary>
    private static CityBuilderGameLogic City => CityBuilderGameLogic.Instance!;
    private static CityBuilderScene Scene => City._CityBuilderScene;
    /// <summary>
    /// The number on the panel, which is apart from the wallet. Tests compare both, so coins that
    /// were paid but not shown are noticed.
    /// </summary>
    private static long ShownCoins => CityBuilderScreenView.Instance!._CurrencyPanelAnimator._VirtualCurrencyText._currentNumber;
    private static double Gems => LobbyGame.Profile.ExtraCurrency1;

    [Fact]
    public void A_ruin_is_repaired_shown_and_pays()
    {
        using var game = LobbyGame.InCity(level: 1);
        var driver = game.Driver;
        var coins = ProfileHelper.GetSoftCurrency();
        driver.Tap(Ruin).Run();
        Assert.Equal("10,000", driver.Text("InfoBox/Price"));
        driver.Tap("InfoBox/Upgrade").RunSeconds(1);
        driver.Tap("Upgrade/Panel/Buy").Tap("Upgrade/Panel/Buy"); // an impatient hand
        // 40,000 gems less the price of 10,000; a purchase counted twice would leave 20,000.
        Assert.Equal(30_000, Gems);

        driver.WaitFor("NewLook/Panel/Continue");
        driver.RunSeconds(1).Tap("NewLook/Panel/Continue");
        driver.RunSeconds(10); // a new status is celebrated meanwhile
        Assert.Equal(2, ProfileHelper.GetCityStatus()._Status);
        // The celebration takes the input and the back key away; both must be given back when it
        // is over.
        Assert.False(driver.World.Input.IsBlocked || ScreenHolder.Instance.m_DisableBackButton);

        // It is selected, which collects; the next time its sign does.
        Assert.Equal((coins + 50_000, coins + 50_000), (ProfileHelper.GetSoftCurrency(), ShownCoins));
        // Ends the running income at once. The tap that follows hits the open ground to drop the
        // selection, so the coins wait under their sign and are not collected by the open box.
        TimeManager.Instance.SetExpiredIfRunning(BuildingFactory.GetStorage()._IncomeBuildingVOs[0].TimerUniqId);
        driver.Tap(new Vector2(0, 300)).RunSeconds(2);
        driver.Tap("Collect/Sign/Moving/Pin").RunSeconds(5);
        Assert.Equal((coins + 100_000, coins + 100_000), (ProfileHelper.GetSoftCurrency(), ShownCoins));
        Assert.Null(driver.Find("Collect"));
    }

    [Fact]
    public void Whatever_the_shop_sells_has_its_looks()
    {
        using var game = LobbyGame.InCity(level: 1);
        var looks = BuildingFactory.GetDefinitions<BuildingDefinition>().SelectMany(definition => definition._PrefabsByBuildingLevel, (_, look) => look.Value);
        // Except leaves the paths without a template, so a failure lists them by name.
        Assert.Empty(looks.Except(GameContent.Catalogue.TemplatePaths));
    }

    /// <summary>Whether the player left the city in a hurry or the game ended meanwhile.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_new_status_is_celebrated_when_its_city_is_seen_again(bool isKilled)
    {
        // Declared outside the game, so that it outlives it and the second game can load what the
        // first one saved.
        using var folder = new TestFolder();
        using (var game = LobbyGame.InCity(level: 1, folder: folder))
        {
            var driver = game.Driver;
            driver.Tap(Ruin).Tap("InfoBox/Upgrade").RunSeconds(1).Tap("Upgrade/Panel/Buy").WaitFor("NewLook/Panel/Continue");
            // Long enough for the window to stand, but it is not answered: the new status has been
            // reached and not yet celebrated.
            driver.RunSeconds(1.5);
            if (!isKilled)
            {
                driver.Back().Back().RunSeconds(1); // out of the window and out of the city
                Assert.Equal(ScreenPaths.Lobby, ScreenHolder.Instance.currentScreenItem!.GetPathId());
                Assert.False(driver.World.Input.IsBlocked || ScreenHolder.Instance.m_DisableBackButton);
                driver.Tap("Lower/City");
                Celebrate(driver);
                return;
            }
        }

        // Reached only when the first game was ended in the open window; the other case has
        // returned above. Popups of the new start are closed first, so that they do not hold up
        // the city.
        using var next = new LobbyGame(level: 1, folder: folder);
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
        Celebrate(next.Driver);

        static void Celebrate(Driver driver)
        {
            // Blocked input is the sign that the celebration runs. It must begin within three
            // seconds, and the wheel's pointer may come only after it, once input is free again.
            driver.RunUntil(() => driver.World.Input.IsBlocked, atMost: 3).RunSeconds(1);
            Assert.Null(driver.Find("SpinWheel")); // its free turn is pointed out afterwards
            driver.RunSeconds(5);
            Assert.NotNull(driver.Find("SpinWheel"));
            Assert.False(driver.World.Input.IsBlocked);
            Assert.Equal(2, LobbyGame.Profile.CelebratedCityStatus);
        }
    }

    [Fact]
    public void A_bought_building_is_paid_when_it_is_accepted()
    {
        using var game = LobbyGame.InCity(level: 20);
        var driver = game.Driver;
        var (gems, buildings) = (Gems, BuildingFactory.GetBuildingVo().Count);

        // Three ways not to keep it.
        Buy(driver);
        // The ways are the Cancel button, the back key, and a change of screen while the building
        // is still being placed.
        driver.Tap("Cancel").Run();
        Assert.Equal("20,000", driver.Text("Amount")); // saved, not won
        Buy(driver);
        driver.Back();
        // The back key gives up the placing only; the player stays in the city.
        Assert.Equal(ScreenPaths.City, ScreenHolder.Instance.currentScreenItem!.GetPathId());
        Buy(driver);
        ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);
        driver.RunSeconds(1);
        Assert.Equal((gems, buildings, null), (Gems, BuildingFactory.GetBuildingVo().Count, CityRules.Preview));
        // The scene is counted as well as the stored data, so a preview left standing in the
        // street fails the test.
        Assert.Equal(buildings, Scene._Building.Count);

        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
        driver.RunSeconds(1);
        Buy(driver);
        // Kept as a point, because the button may be gone at the second tap, which must still land
        // on the same spot without buying again.
        var accept = driver.Object("Accept").Middle;
        driver.Tap(accept).Tap(accept).RunSeconds(8);
        Assert.Equal((gems - 20_000, buildings + 1), (Gems, BuildingFactory.GetBuildingVo().Count));
        Assert.Equal("BuildingSheriff", Scene.CurrentSelected!._BuildingVo.BuildingDefinitionId);
        Assert.Equal(CityBuilderScene.ViewModeType.NORMAL, Scene.GetViewMode());
    }

    [Fact]
    public void The_shop_repairs_a_ruin()
    {
        using var game = LobbyGame.InCity(level: 30);
        var driver = game.Driver;
        // The same repair by another way: the shop leads to the upgrade window, whose price again
        // leaves 30,000 of 40,000 gems.
        driver.Tap("Controls/Shop").RunSeconds(1).Tap("BuildingBank/Repair").RunSeconds(1).Tap("Upgrade/Panel/Buy").RunSeconds(1);
        Assert.Equal(30_000, Gems);
        Assert.False(BuildingFactory.GetBuildingVo()[0].IsDestoroyed);
    }

    [Fact]
    public void The_shop_tells_what_an_owned_building_pays()
    {
        using var game = LobbyGame.InCity(level: 30);
        var driver = game.Driver;
        // Enough gems for four upgrades, each of which is checked, since a refused one would make
        // the comparison below meaningless.
        ProfileHelper.AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, 1_000_000);
        var church = CityHelper.GetFirstUniqId("BuildingChurch")!;
        for (var level = 0; level < 4; level++)
            Assert.True(CityRules.TryToUpgradeBuilding(church));
        driver.Tap("Controls/Shop").RunSeconds(1);
        var shown = driver.Text("BuildingChurch/Income/Coins");
        TimeManager.Instance.SetExpiredIfRunning(BuildingFactory.GetStorage()._IncomeBuildingVOs[0].TimerUniqId);
        var coins = ProfileHelper.GetSoftCurrency();
        Assert.True(IncomeControler.Instance!.CollectAllRewardInScene());
        // The sum really collected is the measure for the text: 50,000 coins more must have been
        // shown as "50,000".
        Assert.Equal($"{ProfileHelper.GetSoftCurrency() - coins:N0}", shown);
    }

    [Fact]
    public void A_bush_leaves_the_tap_to_the_house_behind_it()
    {
        using var game = LobbyGame.InCity(level: 1);
        var driver = game.Driver;
        var (bank, bush) = (City.m_BuildingOperations.GetBuildingByDefinition("BuildingBank")!, City.m_BuildingOperations.GetBuildingByDefinition("DecorBushInBloom")!);
        // Moved at once, without an animation, so that both stand in one place and the tap hits
        // the bush in front.
        bush.Place!.SetPositionX(bank.Place!.X, tweening: false);
        driver.Run(2).Tap("DecorBushInBloom/Container").RunSeconds(1);
        // The first tap passes the decoration by in favour of the house; only with the house
        // already selected does the next one take the bush.
        Assert.Equal(bank, Scene.CurrentSelected);
        driver.Tap("DecorBushInBloom/Container").Run(); // once more: the bush
        Assert.Equal(bush, Scene.CurrentSelected);
    }

    [Fact]
    public void Gems_that_do_not_suffice_buy_nothing()
    {
        using var game = LobbyGame.InCity(level: 30);
        // Adds a negative amount to reach 5 exactly: with 40,000 gems it is -39,995.
        ProfileHelper.AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, 5 - (long)Gems);
        var driver = game.Driver;
        driver.Tap(Ruin).Tap("InfoBox/Upgrade").RunSeconds(1).Tap("Upgrade/Panel/Buy").RunSeconds(1);
        driver.Tap("NoGems/Panel/Machines").RunSeconds(1);
        Assert.Equal(ScreenPaths.Lobby, ScreenHolder.Instance.currentScreenItem!.GetPathId());
        // The way to the machines must close the upgrade window too, not only the notice about the
        // gems.
        Assert.Empty(ScreenHolder.Instance.openedPopups);
        Assert.Equal(5, Gems);
        Assert.True(BuildingFactory.GetBuildingVo()[0].IsDestoroyed);
    }

    [Fact]
    public void A_selected_building_moves_to_another_street_and_stays_there()
    {
        using var game = LobbyGame.InCity(level: 1);
        var driver = game.Driver;
        var bank = BuildingFactory.GetBuildingVo()[0];
        var from = driver.Object(Ruin).Middle;

        // A building moves only once it is selected. Before that a fast drag and a slow one both
        // belong to the view, and neither may select or lift the bank.
        driver.Drag(from, from + new Vector2(0, 130)); // not selected yet: that pans
        Assert.Equal(0, bank.LayerIndex);
        driver.Press(from).Run(2);
        driver.Feed(new(InputKind.Move, from + new Vector2(15, 0))).RunSeconds(0.5); // a slow hand pans too
        Assert.Null(Scene.CurrentSelected);
        driver.Release(from).Run();
        // Read again after each pan or tap, for the view has moved and the old point would miss
        // the bank.
        from = driver.Object(Ruin).Middle;
        Assert.Equal(0, bank.LayerIndex);
        driver.Tap(Ruin);
        from = driver.Object(Ruin).Middle;
        // The same height of 130 as before, now with the bank selected: it goes from street 0 to
        // street 1. Thirty frames give the scene time to follow.
        driver.Drag(from, from + new Vector2(-60, 130), frames: 30).RunSeconds(1);

        Assert.Equal(1, bank.LayerIndex);
        var street = Scene._Layers[1].Dimension;
        var places = Scene.Layers.GetBuildingsByLayerIndex(1).FindAll(place => place._LayerDimenstion == LayerDimension.LayerID.BUILDING);
        Assert.All(places, place => Assert.InRange(place.X, street._LeftX, street._RightX));
        // The stored position must agree with the visible one to half a unit, or the building
        // would stand elsewhere after loading.
        Assert.All(places, place => Assert.Equal(place.X, place._BuildingVo.LocalPositionX, 0.5f));
        // Three buildings now share the street; the distance between the outer two shows that they
        // were spread out and not laid over each other.
        Assert.True(places.Count == 3 && MathF.Abs(places[0].X - places[2].X) > 100); // the church gave way
    }

    [Fact]
    public void The_view_follows_the_way_that_a_building_is_dragged()
    {
        using var game = LobbyGame.InCity(level: 1);
        var driver = game.Driver;
        driver.Tap(Ruin).RunSeconds(1);
        // Held near the right side, the bank makes the content slide to the left, hence the
        // negative value.
        Assert.True(Drag(new(250, 0)) < -40);
        // Shifts the content by 230 less the bank's present middle: from 180 it moves by 50, which
        // puts the bank at 230 for the next drag.
        Scene.SetViewPort(Scene._ScrollRect.Content.Rect!.AnchoredPosition.X - driver.Object(Ruin).Middle.X + 230);
        driver.Run();
        Assert.True(Drag(new(170, 0)) > 5); // back from the edge, though still near it
        Drag(new(900, 0)); // beside the game, in a wide window
        driver.RunSeconds(1);
        Assert.InRange(driver.Object(Ruin).Middle.X, 0, 200);

        // Drags level from the bank's middle, holds for 30 frames, and returns how far the content
        // slid: positive is to the right. The building is released before the value is read.
        float Drag(Vector2 to)
        {
            var from = driver.Object(Ruin).Middle;
            var before = Scene._ScrollRect.Content.Rect!.AnchoredPosition.X;
            to.Y = from.Y;
            driver.Press(from).Run(2);
            driver.Feed(new(InputKind.Move, to)).Run(30);
            driver.Release(to).Run();
            return Scene._ScrollRect.Content.Rect!.AnchoredPosition.X - before;
        }
    }

    [Fact]
    public void A_box_that_stays_open_collects_each_cycle()
    {
        using var game = LobbyGame.InCity(level: 1);
        var driver = game.Driver;
        // Repairs the bank through the rules, without window or celebration. The booster then
        // doubles 50,000 to 100,000.
        CityRules.TryToUpgradeBuilding(BuildingFactory.GetBuildingVo()[0].UniqId);
        ModificatorService.Instance!.Register(new BuildingProductionBoosterModificator(2));
        driver.Tap(Ruin).RunSeconds(1);
        // Read after the tap, since selecting already collects what was waiting.
        var coins = ProfileHelper.GetSoftCurrency();
        Assert.Equal("100,000", driver.Text("InfoBox/Income"));
        Assert.Contains("USUALLY 50,000", driver.Texts());

        // A short cycle of 2.5 seconds ends within the five that follow. The income must come
        // exactly once, and the timer must show that a new cycle has begun.
        TimeManager.Instance.CreateTimer(BuildingFactory.GetStorage()._IncomeBuildingVOs[0].TimerUniqId, 2.5f);
        driver.RunSeconds(5);
        Assert.Equal(coins + 100_000, ProfileHelper.GetSoftCurrency());
        Assert.StartsWith("02:59", driver.Text("InfoBox/Timer"));
    }

    [Fact]
    public void A_double_tap_on_coins_opens_no_upgrade()
    {
        using var game = LobbyGame.InCity(level: 20);
        var driver = game.Driver;
        CityRules.TryToUpgradeBuilding(BuildingFactory.GetBuildingVo()[0].UniqId);
        City.Notices.RefreshRecomendUpgrade();
        // Kept as a point: the first tap collects and the sign goes, so the second falls on what
        // lies behind it.
        var coins = driver.RunSeconds(2).Object("Collect/Sign/Moving/Pin").Middle;
        driver.Tap(coins).Run(5);
        driver.Tap(coins).RunSeconds(1);
        Assert.Empty(ScreenHolder.Instance.openedPopups);
        // Shows that an upgrade was on offer, so the second tap really had something to open and
        // did not.
        Assert.NotNull(driver.Find("CanUpgrade"));
    }

    [Fact]
    public void A_led_player_repairs_before_he_goes_on()
    {
        using var game = LobbyGame.InCity(level: 1);
        var driver = game.Driver;
        TutorialController.Instance!.ShowTutorialGameObject("Prefabs/Tutorial/TutorialRepairBankInfobox");
        driver.RunSeconds(1).Tap("RepairBankInfobox/ClickAbleArea").RunSeconds(1).Back().RunSeconds(1);
        // While the player is led, the back key must leave the upgrade window open; the repair
        // then goes through as usual.
        Assert.Single(ScreenHolder.Instance.openedPopups);
        driver.Tap("Upgrade/Panel/Buy").RunSeconds(3);
        Assert.False(BuildingFactory.GetBuildingVo()[0].IsDestoroyed);
    }

    [Fact]
    public void Another_players_city_can_only_be_looked_at()
    {
        using var game = LobbyGame.InCity(level: 1);
        var driver = game.Driver;
        // Taken before the visit, so that the player's own storage and coins can be compared after
        // coming home.
        var (own, coins) = (BuildingFactory.GetStorage(), ProfileHelper.GetSoftCurrency());
        CityBuilderScreenView.Instance!.ShowFriendsView(new() { _BuildingVOs = [new() { UniqId = "a", BuildingDefinitionId = "BuildingBank", CurrentBuildingLevel = 15 }] });
        // Level 15 is drawn as the fourth upgrade, hence the other name. A tap on it must select
        // nothing, while the same tap at home selects again.
        driver.RunSeconds(2).Tap("BuildingBankUpg4/Container").RunSeconds(1);
        Assert.Null(Scene.CurrentSelected);

        driver.Tap("Friend/Home").RunSeconds(1).Tap(Ruin);
        Assert.Equal((own, coins), (BuildingFactory.GetStorage(), ProfileHelper.GetSoftCurrency()));
        Assert.Equal(own._BuildingVOs[0].UniqId, Scene.CurrentSelected!.UniqId);
    }

    [Fact]
    public void Leaving_in_the_middle_of_a_drag_sets_the_building_down()
    {
        using var game = LobbyGame.InCity(level: 1);
        var driver = game.Driver;
        driver.Tap(Ruin);
        var from = driver.Object(Ruin).Middle;
        driver.Press(from).Run(2);
        driver.Feed(new(InputKind.Move, from + new Vector2(40, 0))).Run(2);
        Assert.True(Scene.IsMoving);
        // The screen goes while the finger is still down, and the release comes too late for the
        // city. Leaving has to end the drag itself.
        driver.Back().RunSeconds(1).Release(from).Run();
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
        driver.RunSeconds(1);
        // Both matter: a building still in hand, or a view that no longer scrolls sideways, would
        // spoil the next visit.
        Assert.False(Scene.IsMoving || !Scene._ScrollRect.Horizontal);
    }

    [Fact]
    public void The_wheel_zooms_and_a_drag_pans_without_taking_memory()
    {
        using var game = LobbyGame.InCity(level: 1);
        var driver = game.Driver;
        driver.Feed(new(InputKind.Wheel, Amount: -4)).Run();
        // The zoom of 0.8 is a share of the way from the least scale to 1: with a least scale of
        // 0.5 it would give 0.9.
        Assert.Equal((0.8f, float.Lerp(CameraZoom.MIN_GLOBAL_ZOOM, 1, 0.8f)), (Scene._GlobalZoom, Scene.GetScale()));

        var world = driver.World;
        // Lets the zoom settle first, so that only the panning is measured: 30 frames of 3 units
        // each, which must allocate nothing at all.
        driver.RunSeconds(3);
        var x = 0f;
        Assert.Equal(0, Allocations.In(() =>
        {
            for (var i = 0; i < 30; i++)
            {
                Scene.SetViewPort(x += 3);
                world.Frame(1 / 60.0);
            }
        }));
    }

    [Fact]
    public void Two_fingers_zoom_and_do_nothing_else()
    {
        using var game = LobbyGame.InCity(level: 1);
        var driver = game.Driver;
        driver.Tap(Ruin).RunSeconds(1);
        Scene.SetZoom(0.5f);
        driver.Run();
        // Both are noted before the fingers touch, at a zoom of 0.5, and must be the same at the
        // end, though the bank is selected and could be dragged.
        var (saloon, place) = (driver.Object(Ruin).Middle, Scene.CurrentSelected!.Place!.RestX);
        var x = Scene._ScrollRect.Content.LocalPosition.X;

        driver.Press(saloon).Feed(new(InputKind.FingerDown, saloon, Finger: 7)).Run(); // the first is the pointer too
        driver.Feed(new(InputKind.FingerDown, saloon + new Vector2(100, 0), Finger: 8)).Run(2);
        Spread(to: 120);
        // The first distance, 120, is only remembered. Then 100 more adds 0.15 and 200 less takes
        // 0.30 away: 0.5, 0.65, 0.35.
        Assert.Equal(0.5f, Scene._GlobalZoom); // nothing to compare with yet
        Spread(to: 220);
        Assert.Equal(0.65f, Scene._GlobalZoom, 4);
        Spread(to: 20);
        Assert.Equal(0.35f, Scene._GlobalZoom, 4);

        // One finger is lifted and the pointer goes on by 200. What is left of the gesture must
        // neither pan nor carry the building off.
        driver.Feed(new(InputKind.FingerUp, Finger: 8)).Feed(new(InputKind.Move, saloon - new Vector2(200, 0))).RunSeconds(1);
        driver.Feed(new(InputKind.FingerUp, Finger: 7)).Release(saloon).RunSeconds(1);
        Assert.Equal((x, place, 0.35f), (Scene._ScrollRect.Content.LocalPosition.X, Scene.CurrentSelected!.Place!.RestX, MathF.Round(Scene._GlobalZoom, 4)));

        // Once all fingers are up, a plain drag has to pan again.
        driver.Drag(new(100, 200), new(0, 200));
        Assert.NotEqual(x, Scene._ScrollRect.Content.LocalPosition.X);

        // Moves the pointer a little and the second finger to the given distance within the same
        // frame, as both would move in a real gesture.
        void Spread(float to) => driver.Feed(new(InputKind.Move, saloon + new Vector2(0, 1))).Feed(new(InputKind.FingerMove, saloon + new Vector2(to, 0), Finger: 8)).Run();
    }

    [Fact]
    public void The_lobbys_button_says_collect_for_the_free_wheel_alone_and_counts_the_buildings_too()
    {
        using var game = new LobbyGame(level: 1);
        Assert.Equal(("COLLECT", "1"), Read());
        CityRules.TryToUpgradeBuilding(CityHelper.GetFirstUniqId("BuildingBank")!); // repaired it pays at once
        Assert.Equal(("COLLECT", "2"), Read());
        // Without the free turn the word changes, although the repaired bank still counts as one.
        // Its timer, set to an hour, then takes that one away too.
        LuckySpin.Take();
        Assert.Equal(("CITY", "1"), Read());
        TimeManager.Instance.CreateTimer(BuildingFactory.GetStorage()._IncomeBuildingVOs[0].TimerUniqId, 3_600);
        Assert.Equal(("CITY", ""), Read());

        (string Word, string Count) Read()
        {
            // Time passes before each reading, so the button has caught up with the change just
            // made. A hidden badge reads as an empty text, whatever its label holds.
            game.Driver.RunSeconds(1.1);
            var button = game.Driver.Object("Lower/City").Get<CityButton>()!;
            return (button.Word.Text, button._Notification.Active ? button._NotificationCounterText.Text : "");
        }
    }

    [Fact]
    public void A_young_player_is_led_to_the_free_wheel()
    {
        using var game = LobbyGame.InCity(level: 5, isWheelReady: true);
        game.Driver.RunSeconds(1).Tap("SpinWheel/ClickAbleArea").RunSeconds(1);
        Assert.Equal(ScreenPaths.LuckyWheel, ScreenHolder.Instance.openedPopups[^1].GetPathId());
        // The free turn is already used up when the wheel opens, before Spin is tapped, and the
        // back key is free again.
        Assert.False(LuckySpin.IsReady() || ScreenHolder.Instance.m_DisableBackButton);
        game.Driver.RunSeconds(3).Tap("Content/Spin").WaitFor("WheelWin/Panel/Collect");
        game.Driver.RunSeconds(2).Tap("WheelWin/Panel/Collect").RunSeconds(2);
        Assert.NotNull(game.Driver.Find("WayBack")); // and then back to the machines
    }

    /// <summary>
    /// Leads to the preview only: the building stands in the city but is not paid for. The caller
    /// has to accept it or give it up before buying again.
    /// </summary>
    private static void Buy(Driver driver)
    {
        driver.Tap("Controls/Shop").RunSeconds(1);
        // Brings the shop to this building directly, so that its Buy button can be tapped without
        // scrolling.
        ScreenHolder.Instance.GetScreenById<CityShopPopUpView>()!.Screen!.Object.Get<CityShopPopUpView>()!.SetParams("BuildingSheriff");
        driver.Run(2).Tap("BuildingSheriff/Buy").RunSeconds(2.5);
        Assert.NotNull(CityRules.Preview);
    }
}
