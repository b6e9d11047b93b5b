using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// The base of free spins that bonus symbols start: a window tells their number, another one at the end the whole win. All
/// that they bring is drawn with the spin that starts them, so that it is paid whatever happens.
/// </summary>
public abstract class FreeSpinsFeature : WinCountingFeature
{
    public required FreeSpinsPopup FeaturePopup { get; init; }
    public required FreeSpinUI FreeSpinScript { get; init; }

    /// <summary>Free spins that haven't begun.</summary>
    public abstract int SpinsLeft { get; }

    /// <summary>Starts the free spins.</summary>
    protected abstract int BonusSymbol { get; }

    public override void OnInit()
    {
        base.OnInit();
        FreeSpinScript.Object.ToFront();
        FeaturePopup.Object.ToFront();
    }

    /// <summary>None, and no free spins, when no stored outcome starts what was drawn.</summary>
    public override WinPrototypeVo? GetStartPrototype(float multiplier)
    {
        var start = Draw(multiplier);
        engine.Book.Promise(CountRest());
        return start;
    }

    public override void OnEnter()
    {
        base.OnEnter();
        if (IsActive)
            engine.Coroutines.Run(PlaySpin());
        else if (SpinsLeft > 0)
            engine.Coroutines.Run(Begin());
        else
            CanContinue = true;
    }

    public override void OnExit()
    {
        base.OnExit();
        if (IsActive || !engine.IsFeatureSpin)
            return;
        FreeSpinScript.Hide();
        engine.IsFeatureSpin = false; // before the claim: it collects the whole win
        engine.CanProccessWinState = true;
        engine.OnFeatureEnd.Dispatch();
    }

    /// <summary>Draws the free spins and the outcome that starts them.</summary>
    protected abstract WinPrototypeVo? Draw(float multiplier);

    /// <summary>In coins: what the spins left will bring.</summary>
    protected abstract long CountRest();

    /// <summary>Adds what the running spin has brought, and shows it.</summary>
    protected abstract IEnumerator<Wait> ShowWin();

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.For(engine.Coroutines.Run(ShowStart(BonusSymbol, FeaturePopup, () => FeaturePopup.ShowStart(SpinsLeft))));
        FreeSpinScript.Show();
        FreeSpinScript.SetSpins(SpinsLeft);
        IsActive = engine.IsFeatureSpin = true;
        engine.CanProccessWinState = false;
        engine.OnFeatureStart.Dispatch();
        CanContinue = true;
    }

    private IEnumerator<Wait> PlaySpin()
    {
        FreeSpinScript.SetSpins(SpinsLeft);
        yield return Wait.For(engine.Coroutines.Run(ShowWin()));
        if (SpinsLeft == 0)
        {
            FeaturePopup.ShowFinal(engine.CurrentWin);
            yield return Wait.For(engine.Coroutines.Run(WaitFor(FeaturePopup)));
            IsActive = false;
        }

        CanContinue = true;
    }
}
