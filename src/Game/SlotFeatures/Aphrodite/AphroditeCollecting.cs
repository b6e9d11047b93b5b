/*
 * Runs the collecting part of an ordinary spin. GetPrototype decides whether a symbol drops and
 * keeps it in itemToDrop, OnDrawn books it with any prize, SolveCylinderSetup marks its cell,
 * OnEnter shows the flight to the bar, and OnExit forgets the drop. Feature spins neither draw a
 * drop nor get marked cells. CanContinue is set at once when there is nothing to show, otherwise
 * at the end of Process.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Lets symbols to collect fall on the reels that the bet opens, and fills the bars above them. A full bar pays.</summary>
public sealed class AphroditeCollecting : Collecting
{
    private const float BeforeFlight = 0.5f;

    private AphroditeCollectingData dataInfo = null!;
    private AphroditeCollectingVo dataSave = null!;
    private AphroditeItems items = null!;
    private List<long> actualbets = [];
    private DropSymbolInfo? itemToDrop;
    private bool isCompleted; // by the running spin

    /// <summary>Of the present bet; below 0 for one that the level doesn't open.</summary>
    private int actualBetIndex;

    public required List<CollectableItem> CollectableItems { get; init; }

    /// <summary>Lit for each reel that the bet opens.</summary>
    public required List<SceneObject> collectingCylinderIndicator { get; init; }
    public required AphroditeJackpotPopup jackpotPopup { get; init; }

    public override void OnInit()
    {
        base.OnInit();
        var slotId = engine.SlotsDefinition._SlotId;
        // Read once here: a later change of level or coins doesn't alter the list that
        // OnBetChanged searches.
        actualbets = ProfileHelper.GetAcutalBetListWithoutSuperBet(ProfileHelper.GetPlayerLevel(), ProfileHelper.GetSoftCurrency(), slotId);
        dataInfo = (AphroditeCollectingData)engine.SlotData.CollectingData;
        dataSave = AphroditeItems.Find(slotId);
        items = new(dataSave, engine.SlotData);
        OnBetChanged();
        engine.OnBetChanged.Add(OnBetChanged);
        RefreshTopBar();
    }

    public override void OnDeinit()
    {
        engine.OnBetChanged.Remove(OnBetChanged);
        base.OnDeinit();
    }

    public void OnBetChanged()
    {
        // The place of the bet in the list is also the last open reel: index 2 lights reels 0, 1
        // and 2. A bet that isn't in the list gives -1 and lights none.
        actualBetIndex = actualbets.IndexOf(engine.Bet);
        for (var reel = 0; reel < collectingCylinderIndicator.Count; reel++)
            collectingCylinderIndicator[reel].Active = reel <= actualBetIndex;
    }

    public void RefreshTopBar()
    {
        foreach (var item in CollectableItems)
            item.SetProgress(items.GetFill(item.SymbolType), items.Get(item.SymbolType).Completed);
    }

    public override WinPrototypeVo? GetPrototype()
    {
        // Cleared first, as the method may return without a drop and the later steps go by this
        // field.
        itemToDrop = null;
        if (engine.IsFeatureSpin || !items.Drops(actualBetIndex, World.Current.Random) || items.Draw(actualBetIndex, World.Current.Random) is not var (outcome, drop))
            return null;
        itemToDrop = drop;
        return outcome;
    }

    /// <summary>Collects and pays: what follows only tells of it.</summary>
    public override void OnDrawn(WinPrototypeVo outcome)
    {
        base.OnDrawn(outcome);
        if (itemToDrop is not { } drop)
            return;
        // Collect may create the owed spins, so the state before it is noted. Spins that were owed
        // already don't count as completed by this spin.
        var hadSpins = dataSave.OwedSpins is not null;
        // Whatever Collect returns goes to the window; Process takes a sum above 0 as the sign of
        // a full bar.
        jackpotPopup.SetJackpot(AphroditePrizes.Collect(items, drop.SymbolType, engine.Bet, World.Current.Random));
        isCompleted = !hadSpins && dataSave.OwedSpins is not null;
    }

    /// <summary>Marks the symbol to collect, and others in passing; one on a closed reel tells what a higher bet would bring.</summary>
    public override CylinderSetup[] SolveCylinderSetup(CylinderSetup[] setups)
    {
        if (engine.IsFeatureSpin)
            return setups;
        // Decoration draws from EffectRandom, not from the Random that decides drops and prizes.
        var random = World.Current.EffectRandom;
        // With 5 reels and bet index 1, 3 reels are closed; a chance of 0.1 for each makes 0.3 for
        // one marked cell among them. At index -1 all 5 count as closed.
        var (chance, closed) = (dataInfo.ChanceToDisplayPerCylinder, setups.Length - actualBetIndex - 1);
        if (itemToDrop is { } drop)
            Mark(setups[drop.CylinderIndex].FinalItems[drop.DesiredIndexInCylinder]);
        else if (closed > 0 && random.Value() < chance * closed)
            Mark(Any(setups[random.Int(actualBetIndex + 1, setups.Length)].FinalItems));

        // Passing cells are marked whether or not a symbol drops. The last item needs two lucky
        // draws: with a chance of 0.2 it comes to about 0.04.
        foreach (var setup in setups)
        {
            if (random.Value() > chance)
                continue;
            Mark(Any(setup.RotateItems));
            if (random.Value() <= chance)
                Mark(setup.LastItem);
        }

        return setups;

        T Any<T>(List<T> list) => list[random.Int(0, list.Count)];
        // Changes the cell in place, so the array that came in is also the result.
        static void Mark(DefaultCylinder.CylinderItemSetting cell) => cell.ModuleType = ModuleType.Collecting;
    }

    public override void OnEnter()
    {
        base.OnEnter();
        if (itemToDrop is { } drop)
            engine.Coroutines.Run(Process(drop));
        else
            CanContinue = true;
    }

    public override void OnExit()
    {
        base.OnExit();
        (itemToDrop, isCompleted) = (null, false);
    }

    private IEnumerator<Wait> Process(DropSymbolInfo drop)
    {
        var item = CollectableItems.Find(item => item.SymbolType == drop.SymbolType)!;
        // Noted before the window opens, since claiming sets the jackpot back to 0.
        var isFull = jackpotPopup.jackpot > 0;
        var cell = engine.GetValecItemScript(new(drop.CylinderIndex, drop.DesiredIndexInCylinder));
        cell.Animate(0);
        yield return Wait.Seconds(BeforeFlight);
        // A bar that pays is filled to 1 on the screen instead of to the stored value, and is
        // emptied below once the window has closed.
        yield return Wait.For(engine.Coroutines.Run(item.AnimateFill(cell.Object.Position, isFull ? 1 : items.GetFill(drop.SymbolType))));
        cell.ResetAnimation();
        if (isFull)
        {
            engine.RefreshTimeScale(false);
            jackpotPopup.Show();
            engine.ListaBot.Object.Active = false; // the picture behind the window shows it still
            yield return Wait.While(() => jackpotPopup.IsOpen);
            engine.ListaBot.Object.Active = true;
            item.SetProgress(0, true);
        }

        if (isCompleted)
            OnCollectingCompleted();
        CanContinue = true;
    }

    /// <summary>All items were full: they begin anew, and the free spins come.</summary>
    private void OnCollectingCompleted()
    {
        RefreshTopBar();
        engine.OnCollectingEnd.Dispatch();
    }
}
