using Velmarin.Game.Lobby;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Which sounds the game plays by id, and how. The machines bring more of their own.</summary>
public static class SoundDefinitions
{
    /// <summary>How loud music stays under a fanfare.</summary>
    private const float UnderFanfare = 0.4f;

    public static SoundDefinitionsSo Make() => new()
    {
        AudioGroups =
        [
            new GroupSetup
            {
                Id = "music",
                Name = "Music",
                Type = EAudioGroupType.Music,
                Audios =
                [
                    Sound(SoundIds.LobbyMusic, "lobby"),
                    Sound(SoundIds.SmallCityMusic, "small city"),
                    Sound(SoundIds.RichCityMusic, "rich city"),
                    MachineSounds.Sound("wheel"),
                ],
            },
            new GroupSetup
            {
                Id = "click",
                Name = "Button click",
                Audios = [Sound(SoundIds.Click, "button", cut: EAudioCutType.CutOthers)],
            },
            new GroupSetup
            {
                Id = "windows",
                Name = "Windows",
                Audios = [MachineSounds.Sound(UiSounds.WindowOpens, 0.8f, cut: EAudioCutType.CutOthers), MachineSounds.Sound(UiSounds.WindowCloses, 0.8f, cut: EAudioCutType.CutOthers)],
            },
            new GroupSetup
            {
                Id = "answers",
                Name = "Switches and notices",
                Audios =
                [
                    .. new[] { UiSounds.SwitchOn, UiSounds.SwitchOff, UiSounds.Refused, UiSounds.Notice, UiSounds.LastSeconds }
                        .Select(name => MachineSounds.Sound(name, cut: EAudioCutType.CutOthers)),
                ],
            },
            new GroupSetup
            {
                Id = "coins",
                Name = "Flying coins",
                Audios = [Sound(SoundIds.CoinPicked, "coin picked up", volume: 0.7f)], // many at once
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
                    Sound(SoundIds.RewardOpens, "reward or win opens"),
                    Sound(SoundIds.WheelStops, "wheel stops"),
                    Sound(SoundIds.NewLook, "upgrade opens"),
                    Sound(SoundIds.CityStatusRises, "city status up"),
                    Sound(SoundIds.PiggyBursts, "piggy broken"),
                    Sound(SoundIds.PiggyFull, "piggy full"),
                    Sound(SoundIds.GambleAtMaximum, "double-up at its maximum"),
                    MachineSounds.Sound(RewardSounds.NewLevel),
                    MachineSounds.Sound(RewardSounds.NewMachine),
                ],
            },
            new GroupSetup
            {
                Id = "features",
                Name = "Features and wheels",
                Audios =
                [
                    Sound(SoundIds.WheelStarts, "wheel starts"),
                    Sound(SoundIds.FeatureStep, "feature ends, first step"),
                    Sound(SoundIds.FeatureEnds, "feature ends, second step"),
                    Sound(SoundIds.ChipRunnerLine, "chip runner's line"),
                    Sound(SoundIds.ChipRunnerPress, "chip runner's spin"),
                    Sound(SoundIds.SymbolCollected, "symbol collected"),
                    Sound(SoundIds.CardDrawn, "card drawn"),
                    Sound(SoundIds.GambleLost, "gamble lost"),
                    Sound(SoundIds.GambleWon, "gamble won"),
                    Sound(SoundIds.CardLands, "card added"),
                    MachineSounds.Sound(PiggyCrashTemplate.Blow),
                    MachineSounds.Sound(JokerFriendScript.Laugh),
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
                    Sound(SoundIds.Cancelled, "preview cancelled, wheel item refreshed", cut: EAudioCutType.CutOthers),
                    Sound(SoundIds.ProgressFull, "progress bar full"),
                    Sound(SoundIds.CreditsOpen, "credits open"),
                    Sound(SoundIds.BuildingBought, "building bought"),
                    Sound(SoundIds.BuildingPlaced, "building placed"),
                    Sound(SoundIds.BuildingUpgraded, "building upgraded"),
                    Sound(SoundIds.BuildingTapped, "building tapped"),
                    Sound(SoundIds.BuildingLifted, "building lifted"),
                    Sound(SoundIds.BuildingDropped, "building dropped"),
                    Sound(SoundIds.BuildingSold, "building sold"),
                ],
            },
            .. MachineSounds.Groups,
            .. FeatureSounds.Groups,
        ],
    };

    // A known sound that is played in another way.
    private static AudioData Again(string id, string sound, float volume, EAudioCutType cut = EAudioCutType.None) =>
        new() { Id = id, Name = id, AudioUrl = sound, Volume = volume, CutType = cut };

    // The catalogue knows each sound by its id too.
    private static AudioData Sound(string id, string name, float volume = 1, EAudioCutType cut = EAudioCutType.None) =>
        new() { Id = id, Name = name, AudioUrl = id, Volume = volume, CutType = cut };
}
