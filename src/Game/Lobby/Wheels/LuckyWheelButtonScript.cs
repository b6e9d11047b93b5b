using Velmarin.Game.Foundation;

namespace Velmarin.Game.Lobby;

/// <summary>The button of the free lucky wheel.</summary>
public sealed class LuckyWheelButtonScript : Component
{
    private const string LuckySpinTimerId = "LuckySpinTimerId";

    /// <summary>Seconds to the next free spin, negative once past; -1 without a timer.</summary>
    public static float GetLuckyTimerFloat() => TimeManager.Instance.GetTimerInfoExpireteTimeFormatFloat(LuckySpinTimerId);
}
