namespace Velmarin.Later.Foundation;

/// <summary>Keeps texts by key. One that the service locator knows takes the place of the settings.</summary>
public interface IPersistentService : ServiceLocator.IInitializableService
{
    /// <summary>None when nothing is stored.</summary>
    string? GetString(string key);
    void SetString(string key, string value);
    bool HasKey(string uniqueDataKey);
}

/// <summary>Keeps them among the game's settings.</summary>
public sealed class SettingsPersistenceService : IPersistentService
{
    private static Settings Settings => World.Current.Storage.Settings;

    public string? GetString(string key) => Settings.Text(key);
    public void SetString(string key, string value) => Settings.Set(key, value);
    public bool HasKey(string uniqueDataKey) => Settings.Has(uniqueDataKey);

    public void Init()
    {
    }

    public void RegisterMe() => ServiceLocator.RegisterInstance<IPersistentService>(this);

    public void Unregistered()
    {
    }
}

/// <summary>Records as texts, in the clear or hidden.</summary>
public static class PersistentPrefs
{
    private static SecretSettings Secret => World.Current.Storage.Secret;

    /// <summary>False when nothing readable is stored; a damaged text is kept aside and reported.</summary>
    public static bool Load<T>(string key, Action<T> onLoaded, bool encrypt) => Load(new SettingsPersistenceService(), key, onLoaded, encrypt);

    public static void Save<T>(string key, T data, bool encrypt) => Save(new SettingsPersistenceService(), key, data, encrypt);

    internal static bool Load<T>(IPersistentService service, string key, Action<T> onLoaded, bool encrypt)
    {
        if (!service.HasKey(key) || service.GetString(key) is not { } stored)
            return false;
        var text = encrypt ? Secret.Decrypt(key, stored) : stored;
        if (text is null || SavedJson.Read<T>(text) is not { } data)
        {
            service.SetString(key + ".damaged", stored);
            World.Current.Log.Error("Cannot parse from " + key);
            return false;
        }

        onLoaded(data);
        return true;
    }

    internal static void Save<T>(IPersistentService service, string key, T data, bool encrypt)
    {
        var text = SavedJson.Write(data);
        service.SetString(key, encrypt ? Secret.Encrypt(key, text) : text);
    }
}

/// <summary>A component that stores its own state when the game ends or is minimised.</summary>
public abstract class PersistentComponent<T> : Component
    where T : class
{
    public bool _Persistent;
    public bool Encrypt = true;
    public string _UniqueDataKey = "";

    private IPersistentService? persistentService;

    protected IPersistentService Service => persistentService ??= ServiceLocator.TryGet<IPersistentService>() ?? new SettingsPersistenceService();

    public bool Load() => _Persistent && PersistentPrefs.Load<T>(Service, _UniqueDataKey, OnLoaded, Encrypt);

    public bool Save()
    {
        if (!_Persistent || OnSave() is not { } data)
            return false;
        PersistentPrefs.Save(Service, _UniqueDataKey, data, Encrypt);
        return true;
    }

    protected abstract void OnLoaded(T loadeData);

    /// <summary>None when there is nothing to store.</summary>
    protected abstract T? OnSave();

    protected override void HandleQuit() => Save();

    protected override void HandlePause(bool paused)
    {
        if (paused)
            Save();
    }
}
