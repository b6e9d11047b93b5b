namespace Velmarin.Rules.Foundation;

/// <summary>The channels of <see cref="Messages"/>. The payload decides which register is meant.</summary>
public static class ChannelID
{
    /// <summary>A booster began: IModificator.</summary>
    public const int NEW_MODIFICATOR = 1000;

    /// <summary>A booster ended: IModificator.</summary>
    public const int END_MODIFICATOR = 1001;

    public const int PIGGY_BREAK = 1100;
    public const int NEW_GAME_EVENT = 1101;

    /// <summary>GameEventDefinition.</summary>
    public const int GAME_EVENT_ACTIVATED = 1102;

    // The play button of a mini event's tile, for which the lobby has no place yet: GameEventDefinition.
    public const int PIGGY_DOUBLE_COLLECT = 1150;
    public const int PIGGY_FASTER_FILL = 1151;
    public const int BUILDING_DISCOUNT = 1152;
    public const int GEM_BOOSTER = 1153;
    public const int XP_BOOSTER = 1154;
    public const int BUILDING_PRODUCTION_BOOSTER = 1155;

    /// <summary>A granted purchase: BoughtGameProductVO.</summary>
    public const int IAP_PURCHASE = 1200;
    public const int VIP_TIER_CHANGED = 1201;
    public const int DAILY_TASKS_CHANGED = 1220;
}
