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

    /// <summary>Reads what a damaged text still holds: fields and entries of another kind are left out. False when nothing can be read.</summary>
    public static bool TryMend<T>(string text, out T? value)
    {
        value = default;
        try
        {
            var root = JsonNode.Parse(text, documentOptions: new() { AllowDuplicateProperties = false });
            while (true)
            {
                try
                {
                    value = root.Deserialize<T>(Options);
                    return value is not null;
                }
                catch (JsonException error) when (Remove(root, error.Path))
                {
                    // Once more without it.
                }
            }
        }
        catch (JsonException)
        {
            return false;
        }
    }

    // A path such as $.SlotsStats[2].Spins. False when nothing is there to remove.
    private static bool Remove(JsonNode? root, string? path)
    {
        var steps = (path ?? "$").Split(['.', '[', ']'], StringSplitOptions.RemoveEmptyEntries)[1..];
        JsonNode? parent = null;
        var (node, last) = (root, "");
        foreach (var step in steps)
        {
            (parent, last) = (node, step);
            node = parent switch
            {
                JsonObject record => record[step],
                JsonArray list => list[int.Parse(step, CultureInfo.InvariantCulture)],
                _ => null,
            };
        }

        if (parent is JsonArray entries)
            entries.RemoveAt(int.Parse(last, CultureInfo.InvariantCulture));
        return parent is JsonArray || (parent is JsonObject fields && fields.Remove(last));
    }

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
