namespace Velmarin.Rules.Foundation;

/// <summary>
/// Looks up tier tables: the probability of a row is the lower bound of its tier. Rows may stand in any order;
/// positions count in ascending order.
/// </summary>
public static class IntervalHelper
{
    /// <summary>The greatest threshold reached; the smallest one when none is.</summary>
    public static double GetBaseInterval<T>(double interval, IReadOnlyList<ProbabilityItem<T>> list)
    {
        if (list.Count == 0)
            throw new ArgumentException("An empty tier table has no base tier");
        var (smallest, best) = (double.PositiveInfinity, double.NegativeInfinity);
        for (var i = 0; i < list.Count; i++)
        {
            var threshold = list[i].Probability;
            smallest = Math.Min(smallest, threshold);
            if (threshold <= interval)
                best = Math.Max(best, threshold);
        }

        return Math.Max(smallest, best);
    }

    /// <summary>The smallest threshold above; the greatest one when none is.</summary>
    public static double GetNextInterval<T>(double currentInterval, IReadOnlyList<ProbabilityItem<T>> list)
    {
        if (list.Count == 0)
            return currentInterval;
        var (greatest, best) = (double.NegativeInfinity, double.PositiveInfinity);
        for (var i = 0; i < list.Count; i++)
        {
            var threshold = list[i].Probability;
            greatest = Math.Max(greatest, threshold);
            if (threshold > currentInterval)
                best = Math.Min(best, threshold);
        }

        return Math.Min(greatest, best);
    }

    public static int GetNextInterval<T>(int currentInterval, IReadOnlyList<ProbabilityItem<T>> list) =>
        (int)GetNextInterval((double)currentInterval, list);

    public static T GetBaseValue<T>(double interval, IReadOnlyList<ProbabilityItem<T>> list) =>
        FirstWith(GetBaseInterval(interval, list), list);

    public static T GetNextValue<T>(double interval, IReadOnlyList<ProbabilityItem<T>> list) =>
        FirstWith(GetNextInterval(interval, list), list);

    /// <summary>As <see cref="GetBaseValue"/>, but below a shared smallest threshold the last of its rows counts.</summary>
    public static T GetBaseIntervalValue<T>(double interval, IReadOnlyList<ProbabilityItem<T>> list)
    {
        var threshold = GetBaseInterval(interval, list);
        return threshold <= interval ? FirstWith(threshold, list) : list.Last(row => row.Probability == threshold).Value;
    }

    public static int GetBaseIndex<T>(double currentInterval, IReadOnlyList<ProbabilityItem<T>> list) =>
        Math.Max(CountReached(currentInterval, list) - 1, 0);

    public static int GetNextIndex<T>(double interval, IReadOnlyList<ProbabilityItem<T>> list) =>
        Math.Max(Math.Min(CountReached(interval, list), list.Count - 1), 0);

    /// <summary>Progress from the base to the next threshold; 1 before the first and from the last one on.</summary>
    public static float GetNextIntervalPercent<T>(double interval, IReadOnlyList<ProbabilityItem<T>> list)
    {
        if (interval == 0)
            return 0;
        var start = GetBaseInterval(interval, list);
        var distance = GetNextInterval(interval, list) - start;
        return distance == 0 ? 1 : (float)(interval - start) / (float)distance;
    }

    /// <summary>The sum of the thresholds up to the first one that isn't below.</summary>
    public static double GetBaseIntervalSum<T>(double currentInterval, IReadOnlyList<ProbabilityItem<T>> list) =>
        SumThrough(list, threshold => threshold >= currentInterval);

    /// <summary>The sum of the thresholds up to the first one above.</summary>
    public static double GetNextIntervalSum<T>(double currentInterval, IReadOnlyList<ProbabilityItem<T>> list) =>
        SumThrough(list, threshold => threshold > currentInterval);

    private static T FirstWith<T>(double threshold, IReadOnlyList<ProbabilityItem<T>> list)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i].Probability == threshold)
                return list[i].Value;
        }

        throw new ArgumentException("An empty tier table has no tiers");
    }

    private static int CountReached<T>(double interval, IReadOnlyList<ProbabilityItem<T>> list)
    {
        var count = 0;
        for (var i = 0; i < list.Count; i++)
            count += list[i].Probability <= interval ? 1 : 0;
        return count;
    }

    private static double SumThrough<T>(IReadOnlyList<ProbabilityItem<T>> list, Func<double, bool> isLast)
    {
        var sum = 0.0;
        foreach (var threshold in list.Select(row => row.Probability).Order())
        {
            sum += threshold;
            if (isLast(threshold))
                break;
        }

        return sum;
    }
}
