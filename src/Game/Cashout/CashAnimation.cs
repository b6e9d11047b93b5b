/*
 * Shows a payout as one timed run, which Play can start anew while an earlier one is still going.
 * Tweens bring the head in and count the balance up; two delayed calls end the run, Leave for the
 * head and Hide for the whole object.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>Banknotes fall while what was won flies to the balance, which counts up. It holds nothing up.</summary>
public sealed class CashAnimation : Component
{
    private const float Seconds = 6; // until the last note has fallen
    private const float HeadSeconds = 4.2f;
    private const float AboveScreen = 80;
    private const float CountSeconds = 1.6f;

    private float shown;

    public required Label Name { get; init; }
    public required Label Balance { get; init; }

    /// <summary>Comes from above and leaves again.</summary>
    public required SceneObject Head { get; init; }
    public required ImageGraphic Card { get; init; }
    public required Sprite PaypalCard { get; init; }
    public required Sprite AmazonCard { get; init; }
    public required CollectingEffectController Collector { get; init; }

    public void Play(CashoutCurrency currency)
    {
        // Calls left from an earlier run would cut this one short: played again after 2 seconds,
        // the old Hide would come 4 seconds in instead of 6.
        CancelInvoke(Leave);
        CancelInvoke(Hide);
        Tweens.Kill(this);
        Object.Active = false; // the notes fall anew
        Object.Active = true;
        Name.Text = currency.Name;
        var cash = currency.Cash;
        // The count starts at zero each time and ends at the whole balance, not at the win alone.
        shown = 0;
        Tweens.To(() => shown, Write, cash, CountSeconds).Target(this);
        Card.Sprite = currency == CashoutCurrency.PayPal ? PaypalCard : AmazonCard;
        Head.LocalPosition = new(0, AboveScreen, 0);
        Head.LocalYTo(0, 0.35f).Ease(Ease.OutBack).Target(this);
        QelSoundController.PlayMoney();
        Collector._itemDisplayer.Clear();
        Collector.CollectItem(World.Current.EffectRandom.Int(10, 15));
        Invoke(Leave, HeadSeconds);
        Invoke(Hide, Seconds);
    }

    private void Write(float value)
    {
        shown = value;
        Balance.Text = CashoutCurrency.FormatMoney(value);
    }

    /// <summary>
    /// Begins at 4.2 seconds and takes 0.25, so the head is out before Hide comes at 6.
    /// </summary>
    private void Leave() => Head.LocalYTo(AboveScreen, 0.25f).Ease(Ease.InQuad).Target(this);

    private void Hide() => Object.Active = false;
}
