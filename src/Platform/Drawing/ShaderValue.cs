namespace Velmarin.Platform;

/// <summary>A shader value's name, looked up once; a string converts to it.</summary>
public readonly record struct ShaderValue(int Id)
{
    // Numbers for names, the same for all worlds and never changed once given: no state of a run.
    // PERF: a plain dictionary of numbers is ready when the program starts, unlike one for any thread or of our own type.
    private static readonly Dictionary<string, int> Known = [];
    private static readonly List<string> Names = ["(no name)"];

    public static implicit operator ShaderValue(string name) => FromName(name);

    public static ShaderValue FromName(string name)
    {
        lock (Known)
        {
            if (!Known.TryGetValue(name, out var id))
            {
                Known[name] = id = Names.Count;
                Names.Add(name);
            }

            return new ShaderValue(id);
        }
    }

    public override string ToString()
    {
        lock (Known)
            return Names[Id];
    }
}
