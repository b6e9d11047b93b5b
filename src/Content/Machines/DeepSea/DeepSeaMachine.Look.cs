/*
 * Describes the look of the sea machine, by day and in its free spins, where the colours change
 * and the title shows that wins are doubled. The numbers of free spins in the pay table come from
 * the feature data, but the doubling is written by hand, in the note and in the title's picture.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

public sealed partial class DeepSeaMachine
{
    public override IReadOnlyList<TileLook> Tiles => [TileLook.Small(SlotsFactory.SlotDefDeepSeaNew, "deep-sea")];

    /// <summary>
    /// With 10, 15 and 20 spins the note reads "Three start 10 free spins, four start 15, and five
    /// 20." TellStarts has three gaps to fill, so fewer than three options would throw.
    /// </summary>
    protected override MachineLook CreateLook() => new(this, "deep-sea")
    {
        NameAt = new(270, 156),
        CrestAt = new(270, 101),
        HasRestPlates = true,
        RareSymbol = Chest,
        Scenery = AddBubbles,
        FeatureGame = FreeSpinsTemplate.DeepSea,
        FreeSpins = new()
        {
            Background = Rgba.Hex("#8A5AFF"),
            Strips = Rgba.Hex("#8C64FF"),
            Rays = ("rays-magenta", 0.8f),
            BelowReels = Rgba.Hex("#B42CFF").Fade(0.4f),
            WithinReels = Rgba.Hex("#B42CFF").Fade(0.22f),
            AroundReels = Rgba.Hex("#5FE8FF"),
            Title = "banner",
            FillTitle = AddDoubledSpins,
        },
        PayTable = new(
            new PayCard(Chest) { Note = TellStarts(Game.BonusSpins.Select(option => option.FreeSpins)) + " Their wins are doubled." },
            new PayCard(9),
            new PayCard(8),
            new PayCard(7),
            new PayCard(4, 5, 6),
            new PayCard(3),
            new PayCard(1, 2)),
    };

    private static void AddDoubledSpins(SceneObject title)
    {
        title.AddText("FREE SPINS", TextStyles.Gold, 42, new(-36, 0));
        title.AddSprite("machines/deep-sea/x2", new(118, 0), 1.15f);
    }

    private static void AddBubbles(SceneObject screen)
    {
        // The stream never ends. At a rate of 1.6 and a life of 9 at the longest, about 14 bubbles
        // are alive, below the 20 of Most; raise both together.
        var bubbles = screen.AddBox("Bubbles", Canvas.At(270, 800), default).Add(new Particles
        {
            Setup = new()
            {
                Sprite = World.Current.Resources.Sprite("machines/deep-sea/bubble"),
                Rate = 1.6f,
                Duration = float.PositiveInfinity,
                Life = (6, 9),
                Speed = (70, 120),
                Direction = (86, 94),
                Size = (12, 34),
                Most = 20,
            },
        });
        // 500 wide around 270, so bubbles rise from 20 to 520.
        bubbles.ShapeSize = new(500, 20);
    }
}
