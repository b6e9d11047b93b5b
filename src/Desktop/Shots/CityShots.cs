/*
 * Scripts the screenshots of the city: each shot pairs a name with an iterator of steps that
 * yields a Wait whenever the game has to run on. Two base scripts do the opening, Open for the
 * city as the profile has it and OpenGreat for one filled from the Great table. Other scripts run
 * one of these to its end through stage.Run and then tap, drag or call the game. They share the
 * game's own state, such as PlayerProfile.Current and ScreenHolder.Instance, so OpenGreat changes
 * the profile before it shows the city.
 */
using System.Numerics;
using Velmarin.Content;
using Velmarin.Game.City;
using Velmarin.Game.Screens;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Shots;

/// <summary>The city, young and great, and what is done in it.</summary>
internal static class CityShots
{
    // Street, place on the screen, look.
    private static readonly (int Street, float X, string Id, int Level)[] Great =
    [
        (0, 92, "BuildingSaloon", 4), (0, 426, "BuildingBank", 5),
        (1, 38, "BuildingGlitterGirls", 5), (1, 256, "BuildingHotelBelvista", 1), (1, 476, "BuildingChinaGoldTemple", 1),
        (2, 140, "BuildingBigEye", 1), (2, 382, "BuildingCastle", 5),
        (3, 54, "BuildingEiffelTower", 1), (3, 268, "BuildingGlassTower", 1), (3, 474, "BuildingBurjAlArab", 1),
        (0, 8, "DecorGreenBush", 1), (0, 198, "DecorStreetLamp", 1), (0, 258, "DecorSmallFountain", 1),
        (0, 330, "DecorBushInBloom", 1), (0, 530, "DecorMiniLamp", 1),
    ];

    /// <summary>
    /// Indexed by street, 0 to 3, like Scales, so a street used in Great needs an entry in both. It
    /// is the share of CityStart.X that shifts a street: all of it on street 0, 0.55 of it on
    /// street 3.
    /// </summary>
    private static readonly float[] Speeds = [1, 0.82f, 0.68f, 0.55f];
    /// <summary>
    /// Size on the screen of one unit of a street: 100 units take 94 on street 0 and 54 on street
    /// 3. OpenGreat divides by it, so no entry may be zero.
    /// </summary>
    private static readonly float[] Scales = [0.94f, 0.80f, 0.66f, 0.54f];

    /// <summary>
    /// Depends on the saloon's row in Great, so the scripts that tap it run OpenGreat first.
    /// </summary>
    private const string Saloon = "BuildingSaloonUpg1/Container";

    /// <summary>
    /// The lambdas put the steps off until a shot is run, so building this list touches no game
    /// state. The shots city-new-player and city-wheel-hint have the same steps and differ only in
    /// level, 30 against 12. The last names are made from the step, as in city-step-GoToCity, and
    /// the same text picks the prefab in Teach.
    /// </summary>
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("city", stage => OpenGreat(stage, status: 18)),
        At("city-new-player", stage => Open(stage)),
        At("city-day", stage => OpenGreat(stage, status: 8)),
        At("city-night", stage => OpenGreat(stage, status: 23)),
        At("city-far", stage => Far(stage)),
        At("city-selected", stage => Select(stage)),
        At("city-preview", stage => Buy(stage)),
        At("city-shop", stage => Tap(stage, "Shop")),
        At("city-shop-new-player", stage => ShopOfRuins(stage)),
        At("city-shop-decorations", stage => Tap(stage, "Shop", "decorations")),
        new Shot("city-shop-locked", stage => ShowLocked(stage)).AtLevel(12),
        At("city-status", stage => Tap(stage, "Status")),
        At("city-upgrade", stage => Tap(stage, Saloon, "InfoBox/Upgrade")),
        At("city-new-look", stage => Tap(stage, Saloon, "InfoBox/Upgrade", "Upgrade/Panel/Buy")),
        At("city-more-info", stage => Tap(stage, Saloon, "Head/Info")),
        At("city-sell", stage => Tap(stage, "DecorBushInBloom/Container", "InfoBox/Sell")),
        At("city-no-gems", stage => NoGems(stage)),
        At("city-collect", stage => Collect(stage)),
        At("city-repair", stage => Repair(stage)),
        At("city-repaired", stage => Repaired(stage)),
        At("city-placed", stage => Place(stage)),
        At("city-pan", stage => Pan(stage)),
        At("city-dragged", stage => Move(stage)),
        At("city-hint", stage => Hint(stage)),
        At("city-way-back", stage => ShowWayBack(stage)),
        new Shot("city-wheel-hint", stage => Open(stage)).AtLevel(12),
        .. new[] { "GoToCity", "RepairBankScene", "BuyBuildingButton", "BuyBuildingAccept" }.Select(step => At("city-step-" + step, stage => Teach(stage, step))),
    ];

    private static Shot At(string name, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(30);

    /// <summary>
    /// Changes nothing in the profile, so the city shows what the player has at that moment. Repair
    /// relies on this to find the bank not yet upgraded.
    /// </summary>
    private static IEnumerator<Wait> Open(Stage stage)
    {
        yield return stage.Appears("Lobby");
        ScreenHolder.Instance.ShowScreen(Rules.Foundation.ScreenPaths.City);
        yield return Wait.Seconds(2);
    }

    /// <summary>A city with ten buildings, of a status.</summary>
    private static IEnumerator<Wait> OpenGreat(Stage stage, int status)
    {
        yield return stage.Appears("Lobby");
        LobbyShots.MakeRich();
        var profile = PlayerProfile.Current;
        // Each pass sets the spent amount to the threshold of the next status, which moves the
        // status up, until the wanted one is reached. A profile that is already there skips the
        // loop and keeps its amount.
        while (ProfileHelper.GetCityStatus()._Status < status)
            profile.ExtraCurrency1Spent = ProfileHelper.GetCityStatus()._RequiredCurrencyForNextCityStatus;
        // Moves the amount 60% of the way to the next threshold, so it lies between two statuses.
        // With 1,000 spent and 2,000 required, 0.6 * 1,000 is added, which gives 1,600.
        profile.ExtraCurrency1Spent += 0.6 * (ProfileHelper.GetCityStatus()._RequiredCurrencyForNextCityStatus - profile.ExtraCurrency1Spent);
        var buildings = BuildingFactory.GetBuildingVo();
        // The list is edited in place and never stored back, so it has to be the profile's own. It
        // is filled before the city is shown, so that the city opens with these rows alone.
        buildings.Clear();
        foreach (var (street, x, id, level) in Great)
        {
            // Count is read before the row goes in, so the ids run BuildingSaloon-0,
            // BuildingBank-1 and stay unique even if Great repeats a building. LocalPositionX
            // turns around the projection x = 270 + speed * CityStart.X + scale * local. For
            // street 1 and x 38 that is (38 - 270 - 0.82 * CityStart.X) / 0.80, or -290 - 1.025 *
            // CityStart.X. The start of the id decides the order, 0.7 for decorations and 2.7 for
            // buildings.
            buildings.Add(new()
            {
                UniqId = $"{id}-{buildings.Count}",
                BuildingDefinitionId = id,
                CurrentBuildingLevel = level,
                CurrentCourse = 20,
                SpentExtraCurrency = 100,
                LayerIndex = street,
                LocalPositionX = (x - 270 - Speeds[street] * CityStart.X) / Scales[street],
                OrderInLayer = id.StartsWith("Decor", StringComparison.Ordinal) ? 0.7f : 2.7f,
            });
        }

        yield return stage.Appears("Lobby");
        ScreenHolder.Instance.ShowScreen(Rules.Foundation.ScreenPaths.City);
        yield return stage.Appears("City/Controls");
        // The bank, the Big Eye and the hotel get no timer here, while the other income buildings
        // do. Collect taps its pin in a city left in this state.
        foreach (var income in BuildingFactory.GetStorage()._IncomeBuildingVOs)
        {
            if (income.BuildingDefinitionId is not ("BuildingBank" or "BuildingBigEye" or "BuildingHotelBelvista"))
                TimeManager.Instance.CreateTimer(income.TimerUniqId, 5076);
        }

        yield return Wait.Seconds(2);
    }

    private static IEnumerator<Wait> Far(Stage stage)
    {
        yield return Wait.For(stage.Run(OpenGreat(stage, status: 18)));
        CityBuilderGameLogic.Instance!._CityBuilderScene.SetZoom(0);
        yield return Wait.Frame;
    }

    private static IEnumerator<Wait> Select(Stage stage)
    {
        yield return Wait.For(stage.Run(OpenGreat(stage, status: 18)));
        // Comes before the tap, so that what the tap sets off falls after it.
        stage.Record();
        yield return stage.Tap(Saloon);
        yield return Wait.Seconds(0.8);
    }

    /// <summary>
    /// Follows a chain of taps through the great city. For city-new-look it picks the saloon, then
    /// Upgrade in its info box, then Buy in the panel. The order of the names matters, because a
    /// later control may come up only through the tap before it; hence the Appears ahead of each
    /// Tap.
    /// </summary>
    private static IEnumerator<Wait> Tap(Stage stage, params string[] names)
    {
        yield return Wait.For(stage.Run(OpenGreat(stage, status: 18)));
        // Pays for chains that end in a purchase. It comes after OpenGreat, whose status is worked
        // out from the amount spent.
        ProfileHelper.AddCurrencyById(Rules.Player.CurrencyID.EXTRA_CURRENCY_1, 1_000_000);
        foreach (var name in names)
        {
            stage.Record();
            yield return stage.Appears(name);
            yield return stage.Tap(name);
            yield return Wait.Seconds(1.5);
        }
    }

    private static IEnumerator<Wait> Collect(Stage stage)
    {
        yield return Wait.For(stage.Run(OpenGreat(stage, status: 18)));
        stage.Record(2);
        yield return stage.Tap("Collect/Sign/Moving/Pin");
        yield return Wait.Seconds(0.6);
    }

    /// <summary>
    /// Adds no currency, unlike Tap and Place, so the purchase is tried with what OpenGreat leaves
    /// in the purse.
    /// </summary>
    private static IEnumerator<Wait> NoGems(Stage stage)
    {
        yield return Wait.For(stage.Run(OpenGreat(stage, status: 18)));
        CityBuilderGameLogic.Instance!.TryToBuyBuilding("BuildingBigOneMarket");
        yield return Wait.Seconds(1);
    }

    /// <summary>
    /// Starts from the untouched city of Open, not the great one, and stops with the upgrade panel
    /// up. Repaired goes on from there by pressing Buy.
    /// </summary>
    private static IEnumerator<Wait> Repair(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage)));
        yield return stage.Tap("BuildingBank/Container");
        yield return Wait.Seconds(0.8);
        yield return stage.Tap("InfoBox/Upgrade");
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> ShopOfRuins(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage)));
        yield return stage.Tap("Shop");
        yield return Wait.Seconds(1.5);
    }

    /// <summary>
    /// Shows the shop straight from the lobby, without opening the city first, and the callback
    /// hands the pop-up its item. The list runs it at level 12, not 30.
    /// </summary>
    private static IEnumerator<Wait> ShowLocked(Stage stage)
    {
        yield return stage.Appears("Lobby");
        ScreenHolder.Instance.ShowScreen<CityShopPopUpView>(shop => shop.SetParams("DecorGreenBush"));
        yield return Wait.Seconds(1);
    }

    /// <summary>
    /// Buy brings up the new look only after a while, so the script waits for its Continue button
    /// and a second more before it taps. Recording starts after that tap, to take in what happens
    /// once the window is dismissed.
    /// </summary>
    private static IEnumerator<Wait> Repaired(Stage stage)
    {
        yield return Wait.For(stage.Run(Repair(stage)));
        yield return stage.Tap("Upgrade/Panel/Buy");
        yield return stage.Appears("NewLook/Panel/Continue");
        yield return Wait.Seconds(1);
        yield return stage.Tap("NewLook/Panel/Continue");
        stage.Record(6);
        yield return Wait.Seconds(4.5);
    }

    private static IEnumerator<Wait> Place(Stage stage)
    {
        yield return Wait.For(stage.Run(Buy(stage)));
        // Buy leaves the tower waiting for Accept, so the money has to be there before that tap.
        ProfileHelper.AddCurrencyById(Rules.Player.CurrencyID.EXTRA_CURRENCY_1, 1_000_000);
        stage.Record(2);
        yield return stage.Tap("Accept");
        yield return Wait.Seconds(0.5);
    }

    /// <summary>
    /// Drags the selected saloon with raw pointer events. No Release is fed, so the shot ends with
    /// the button still held down.
    /// </summary>
    private static IEnumerator<Wait> Move(Stage stage)
    {
        yield return Wait.For(stage.Run(OpenGreat(stage, status: 18)));
        yield return stage.Tap(Saloon);
        yield return Wait.Seconds(1);
        stage.Record(1.5);
        // Read after the tap and the wait, so that the press lands where the saloon stands by
        // then.
        var place = stage.Find(Saloon).Middle;
        stage.World.Input.Feed(new InputEvent(InputKind.Move, place));
        stage.World.Input.Feed(new InputEvent(InputKind.Press, place));
        // One small move a frame makes a drag and not a jump. Fifty steps add up to 110 on x and
        // 130 on y, and the compound assignment passes on the place after each step.
        for (var i = 0; i < 50; i++)
        {
            yield return Wait.Frame;
            stage.World.Input.Feed(new InputEvent(InputKind.Move, place += new Vector2(2.2f, 2.6f)));
        }

        yield return Wait.Seconds(0.3);
    }

    private static IEnumerator<Wait> Pan(Stage stage)
    {
        yield return Wait.For(stage.Run(OpenGreat(stage, status: 18)));
        stage.Record(1.5);
        var place = new Vector2(150, 100);
        stage.World.Input.Feed(new InputEvent(InputKind.Move, place));
        stage.World.Input.Feed(new InputEvent(InputKind.Press, place));
        // Twelve steps of 22 take the pointer 264 to the left, from 150 to -114, so it ends beyond
        // x 0. The Release after the loop uses that last place, and the second that follows lets
        // the city come to rest.
        for (var i = 0; i < 12; i++)
        {
            yield return Wait.Frame;
            stage.World.Input.Feed(new InputEvent(InputKind.Move, place -= new Vector2(22, 0)));
        }

        stage.World.Input.Feed(new InputEvent(InputKind.Release, place));
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> Hint(Stage stage)
    {
        yield return Wait.For(stage.Run(OpenGreat(stage, status: 18)));
        ScreenHolder.Instance.ShowScreen(Rules.Foundation.ScreenPaths.RepairCity);
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> ShowWayBack(Stage stage)
    {
        yield return Wait.For(stage.Run(Open(stage)));
        CityBuilderScreenView.Instance!.BackButtonInfo.Show();
        yield return Wait.Seconds(1);
    }

    /// <summary>A step that leads through the first visit.</summary>
    private static IEnumerator<Wait> Teach(Stage stage, string step)
    {
        // GoToCity is shown over the lobby, so the city must not be opened for it. The other steps
        // need the city of a new player behind them.
        if (step == "GoToCity")
            yield return stage.Appears("Lobby");
        else
            yield return Wait.For(stage.Run(Open(stage)));
        // The step completes the path: RepairBankScene gives
        // Prefabs/Tutorial/TutorialRepairBankScene, so a step must match the end of a prefab's
        // name.
        TutorialController.Instance!.ShowTutorialGameObject("Prefabs/Tutorial/Tutorial" + step);
        yield return Wait.Seconds(1.5);
    }

    /// <summary>
    /// Stops before the purchase is accepted, which is what city-preview shows. Place goes on from
    /// here.
    /// </summary>
    private static IEnumerator<Wait> Buy(Stage stage)
    {
        yield return Wait.For(stage.Run(OpenGreat(stage, status: 18)));
        CityBuilderGameLogic.Instance!.BuyBuilding("BuildingLVTower");
        yield return Wait.Seconds(2.5);
    }
}
