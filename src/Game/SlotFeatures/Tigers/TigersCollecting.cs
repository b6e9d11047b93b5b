/*
 * Runs the tiger-eye collection of a machine: OnDrawn books an outcome in the eyes, and OnEnter
 * shows the result afterwards. Process plays a new eye's animation first and opens the jackpot
 * window after it, so the two never overlap. The eyes, the TigerEye display and the window's
 * amount all draw on the one tigersData found in OnInit, which has to run first. CanContinue turns
 * true only once there is nothing left to show.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Collects tiger eyes over many spins: the twentieth opens the jackpot that a part of each bet has filled.</summary>
public sealed class TigersCollecting : Collecting
{
    private const float BeforeWindow = 1;
    private const float CountDown = 0.4f;

    private TigersCollectingVo tigersData = null!;
    private TigerEyes eyes = null!;

    public required TigerEyeScript TigerEye { get; init; }
    public required TigersJackpotWindow Window { get; init; }

    /// <summary>A jackpot that wasn't collected.</summary>
    public override bool IsOwing => eyes.IsWon;

    public override void OnInit()
    {
        base.OnInit();
        tigersData = TigerEyes.Find(engine.SlotsDefinition._SlotId);
        eyes = new(tigersData);
        TigerEye.Init(tigersData);
        Window.Init(OnCollectJackpotClicked);
        Window.Object.ToFront();
    }

    /// <summary>
    /// Opens the window without testing eyes.IsWon itself; IsOwing tells whether there is a jackpot
    /// to show.
    /// </summary>
    public override IEnumerator<Wait> Resume() => ShowJackpot();

    public override WinPrototypeVo? GetPrototype() => TigerEyes.Draw(engine.SlotData, World.Current.Random);

    /// <summary>The free spins of the bonus fill the jackpot, too.</summary>
    public override void OnDrawn(WinPrototypeVo outcome)
    {
        base.OnDrawn(outcome);
        // Grow comes before Add, so the bet of the spin that brings an eye is booked ahead of that
        // eye.
        eyes.Grow(engine.Bet);
        if (HasEye(outcome))
            eyes.Add();
    }

    public override void OnEnter()
    {
        base.OnEnter();
        TigerEye.RefreshJackpot();
        var isNew = HasEye(engine.LastPrototype);
        // A jackpot still uncollected is shown again here, even when this spin brought no eye.
        if (isNew || eyes.IsWon)
            engine.Coroutines.Run(Process(isNew));
        else
            CanContinue = true;
    }

    private static bool HasEye(WinPrototypeVo outcome) => WinMultiplier.Same(outcome.BetWinMultiplier, WinMultiplier.TigerEye);

    private IEnumerator<Wait> Process(bool isNew)
    {
        if (isNew)
            yield return Wait.For(engine.Coroutines.Run(TigerEye.AddTigerEyeWithAnimation()));

        if (eyes.IsWon)
            yield return Wait.For(engine.Coroutines.Run(ShowJackpot()));
        CanContinue = true;
    }

    /// <summary>It holds the machine until it is collected.</summary>
    private IEnumerator<Wait> ShowJackpot()
    {
        engine.RefreshTimeScale(false);
        yield return Wait.Seconds(BeforeWindow);
        Window.Show(tigersData.Jackpot);
        engine.ListaBot.Object.Active = false; // the picture behind the window shows it still
        // The click handler doesn't resume this routine; it goes on once the window reports that
        // it is closed.
        yield return Wait.While(() => Window.IsOpen);
        engine.ListaBot.Object.Active = true;
    }

    private void OnCollectJackpotClicked()
    {
        // Pay hands over the coins that fly to the balance; the display is cleared and the end
        // announced only after that.
        var coins = eyes.Pay();
        var from = TigerEye.JackpotText!.Object.Position;
        EffectHelper.Instance?.FlyToBalance(coins, from);
        if (engine.IsCountingWin)
            engine.ListaBot.RefreshWin(true, CountDown);
        TigerEye.RefreshClear();
        engine.OnCollectingEnd.Dispatch();
    }
}
