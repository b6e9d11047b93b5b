namespace Velmarin.Later.Foundation;

/// <summary>Debug texts of the game code: silent until somebody switches them on. What must be seen goes to the world's log.</summary>
public static class Log
{
    public static bool ENABLED
    {
        get => World.Current.Get<Switch>().IsOn;
        set => World.Current.Get<Switch>().IsOn = value;
    }

    public static void Debug(params object?[] values)
    {
        if (ENABLED)
            Print(string.Concat(values.Select(value => $" {GetLogFor(value)} ")));
    }

    /// <summary>All values as one saved record, with single quotes.</summary>
    public static void DebugAdvanced(params object?[] values)
    {
        if (ENABLED)
            Print(SavedJson.Write(values).Replace('"', '\''));
    }

    public static void Print(object? value)
    {
        if (ENABLED)
            World.Current.Log.Info("<color=blue><b>Log: </b></color>" + GetLogFor(value));
    }

    public static void Error(string template)
    {
        if (ENABLED)
            World.Current.Log.Error("<color=red><b>Log: </b></color>" + template);
    }

    public static string ArrayToString(Array array) => string.Concat(array.Cast<object?>().Select(element => $" {element ?? "null"}"));

    public static bool IsList(object? value) => IsMadeFrom(typeof(List<>), value);

    public static bool IsDictionary(object? value) => IsMadeFrom(typeof(Dictionary<,>), value);

    /// <summary>A simple value's own text, the elements of a list, the properties of anything else.</summary>
    public static string GetLogFor(object? target) => target switch
    {
        null => "null",
        Array array => ArrayToString(array),
        System.Collections.ICollection list when IsList(list) => ArrayToString(list.Cast<object?>().Select(SavedJson.Write).ToArray()),
        _ when ReflectionHelpers.IsSimpleType(target.GetType()) => $"{target}",
        _ => string.Join(", ", target.GetType().GetProperties()
            .Where(property => property.GetIndexParameters().Length == 0)
            .Select(property => $"{property.Name} = {property.GetValue(target)}")),
    };

    private static bool IsMadeFrom(Type definition, object? value) =>
        value?.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == definition;

    private sealed class Switch
    {
        public bool IsOn { get; set; }
    }
}

/// <summary>Event notes of the adverts and the reward layer, which go nowhere.</summary>
public static class GLog
{
    public static void Log(string eventName, IReadOnlyDictionary<string, object>? paramMap = null)
    {
    }
}
