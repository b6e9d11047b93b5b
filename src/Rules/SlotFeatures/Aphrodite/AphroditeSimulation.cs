using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>Items and jackpot of an Aphrodite machine, played without reels.</summary>
/// <param name="bet">The bet, counted from the lowest; none: all of them in turn.</param>
public sealed class AphroditeSimulation(WinPrototypes.SlotData data, int? bet = null) : ISimulatedFeature
{
    private const int SpinsAtABet = 500;

    private readonly List<long> bets = ProfileHelper.GetBetList(new Economy().GetBetsConfigList(SlotsFactory.SlotDefAphrodite));
    private AphroditeCollectingVo record = new();
    private AphroditeItems items = null!;
    private int spins;

    public void Start(WinExpectationVo brain)
    {
        record = new();
        items = new(record, data);
        spins = 0;
    }

    public float? ReplaceSpin(RandomSource random)
    {
        var played = bet ?? spins / SpinsAtABet % bets.Count;
        spins++;
        if (!items.Drops(played, random))
            return null;
        var win = items.Add(items.DrawSymbol(random), random);
        if (record.OwedSpins is { } owed)
        {
            var tiers = ((AphroditeFeatureGameData)data.FeatureGameData).JackpotInfos;
            win += tiers[AphroditePrizes.GetTier(tiers, owed.Wilds)].JackpotPercentage * JackpotManazer.DrawAphroditeWorth(random) * bets[^1] / bets[played];
            record.OwedSpins = null;
        }

        return (float)win;
    }

    public FeatureRun Play(RandomSource random) => default; // no spin of the brain starts it
}
