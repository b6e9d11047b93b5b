namespace Velmarin.Rules.Foundation;

// Picks from lists and shuffles.
public static partial class Randomizer
{
    /// <summary>Takes an element out of the list: the first one equal to the drawn one.</summary>
    public static T PickRandom<T>(List<T> list)
    {
        var picked = list[Common.Int(0, list.Count)];
        list.Remove(picked);
        return picked;
    }

    public static T RandomFromArray<T>(T[] array) => array[Common.Int(0, array.Length)];

    public static T RandomObject<T>(params T[] args) => RandomFromArray(args);

    public static T RandomFromList<T>(IReadOnlyList<T> list) => list[Common.Int(0, list.Count)];

    /// <summary>Elements of distinct positions in the order drawn, no more than there are.</summary>
    public static List<T> RandomFromList<T>(IReadOnlyList<T> list, int number)
    {
        var positions = Enumerable.Range(0, list.Count).ToArray();
        var end = Math.Clamp(number, 0, positions.Length);
        var picked = new List<T>(end);
        for (var i = 0; i < end; i++)
        {
            var j = Common.Int(i, positions.Length);
            (positions[i], positions[j]) = (positions[j], positions[i]);
            picked.Add(list[positions[i]]);
        }

        return picked;
    }

    /// <summary>An element that doesn't equal the value.</summary>
    public static T RandomFromListWithout<T>(IReadOnlyList<T> list, T value) =>
        RandomFromList(list.Where(element => element is not null && !element.Equals(value)).ToList());

    public static void RandomInsertList<T>(List<T> list, T element, int startIndex) =>
        list.Insert(Math.Min(startIndex + Common.Int(0, list.Count), list.Count), element);

    public static void ShuffleArray<T>(T[] array) => Common.Shuffle(array);

    public static T[] ShuffleArraySafe<T>(T[] array)
    {
        T[] copy = [.. array];
        Common.Shuffle(copy);
        return copy;
    }

    public static void ShuffleList<T>(IList<T> list) => Common.Shuffle(list);

    /// <summary>Shuffles the positions from the start up to the count, which is an end position.</summary>
    public static void ShuffleList<T>(IList<T> list, int startIndex, int count) =>
        Common.Shuffle(list, startIndex, Math.Min(count, list.Count));
}
