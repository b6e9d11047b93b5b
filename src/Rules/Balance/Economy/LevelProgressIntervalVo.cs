using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Balance;

/// <summary>
/// One row of an amount that grows with the level. The first row gives the level-1 value; in each later one the amount
/// rises by <paramref name="StepIncrease"/> for every whole step since the previous row's limit.
/// </summary>
/// <param name="IntervalLimit">The last level of the row.</param>
/// <param name="Step">In levels.</param>
/// <param name="StepIncrease">In coins.</param>
public sealed record LevelProgressIntervalVo(int IntervalLimit, long Step, long StepIncrease)
{
    /// <summary>The amount at a level; levels beyond the table count as its last one.</summary>
    public static long GetIntervalValueByPlayerLevel(int playerLevel, List<LevelProgressIntervalVo> list)
    {
        if (list.Count == 0)
        {
            Reports.Fail(
                $"{nameof(LevelProgressIntervalVo)}/{nameof(GetIntervalValueByPlayerLevel)}/ error: nemam definiciu intervalu{playerLevel}");
            return 0;
        }

        var level = Math.Min(playerLevel, list[^1].IntervalLimit);
        var i = GetIntervalIndexByPlayerLevel(level, list);
        var row = list[i];
        if (i == 0)
            return row.Step == 0 ? 0 : 1 / row.Step * row.StepIncrease;
        var steps = row.Step == 0 ? 0 : (level - list[i - 1].IntervalLimit) / row.Step;
        return GetStepIncreaseLimitByIntervalIndex(i - 1, list) + steps * row.StepIncrease;
    }

    /// <summary>The first row that reaches the level; -1 beyond the last.</summary>
    public static int GetIntervalIndexByPlayerLevel(int playerLevel, List<LevelProgressIntervalVo> list)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i].IntervalLimit >= playerLevel)
                return i;
        }

        return -1;
    }

    /// <summary>The whole steps inside a row; -1 past the table.</summary>
    public static int GetSegmentsCountByIntervalIndexFromIntervalList(int i, List<LevelProgressIntervalVo> list)
    {
        if (i >= list.Count)
            return -1;
        var row = list[i];
        if (i == 0)
            return row.IntervalLimit <= 0 || row.Step <= 0 ? 1 : (int)(row.IntervalLimit / row.Step);
        return row.Step == 0 ? 0 : (int)((row.IntervalLimit - list[i - 1].IntervalLimit) / row.Step);
    }

    /// <summary>The amount at the end of a row; -1 past the table.</summary>
    public static long GetStepIncreaseLimitByIntervalIndex(int i, List<LevelProgressIntervalVo> list)
    {
        if (i >= list.Count)
            return -1;
        var amount = 0L;
        for (var row = 0; row <= i; row++)
            amount += list[row].StepIncrease * GetSegmentsCountByIntervalIndexFromIntervalList(row, list);
        return amount;
    }
}
