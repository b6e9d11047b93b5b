using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// The base of bonuses that pay one prize within the spin that starts them. It is settled with that spin's outcome, before the
/// reels run, so that it is paid whatever happens.
/// </summary>
public abstract class PrizeBonus : WinCountingFeature
{
    private const float CountUp = 0.4f;

    private bool isSettled;

    /// <summary>In bets.</summary>
    protected int Prize { get; private set; }

    public override WinPrototypeVo? GetStartPrototype(float multiplier)
    {
        var starts = engine.SlotData.FindOutcomes(WinMultiplier.FeatureStart);
        if (starts.Count == 0)
            return null;
        var start = starts[World.Current.Random.Int(0, starts.Count)];
        Promise(start);
        return start;
    }

    public override void OnEnter()
    {
        base.OnEnter();
        if (IsFeaturePrototype())
            engine.Coroutines.Run(Play());
        else
            CanContinue = true;
    }

    public bool IsFeaturePrototype() => WinMultiplier.Same(engine.LastPrototype.BetWinMultiplier, WinMultiplier.FeatureStart);

    /// <summary>Settles the bonus that an outcome starts; answers its prize in bets.</summary>
    protected abstract int Settle(WinPrototypeVo start);

    /// <summary>Shows it, until the player has collected the prize.</summary>
    protected abstract IEnumerator<Wait> Process();

    private void Promise(WinPrototypeVo start)
    {
        Prize = Settle(start);
        engine.Book.Promise(Prize * engine.Bet);
        isSettled = true;
    }

    private IEnumerator<Wait> Play()
    {
        if (!isSettled)
            Promise(engine.LastPrototype); // a developer has asked for the outcome itself
        isSettled = false;
        engine.RefreshTimeScale(false);
        yield return Wait.For(engine.Coroutines.Run(Process()));
        engine.Book.Promise(0);
        engine.Book.Count(Prize * engine.Bet, Prize);
        engine.ListaBot.RefreshWin(true, CountUp);
        CanContinue = true;
    }
}
