using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// Celebrates the open machine's win: the amount counts up under fireballs, then the player collects. It credits nothing;
/// the engine does that once the window has closed.
/// </summary>
public abstract partial class WinCelebrationView : ScreenView
{
    private const float AutoCollectAfter = 13;
    private const float FadeInSeconds = 0.4f;

    private static readonly Vector3 PanelPlace = new(0, 0, -90);

    private CloseStep m_CanCloseStep;

    // The template sets all of them; all celebrations come from the same builder.
    public SceneObject Panel { get; init; } = null!;
    public override SceneObject Arriving => Panel;

    /// <summary>Swells while it counts.</summary>
    public TextHelper CoinsText { get; init; } = null!;

    /// <summary>Has the whole amount from the start; hidden.</summary>
    public TextHelper CoinsTextFinal { get; init; } = null!;

    /// <summary>The first clip accompanies the counting and shows the skip button, the second one ends it.</summary>
    public AnimationBasic Animations { get; init; } = null!;
    public Button SkipButton { get; init; } = null!;
    public Button CollectButton { get; init; } = null!;
    public Button DoubleButton { get; init; } = null!;
    public Label DoubleButtonText { get; init; } = null!;

    private static MasterEngine Engine => MasterEngine.Instance!;

    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal, Tint);

    public override string? OpeningSound => null;

    public override void Init()
    {
        m_CanCloseStep = CloseStep.SKIP;
        base.Init();
        StartAnimation();
        if (LevelEngineBoss.Instance is { IS_AUTO_TEST_MODE: true })
        {
            CallBackManager.Instance.AddCallBack(2, Skip);
            CallBackManager.Instance.AddCallBack(3.5f, Collect);
        }
        else if (MasterEngine.Instance is { IsAutoSpin: true })
        {
            CallBackManager.Instance.AddCallBack(AutoCollectAfter, Collect);
        }
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.LocalPosition = PanelPlace;
        Panel.PopIn(FadeInSeconds);
    }

    public override void Close()
    {
        CallBackManager.Instance.RemoveCallBack(Collect); // else it would close whatever is open by then
        ParkFireballs();
        EndFallingCoins();
        base.Close();
    }

    public override bool CanClose() => m_CanCloseStep == CloseStep.DONE;

    public override void NavigationBackClicked()
    {
        if (m_CanCloseStep == CloseStep.SKIP)
            Skip();
        else if (m_CanCloseStep == CloseStep.COLLECT)
            Collect();
    }

    /// <summary>Ends the counting with the next frame.</summary>
    public void Skip()
    {
        ButtonClicks.Report(this, nameof(Skip));
        if (LevelEngineBoss.Instance is not { IS_AUTO_TEST_MODE: true })
            CallBackManager.Instance.RemoveCallBack(Collect);
        m_StarTime = double.NegativeInfinity;
    }

    public void Collect()
    {
        SoundModelNew.Instance?.StopAllSfx();
        ButtonClicks.Report(this, nameof(Collect));
        CallBackManager.Instance.RemoveCallBack(Collect);
        m_CanCloseStep = CloseStep.DONE;
        Pay();
        ScreenHolder.Instance.CloseAllPopups();
        OnReward();
    }

    /// <summary>Offers an advert that raises the win.</summary>
    private void Double()
    {
        DoubleButton.Object.Active = false;
        CallBackManager.Instance.RemoveCallBack(Collect);
        AnalyticsWrapper.VideoRewarded(GetType().Name, DoubleFactor);
        AdsController.ShowRewarded(() =>
        {
            Engine.Book.Raise(GetDoubleReward());
            Collect();
        });
    }

    /// <summary>The raised win, in two significant digits.</summary>
    public long GetDoubleReward() => (long)MathHelper.RoundToSignificantDigits(Amount * DoubleFactor, 2);

    /// <summary>0xRRGGBBAA.</summary>
    protected abstract uint Tint { get; }
    protected abstract float DoubleFactor { get; }

    /// <summary>In coins.</summary>
    protected virtual long Amount => Engine.TotalWin;

    /// <summary>An advert may raise it.</summary>
    protected virtual bool CanDouble => AdsController.CanShowAd(EAdType.Rewarded);

    /// <summary>The player collects, and the window is about to close. A spin's win is paid by the engine then.</summary>
    protected virtual void Pay()
    {
    }

    /// <summary>What the win brings in the reward layer.</summary>
    protected abstract void OnReward();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CollectButton.Clicked.Add(Collect);
        SkipButton.Clicked.Add(Skip);
        DoubleButton.OnClick(this, Double);
    }
}
