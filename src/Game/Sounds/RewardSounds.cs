namespace Velmarin.Game.Sounds;

/// <summary>Sounds that the reward popups share.</summary>
public static class RewardSounds
{
    public const string Opens = "96b9c9a7-ff28-479b-9b90-847b8df120c5";

    /// <summary>A hit for the greatest moments, while their music is still coming in.</summary>
    public const string Strike = "gamble-win-5";
    public const string NewLevel = "level-up";
    public const string NewMachine = "unlock";
}
