/*
 * Carries the free spins from the stored debt to the jackpot. Process, run by OnEnter, either
 * calls Start, which shows two windows and builds run, or pins the wilds of the spin just played;
 * when run has no spins left, End pays and shows the jackpot. GetPrototype takes outcomes from run
 * while spins are left. End clears IsActive, and the OnExit that follows takes the display down
 * and tells the engine. Resume goes straight to Start for spins owed from before.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// Free spins in which wilds stay: their number decides the share of the machine's jackpot. They come when all items are full.
/// What they bring is stored before they begin; those that were left come again when the machine opens.
/// </summary>
public sealed class AphroditeFeatureGame : WinCountingFeature
{
    private const float BetweenWilds = 0.2f;
    private const float BeforeJackpot = 1;

    private AphroditeCollectingVo dataSave = null!;
    private AphroditeFeatureGameData aphroditeData = null!;
    private AphroditeSpins? run;
    /// <summary>
    /// How many cells of run have been pinned; it lasts from spin to spin and starts at 0 with a
    /// new run.
    /// </summary>
    private int shown;

    public required JackpotCounterComponent JackpotCounter { get; init; }
    public required TextHelper ReminingSpinstext { get; init; }

    /// <summary>With that text.</summary>
    public required SceneObject SpinsInfo { get; init; }
    public required AphroditeStartWindow StartWindow { get; init; }
    public required AphroditePickOneWindow AphroditePickOneWindow { get; init; }
    public required AphroditeJackpotPopup AphroditeJackpotPopup { get; init; }
    public required AphroditeJackpotListInfo JackpotListInfo { get; init; }

    /// <summary>Free spins that weren't played to their end.</summary>
    public override bool IsOwing => dataSave.OwedSpins is not null;

    private string SlotId => engine.SlotsDefinition._SlotId;

    private int Wild => engine.SlotData.SymbolPayTables!.Find(table => table.IsType(ESymbolType.Wild))!.ItemType;

    public override void OnInit()
    {
        base.OnInit();
        dataSave = AphroditeItems.Find(SlotId);
        aphroditeData = (AphroditeFeatureGameData)engine.SlotData.FeatureGameData;
        JackpotCounter.SetJackpotId(JackpotManazer.JackpotAphrodite, SlotId, AphroditePrizes.GetMaxBet(SlotId));
    }

    /// <summary>
    /// Needs owed spins, so IsOwing has to hold.
    /// </summary>
    public override IEnumerator<Wait> Resume() => Start(dataSave.OwedSpins!);

    public override WinPrototypeVo? GetPrototype() => run is { Spins: > 0 } ? run.Next(World.Current.Random) : null;

    public override void OnEnter()
    {
        base.OnEnter();
        // True for a spin of the feature itself, and for the ordinary spin after which free spins
        // are owed.
        if (IsActive || dataSave.OwedSpins is not null)
            engine.Coroutines.Run(Process());
        else
            CanContinue = true;
    }

    public override void OnExit()
    {
        base.OnExit();
        // While the feature goes on IsActive holds it up, and without a run there is nothing to
        // take down.
        if (IsActive || run is null)
            return;
        run = null;
        SpinsInfo.Active = JackpotListInfo.Object.Active = false;
        Unpin();
        engine.IsFeatureSpin = false; // before the claim: the spin that came first may have won
        engine.CanProccessWinState = true;
        engine.OnFeatureEnd.Dispatch();
    }

    /// <summary>All numbers of free spins that may be won.</summary>
    public List<int> GetAllSpinsMerged() => [.. aphroditeData.JackpotInfos.SelectMany(tier => tier.SpinsCount).Distinct()];

    private IEnumerator<Wait> Process()
    {
        // The first pass starts the feature, later ones show what has landed. Either way run is
        // set afterwards.
        yield return Wait.For(engine.Coroutines.Run(IsActive ? ShowWilds() : Start(dataSave.OwedSpins!)));
        if (run!.Spins == 0)
            yield return Wait.For(engine.Coroutines.Run(End()));
        CanContinue = true;
    }

    private IEnumerator<Wait> Start(AphroditeCollectingVo.FreeSpins owed)
    {
        yield return Wait.While(() => EffectHelper.Instance is { IsFlying: true }); // the last bar's coins would fly over the window
        StartWindow.Show();
        yield return Wait.For(engine.Coroutines.Run(WaitFor(StartWindow)));
        // Tiers with 5 and 7, and with 7 and 10 spins give 5, 7, 10. The owed number has to be
        // among them: the window takes it by its index, and -1 would throw.
        var spins = GetAllSpinsMerged();
        AphroditePickOneWindow.Init(spins.IndexOf(owed.Spins), spins);
        AphroditePickOneWindow.Show();
        yield return Wait.For(engine.Coroutines.Run(WaitFor(AphroditePickOneWindow)));
        (run, shown) = (new(engine.SlotData, Wild, owed), 0);
        IsActive = engine.IsFeatureSpin = true;
        engine.CanProccessWinState = false;
        SpinsInfo.Active = JackpotListInfo.Object.Active = true;
        JackpotListInfo.Init(aphroditeData.JackpotInfos, SlotId);
        ReminingSpinstext.SetNumber(run.Spins);
        engine.OnFeatureStart.Dispatch();
    }

    /// <summary>Those that have landed stay.</summary>
    private IEnumerator<Wait> ShowWilds()
    {
        ReminingSpinstext.SetNumber(run!.Spins);
        // Goes on where the last spin stopped: with 2 shown and 4 cells it pins cells 2 and 3, and
        // the list is told of 3, then 4 wilds.
        for (; shown < run.Cells.Count; shown++)
        {
            Pin(run.Cells[shown], Wild);
            yield return Wait.Seconds(BetweenWilds);
            JackpotListInfo.Refresh(shown + 1);
        }
    }

    private IEnumerator<Wait> End()
    {
        // Paid before the pause, and handed to the window before Show, which reads the sum. A
        // window destroyed unclaimed puts the sum on the balance itself.
        AphroditeJackpotPopup.SetJackpot(AphroditePrizes.PayJackpot(dataSave, aphroditeData.JackpotInfos));
        yield return Wait.Seconds(BeforeJackpot);
        AphroditeJackpotPopup.Show();
        yield return Wait.For(engine.Coroutines.Run(WaitFor(AphroditeJackpotPopup)));
        IsActive = false;
    }
}
