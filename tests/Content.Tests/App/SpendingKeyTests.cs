/*
 * Checks that pressing a key spends nothing: neither gems nor, through the purchase dialog, money.
 * One test opens the windows one after another and presses Space in each, the others follow single
 * roads: the purchase dialog, the choice of a machine's size and the building of the city. Gems
 * are set to a known sum first, so a single one missing shows a sale.
 */
using Velmarin.Content.Tests.Lobby;
using Velmarin.Game.City;
using Velmarin.Game.Dialogs;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Wheels;

namespace Velmarin.Content.Tests.App;

/// <summary>Whoever still presses the key for a spin when a window opens pays for nothing in it: what has a price wants a click.</summary>
public sealed class SpendingKeyTests
{
    private const int Gems = 1_000_000;

    /// <summary>Also in those not written yet.</summary>
    [Fact]
    public void No_window_sells_anything_to_a_key()
    {
        using var game = new LobbyGame(level: 44);
        var driver = game.Driver.Expect(nameof(NullReferenceException)).Expect("no jackpot"); // some windows want what only play brings
        LuckySpin.Take(); // the next one has its price
        var isAsked = false;
        // Looked at after each frame and kept, so a dialog that opens and closes again between two
        // presses is caught too.
        driver.AfterFrame = () => isAsked |= PurchaseDialogView.IsOpen;
        List<string> selling = [];
        // The screens come from their path attributes, which is how a new window joins the test by
        // itself; those without a template in the catalogue are left out.
        foreach (var path in ScreenViewPathAttribute.All.Intersect(driver.World.Resources.Catalogue.TemplatePaths))
        {
            // Filled up again for each window, so that one sale isn't blamed on the windows after
            // it.
            LobbyGame.Profile.ExtraCurrency1 = Gems;
            driver.World.Jobs.Deliver(() => ScreenHolder.Instance.ShowScreen(path));
            // Three presses with 1.2 seconds before each also reach buttons that appear only after
            // an opening animation.
            for (var i = 0; i < 3; i++)
                driver.RunSeconds(1.2).Type(Key.Space);
            if (isAsked || LobbyGame.Profile.ExtraCurrency1 < Gems)
                selling.Add(path);
            isAsked = false;
            ScreenHolder.Instance.CloseAllPopups();
        }

        // Windows are collected and compared at the end, so one failure names all that sell.
        Assert.Empty(selling);
    }

    [Fact]
    public void The_question_before_a_purchase_wants_a_click()
    {
        using var game = new LobbyGame(level: 24);
        ScreenHolder.Instance.ShowScreen<DealOfFunPopUpView>();
        game.Driver.RunSeconds(2).Tap("Content/Spin").WaitFor("PurchaseDialog/Panel/Buy");
        // A dialog that is still open has taken neither key as a yes or as a no.
        game.Driver.RunSeconds(1).Type(Key.Space).Type(Key.Enter).RunSeconds(1);
        Assert.True(PurchaseDialogView.IsOpen);
    }

    [Theory]
    [InlineData(SlotsFactory.SlotDefSizzlingJackpotSmallNew)]
    [InlineData(SlotsFactory.SlotDefAztecJackpotSmallNew)]
    [InlineData(SlotsFactory.SlotDefAphrodite)]
    public void Of_a_machines_sizes_a_key_opens_the_smallest(string machine)
    {
        using var game = new LobbyGame(level: 200, allMachines: true);
        LobbyGame.Profile.SoftCurrency = 1_000_000_000_000_000;
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen(JackpotEntryView.GetPath(machine)!);
        game.Driver.RunSeconds(1).Type(Key.Space).RunUntil(() => MasterEngine.Instance is not null);
        // The expected bet is the MinBet of the first entry, so this counts on the bet list
        // beginning with the smallest size.
        Assert.Equal((machine, AllDefinitions.Economy.GetBetsConfigList(machine)[0].MinBet), (MasterEngine.Instance!.SlotsDefinition._SlotId, MasterEngine.Instance.Bet));
    }

    /// <summary>From the ruin to its repair, and from the shop's card to the building's place.</summary>
    [Fact]
    public void The_city_is_built_by_clicks()
    {
        using var game = LobbyGame.InCity(level: 30);
        var driver = game.Driver;
        LobbyGame.Profile.ExtraCurrency1 = Gems;
        var city = CityBuilderGameLogic.Instance!;
        city.SelectBuilding(city.m_BuildingOperations.GetBuildingByDefinition("BuildingBank")!._BuildingVo.UniqId);
        PressOn();
        driver.Tap("InfoBox/Upgrade");
        PressOn();
        ScreenHolder.Instance.CloseAllPopups();
        // True means only that the purchase may go on: the PressOn after it still wants the full
        // sum of gems.
        Assert.True(city.TryToBuyBuilding("BuildingSheriff"));
        PressOn();

        // The gems aren't filled up between the calls, so whatever the tap or the calls before it
        // spent fails here as well.
        void PressOn()
        {
            for (var i = 0; i < 3; i++)
                driver.RunSeconds(1).Type(Key.Space);
            Assert.Equal(Gems, LobbyGame.Profile.ExtraCurrency1);
        }
    }
}
