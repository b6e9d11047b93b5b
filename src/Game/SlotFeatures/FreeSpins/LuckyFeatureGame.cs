/*
 * Plays free spins from a run that is drawn whole together with the spin that starts them. Draw
 * keeps the run, GetPrototype takes the next spin from it, and ShowWin books what the run's total
 * has gained and pins the new wilds. The wilds stay pinned between spins until OnExit finds the
 * feature no longer active.
 */
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Free spins in which wilds stay where they land; the more of them, the greater the win.</summary>
public sealed class LuckyFeatureGame : FreeSpinsFeature
{
    private const float BetweenWilds = 0.12f;
    private const float CountSeconds = 0.4f;

    private StayingWilds? run;
    /// <summary>
    /// How many of the run's cells are pinned already; kept from spin to spin, so that ShowWin pins
    /// only the new ones.
    /// </summary>
    private int shown;

    /// <summary>Seconds to look at them before the next spin.</summary>
    public float SpecialSymbolDisplayDuration { get; init; } = 0.5f;

    public override int SpinsLeft => run?.Spins ?? 0;

    protected override int BonusSymbol => Data.BonusSymbolType;

    private LuckyFeatureGameData Data => (LuckyFeatureGameData)engine.SlotData.FeatureGameData;

    public override WinPrototypeVo? GetPrototype() => SpinsLeft > 0 ? run!.Next(World.Current.Random) : null;

    public override void OnExit()
    {
        base.OnExit();
        if (IsActive || shown == 0)
            return;
        shown = 0;
        Unpin();
    }

    protected override WinPrototypeVo? Draw(float multiplier)
    {
        run = StayingWilds.Start(engine.SlotData, multiplier, World.Current.Random, out var start);
        return start;
    }

    protected override long CountRest() => run is null ? 0 : Coins(run.FinalWin) - engine.CurrentWin;

    protected override IEnumerator<Wait> ShowWin()
    {
        var (before, won) = (engine.CurrentWin, Coins(run!.Win));
        engine.Book.Promise(Coins(run.FinalWin) - won); // the wilds take its place
        // Win is a running total, so only the gain is counted: at a bet of 100, a Win of 2.5 after
        // 100 coins adds 250 - 100 = 150.
        engine.Book.Count(won - before, (float)run.Win - engine.TotalWinMultiplier);
        for (; shown < run.Cells.Count; shown++)
        {
            Pin(run.Cells[shown], Data.WildSymbolType);
            yield return Wait.Seconds(BetweenWilds);
        }

        if (won > before)
        {
            engine.ListaBot.ShowWin(won, true, CountSeconds);
            engine.ListaBot.AnimationWinPlay(0, 1, engine.TotalWinMultiplier);
        }

        yield return Wait.Seconds(SpecialSymbolDisplayDuration);
        engine.ListaBot.AnimationWinStop();
    }

    /// <summary>
    /// The cast drops fractions of a coin: 1.25 bets of 50 give 62.
    /// </summary>
    private long Coins(double bets) => (long)(bets * engine.Bet);
}
