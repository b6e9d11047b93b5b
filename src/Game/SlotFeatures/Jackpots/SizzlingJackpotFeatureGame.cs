/*
 * Plays the free spins noted in the wheel's prize record, which OnInit finds by the machine's id
 * and which the other methods need. Each entry into the feature runs the Proccess coroutine: it
 * starts the spins if some are left, refreshes the panel while they run, or ends them at zero.
 * UseSpin books each spin on the same record as it starts. CanContinue stays false until the
 * coroutine, with the closing window if there is one, is through.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Plays the free spins that a jackpot wheel has given. They are spins as all others, but free; those left over go on at the next visit.</summary>
public sealed class SizzlingJackpotFeatureGame : FeatureGame
{
    private SizzlingJackpotCollectingVo dataSave = null!;

    public required SizzlingJackpotFGWindowScript FGWindow { get; init; }
    public required FreeSpinUI FreeSpinsPanel { get; init; }

    public override bool IsOwing => dataSave.FreeSpins > 0;

    public override void OnInit()
    {
        base.OnInit();
        dataSave = JackpotWheelPrizes.Find(engine.SlotsDefinition._SlotId);
        FreeSpinsPanel.Object.ToFront();
        FGWindow.Object.ToFront();
        engine.OnSpinStart.Add(UseSpin);
    }

    public override IEnumerator<Wait> Resume()
    {
        StartFeatureGame();
        yield break;
    }

    public override void OnDeinit()
    {
        engine.OnSpinStart.Remove(UseSpin);
        base.OnDeinit();
    }

    public override void OnEnter()
    {
        base.OnEnter();
        CanContinue = false;
        engine.Coroutines.Run(Proccess());
    }

    public void StartFeatureGame()
    {
        // A last bet of 0 means that none is noted, and the bet then stays as it is.
        if (dataSave.LastBet > 0)
            engine.PlayAt(dataSave.LastBet); // the wheel may have waited while the player chose another one
        engine.ListaBot.RefreshBet();
        engine.OnFeatureStart.Dispatch();
        FreeSpinsPanel.SetSpins(dataSave.FreeSpins);
        FreeSpinsPanel.Show();
        IsActive = engine.IsFeatureSpin = true;
    }

    private void UseSpin(MasterEngine.SpinType type)
    {
        // The signal also comes for paid spins, and those must not use up a free one.
        if (IsActive)
            JackpotWheelPrizes.UseFreeSpin(dataSave);
    }

    private IEnumerator<Wait> Proccess()
    {
        engine.RefreshTimeScale(false);
        if (IsActive)
        {
            FreeSpinsPanel.SetSpins(dataSave.FreeSpins);
            // The spin was booked when it started, so the last one is found here as 0 and the
            // closing window follows.
            if (dataSave.FreeSpins <= 0)
                yield return Wait.For(engine.Coroutines.Run(End()));
        }
        else if (dataSave.FreeSpins > 0)
        {
            StartFeatureGame();
        }

        CanContinue = true;
    }

    private IEnumerator<Wait> End()
    {
        FGWindow.ShowFinalWinWindow(engine.CurrentWin);
        engine.ListaBot.Object.Active = false;
        yield return Wait.While(() => FGWindow.IsOpen);
        engine.ListaBot.Object.Active = true;
        FreeSpinsPanel.Hide();
        IsActive = engine.IsFeatureSpin = false; // before the claim: it collects the whole win
        engine.OnFeatureEnd.Dispatch();
    }
}
