using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

public sealed partial class AphroditeMachine
{
    /// <summary>The shares of the jackpot, from the smallest.</summary>
    public static List<AphroditeFeatureGameData.JackpotBetInfo> Tiers => ((AphroditeFeatureGameData)new AphroditeMachine().CreateFeatureGame()).JackpotInfos;

    public override IReadOnlyList<TileLook> Tiles =>
    [
        TileLook.Large(SlotsFactory.SlotDefAphrodite, "aphrodite", nameAt: -133) with { HasJackpot = true },
        TileLook.Small(SlotsFactory.SlotDefAphroditeMega, "aphrodite", "tile-mega", nameAt: -36, word: "MEGA"),
        TileLook.Small(SlotsFactory.SlotDefAphroditeHuge, "aphrodite", "tile-huge", nameAt: -36, word: "HUGE"),
    ];

    protected override MachineLook CreateLook() => new(this, "aphrodite")
    {
        NameAt = new(270, 143),
        HasNameGlow = false,
        CrestAt = null, // the jackpot needs its place
        HasBulbs = false,
        CellWidth = 122,
        SymbolSize = 122,
        HasRestPlates = true,
        Scenery = screen => Effects.Twinkles(screen.AddBox("Twinkles", Canvas.At(270, 150), default), new(480, 110), perSecond: 1),
        FeatureGame = AphroditeFeatureTemplate.Template,
        FillGrown = StickyPearl.Fill,
        Collecting = AphroditeCollectingTemplate.Template,
        CollectMark = [.. Gifts.Select(gift => gift.Symbol)],
        PayTable = new(
            new PayCard(Pearl) { IsWide = true, Note = "Stands for every symbol.\nIn free spins it stays." },
            new PayCard(Goddess),
            new PayCard(8),
            new PayCard(Apple, Mirror),
            new PayCard(Dove, Rose),
            new PayCard(1, 2, 3))
        {
            Rules = "Equal symbols on neighbouring reels pay\nwherever they stand, from the left reel on.\n"
                + "Gifts in a frame fill their bars; each full bar pays.\nHigher bets bring gifts on more reels.\n"
                + "All four bars open free spins, where only pearls\ncount: the more stay, the more jackpot you win.",
        },
    };
}
