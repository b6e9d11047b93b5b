using Velmarin.Game.Foundation;
using Velmarin.Game.TopBar;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Tells of a full item, or of the share of the jackpot. The player has the coins already: claiming lets them fly.</summary>
public sealed class AphroditeJackpotPopup : FeatureWindows
{
    private const float CountsAfter = 0.5f;
    private const float Unlocks = 1.2f;
    private const float ShownAtOnce = 0.4f;

    public required SceneObject Panel { get; init; }
    public required TextHelper jackpotTextHelper { get; init; }
    public required Button claimButton { get; init; }

    /// <summary>Paid, and not shown on the balance yet.</summary>
    public long jackpot { get; private set; }

    /// <summary>Comes with <see cref="Show"/>.</summary>
    public void SetJackpot(long coins) => jackpot = coins;

    public void Show() => CountUp(Open(Panel, Unlocks), jackpotTextHelper, jackpot, CountsAfter);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        jackpotTextHelper.SetPrefix("$");
        Add(Panel, claimButton, ClaimJackpot);
    }

    protected override void HandleDestroyed()
    {
        if (jackpot > 0) // the machine closes in the middle
            ListaTopScript.Instace?.AddSoftVirutalCurrency(jackpot, ShownAtOnce);
        base.HandleDestroyed();
    }

    private void ClaimJackpot()
    {
        var from = jackpotTextHelper.Object.Position;
        EffectHelper.Instance?.FlyToBalance(jackpot, from);
        jackpot = 0;
    }
}
