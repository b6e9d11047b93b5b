using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;

namespace Velmarin.Game.SlotFeatures;

/// <summary>A progressive jackpot was won: its sum counts up slowly, and a notice tells of it afterwards.</summary>
public abstract class JackpotWinPopUpView : JackpotPrizeView
{
    private const string Fanfare = "jackpot-won";
    private const float LastBar = 7.27f; // of the fanfare, which is shorter than the count
    private const float CountsAfter = 2.5f;
    private const float CountSeconds = 10;

    private long m_Sum;
    private string m_JackpotId = "";
    private bool isTold;

    public override string? OpeningSound => RewardSounds.Strike; // a fanfare would lower the music that begins with it

    public void SetParams(long winCredits, string jackpotId)
    {
        SetParams(winCredits);
        (m_Sum, m_JackpotId, isTold) = (winCredits, jackpotId, false);
        CoinsText.SetNumberWithAnimation(winCredits, CountSeconds, CountsAfter);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        SoundModelNew.Instance?.Play(Fanfare);
        Invoke(GoOn, LastBar);
    }

    /// <summary>The back key may collect before the sum has counted up.</summary>
    public override void Close()
    {
        base.Close();
        CancelInvoke(GoOn);
        SendNotification();
    }

    protected override void AnimationFinished()
    {
        base.AnimationFinished();
        SendNotification();
    }

    private void GoOn()
    {
        if (SoundModelNew.Instance is { MusicAskedFor.Id: Fanfare } sounds)
            sounds.Play(RewardSounds.Celebration);
    }

    private void SendNotification()
    {
        if (isTold)
            return;
        isTold = true;
        NotificationManager.Instance?.TellWin(m_JackpotId, m_Sum);
    }
}

[ScreenViewPath("JackpotMinorWinPopUp")]
public sealed class JackpotMinorWinPopUp : JackpotWinPopUpView;

[ScreenViewPath("JackpotMajorWinPopUp")]
public sealed class JackpotMajorWinPopUp : JackpotWinPopUpView;

[ScreenViewPath("JackpotGrandWinPopUp")]
public sealed class JackpotGrandWinPopUp : JackpotWinPopUpView;
