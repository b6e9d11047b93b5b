using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotEngine;

/// <summary>A machine's control strip: win, bet, spin button, gamble, pay table and the free spins that it still owes.</summary>
public sealed partial class ListaBotScript() : TweenOwner(TweensId)
{
    public const string TweensId = "ListaBotTweensId";

    public MasterEngine Engine { get; private set; } = null!;

    public required ImageGraphic _imaBoardWin { get; init; }

    /// <summary>The same board, lit for a strong win.</summary>
    public required ImageGraphic _imaBoardWinLit { get; init; }

    /// <summary>What stands in the board while there is no win.</summary>
    public required ImageGraphic _imaBoardWinMark { get; init; }
    public required TextHelper WinText { get; init; }
    public required SceneObject WiningPanel { get; init; }
    public required Label BetText { get; init; }
    public required WinAnimationManager WinAnimManager { get; init; }
    public required SpinButtonScript SpinButtonScript { get; init; }
    public required BetPlusButtonScript BetPlusButton { get; init; }
    public required Button BetMinusButton { get; init; }
    public required Button BetMax { get; init; }
    public required GambleButtonScript RiskButton { get; init; }
    public required Button InfoButton { get; init; }
    public required SceneObject _freeSpinsHolder { get; init; }
    public required Label _freeSpinsLeftValue { get; init; }

    private string SlotId => Engine.SlotsDefinition._SlotId;

    /// <summary>Binds the bar to a machine, before the machine itself is made ready.</summary>
    public void Init(MasterEngine engine)
    {
        Engine = engine;
        Object.SetParent(engine.Object);
        Object.ToFront();
        TakeLook(engine.WinBoard);
        WinText.SetPrefix("$");
        WinText._clearZero = true;
        ShowWin(0, false, 0);
        RefreshBet();
        SetSkinGold();
        InitFreeSpins();
    }

    /// <summary>With animation the shown number counts to the new one in real time.</summary>
    public void ShowWin(long value, bool withAnimation, float seconds)
    {
        if (withAnimation)
        {
            WinText.SetNumberWithAnimation(value, seconds);
        }
        else
        {
            WinText.StopTweeen();
            WinText.SetNumber(value);
        }

        _imaBoardWinMark.Enabled = value == 0 && WinText._currentNumber == 0;
    }

    public void RefreshWin(bool withAnimation, float seconds) => ShowWin(Engine.CurrentWin, withAnimation, seconds);

    public void SpinButtonState(SpinButtonScript.States state)
    {
        SpinButtonScript.SetState((int)state);
        var canGamble = state == SpinButtonScript.States.Collect;
        RiskButton.SetActiveRiskButton(canGamble);
        if (canGamble)
            RiskButton.SetInteractableRiskButton(true);
        RiskButton.CanBlink = canGamble;
    }

    /// <summary>The info button: what the machine pays.</summary>
    private static void PaytableButtonClick() => ScreenHolder.Instance.ShowScreen(ScreenPaths.PayTable);

    /// <summary>A win is shown; the last one of a strong spin has more to it.</summary>
    public void AnimationWinPlay(int lineNumber, int lineTotal, float totalWinMultiplier)
    {
        if (lineNumber + 1 == lineTotal && totalWinMultiplier >= Rules.Balance.AllDefinitions.Economy.FIRE_WIN_MULTIPLIER_MIN)
            WinAnimManager.PlayBetterAnimation();
        else
            WinAnimManager.PlayNormalAnimation();
    }

    public void AnimationWinStop()
    {
        WiningPanel.LocalScale = Vector3.One;
        WinAnimManager.SetDefaultStates();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        InfoButton.OnClick(this, PaytableButtonClick);
        BetMax.OnClick(_BtnBetMaxClick);
        WinText.SIGNAL_ANIMATION_TEXT_COMPLETED.Add(() => _imaBoardWinMark.Enabled = WinText._currentNumber == 0);
    }

    private void TakeLook(WinBoardLook? look)
    {
        if (look is null)
            return;
        _imaBoardWin.Sprite = look.Board;
        _imaBoardWinLit.Sprite = look.Lit ?? look.Board;
        _imaBoardWinMark.Sprite = look.Mark;
        _imaBoardWinMark.UseNativeSize();
    }
}

/// <summary>A machine's own pictures of the win board.</summary>
public sealed record WinBoardLook(Sprite Board, Sprite? Lit, Sprite? Mark);
