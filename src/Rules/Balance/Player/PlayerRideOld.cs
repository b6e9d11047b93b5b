namespace Velmarin.Rules.Balance;

/// <summary>When the loose brain steers the spins, and at which levels a new player gets a scripted win.</summary>
public class PlayerRideOld
{
    /// <summary>Times the level's maximum bet.</summary>
    public int LOOSE_BRAIN_ON_MULTIPLIER = 20;
    public int LOOSE_BRAIN_OFF_MULTIPLIER = 5;
    public int LOOSE_BRAIN_OFF_SPINS_AFTER_PURCHASE = 200;
    public int LOOSE_BRAIN_OFF_UNTIL_LEVEL = 30;
    public List<int> BIGWIN_LEVELS = [3];
    public List<int> MEGAWIN_LEVELS = [5];
    public List<int> FEATURE_GAME_LEVELS = [7];

    public virtual PlayerRideOld Init() => this;
}
