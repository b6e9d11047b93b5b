/*
 * Turns short digit strings, or all combinations of three rows, into lists of payline paths.
 * GetLineDefinition picks the set, and the set's own method checks the number of reels and has
 * Read or AllPaths build the lines. A set or width that is not covered is logged through
 * World.Current and answered with an empty list, not an exception.
 */
namespace Velmarin.Rules.Slots;

/// <summary>The payline sets. Their order is the lines' numbering. Each call builds new lines.</summary>
public static class LineDefinitions
{
    /// <summary>
    /// One group is one line and each digit its row, reel by reel: 21012 starts in row 2 on reel 0
    /// and reaches row 0 on reel 2.
    /// </summary>
    private const string Five = "11111 22222 00000 21012 01210";
    /// <summary>
    /// The leading space matters: Read splits at spaces, so without it the last path of Five and
    /// the first one here would merge into one of ten digits.
    /// </summary>
    private const string Ten = Five + " 10001 12221 00122 22100 01112";
    private const string Eleven = Ten + " 21110";

    public static List<LineDefinitionVo> GetLineDefinition(ELinesDefinitions def, int width)
    {
        switch (def)
        {
            case ELinesDefinitions.None: return [];
            case ELinesDefinitions.Lines5: return Get5Lines(width);
            case ELinesDefinitions.Lines10: return Get10Lines(width);
            case ELinesDefinitions.Lines11: return Get11Lines(width);
            case ELinesDefinitions.Lines20: return Get20Lines(width);
            case ELinesDefinitions.Lines21: return Get21Lines(width);
            case ELinesDefinitions.Lines27: return Get27Lines(width);
            case ELinesDefinitions.Lines40: return Get40Lines(width);
            case ELinesDefinitions.Lines81: return Get81Lines(width);
            default:
                World.Current.Log.Error("Line defintion not supported -> " + def);
                return [];
        }
    }

    public static List<LineDefinitionVo> Get5Lines(int width) => width switch
    {
        5 => Read(Five),
        3 => Read("111 222 000 210 012"),
        _ => Unsupported(),
    };

    public static List<LineDefinitionVo> Get10Lines(int width) => width switch
    {
        5 => Read(Ten),
        6 => Read("111111 222222 000000 210012 012210 100001 122221 001122 221100 011112"),
        _ => Unsupported(),
    };

    public static List<LineDefinitionVo> Get11Lines(int width) => width == 5 ? Read(Eleven) : Unsupported();

    /// <summary>The only set for four rows.</summary>
    public static List<LineDefinitionVo> Get20Lines(int width) => width == 5
        ? Read("33333 33211 32223 32123 23332 23210 22222 22100 21112 21012 "
            + "12321 12221 11233 11111 10123 10001 01210 01110 00122 00000")
        : Unsupported();

    public static List<LineDefinitionVo> Get21Lines(int width) => width == 5
        ? Read(Eleven + " 21112 01110 00112 22110 11122 11100 22210 00012 01010 21212")
        : Unsupported();

    public static List<LineDefinitionVo> Get27Lines(int width) => width == 3 ? AllPaths(width) : Unsupported();

    public static List<LineDefinitionVo> Get40Lines(int width) => width == 5
        ? Read("11111 22222 00000 21012 01210 12221 10001 22100 00122 10121 "
            + "12101 21112 01110 21212 01010 11211 11011 22022 00200 20002 "
            + "02220 10201 12021 20202 02020 02102 20120 20102 02120 01221 "
            + "21001 22000 00222 12010 10212 21210 01012 10022 22110 00112")
        : Unsupported();

    public static List<LineDefinitionVo> Get81Lines(int width) => width == 4 ? AllPaths(width) : Unsupported();

    private static List<LineDefinitionVo> Read(string paths) =>
        [.. paths.Split(' ').Select(path => new LineDefinitionVo([.. path.Select(row => row - '0')]))];

    /// <summary>Every path over three rows, from all top to all bottom; the last reel's row changes fastest.</summary>
    private static List<LineDefinitionVo> AllPaths(int width)
    {
        // Starts from one empty path, as an empty list would stay empty; each reel then makes
        // three paths of each. Width 3 gives 27: 222, 221, 220, 212 and so on, so 210 is number 5.
        var paths = new List<List<int>> { new() };
        for (var reel = 0; reel < width; reel++)
            paths = [.. paths.SelectMany(path => new[] { 2, 1, 0 }.Select(row => new List<int>([.. path, row])))];
        return [.. paths.Select(path => new LineDefinitionVo(path))];
    }

    private static List<LineDefinitionVo> Unsupported()
    {
        World.Current.Log.Error("Unsupported Lines width");
        return [];
    }
}
