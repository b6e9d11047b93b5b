/*
 * Lists the experience needed for levels 1 to 30, scaled by ECO_MULTIPLIER on first use and then
 * kept.
 */
namespace Velmarin.Rules.Balance;

// The first levels follow no curve.
public partial class Economy
{
    private List<LevelExpDefinition>? levelExperience;

    public virtual List<LevelExpDefinition> GetLevelExperienceOverrideList(bool forceRegen = false)
    {
        // The same list goes to every caller until forceRegen asks for a new one, which then also
        // takes up a changed ECO_MULTIPLIER.
        if (levelExperience is not null && !forceRegen)
            return levelExperience;
        List<LevelExpDefinition> rows =
        [
            new(1, 250), new(2, 500), new(3, 1_000), new(4, 1_500), new(5, 2_000),
            new(6, 3_000), new(7, 6_000), new(8, 10_000), new(9, 15_000), new(10, 20_000),
            new(11, 25_000), new(12, 30_000), new(13, 50_000), new(14, 100_000), new(15, 150_000),
            new(16, 160_000), new(17, 170_000), new(18, 190_000), new(19, 250_000), new(20, 260_000),
            new(21, 280_000), new(22, 320_000), new(23, 420_000), new(24, 440_000), new(25, 470_000),
            new(26, 520_000), new(27, 580_000), new(28, 650_000), new(29, 750_000), new(30, 800_000),
        ];
        // Level 1 thus needs 250 * 100 = 25,000 experience; the level numbers stay unscaled.
        return levelExperience = rows.ConvertAll(row => row with { ExperienceNeeded = row.ExperienceNeeded * ECO_MULTIPLIER });
    }
}
