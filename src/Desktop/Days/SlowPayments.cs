/*
 * Passes each dialog on to the wrapped one, but holds back the yes to about one purchase in four
 * for 1 to 60 seconds; refusals and adverts go through undelayed.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Desktop.Days;

/// <summary>A store whose payments sometimes take so long that the game no longer waits for them.</summary>
internal sealed class SlowPayments(IStandInDialogs dialogs, RandomSource chance) : IStandInDialogs
{
    private const int OneIn = 4;
    private const float LongestSeconds = 60;

    public void ConfirmPurchase(StoreProduct product, string payload, Action<bool> answer)
    {
        // Drawn before the answer is known, so a refused purchase uses up a draw too.
        var isSlow = chance.Int(0, OneIn) == 0;
        dialogs.ConfirmPurchase(product, payload, buys =>
        {
            if (buys && isSlow)
                CallBackManager.Instance.AddCallBack(chance.Float(1, LongestSeconds), () => answer(true));
            else
                answer(buys);
        });
    }

    public void ShowAdvert(AdvertKind kind, string placement, Action<AdvertEvent> happened) => dialogs.ShowAdvert(kind, placement, happened);
}
