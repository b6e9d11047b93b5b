namespace Velmarin.Rules.Foundation;

/// <summary>Debug texts of the game code, which stay silent. What must be seen goes to the world's log.</summary>
public static class Log
{
    public static void Debug(params object?[] values)
    {
    }

    public static void DebugAdvanced(params object?[] values)
    {
    }

    public static void Print(object? value)
    {
    }
}

/// <summary>Event notes of the adverts and the reward layer, which go nowhere.</summary>
public static class GLog
{
    public static void Log(string eventName, IReadOnlyDictionary<string, object>? paramMap = null)
    {
    }
}
