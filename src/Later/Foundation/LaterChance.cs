using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>Lists and numbers changed by chance or by hand.</summary>
public static class LaterChance
{
    extension(Randomizer)
    {
        public static float Range(float from, float to) => from + (to - from) * Randomizer.Value();

        public static void ReplaceValues<T>(IList<T> list, T value, T valueToReplace)
        {
            for (var i = 0; i < list.Count; i++)
            {
                if (list[i] is { } element && element.Equals(value))
                    list[i] = valueToReplace;
            }
        }

        /// <summary>Nothing is swapped when a position lies outside the list.</summary>
        public static IList<T> Swap<T>(IList<T> list, int first, int second)
        {
            if ((uint)first < (uint)list.Count && (uint)second < (uint)list.Count)
                (list[first], list[second]) = (list[second], list[first]);
            return list;
        }
    }
}
