/*
 * Lists the experience for levels 1 to 30, written in table numbers and multiplied by
 * ECO_MULTIPLIER. The list is built at the first call and then shared by all callers.
 */
namespace Velmarin.Game.Definitions;

// The first levels follow no curve.
public partial class Economy
{
    private List<LevelExpDefinition>? levelExperience;

    public virtual List<LevelExpDefinition> GetLevelExperienceOverrideList(bool forceRegen = false)
    {
        // With forceRegen a new list replaces the kept one; whoever still holds the old list
        // doesn't see the change.
        if (levelExperience is not null && !forceRegen)
            return levelExperience;
        (long Level, long Experience)[] rows =
        [
            (1, 250), (2, 500), (3, 1_000), (4, 1_500), (5, 2_000),
            (6, 3_000), (7, 6_000), (8, 10_000), (9, 15_000), (10, 20_000),
            (11, 25_000), (12, 30_000), (13, 50_000), (14, 100_000), (15, 150_000),
            (16, 160_000), (17, 170_000), (18, 190_000), (19, 250_000), (20, 260_000),
            (21, 280_000), (22, 320_000), (23, 420_000), (24, 440_000), (25, 470_000),
            (26, 520_000), (27, 580_000), (28, 650_000), (29, 750_000), (30, 800_000),
        ];
        return levelExperience = [.. rows.Select(row => new LevelExpDefinition(row.Level, row.Experience * ECO_MULTIPLIER))];
    }
}
