namespace Velmarin.Game.Definitions;

// The first levels follow no curve.
public partial class Economy
{
    private List<LevelExpDefinition>? levelExperience;

    public virtual List<LevelExpDefinition> GetLevelExperienceOverrideList(bool forceRegen = false)
    {
        if (levelExperience is not null && !forceRegen)
            return levelExperience;
        long[] needed =
        [
            250, 500, 1_000, 1_500, 2_000, 3_000, 6_000, 10_000, 15_000, 20_000,
            25_000, 30_000, 50_000, 100_000, 150_000, 160_000, 170_000, 190_000, 250_000, 260_000,
            280_000, 320_000, 420_000, 440_000, 470_000, 520_000, 580_000, 650_000, 750_000, 800_000,
        ];
        return levelExperience = [.. needed.Select((experience, index) => new LevelExpDefinition(index + 1, experience * ECO_MULTIPLIER))];
    }
}
