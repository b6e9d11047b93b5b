using System.Collections.Concurrent;

namespace Velmarin.Platform;

/// <summary>A shader value's name, looked up once; a string converts to it.</summary>
public readonly record struct ShaderValue(int Id)
{
    // Numbers for names, the same for all worlds and never changed once given: no state of a run.
    private static readonly ConcurrentDictionary<string, ShaderValue> Known = new();
    private static readonly ConcurrentDictionary<int, string> Names = new();

    public static implicit operator ShaderValue(string name) => FromName(name);

    public static ShaderValue FromName(string name)
    {
        if (Known.TryGetValue(name, out var value))
            return value;
        lock (Names)
        {
            if (Known.TryGetValue(name, out value))
                return value;
            value = new ShaderValue(Known.Count + 1);
            Names[value.Id] = name;
            Known[name] = value;
            return value;
        }
    }

    public override string ToString() => Names.GetValueOrDefault(Id, "(no name)");
}
