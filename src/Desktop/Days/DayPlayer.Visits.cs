/*
 * Plays the parts of a day away from the ordinary machines by tapping objects found by path, with
 * the game running on between taps so that screens can open. A tap reports whether it worked, and
 * a visit whose entrance can't be tapped is skipped. Once begun, visits finish with GoOn before
 * the next one starts. Random draws from chance decide which optional visits happen and how long
 * they last.
 */
using Velmarin.Game.City;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Tournaments;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Tournaments;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Desktop.Days;

// What the player does beside the machines: gifts, shop, city, tournaments.
internal sealed partial class DayPlayer
{
    private const int MostCollects = 12;
    private const int MostUpgrades = 6;

    /// <summary>
    /// Free gifts are taken whenever they are ready. The advert comes in one of three calls on
    /// average, and a purchase in one of 25.
    /// </summary>
    private void CollectGifts()
    {
        if (LuckySpin.IsReady() && game.Tap("FreeSpin"))
        {
            game.WaitAndTap("LuckyWheelPopup/Content/Spin");
            game.WaitAndTap("WheelWin/Panel/Collect", 15);
            GoOn();
        }

        if (ShopBonus.IsReady())
            VisitShop(buys: false);
        if (chance.Int(0, 3) == 0)
            WatchAdvert();
        if (PiggyBankHelper.IsPiggyBankFull() && game.Tap("Piggy"))
            GoOn();
        if (chance.Int(0, 25) == 0)
            VisitShop(buys: true);
    }

    private void WatchAdvert()
    {
        if (game.Tap("Lobby/FreeCoins"))
            game.WaitAndTap("AdvertCard/Close", 40);
        GoOn();
    }

    /// <summary>
    /// The bonus is tried on every visit, through the hint if it is there and otherwise through its
    /// button. The flag decides only about buying one of packs 1 to 3, as the draw leaves out its
    /// upper bound.
    /// </summary>
    private void VisitShop(bool buys)
    {
        if (!game.Tap("BuyCoins"))
            return;
        game.Run(2);
        if (game.Find("ShopBonus/ClickAbleArea") is { } hint)
            game.Tap(hint);
        else
            game.Tap("CollectBonus");
        game.Run(4);
        if (buys && game.Tap($"Pack{chance.Int(1, 4)}/Buy"))
        {
            game.WaitAndTap("PurchaseDialog/Panel/Buy");
            game.Run(2);
        }

        GoOn();
    }

    /// <summary>A player without coins takes what is free, and sometimes buys.</summary>
    private bool FindCoins()
    {
        // Recorded even if the player finds enough coins right after.
        WasBroke = true;
        if (chance.Int(0, 8) == 0)
            VisitShop(buys: true);
        else
            WatchAdvert();
        // Counts the balance and not the success of the visit: an advert that leaves 999 coins
        // still returns false.
        return Coins >= 1_000;
    }

    private void VisitCity()
    {
        if (!game.Tap("Lower/City"))
            return;
        game.Run(2);
        // Ends at the first failed tap, when no pin is left to collect, or after MostCollects.
        for (var i = 0; i < MostCollects && game.Tap("Collect/Sign/Moving/Pin"); i++)
            game.Run(1);
        // The upper bound is left out of the draw, so there are one to five attempts, and an
        // attempt may upgrade nothing.
        for (var i = chance.Int(1, MostUpgrades); i > 0; i--)
            UpgradeBuilding();
        if (chance.Int(0, 2) == 0)
            BuyBuilding();
        GoOn();
        // Goes back to the lobby directly instead of through a button. GoOn runs before and after
        // it, so both screens are dealt with.
        ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);
        game.Run(1);
        GoOn();
    }

    private void UpgradeBuilding()
    {
        List<ClickArea> houses = [];
        game.FindAll(houses);
        // Houses are recognised by the object name "Container"; other click areas are dropped. The
        // count is checked before the draw, which needs at least one house to pick from.
        houses.RemoveAll(house => house.Object.Name != "Container");
        if (houses.Count > 0 && game.Tap(houses[chance.Int(0, houses.Count)].Object) && game.WaitAndTap("InfoBox/Upgrade", 1))
        {
            game.Run(1);
            game.Tap("Upgrade/Panel/Buy");
            game.Run(2);
            game.WaitAndTap("NewLook/Panel/Continue");
            game.Run(8);
        }

        GoOn();
    }

    private void BuyBuilding()
    {
        if (!game.Tap("Shop"))
            return;
        game.Run(1.5);
        List<CityShopItem> cards = [];
        game.FindAll(cards);
        // Keeps only cards whose button is visible and can be pressed, so the draw below picks
        // among buildings that can be bought now.
        cards.RemoveAll(card => !card._BuyButton.Object.ActiveInScene || !card._BuyButton.Interactable);
        if (cards.Count > 0 && game.Tap(cards[chance.Int(0, cards.Count)]._BuyButton.Object))
        {
            game.Run(2.5);
            game.Tap("Accept");
            game.Run(2);
        }

        GoOn();
    }

    private void PlayTournament()
    {
        // Takes the last tournament in the list with more than 120 left on its clock and a
        // smallest bet that the coins cover over 30 times. With a smallest bet of 1,000, the
        // player needs more than 30,000 coins.
        if (SocialManager.Instance is not { Logic: var logic }
            || logic.Data.Tournaments.FindLast(item => item.TimeLeft > 120 && Coins > SocialHelper.GetMinBet(item.Data.Type) * 30) is not { } tournament)
        {
            return;
        }

        logic.ShowSelection();
        game.Run(1.2);
        // The second tap is tried only if the first fails, so either button leads into the
        // tournament.
        if (game.Tap($"{tournament.Data.Type}/Join") || game.Tap($"{tournament.Data.Type}/Play"))
        {
            game.RunUntil(() => Machine is { State: SpinState.Start }, 10);
            game.Run(1);
            // Aims at 10 to 99 spins and counts one only after Spin succeeds. It stops early when
            // the tournament allows no more spins or a spin fails, and the machine is left in each
            // case.
            for (var i = chance.Int(10, 100); i > 0 && logic.CanSpin && Spin();)
                i--;
            LeaveMachine();
        }

        GoOn();
    }
}
