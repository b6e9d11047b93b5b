using Velmarin.Rules.Balance;

namespace Velmarin.Later.Balance;

/// <summary>No test group has it: twice the coins in shop and offers, and a tenth of the special machines' bets.</summary>
public sealed class EconomyA : Economy
{
    protected override double ShopUnits => 2;
    protected override double OfferUnits => 2;
    protected override double DealOfFunUnits => 2;

    protected override List<BetsConfigDefinitionVo> CreateBets()
    {
        var bets = base.CreateBets();
        return bets.ConvertAll(machine => machine.SlotId == "default" ? machine : machine with
        {
            BetsConfigList = bets.Find(other => other.SlotId == machine.SlotId.Replace("Aztec", "Sizzling"))!.BetsConfigList
                .ConvertAll(row => row with { MinBet = row.MinBet / 10, MaxBet = row.MaxBet / 10 }),
        });
    }
}

/// <summary>No test group has it: 16 times the coins in shop and offers.</summary>
public sealed class EconomyB : Economy
{
    protected override double ShopUnits => 16;
    protected override double OfferUnits => 16;
    protected override double DealOfFunUnits => 16;
}
