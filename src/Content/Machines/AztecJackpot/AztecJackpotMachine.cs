using Velmarin.Rules.Balance;

namespace Velmarin.Content;

/// <summary>The same jackpots under an old pyramid, for higher bets.</summary>
public sealed class AztecJackpotMachine : JackpotMachine
{
    public override string DataId => "AztecJackpot";

    protected override string[] Names => ["J", "Q", "K", "A", "Jaguar", "Serpent", "Sun", "(Idol)", "Minor", "Major", "Grand"];

    public override IReadOnlyList<TileLook> Tiles =>
        [TileLook.Large(SlotsFactory.SlotDefAztecJackpotSmallNew, "aztec-jackpot") with { HasJackpot = true }];

    public override List<SlotsDefinition> CreateDefinitions() =>
        Define(SlotsFactory.SlotDefAztecJackpotSmallNew, SlotsFactory.SlotDefAztecJackpotBigNew, "PayTableAztecJackpot", "AZTEC JACKPOT");

    protected override MachineLook CreateLook() => CreateLook("aztec-jackpot") with
    {
        HasBulbs = false,
        HasRestPlates = true,
        Scenery = AddLeaves,
    };

    private static void AddLeaves(SceneObject screen) => Effects.Twinkles(screen.AddBox("Twinkles", Canvas.At(270, 110), default), new(480, 60), perSecond: 0.8f);
}
