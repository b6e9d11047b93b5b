using Velmarin.Game.Screens;

namespace Velmarin.Game.Store;

/// <summary>The piggy bank breaks before the eyes of the player who bought it.</summary>
[ScreenViewPath("PiggyCrashPopup")]
public sealed class PigyCrashView : ScreenView
{
    private long m_Credits;
    private int m_index;

    /// <summary>The coins paid, and which piggy it was.</summary>
    public void SetParams(long credits, int index) => (m_Credits, m_index) = (credits, index);
}
