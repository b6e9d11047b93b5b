/*
 * Plays a lobby game with seeded random input and checks that gems held plus gems spent on
 * buildings stay at their starting sum. The test loop brings the player back to the city when a
 * step has led out of it, lets Act make one move, runs a random moment and compares the sum. When
 * the moves are over, the input must be free again and the scene must show the same buildings as
 * the rules keep. The names of the steps go into the failure message.
 */
using System.Numerics;
using Velmarin.Content.Tests.Lobby;
using Velmarin.Game.City;
using Velmarin.Game.Screens;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Content.Tests.City;

/// <summary>A player who taps, drags and leaves at random in a city: every gem is either his or in a building.</summary>
public sealed class RandomCityTests
{
    private static readonly string[] Away = ["Menu", "FreeSpin", "Respin", "Machines", "BuyCoins"]; // what earns or buys gems elsewhere

    /// <summary>
    /// Counted anew at each read. Paying for a building moves gems from the first term to the
    /// second, so the sum stays put.
    /// </summary>
    private static double AllGems => PlayerProfile.Current.ExtraCurrency1 + BuildingFactory.GetBuildingVo().Sum(building => building.SpentExtraCurrency);

    private static bool IsInCity => ScreenHolder.Instance.currentScreenItem!.GetPathId() == ScreenPaths.City;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void No_gem_is_lost_and_no_building_is_free(ulong seed)
    {
        using var game = new LobbyGame(level: 60);
        var driver = game.Driver;
        TimeManager.Instance.CreateTimer(LuckySpin.TimerId, 36_000);
        ProfileHelper.AddCurrencyById(CurrencyID.EXTRA_CURRENCY_1, 2_000_000);
        // Read after the grant, so the 2,000,000 gems belong to the sum that must hold.
        var gems = AllGems;
        var chance = new RandomSource(seed);
        var road = new List<string>();
        for (var i = 0; i < 250; i++)
        {
            if (!IsInCity)
            {
                ScreenHolder.Instance.CloseAllPopups();
                ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
                driver.RunSeconds(0.5);
            }

            Act(driver, chance, road);
            driver.RunSeconds(chance.Float(0, 1.2f));
            Assert.True(AllGems == gems, $"{AllGems - gems} gems after {string.Join(", ", road.TakeLast(12))}");
        }

        // Lets what the last steps began run out, so a lock still held here is one that nobody
        // releases.
        driver.RunSeconds(12);
        Assert.False(driver.World.Input.IsBlocked || ScreenHolder.Instance.m_DisableBackButton);
        ScreenHolder.Instance.CloseAllPopups();
        CityBuilderGameLogic.Instance!.CancelPreview();
        var shown = CityBuilderGameLogic.Instance._CityBuilderScene._Building.Select(building => building.UniqId);
        Assert.Equal(BuildingFactory.GetBuildingVo().Select(building => building.UniqId).Order(), shown.Order());
    }

    private static void Act(Driver driver, RandomSource chance, List<string> road)
    {
        var widgets = new List<Component>();
        driver.World.Scene.FindAll(widgets);
        // Keeps only what a player could hit: open buttons and click areas with their middle on
        // the screen, without the ways to other gem sources, which would change the sum rightly.
        widgets.RemoveAll(item => item is not (Button { Interactable: true } or ClickArea) || !IsOnScreen(item) || Away.Contains(item.Object.Name));
        if (widgets.Count == 0 || chance.Int(0, 12) == 0)
        {
            road.Add("back");
            driver.Back();
            return;
        }

        var accept = widgets.Find(item => item.Object.Name == "Accept");
        // A third of the draws go to an Accept button if there is one; otherwise a purchase would
        // seldom be confirmed among so many widgets.
        var target = (accept is not null && chance.Int(0, 3) == 0 ? accept : widgets[chance.Int(0, widgets.Count)]).Object;
        road.Add(target.Name == "Container" ? target.Parent!.Name : target.Name);
        var place = target.Middle;
        if (chance.Int(0, 4) == 0)
            driver.Drag(place, place + new Vector2(chance.Float(-250, 250), chance.Float(-200, 200)), chance.Int(2, 30));
        else
            driver.Tap(place);
        // The screen is asked again because the first tap may have led out of the city.
        if (chance.Int(0, 3) == 0 && IsInCity)
            driver.Tap(place); // an impatient hand
    }

    private static bool IsOnScreen(Component item) => MathF.Abs(item.Object.Middle.X) < Screen.Width / 2 && MathF.Abs(item.Object.Middle.Y) < Screen.Height / 2;
}
