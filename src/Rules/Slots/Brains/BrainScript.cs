using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Slots;

/// <summary>Draws each spin's win multiplier from one of the machine's tables, and records coins that come outside of spins.</summary>
public sealed class BrainScript
{
    public static BrainScript Instance => World.Current.Get<BrainScript>();

    /// <summary>-1 until the first draw.</summary>
    public int LastBrainType { get; private set; } = -1;

    /// <summary>Once on, the loose brain stays on until the coins run low.</summary>
    public bool isLooseBrainActive { get; private set; }

    public RideControler RideControler { get; } = new RideControlerForCity();

    /// <summary>The win in bets to look for: 0 loses, -1 starts the machine's feature game.</summary>
    /// <param name="rideVo">The record to account in; the player's own when there is none.</param>
    public float GetMultiplierBeforeSpin(
        long bet, string slotId, string dataId, long creditBeforeSpin, int playerLevel, PlayerRideVO? rideVo = null)
    {
        var ride = rideVo ?? PlayerProfile.Current.PlayerRideVO;
        var isNewSession = ride.Stats.NewGameSession;
        if (isNewSession)
        {
            if (ride.Stats.GameSession > 0)
                Reports.GameSessionEnds.Dispatch(); // of the session before
            ride.Stats.NewGameSession = false;
            RideHelper.UpdatePlayerActivity(ride.Stats, TimeManager.Instance.GetTimeStamp());
        }

        RideControler.ActionBeforeSpin(isNewSession, bet, creditBeforeSpin, playerLevel, ride);
        return GetBrainTypeOldDefinition(bet, slotId, dataId, creditBeforeSpin, playerLevel);
    }

    /// <summary>Chooses the brain by machine, bet and coins, and draws.</summary>
    public float GetBrainTypeOldDefinition(long bet, string slotId, string dataId, long creditBeforeSpin, int playerLevel)
    {
        if (FindTable(WinExpectationVo.WIN_EXPECTATION_BRAIN_JACKPOT_MINOR, dataId) is not null)
        {
            var row = AllDefinitions.Economy.GetBetsConfigList(slotId)[0];
            var jackpot = bet == row.MinBet ? WinExpectationVo.WIN_EXPECTATION_BRAIN_JACKPOT_MINOR
                : bet == row.MaxBet ? WinExpectationVo.WIN_EXPECTATION_BRAIN_JACKPOT_MAJOR
                : WinExpectationVo.WIN_EXPECTATION_BRAIN_JACKPOT_GRAND;
            return GetMultiplierByBrainType(jackpot, dataId);
        }

        var isLoose = IsRecomendingLooseBrain(bet, dataId, playerLevel, creditBeforeSpin);
        return GetMultiplierByBrainType(isLoose ? WinExpectationVo.WIN_EXPECTATION_BRAIN_LOOSE : WinExpectationVo.WIN_EXPECTATION_BRAIN_NORMAL, dataId);
    }

    /// <summary>Rich players lose more often, but never new ones nor those who have just paid. -1 stands for the current level or coins.</summary>
    public bool IsRecomendingLooseBrain(long bet, string dataId, int level = -1, long coins = -1)
    {
        var profile = PlayerProfile.Current;
        var rules = AllDefinitions.PlayerRideOld;
        level = level == -1 ? profile.PlayerLevel : level;
        coins = coins == -1 ? profile.SoftCurrency : coins;
        var maxBet = ProfileHelper.GetMaxBetByPlayerLevel(level, "default");

        isLooseBrainActive = (isLooseBrainActive || coins >= maxBet * rules.LOOSE_BRAIN_ON_MULTIPLIER)
            && coins >= maxBet * rules.LOOSE_BRAIN_OFF_MULTIPLIER
            && profile.SpinsAfterPurchaseCounter <= 0
            && level > rules.LOOSE_BRAIN_OFF_UNTIL_LEVEL;
        return isLooseBrainActive;
    }

    public float GetMultiplierByBrainType(int brainType, string dataId)
    {
        LastBrainType = brainType;
        if (FindTable(brainType, dataId) is { } table)
            return table.MultiplierOf(Randomizer.Range(0, table.SampleCount));
        World.Current.Log.Warning($"==== NENI ZADEFINOVANY MOZOG PRE HRU:{dataId} {brainType}");
        return 0;
    }

    /// <summary>Purchased coins; the caller's flow saves the profile.</summary>
    public void TrackRealPaymentAddCredit(long coins)
    {
        var ride = PlayerProfile.Current.PlayerRideVO;
        ride.CreditPaymentSum += coins;
        ride.CreditPayment += coins;
        ride.PaymentCountGlobal++;
        ride.PaymentCount++;
        AddCreditExtraToRideVo(ride, coins, payment: true);
    }

    /// <summary>Coins from bonuses, wheels and rewards; the caller's flow saves the profile.</summary>
    public void TrackFreeAddCredit(long coins, PlayerRideVO? rideVo = null)
    {
        var ride = rideVo ?? PlayerProfile.Current.PlayerRideVO;
        ride.CreditFreeSum += coins;
        ride.CreditFree += coins;
        AddCreditExtraToRideVo(ride, coins, payment: false);
    }

    public void AddCreditExtraToRideVo(PlayerRideVO rideVo, long coins, bool payment) => rideVo.CreditExtra.Add(new()
    {
        IsPayment = payment,
        Index = rideVo.SpinIndexReal + 1,
        Level = ProfileHelper.GetPlayerLevel() + MathF.Round(ProfileHelper.GetLevelProgress() * 100) / 100,
        Credit = coins,
    });

    private static WinExpectationVo? FindTable(int brainType, string dataId) =>
        WinPrototypes.Instance.SlotsData.GetValueOrDefault(dataId)?.WinExpectations?.Find(table => table.BrainType == brainType);
}
