using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Velmarin.Platform;

/// <summary>Marks a non-public field as part of a saved record.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute : Attribute;

/// <summary>
/// The one JSON form of saved records: public fields and those marked <see cref="SavedAttribute"/>, under their exact
/// names, base class first. Dictionaries and native date-times are left out; a number that is not finite is saved as 0.
/// Entries of a list that hold nothing are left out when it is read.
/// </summary>
public static class SavedJson
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly JsonSerializerOptions Options = new()
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { UseFields, LeaveOutNothing } },
        Converters = { new FiniteFloat(), new FiniteDouble() },
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // these texts meet no web page
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>None for an empty or damaged text; the second is reported by the caller that knows its place.</summary>
    public static T? Read<T>(string? text)
    {
        TryRead<T>(text, out var value);
        return value;
    }

    /// <summary>False for a damaged text; an empty one gives none and true.</summary>
    public static bool TryRead<T>(string? text, out T? value) => TryRead(text, out value, out _);

    /// <summary>The same, and what is wrong with a damaged text.</summary>
    public static bool TryRead<T>(string? text, out T? value, [NotNullWhen(false)] out string? reason)
    {
        (value, reason) = (default, null);
        if (string.IsNullOrWhiteSpace(text))
            return true;
        try
        {
            value = JsonSerializer.Deserialize<T>(text, Options);
            return true;
        }
        catch (JsonException error)
        {
            reason = error.Message;
            return false;
        }
    }

    /// <summary>A text without any value, as no record is saved.</summary>
    internal static bool IsEmpty(string? text) => text.AsSpan().Trim(" \t\r\n{}") is "" or "null";

    /// <summary>
    /// Reads what a damaged text still holds. Fields of another kind, and lost ones, come from the copy, which is older then; what it
    /// doesn't hold either is left out. False when nothing can be read.
    /// </summary>
    public static bool TryMend<T>(string text, string? copy, out T? value, out bool isOlder)
    {
        (value, isOlder) = (default, false);
        if (Parse(text) is not { } root)
            return false;
        var spare = Parse(copy);
        isOlder = TakeLost(root, spare, typeof(T));
        while (true)
        {
            try
            {
                value = root.Deserialize<T>(Options);
                return value is not null;
            }
            catch (JsonException error)
            {
                if (!Replace(root, spare, error.Path, ref isOlder))
                    return false;
            }
        }
    }

    /// <summary>
    /// Whether a text that can be read lacks something that its copy holds, because a name is damaged. A field that the version which
    /// wrote the text doesn't know isn't lost.
    /// </summary>
    internal static bool HasLost<T>(string text, string? copy) =>
        Parse(copy) is { } spare && (Parse(text) is not { } root || TakeLost(root, spare, typeof(T)));

    // A damaged name is as good as none.
    private static bool TakeLost(JsonNode? node, JsonNode? spare, Type type)
    {
        var (info, hasTaken) = (Options.GetTypeInfo(type), false);
        if (node is JsonObject fields && spare is JsonObject others)
        {
            foreach (var field in info.Properties)
            {
                if (fields.TryGetPropertyValue(field.Name, out var value))
                {
                    hasTaken |= TakeLost(value, others[field.Name], field.PropertyType);
                }
                else if (HasTwin(fields, field.Name, info) && others.Remove(field.Name, out var lost))
                {
                    fields[field.Name] = lost;
                    hasTaken = true;
                }
            }
        }

        if (node is JsonArray list && spare is JsonArray entries && info.ElementType is { } element)
        {
            for (var i = 0; i < Math.Min(list.Count, entries.Count); i++)
                hasTaken |= IsSameEntry(list[i], entries[i]) && TakeLost(list[i], entries[i], element);
        }

        return hasTaken;
    }

    // Whether a name that the record doesn't have differs in two letters at most: another version's fields have names of their own.
    private static bool HasTwin(JsonObject fields, string name, JsonTypeInfo info) => fields.Any(field =>
        info.Properties.All(known => known.Name != field.Key)
        && field.Key.Zip(name).Count(letters => letters.First == letters.Second) >= Math.Max(field.Key.Length, name.Length) - 2);

    private static JsonNode? Parse(string? text)
    {
        try
        {
            return IsEmpty(text) ? null : JsonNode.Parse(text!, documentOptions: new() { AllowDuplicateProperties = false });
        }
        catch (JsonException)
        {
            return null;
        }
    }

    // A path such as $.SlotsStats[2].Spins. False when nothing is there to replace.
    private static bool Replace(JsonNode root, JsonNode? spare, string? path, ref bool isOlder)
    {
        var steps = (path ?? "$").Split(['.', '[', ']'], StringSplitOptions.RemoveEmptyEntries)[1..];
        JsonNode? parent = null, spareParent = null;
        var (node, last) = ((JsonNode?)root, "");
        foreach (var step in steps)
        {
            (parent, spareParent, last) = (node, spare, step);
            (node, spare) = (Child(node, step), Child(spare, step));
            if (parent is JsonArray && !IsSameEntry(node, spare))
                spare = null;
        }

        if (parent is JsonArray entries)
            entries.RemoveAt(int.Parse(last, CultureInfo.InvariantCulture));
        if (parent is not JsonObject fields)
            return parent is JsonArray;
        if (!fields.Remove(last))
            return false;
        if (spare is null)
            return true;
        ((JsonObject)spareParent!).Remove(last); // tried once
        fields[last] = spare;
        return isOlder = true;
    }

    private static JsonNode? Child(JsonNode? parent, string step) => parent switch
    {
        JsonObject record => record[step],
        JsonArray list when int.TryParse(step, CultureInfo.InvariantCulture, out var place) && place < list.Count => list[place],
        _ => null,
    };

    // Lists may have changed since the copy was made: all texts, ids among them, must be the same.
    private static bool IsSameEntry(JsonNode? entry, JsonNode? spare) =>
        entry is JsonObject fields && spare is JsonObject others && fields.All(field =>
            field.Value?.GetValueKind() != JsonValueKind.String || others[field.Key]?.GetValueKind() != JsonValueKind.String
            || JsonNode.DeepEquals(field.Value, others[field.Key]));

    private static void LeaveOutNothing(JsonTypeInfo info)
    {
        if (info.Kind == JsonTypeInfoKind.Enumerable && info.ElementType is { IsValueType: false })
            info.OnDeserialized = Compact;

        static void Compact(object read)
        {
            if (read is not IList { IsFixedSize: false } list)
                return;
            for (var i = list.Count - 1; i >= 0; i--)
            {
                if (list[i] is null)
                    list.RemoveAt(i);
            }
        }
    }

    private static void UseFields(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object)
            return;

        info.Properties.Clear();
        foreach (var field in Fields(info.Type))
        {
            var property = info.CreateJsonPropertyInfo(field.FieldType, field.Name);
            property.Get = field.GetValue;
            property.Set = (record, value) =>
            {
                if (value is not null || CanTakeNone(field, record))
                    field.SetValue(record, value);
            };
            info.Properties.Add(property);
        }

        if (info.CreateObject is null && !info.Type.IsAbstract) // a constructor that is not public
            info.CreateObject = () => Activator.CreateInstance(info.Type, nonPublic: true)!;
    }

    // A list that must be there keeps what the constructor gave it, whatever the text says.
    private static bool CanTakeNone(FieldInfo field, object record) =>
        field.GetValue(record) is null || new NullabilityInfoContext().Create(field).WriteState == NullabilityState.Nullable;

    private static IEnumerable<FieldInfo> Fields(Type? type) =>
        type is null || type == typeof(object)
            ? []
            : Fields(type.BaseType).Concat(type.GetFields(Own)
                .Where(field => !field.IsInitOnly && (field.IsPublic || field.IsDefined(typeof(SavedAttribute))))
                .Where(field => !typeof(IDictionary).IsAssignableFrom(field.FieldType) && field.FieldType != typeof(DateTime))
                .OrderBy(field => field.MetadataToken)); // the order of declaration

    private sealed class FiniteFloat : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(float.IsFinite(value) ? value : 0);
    }

    private sealed class FiniteDouble : JsonConverter<double>
    {
        public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDouble();

        public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(double.IsFinite(value) ? value : 0);
    }
}
