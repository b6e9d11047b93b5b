/*
 * Cleans and reads short texts with regular expressions and runs of characters. The first class
 * hangs its methods on StringHelper as static extension members, so callers write
 * StringHelper.AddOrdinal(3) although the code lives here. The second extends string itself. No
 * state is kept, and a text without a match comes back as it was, or as 0 where a number is asked
 * for.
 */
using System.Text.RegularExpressions;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>Price texts, ordinals and punctuation.</summary>
public static partial class StringTexts
{
    /// <summary>
    /// Matches what is neither a digit, a comma nor a point, so separators survive the replacement.
    /// </summary>
    [GeneratedRegex(@"[^\d\,.]")]
    private static partial Regex REGEX_PARSE_NUMBER { get; }

    /// <summary>
    /// The lazy group ends at the nearest closing parenthesis: "a (b) c (d)" loses "(b)" and "(d)"
    /// but keeps " c ".
    /// </summary>
    [GeneratedRegex(@"\((.*?)\)")]
    private static partial Regex REGEX_PARENTHESIS_TEXT { get; }

    extension(StringHelper)
    {
        /// <summary>"$4.99" gives "4.99".</summary>
        public static string GetPriceStringFromMarketPriceAndCurrency(string marketPriceAndCurrency) =>
            REGEX_PARSE_NUMBER.Replace(marketPriceAndCurrency, "");

        /// <summary>"1,99 €" gives "€".</summary>
        public static string GetCurrencySymbol(string source) =>
            string.Concat(source.Where(letter => letter is not (' ' or ',' or '.' or (>= '0' and <= '9'))));

        // True for "$4.99", false for "1,99 €", and false for a text that is empty or holds just
        // separators.
        public static bool IsCurrencyLeading(string source)
        {
            // Separators go first, so that ".99 $" is judged by its 9.
            var rest = source.TrimStart(' ', ',', '.');
            return rest.Length > 0 && !char.IsNumber(rest[0]);
        }

        /// <summary>Takes out every part in parentheses.</summary>
        public static string TrimParenthesisText(string source) => REGEX_PARENTHESIS_TEXT.Replace(source, "");

        /// <summary>"1st", "12th", "22nd".</summary>
        public static string AddOrdinal(int num)
        {
            // Zero and negative numbers stay without an ending.
            if (num <= 0)
                return $"{num}";
            // The last two digits are tested before the last one: 111 gives 11 and so "th", while
            // 121 gives 21, falls through to its 1 and becomes "st".
            var ending = (num % 100, num % 10) switch
            {
                (11 or 12 or 13, _) => "th",
                (_, 1) => "st",
                (_, 2) => "nd",
                (_, 3) => "rd",
                _ => "th",
            };
            return num + ending;
        }

        public static string TrimPunctuation(string value)
        {
            // A text of nothing but punctuation must leave early. For "!!" both runs count 2, and
            // the range 2..^2 would end before it starts and throw.
            var start = StringHelper.GetStartingPunctuations(value).Length;
            return start == value.Length ? "" : value[start..^StringHelper.GetEndingPunctuations(value).Length];
        }

        public static string GetStartingPunctuations(string text) => string.Concat(text.TakeWhile(char.IsPunctuation));

        // Counts from the back and cuts there; a count of 0 gives the empty end of the text.
        public static string GetEndingPunctuations(string text) => text[^text.Reverse().TakeWhile(char.IsPunctuation).Count()..];
    }
}

/// <summary>The first run of digits of a text as a number; 0 without one.</summary>
public static partial class StringExtensions
{
    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits { get; }

    /// <summary>
    /// Without digits the match is an empty text, which fails to parse and gives 0; so does a run
    /// too large for an int. A sign is not part of the run: "-12" gives 12.
    /// </summary>
    public static int ExtractNumber(this string text) => int.TryParse(Digits.Match(text).Value, out var number) ? number : 0;

    public static float ExtractDecimalNumber(this string text) => float.TryParse(Digits.Match(text).Value, out var number) ? number : 0;
}
