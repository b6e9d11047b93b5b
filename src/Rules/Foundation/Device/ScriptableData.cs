namespace Velmarin.Rules.Foundation;

/// <summary>The base of all settings that components take as data.</summary>
public abstract record ScriptableData;

public interface IConfigurable
{
    /// <summary>Answers whether the component took the settings.</summary>
    bool SetConfig(ScriptableData config);
}
