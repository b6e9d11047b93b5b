/*
 * Declares the machines' sounds in groups for the sound model and names the ones an engine plays.
 * Ids are put together from a machine's name in several places, so the patterns in Of and Stops
 * have to agree with those in Groups. Sound turns an id into its entry and its path under
 * "Sound/".
 */
using Velmarin.Game.App;
using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>The machines' music and sounds. Their ids are the names of their files.</summary>
public static class MachineSounds
{
    /// <summary>
    /// A new machine has to be added here to have its sounds declared. One entry gives a piece of
    /// music, a spin start, a looping spin and five stops: "books" leads to "books-reel-stop-1" up
    /// to "books-reel-stop-5".
    /// </summary>
    private static readonly string[] Machines = ["books", "sizzling", "joker", "vampire", "tigers"];

    /// <summary>What the sound model has to know.</summary>
    public static IEnumerable<GroupSetup> Groups =>
    [
        new()
        {
            // The plain machine name is the id of its music; Of relies on that for
            // SoundtrackMusic.
            Id = "machine-music",
            Name = "Machine music",
            Type = EAudioGroupType.Music,
            Audios = [.. Machines.Append("books-feature").Append("tigers-feature").Append("win-counting").Select(name => Sound(name))],
        },
        new()
        {
            Id = "machine-reels",
            Name = "Reels",
            Audios =
            [
                .. Machines.Select(name => Sound($"{name}-spin-start")),
                .. Machines.Select(name => Sound($"{name}-reel-spin-loop", looping: true)),
                .. Machines.SelectMany(Stops).Select(name => Sound(name)),
                .. Enumerable.Range(1, 3).Select(number => Sound($"reel-stop-scatter-{number}")),
                Sound("anticipation-loop", looping: true),
            ],
        },
        new()
        {
            Id = "machine-wins",
            Name = "Wins",
            Audios =
            [
                .. Enumerable.Range(1, 8).Select(number => Sound($"line-win-{number}")),
                Sound("win-small"), Sound("win-medium"), Sound("win-strong"), Sound("collect"), Sound("big-win-pre"),
            ],
        },
    ];

    /// <summary>
    /// Only builds ids and looks nothing up, so the name must be spelled as in Machines.
    /// </summary>
    public static MasterEngineAudioData Of(string machine) => new()
    {
        SoundtrackMusic = machine,
        CollectMusic = "win-counting",
        CollectSound = "collect",
        SpinSound = $"{machine}-reel-spin-loop",
        BigWinPreAnim = "big-win-pre",
    };

    /// <summary>For each reel that comes to rest.</summary>
    public static string[] Stops(string machine) => [.. Enumerable.Range(1, 5).Select(reel => $"{machine}-reel-stop-{reel}")];

    internal static AudioData Sound(string name, bool looping = false) => new() { Id = name, Name = name, AudioUrl = "Sound/" + name, Looping = looping };
}
