using Velmarin.Game.Cashout;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>Shows how a bought piggy bank breaks.</summary>
public static class PiggyShow
{
    private const string BreakSound = "82bb8ddb-45ae-4294-83c9-0400bf4827d1";

    public static void Init() => PiggyBankHelper.SIGNAL_BROKEN.Add(Break);

    private static void Break(long credits, int index)
    {
        SoundModelNew.Instance?.Play(BreakSound);
        ScreenHolder.Instance.ShowScreen<PigyCrashView>(view => view.SetParams(credits, index));
        CashoutController.Instance.AddMissionDayPiggy();
    }
}
