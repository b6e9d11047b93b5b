using Velmarin.Rules.Balance;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Rules.Gifts;

/// <summary>Coins that a player could have at once.</summary>
public enum WaitingCoins
{
    None,
    FullPiggy,
    WheelSpin,
    ShopBonus,
}

/// <summary>What helps a player whose coins are too few for the bet.</summary>
public static class CoinHelp
{
    /// <summary>The most generous of those that wait.</summary>
    public static WaitingCoins Waiting =>
        PiggyBankHelper.IsPiggyBankFull() ? WaitingCoins.FullPiggy
        : LuckySpin.IsReady() ? WaitingCoins.WheelSpin
        : ShopBonus.IsReady() ? WaitingCoins.ShopBonus
        : WaitingCoins.None;

    /// <summary>The open machine has a smaller bet that can be paid.</summary>
    public static bool CanLowerBet() =>
        IOpenMachine.Instance is { } machine && ProfileHelper.GetSoftCurrency() is var coins && coins < machine.Bet && coins >= ProfileHelper.BetInfo.MinBet;
}
