/*
 * Gives the jackpot machine of the base class another theme: names, a tile, slot definitions and a
 * look with its own free spins. The rules are inherited, so a change to them belongs in
 * JackpotMachine. AddTorches is handed over as the scenery of the free spins and runs only when
 * that is built.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

/// <summary>The same jackpots under an old pyramid, for higher bets.</summary>
public sealed class AztecJackpotMachine : JackpotMachine
{
    public override string DataId => "AztecJackpot";

    /// <summary>
    /// The place in the list is what ties a name to its symbol, so a new theme may rename but not
    /// reorder.
    /// </summary>
    protected override string[] Names => ["J", "Q", "K", "A", "Jaguar", "Serpent", "Sun", "(Idol)", "Minor", "Major", "Grand"];

    public override IReadOnlyList<TileLook> Tiles =>
        [TileLook.Large(SlotsFactory.SlotDefAztecJackpotSmallNew, "aztec-jackpot") with { HasJackpot = true }];

    public override List<SlotsDefinition> CreateDefinitions() =>
        Define(SlotsFactory.SlotDefAztecJackpotSmallNew, SlotsFactory.SlotDefAztecJackpotBigNew, "PayTableAztecJackpot", "AZTEC JACKPOT");

    /// <summary>
    /// Starts from the base look and replaces only what is named here. FreeSpins is replaced as a
    /// whole: a setting left out of it is not taken over from the base.
    /// </summary>
    protected override MachineLook CreateLook() => CreateLook("aztec-jackpot") with
    {
        HasBulbs = false,
        HasRestPlates = true,
        Scenery = screen => Effects.Twinkles(screen.AddBox("Twinkles", Canvas.At(270, 110), default), new(480, 60), perSecond: 0.8f),
        FreeSpins = new()
        {
            Background = Rgba.Hex("#9A5AD8"),
            Strips = Rgba.Hex("#B05AFF"),
            Rays = ("rays-gold", 0.5f),
            BelowReels = Rgba.Hex("#FF8A1E").Fade(0.4f),
            WithinReels = Rgba.Hex("#7A1EFF").Fade(0.26f),
            AroundReels = Rgba.Hex("#FFD04A"),
            Title = "name-free-spins",
            Scenery = AddTorches,
        },
    };

    /// <summary>They burn on in the night, over those of the background.</summary>
    private static void AddTorches(SceneObject behind)
    {
        // The cast gives the list a type, without which the loop wouldn't compile. 42 and 498 both
        // lie 228 from the middle at 270.
        foreach (var x in (ReadOnlySpan<float>)[42, 498])
        {
            // The fire sits 88.7 away from the middle of its torch, so move both heights together.
            behind.AddSprite("machines/aztec-jackpot/torch", Canvas.At(x, 736.7f), 0.92f);
            Effects.Glow(behind.AddBox("Fire", Canvas.At(x, 648), default), Rgba.Hex("#FF8A1E"), 1.3f, 0.25f, 0.55f);
        }

        Effects.Embers(behind.AddBox("Fireflies", Canvas.At(270, 240), default), perSecond: 5);
    }
}
