using System.CommandLine.Parsing;
using System.Globalization;
using System.Numerics;

namespace Velmarin.Desktop.Commands;

internal static class WholeNumber
{
    /// <summary>A validator that refuses all but whole numbers from 1, and says so under the name of the option or argument.</summary>
    public static Action<SymbolResult> FromOne<T>(string name)
        where T : IBinaryInteger<T> => result =>
    {
        if (result.Tokens is [{ Value: var text }] && !(T.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) && number >= T.One))
            result.AddError($"{name} takes a whole number from 1, not '{text}'.");
    };
}
