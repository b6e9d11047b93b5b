/*
 * Builds the table of audio groups that the sound model works from: which ids exist, and which
 * recording, volume and cut rule belongs to each. Make lists the groups and appends those of the
 * machines and features, while three small helpers fill the entries and differ in how id and
 * address relate. Sound derives both from a file name, Settled uses the id itself as the address,
 * and Again gives a further id to a sound that is already loadable. The addresses rely on the
 * catalogue's keys: SoundCatalogue adds each recording under its path and, where the list gives
 * one, under its id.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Which sounds the game plays by id, and how. The machines bring more of their own.</summary>
public static class SoundDefinitions
{
    /// <summary>How loud music stays under a fanfare.</summary>
    private const float UnderFanfare = 0.4f;

    /// <summary>
    /// Each call makes a new table. Sound("wheel") yields the id "wheel" and the address
    /// "Sound/wheel", so renaming the file changes the id as well. Settled(SoundIds.LobbyMusic,
    /// "lobby") loads by the id; "lobby" is only its Name, and another label there doesn't pick
    /// another recording. Again(UiSounds.RowChanges, SoundIds.Cancelled, 0.5f) shares the recording
    /// of the city group's Cancelled entry but has its own id and half the volume, so either can be
    /// tuned alone. Volumes may pass 1, as the 1.2 of RewardSounds.Hit does. The two spreads at the
    /// end put the groups of machines and features after these.
    /// </summary>
    public static SoundDefinitionsSo Make() => new()
    {
        AudioGroups =
        [
            new GroupSetup
            {
                // Of the groups written out here, only this one sets a Type, and the fanfares
                // further down name Duck.Music as what they lower, to a DuckingVolume of 0.4. A
                // new tune therefore belongs here and not in a neighbouring group. The entries
                // keep the helpers' defaults: volume 1, no cutting and Looping false. Settled has
                // no parameter for looping at all; whether a recording repeats also stands in the
                // sound list, from which SoundCatalogue reads the loop flag and the loop's start
                // and end.
                Id = "music",
                Name = "Music",
                Type = EAudioGroupType.Music,
                Audios =
                [
                    Settled(SoundIds.LobbyMusic, "lobby"),
                    Settled(SoundIds.SmallCityMusic, "small city"),
                    Settled(SoundIds.RichCityMusic, "rich city"),
                    Sound("wheel"),
                ],
            },
            new GroupSetup
            {
                Id = "click",
                Name = "Button click",
                Audios = [Settled(SoundIds.Click, "button", cut: EAudioCutType.CutOthers)],
            },
            new GroupSetup
            {
                Id = "windows",
                Name = "Windows",
                Audios = [Sound(UiSounds.WindowOpens, 0.8f, cut: EAudioCutType.CutOthers), Sound(UiSounds.WindowCloses, 0.8f, cut: EAudioCutType.CutOthers)],
            },
            new GroupSetup
            {
                Id = "answers",
                Name = "Switches and notices",
                Audios =
                [
                    .. new[] { UiSounds.SwitchOn, UiSounds.SwitchOff, UiSounds.Refused, UiSounds.Notice, UiSounds.LastSeconds }
                        .Select(name => Sound(name, cut: EAudioCutType.CutOthers)),
                ],
            },
            new GroupSetup
            {
                Id = "coins",
                Name = "Flying coins",
                Audios = [Settled(SoundIds.CoinPicked, "coin picked up", volume: 0.7f)], // many at once
            },
            new GroupSetup
            {
                Id = "fanfares",
                Name = "Fanfares",
                Ducking = Duck.Music,
                DuckingVolume = UnderFanfare,
                DuckingPart = 0.5f, // then they ring out
                Audios =
                [
                    Settled(SoundIds.RewardOpens, "reward or win opens"),
                    Settled(SoundIds.WheelStops, "wheel stops"),
                    Settled(SoundIds.NewLook, "upgrade opens"),
                    Settled(SoundIds.CityStatusRises, "city status up"),
                    Settled(SoundIds.PiggyBursts, "piggy broken"),
                    Settled(SoundIds.PiggyFull, "piggy full"),
                    Settled(SoundIds.GambleAtMaximum, "double-up at its maximum"),
                    Sound(RewardSounds.NewLevel),
                    Sound(RewardSounds.NewMachine),
                ],
            },
            new GroupSetup
            {
                Id = "features",
                Name = "Features and wheels",
                Audios =
                [
                    Settled(SoundIds.WheelStarts, "wheel starts"),
                    Settled(SoundIds.FeatureStep, "feature ends, first step"),
                    Settled(SoundIds.FeatureEnds, "feature ends, second step"),
                    Settled(SoundIds.ChipRunnerLine, "chip runner's line"),
                    Settled(SoundIds.ChipRunnerPress, "chip runner's spin"),
                    Settled(SoundIds.SymbolCollected, "symbol collected"),
                    Settled(SoundIds.CardDrawn, "card drawn"),
                    Settled(SoundIds.GambleLost, "gamble lost"),
                    Settled(SoundIds.GambleWon, "gamble won"),
                    Settled(SoundIds.CardLands, "card added"),
                    Sound(PiggyCrashTemplate.Blow),
                    Sound(JokerFriendScript.Laugh),
                    Again(RewardSounds.Hit, "Sound/win-strong", 1.2f),
                ],
            },
            new GroupSetup
            {
                Id = "rows",
                Name = "One of many: baskets and rows",
                Audios =
                [
                    Again(UiSounds.BasketOpens, SoundIds.FeatureStep, 0.5f, EAudioCutType.CutOthers),
                    Again(UiSounds.RowChanges, SoundIds.Cancelled, 0.5f, EAudioCutType.CutOthers),
                ],
            },
            new GroupSetup
            {
                Id = "city",
                Name = "City",
                Audios =
                [
                    Settled(SoundIds.Cancelled, "preview cancelled, wheel item refreshed", cut: EAudioCutType.CutOthers),
                    Settled(SoundIds.ProgressFull, "progress bar full"),
                    Settled(SoundIds.CreditsOpen, "credits open"),
                    Settled(SoundIds.BuildingBought, "building bought"),
                    Settled(SoundIds.BuildingPlaced, "building placed"),
                    Settled(SoundIds.BuildingUpgraded, "building upgraded"),
                    Settled(SoundIds.BuildingTapped, "building tapped"),
                    Settled(SoundIds.BuildingLifted, "building lifted"),
                    Settled(SoundIds.BuildingDropped, "building dropped"),
                    Settled(SoundIds.BuildingSold, "building sold"),
                ],
            },
            .. MachineSounds.Groups,
            .. FeatureSounds.Groups,
        ],
    };

    /// <summary>A file of this folder; its name is the id too.</summary>
    internal static AudioData Sound(string name, float volume = 1, bool looping = false, EAudioCutType cut = EAudioCutType.None) =>
        new() { Id = name, Name = name, AudioUrl = "Sound/" + name, Volume = volume, Looping = looping, CutType = cut };

    // A known sound that is played in another way.
    private static AudioData Again(string id, string sound, float volume, EAudioCutType cut = EAudioCutType.None) =>
        new() { Id = id, Name = id, AudioUrl = sound, Volume = volume, CutType = cut };

    // The catalogue knows these sounds by their ids too.
    private static AudioData Settled(string id, string name, float volume = 1, EAudioCutType cut = EAudioCutType.None) =>
        new() { Id = id, Name = name, AudioUrl = id, Volume = volume, CutType = cut };
}
