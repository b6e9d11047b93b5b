using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

/// <summary>
/// The economy over the player's profile. A change is complete before any listener hears of it, and marks the profile;
/// the profile's owner writes it.
/// </summary>
public static partial class ProfileHelper
{
    public static Signal SIGNAL_USER_PROFILE_CHANGED => Run.ProfileChanged;
    public static Signal<LevelUpVo> SIGNAL_LEVEL_UP => Run.LevelUp;

    /// <summary>Currency, change, new balance. Coins have their own signal.</summary>
    public static Signal<int, double, double> SIGNAL_EXTRA_CURRENCY_CHANGE => Run.ExtraCurrencyChanged;
    public static Signal SIGNAL_EXTRA_CURRENCY_1_SPENT => Run.GemsSpent;

    /// <summary>Change, source, whether displays wait for flying coins, seconds to count up.</summary>
    public static Signal<long, string, bool, float> SIGNAL_SOFTCURRENCY_BALANCE_CHANGED => Run.CoinsChanged;

    /// <summary>The last level-up of this run.</summary>
    public static LevelUpVo LastLevelUpInfo => Run.LastLevelUp;
    public static BetInfoVo BetInfo => Run.Bets;

    private static UserProfileVo Profile => PlayerProfile.Current;
    private static State Run => World.Current.Get<State>();

    /// <summary>Another profile, or a new state of it, is in play.</summary>
    public static void TellProfileChanged()
    {
        SIGNAL_USER_PROFILE_CHANGED.Dispatch();
        SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Dispatch(0, CurrencyDispatcher.DEFAULT, false, 0.4f);
    }

    /// <summary>A booster of that class while it is on. There are none before the services.</summary>
    internal static T? GetBooster<T>()
        where T : class, IModificator =>
        ModificatorService.Instance?.Get<T>();

    private sealed class State
    {
        public Signal ProfileChanged { get; } = new();
        public Signal<LevelUpVo> LevelUp { get; } = new();
        public Signal<int, double, double> ExtraCurrencyChanged { get; } = new();
        public Signal GemsSpent { get; } = new();
        public Signal<long, string, bool, float> CoinsChanged { get; } = new();
        public LevelUpVo LastLevelUp { get; set; } = new();
        public BetInfoVo Bets { get; } = new();
        public long TotalSpins { get; set; }
        public Dictionary<string, long> Opens { get; } = [];
    }
}
