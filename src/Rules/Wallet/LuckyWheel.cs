using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

/// <summary>The free turn of the lucky wheel.</summary>
public static class LuckyWheel
{
    private const string LuckySpinTimerId = "LuckySpinTimerId";

    /// <summary>A free spin waits.</summary>
    public static bool IsReady() => !TimeManager.Instance.IsRunning(LuckySpinTimerId);

    /// <summary>After a gift a young player's next machine opens with a bet that suits the new balance.</summary>
    public static void SetBet()
    {
        if (ProfileHelper.GetPlayerLevel() <= AllDefinitions.Onboarding.ONBOARDING_COLLECT)
            GameModel.Instance._GameState.CanAutoSetbetOnStart = true;
    }

    /// <summary>Seconds to the next free spin, negative once past; -1 without a timer.</summary>
    public static float GetLuckyTimerFloat() => TimeManager.Instance.GetTimerInfoExpireteTimeFormatFloat(LuckySpinTimerId);
}
