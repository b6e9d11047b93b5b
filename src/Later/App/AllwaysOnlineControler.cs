using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Rules.Foundation;

namespace Velmarin.Later.App;

/// <summary>Watches over a lasting loss of the connection; when it is back, the popup that told of it closes.</summary>
public sealed class AllwaysOnlineControler
{
    public const float SAVE_ZONE_TIME = 10; // seconds offline before it counts
    private const float RefreshSeconds = 2;
    private const float FirstLimit = 6;

    private bool m_Showed;
    private double m_Time; // 0 = no grace runs

    public static AllwaysOnlineControler Instance => World.Current.Get<AllwaysOnlineControler>();

    public bool IsInicialized { get; private set; }

    private static InternetChecker Checker => InternetChecker.Instance;

    public void Init()
    {
        IsInicialized = true;
        Checker.SignalStatusChanged.Add(ChangeInternetStatus);
        CallBackManager.Instance.AddUpdate(Refresh, RefreshSeconds);
        m_Time = FirstLimit;
    }

    public void ChangeInternetStatus(bool online)
    {
        if (online)
        {
            if (m_Showed)
                HidePopUp();
            m_Time = 0;
        }

        Refresh();
    }

    public void Refresh()
    {
        if (!Checker.FirstCheckingInProgress && !m_Showed && !Checker.IsInternetAvailable)
        {
            var now = World.Current.Clock.Time;
            if (m_Time == 0)
                m_Time = now + SAVE_ZONE_TIME;
            if (now > m_Time)
                m_Showed = true;
        }

        if (Checker.IsInternetAvailable && m_Showed)
            HidePopUp();
    }

    public void ShowPopUp() => m_Showed = true;

    public void HidePopUp()
    {
        m_Showed = false;
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
        m_Time = 0;
    }

    /// <summary>The player asks for another check: until it is done nothing counts as offline.</summary>
    public void TryAgain() => Checker.FirstCheckingInProgress = true;
}
