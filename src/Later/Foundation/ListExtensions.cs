using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>Picks, shuffles and searches of lists, and merges of dictionaries.</summary>
public static class ListExtensions
{
    /// <summary>Any element; the type's empty value for an empty list.</summary>
    public static T? SelectRandom<T>(this IReadOnlyList<T> list) => list.Count == 0 ? default : Randomizer.RandomFromList(list);

    /// <summary>Elements of distinct positions, no more than there are.</summary>
    public static List<T> SelectRandom<T>(this IReadOnlyList<T> list, int number) => Randomizer.RandomFromList(list, number);

    /// <summary>Takes out an element: the first one equal to the drawn one. The type's empty value for an empty list.</summary>
    public static T? PickRandom<T>(this List<T> list) => list.Count == 0 ? default : Randomizer.PickRandom(list);

    public static List<T> PickRandom<T>(this List<T> list, int number)
    {
        var picked = new List<T>();
        while (picked.Count < number && list.Count > 0)
            picked.Add(Randomizer.PickRandom(list));
        return picked;
    }

    /// <summary>A shuffled copy.</summary>
    public static List<T> Shuffle<T>(this List<T> list)
    {
        List<T> copy = [.. list];
        Randomizer.ShuffleList(copy);
        return copy;
    }

    public static List<T> Swap<T>(this List<T> list, int a, int b)
    {
        (list[a], list[b]) = (list[b], list[a]);
        return list;
    }

    /// <summary>A new array without the element.</summary>
    public static T[] RemoveAt<T>(this T[] array, int index) => [.. array[..index], .. array[(index + 1)..]];

    /// <summary>-1 when the predicate holds for none.</summary>
    public static int IndexOf<T>(this IEnumerable<T> sequence, Func<T, bool> predicate)
    {
        var index = 0;
        foreach (var element in sequence)
        {
            if (predicate(element))
                return index;
            index++;
        }

        return -1;
    }

    public static void ForEachWithindex<T>(this IEnumerable<T> sequence, Action<T, int> action)
    {
        var index = 0;
        foreach (var element in sequence)
            action(element, index++);
    }

    public static IEnumerable<I> ForAll<T, I>(this IEnumerable<T> list) => list.Cast<I>();

    /// <summary>Adds what is missing; known keys take the new value only when told to.</summary>
    public static void Merge<K, V>(this Dictionary<K, V> a, IReadOnlyDictionary<K, V> b, bool sameKeyOverride)
        where K : notnull
    {
        foreach (var (key, value) in b)
        {
            if (sameKeyOverride || !a.ContainsKey(key))
                a[key] = value;
        }
    }

    public static Dictionary<K, V> CloneDictionary<K, V>(this Dictionary<K, V> dictionary)
        where K : notnull => new(dictionary, dictionary.Comparer);

    public static Dictionary<K, V> CloneDictionaryCloningValues<K, V>(this Dictionary<K, V> dictionary)
        where K : notnull
        where V : ICloneable => dictionary.ToDictionary(entry => entry.Key, entry => (V)entry.Value.Clone(), dictionary.Comparer);
}
