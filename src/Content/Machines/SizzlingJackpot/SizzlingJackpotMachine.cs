/*
 * Adds names, a lobby tile and fiery scenery to what JackpotMachine provides. The look starts from
 * the inherited one and replaces only its scenery and free spins, so a change in the base shows
 * here too.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

/// <summary>Fruits and sevens with three jackpots.</summary>
public sealed class SizzlingJackpotMachine : JackpotMachine
{
    public override string DataId => "SizzlingJackpotNew";

    /// <summary>
    /// Order matters: the seven stands seventh, matching the 7 given to CreateLook, and the three
    /// jackpots come last.
    /// </summary>
    protected override string[] Names => ["Cherry", "Lemon", "Orange", "Plum", "Grapes", "Melon", "Seven", "(Star)", "Minor", "Major", "Grand"];

    /// <summary>
    /// Only the small variant gets a tile, although CreateDefinitions names a small and a big one.
    /// </summary>
    public override IReadOnlyList<TileLook> Tiles =>
        [TileLook.Large(SlotsFactory.SlotDefSizzlingJackpotSmallNew, "sizzling-jackpot") with { HasJackpot = true }];

    public override List<SlotsDefinition> CreateDefinitions() =>
        Define(SlotsFactory.SlotDefSizzlingJackpotSmallNew, SlotsFactory.SlotDefSizzlingJackpotBigNew, "PayTableSizzlingJackpot", "SIZZLING JACKPOT");

    /// <summary>
    /// The with expression changes a copy, so the look made by the base stays as it was. In free
    /// spins the embers are placed higher up the canvas values, at 240 instead of 720, with their
    /// own rate of 16 per second.
    /// </summary>
    protected override MachineLook CreateLook() => CreateLook("sizzling-jackpot", 7) with
    {
        Scenery = screen => Effects.Embers(screen.AddBox("Embers", Canvas.At(270, 720), default)),
        FreeSpins = new()
        {
            Background = Rgba.Hex("#FF7A5A"),
            Strips = Rgba.Hex("#FF5A4A"),
            Rays = ("rays-gold", 0.8f),
            BelowReels = Rgba.Hex("#FF7A0A").Fade(0.45f),
            WithinReels = Rgba.Hex("#FF3A0A").Fade(0.2f),
            AroundReels = Rgba.Hex("#FFB02A"),
            Title = "name-free-spins",
            Scenery = behind => Effects.Embers(behind.AddBox("Embers", Canvas.At(270, 240), default), perSecond: 16),
        },
    };
}
