/*
 * Describes how the goddess machine looks in its three sizes, and owns the two templates of its
 * jackpot game and its gift bars. The prizes and shares told in the pay table are read from the
 * rule data that the other half of the class creates, so text and rules can't drift apart.
 * Register puts both templates into the catalogue, and CreateLook hands the same two objects to
 * the screen.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

public sealed partial class AphroditeMachine
{
    /// <summary>
    /// The lambda reads Tiers when it is called, not while the static fields are being set. That
    /// matters for Gifts below, which is set in another part of the class, where C# promises no
    /// order between the two.
    /// </summary>
    private static readonly Template Jackpot = new("Features/Aphrodite", () => AphroditeFeatureTemplate.Build(Tiers));
    private static readonly Template Items = new("Features/AphroditeItems", () => AphroditeCollectingTemplate.Build(Gifts));

    /// <summary>The shares of the jackpot, from the smallest.</summary>
    public static List<AphroditeFeatureGameData.JackpotBetInfo> Tiers => ((AphroditeFeatureGameData)new AphroditeMachine().CreateFeatureGame()).JackpotInfos;

    /// <summary>
    /// Builds new data at each read. The cast fails if CreateCollecting returns another type.
    /// </summary>
    private List<AphroditeCollectingData.SymbolChanceDef> Prizes => ((AphroditeCollectingData)CreateCollecting()).SymbolDropChance;

    public override IReadOnlyList<TileLook> Tiles =>
    [
        TileLook.Large(SlotsFactory.SlotDefAphrodite, "aphrodite", nameAt: -133) with { HasJackpot = true },
        TileLook.Small(SlotsFactory.SlotDefAphroditeMega, "aphrodite", "tile-mega", nameAt: -36, word: "MEGA"),
        TileLook.Small(SlotsFactory.SlotDefAphroditeHuge, "aphrodite", "tile-huge", nameAt: -36, word: "HUGE"),
    ];

    public override void Register(Catalogue catalogue)
    {
        // The base registers first, then the two templates that only this machine has.
        base.Register(catalogue);
        catalogue.Template(Jackpot.Path, Jackpot.Build);
        catalogue.Template(Items.Path, Items.Build);
    }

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
        FeatureGame = Jackpot,
        FillGrown = StickyPearl.Fill,
        Collecting = Items,
        CollectMark = [.. Gifts.Select(gift => gift.Symbol)],
        PayTable = new(
            new PayCard(Pearl) { Note = "Stands in for every symbol. Four pay like four goddesses." },
            new PayCard(Goddess),
            new PayCard(8),
            new PayCard(Apple, Mirror),
            new PayCard(Dove, Rose),
            new PayCard(1, 2, 3))
        {
            // Rose, dove, mirror and apple show 15, 20, 30 and 40 bets. The tiers run from the
            // greatest: 10 pearls for 100%, down to 3 for 5%. Enumerable.Reverse is named in full
            // because the list's own Reverse turns it in place and returns nothing.
            Features =
            [
                new("GIFTS", "Framed gifts fill their bars. Higher bets bring them to more reels. A full bar pays:", [.. Prizes.Select(gift =>
                    new PayPrize { Picture = $"s{gift.SymbolType}", Bets = gift.BetMultiplierSymbolCollected })]),
                new("FREE SPINS", "Four full bars start free spins. Only pearls count there, and they stay. The more you get, the bigger your jackpot share:", [.. Enumerable.Reverse(Tiers).Select(tier =>
                    new PayPrize { Count = $"{tier.RequiredWildCount}", Text = $"{tier.JackpotPercentage:0%}" })]),
            ],
        },
    };
}
