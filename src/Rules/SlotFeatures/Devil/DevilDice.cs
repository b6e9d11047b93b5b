using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.SlotFeatures;

public enum DuelWinner
{
    None = 0,
    Player = 1,
    Devil = 2,
}

/// <summary>Draws the sums of three dice for the player and the devil. The first duels are decided, later ones stay near each other.</summary>
public sealed class DevilDice(DevilFeatureGameVo record, DevilSlot balance, RandomSource random)
{
    private const int Least = 3;
    private const int AboveMost = 19;
    private const int Good = 8;
    private const int Better = 10;
    private const double Mean = 10.5;

    /// <summary>Who has won the throw that the record holds; none when it ended level, or wasn't thrown yet.</summary>
    public DuelWinner Winner => record.MiniGamePlayerNumber.CompareTo(record.MiniGameDevilNumber) switch
    {
        > 0 => DuelWinner.Player,
        < 0 => DuelWinner.Devil,
        _ => DuelWinner.None,
    };

    /// <summary>Draws the next throw into the record, and counts it.</summary>
    public DuelWinner Throw()
    {
        if (record.PlayerTotalWins < balance.DEVIL_ONBOARDING_WINS)
        {
            record.PlayerTotalWins++;
            return PlayerWins(Good);
        }

        if (record.DevilTotalWins == 0)
        {
            record.DevilTotalWins = 1;
            return DevilWins(Good);
        }

        if (Math.Abs(record.BalanceWinNumber) < balance.DEVIL_BALANCE_WINS_NUMBER)
            (record.MiniGamePlayerNumber, record.MiniGameDevilNumber) = (Draw(Least, AboveMost), Draw(Least, AboveMost));
        else if (record.BalanceWinNumber <= 0)
            DevilWins(Better);
        else
            PlayerWins(Better);

        if (Winner == DuelWinner.Devil)
        {
            record.DevilTotalWins++;
            record.BalanceWinNumber++;
        }
        else if (Winner == DuelWinner.Player)
        {
            record.PlayerTotalWins++;
            record.BalanceWinNumber--;
        }

        return Winner;
    }

    /// <summary>A sum from the first number up to but not including the second; those near the mean of three dice come most.</summary>
    public int Draw(int from, int to)
    {
        var total = 0.0;
        for (var sum = from; sum < to; sum++)
            total += Weight(sum);
        var rest = random.Double() * total;
        for (var sum = from; sum < to - 1; sum++)
        {
            rest -= Weight(sum);
            if (rest < 0)
                return sum;
        }

        return to - 1;
    }

    private static float Weight(int sum) => (float)Math.Pow(0.95, (Mean - sum) * (Mean - sum));

    private DuelWinner PlayerWins(int least)
    {
        record.MiniGamePlayerNumber = Draw(least, AboveMost);
        record.MiniGameDevilNumber = Draw(Least, record.MiniGamePlayerNumber);
        return DuelWinner.Player;
    }

    private DuelWinner DevilWins(int least)
    {
        record.MiniGameDevilNumber = Draw(least, AboveMost);
        record.MiniGamePlayerNumber = Draw(Least, record.MiniGameDevilNumber);
        return DuelWinner.Devil;
    }
}
