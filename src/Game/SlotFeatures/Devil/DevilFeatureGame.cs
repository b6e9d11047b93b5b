/*
 * Runs the devil's feature on a slot machine, with DevilDuel holding the lasting state and the
 * components only showing it. OnInit creates the duel, and OnDrawn then starts it or adds the
 * spin's bet. OnEnter follows: an ordinary spin updates the jackpot counter, while a feature spin
 * runs Process and then Fight. Fight opens DevilPlayView until the duel is no longer pending. The
 * view reports back through DevilGameComplete, which settles the duel by Win or Lose and lets the
 * machine continue.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The devil's feature: spins feed his jackpot, his heads on the reels start a duel, and nine won duels pay it.</summary>
public sealed class DevilFeatureGame : FeatureGame
{
    private const float ReopensAfter = 0.5f;

    private readonly List<DefaultCylinderItem> heads = [];
    private DevilDuel duel = null!;

    public required DevilJackpotComponentScript DevilJackpotComponent { get; init; }

    /// <summary>Stands beside the reels.</summary>
    public LifeComponentScript DevilLifeComponent { get; private set; } = null!;
    public required DevilCharacterAnimation DevilCharacterAnimation { get; init; }

    /// <summary>Opens the rules.</summary>
    public required Button DevilButton { get; init; }
    public required DevilFeatureAudioData Sounds { get; init; }

    /// <summary>Coins that a duel has brought, or taken.</summary>
    public Signal<long> OnSettled { get; } = new();

    /// <summary>A duel that isn't decided.</summary>
    public override bool IsOwing => duel.IsPending;

    /// <summary>
    /// The duel must exist before the jackpot and the lives are set, since both read its record.
    /// FirstSet makes lives lost earlier vanish without burning again.
    /// </summary>
    public override void OnInit()
    {
        base.OnInit();
        Audio = Sounds;
        DevilLifeComponent = engine.Object.GetInChildren<LifeComponentScript>(inactiveToo: true)!;
        duel = new(engine.SlotsDefinition._SlotId);
        DevilJackpotComponent.Init(duel.Record.Jackpot);
        DevilLifeComponent.RefreshLife(duel.Record.HPCurrent, FirstSet: true);
        DevilCharacterAnimation.HideFinalFlare();
        DevilCharacterAnimation.HideDevil();
        DevilButton.OnClick(this, OpenInfoPopUp);
    }

    /// <summary>
    /// Takes up an undecided duel at the bet kept in its record. It goes straight to Fight, without
    /// the animation of the heads that Process plays first.
    /// </summary>
    public override IEnumerator<Wait> Resume()
    {
        engine.PlayAt(duel.Record.BankrotBet);
        engine.ListaBot.RefreshBet();
        return Fight();
    }

    /// <summary>A duel begins before it is seen: nobody gets out of it by ending the game.</summary>
    public override void OnDrawn(WinPrototypeVo outcome)
    {
        base.OnDrawn(outcome);
        if (IsFeaturePrototype())
            duel.Start(engine.Bet);
        else
            duel.AddSpin(engine.Bet);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        // On a feature spin this stays false until DevilGameComplete sets it.
        CanContinue = false;
        if (IsFeaturePrototype())
        {
            engine.Coroutines.Run(Process());
            return;
        }

        DevilJackpotComponent.ReportSpin(duel.Record.Jackpot);
        CanContinue = true;
    }

    public override void OnDeinit()
    {
        ScreenHolder.Instance.ClosePopup<DevilPlayView>(); // the duel goes on when the machine opens again
        // The callbacks that unblock input after a duel may not come once the machine's components
        // are destroyed, so the block is lifted here.
        BlockInput(false);
        base.OnDeinit();
    }

    /// <summary>
    /// Looks at the engine's last prototype, not at the outcome given to OnDrawn, so that prototype
    /// must be set before OnDrawn and OnEnter run.
    /// </summary>
    public bool IsFeaturePrototype() => WinMultiplier.Same(engine.LastPrototype.BetWinMultiplier, WinMultiplier.FeatureStart);

    /// <summary>Settles the duel, once.</summary>
    public void DevilGameComplete(bool isWin)
    {
        // A repeated call finds no pending duel and neither pays nor takes again.
        if (!duel.IsPending)
            return;
        // Stays blocked until the animation of the chosen branch ends: the lives or the whole
        // jackpot show after a win, the flight of the coins after a loss.
        BlockInput(true);
        if (isWin)
            Win();
        else
            Lose();
        // The duel view has started its own soundtrack, so the machine's is played again.
        SoundModelNew.Instance?.Play(engine.Audio.SoundtrackMusic.Id);
        CanContinue = true;
    }

    private static void OpenInfoPopUp() => ScreenHolder.Instance.ShowScreen<EnterToDevilView>();

    private void BlockInput(bool isBlocked)
    {
        CanvasScalerCustom.Instance?.DisableMouseEvents(isBlocked);
        ScreenHolder.Instance.DisableBackButton(this, isBlocked);
    }

    private void Win()
    {
        var jackpot = duel.Win();
        OnSettled.Dispatch(jackpot);
        if (jackpot > 0)
            engine.StopAutoSpin();
        SoundModelNew.Instance?.Play(Sounds.DevilHit.Id);
        DevilCharacterAnimation.ShowHitAnimation();
        // When the jackpot is paid the display gets 0, whatever the record holds by then, so that
        // the last life is seen to go out.
        DevilLifeComponent.Set(jackpot > 0 ? 0 : duel.Record.HPCurrent, () =>
        {
            if (jackpot > 0)
                KillDevil(jackpot);
            else
                BlockInput(false);
        });
    }

    private void Lose()
    {
        SoundModelNew.Instance?.Play(Sounds.Hohoho.Id);
        var loss = duel.Lose();
        // A loss is told as a negative sum: 500 taken coins are dispatched as -500.
        OnSettled.Dispatch(-loss.Taken);
        DevilJackpotComponent.ReportBankrot(loss, () => BlockInput(false));
    }

    private void KillDevil(long jackpot)
    {
        SoundModelNew.Instance?.Play(Sounds.DevilKill.Id);
        AnalyticsWrapper.TrackDevilJackpot(jackpot);
        AnalyticsWrapper.TrackSpinEnd("kill_devil");
        engine.ListaBot.Object.Active = false; // the sum stands there, and the machine closes
        DevilJackpotComponent.ShowJackpotAnimation(jackpot, () =>
        {
            BlockInput(false);
            SlotsFactory.ChosenMachine = null;
            ScreenHolder.Instance.CloseAllPopups();
            ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);
        });
    }

    /// <summary>The heads on the reels come alive, then the duel opens.</summary>
    private IEnumerator<Wait> Process()
    {
        engine.RefreshTimeScale(false);
        var head = engine.SlotData.SymbolPayTables!.Find(table => table.IsType(ESymbolType.Scatter))?.ItemType;
        // The list is kept between features, so heads of the previous one must go first.
        heads.Clear();
        foreach (var reel in engine.Cylinders)
        {
            // Item 0 of each reel is passed over, so a head there is not animated.
            for (var i = 1; i < reel._valecItems.Count; i++)
            {
                if (reel._valecItems[i].Type == head)
                    heads.Add(reel._valecItems[i]);
            }
        }

        foreach (var cell in heads)
            cell.Animate(0, 0);
        // With no heads there is nothing to wait for, and heads[^1] would throw.
        if (heads.Count > 0)
            yield return Wait.Seconds(heads[^1].GetAnimationDuration(heads.Count, 0, 0));
        foreach (var cell in heads)
            cell.ResetAnimation();
        yield return Wait.For(engine.Coroutines.Run(Fight()));
    }

    /// <summary>Only its result ends a duel: closed from outside, it opens again while the machine is there.</summary>
    private IEnumerator<Wait> Fight()
    {
        while (duel.IsPending)
        {
            // The duel opens only over the machine itself. With another screen on top the loop
            // looks again every half second.
            if (ScreenHolder.Instance.currentScreenItem?.GetPathId() == ScreenPaths.Machine)
            {
                ScreenHolder.Instance.ShowScreen<DevilPlayView>(view => view.SetParams(this, duel));
                yield return PopupWait.OpenedAndClosed(engine.Coroutines);
            }

            // Without this wait the loop would never yield while another screen is on top. A
            // settled duel skips it and ends the loop at once.
            if (duel.IsPending)
                yield return Wait.Seconds(ReopensAfter);
        }
    }
}
