using Velmarin.Rules.Player;

namespace Velmarin.Game.SystemPopups;

/// <summary>
/// Decides when the player may be asked for a rating: some minutes into a session, at most twice in it, and never again
/// after two ratings or ten refusals.
/// </summary>
public sealed class RateUsMediator : Component
{
    private const float FirstPause = 180;
    private const float PauseAfterRefusal = 300;
    private const int MostRatings = 1;
    private const int MostRefusals = 9;
    private const int AsksInSession = 2;

    private double m_RrateSessionTime = FirstPause;
    private bool m_SessionRated;
    private int m_CurrentSessionShowCount;

    /// <summary>None before it is made.</summary>
    public static RateUsMediator? Instance => World.Current.Peek<RateUsMediator>();

    private static UserProfileVo Profile => PlayerProfile.Current;

    /// <summary>Whether the player may be asked now.</summary>
    public bool CanRateUse() =>
        m_RrateSessionTime <= 0 && !m_SessionRated && m_CurrentSessionShowCount < AsksInSession
        && Profile is { RateUsDialogRated: <= MostRatings, RateUsDialogShowCount: <= MostRefusals };

    public void RateClicked()
    {
        m_SessionRated = true;
        Profile.RateUsDialogRated++;
        PlayerProfile.MarkChanged();
    }

    public void NeverClicked()
    {
        m_RrateSessionTime = PauseAfterRefusal;
        m_CurrentSessionShowCount++;
        Profile.RateUsDialogShowCount++;
        PlayerProfile.MarkChanged();
    }

    public void LaterClicked() => NeverClicked();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    protected override void Step()
    {
        base.Step();
        if (m_RrateSessionTime > 0)
            m_RrateSessionTime -= World.Current.Clock.RealDelta;
    }
}
