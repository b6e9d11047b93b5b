/*
 * Defines the --window option, whose parser turns a text such as 540x960 into a width and a
 * height.
 */
using System.CommandLine;
using System.CommandLine.Parsing;

namespace Velmarin.Desktop.Commands;

/// <summary>The option that sets the window's size.</summary>
internal static class WindowSize
{
    public static Option<(int Width, int Height)?> Option(string description) => new("--window")
    {
        HelpName = "SIZE",
        Description = description,
        CustomParser = Parse,
    };

    private static (int Width, int Height)? Parse(ArgumentResult result)
    {
        // Needs exactly two whole numbers around a small x, each from 100 to 10,000. Thus 540x960
        // gives (540, 960), while 540X960 and 99x960 add an error and return null.
        var text = result.Tokens[0].Value;
        if (text.Split('x') is [var left, var right] && int.TryParse(left, out var width) && int.TryParse(right, out var height)
            && width is >= 100 and <= 10_000 && height is >= 100 and <= 10_000)
        {
            return (width, height);
        }

        result.AddError($"--window takes a size such as 540x960, not '{text}'.");
        return null;
    }
}
