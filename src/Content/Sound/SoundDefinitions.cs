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
                    Sound("1aa53b33-32f1-419a-974a-200e13605073", "lobby"),
                    Sound("bd40bd16-9581-45c8-ba1c-97c0b9821799", "small city"),
                    Sound("84b913f6-6c6d-4882-9ff1-fa2eb76230d8", "rich city"),
                    MachineSounds.Sound("wheel"),
                ],
            },
            new GroupSetup
            {
                Id = "click",
                Name = "Button click",
                Audios = [Sound("802121d8-83df-4d74-aca7-caeffc51bb90", "button", cut: EAudioCutType.CutOthers)],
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
                Audios = [.. new[] { UiSounds.SwitchOn, UiSounds.SwitchOff, UiSounds.Refused, UiSounds.Notice, UiSounds.LastSeconds }.Select(name => MachineSounds.Sound(name, cut: EAudioCutType.CutOthers))],
            },
            new GroupSetup
            {
                Id = "coins",
                Name = "Flying coins",
                Audios = [Sound("f0f173c3-58f1-4324-947a-167e9dc2516f", "coin picked up", volume: 0.7f)], // many at once
            },
            new GroupSetup
            {
                Id = "fanfares",
                Name = "Fanfares",
                Ducking = Duck.Music,
                DuckingVolume = UnderFanfare,
                Audios =
                [
                    Sound("96b9c9a7-ff28-479b-9b90-847b8df120c5", "reward or win opens"),
                    Sound("526e5fb4-90f2-4135-9ed1-4832f40e6605", "wheel stops"),
                    Sound("e7da6b37-691c-425a-9230-b47ec781797f", "upgrade opens"),
                    Sound("17991833-df78-44bb-87a7-6754d7ef5ab3", "city status up"),
                    Sound("82bb8ddb-45ae-4294-83c9-0400bf4827d1", "piggy broken"),
                    Sound("8da11167-70a8-4f50-996a-afabd9f54af6", "piggy full"),
                    Sound("e2fbb244-79e7-426c-99b2-70285885dfe9", "double-up at its maximum"),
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
                    Sound("11d3b87d-1b17-444a-973b-ee0f8d6374e3", "wheel starts"),
                    Sound("e4046af1-64c0-460a-afde-9c86c380b17c", "feature ends, first step"),
                    Sound("9f1faff9-3e77-4e28-a34c-52f37387611c", "feature ends, second step"),
                    Sound("b7b0fd40-e772-49c6-becd-ff4a24fe8970", "chip runner's line"),
                    Sound("f8a365a1-081a-4ee9-8f51-8c75d22419c7", "chip runner's spin"),
                    Sound("e62cecf2-0ccc-48fd-b1b3-d462b573c3f7", "symbol collected"),
                    Sound("a306bc15-8d29-4672-8fab-f13da86a5c34", "card drawn"),
                    Sound("f5244da8-6ed5-4fe9-a5ab-6218eb974f47", "gamble lost"),
                    Sound("c8e15d31-6b91-4890-b274-c3f213494b74", "gamble won"),
                    Sound("a1961f80-ada3-4b3e-8e77-cb2f39b3f7ed", "card added"),
                    MachineSounds.Sound(PiggyCrashTemplate.Blow),
                    MachineSounds.Sound(JokerFriendScript.Laugh),
                ],
            },
            new GroupSetup
            {
                Id = "city",
                Name = "City",
                Audios =
                [
                    Sound("d7cdfe74-5975-4816-804b-750986157ebd", "preview cancelled, wheel item refreshed", cut: EAudioCutType.CutOthers),
                    Sound("4edb95c9-c59b-49bd-a758-9c023fcee089", "progress bar full"),
                    Sound("632bf8c7-f1f1-442c-9fee-4b788fa8cdf7", "credits open"),
                    Sound("f6ca5276-6e3b-454a-be4a-cbdd1524096f", "building bought"),
                    Sound("ebd655cd-fb17-4292-84ec-5d8c7e8194d8", "building placed"),
                    Sound("d99b920e-5ef7-4d72-ae0a-37738e20093f", "building upgraded"),
                    Sound("5d483912-931a-472a-8da3-e5e925feba54", "building tapped"),
                    Sound("42acd5c9-1dc8-4368-9ab3-bc80e69ce2bf", "building lifted"),
                    Sound("8852e00c-fd17-4eea-b19b-3420ece90484", "building dropped"),
                    Sound("b7e9275e-6a11-41dd-bc3b-2286def34b4f", "building sold"),
                ],
            },
            .. MachineSounds.Groups,
            .. FeatureSounds.Groups,
        ],
    };

    // The catalogue knows each sound by its id too.
    private static AudioData Sound(string id, string name, float volume = 1, EAudioCutType cut = EAudioCutType.None) =>
        new() { Id = id, Name = name, AudioUrl = id, Volume = volume, CutType = cut };
}
