using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>Texts by key.</summary>
public abstract record TextResource : ScriptableData
{
    public abstract string GetByKey(string key);
}

public enum TextReferenceType { String = 0, LongString = 1, ResourceKey = 2 }

/// <summary>A text, or the key of one.</summary>
public sealed class TextReference
{
    public TextReferenceType Type;
    public string _value = "";
    public TextResource? _resource;

    public string Value => Type == TextReferenceType.ResourceKey ? _resource!.GetByKey(_value) : _value;
}

public static class ReflectionHelpers
{
    /// <summary>Every class of the program that derives from the type.</summary>
    public static List<Type> GetAllDerivedTypes(Type type) =>
    [
        .. AppDomain.CurrentDomain.GetAssemblies()
            .Where(module => module.GetName().Name?.StartsWith("Velmarin", StringComparison.Ordinal) == true)
            .SelectMany(module => module.GetTypes())
            .Where(other => other.IsSubclassOf(type)),
    ];

    /// <summary>Whether a value of the type says all by its own text.</summary>
    public static bool IsSimpleType(Type type) => type.IsValueType || Type.GetTypeCode(type) != TypeCode.Object;
}
