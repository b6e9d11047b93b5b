using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Player;

/// <summary>Keeps the device's state: whoever changes it calls <see cref="MarkChanged"/>, and it is written once a second.</summary>
public sealed class GameModel
{
    private const string Key = "GameState";
    private const float REFRESH_SAVE_TIME = 1;

    private float m_saveTime = REFRESH_SAVE_TIME;
    private bool m_canSaveGameState;
    private bool debug_mode;

    public GameModel()
    {
        Init();
        World.Current.EachFrame.Add(SaveInTime);
        World.Current.Ending.Add(Store);
    }

    public static GameModel Instance => World.Current.Get<GameModel>();

    public GameStateVO _GameState { get; private set; } = new();

    /// <summary>The developer's switch was set.</summary>
    public Signal<bool> DEBUG_MODE_CHANGE { get; } = new();

    /// <summary>Reads the stored state. What is damaged of it comes from its copy; a new one begins only when neither holds any.</summary>
    public void Init() => _GameState = SimpleLocalStorage.Get<GameStateVO>(Key) ?? new();

    public void MarkChanged() => m_canSaveGameState = true;

    /// <summary>Writes the state now.</summary>
    public void Store()
    {
        MarkChanged();
        TrySave();
    }

    public void TrySave()
    {
        if (!m_canSaveGameState)
            return;
        SimpleLocalStorage.Set(Key, _GameState);
        m_canSaveGameState = false;
    }

    public bool IsDebugMode() => debug_mode;

    public void SetDebugMode(bool isDebug)
    {
        debug_mode = isDebug;
        DEBUG_MODE_CHANGE.Dispatch(isDebug);
    }

    private void SaveInTime()
    {
        m_saveTime -= (float)World.Current.Clock.Delta;
        if (m_saveTime > 0)
            return;
        m_saveTime = REFRESH_SAVE_TIME;
        TrySave();
    }
}
