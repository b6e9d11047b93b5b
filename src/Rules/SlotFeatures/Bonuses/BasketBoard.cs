using Velmarin.Rules.Slots;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>
/// The mega joker's baskets. Each hides a fruit, and the first kind that is found three times wins its prize. Which one it will
/// be, and with which pick, is settled before the first pick.
/// </summary>
public sealed class BasketBoard
{
    /// <summary>Kinds of fruit, from 1.</summary>
    public const int Kinds = 5;

    /// <summary>Fruits on the board; it has no more baskets.</summary>
    public const int Fruits = 25;

    private const int FewestPicks = 3;
    private const int MostPicks = 11;
    private const int BetsPerKind = 10;

    // The better the prize, the rarer its fruit.
    private static readonly int[] CountOfKind = [7, 6, 5, 4, 3];

    private readonly Queue<int> fruits;

    /// <param name="start">The outcome that has started the bonus.</param>
    public BasketBoard(WinPrototypeVo start, RandomSource random)
    {
        WinSymbol = KindOf(start);
        TryCountWin = random.Int(FewestPicks, MostPicks + 1);
        fruits = new(Hide(WinSymbol, TryCountWin, random));
    }

    /// <summary>The kind that wins.</summary>
    public int WinSymbol { get; }

    /// <summary>Picks until the win.</summary>
    public int TryCountWin { get; }

    /// <summary>Picks made.</summary>
    public int TryCountCurrent { get; private set; }
    public bool IsWon => TryCountCurrent >= TryCountWin;

    /// <summary>What three fruits of a kind pay, in bets.</summary>
    public static int Prize(int kind) => kind * BetsPerKind;

    /// <summary>What the bonus will pay that an outcome starts, in bets.</summary>
    public static int Prize(WinPrototypeVo start) => Prize(KindOf(start));

    /// <summary>The fruit of the basket that is picked.</summary>
    public int Pick()
    {
        TryCountCurrent++;
        return Reveal();
    }

    /// <summary>A fruit that wasn't picked.</summary>
    public int Reveal() => fruits.Dequeue();

    /// <summary>Without a sound note it is the smallest prize.</summary>
    private static int KindOf(WinPrototypeVo start)
    {
        var prize = (int)start.GetParameter(PrototypeConsts.FeatureMultiplier);
        return prize % BetsPerKind == 0 && prize / BetsPerKind is > 1 and <= Kinds and var kind ? kind : 1;
    }

    /// <summary>All fruits in the order in which they show: no other kind comes three times before the win.</summary>
    private static List<int> Hide(int winner, int picks, RandomSource random)
    {
        List<int> order = [.. Enumerable.Range(1, Kinds).Where(kind => kind != winner).SelectMany(kind => (int[])[kind, kind])];
        random.Shuffle(order);
        order.RemoveRange(picks - 3, order.Count - (picks - 3));
        order.AddRange([winner, winner]);
        random.Shuffle(order);
        order.Add(winner);

        List<int> rest = [.. CountOfKind.SelectMany((count, kind) => Enumerable.Repeat(kind + 1, count))];
        foreach (var fruit in order)
            rest.Remove(fruit);
        random.Shuffle(rest);
        return [.. order, .. rest];
    }
}
