namespace Velmarin.Rules.Cashout;

/// <summary>The reward layer's own settings.</summary>
public sealed class QelDataManager
{
    private const string SoundKey = "SOUND";

    public static QelDataManager Instance => World.Current.Get<QelDataManager>();

    public bool IsSound
    {
        get => World.Current.Storage.Settings.Int(SoundKey, otherwise: 1) != 0;
        set => World.Current.Storage.Settings.Set(SoundKey, value ? 1 : 0);
    }
}
