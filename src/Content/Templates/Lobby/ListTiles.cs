using Velmarin.Game.Lobby;
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

/// <summary>The lobby's tiles of the machines beyond the five: a picture, the name below its middle, and perhaps a word.</summary>
internal static class ListTiles
{
    /// <summary>One for each machine that can stand in the list.</summary>
    public static IEnumerable<PrefabDefinition> All { get; } =
    [
        Large(SlotsFactory.SlotDefAphrodite, "aphrodite", nameAt: -133),
        Small(SlotsFactory.SlotDefLuckyNew, "lucky"),
        Large(SlotsFactory.SlotDefDevil, "devil"),
        Small(SlotsFactory.SlotDefDeepSeaNew, "deep-sea"),
        Large(SlotsFactory.SlotDefSizzlingJackpotSmallNew, "sizzling-jackpot"),
        Small(SlotsFactory.SlotDefJewelleryNew, "jewellery"),
        Large(SlotsFactory.SlotDefAngelNew, "angel"),
        Small(SlotsFactory.SlotDefChipRunnerNew, "chip-runner"),
        Large(SlotsFactory.SlotDefAztecJackpotSmallNew, "aztec-jackpot"),
        Small(SlotsFactory.SlotDefAphroditeMega, "aphrodite", "tile-mega", nameAt: -36, word: "MEGA"),
        Large(SlotsFactory.SlotDefGoldenPyramid, "golden-pyramid"),
        Small(SlotsFactory.SlotDefMegaJokerNew, "mega-joker"),
        Small(SlotsFactory.SlotDefAphroditeHuge, "aphrodite", "tile-huge", nameAt: -36, word: "HUGE"),
        Tournament(SlotsFactory.SlotDefSocialJunior, "junior"),
        Tournament(SlotsFactory.SlotDefSocialNovice, "novice"),
        Tournament(SlotsFactory.SlotDefSocialVeteran, "veteran"),
        Tournament(SlotsFactory.SlotDefSocialExpert, "expert"),
        Tournament(SlotsFactory.SlotDefSocialMaster, "master"),
        Tournament(SlotsFactory.SlotDefSocialGrandmaster, "grandmaster"),
    ];

    private static PrefabDefinition Large(string slotId, string art, float nameAt = -122) =>
        Tile(slotId, isLarge: true, $"machines/{art}/tile-large", face => face.AddImage($"machines/{art}/tile-name", new(0, nameAt)));

    private static PrefabDefinition Small(string slotId, string art, string picture = "tile", float nameAt = -57, string word = "") =>
        Tile(slotId, isLarge: false, $"machines/{art}/{picture}", face =>
        {
            face.AddImage($"machines/{art}/tile-name", new(0, nameAt)).Object.LocalScale = new(0.88f, 0.88f, 1);
            if (word.Length > 0)
                face.AddText(word, TextStyles.GoldName, 29, new(0, -66));
        });

    private static PrefabDefinition Tournament(string slotId, string rank) =>
        Tile(slotId, isLarge: false, $"machines/social/tile-{rank}", face =>
            face.AddText(rank.ToUpperInvariant(), TextStyles.GoldName, 36, new(0, -56), new(226, 52)));

    private static PrefabDefinition Tile(string slotId, bool isLarge, string picture, Action<SceneObject> addName)
    {
        return new(slotId, new("Lobby/" + slotId, Build), Lists: 2, Cells: isLarge ? 4 : 2);

        SceneObject Build()
        {
            var area = isLarge ? MachineTile.Large : MachineTile.Small;
            var tile = new SceneObject(slotId);
            tile.AddRect().SetSize(area.X, area.Y);
            var face = tile.AddCover("Face");
            MachineTile.Build(tile, face, area, face.AddImage(picture, default, area), isLarge ? "large" : "small");
            addName(face);
            return tile;
        }
    }
}
