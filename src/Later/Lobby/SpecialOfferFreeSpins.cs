/*
 * Offers free spins on machines drawn at random. Init draws them and shows either the single
 * holder or the three, HandleCreated wires the buttons, and Open stores the spins and their bet in
 * the profile before it opens the machine. The two sides meet in the array of shown ids, whose
 * indexes match those of Machines.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Player;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Later.Lobby;

/// <summary>Gives a player who was away free spins on one machine, or on one of three that he chooses.</summary>
[ScreenViewPath("SpecialOffer/FreeSpinsGamesPopup")]
public sealed class SpecialOfferFreeSpins : PopupView
{
    private readonly string[] shown = new string[4];

    public required SceneObject OneSlotHolder { get; init; }
    public required SceneObject ThreeSlotsHolder { get; init; }

    /// <summary>The single one, then the three.</summary>
    public required (Button Button, ImageGraphic Icon)[] Machines { get; init; }

    /// <summary>Gives an image the picture of a machine.</summary>
    public required Action<ImageGraphic, string> ShowIcon { get; init; }

    /// <summary>More hours away bring more spins.</summary>
    public static int GetSpins(long secondsAway) => IntervalHelper.GetBaseValue(secondsAway / 3600, AllDefinitions.InAppPurchases.FreeSpinsCount());

    public override void Init()
    {
        base.Init();
        var known = Array.FindAll(AllDefinitions.InAppPurchases.FreeSpinsAllowedSlots, id => SlotsFactory.GetDefinition(id) is not null);
        World.Current.Random.Shuffle(known);
        // Fewer than three known machines can't fill three places without a repeat, so they force
        // the single offer; otherwise the chances are even.
        var isOne = known.Length < 3 || World.Current.Random.Double() >= 0.5;
        (OneSlotHolder.Active, ThreeSlotsHolder.Active) = (isOne, !isOne);
        for (var i = 0; i < shown.Length; i++)
        {
            // Place 0 takes the last shuffled id and the others follow from the start: of five
            // ids, 4, 0, 1 and 2. The remainder wraps shorter lists.
            shown[i] = known[(i + known.Length - 1) % known.Length];
            ShowIcon(Machines[i].Icon, shown[i]);
        }
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        for (var i = 0; i < Machines.Length; i++)
        {
            // A copy for each pass, because a lambda over i would see its final value.
            var index = i;
            Machines[i].Button.OnClick(this, () => Open(shown[index]), "OpenSlot");
        }
    }

    private static void Open(string slotId)
    {
        var bet = AllDefinitions.InAppPurchases.FreeSpinsActualBet(slotId, CityHelper.GetCityInfo().DailySoftCurrencyIncomeTotal);
        // Whole hours count in GetSpins: 7199 seconds away are 1 hour.
        ProfileHelper.FreeSpinsSet(slotId, GetSpins(UserModel.Instance.LastLoginDelaySeconds), bet, totalWin: 0);
        SlotGameItem.OpenSlot(slotId);
    }
}
