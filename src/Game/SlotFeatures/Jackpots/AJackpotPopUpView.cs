using System.Globalization;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The wheel that a full jackpot opens. Its field pays as soon as it stands; a window then tells what came.</summary>
public abstract class AJackpotPopUpView : ScreenView
{
    /// <summary>Of the blurred machine behind the jackpots' windows.</summary>
    public const uint Tint = 0x5A3838CE;
    private const string Music = "jackpot-wheel";
    private const int Fields = 24;
    private const int Turns = 6;
    private const float SecondsPerDegree = 0.008f; // it creeps over its last fields, but nobody waits half a minute
    private const float IntroSeconds = 1;
    private const float BeforeWin = 2.5f;

    private SizzlingJackpotCollectingVo record = null!;
    private JackpotPrize prize;

    public required SceneObject Panel { get; init; }

    /// <summary>Lights the won field.</summary>
    public required SceneObject WinAnimation { get; init; }
    public required Button SpinButton { get; init; }
    public required JackpotWheel _WheelEngine { get; init; }

    /// <summary>The fields' texts, by rising id.</summary>
    public required Label[] _JackpotItemOnWheel { get; init; }

    /// <summary>Coins and free spins: the wheel has paid them.</summary>
    public Signal<long, int> OnSpinCompleted { get; } = new();

    public override string? OpeningSound => null; // its music comes

    /// <summary>Whose wheel it is.</summary>
    protected abstract int Jackpot { get; }

    /// <summary>The wheel that the machine owes. Its bet stays, whatever the player bets now.</summary>
    public void SetParams(SizzlingJackpotCollectingVo record)
    {
        this.record = record;
        JackpotManazer.Instance.Pause();
        _WheelEngine.BodyWheel.LocalAngle = 0;
        WinAnimation.Active = false;
        SetSettings();
        for (var i = 0; i < Fields; i++)
            _JackpotItemOnWheel[i].Text = GetText(_WheelEngine._DefitionList[i]);
        SpinButton.Object.Active = true;
        SpinButton.Interactable = false; // until the wheel is there
        Invoke(Unlock, IntroSeconds);
    }

    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal: false, Tint);

    public override void FadeIn()
    {
        base.FadeIn();
        SoundModelNew.Instance?.Play(Music);
    }

    public override void FadeOut()
    {
        CancelInvoke(Unlock);
        CancelInvoke(ShowWin);
        JackpotManazer.Instance.Continue();
        base.FadeOut();
    }

    /// <summary>The window of the win closes it.</summary>
    public override bool CanClose() => false;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        SpinButton.OnClick(this, SpinButtonClick);
        _WheelEngine._SIGNAL_COMPLETED.Add(SpinCompleted);
    }

    protected virtual void SetSettings()
    {
        // The ids fall clockwise from the top.
        _WheelEngine.SetSettings([Fields, .. Enumerable.Range(1, Fields - 1)], Turns, SecondsPerDegree, Ease.OutQuint);
        (_WheelEngine.ShiftCount, _WheelEngine.CheckMinimalSpeedWheel) = (true, true);
        var won = record.Jackpots.Find(item => item.JackpotId == JackpotSymbols.Ids[Jackpot])?.TotalCollectedCount ?? int.MaxValue;
        _WheelEngine._DefitionList = JackpotWheelPrizes.GetFields(AllDefinitions.JackpotSlot, Jackpot, isFirst: won < 2);
    }

    protected virtual void StartSpin()
    {
        SpinButton.Interactable = false;
        SpinButton.Object.Active = false;
        _WheelEngine.SettledId = record.OwedWheelField;
        _WheelEngine.Spin();
        JackpotWheelPrizes.Settle(record, GetField(_WheelEngine.SelectedId)); // who ends the game now finds the same field
    }

    protected virtual void SpinCompleted(int id)
    {
        prize = JackpotWheelPrizes.Pay(record, GetField(id));
        WinAnimation.LocalAngle = Angles.To180(_WheelEngine.BodyWheel.LocalAngle + 360f / Fields * _WheelEngine._Ids.IndexOf(id)); // the wheel stands anywhere in its field
        WinAnimation.Active = true;
        AnalyticsWrapper.TrackJackpotWon(ScreenHolder.GetPathId(GetType()), prize.JackpotId ?? (prize.FreeSpins > 0 ? "free_games" : "price"), prize.Coins, prize.FreeSpins, record.SlotId!);
        Invoke(ShowWin, BeforeWin);
        OnSpinCompleted.Dispatch(prize.Coins, prize.FreeSpins);
    }

    private void Unlock() => SpinButton.Interactable = true;

    // A second press in the same frame finds the wheel turning.
    private void SpinButtonClick()
    {
        if (SpinButton.Interactable && !_WheelEngine.IsSpining())
            StartSpin();
    }

    private void ShowWin()
    {
        var screens = ScreenHolder.Instance;
        if (prize.JackpotId is { } jackpot)
        {
            switch (JackpotManazer.Instance.GetJackpotDefinition(jackpot)._JackpotType)
            {
                case JackpotManazer.TYPE_GRAND:
                    screens.ShowScreen<JackpotGrandWinPopUp>(SetUp);
                    break;
                case JackpotManazer.TYPE_MAJOR:
                    screens.ShowScreen<JackpotMajorWinPopUp>(SetUp);
                    break;
                default:
                    screens.ShowScreen<JackpotMinorWinPopUp>(SetUp);
                    break;
            }
        }
        else if (prize.FreeSpins > 0)
        {
            screens.ShowScreen<JackpotFreeGanesWinPopUpView>(view => view.SetParams(prize.Coins, prize.FreeSpins));
        }
        else
        {
            screens.ShowScreen<JackpotCoinsWinPopView>(view => view.SetParams(prize.Coins));
        }

        void SetUp(JackpotWinPopUpView view) => view.SetParams(prize.Coins, prize.JackpotId!);
    }

    private JackpotWheelDefinition GetField(int id) => _WheelEngine._DefitionList.Find(field => field._Id == id)!;

    private string GetText(JackpotWheelDefinition field) => field switch
    {
        { _JackpotId: { } jackpot } => jackpot["Jackpot".Length..].ToUpperInvariant(),
        { _FreeSpin: > 0 } => field._FreeSpin.ToString(CultureInfo.CurrentCulture),
        _ => StringHelper.FormatCurrency((long)(field._BaseCreditsMultiplicator * (double)record.OwedWheelBet), false),
    };
}

[ScreenViewPath("JackpotMinorWheelPopUp")]
public sealed class JackpotMinorWheelPopUpView : AJackpotPopUpView
{
    protected override int Jackpot => JackpotManazer.TYPE_MINOR;
}

[ScreenViewPath("JackpotMajorWheelPopUp")]
public sealed class JackpotMajorWheelPopUpView : AJackpotPopUpView
{
    protected override int Jackpot => JackpotManazer.TYPE_MAJOR;
}

[ScreenViewPath("JackpotGrandWheelPopUp")]
public sealed class JackpotGrantWheelPopUpView : AJackpotPopUpView
{
    protected override int Jackpot => JackpotManazer.TYPE_GRAND;
}
