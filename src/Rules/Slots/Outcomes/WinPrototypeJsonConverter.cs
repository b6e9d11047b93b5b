namespace Velmarin.Rules.Slots;

/// <summary>The readable text form of outcome lists, for people who look into the data.</summary>
public static class WinPrototypeJsonConverter
{
    /// <summary>Nothing at all for an empty list.</summary>
    public static string Write(List<WinPrototypeVo> outcomes) =>
        outcomes.Count == 0 ? "" : SavedJson.Write(new TypedList { Type = typeof(WinPrototypeVo).FullName, Value = outcomes });

    /// <summary>An empty list for an empty text. No other type than the outcome is read, whatever the text names.</summary>
    public static List<WinPrototypeVo> Read(string text)
    {
        if (!SavedJson.TryRead<TypedList>(text, out var list) || (list is not null && list.Type != typeof(WinPrototypeVo).FullName))
            throw new InvalidDataException("This text is no list of outcomes.");
        return list?.Value ?? [];
    }

    private sealed class TypedList
    {
        public string? Type;
        public List<WinPrototypeVo>? Value;
    }
}
