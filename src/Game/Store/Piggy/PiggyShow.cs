using Velmarin.Game.Cashout;
using Velmarin.Game.Screens;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>Shows how the piggy bank breaks, once nothing covers the screen. Its coins are paid by then.</summary>
public static class PiggyShow
{
    /// <summary>What their pictures are called, from the smallest to the largest.</summary>
    public static readonly string[] Pigs = ["clay", "silver", "gold", "royal"];

    public static void Init() => PiggyBankHelper.SIGNAL_BROKEN.Add(Break);

    private static void Break(long credits, int index)
    {
        CashoutController.Instance.WhenScreenIsFree(() => ScreenHolder.Instance.ShowScreen<PigyCrashView>(view => view.SetParams(credits, index)));
        CashoutController.Instance.AddMissionDayPiggy();
    }
}
