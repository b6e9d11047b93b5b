using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>What one spin has completed. The player has it already.</summary>
/// <param name="Full">Symbols with what each has paid.</param>
/// <param name="Lit">All symbols that were lit with them; the jackpot puts them out again.</param>
/// <param name="Jackpot">None when symbols are still missing.</param>
public sealed record AngelPrizes(List<(int Symbol, long Coins)> Full, IReadOnlyList<int> Lit, long? Jackpot);

/// <summary>The player's collection on an angel machine. What a spin completes is paid with it, in one step.</summary>
public sealed class AngelCollection
{
    public AngelCollection(string slotId)
    {
        Record = Find(slotId);
        Lines = new(Record, AllDefinitions.AngelSlot);
    }

    public AngelCollectingVo Record { get; }
    public AngelLines Lines { get; }

    public static AngelCollectingVo Find(string slotId) => PlayerProfile.Current.AngelCollectings.FindOrAdd(slotId);

    public AngelPrizes Collect(IReadOnlyList<WinLineVo> wins, long bet)
    {
        Lines.AddSpin(bet);
        foreach (var win in wins)
            Lines.Mark(win._symbolType, win._lineNumber);
        var full = Lines.TakeFull().ConvertAll(symbol => (symbol, AngelLines.GetReward(symbol) * bet));
        var prizes = new AngelPrizes(full, [.. Record.AngelJackpotCollectedSymbols], Lines.TakeJackpot(ProfileHelper.BetInfo.MinBet));
        var coins = full.Sum(prize => prize.Item2) + (prizes.Jackpot ?? 0);
        if (coins > 0)
            ProfileHelper.SettleCoins(coins, CurrencyDispatcher.ANGELS_GIFTS);
        else
            PlayerProfile.MarkChanged(); // written with the spin's end
        return prizes;
    }
}
