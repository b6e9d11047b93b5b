/*
 * Lists the sounds of features and celebrations in groups for the sound model, music apart from
 * effects. Most entries come from the Sound helper, which takes a file's name as id, while volume,
 * looping and cutting are given only where they differ. Names that game code also uses come from
 * its own constants, so that playing and listing cannot drift apart.
 */
using Velmarin.Game.Sounds;
using Velmarin.Game.Wheels;
using static Velmarin.Content.SoundDefinitions;

namespace Velmarin.Content;

/// <summary>Music and sounds of features and celebrations. Their ids are the names of their files.</summary>
public static class FeatureSounds
{
    /// <summary>
    /// Both lie well above the 0.7 that MachineSounds gives a machine's music, so celebrations
    /// stand out from it.
    /// </summary>
    private const float MusicVolume = 1.5f, ShowVolume = 1.6f;

    /// <summary>
    /// Each read builds new groups, so changes made to one result do not show in the next. The
    /// second number of Range is a count: Range(2, 4) gives gamble-win-2 to gamble-win-5. The
    /// strike plays that last file too, with the reverb of a hall, and therefore needs an id of its
    /// own and a written AudioUrl. Names go through a lambda because a bare method group cannot
    /// fill in Sound's optional arguments.
    /// </summary>
    public static IEnumerable<GroupSetup> Groups =>
    [
        new() { Id = "celebration-music", Name = "Celebrations", Type = EAudioGroupType.Music, Audios = [Sound(RewardSounds.Celebration, MusicVolume)] },
        new()
        {
            Id = "celebrations",
            Name = "Counting and fireworks",
            Audios =
            [
                Sound("coins-loop", ShowVolume, looping: true), Sound("fireball-whoosh"), Sound("fireball-hit", ShowVolume),
                .. Enumerable.Range(1, 3).Select(number => Sound($"firework-{number}", ShowVolume)),
                new() { Id = RewardSounds.Strike, Name = "A strike in a hall", AudioUrl = "Sound/gamble-win-5", Reverb = Reverb.Hall },
            ],
        },
        new()
        {
            Id = "gamble",
            Name = "Cards and right guesses",
            Audios = [.. Enumerable.Range(2, 4).Select(guess => Sound($"gamble-win-{guess}")), Sound(UiSounds.CardTurns)],
        },
        new()
        {
            Id = "books-feature-sounds",
            Name = "Book feature",
            Audios = [Sound("book-page"), Sound("book-chosen"), Sound("free-spins-won")],
        },
        new()
        {
            Id = "wheel-pins",
            Name = "Pins of wheels",
            Audios = [Sound(WheelPins.Sound, cut: EAudioCutType.CutOthers)],
        },
        new()
        {
            Id = "tigers-feature-sounds",
            Name = "Tigers",
            Audios = [Sound(TigersSounds.Roar, cut: EAudioCutType.CutOthers)],
        },
        new()
        {
            Id = "lucky-feature-sounds",
            Name = "Wilds that stay",
            Audios = [Sound(StayingWild.Sound, cut: EAudioCutType.CutOthers)],
        },
        new()
        {
            Id = "devil-feature-sounds",
            Name = "Devil's duel",
            Audios = [.. DevilTemplate.SoundNames.Select(name => Sound(name)), Sound(DevilTemplate.DiceInAir, 0.5f), Sound(DevilTemplate.DieLands)],
        },
        new()
        {
            Id = "angel-feature-sounds",
            Name = "Angel's lines",
            Audios = [.. AngelTemplate.SoundNames.Select(name => Sound(name))],
        },
        new()
        {
            Id = "jackpot-music",
            Name = "Jackpot wheels",
            Type = EAudioGroupType.Music,
            Audios = [Sound("jackpot-wheel", MusicVolume), Sound("jackpot-won", MusicVolume)],
        },
        new()
        {
            Id = "jackpot-sounds",
            Name = "Jackpots",
            Audios = [Sound(JackpotShow.SymbolSound), Sound(JackpotShow.BreakSound)],
        },
        new()
        {
            Id = "books-growing",
            Name = "Growing symbols",
            Audios = [Sound("symbol-expand", cut: EAudioCutType.CutOthers)], // one cell after another
        },
    ];
}
