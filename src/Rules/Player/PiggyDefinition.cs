/*
 * Carries the settings of one fill level, which are accepted unchecked by the constructor or field
 * by field, so IsDefinedCorrectly has to be asked afterwards.
 */
namespace Velmarin.Rules.Player;

/// <summary>One fill level of the piggy bank. Amounts are in units of the player level's value.</summary>
public sealed class PiggyDefinition
{
    public string? GameProductId;
    public int PiggyLevel;
    public long StartCredits;
    public long CapCredits;
    public float StartPercent;
    public float CapPercent;
    public int TimeToLevelUpAfterCapSecs;

    public PiggyDefinition()
    {
    }

    public PiggyDefinition(
        string gameProductId, int piggyLevel, long startCredits, long capCredits, float startPercent, float capPercent, int timeToLevelUpAfterCapSecs)
    {
        GameProductId = gameProductId;
        PiggyLevel = piggyLevel;
        StartCredits = startCredits;
        CapCredits = capCredits;
        StartPercent = startPercent;
        CapPercent = capPercent;
        TimeToLevelUpAfterCapSecs = timeToLevelUpAfterCapSecs;
    }

    /// <summary>
    /// Fails for an object fresh from the empty constructor, whose id is null. A start of 0 with a
    /// cap of 100 passes, 100 with 100 doesn't; percents and time aren't looked at.
    /// </summary>
    public bool IsDefinedCorrectly() => !string.IsNullOrEmpty(GameProductId) && PiggyLevel > 0 && CapCredits > 0 && StartCredits < CapCredits;
}
