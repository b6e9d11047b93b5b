namespace Velmarin.Game.Foundation;

/// <summary>Records among the settings, in the clear or among the secret ones.</summary>
public static class PersistentPrefs
{
    /// <summary>False when nothing readable is stored; a damaged text is kept aside and reported.</summary>
    public static bool Load<T>(string key, Action<T> onLoaded, bool encrypt)
    {
        var storage = World.Current.Storage;
        if (!(encrypt ? storage.Secret.Has(key) : storage.Settings.Has(key)))
            return false;
        if ((encrypt ? storage.Secret.Load<T>(key) : storage.Settings.Load<T>(key)) is not { } data)
            return false;
        onLoaded(data);
        return true;
    }

    public static void Save<T>(string key, T data, bool encrypt)
    {
        var storage = World.Current.Storage;
        if (encrypt)
            storage.Secret.Save(key, data);
        else
            storage.Settings.Save(key, data);
    }
}

/// <summary>A component that stores its own state when the game ends or is minimised.</summary>
public abstract class PersistentComponent<T> : Component
    where T : class
{
    public bool _Persistent;
    public bool Encrypt = true;
    public string _UniqueDataKey = "";

    public bool Load() => _Persistent && PersistentPrefs.Load<T>(_UniqueDataKey, OnLoaded, Encrypt);

    public bool Save()
    {
        if (!_Persistent || OnSave() is not { } data)
            return false;
        PersistentPrefs.Save(_UniqueDataKey, data, Encrypt);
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
