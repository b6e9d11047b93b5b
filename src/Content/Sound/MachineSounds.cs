using Velmarin.Game.Sounds;
using static Velmarin.Content.SoundDefinitions;

namespace Velmarin.Content;

/// <summary>The machines' music and sounds. Their ids are the names of their files.</summary>
public static class MachineSounds
{
    // Celebrations need room above the music of a machine.
    private const float MusicVolume = 0.7f;
    private const float FeatureMusicVolume = 0.85f;

    // Machines may share their sounds.
    private static readonly MachineLook[] Looks = [.. Machines.All.Select(machine => machine.Look).DistinctBy(look => look.Sounds)];

    /// <summary>What the sound model has to know.</summary>
    public static IEnumerable<GroupSetup> Groups =>
    [
        new()
        {
            Id = "machine-music",
            Name = "Machine music",
            Type = EAudioGroupType.Music,
            Audios =
            [
                .. Looks.Select(look => Sound(look.Sounds, MusicVolume)),
                .. Looks.Where(look => look.HasFeatureMusic).Select(look => Sound($"{look.Sounds}-feature", FeatureMusicVolume)),
                Sound("win-counting"),
            ],
        },
        new()
        {
            Id = "machine-reels",
            Name = "Reels",
            Audios =
            [
                .. Looks.Select(look => Sound($"{look.ReelSounds}spin-start")),
                .. Looks.Select(look => Sound($"{look.ReelSounds}reel-spin-loop", looping: true)),
                .. Looks.SelectMany(look => MachineAudio.Stops(look)).Select(name => Sound(name)),
                Sound("anticipation"),
            ],
        },
        new()
        {
            Id = "machine-scatters",
            Name = "Rare symbols land",
            Audios = [.. Enumerable.Range(1, 3).Select(number => Sound($"reel-stop-scatter-{number}", cut: EAudioCutType.CutOthers))],
        },
        new() { Id = "machine-lines", Name = "Lines light up", Audios = [.. WinSounds(EAudioCutType.CutOthers, MachineAudio.LineWins)] },
        new() { Id = "machine-wins", Name = "Wins", Audios = [.. WinSounds(EAudioCutType.CutMyself, "win-small"), .. WinSounds(EAudioCutType.CutOthers, "win-medium", "win-strong")] },
        new() { Id = "machine-collect", Name = "Collecting", Audios = [Sound("collect")] },
        new()
        {
            Id = "machine-suspense",
            Name = "Before a celebration",
            Ducking = Duck.Music,
            DuckingVolume = 0.5f,
            Audios = [Sound("big-win-pre", 1.3f)],
        },
    ];

    /// <summary>Decodes what every player hears. The sounds of machines without a place in the lobby wait until one is opened.</summary>
    public static void PrepareUsual(World world)
    {
        string[] others = [.. Machines.All.Where(machine => !machine.IsInLobby).Select(machine => machine.Look.Sounds + "-")];
        world.Audio.Prepare(world.Resources.LoadAll<Sound>("Sound").Where(sound => !others.Any(start => sound.Name.StartsWith(start, StringComparison.Ordinal))));
    }

    // A new one cuts the last, or waits until that has faded: ten wins in a row would pile up.
    private static IEnumerable<AudioData> WinSounds(EAudioCutType cut, params string[] names)
    {
        foreach (var name in names)
        {
            yield return Sound(name, cut: cut);
            foreach (var look in Looks.Where(look => look.WinPitch != 1))
            {
                var sound = Sound(name, cut: cut);
                (sound.Id, sound.Pitch) = (MachineAudio.Win(look, name), look.WinPitch);
                yield return sound;
            }
        }
    }
}
