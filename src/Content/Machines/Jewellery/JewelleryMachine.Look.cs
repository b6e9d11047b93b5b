/*
 * Gives the jewellery machine its lobby tile and its look, with free spins and pay table.
 * CreateLook takes the rare symbol and the free spins told on the box's card from the rules of the
 * machine, so they follow a change there. The sceneries are handed on as functions and draw
 * nothing until they are called.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

public sealed partial class JewelleryMachine
{
    public override IReadOnlyList<TileLook> Tiles => [TileLook.Small(SlotsFactory.SlotDefJewelleryNew, "jewellery")];

    protected override MachineLook CreateLook() => new(this, "jewellery")
    {
        NameAt = new(270, 156),
        CrestAt = new(270, 103),
        HasRestPlates = true,
        RareSymbol = Box,
        Scenery = screen => Effects.Twinkles(screen.AddBox("Twinkles", Canvas.At(270, 130), default), new(480, 130), perSecond: 1.5f),
        FeatureGame = FreeSpinsTemplate.Jewellery,
        FreeSpins = new()
        {
            Background = Rgba.Hex("#FF3E5C"),
            Strips = Rgba.Hex("#FF2E6A"),
            Rays = ("rays-gold", 0.5f),
            BelowReels = Rgba.Hex("#FF1E3C").Fade(0.2f),
            WithinReels = Rgba.Hex("#FF1440").Fade(0.26f),
            AroundReels = Rgba.Hex("#FFC23A"),
            Scenery = AddFallingStones,
        },
        Sounds = "deep-sea",
        PayTable = new(
            new PayCard(Box) { Note = TellStarts(Game.BonusSpins.Select(option => option.FreeSpins)) },
            new PayCard(7),
            new PayCard(5, 6),
            new PayCard(3, 4),
            new PayCard(1, 2)),
    };

    private static void AddFallingStones(SceneObject behind)
    {
        // Nine stones a second, each living 3.5 to 4.5 seconds, make about 36 at a time and some
        // 41 at most, which stays under the limit of 45. A higher rate or a longer life needs a
        // higher limit to keep the flow even.
        var stones = behind.AddBox("Stones", Canvas.At(270, 60), default).Add(new Particles
        {
            Setup = new()
            {
                Frames = [.. new[] { "ruby", "sapphire", "emerald", "amethyst", "topaz", "rose" }.Select(stone => World.Current.Resources.Sprite("machines/jewellery/bit-" + stone))],
                RandomFrame = true,
                Rate = 9,
                Duration = float.PositiveInfinity,
                Life = (3.5f, 4.5f),
                Speed = (60, 120),
                Direction = (265, 275),
                Size = (18, 34),
                Angle = (0, 360),
                Spin = (-120, 120),
                Gravity = new(0, -60),
                Most = 45,
            },
        });
        // Spreads the source over the whole width of the screen; it is only 10 high, so the stones
        // start in a thin band.
        stones.ShapeSize = new(Screen.Width, 10);
    }
}
