namespace Velmarin.Game.Sounds;

/// <summary>Sounds that the reward popups share.</summary>
public static class RewardSounds
{
    /// <summary>Music for as long as a great sum is shown.</summary>
    public const string Celebration = "big-win";

    /// <summary>A hit for the greatest moments, while their music is still coming in.</summary>
    public const string Strike = "strike";
    public const string NewLevel = "level-up";
    public const string NewMachine = "unlock";

    /// <summary>A sum has counted up.</summary>
    public const string Hit = "sum-stands";

    public static void PlayHit() => SoundModelNew.Instance?.Play(Hit);
}
