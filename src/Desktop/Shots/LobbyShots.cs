/*
 * Scripts the shots of the lobby, its top bar, the options and the way into a machine and back.
 * Most scripts start from Rich, which waits for the lobby and gives the player fixed balances, so
 * that the pictures show the same numbers each time. Tap builds on Rich, and Return, Copy, Close,
 * Offer and LevelUp build on Tap. MakeRich and MakeRichest can be called from other shot classes
 * and need a loaded profile.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Shots;

/// <summary>The lobby as players of several levels see it, and what opens from it.</summary>
internal static class LobbyShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        At("lobby", level: 24, stage => Rich(stage)),
        At("lobby-new-player", level: 1, stage => Open(stage)),
        At("lobby-four-new", level: 44, stage => FourNew(stage)),
        At("lobby-richest", level: 500, stage => Richest(stage)),
        At("lobby-empty", level: 24, stage => Empty(stage)),
        At("lobby-locked", level: 10, stage => Tap(stage, "vampire", 1)),
        At("lobby-all-machines", level: 64, stage => Scroll(stage, 752)).WithAllMachines(),
        At("lobby-all-machines-end", level: 64, stage => Scroll(stage, 9_999)).WithAllMachines(),
        At("lobby-pressed", level: 24, stage => Press(stage)),
        At("lobby-coins", level: 24, stage => Coins(stage)),
        At("lobby-to-machine", level: 24, stage => Tap(stage, "sizzling", 1)),
        At("top-bar-gems", level: 24, stage => Gems(stage)),
        At("top-bar-boosters", level: 24, stage => Boosters(stage)),
        At("top-bar-offer", level: 24, stage => Offer(stage)),
        At("top-bar-level-up", level: 24, stage => LevelUp(stage)),
        At("machine-to-lobby", level: 24, stage => Return(stage)),
        At("options", level: 24, stage => Tap(stage, "Menu", 1)),
        At("options-copied", level: 24, Copy),
        At("options-closing", level: 24, stage => Close(stage)),
        At("exit", level: 24, stage => Leave(stage)),
    ];

    /// <summary>
    /// Unlike in the other shot lists, each entry names its own level, because the level decides
    /// what the lobby shows.
    /// </summary>
    private static Shot At(string name, int level, Func<Stage, IEnumerator<Wait>> steps) => new Shot(name, steps).AtLevel(level);

    /// <summary>
    /// Leaves the profile untouched, so the new player is seen with the starting balances.
    /// </summary>
    private static IEnumerator<Wait> Open(Stage stage)
    {
        yield return stage.Appears("Lobby");
        yield return Wait.Seconds(2.9);
    }

    internal static void MakeRich()
    {
        var profile = PlayerProfile.Current;
        // Puts the experience at 63 percent of what the current level needs, cut to a whole
        // number: a need of 1,000 gives 630.
        profile.ExpCurLevel = (long)(0.63 * ProfileHelper.GetExperienceNeedForNextLevel(profile.PlayerLevel));
        // Adds only the difference, so the balance ends at 12,485,300 whatever it was: from 10,000
        // it adds 12,475,300, and a second call adds nothing. Callers that want more coins have to
        // add them afterwards.
        ProfileHelper.AddSoftCurrency(12_485_300 - profile.SoftCurrency);
        ProfileHelper.AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, 48_250 - (long)profile.ExtraCurrency1);
    }

    private static IEnumerator<Wait> Rich(Stage stage)
    {
        yield return stage.Appears("Lobby");
        MakeRich();
        // One spin makes this machine count as played. FourNew leaves this step out, because there
        // no machine may have been played.
        ProfileHelper.GetSlotsStats("SlotDefBooks").Spins = 1;
        yield return Wait.Seconds(2.9);
    }

    // The badges nod as they appear.
    private static IEnumerator<Wait> Boosters(Stage stage)
    {
        yield return Wait.For(stage.Run(Rich(stage)));
        // Recording is started before the boosters are registered, since their badges begin to
        // move at that moment.
        stage.Record(1.2);
        var boosters = ModificatorService.Instance!;
        boosters.Register(new GemBoosterModificator(2));
        boosters.Register(new XPBoosterModificator(2));
        yield return Wait.Seconds(0.45);
    }

    /// <summary>No machine was ever played, and the repaired city pays.</summary>
    private static IEnumerator<Wait> FourNew(Stage stage)
    {
        yield return stage.Appears("Lobby");
        MakeRich();
        // The list is copied first because upgrading a building changes the very state that the
        // filter reads.
        foreach (var building in BuildingFactory.GetBuildingVo().Where(building => building.IsDestoroyed).ToList())
            CityRules.TryToUpgradeBuilding(building.UniqId);
        yield return Wait.Seconds(2.9);
    }

    private static IEnumerator<Wait> Richest(Stage stage)
    {
        // Goes through Rich first, as MakeRichest adds to the balances and does not set them.
        yield return Wait.For(stage.Run(Rich(stage)));
        MakeRichest();
        yield return Wait.Seconds(1);
    }

    /// <summary>The longest numbers that a player may see.</summary>
    internal static void MakeRichest()
    {
        // On top of MakeRich this gives 8,765,444,595,176 coins and, with the next line,
        // 123,505,039 of the extra currency. Calling it twice would add the amounts twice.
        ProfileHelper.AddSoftCurrency(8_765_432_109_876);
        ProfileHelper.AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, 123_456_789);
    }

    /// <summary>The list with every machine that has a tile, also those that can't be played yet.</summary>
    private static IEnumerator<Wait> Scroll(Stage stage, float distance)
    {
        yield return Wait.For(stage.Run(Rich(stage)));
        var machines = MainMenuScreenView.Instance!._SlotGamesScroller;
        foreach (var kind in machines._Definitions)
        {
            // A tile whose machine has no definition gets a bare one, and the null check keeps
            // existing definitions from being doubled. The list is static, so the additions
            // outlast this script.
            if (SlotsFactory.GetDefinition(kind._Id) is null)
                SlotsFactory.DefinitionsList.Add(new(kind._Id, "", "", "", "", "", 1, "", 1, ESlotCategory.Classic, canPromo: false));
        }

        // The tiles have to be built again after the definitions were added, and before the height
        // of the content is read below.
        machines.Init(null);
        var content = machines._ScrollRect!.Content.Rect!;
        // The distance is capped at the end of the list. If the content is 3,000 high and the view
        // 600, then 752 stays 752, while 9,999 becomes 2,400, which is how the shot of the end is
        // made.
        content.AnchoredPosition = new(0, Math.Min(distance, content.Height - machines._ScrollRect.Object.Rect!.Height));
        yield return Wait.Seconds(0.5);
    }

    /// <summary>What stands around the machines.</summary>
    private static IEnumerator<Wait> Empty(Stage stage)
    {
        yield return Wait.For(stage.Run(Rich(stage)));
        // Hides the whole list by its node, so that only its surroundings are drawn, and then
        // gives the change a frame to show.
        stage.Find("Machines").Active = false;
        yield return Wait.Frame;
    }

    /// <summary>
    /// The one number is both the recorded time and the wait after the tap. Scripts that go on from
    /// here pass 1, which leaves the machine or the menu a second to open.
    /// </summary>
    private static IEnumerator<Wait> Tap(Stage stage, string name, float seconds)
    {
        yield return Wait.For(stage.Run(Rich(stage)));
        stage.Record(seconds);
        yield return stage.Tap(name);
        yield return Wait.Seconds(seconds);
    }

    private static IEnumerator<Wait> Return(Stage stage)
    {
        yield return Wait.For(stage.Run(Tap(stage, "sizzling", 1)));
        stage.Record(0.7);
        yield return stage.Tap("Back");
        // Kept very short to catch the change of screens while it is still running.
        yield return Wait.Seconds(0.1);
    }

    private static IEnumerator<Wait> Copy(Stage stage)
    {
        yield return Wait.For(stage.Run(Tap(stage, "Menu", 1)));
        yield return stage.Tap("Copy");
        yield return Wait.Seconds(0.5);
    }

    private static IEnumerator<Wait> Close(Stage stage)
    {
        yield return Wait.For(stage.Run(Tap(stage, "Menu", 1)));
        stage.Record(0.5);
        yield return stage.Back();
        // A tenth of a second after going back, the options are still closing, and that is what
        // this shot is to show.
        yield return Wait.Seconds(0.1);
    }

    private static IEnumerator<Wait> Press(Stage stage)
    {
        yield return Wait.For(stage.Run(Rich(stage)));
        // The pointer is moved to the spot before it presses, and no release follows, so the tile
        // is still held down in the picture. The position is fixed and depends on how the lobby is
        // laid out at this level.
        stage.World.Input.Feed(new InputEvent(InputKind.Move, new(-130, 170)));
        stage.World.Input.Feed(new InputEvent(InputKind.Press, new(-130, 170)));
        yield return Wait.Seconds(0.15);
    }

    private static IEnumerator<Wait> Coins(Stage stage)
    {
        yield return Wait.For(stage.Run(Rich(stage)));
        yield return stage.Tap("FreeCoins");
        // The button to close the advert may come some time after the tap, so it is waited for
        // before it is tapped.
        yield return stage.Appears("AdvertCard/Close");
        yield return stage.Tap("AdvertCard/Close");
        yield return Wait.Seconds(0.5);
    }

    private static IEnumerator<Wait> Offer(Stage stage)
    {
        yield return Wait.For(stage.Run(Tap(stage, "sizzling", 1)));
        stage.Record();
        // A running offer needs both parts: the entry in the profile and a timer whose key is the
        // shared prefix followed by the same offer id. They are added while the machine is open,
        // so that the bar is seen to change.
        PlayerProfile.Current.SpecialOffers.Add(new() { _SpecialOfferId = OfferIds.SPECIAL_OFFER });
        TimeManager.Instance.CreateTimer(SpecialOfferManager.SPECIAL_OFFER_TIMER_ID + OfferIds.SPECIAL_OFFER, 272);
        yield return Wait.Seconds(1);
    }

    private static IEnumerator<Wait> Gems(Stage stage)
    {
        // Starts from Offer, so the running offer is already in the bar when the gems are tapped.
        yield return Wait.For(stage.Run(Offer(stage)));
        stage.Record();
        yield return stage.Tap("Gems");
        yield return Wait.Seconds(0.8);
    }

    private static IEnumerator<Wait> LevelUp(Stage stage)
    {
        yield return Wait.For(stage.Run(Tap(stage, "sizzling", 1)));
        stage.Record();
        // Adds the full need of level 24 to the 63 percent that MakeRich gave, which is sure to
        // pass the limit. The 24 has to match the level that the list gives this shot.
        ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(24), "Sizzling");
        ListaTopScript.Instace!.AnimateLevelUpReward();
        yield return Wait.Seconds(1.5);
    }

    private static IEnumerator<Wait> Leave(Stage stage)
    {
        yield return Wait.For(stage.Run(Rich(stage)));
        // Going back with nothing open over the lobby is what brings up the question whether to
        // leave.
        yield return stage.Back();
        yield return Wait.Seconds(1);
    }
}
