using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>Which sounds a machine plays, by their ids.</summary>
public static class MachineAudio
{
    /// <summary>Each a note higher than the one before.</summary>
    public static string[] LineWins { get; } = [.. Enumerable.Range(1, 8).Select(number => $"line-win-{number}")];

    /// <summary>For the lines of a win in their order: the scale goes up once, then its last three notes again and again.</summary>
    public static string[] RisingWins { get; } = [.. LineWins, .. Enumerable.Range(0, 12).Select(line => LineWins[^(3 - line % 3)])];

    public static MasterEngineAudioData Of(MachineLook look) => new()
    {
        SoundtrackMusic = look.Sounds,
        CollectMusic = "win-counting",
        CollectSound = "collect",
        SpinSound = look.ReelSounds + "reel-spin-loop",
        BigWinPreAnim = "big-win-pre",
    };

    /// <summary>Decodes a machine's own sounds, if they aren't yet.</summary>
    public static void Prepare(MachineLook look)
    {
        var world = World.Current;
        world.Audio.Prepare(world.Resources.LoadAll<Sound>("Sound").Where(sound => sound.Name.StartsWith(look.Sounds + "-", StringComparison.Ordinal)));
    }

    /// <summary>For each reel that comes to rest.</summary>
    public static string[] Stops(MachineLook look) => [.. Enumerable.Range(1, 5).Select(reel => $"{look.ReelSounds}reel-stop-{reel}")];

    /// <summary>The id of a win's sound in a machine's key.</summary>
    public static string Win(MachineLook look, string sound) => look.WinPitch == 1 ? sound : $"{look.Sounds}-{sound}";
}
