using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>Banknotes fall while what was won flies to the balance, which counts up. It holds nothing up.</summary>
public sealed class CashAnimation : Component
{
    private const float Seconds = 4;
    private const float CountSeconds = 1.6f;

    private float shown;

    public required Label Name { get; init; }
    public required Label Balance { get; init; }
    public required SceneObject Plate { get; init; }
    public required CollectingEffectController Collector { get; init; }

    public void Play(CashoutCurrency currency)
    {
        CancelInvoke(Hide);
        Tweens.Kill(this);
        Object.Active = false; // the notes fall anew
        Object.Active = true;
        Name.Text = currency.Name;
        var cash = currency.Cash;
        shown = 0;
        Tweens.To(() => shown, Write, cash, CountSeconds).Target(this);
        Plate.LocalScale = new(0.6f, 0.6f, 1);
        Plate.ScaleTo(1, 0.35f).Ease(Ease.OutBack).Target(this);
        QelSoundController.PlayMoney();
        Collector._itemDisplayer.Clear();
        Collector.CollectItem(World.Current.EffectRandom.Int(10, 15));
        Invoke(Hide, Seconds);
    }

    private void Write(float value)
    {
        shown = value;
        Balance.Text = CashoutCurrency.FormatMoney(value);
    }

    private void Hide() => Object.Active = false;
}
